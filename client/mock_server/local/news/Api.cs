/*
 * Sorts the listed news into three groups by their kind, each through Select with its own test.
 * What is listed, and the order of newest first, come from News.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.Information.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Normal is whatever the other two tests refuse, so each piece lands in just one list, and
        /// a kind added later would show up there.
        /// </summary>
        protected override Response Answer(Request request) => new()
        {
            NormalInformation = Select(static kind => !IsCampaign(kind) && !IsTrouble(kind)),
            CampaignInformation = Select(IsCampaign),
            BugInformation = Select(IsTrouble),
        };

        static bool IsCampaign(InformationType kind) => kind == InformationType.Campaign;
        static bool IsTrouble(InformationType kind) => kind is InformationType.Bug or InformationType.Maintenance;

        static Information[] Select(Func<InformationType, bool> fits) =>
        [
            .. News.Listed.Where(news => fits(news.Kind))
                .Select(static news => new Information
                {
                    InformationKey = news.Key, InformationType = news.Kind, Title = news.Title, PublishAt = news.PublishAt, IsShowOnFaq = news.IsShowOnFaq,
                }),
        ];
    }
}

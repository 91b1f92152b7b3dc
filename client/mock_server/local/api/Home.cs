/*
 * Fills the home screen and answers the requests for presents, play guides, the album and the
 * news. The home screen's Completion adds to a response it is given, while the LocalApi classes
 * build theirs from the tables and the player's row. Presents go from Presents.Waiting through
 * Present.Result, which grants them and moves them to the log, to Present.Log, which lists them.
 * News.All feeds both the short list on the home screen and the full lists of Information.Top.
 */
using Framework.View.UIParts.Banner;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Mypage
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        /// <summary>
        /// This one array is handed to the responses as it is, so it must not be changed in place,
        /// or later responses would change too.
        /// </summary>
        static readonly MenuBanner[] s_banners =
        [
            Banner(1, BannerCategory.Event, "story", "第一幕、開演中！ つづきは舞台の上で", "/MoveTo/QuestSelect", BannerPosition.MyPage),
            Banner(2, BannerCategory.Gacha, "draw", "扉のむこうに、つぎの王さま", "/MoveTo/Gacha", BannerPosition.MyPage, BannerPosition.Menu, BannerPosition.News),
            Banner(3, BannerCategory.Shop, "crystals", "結晶の夜店、ひらいてます", "/MoveTo/Shop/2", BannerPosition.MyPage, BannerPosition.News),
            Banner(4, BannerCategory.Campaign, "missions", "はじめての任務で、結晶をどうぞ", "/MoveTo/Mission", BannerPosition.MyPage, BannerPosition.Menu, BannerPosition.News),
        ];

        /// <summary>Without them the home screen has no news and no banners, and hides the panel missions and the season pass.</summary>
        public override void Complete(Request request, Response response)
        {
            response.UserCurrency = MockLogicUserStatus.GetUserCurrency();
            response.GachaList = [.. GachaMaster.Table.All.Select(static gacha => gacha.GachaId)];
            response.PanelMissionGroupIds = [.. PanelMissions.Groups.Select(static group => group.GroupId)];
            // Gives one entry for each StrongBoss event in the table, with the ranking worked out
            // from the player's record for that event.
            response.UserEventInfo = [.. EventMaster.Table.All.Where(static ofEvent => ofEvent.EventType == EventType.StrongBoss)
                .Select(static ofEvent => new UserEventInfo { EventId = ofEvent.Id, RankingInfo = StrongBosses.RankingOf(StrongBosses.Get(ofEvent.Id)) })];
            // Only the key and the start time go out here; title and kind come with
            // Information.Top.
            response.InformationList = [.. News.All.Select(static news => new Information { InformationKey = news.Key, ShowStartAt = news.PublishAt })];
            response.MenuBannerList = s_banners;
            // The pass banner goes into a new array and leaves the shared one alone: five banners
            // with a current pass, four without.
            if (SeasonPass.Current is { } pass)
                response.MenuBannerList =
                [
                    .. s_banners,
                    new()
                    {
                        Id = pass.Master.MissionPassId, Positions = [(uint)BannerPosition.MissionPass], Category = (uint)BannerCategory.MissionPass,
                        ResourceName = "MissionPass/Thumbnail/" + pass.Master.ThumbnailPath,
                    },
                ];
        }

        /// <summary>
        /// The response carries plain numbers, so positions and category are cast from their enums.
        /// The picture gets its folder here: "story" becomes "Banner/story".
        /// </summary>
        static MenuBanner Banner(uint id, BannerCategory category, string picture, string text, string link, params BannerPosition[] positions) => new()
        {
            Id = id, Positions = [.. positions.Select(static position => (uint)position)], Category = (uint)category, ResourceName = "Banner/" + picture, BannerText = text, Action = link,
        };
    }
}

namespace Api.Present.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { PresentRewards = [.. Presents.Waiting] };
    }
}

namespace Api.Present.Result
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            var (failed, expired) = (new List<ulong>(), new List<ulong>());
            // Each id ends in exactly one place: failed, expired or granted. One bad id does not
            // stop the others.
            foreach (var id in request.PresentIds)
            {
                // A present that is missing, was received before or does not fit is failed. This
                // is tested before the expiry, so an expired present that does not fit either is
                // listed as failed only. It is neither granted nor moved to the log here.
                if (PresentTable.Instance.FindByKey(id) is not { ReceivedTime: 0 } present || !Grant.Fits(present.RewardData)) failed.Add(id);
                else if (present.IsExpired()) expired.Add(id);
                else
                {
                    // The rewards gather in one grant, which becomes a single group in the
                    // response after the loop.
                    grant.Add(present.RewardData);
                    Presents.MoveToLog(present);
                }
            }
            return new() { ReceivedRewards = grant.ToGroup(), FailedPresentIds = [.. failed], ExpiredPresentIds = [.. expired] };
        }
    }
}

namespace Api.Present.Log
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new()
        {
            PresentLogs = [.. Presents.Received.Select(static present => new PresentLog
            {
                PresentId = present.PresentId,
                Message = present.Message,
                ReceivedTime = present.ReceivedTime,
                RewardData = present.RewardData,
            })],
        };
    }
}

namespace Api.PlayGuide.Update
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Union keeps the stored order and adds only what is new: 1, 2 with 2, 3 becomes 1, 2,
            // 3. Sending the same ids again therefore changes nothing.
            Player.Change(row => row.FinishedPlayGuideIds = [.. row.FinishedPlayGuideIds.Union(request.FinishedPlayGuideIds)]);
            return new();
        }
    }
}

namespace Api.Album.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Reads AllWithEnded, where the home screen reads All, and joins the stages of those
        /// events into one flat list.
        /// </summary>
        protected override Response Answer(Request request) =>
            new() { EventStageList = [.. EventMaster.Table.AllWithEnded.SelectMany(static ofEvent => EventStages.GetArray(ofEvent.Id))] };
    }
}

namespace Api.Information.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// The three lists share out all the news without overlap. Normal is defined as whatever
        /// the other two refuse, so a kind of news added later shows up there instead of vanishing.
        /// A kind put into both IsCampaign and IsTrouble would be listed twice.
        /// </summary>
        protected override Response Answer(Request request) => new()
        {
            NormalInformation = Select(static kind => !IsCampaign(kind) && !IsTrouble(kind)),
            CampaignInformation = Select(IsCampaign),
            BugInformation = Select(IsTrouble),
        };

        static bool IsCampaign(InformationType kind) => kind == InformationType.Campaign;
        static bool IsTrouble(InformationType kind) => kind is InformationType.Bug or InformationType.Maintenance;

        /// <summary>
        /// Keeps the order of News.All within each list.
        /// </summary>
        static Information[] Select(Func<InformationType, bool> fits) =>
        [
            .. News.All.Where(news => fits(news.Kind))
                .Select(static news => new Information { InformationKey = news.Key, InformationType = news.Kind, Title = news.Title, PublishAt = news.PublishAt }),
        ];
    }
}

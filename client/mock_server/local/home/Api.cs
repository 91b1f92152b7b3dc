using Framework.View.UIParts.Banner;
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Mypage
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        static readonly MenuBanner s_story =
            Banner(1, BannerCategory.Event, "story", "序章、開演中！ つづきは舞台の上で", "/MoveTo/QuestSelect", BannerPosition.MyPage);

        static readonly MenuBanner[] s_banners =
        [
            Banner(2, BannerCategory.Gacha, "draw", "扉のむこうに、つぎの王さま", "/MoveTo/Gacha", BannerPosition.MyPage, BannerPosition.Menu, BannerPosition.News),
            Banner(3, BannerCategory.Shop, "crystals", "クリスタルの夜店、開店中", "/MoveTo/Shop/2", BannerPosition.MyPage, BannerPosition.News),
            Banner(4, BannerCategory.Campaign, "missions", "はじめての任務で、クリスタル", "/MoveTo/Mission", BannerPosition.MyPage, BannerPosition.Menu,
                BannerPosition.News),
        ];

        /// <summary>Without them the home screen has no news and no banners, and hides the panel missions and the season pass.</summary>
        public override void Complete(Request request, Response response)
        {
            Player.NoticeDay(); // a game can be left open over midnight
            MockServer.Local.Missions.ReportAll();
            Invitations.RewardAll();
            response.UserCurrency = MockLogicUserStatus.GetUserCurrency();
            response.GachaList = [.. GachaMaster.Table.All.Select(static gacha => gacha.GachaId)];
            response.PanelMissionGroupIds = [.. PanelMissions.Groups.Select(static group => group.GroupId)];
            response.UserEventInfo = [.. EventMaster.Table.All.Where(static ofEvent => ofEvent.EventType == EventType.StrongBoss)
                .Select(static ofEvent => new UserEventInfo { EventId = ofEvent.Id, RankingInfo = StrongBosses.RankingOf(StrongBosses.Get(ofEvent.Id)) })];
            response.ForcePlayScenarios = // one a visit
            [
                .. Stages.UntoldEndings.Concat(response.ForcePlayScenarios).Concat(EventStages.UnreadClosings)
                    .Where(IsDue).DistinctBy(static story => story.TargetScene),
            ];
            // News without a date opens only when he asks for it.
            var isLater = Player.IsNewcomer || LoginBonuses.Waiting.Any() || Array.Exists(response.ForcePlayScenarios, IsAtHome);
            response.InformationList =
                [.. News.Listed.Select(news => new Information { InformationKey = news.Key, ShowStartAt = isLater ? 0 : news.PublishAt })];
            response.MenuBannerList = [EventOfToday() ?? s_story, .. s_banners, .. Letters(), .. SeasonPassBanner()];
        }

        /// <summary>A story on the home screen leaves the visit to a bonus that waits there, and comes at the next one.</summary>
        static bool IsDue(ScenarioForcePlayData story) =>
            ScenarioForcePlayMaster.GetOrDefault(story.ScenarioId)?.CondValues.All(static stage => Stages.IsWon(QuestStageType.Main, stage)) != false
            && !(IsAtHome(story) && LoginBonuses.Waiting.Any());

        static bool IsAtHome(ScenarioForcePlayData story) => story.TargetScene == "MyPage";

        /// <summary>
        /// The events take turns, one a day; their pictures bear their names. Null for whoever is still in the prologue, and when all events
        /// are gone.
        /// </summary>
        static MenuBanner? EventOfToday()
        {
            if (!Stages.IsWon(QuestStageType.Main, CommonValueType.FinalPrologueQuestStageId.GetUInt())) return null;
            EventMaster[] events = [.. EventMaster.Table.All.Where(static ofEvent => !ofEvent.IsPreTerm() && !ofEvent.IsEndTerm())];
            if (events.Length == 0) return null;
            var today = events[(TimeUtility.Now.Date - TimeUtility.UnixEpoch).Days % events.Length];
            return new()
            {
                Id = 1,
                Positions = [(uint)BannerPosition.MyPage],
                Category = (uint)(today.IsFinishedPlayTerm() ? BannerCategory.EventEnd : BannerCategory.Event),
                ResourceName = $"Banner/event-{today.Id}",
                Action = $"/MoveTo/Event/{today.Id}",
                EventId = today.Id,
            };
        }

        /// <summary>As soon as somebody has written. It is the only way to the errands.</summary>
        static IEnumerable<MenuBanner> Letters() => SubQuestStageMaster.Table.All.Any(Stages.IsOpen)
            ? [Banner(5, BannerCategory.Other, "letters", "おたよりが届いています", "/MoveTo/QuestSelect?questType=4&firstViewType=1", BannerPosition.MyPage)]
            : [];

        static IEnumerable<MenuBanner> SeasonPassBanner() => SeasonPass.Current is { } pass
            ?
            [
                new()
                {
                    Id = 6, Positions = [(uint)BannerPosition.MissionPass], Category = (uint)BannerCategory.MissionPass,
                    ResourceName = "MissionPass/Thumbnail/" + pass.Master.ThumbnailPath,
                },
            ]
            : [];

        static MenuBanner Banner(uint id, BannerCategory category, string picture, string text, string link, params BannerPosition[] positions) => new()
        {
            Id = id, Positions = [.. positions.Select(static position => (uint)position)], Category = (uint)category, ResourceName = "Banner/" + picture,
            BannerText = text, Action = link,
        };
    }
}

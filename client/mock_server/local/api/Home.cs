using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Mypage
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        const uint SeasonPassPosition = 3;
        const uint SeasonPassCategory = 4;

        /// <summary>Without them the home screen hides the panel missions and the season pass.</summary>
        public override void Complete(Request request, Response response)
        {
            response.UserCurrency = MockLogicUserStatus.GetUserCurrency();
            response.GachaList = [.. GachaMaster.Table.All.Select(static gacha => gacha.GachaId)];
            response.PanelMissionGroupIds = [.. PanelMissions.Groups.Select(static group => group.GroupId)];
            response.UserEventInfo = [.. EventMaster.Table.All.Where(static ofEvent => ofEvent.EventType == EventType.StrongBoss)
                .Select(static ofEvent => new UserEventInfo { EventId = ofEvent.Id, RankingInfo = StrongBosses.RankingOf(StrongBosses.Get(ofEvent.Id)) })];
            if (SeasonPass.Current is { } pass)
                response.MenuBannerList =
                [
                    new() { Id = pass.Master.MissionPassId, Positions = [SeasonPassPosition], Category = SeasonPassCategory, ResourceName = "MissionPass/Thumbnail/" + pass.Master.ThumbnailPath },
                ];
        }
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
            foreach (var id in request.PresentIds)
            {
                if (PresentTable.Instance.FindByKey(id) is not { ReceivedTime: 0 } present || !Grant.Fits(present.RewardData)) failed.Add(id);
                else if (present.IsExpired()) expired.Add(id);
                else
                {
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
            Player.Change(row => row.FinishedPlayGuideIds = [.. row.FinishedPlayGuideIds.Union(request.FinishedPlayGuideIds)]);
            return new();
        }
    }
}

namespace Api.Album.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { EventStageList = [.. EventMaster.Table.AllWithEnded.SelectMany(static ofEvent => EventStages.GetArray(ofEvent.Id))] };
    }
}

namespace Api.Information.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { NormalInformation = [], CampaignInformation = [], BugInformation = [] };
    }
}

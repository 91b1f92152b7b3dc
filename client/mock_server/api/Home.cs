/*
 * Answers the calls for tutorial progress, scenario reading, the home page and the gacha, and a
 * debug call that hands out rewards. Answer takes the request, reads or changes the player's
 * tables through the MockLogic classes, and builds the response from what holds afterwards. The
 * two calls that give rewards work alike: one ResultBuilder goes through SendReward for each
 * reward and is turned into the result group at the end.
 */
using Kelm.Extensions;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Logic;

namespace Api.Tutorial.Status
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            MockLogicTutorial.UpdateProgress(request.Progress);
            return new() { Progress = request.Progress };
        }
    }
}

namespace Api.Scenario.Record.Read
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        /// <summary>Only the first reading is a success.</summary>
        protected override Response Answer(Request request)
        {
            // Looked up before the insert, because Insert throws when the key is already there. A
            // second reading therefore keeps the first ReadTime and answers with IsSuccess false.
            var isNew = MockDatabaseScenarioRecord.Instance.FindByKey(request.ScenarioId) == null;
            if (isNew) MockDatabaseScenarioRecord.Instance.Insert(new() { ScenarioId = request.ScenarioId, ReadTime = request.ReadTime });
            // Done on repeated readings too, not just on the first.
            MockLogicUserStatus.RemoveForcePlayScenario(request.ScenarioId);
            return new() { IsSuccess = isNew };
        }
    }
}

namespace Api.Mypage
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        /// <summary>
        /// ConvertForcePlayData gives null for an id without a master row, and OfType drops those
        /// nulls, so the list can be shorter than the stored ids.
        /// </summary>
        protected override Response Answer(Request request) => new()
        {
            UserStatus = MockLogicUserStatus.Get(),
            ForcePlayScenarios =
            [
                .. MockLogicUserStatus.Row.ForcePlayScenarioIds.Select(UserStatusConverter.ConvertForcePlayData).OfType<ScenarioForcePlayData>(),
            ],
            GachaList = [],
            MenuBannerList = [],
            InformationList = [],
            PanelMissionGroupIds = [],
            UserEventInfo = [],
        };
    }
}

namespace Api.Gacha.Top
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request) => new()
        {
            GachaTopList =
            [
                .. GachaMaster.Table.All.Select(static gacha => new GachaTopInformation { GachaId = gacha.GachaId, TimesLimitRest = gacha.TimesLimit }),
            ],
            GachaGroupList = [.. GachaGroupMaster.Table.All.Select(static group => new GachaGroupInformation { GachaGroupId = group.GachaGroupId })],
        };
    }
}

namespace Api.Gacha.Execute
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        /// <summary>Every card is as likely as any other, and none comes twice.</summary>
        protected override Response Answer(Request request)
        {
            // Comes before Pay, so an unknown gacha throws before anything is paid.
            var gacha = GachaMaster.Get(request.GachaId) ?? throw new KeyNotFoundException($"Gacha {request.GachaId} has not started.");
            MockLogicUserStatus.Pay(gacha.CostType, gacha.Cost);
            var builder = new MockLogicReward.ResultBuilder();
            // Take cuts the front off the shuffled table. With a LotteryCount of 10 and only 4
            // cards in the table, 4 cards are given and nothing fails. ToArray finishes the draw
            // before the first reward is sent.
            foreach (var card in CardMaster.Table.All.RandomSort().Take((int)gacha.LotteryCount).ToArray())
                MockLogicReward.SendReward(builder, new() { RewardType = RewardType.Card, RewardId = card.Id, RewardNum = 1 });
            // Added last, once the payment and the rewards are through.
            builder.Add(MockLogicUserStatus.Row);
            return new() { GachaResult = builder.ToResultGroup() };
        }
    }
}

namespace Api.Debug.SendReward
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var builder = new MockLogicReward.ResultBuilder();
            foreach (var reward in request.GainRewards) MockLogicReward.SendReward(builder, reward);
            return new() { Result = builder.ToResultGroup() };
        }
    }
}

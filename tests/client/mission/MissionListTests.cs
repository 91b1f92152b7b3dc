/*
 * Checks how missions and rewards are arranged for their screens, and that the links of missions
 * are covered by a walk. The first two tests build a model straight from hand-made data and read
 * what it has worked out. The last one fetches the rules through the device and compares them with
 * a text file. The test framework creates the class anew for each test, so no two share a device.
 */
using Kelm.Core.Utils;
using Kelm.Scene.Mission;
using Kelm.Scene.Mission.View;
using Kelm.Scene.Mission.ViewModel;
using Kelm.Scene.RewardReceived;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class MissionListTests : IDisposable
{
    readonly ServedDevice _device = new();

    public void Dispose() => _device.Dispose();

    static MissionData Mission(uint id, MissionStatus status) => new() { MissionMasterId = id, MissionStatus = status };

    [Fact]
    public void What_can_be_received_comes_first_and_events_have_a_tab_of_their_own()
    {
        Rules.Load(
        [
            Row<MissionMaster>(new { MissionId = 1, MissionType = MissionType.DailyMission, Order = 2 }),
            Row<MissionMaster>(new { MissionId = 2, MissionType = MissionType.DailyMission, Order = 1 }),
            Row<MissionMaster>(new { MissionId = 3, MissionType = MissionType.DailyMission, Order = 1 }),
            Row<MissionMaster>(new { MissionId = 4, MissionType = MissionType.DailyMission, Order = 1 }),
            Row<MissionMaster>(new { MissionId = 5, MissionType = MissionType.DailyMission, Order = 1, EventId = 7 }),
            Row<MissionMaster>(new { MissionId = 6, MissionType = MissionType.WeeklyMission }),
        ]);
        var model = new MissionSceneViewModel(
        [
            Mission(4, MissionStatus.Timeout), Mission(3, MissionStatus.ClearReceived), Mission(1, MissionStatus.Playing), Mission(2, MissionStatus.Playing),
            Mission(5, MissionStatus.ClearNotReceived), Mission(6, MissionStatus.ClearNotReceived),
        ], new());
        // Status outweighs Order: 2 and 1 are still being played and go by Order (1 before 2),
        // then follow 3, already received, and 4, timed out, although both have Order 1.
        Assert.Equal([2u, 1u, 3u, 4u], model.DailyMissionListViewModel.GetOrderedList().Select(static mission => mission.MissionMasterId));
        // Only rewards that wait to be received are counted, so four daily missions give 0.
        // Mission 5 is daily by its type, but its EventId puts it under the events.
        Assert.Equal((0, 1, 0, 1), (model.DailyMissionDataListCount.Value, model.WeeklyMissionDataListCount.Value, model.NormalMissionDataListCount.Value,
            model.EventMissionDataListCount.Value));
        Assert.Equal(5u, Assert.Single(model.GetClearNotReceivedList(ShowType.Special)).MissionMasterId);
    }

    [Fact]
    public void What_a_reward_has_turned_into_is_unwrapped_and_only_high_cards_have_a_production()
    {
        var card = new RewardData { RewardType = RewardType.Card, RewardId = 101, RewardNum = 1 };
        var pieces = new RewardData { RewardType = RewardType.Item, RewardId = 30001, RewardNum = 5 };
        var model =
            new RewardReceivedSceneLoadModel(new RewardResultGroup { RewardResults = [new() { Reward = card, Converted = pieces }, new() { Reward = card }] });
        // The first result shows its Converted pieces instead of the card; the second has nothing
        // converted and keeps the card.
        Assert.Equal([pieces, card], model.Rewards);
        Assert.Equal(("REWARD", null, null), (model.HeaderText, model.CardMasters, model.EventRanking));
    }

    /// <summary>A mission must lead to where it can be done. The walk follows every link that any of them has.</summary>
    [Fact]
    public void Every_link_of_a_mission_is_walked()
    {
        _device.FetchRules();
        var walk = File.ReadAllLines(Folders.FindAbove("tests/walks/mission/links.txt")!);
        var links = MissionConditionMaster.Table.All.Select(static goal => goal.InnerLink).Where(static link => !string.IsNullOrEmpty(link)).Distinct();
        // A whole line must equal "link " plus the link, so a new InnerLink in the rules needs its
        // line in the walk.
        Assert.All(links, link => Assert.Contains($"link {link}", walk));
    }
}

/*
 * Checks what happens to rewards that do not fit into the player's bag, and how the present box
 * hands them out again. Grant.Of gives a reward directly and lets the overflow go to the box,
 * while Presents.Put lays a parcel into the box itself. Taking goes through PresentBoxPopupLogic
 * or the bare request, and Finish runs the pending task to its answer.
 */
using Kelm.Popup.PresentBox;
using Kelm.UseCase;
using MockServer.Database;
using MockServer.Local;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;

namespace Tests;

public sealed class PresentBoxTests : IDisposable
{
    const uint Ribbon = 50, MostRibbons = 1000, Bell = 60, MostPieces = 99;

    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    /// <summary>
    /// The rules come before the log-in, and the ribbons are removed after it, so that the counts
    /// in the tests start from an empty bag.
    /// </summary>
    public PresentBoxTests()
    {
        Rules.Load(
            Row<ItemMaster>(new { Id = Ribbon, MaxNum = MostRibbons }),
            Row<EquipmentMaster>(new { Id = Bell, Rarity = 1 }), Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1 }),
            Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 1, NeedGrade = 1 }),
            Row<CommonValueMaster>(new { Id = CommonValueType.PresentFilterSaveDataVersion, Value = "1" }));
        PlayedDevice.LogIn();
        MockDatabaseUserItem.Instance.Remove(Ribbon);
    }

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    static RewardData Things(uint number, uint id = Ribbon, RewardType type = RewardType.Item) =>
        new() { RewardType = type, RewardId = id, RewardNum = number };

    [Theory]
    [InlineData(MostRibbons, Ribbon, RewardType.Item)]
    [InlineData(MostPieces, Bell, RewardType.Equipment)]
    public void What_the_player_has_no_room_for_keeps_nothing_else_in_the_box(uint most, uint id, RewardType type)
    {
        Grant.Of([Things(most, id, type)]);
        PlayedDevice.LogIn();
        using (Preferences.Hold()) Grant.Of(Enumerable.Repeat(Things(10, id, type), 150));
        // The crystals are put in last, behind everything that overflowed, so parcels that cannot
        // be taken must not stop the search before it reaches them.
        Presents.Put(Things(500, type: RewardType.FreeDia), "ログインボーナス 1日目");

        var taking = new PresentBoxPopupLogic().ReceiveAsync(null);
        // The task waits for this notice to be closed, so the tap has to come before Finish.
        Tap("閉じる"); // the notice that not all could be taken
        Assert.Equal(500u, Assert.Single(Finish(taking).RewardResults).Reward.RewardNum);
    }

    [Fact]
    public void What_finds_no_room_joins_a_parcel_of_its_kind_until_that_holds_a_hundredth_of_the_bag()
    {
        Grant.Of([Things(MostRibbons)]);
        Presents.Put(Things(1), "ログインボーナス 1日目");
        var drop = Things(3);
        Grant.Of([drop]);
        var first = Presents.Waiting.Last().PresentId;
        Grant.Of([drop, drop, drop, Things(1)]);
        // One parcel holds at most 1000 / 100 = 10. The overflow of 3 + 3 + 3 + 3 + 1 = 13
        // therefore lies as 10 and 3, and the login bonus of 1 is not joined.
        Assert.Equal([1u, 10, 3], Presents.Waiting.Select(static present => present.RewardData.RewardNum));
        // The parcel keeps its id while it grows, and the caller's RewardData, passed in several
        // times, is not changed by the merging.
        Assert.Equal((first, 3u), (Presents.Waiting.ElementAt(1).PresentId, drop.RewardNum));
    }

    [Fact]
    public void A_present_that_a_later_version_no_longer_has_lets_the_others_be_taken()
    {
        // No ItemMaster row is loaded here for 77.
        Presents.Put(Things(1, id: 77), "");
        Presents.Put(Things(4), "");
        Assert.Equal(4u, Assert.Single(Finish(new PresentBoxPopupLogic().ReceiveAsync(null)).RewardResults).Reward.RewardNum);
    }

    [Fact]
    public void A_present_that_is_asked_for_twice_in_one_call_comes_once()
    {
        Presents.Put(Things(4), "");
        var id = Presents.Waiting.Single().PresentId;
        var answer = Finish(new Api.Present.Result.Request { PresentIds = [id, id] }.ConnectAsync());
        Assert.Equal(4u, Assert.Single(answer.ReceivedRewards.RewardResults).Reward.RewardNum);
    }
}

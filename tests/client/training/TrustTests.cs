/*
 * Checks two view models of the closeness scene without any view: the order of a king's level
 * rewards, and how a gift list takes in numbers from the server. Each test loads its master rows
 * first and then compares plain values.
 */
using Kelm.Popup.KingGift;
using Kelm.Scene.CharaCloseness;
using static Tests.Master.MasterRows;

namespace Tests;

public class TrustTests
{
    [Fact]
    public void What_waits_for_the_player_comes_first_and_what_he_has_last()
    {
        Rules.Load(
            from level in (uint[])[1, 2, 3, 4]
            select Row<KingClosenessLevelRewardMaster>(new { Id = 90 + level, KingId = 7, ClosenessLevel = level, RewardType = RewardType.FreeDia }));
        // At level 3 with reward 91 taken, 92 and 93 can be received, 94 is still locked, and 91
        // moves to the end.
        var rewards = new CharaClosenessViewModel(new() { KingMasterId = 7, ClosenessLevelAndExp = new() { Level = 3 } }, [91]).DataList;
        Assert.Equal([(92u, true, false), (93u, true, false), (94u, false, false), (91u, false, true)],
            rewards.Select(static reward => (reward.Master.Id, reward.IsReceivable, reward.IsReceived)));
    }

    [Fact]
    public void Gifts_that_the_server_doesnt_name_keep_their_number()
    {
        Rules.Load(Row<ItemMaster>(new { Id = 70002, ItemType = ItemType.Gift, Value1 = 150 }));
        var list = new KingGiftPopupGiftListViewModel([new() { ItemMasterId = 70001, Number = 4 }, new() { ItemMasterId = 70002, Number = 1 }]);
        // Item 70002 comes without a number and so drops to 0, 70001 is not named and keeps 4, and
        // item 5 is not added.
        list.UpdateDataList([new() { ItemMasterId = 70002 }, new() { ItemMasterId = 5, Number = 8 }]);
        Assert.Equal([4u, 0u], list.DataList.Select(static gift => gift.UserItem.Number));
    }
}

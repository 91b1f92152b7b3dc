/*
 * Checks when the badges for gachas, cards and kings light up and go out. Each test writes the
 * player's data through the repositories held by Stored, partly on top of master rows of its own,
 * and then reads the shared badge model. Card and king badges are read after Settle has let some
 * frames pass, whereas the gacha badge is worked out by a direct call of UpdateBadge.
 */
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Card;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class BadgeTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the device is there before the use cases, and
    /// both before Stored. Dispose takes the use cases down first and the device after them.
    /// </summary>
    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();
    readonly Stored _stored = new();

    static ReactiveBadgeModel Badges => BadgeUseCaseFactory.Create().BadgeModel;

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    static void Settle()
    {
        // Five frames of a sixtieth of a second, about 83 ms of game time, for a change in a
        // repository to reach the badges.
        for (var i = 0; i < 5; i++) GameLoop.Step(1 / 60f);
    }

    [Theory]
    [InlineData(1, false)] // tutorial
    [InlineData(2, true)]
    [InlineData(3, true)] // in the first 24 hours of the account
    [InlineData(4, false)] // in the first hour
    [InlineData(5, false)] // for a ticket that the player has not
    [InlineData(6, true)] // for one that he has
    [InlineData(7, false)] // seen
    public void A_gacha_has_a_badge_while_the_player_can_draw_and_has_not_looked(uint id, bool isMarked)
    {
        // All seven gachas are loaded in each case, but only the id that goes into GachaList is
        // judged, so the others can't light the badge.
        Load(Row<GachaGroupMaster>(new { GachaGroupId = 1 }), Row<GachaGroupMaster>(new { GachaGroupId = 99, GachaType = GachaType.Tutorial }),
            Row<GachaMaster>(new { GachaId = 1, __GachaGroupId__ = 99 }), Row<GachaMaster>(new { GachaId = 2, __GachaGroupId__ = 1 }),
            Row<GachaMaster>(new { GachaId = 3, __GachaGroupId__ = 1, HoursLimit = 24 }),
            Row<GachaMaster>(new { GachaId = 4, __GachaGroupId__ = 1, HoursLimit = 1 }),
            Row<GachaMaster>(new { GachaId = 5, __GachaGroupId__ = 1, CostType = CostType.Item, ShowOnlyEnoughItem = 1, GachaCostItemIds = new uint[] { 50 } }),
            Row<GachaMaster>(new
            {
                GachaId = 6, __GachaGroupId__ = 1, CostType = CostType.Item, ShowOnlyEnoughItem = 1, GachaCostItemIds = new uint[] { 50, 60 },
            }),
            Row<GachaMaster>(new { GachaId = 7, __GachaGroupId__ = 1 }));
        // The account is 7200 seconds, or two hours, old: a limit of 24 hours is still open, while
        // one of a single hour has run out.
        _stored.Data.Update(new() { CreateUserAt = Kelm.Core.Utils.TimeUtility.UnixTimeNow - 7200 });
        // Item 50 gets a row without a number, so gacha 5, which takes nothing else, can't be paid
        // for. Gacha 6 takes 50 or 60, and a single piece of 60 is enough.
        _stored.Items.Update(new() { ItemMasterId = 50 });
        _stored.Items.Update(new() { ItemMasterId = 60, Number = 1 });
        // The id has to be marked as seen before UpdateBadge, which decides the badge at once.
        AlreadyReadSaveData.Instance.GachaIds.Add(7);
        BadgeHelper.UpdateBadge(new Api.Mypage.Response { GachaList = [id] });
        Assert.Equal(isMarked, Badges.IsEnableGachaBadge.Value);
    }

    [Fact]
    public void A_card_has_a_badge_while_the_player_holds_all_that_its_next_panel_needs()
    {
        // Panel 1 leads to panel 2, which costs two of item 50 and one of item 60. The costs are
        // in slots 1 and 3 with slot 2 left out, so a gap must not end the search for what is
        // needed.
        Load(Row<KingMaster>(new { Id = 1 }), Row<CardMaster>(new { Id = 1, __KingId__ = 1, __AbilityBoardRootPatternId__ = 1 }),
            Row<AbilityBoardCardGroupMaster>(new { CardId = 1, PatternArray = new uint[] { 1, 1 } }), Row<AbilityBoardPatternMaster>(new { PatternId = 1 }),
            Row<AbilityBoardPanelMaster>(new { PatternId = 1, PanelId = 1, ToConnectPanelIds = new uint[] { 2 } }),
            Row<AbilityBoardPanelMaster>(new { PatternId = 1, PanelId = 2, ToConnectPanelIds = Array.Empty<uint>() }),
            Row<AbilityBoardCardPanelMaster>(new { CardId = 1, PatternArrayIndex = 0, PatternPanelId = 1 }),
            Row<AbilityBoardCardPanelMaster>(new
            {
                CardId = 1, PatternArrayIndex = 0, PatternPanelId = 2, __ItemId1__ = 50, NeedCount1 = 2, __ItemId3__ = 60, NeedCount3 = 1,
            }),
            Row<ItemMaster>(new { Id = 50 }), Row<ItemMaster>(new { Id = 60 }));
        _stored.Items.Update(new() { ItemMasterId = 50, Number = 2 });
        _stored.Cards.Update(new() { CardMasterId = 1 });
        Settle();
        Assert.False(Badges.IsEnableCardBadge.Value);
        // The first item was there in full but the second was missing. This one piece completes
        // the price, and both the common badge and the card's own must come on.
        _stored.Items.Update(new() { ItemMasterId = 60, Number = 1 });
        Settle();
        Assert.True(Badges.IsEnableCardBadge.Value && ReactiveCardDataModel.GetOrDefault(1)!.Badge.Value);
        // One of item 50 instead of two makes the panel too dear again, so the badges have to
        // follow losses as well as gains.
        _stored.Items.Update(new() { ItemMasterId = 50, Number = 1 });
        Settle();
        Assert.False(Badges.IsEnableCardBadge.Value || ReactiveCardDataModel.GetOrDefault(1)!.Badge.Value);
    }

    [Fact]
    public void A_king_has_a_badge_until_the_reward_for_his_trust_is_received()
    {
        // Closeness level 2 entitles the player to a reward that he hasn't taken. Once id 11 is
        // entered as received, nothing is left to fetch and the badge goes out.
        _stored.Kings.Update(new() { KingMasterId = 1, ClosenessLevelAndExp = new() { Level = 2 } });
        Settle();
        Assert.True(Badges.IsEnableKingBadge.Value);
        _stored.ReceivedRewards.Add(11);
        Settle();
        Assert.False(Badges.IsEnableKingBadge.Value);
    }

    /// <summary>
    /// Gives the tests the repositories as a use case would get them: the fields marked with the
    /// attribute start as null and are filled through the base class, not by a constructor here.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserDataRepository Data = null!;
        [Repository] public readonly IUserItemRepository Items = null!;
        [Repository] public readonly IUserCardRepository Cards = null!;
        [Repository] public readonly IUserKingRepository Kings = null!;
        [Repository] public readonly IReceivedKingClosenessRewardRepository ReceivedRewards = null!;
    }
}

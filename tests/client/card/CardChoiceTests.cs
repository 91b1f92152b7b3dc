/*
 * Checks the list from which a player picks a card: its order, its marks, its filters and the
 * settings it stores. LoadCards puts four cards into the rules and into the client's repository,
 * MakeUnit builds a unit from them, and Show turns a list into a short text that the tests
 * compare. Sort and filter settings live in Preferences and outlast a single view model, which the
 * tests use by building a second one. The device is created for each test and disposed after it.
 */
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Enums;
using Kelm.Repository;
using Kelm.Scene.SelectCharacter;
using Kelm.SortFilter.Card;
using Kelm.UseCase;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class CardChoiceTests : IDisposable
{
    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    /// <summary>
    /// The first frame has card 1 with card 2 behind an empty place, the second frame card 3. The rarest card comes first. A star
    /// is set now; m leads somebody, s supports somebody; 0 is the random entry.
    /// </summary>
    [Theory]
    [InlineData(SetType.Home, 2, "0 2* 4 3 1")]
    [InlineData(SetType.Home, 0, "0* 4 3 2 1")]
    [InlineData(SetType.MainCard, 1, "1*m 4 3m 2s")]
    [InlineData(SetType.SubCard, 2, "2*s 4 3m 1m")]
    [InlineData(SetType.Profile, 0, "4 3 2 1")]
    [InlineData(SetType.SelectCard, 0, "4 3 2 1")]
    public void Each_use_has_its_order_and_marks(SetType use, uint selected, string expected)
    {
        var cards = LoadCards();
        var unit = use is SetType.MainCard or SetType.SubCard ? MakeUnit(cards) : null;
        // Ids begin at 1 and the array at 0. For the main card 1 this gives "1*m 4 3m 2s": the set
        // card leads, the others follow from SSR down to R.
        var list = new SelectCharacterCardListViewModel(use, 0, unit, selected == 0 ? null : new(cards[selected - 1]), null);
        Assert.Equal(expected, Show(list));
    }

    [Fact]
    public void The_card_that_is_set_stays_in_sight_whatever_is_filtered()
    {
        var cards = LoadCards();
        var list = new SelectCharacterCardListViewModel(SetType.MainCard, 0, MakeUnit(cards), new(cards[0]), static card => card.MasterId != 4);
        // Cards 3 and 4 belong to King 2. Card 1 belongs to King 1 and stays because it is set.
        list.SetKingFilter([2]);
        Assert.Equal("1*m 4 3m", Show(list));
        // Card 4 fails the predicate given to the constructor; that makes it unselectable but does
        // not hide it, unlike the King filter.
        Assert.False(list.DataList.Value[1].IsSelectable);
        list.ToggleSortOrder();
        Assert.Equal("1*m 3m 4", Show(list));
        // The new list has neither the King filter nor a set card, but still runs from the lowest
        // rarity up.
        Assert.Equal("1 2 3 4", Show(new(SetType.SelectCard, 0, null, null, null))); // the order is kept
    }

    static string Show(SelectCharacterCardListViewModel list) => string.Join(' ', list.DataList.Value.Select(static item =>
        $"{item.DataModel.MasterId}{(item.IsSelected ? "*" : "")}{(item.IsAlreadyMainSet ? "m" : "")}{(item.IsAlreadySubSet ? "s" : "")}"));

    [Fact]
    public void Settings_that_are_damaged_or_of_another_time_begin_anew()
    {
        _device.Allow("damaged");
        Load(Version(0));
        Choose();
        // A new model must find the applied choice; otherwise the checks below would pass even if
        // nothing had ever been stored.
        Assert.False(new CardSortFilterModel(0).IsDefault());
        Preferences.Set(CardListSortFilterSaveData.SaveDataKey, "nothing that could be read");
        AssertAnew();

        Choose();
        // The settings were stored under version 0, so a master with version 1 makes them outdated
        // although they can be read.
        Load(Version(1));
        AssertAnew();

        static void Choose()
        {
            var model = new CardSortFilterModel(0);
            model.SortTopic.Select((int)CardSortGroupTopic.Enums.MagicDefense);
            model.FilterRarity.UpdateEntity((int)CardRarity.SR, true, 0);
            model.FilterEventBonus.UpdateEntity((int)EventBonusType.Has, true, 0);
            Assert.Equal("MDF順", model.GetSortTopicName());
            model.Apply();
        }

        static void AssertAnew()
        {
            var model = new CardSortFilterModel(0);
            Assert.Equal((true, "レア度順"), (model.IsDefault(), model.GetSortTopicName()));
        }
    }

    static CommonValueMaster Version(int number) => new((uint)CommonValueType.CardSortFilterSaveDataVersion, $"{number}");

    static UserCard[] LoadCards()
    {
        Load([
            Version(0), Row<KingMaster>(new { Id = 1 }), Row<KingMaster>(new { Id = 2 }),
            .. new[] { CardRarity.N, CardRarity.R, CardRarity.SR, CardRarity.SSR }.Select(static (rarity, i) =>
                Row<CardMaster>(new { Id = i + 1, __KingId__ = 1 + i / 2, Rarity = rarity })),
        ]);
        UserCard[] cards = [.. Enumerable.Range(1, 4).Select(static id => new UserCard { CardMasterId = (uint)id, BattleParameter = new() })];
        var owned = new Owned().Cards;
        foreach (var card in cards) owned.Update(card);
        return cards;
    }

    /// <summary>
    /// The null before card 2 and the missing arrays of the second frame check that empty places
    /// are passed over when cards are marked.
    /// </summary>
    static EditUnitDataModel MakeUnit(UserCard[] cards) => new(new UserUnit(),
    [
        new(0, new UserKing { KingMasterId = 1 }, cards[0], [null, cards[1], null, null], null, UserUnitCharacterFlag.None),
        new(1, new UserKing { KingMasterId = 2 }, cards[2], null, null, UserUnitCharacterFlag.None),
    ], new UserShield(), Row<UserLevelMaster>(new { Level = 1 }));

    /// <summary>
    /// Gives the tests the client's card repository. The null! initializer runs before the base
    /// constructor, so it cannot wipe out what that constructor fills in.
    /// </summary>
    sealed class Owned : UseCaseBase
    {
        [Repository] public readonly IUserCardRepository Cards = null!;
    }
}

/*
 * Filters and sorts cards, equipment, kings, songs, trade pieces and presents through their use
 * cases, and compares the order of what is left. A test loads the master rows its items point to,
 * creates filter and sort data, marks choices with Select and calls SortFilter. Choices within one
 * group widen the result, while groups narrow one another, and a group without a choice holds
 * nothing back. The rows must be loaded before SortFilter runs, since the items refer to them by
 * id.
 */
using Kelm.Core.Utils;
using Kelm.SortFilter.Card;
using Kelm.SortFilter.Equipment;
using Kelm.SortFilter.King;
using Kelm.SortFilter.Music;
using Kelm.SortFilter.Reward;
using Kelm.SortFilter.TradePiece;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>Lists as the player has set them up.</summary>
public sealed class ListTests : IDisposable
{
    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    /// <summary>Chooses these values of a group and no others.</summary>
    static void Select(IEntityGroup group, params Enum[] values)
    {
        // Overwrites the mark of each entity, so an earlier choice is dropped and a call without
        // values clears the group. Matching is by number, so the compiler does not notice a value
        // from another group's enum.
        foreach (var entity in group.Values) entity.IsSelect = values.Any(value => Convert.ToInt32(value) == entity.EnumValue);
    }

    /// <summary>
    /// Cards gives Hp 20, 30 and 10 to ids 1, 2 and 3, so sorting by Hp yields 2, 1, 3, the highest
    /// first. By rarity the SSR card 3 leads the two SR cards. A topic that is not defined gives an
    /// empty list.
    /// </summary>
    [Theory]
    [InlineData(CardSortGroupTopic.Enums.GetTime, new uint[] { 3, 2, 1 })]
    [InlineData(CardSortGroupTopic.Enums.Hp, new uint[] { 2, 1, 3 })]
    [InlineData(CardSortGroupTopic.Enums.Rarity, new uint[] { 3, 1, 2 })] // equal ones stay in place
    [InlineData((CardSortGroupTopic.Enums)99, new uint[0])]
    public void Cards_are_sorted_by_the_chosen_value(CardSortGroupTopic.Enums topic, uint[] order)
    {
        _device.Allow("topic");
        var sort = CardSortData.Create();
        // Rewrites the first entity instead of using Select, because no entity has the value 99
        // and Select would leave nothing marked.
        sort.Topic.Entities[0].EnumValue = (int)topic;
        Assert.Equal(order, Cards(CardFilterData.Create(), sort));
    }

    [Fact]
    public void Cards_are_filtered_by_all_groups_in_which_something_is_chosen()
    {
        var filter = CardFilterData.Create();
        Select(filter.Rarity, CardRarity.SR, CardRarity.R);
        Select(filter.Gender, Gender.Women);
        // SR or R admits cards 1 and 2; of these only card 2 belongs to a king of the chosen
        // gender.
        Assert.Equal([2u], Cards(filter, CardSortData.Create()));
        // Asking for a bonus changes nothing while no bonus rows are passed. Once card 1 has one,
        // card 2 fails for lack of a bonus and card 1 still fails on gender, so nothing is left.
        Select(filter.EventBonus, EventBonusType.Has);
        Assert.Equal([2u], Cards(filter, CardSortData.Create()));
        Assert.Empty(Cards(filter, CardSortData.Create(), Row<EventCardBonusMaster>(new { CardId = 1 })));
    }

    static uint[] Cards(CardFilterData filter, CardSortData sort, params EventCardBonusMaster[] bonuses)
    {
        Load(Row<KingMaster>(new { Id = 1, Gender = 1 }), Row<KingMaster>(new { Id = 2, Gender = 2 }),
            Row<CardMaster>(new { Id = 1, __KingId__ = 1, Rarity = CardRarity.SR }), Row<CardMaster>(new { Id = 2, __KingId__ = 2, Rarity = CardRarity.SR }),
            Row<CardMaster>(new { Id = 3, __KingId__ = 2, Rarity = CardRarity.SSR }));
        // The index starts at 0, so adding 1 makes the ids match the CardMaster rows loaded above.
        UserCard[] cards =
            [.. new uint[] { 20, 30, 10 }.Select((hp, i) =>
                new UserCard { CardMasterId = (uint)i + 1, UserCardId = (ulong)i + 1, BattleParameter = new() { MaxHp = hp } })];
        return [.. CardSortFilterUseCaseFactory.Create<UserCard>(static card => new(card))
            .SortFilter(cards, filter, sort, bonuses).Select(card => card.CardMasterId)];
    }

    [Fact]
    public void Equipment_passes_by_any_of_its_values()
    {
        Load(Row<EquipmentMaster>(new { Id = 1, Rarity = 1, StatusGroupId = 1 }), Row<EquipmentMaster>(new { Id = 2, Rarity = 1, StatusGroupId = 2 }),
            Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 1 }), Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1 }),
            Row<EquipmentStatusMaster>(new { GroupId = 1, Grade = 1, Level = 1, Hp = 5, Speed = 5 }),
            Row<EquipmentStatusMaster>(new { GroupId = 2, Grade = 1, Level = 1, Hp = 9 }));
        // Piece 0 has Hp 5 and Speed 5; pieces 1 and 2 have Hp 9 and no Speed, and piece 2 alone
        // is locked.
        UserEquipment[] pieces =
            [.. new uint[] { 1, 2, 2 }.Select((master, i) =>
                new UserEquipment { UserEquipmentId = (ulong)i, EquipmentMasterId = master, Grade = 1, LevelAndExp = new() { Level = 1 }, IsLocked = i == 2 })];
        var (filter, sort) = (EquipmentFilterData.Create(), EquipmentSortData.Create());
        Select(sort.Topic, EquipmentSortGroupTopic.Enums.Hp);
        // Reads filter and sort afresh at each call, so the choices made below take effect without
        // building anything again.
        ulong[] List() =>
            [.. EquipmentSortFilterUseCaseFactory.Create<UserEquipment>(static piece => new(piece)).SortFilter(pieces, filter, sort)
                .Select(piece => piece.UserEquipmentId)];
        Assert.Equal([1ul, 2, 0], List());
        // One matching parameter is enough: no piece has PhysicAttack, yet piece 0 passes by its
        // Speed.
        Select(filter.ParameterType, EquipmentFilterParameter.Speed, EquipmentFilterParameter.PhysicAttack);
        Assert.Equal([0ul], List());
        // Unless this group is cleared first, the locked piece 2 would be kept out for its missing
        // Speed.
        Select(filter.ParameterType);
        Select(filter.LockType, EquipmentFilterLock.Lock);
        Assert.Equal([2ul], List());
    }

    [Fact]
    public void Kings_songs_and_pieces_have_an_order_of_their_own()
    {
        _device.Allow("NullReferenceException"); // a song without a singer
        Load(Row<KingMaster>(new { Id = 1 }), Row<KingMaster>(new { Id = 2 }), Row<CardMaster>(new { Id = 1, __KingId__ = 1, Rarity = CardRarity.R }),
            Row<CardMaster>(new { Id = 2, __KingId__ = 1, Rarity = CardRarity.SSR }),
            Row<MusicMaster>(new { Id = 1, MusicName = "Zebra", CanUseAutoBattle = 1 }),
            Row<MusicMaster>(new { Id = 2, MusicName = "alpha", CanUseAutoBattle = 1 }), Row<MusicMaster>(new { Id = 3, MusicName = "Beta" }));
        var (kings, music, pieces) = (KingSortData.Create(), MusicSortData.Create(), TradePieceSortData.Create());
        Select(kings.Topic, KingSortGroupTopic.Enums.Speed);
        UserKing[] owned = [new() { KingMasterId = 1, BattleParameter = new() { Speed = 9 } },
            new() { KingMasterId = 2, BattleParameter = new() { Speed = 3 } }];
        // King 2 with Speed 3 comes ahead of king 1 with 9, whereas cards sorted by Hp put the
        // larger value first.
        Assert.Equal([2u, 1], KingSortFilterUseCaseFactory.Create().SortFilter(owned, KingFilterData.Create(), kings).Select(king => king.KingMasterId));
        // "Beta" is left out because its row does not set CanUseAutoBattle. Case does not count:
        // comparing character codes would put "Zebra" before "alpha".
        Assert.Equal(["alpha", "Zebra"], MusicSortFilterUseCaseFactory.Create().SortFilter(MusicFilterData.Create(), music).Select(song => song.MusicName));
        Select(music.Topic, MusicSortGroupTopic.Enums.CharaId);
        // With no singer to sort by, the result is an empty list and no exception reaches the
        // caller.
        Assert.Empty(MusicSortFilterUseCaseFactory.Create().SortFilter(MusicFilterData.Create(), music));
        // A piece here is a bare card id, and the function passed in finds its card. The SSR card
        // 2 goes before the R card 1.
        Assert.Equal([2u, 1], TradePieceSortFilterUseCaseFactory.Create<uint>(static id => CardMaster.Get(id))
            .SortFilter([1, 2], TradePieceFilterData.Create(), pieces));
    }

    /// <summary>
    /// Crystal covers both free and paid dia. "ticket" belongs to neither GradeUp nor Other. "late"
    /// ended a second ago and falls into neither period, so it is found as long as no period is
    /// chosen. A deadline of 0 means none and counts as False.
    /// </summary>
    [Theory]
    [InlineData(null, null, "crystal card thread ticket reprise cup late")]
    [InlineData(PresentRewardType.Crystal, null, "crystal late")]
    [InlineData(PresentRewardType.GradeUp, null, "thread")]
    [InlineData(PresentRewardType.Other, null, "reprise cup")]
    [InlineData(null, PresentPeriodType.True, "card")]
    [InlineData(null, PresentPeriodType.False, "crystal thread ticket reprise cup")]
    public void Presents_are_found_by_kind_and_deadline(PresentRewardType? kind, PresentPeriodType? period, string found)
    {
        Load(Row<ItemMaster>(new { Id = 1, ItemType = ItemType.GradeUp }), Row<ItemMaster>(new { Id = 2, ItemType = ItemType.Gacha }),
            Row<ItemMaster>(new { Id = 3, ItemType = ItemType.RecoveryQuestTimes }));
        // Read once, so that "card" expires exactly now and "late" one second before it.
        var now = TimeUtility.UnixTimeNow;
        static PresentReward Present(string name, RewardType type, uint id = 0, long until = 0) =>
            new() { Message = name, ExpiredTime = until, RewardData = new() { RewardType = type, RewardId = id } };
        PresentReward[] presents =
        [
            Present("crystal", RewardType.FreeDia), Present("card", RewardType.Card, until: now), Present("thread", RewardType.Item, 1),
            Present("ticket", RewardType.Item, 2), Present("reprise", RewardType.Item, 3), Present("cup", RewardType.Equipment, 31),
            Present("late", RewardType.PaymentDia, until: now - 1),
        ];
        var (filter, sort) = (PresentRewardFilterData.Create(), PresentRewardSortData.Create());
        // Null leaves the group as it was created, with nothing chosen, so it does not filter.
        if (kind is { } chosen) Select(filter.RewardType, chosen);
        if (period is { } wanted) Select(filter.PeriodType, wanted);
        string List() => string.Join(' ', PresentRewardFilterUseCaseFactory.Create().SortFilter(presents, filter, sort).Select(present => present.Message));
        Assert.Equal(found, List());
        Select(sort.Order, Kelm.Core.SortFilter.SortOrderType.Descend);
        // Descend must give the exact mirror image of the default order; a single name stays as it
        // is.
        Assert.Equal(string.Join(' ', found.Split(' ').Reverse()), List());
    }
}

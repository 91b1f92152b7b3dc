/*
 * Describes how a list of cards can be filtered and sorted, and holds the player's choice for
 * saving. The save data joins a CardFilterData and a CardSortData, which are sets of groups with
 * one property per group. CompleteGroups passes each group with its Create method to Complete and
 * keeps what comes back; Create gives a group its entities. Readers then ask a group for its
 * selection through GetSelectItems or GetSelectedItem. A new group needs its class, a keyed
 * property and a line in CompleteGroups.
 */
#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Enums;
using Kelm.Framework;

/// <summary>
/// Passes itself as T, as the constraint on CardSortFilterSaveData demands, and takes all its
/// behaviour from there.
/// </summary>
[MessagePackObject]
public class CardListSortFilterSaveData : CardSortFilterSaveData<CardListSortFilterSaveData>;

public interface ICardSortFilterSaveData : ISortFilterSaveData<CardFilterData, CardSortData>;

public abstract class CardSortFilterSaveData<T> : SortFilterSaveData<T, CardFilterData, CardSortData>, ICardSortFilterSaveData
    where T : CardSortFilterSaveData<T>, new()
{
    public const int SaveDataVersion = 6;

    /// <summary>
    /// The sum lets the version be raised from either side: 2 from CommonValueType and 6 here give
    /// 8. Raising one while lowering the other by as much leaves the version unchanged.
    /// </summary>
    protected override int GetCurrentVersion() => CommonValueType.CardSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

/// <summary>
/// Has no members; through CardFilterGroupBase it marks the card filter groups, so that they can be
/// told by type from other groups.
/// </summary>
public interface ICardFilterGroup;

public abstract class CardFilterGroupBase : FilterGroup, ICardFilterGroup;

public interface ICardSortGroup;

public abstract class CardSortGroupBase : SortGroup, ICardSortGroup;

[MessagePackObject]
public class CardFilterData : GroupSet<CardFilterData>
{
    /// <summary>
    /// The numbers are places in the stored MessagePack array. A new group takes the next free one;
    /// renumbering would read one group's data as another's.
    /// </summary>
    [Key(0)] public CardFilterGroupRarity Rarity { get; set; }
    [Key(1)] public CardFilterGroupAttribute Attribute { get; set; }
    [Key(2)] public CardFilterGroupDress Dress { get; set; }
    [Key(3)] public CardFilterGroupGender Gender { get; set; }
    [Key(4)] public CardFilterGroupBattleCalcType BattleCalcType { get; set; }
    [Key(5)] public CardFilterGroupMaker Maker { get; set; }
    [Key(6)] public CardFilterGroupEventBonus EventBonus { get; set; }

    protected override void CompleteGroups()
    {
        // The result is assigned back because Complete may return another object than the one
        // passed in, such as one made by Create.
        Rarity = Complete(Rarity, CardFilterGroupRarity.Create);
        Attribute = Complete(Attribute, CardFilterGroupAttribute.Create);
        Dress = Complete(Dress, CardFilterGroupDress.Create);
        Gender = Complete(Gender, CardFilterGroupGender.Create);
        BattleCalcType = Complete(BattleCalcType, CardFilterGroupBattleCalcType.Create);
        Maker = Complete(Maker, CardFilterGroupMaker.Create);
        EventBonus = Complete(EventBonus, CardFilterGroupEventBonus.Create);
    }
}

[MessagePackObject]
public class CardFilterGroupRarity : CardFilterGroupBase, IFilterGroup<CardRarity>
{
    /// <summary>
    /// None is named as the exception, since it is no rarity that a player could filter by.
    /// </summary>
    public static CardFilterGroupRarity Create() => new() { Entities = FilterEntityHelper.CreateWithout(CardRarity.None) };

    /// <summary>
    /// Builds a new set on each call, so a caller may change it without touching the selection. It
    /// is empty when nothing is selected.
    /// </summary>
    public HashSet<CardRarity> GetSelectItems() => [.. GetSelected<CardRarity>()];
}

[MessagePackObject]
public class CardFilterGroupAttribute : CardFilterGroupBase, IFilterGroup<BattleAttribute>
{
    /// <summary>
    /// Lists the choices by name instead of the exceptions, so a further BattleAttribute gets no
    /// entity until it is added here.
    /// </summary>
    public static CardFilterGroupAttribute Create() => new()
    {
        Entities = FilterEntityHelper.Create(
            BattleAttribute.Red, BattleAttribute.Blue, BattleAttribute.Green, BattleAttribute.Yellow, BattleAttribute.White, BattleAttribute.Black),
    };

    public HashSet<BattleAttribute> GetSelectItems() => [.. GetSelected<BattleAttribute>()];
}

[MessagePackObject]
public class CardFilterGroupDress : CardFilterGroupBase, IFilterGroup<CardDress>
{
    public static CardFilterGroupDress Create() => new() { Entities = FilterEntityHelper.CreateWithout(CardDress.Undefined) };

    public HashSet<CardDress> GetSelectItems() => [.. GetSelected<CardDress>()];
}

[MessagePackObject]
public class CardFilterGroupGender : CardFilterGroupBase, IFilterGroup<Gender>
{
    public static CardFilterGroupGender Create() => new() { Entities = FilterEntityHelper.CreateWithout(Gender.None) };

    public HashSet<Gender> GetSelectItems() => [.. GetSelected<Gender>()];
}

[MessagePackObject]
public class CardFilterGroupBattleCalcType : CardFilterGroupBase, IFilterGroup<BattleCalcType>
{
    /// <summary>
    /// This enum has two members that are no real choice, None and Undefined, and both must be
    /// named.
    /// </summary>
    public static CardFilterGroupBattleCalcType Create() => new()
    {
        Entities = FilterEntityHelper.CreateWithout(BattleCalcType.None, BattleCalcType.Undefined),
    };

    public HashSet<BattleCalcType> GetSelectItems() => [.. GetSelected<BattleCalcType>()];
}

[MessagePackObject]
public class CardFilterGroupMaker : CardFilterGroupBase, IFilterGroup<Npc>
{
    /// <summary>
    /// Npc is not limited to makers, so the four that can be chosen are listed; another maker has
    /// to be added by hand.
    /// </summary>
    public static CardFilterGroupMaker Create() => new() { Entities = FilterEntityHelper.Create(Npc.Anoixi, Npc.Kalokairi, Npc.Fthinoporo, Npc.Cheimonas) };

    public HashSet<Npc> GetSelectItems() => [.. GetSelected<Npc>()];
}

[MessagePackObject]
public class CardFilterGroupEventBonus : CardFilterGroupBase, IFilterGroup<EventBonusType>
{
    public static CardFilterGroupEventBonus Create() => new() { Entities = FilterEntityHelper.CreateWithout(EventBonusType.Undefined) };

    public HashSet<EventBonusType> GetSelectItems() => [.. GetSelected<EventBonusType>()];
}

[MessagePackObject]
public class CardSortData : GroupSet<CardSortData>
{
    [Key(0)] public CardSortGroupOrder Order { get; set; }
    [Key(1)] public CardSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        // Direction and topic are separate groups, so the player can turn the order round and keep
        // the topic.
        Order = Complete(Order, CardSortGroupOrder.Create);
        Topic = Complete(Topic, CardSortGroupTopic.Create);
    }
}

[MessagePackObject]
public class CardSortGroupOrder : CardSortGroupBase, ISortOrderGroup
{
    /// <summary>
    /// Starts with the descending order, which with the default topic puts rarity first as the sort
    /// key.
    /// </summary>
    public static CardSortGroupOrder Create() => new() { Entities = SortEntityHelper.CreateArray(SortOrderType.Descend) };
}

[MessagePackObject]
public class CardSortGroupTopic : CardSortGroupBase
{
    /// <summary>
    /// The written numbers let a member be moved without changing its value. They don't follow the
    /// attribute filter's order: yellow comes before green here.
    /// </summary>
    public enum Enums
    {
        Rarity = 0,
        GetTime = 1,
        TotalPower = 2,
        Hp = 3,
        PhysicAttack = 4,
        PhysicDefense = 5,
        MagicAttack = 6,
        MagicDefense = 7,
        Speed = 8,
        RedResist = 9,
        BlueResist = 10,
        YellowResist = 11,
        GreenResist = 12,
        WhiteResist = 13,
        BlackResist = 14,
    }

    /// <summary>
    /// Must stay the member with value 0, because GetSelectedItem falls back to 0 and not to this
    /// constant.
    /// </summary>
    public const Enums Default = Enums.Rarity;

    public static CardSortGroupTopic Create() => new() { Entities = SortEntityHelper.CreateArray(Default) };

    /// <summary>
    /// Sorting uses one topic, so only the first selected one counts. With none selected,
    /// FirstOrDefault gives 0, which is Rarity and thus equals Default.
    /// </summary>
    public Enums GetSelectedItem() => GetSelected<Enums>().FirstOrDefault();

    /// <summary>
    /// With nothing selected this gives the rarity label, not the general one, because
    /// GetSelectedItem has already fallen back to Rarity.
    /// </summary>
    public string GetSortName() => GetSortName(GetSelectedItem());

    /// <summary>
    /// A topic without an arm here gets the general filter and sort label instead of an exception.
    /// Labels needn't match member names: PhysicAttack is shown as ATK and MagicDefense as MDF.
    /// </summary>
    internal static string GetSortName(Enums key) => key switch
    {
        Enums.Rarity => CardSortFilterStrings.SortRarity,
        Enums.GetTime => CardSortFilterStrings.SortGetTime,
        Enums.TotalPower => CardSortFilterStrings.SortTotalPower,
        Enums.Hp => CardSortFilterStrings.SortMaxHp,
        Enums.PhysicAttack => CardSortFilterStrings.SortPhysicAttack,
        Enums.PhysicDefense => CardSortFilterStrings.SortPhysicDefense,
        Enums.MagicAttack => CardSortFilterStrings.SortMagicAttack,
        Enums.MagicDefense => CardSortFilterStrings.SortMagicDefense,
        Enums.Speed => CardSortFilterStrings.SortSpeed,
        Enums.RedResist => CardSortFilterStrings.SortRedResist,
        Enums.BlueResist => CardSortFilterStrings.SortBlueResist,
        Enums.YellowResist => CardSortFilterStrings.SortYellowResist,
        Enums.GreenResist => CardSortFilterStrings.SortGreenResist,
        Enums.WhiteResist => CardSortFilterStrings.SortWhiteResist,
        Enums.BlackResist => CardSortFilterStrings.SortBlackResist,
        _ => CardSortFilterStrings.FilterSort,
    };
}

/// <summary>
/// Holds the Japanese labels that GetSortName chooses from; a new topic needs a label here and an
/// arm there.
/// </summary>
[MasterStringHolder(null)]
public static class CardSortFilterStrings
{
    public static readonly MasterString Title = "表示設定の変更";
    public static readonly MasterString SortRarity = "レア度順";
    public static readonly MasterString SortGetTime = "入手順";
    public static readonly MasterString SortTotalPower = "戦力順";
    /// <summary>
    /// The label for Enums.Hp, whose member name lacks the Max.
    /// </summary>
    public static readonly MasterString SortMaxHp = "HP順";
    public static readonly MasterString SortPhysicAttack = "ATK順";
    public static readonly MasterString SortPhysicDefense = "DEF順";
    public static readonly MasterString SortMagicAttack = "MAT順";
    public static readonly MasterString SortMagicDefense = "MDF順";
    public static readonly MasterString SortSpeed = "SPD順";
    public static readonly MasterString SortRedResist = "赤耐性順";
    public static readonly MasterString SortBlueResist = "青耐性順";
    public static readonly MasterString SortYellowResist = "黄耐性順";
    public static readonly MasterString SortGreenResist = "緑耐性順";
    public static readonly MasterString SortWhiteResist = "白耐性順";
    public static readonly MasterString SortBlackResist = "黒耐性順";
    public static readonly MasterString FilterSort = "フィルタ/ソート";
    public static readonly MasterString SortLv = "レベル順";
    public static readonly MasterString SortGrade = "グレード順";
}

#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Enums;
using Kelm.Framework;

[MessagePackObject]
public class CardListSortFilterSaveData : CardSortFilterSaveData<CardListSortFilterSaveData>;

public abstract class CardSortFilterSaveData<T> : SortFilterSaveData<T, CardFilterData, CardSortData> where T : CardSortFilterSaveData<T>, new()
{
    public const int SaveDataVersion = 6;

    protected override int GetCurrentVersion() => CommonValueType.CardSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

[MessagePackObject]
public class CardFilterData : GroupSet<CardFilterData>
{
    [Key(0)] public CardFilterGroupRarity Rarity { get; set; }
    [Key(1)] public CardFilterGroupAttribute Attribute { get; set; }
    [Key(2)] public CardFilterGroupDress Dress { get; set; }
    [Key(3)] public CardFilterGroupGender Gender { get; set; }
    [Key(4)] public CardFilterGroupBattleCalcType BattleCalcType { get; set; }
    [Key(5)] public CardFilterGroupMaker Maker { get; set; }
    [Key(6)] public CardFilterGroupEventBonus EventBonus { get; set; }

    protected override void CompleteGroups()
    {
        Rarity = CardFilterGroupRarity.Complete(Rarity);
        Attribute = CardFilterGroupAttribute.Complete(Attribute);
        Dress = CardFilterGroupDress.Complete(Dress);
        Gender = CardFilterGroupGender.Complete(Gender);
        BattleCalcType = CardFilterGroupBattleCalcType.Complete(BattleCalcType);
        Maker = CardFilterGroupMaker.Complete(Maker);
        EventBonus = CardFilterGroupEventBonus.Complete(EventBonus);
    }
}

[MessagePackObject]
public class CardFilterGroupRarity : FilterGroup<CardFilterGroupRarity, CardRarity>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(CardRarity.None);
}

[MessagePackObject]
public class CardFilterGroupAttribute : FilterGroup<CardFilterGroupAttribute, BattleAttribute>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.Create(
        BattleAttribute.Red, BattleAttribute.Blue, BattleAttribute.Green, BattleAttribute.Yellow, BattleAttribute.White, BattleAttribute.Black);
}

[MessagePackObject]
public class CardFilterGroupDress : FilterGroup<CardFilterGroupDress, CardDress>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(CardDress.Undefined);
}

[MessagePackObject]
public class CardFilterGroupGender : FilterGroup<CardFilterGroupGender, Gender>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(Gender.None);
}

[MessagePackObject]
public class CardFilterGroupBattleCalcType : FilterGroup<CardFilterGroupBattleCalcType, BattleCalcType>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(BattleCalcType.None, BattleCalcType.Undefined);
}

[MessagePackObject]
public class CardFilterGroupMaker : FilterGroup<CardFilterGroupMaker, Npc>
{
    protected override FilterEntity[] CreateEntities() =>
        FilterEntityHelper.Create(Npc.Anoixi, Npc.Kalokairi, Npc.Fthinoporo, Npc.Cheimonas);
}

[MessagePackObject]
public class CardFilterGroupEventBonus : FilterGroup<CardFilterGroupEventBonus, EventBonusType>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(EventBonusType.Undefined);
}

[MessagePackObject]
public class CardSortData : GroupSet<CardSortData>
{
    [Key(0)] public CardSortGroupOrder Order { get; set; }
    [Key(1)] public CardSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = CardSortGroupOrder.Complete(Order);
        Topic = CardSortGroupTopic.Complete(Topic);
    }
}

[MessagePackObject]
public class CardSortGroupOrder : SortOrderGroup<CardSortGroupOrder>
{
    protected override SortEntity[] CreateEntities() => SortEntityHelper.CreateArray(SortOrderType.Descend);
}

[MessagePackObject]
public class CardSortGroupTopic : SortTopicGroup<CardSortGroupTopic, CardSortGroupTopic.Enums>
{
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

    public override string GetSortName() => GetSortName(GetSelectedItem());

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

[MasterStringHolder(null)]
public static class CardSortFilterStrings
{
    public static readonly MasterString Title = "表示設定の変更";
    public static readonly MasterString SortRarity = "レア度順";
    public static readonly MasterString SortGetTime = "入手順";
    public static readonly MasterString SortTotalPower = "戦力順";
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

using Kelm.DataModel.EditUnit;
using Kelm.Scene.QuestMain.Enum;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UseCase.Shield;

namespace Kelm.Popup.UnitEditRecommend;

/// <summary>For whom and for which stage a unit is proposed, and by what the player wants it to be chosen. Empty lists filter nothing.</summary>
public sealed class UnitEditRecommendPopupViewModel
{
    /// <param name="onDecide">Takes the proposed unit.</param>
    /// <param name="stageInfo">None outside a stage.</param>
    public UnitEditRecommendPopupViewModel(EditUnitDataModel selectUnit, Action<EditUnitDataModel> onDecide, UnitEditPopupStageInfoViewModel? stageInfo)
    {
        (SelectUnit, OnDecide) = (selectUnit, onDecide);
        RuinsAttribute = stageInfo?.LimitEditAttribute ?? BattleAttribute.None;
        LimitEditKing = stageInfo?.LimitEditKing;
        if (stageInfo?.ConditionList is { Count: > 0 } conditions) CreateRecommend(conditions);
        if (stageInfo?.LimitEditShield != null) RecommendShield = null; // no star is worth a shield without which the battle can't begin
        EventCardBonusList = [.. EventCardBonusMaster.Table.FindByEventId(stageInfo?.EventId ?? 0)];
    }

    public FilterEntity[] SkillTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] AttributeTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] StatusTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] RarityTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] GenderTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] MakerTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] EventBonusTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] EquipmentRarityTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] EquipmentOptionTypeFilterEntityList { get; set; } = [];
    public FilterEntity[] EquipmentStatusTypeFilterEntityList { get; set; } = [];

    public EditUnitDataModel SelectUnit { get; }
    public Action<EditUnitDataModel> OnDecide { get; }

    /// <summary>The only attribute that the stage admits; None admits all.</summary>
    public BattleAttribute RuinsAttribute { get; set; }

    /// <summary>Who must be there.</summary>
    public KingMaster? LimitEditKing { get; set; }
    public List<EventCardBonusMaster> EventCardBonusList { get; set; }

    /// <summary>What the stars of the stage ask for. Null without any.</summary>
    public Dictionary<StarConditionType, HashSet<int>>? RecommendFilterList { get; private set; }

    /// <summary>The same, card by card.</summary>
    public List<StarWish> StarWishes { get; } = [];

    /// <summary>
    /// The player took over what the stars ask for. Then the filters don't hold: who is left out by them may still take a place that no star needs.
    /// </summary>
    public bool FollowsStars { get; set; }

    /// <summary>The Kings whom a star asks for, or null.</summary>
    public List<uint>? RecommendKingIdList { get; set; }

    /// <summary>The shield that a star asks for, if the player has it.</summary>
    public UserShield? RecommendShield { get; private set; }

    public uint TotalBattleValue => SelectUnit.FrameListTotalBattleValue;

    public void CreateRecommend(IEnumerable<IConditionMaster> conditionList)
    {
        RecommendFilterList = [];
        foreach (var condition in conditionList)
            switch ((StarConditionType)condition.Type)
            {
                case StarConditionType.Attribute: AddRecommendFilter(condition, ValuesOf<BattleAttribute>()); break;
                case StarConditionType.Gender: AddRecommendFilter(condition, ValuesOf<Gender>()); break;
                case StarConditionType.Rarity: AddRecommendFilter(condition, ValuesOf<CardRarity>()); break;
                case StarConditionType.BattleCalcType: AddRecommendFilter(condition, ValuesOf<BattleCalcType>()); break;
                case StarConditionType.Maker: AddRecommendFilter(condition, ValuesOf<Npc>()); break;
                case StarConditionType.King: (RecommendKingIdList ??= []).AddRange(condition.TypeTargets); break;
                case StarConditionType.ShieldAttribute:
                    RecommendShield = UserShieldUseCaseFactory.Create().GetList()
                        .FirstOrDefault(shield => (uint)ShieldMaster.Get(shield.ShieldId).Attribute == condition.Value);
                    break;
            }
    }

    /// <summary>What the condition wants, or everything but what it doesn't want.</summary>
    public void AddRecommendFilter(IConditionMaster condition, int[] enumValues)
    {
        var (targets, values) = (Array.ConvertAll(condition.TypeTargets, static target => (int)target), condition.TypeTargetValues);
        int[] wanted = [.. targets.Where((_, i) => values[i] != 0)];
        if (wanted.Length == 0) wanted = [.. enumValues.Except(targets)];
        var type = (StarConditionType)condition.Type;
        StarWishes.AddRange(condition.TypeTargets.Zip(values, (target, count) => new StarWish(type, target, count)));
        if (!RecommendFilterList!.TryAdd(type, [.. wanted])) RecommendFilterList[type].UnionWith(wanted);
    }

    public int[]? GetRecommendFilterList(StarConditionType conditionType) =>
        RecommendFilterList?.GetValueOrDefault(conditionType) is { } values ? [.. values] : null;

    static int[] ValuesOf<T>() where T : struct, Enum => Array.ConvertAll(Enum.GetValues<T>(), static value => Convert.ToInt32(value));
}

/// <summary>A star asks for so many cards of a kind at least, or for none.</summary>
public sealed record StarWish(StarConditionType Type, uint Kind, uint Count)
{
    public bool IsFor(UserCard card) => Kind == Type switch
    {
        StarConditionType.Attribute => (uint)card.CardMaster.Attribute,
        StarConditionType.Gender => card.KingMaster.Gender,
        StarConditionType.Rarity => (uint)card.CardMaster.Rarity,
        StarConditionType.BattleCalcType => (uint)card.CardMaster.CalcType,
        StarConditionType.Maker => (uint)card.KingMaster.Maker,
        _ => throw new ArgumentOutOfRangeException(nameof(Type), Type, null),
    };
}

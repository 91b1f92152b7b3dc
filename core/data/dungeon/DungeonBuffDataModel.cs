/*
 * Computes a found buff's strength once, on construction, and offers its effect in the form that
 * the effect type asks for. GetBuffParameter, GetTriggerSkill and GetConditionalState return null
 * for effect types that are not theirs, so a caller can try them all. None of them checks
 * IsMatchCondition; DungeonDataModel.GetActiveBuffList does that beforehand for the whole unit.
 */
using Kelm.DataModel.EditUnit;
using Kelm.MasterData.Extensions.Dungeon;

namespace Kelm.DataModel.Dungeon;

/// <summary>A buff that the party found: the deeper the floor, the stronger.</summary>
public class DungeonBuffDataModel : IEditUnitBuff
{
    readonly DungeonBuff _data;
    readonly float _effectValue;

    public DungeonBuffDataModel(DungeonBuff data)
    {
        _data = data;
        Master = DungeonBuffMaster.Get(data.BuffId);
        var value = Master.EffectValueBase + Master.EffectValuePerFloor * data.FloorNo;
        // The factor applies only if the buff's data names a King, and the maximum cuts last. With
        // base 10, 2 per floor, floor 5, factor 1.5 and maximum 25, the value goes from 20 to 30
        // and ends at 25.
        _effectValue = Math.Min(value * (data.KingMasterId != 0 ? Master.EffectValueForHighTension : 1), Master.EffectValueMax);
    }

    public DungeonBuffMaster Master { get; }
    public uint BuffId => _data.BuffId;

    /// <summary>A new buff takes the place of the one in the same group; 0 is no group.</summary>
    public uint BuffGroupId => Master.BuffGroupId;

    public string Description => field ??= string.Format(Master.Description, _effectValue);

    /// <summary>Whether the buff works for a unit with these main cards. An empty frame is null.</summary>
    public bool IsMatchCondition(UserCardDataModel?[] unitMainCards)
    {
        // Drops empty frames and places without a card, so the counts below see real cards only.
        var cards = unitMainCards.Select(static x => x?.Master).OfType<CardMaster>();
        var id = Master.ConditionId;
        // The count is of cards, so two cards of the same King count as two. No condition yields a
        // count large enough for any usual need, while an unknown type yields -1 and fails even
        // when 0 cards are needed.
        long count = Master.ConditionType switch
        {
            DungeonBuffActivateConditionType.None => int.MaxValue,
            DungeonBuffActivateConditionType.TargetAttribute => cards.Count(x => (uint)x.Attribute == id),
            DungeonBuffActivateConditionType.TargetGender => cards.Count(x => x.King.Gender == id),
            DungeonBuffActivateConditionType.TargetCalcType => cards.Count(x => (uint)x.CalcType == id),
            DungeonBuffActivateConditionType.TargetKing => cards.Count(x => x.King.Id == id),
            _ => -1,
        };
        return count >= Master.ConditionNeedCont;
    }

    public IBattleParameter? GetBuffParameter(IBattleParameter baseParameter)
    {
        // EffectTargetId names a parameter here, but a skill or a conditional state in the two
        // methods below, depending on the effect type.
        var target = (DungeonBuffTargetParameter)Master.EffectTargetId;
        // The coefficient is a percentage of the base value: 15 on a base of 200 gives 30.
        float? value = Master.EffectType switch
        {
            DungeonBuffEffectType.ParameterAdd => _effectValue,
            DungeonBuffEffectType.ParameterCoef => _effectValue * target.GetValue(baseParameter) / 100,
            _ => null,
        };
        // The cast to int drops the fraction, so 30.9 becomes 30. Going through int also gives a
        // negative amount a definite result in unchecked code: -5 becomes 4294967291, which takes
        // off 5 when added to a uint with wraparound.
        return value is { } v ? target.ToBattleParameter((uint)(int)v) : null;
    }

    public ITriggerSkillMaster? GetTriggerSkill(IBattleCharacterMaster charaMaster)
    {
        if (Master.EffectType != DungeonBuffEffectType.DungeonBuffSkill) return null;
        var skill = DungeonBuffSkillMaster.Get((uint)Master.EffectTargetId);
        return skill.AttachTarget.IsTarget(charaMaster) ? skill.CreateTriggerSkill(_effectValue) : null;
    }

    public IBattleConditionalState? GetConditionalState(IBattleCharacterMaster charaMaster)
    {
        if (Master.EffectType != DungeonBuffEffectType.ConditionalState) return null;
        var state = DungeonBuffConditionalStateMaster.Get((uint)Master.EffectTargetId);
        return state.AttachTarget.IsTarget(charaMaster) ? new ConditionalState(state, _effectValue) : null;
    }

    public class ConditionalState(DungeonBuffConditionalStateMaster master, float buffEffectValue) : IBattleConditionalState
    {
        public BattleMonitoringConditionMaster Condition { get; } = master.Condition;
        public int TargetFilterId { get; } = master.TargetFilterId;
        public BattleStateMaster State { get; } = master.State;
        /// <summary>
        /// Convert.ToInt32 rounds to the nearest whole number and halves to the even one, unlike
        /// the cast in GetBuffParameter. A solid 10 with multiplier 0.5 and buff value 5 gives 10 +
        /// 2 = 12.
        /// </summary>
        public int EffectValue { get; } = master.SolidValue + Convert.ToInt32(master.ValueMultiplier * buffEffectValue);
    }
}

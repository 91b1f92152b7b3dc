using Kelm.DataModel.EditUnit;
using Kelm.DataModel;
using Kelm.Utility.Calculate;

namespace Kelm.Scene.Battle.Model;

/// <summary>All that a battle starts from.</summary>
public sealed class BattleStartData
{
    public BattleStageWaveData[] Waves { get; set; } = [];
    public BattleUnit PlayerUnit { get; set; } = null!;
    public uint TimeLimitSec { get; set; }
    public BattleRuleType BattleRule { get; set; }
    public ConsumeItem[]? ConsumeItemList { get; set; }
    /// <summary>Null unless a script controls the battle.</summary>
    public IBattleExternalController? ExternalController { get; set; }
    public BattleQuirky[]? QuirkyList { get; set; }
    /// <summary>How many quirks may fire in the whole battle.</summary>
    public uint QuirkyTotalCountLimit { get; set; }
    /// <summary>Null in a new battle.</summary>
    public BattleContinueModel? ContinueModel { get; set; }
    public bool IsNeedsLogging { get; set; }

    /// <summary>Enough for tools that need a provider and no battle.</summary>
    public static BattleStartData CreateForDebug(BattleRuleType ruleType) =>
        new() { BattleRule = ruleType, PlayerUnit = new() { Shield = new() { BattleParameter = new() } } };

    public sealed class BattleUnit
    {
        public uint UnitId { get; set; }
        public UserShield Shield { get; set; } = null!;
        public UserLevelMaster? UserLevel { get; set; }
        /// <summary>In frame order. Null is an empty frame.</summary>
        public BattleUnitChara?[]? Characters { get; set; } = [];
        /// <summary>The guardian's HP at the start, in millionths.</summary>
        public uint InitHpPpm { get; set; } = MathUtility.PpmMax;
        public IEditUnitBuff[]? BuffList { get; set; }
    }

    public sealed class BattleUnitChara : BattleKingModel.IInitData
    {
        public UserKing? King { get; set; }
        public UserCardDataModel MainCard { get; set; } = null!;
        public UserCardDataModel[]? SubCards { get; set; }
        public UserEquipmentDataModel[]? Equipments { get; set; }
        public UserGambitConfig[]? Gambits { get; set; }
        public CardImageMode ImageMode { get; set; }
        public Tension InitTension { get; set; } = Tension.Normal;

        public CardMaster MainCardMaster => MainCard.Master!;
        public ICardSkillLevels? SkillLevels => MainCard.SkillLevels;
        public uint Level => King?.LevelAndExp?.Level ?? 1;

        /// <summary>Of the King with all he carries, without the buffs of the unit.</summary>
        public IBattleParameter GetParameter()
        {
            var parameter = UnitCalculator.CreateUnitParameter(King!, MainCard, SubCards, Equipments);
            return BattleDebug.KingParameterMultiplier < 2 ? parameter : parameter * BattleDebug.KingParameterMultiplier;
        }
    }

    public sealed class BattleQuirky
    {
        public UserKingQuirky KingQuirky { get; set; } = null!;
        /// <summary>How often it may fire.</summary>
        public uint Limits { get; set; }
    }
}

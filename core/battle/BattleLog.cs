#nullable disable

/// <summary>What happened in a battle, as the server is told.</summary>
public static partial class BattleLog
{
    /// <summary>A union skill is logged as its id × this + its role.</summary>
    public const int UnionSkillIdBase = 100;

    public enum SkillMasterType : byte
    {
        None = 0,
        KingSkill = 1,
        EnemySkill = 2,
        CompositeSkill = 3,
        UnionSkill = 4,
        TriggerSkill = 5,
        ExtraSkill = 6,
    }

    public interface IBattleLog
    {
        /// <summary>Frames since the recorder was made × 1000 + the place among the entries of that frame.</summary>
        int LoggingId { get; }
        /// <summary>Seconds on the battle clock.</summary>
        float BattleTime { get; }
    }

    /// <summary>Lets the recorder stamp an entry when it takes it in.</summary>
    public interface IBattleLogSetter
    {
        int LoggingId { set; }
        float BattleTime { set; }
    }

    [MessagePackObject]
    public class PackData
    {
        [Key(0)] public List<AddCharacter> AddCharacterLogs { get; set; }
        [Key(1)] public List<Skill> SkillLogs { get; set; }
        [Key(2)] public List<ActionEffect> ActionEffectLogs { get; set; }
        [Key(3)] public List<Damage> DamageLogs { get; set; }
        [Key(4)] public List<Recover> RecoverLogs { get; set; }
        [Key(5)] public List<GrantState> GrantStateLogs { get; set; }
        [Key(6)] public List<WaveChange> WaveChangeLogs { get; set; }
        [Key(7)] public UserCard[] UsedCards { get; set; }
        [Key(8)] public ConsumeItem[] ConsumeItems { get; set; }
    }

    [MessagePackObject]
    public struct AddCharacter : IBattleLog, IBattleLogSetter
    {
        [Key(0)] public int LoggingId { get; set; }
        [Key(1)] public float BattleTime { get; set; }
        [Key(2)] public int CharaId { get; set; }
        /// <summary>A BattleCharacterType.</summary>
        [Key(3)] public uint CharacterType { get; set; }
        /// <summary>Of the King's main card, the enemy or the shield.</summary>
        [Key(4)] public uint MasterId { get; set; }
        [Key(5)] public BattleParameter BaseParameter { get; set; }
        [Key(6)] public int RestHp { get; set; }
        [Key(7)] public uint Level { get; set; }
        [Key(8)] public UserEquipment[] Equipments { get; set; }
    }

    [MessagePackObject]
    public struct Skill : IBattleLog, IBattleLogSetter
    {
        [Key(0)] public int LoggingId { get; set; }
        [Key(1)] public float BattleTime { get; set; }
        [Key(2)] public int SkillContextId { get; set; }
        [Key(3)] public int OwnerId { get; set; }
        [Key(4)] public BattleActionType ActionType { get; set; }
        [Key(5)] public SkillMasterType MasterType { get; set; }
        [Key(6)] public uint SkillId { get; set; }
        [Key(7)] public uint SkillLevel { get; set; }
    }

    /// <summary>Written for every target an effect is prepared for, hit or not.</summary>
    [MessagePackObject]
    public struct ActionEffect : IBattleLog, IBattleLogSetter
    {
        [Key(0)] public int LoggingId { get; set; }
        [Key(1)] public float BattleTime { get; set; }
        [Key(2)] public int SkillContextId { get; set; }
        [Key(3)] public int TargetCharaId { get; set; }
        [Key(4)] public uint EffectId { get; set; }
        [Key(5)] public int EffectValue { get; set; }
    }

    [MessagePackObject]
    public struct Damage : IBattleLog, IBattleLogSetter
    {
        [Key(0)] public int LoggingId { get; set; }
        [Key(1)] public float BattleTime { get; set; }
        /// <summary>The skill use; for the tick of a granted state, minus that state's grant id.</summary>
        [Key(2)] public int SourceContextId { get; set; }
        [Key(3)] public int TargetCharaId { get; set; }
        [Key(4)] public int EffectValue { get; set; }
        [Key(5)] public BattleCalcType CalcType { get; set; }
        [Key(6)] public BattleAttribute Attribute { get; set; }
        [Key(7)] public BattleAttributeRelation AttrRel { get; set; }
        [Key(8)] public bool IsCritical { get; set; }
        [Key(9)] public int DamageValue { get; set; }
        [Key(10)] public int RestHp { get; set; }
    }

    [MessagePackObject]
    public struct Recover : IBattleLog, IBattleLogSetter
    {
        [Key(0)] public int LoggingId { get; set; }
        [Key(1)] public float BattleTime { get; set; }
        /// <summary>The skill use; for the tick of a granted state, minus that state's grant id.</summary>
        [Key(2)] public int SourceContextId { get; set; }
        [Key(3)] public int TargetCharaId { get; set; }
        [Key(5)] public int EffectValue { get; set; }
        [Key(6)] public int RecoverValue { get; set; }
        [Key(7)] public int RestHp { get; set; }
    }

    [MessagePackObject]
    public struct GrantState : IBattleLog, IBattleLogSetter
    {
        [Key(0)] public int LoggingId { get; set; }
        [Key(1)] public float BattleTime { get; set; }
        [Key(2)] public int SkillContextId { get; set; }
        [Key(3)] public int GrantStateId { get; set; }
        [Key(4)] public int TargetCharaId { get; set; }
        [Key(5)] public uint StateMasterId { get; set; }
        [Key(6)] public float Duration { get; set; }
        [Key(7)] public int EffectValue { get; set; }
    }

    [MessagePackObject]
    public struct WaveChange : IBattleLog, IBattleLogSetter
    {
        [Key(0)] public int LoggingId { get; set; }
        [Key(1)] public float BattleTime { get; set; }
        [Key(2)] public uint FieldId { get; set; }
        [Key(3)] public int WaveNum { get; set; }
    }
}

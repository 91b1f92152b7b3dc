/*
 * Holds the arguments that a story's battle commands bring along. JsonData is the root of a whole
 * battle, with its waves, their enemies and the player's unit below it, while the other classes
 * mostly stand for one command each. The initial values matter: they are what a property keeps
 * when it is not set, and some are chosen so that "not given" differs from zero.
 * QuestMainBattleController reads ChangeView and UIControlData itself.
 */
namespace Kelm.Scene.QuestMain.BattleControl;

partial class QuestMainBattleScriptDataResolver
{
    /// <summary>"BATTLE_INITIALIZE": a battle that no server knows of.</summary>
    public sealed class JsonData
    {
        public bool IsTutorial { get; set; }
        public bool WithoutGuardian { get; set; }
        /// <summary>
        /// Empty rather than null by default, so it can be gone through even when no wave is set.
        /// </summary>
        public WaveData[] Waves { get; set; } = [];
        public PlayerUnitData Unit { get; set; } = new();
        /// <summary>
        /// Three minutes unless set otherwise.
        /// </summary>
        public uint TimeLimitSec { get; set; } = 180;
    }

    public sealed class WaveData
    {
        public uint FieldId { get; set; }
        public uint WaveType { get; set; }
        public EnemyData[] Enemies { get; set; } = [];
    }

    public sealed class EnemyData
    {
        public uint EnemyId { get; set; }
        public uint Level { get; set; } = 1;

        /// <summary>0 leaves him what his level gives.</summary>
        public uint MaxHp { get; set; }
    }

    public sealed class PlayerUnitData
    {
        public uint ShieldId { get; set; }
        public uint ShieldLevel { get; set; }

        /// <summary>One for each frame.</summary>
        public PlayerUnitCharaData[] Characters { get; set; } = [];

        /// <summary>Of the guardian.</summary>
        public uint MaxHp { get; set; }
    }

    public sealed class PlayerUnitCharaData
    {
        /// <summary>0 leaves the frame empty.</summary>
        public uint MainCardId { get; set; }
        /// <summary>
        /// Grade and level start at 1, so a frame that sets only MainCardId holds that card at
        /// grade 1 and level 1.
        /// </summary>
        public uint Grade { get; set; } = 1;
        public uint Level { get; set; } = 1;
    }

    public sealed class AddTime
    {
        public float AddSeconds { get; set; }
    }

    public sealed class SetSpeed
    {
        public int Speed { get; set; }
    }

    /// <summary>What is negative stays as it was.</summary>
    public sealed class OverrideContext
    {
        /// <summary>
        /// The default is negative because 0 is a value of its own. Setting only
        /// TensionUpPossibilityOnKillEnemy to 0 changes that one to 0 and leaves the other two
        /// alone.
        /// </summary>
        public float TensionUpPossibilityOnWaveChange { get; set; } = -1;
        public float TensionUpPossibilityOnKillEnemy { get; set; } = -1;
        public float TensionUpPossibilityOnWholeBarrier { get; set; } = -1;
    }

    public sealed class ActiveSkillGauge
    {
        public uint KingId { get; set; }
        public uint AddValue { get; set; }
        public bool ForceSelectUnionSkill { get; set; }
    }

    public sealed class UltSkillGauge
    {
        public uint AddValue { get; set; }
    }

    /// <summary>Of a King, an enemy or the guardian: the first who is named acts.</summary>
    public sealed class CharaAction
    {
        public uint ActionIndex { get; set; }
        /// <summary>
        /// Null when not given, which can be told from an empty list.
        /// </summary>
        public uint[]? ImmediateActionIds { get; set; }
        public uint EnemyId { get; set; }
        public uint TargetKingId { get; set; }
        public uint KingId { get; set; }
        public bool UseActiveSkill { get; set; }
        public bool UseTyrantSkill { get; set; }
        public uint TargetEnemyId { get; set; }
        public bool IsGuardian { get; set; }
        public uint ExtraSkillId { get; set; }
        public uint ExtraSkillLevel { get; set; }
    }

    public sealed class SetProvocation
    {
        public bool State { get; set; }
        public uint TargetKingId { get; set; }
        public uint TargetEnemyId { get; set; }
    }

    public sealed class AddEnemy
    {
        public uint EnemyId { get; set; }
        public uint EnemyGroupId { get; set; }
        public string PrefabPath { get; set; } = "";
        public uint MaxHp { get; set; }
    }

    public sealed class RemoveKing
    {
        public uint KingId { get; set; }
    }

    public sealed class ChangeView
    {
        /// <summary>
        /// Compared with the EnemyId of the enemy's master, not with a position in the wave. An id
        /// that nobody on the field has makes the command do nothing.
        /// </summary>
        public uint EnemyId { get; set; }

        /// <summary>0 hides the gauge, more shows it, less leaves it alone.</summary>
        public int HpGauge { get; set; } = -1;
        /// <summary>
        /// Null leaves the skin as it is.
        /// </summary>
        public ChangeViewSkin? SkeletonSkin { get; set; }
    }

    /// <summary>
    /// ObjectName must equal the name of the object that carries the skeleton; each skeleton below
    /// the enemy with that name gets the skin. An empty SkinName changes nothing, even with an
    /// ObjectName.
    /// </summary>
    public sealed class ChangeViewSkin
    {
        public string ObjectName { get; set; } = "";
        public string SkinName { get; set; } = "";
    }

    /// <summary>
    /// Describes the whole state, not a change to it. If one command sets HideFooter and the next
    /// only HideHeaderLeft, the footer's hiding ends with the second.
    /// </summary>
    public sealed class UIControlData
    {
        public bool HideFooter { get; set; }
        public bool HideHeaderLeft { get; set; }
        public bool HideHeaderRight { get; set; }
        /// <summary>
        /// Handed on with each command, so leaving it out passes false.
        /// </summary>
        public bool ActiveMusicInfo { get; set; }
    }
}

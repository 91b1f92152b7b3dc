namespace Kelm.Scene.Battle.Manager;

/// <summary>A script that is told what the battle does and can make it do things.</summary>
public interface IBattleExternalController
{
    void Initialize(IBattleProviderAccessor provider);

    /// <summary>The battle goes on when the task has ended.</summary>
    Task HandleEventAsync(IBattleControlEvent ev, CancellationToken token);
}

public interface IBattleControlEvent;

public sealed class BattleControlEventBattleReady : IBattleControlEvent;
public sealed class BattleControlEventBattleEnd : IBattleControlEvent;

public sealed class BattleControlEventWaveStart(int waveNum) : IBattleControlEvent
{
    public readonly int WaveNum = waveNum;
}

public sealed class BattleControlEventWaveEnd(int waveNum) : IBattleControlEvent
{
    public readonly int WaveNum = waveNum;
}

public interface IBattleControlAction;

public sealed class BattleControlAddTime : IBattleControlAction
{
    public float AddSeconds;
}

/// <summary>What is null stays as it is.</summary>
public sealed class BattleControlOverrideContext : IBattleControlAction
{
    public float? TensionUpPossibilityOnWaveChange;
    public float? TensionUpPossibilityOnKillEnemy;
    public float? TensionUpPossibilityOnWholeBarrier;
}

public sealed class BattleControlWaitAllActions : IBattleControlAction;

public sealed class BattleControlActiveSkillGauge : IBattleControlAction
{
    public uint KingId;
    public uint AddValue;
    /// <summary>The King's next active skill becomes his first union skill.</summary>
    public bool ForceSelectUnionSkill;
}

public sealed class BattleControlUltSkillGauge : IBattleControlAction
{
    public uint AddValue;
}

public sealed class BattleControlGuardianAction : IBattleControlAction
{
    public uint ExtraSkillId;
    public uint ExtraSkillLevel;
    public uint[]? ImmediateActionIds;
}

public sealed class BattleControlKingAction : IBattleControlAction
{
    public uint KingId;
    public bool UseActiveSkill;
    public bool UseTyrantSkill;
    public KingActionIndex ActionIndex;
    /// <summary>Draws the attack to this enemy; 0 to none.</summary>
    public uint TargetEnemyId;
    public uint[]? ImmediateActionIds;
}

public sealed class BattleControlEnemyAction : IBattleControlAction
{
    public uint EnemyId;
    public EnemyActionIndex ActionIndex;
    /// <summary>Draws the attack to this King; 0 to none.</summary>
    public uint TargetKingId;
    public uint[]? ImmediateActionIds;
}

/// <summary>A speed below 1 ends the scripted speed.</summary>
public sealed class BattleControlSetSpeed : IBattleControlAction
{
    public int Speed;
}

public sealed class BattleControlAddEnemy : IBattleControlAction
{
    public required EnemyMaster Master;
    public uint Level;
    public required BattleParameter Parameter;
}

public sealed class BattleControlAddKing : IBattleControlAction
{
    /// <summary>Null adds nobody: a frame of the scripted unit was empty.</summary>
    public BattleStartData.BattleUnitChara? Data;
}

public sealed class BattleControlRemoveKing : IBattleControlAction
{
    public uint KingId;
}

public sealed class BattleControlSetProvocation : IBattleControlAction
{
    public bool State;
    public uint TargetKingId;
    public uint TargetEnemyId;
}

public sealed class BattleControlExit : IBattleControlAction;

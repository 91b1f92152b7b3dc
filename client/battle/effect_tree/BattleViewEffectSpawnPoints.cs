/*
 * Gives the field position where an effect comes up, each class measuring from another anchor.
 * BattleEffectTree.PlayAsync asks before it creates the effect's view, so an answer can rest on
 * the action and its target but not on the effect itself. Where an anchor may be missing the
 * answer is Vector3.Zero, as for a tree without a spawn point.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>On whoever acts.</summary>
public sealed class BattleViewEffectSpawnPointOwn : IBattleViewEffectSpawnPoint
{
    /// <summary>
    /// SettingText fills the fields in this order: "Own Center 0 40 0" sets Center and the offset
    /// (0, 40, 0), while "Own 0 40 0" skips this field and leaves Ground.
    /// </summary>
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target) => view.Animator.View.Position.Get(_positionType, _offset.Offset());
}

/// <summary>On whoever is hit.</summary>
public sealed class BattleViewEffectSpawnPointTarget : IBattleViewEffectSpawnPoint
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly IBattleViewEffectPositionOffset? _offset;

    /// <summary>
    /// Without a target or its position the result is plain zero; the offset is not even asked for.
    /// </summary>
    public Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target) =>
        target?.Position?.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

/// <summary>Where the motion or the timeline that starts the effect has its moment: at the tip of a lantern, say.</summary>
public sealed class BattleViewEffectSpawnPointEventRoot : IBattleViewEffectSpawnPoint
{
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target) => view.EventRootPosition + _offset.Offset();
}

public sealed class BattleViewEffectSpawnPointGuardian : IBattleViewEffectSpawnPoint
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly IBattleViewEffectPositionOffset? _offset;

    /// <summary>
    /// Zero also when there is no scene manager or no guardian in view.
    /// </summary>
    public Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target) =>
        BattleSceneView.Manager?.GetGuardianView()?.Position.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

public sealed class BattleViewEffectSpawnPointOwnTeam : IBattleViewEffectSpawnPoint
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target) =>
        view.OwnTeam()?.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

public sealed class BattleViewEffectSpawnPointOpponentTeam : IBattleViewEffectSpawnPoint
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly IBattleViewEffectPositionOffset? _offset;

    /// <summary>
    /// The side is the reverse of the acting figure's team, not the team of the target.
    /// </summary>
    public Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target) =>
        view.OpponentTeam()?.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

/// <summary>A place that a step has worked out already.</summary>
public sealed class BattleViewEffectSpawnPointFromScript(Vector3 position) : IBattleViewEffectSpawnPoint
{
    /// <summary>
    /// Set through the constructor; having no parameterless one, the class cannot be chosen by
    /// SettingText.
    /// </summary>
    readonly Vector3 _position = position;

    public Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target) => _position;
}

namespace Kelm.Scene.Battle.Animation.EffectTree;

// What the steps of trees and timelines hold instead of coordinates: it is worked out when the step plays. Places and
// directions are those of the field.

public interface IBattleViewEffectPositionOffset
{
    Vector3 GetOffset();
}

/// <summary>Where an effect comes up.</summary>
public interface IBattleViewEffectSpawnPoint
{
    Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target);
}

/// <summary>Where a figure goes.</summary>
public interface IBattleViewActionTargetPosition
{
    Vector3 CalcTargetLocalPosition(BattleActionViewModel viewModel);
}

/// <summary>The way there: from 0, the start, to 1.</summary>
public interface IBattleViewEffectTargetMoveRoute
{
    Func<float, Vector3>? CreateFunc(BattleActionViewModel viewModel, Vector3 from, Vector3 to);
}

public interface IBattleViewEffectMoveToSpeed
{
    /// <summary>Seconds.</summary>
    float CalcDuration(Vector3 moveFrom, Vector3 moveTo);
    Ease EaseType { get; }
}

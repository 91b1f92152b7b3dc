namespace Kelm.Scene.Battle.Animation;

/// <summary>How an effect comes up.</summary>
public sealed class BattlePooledEffectArgs(
    IBattlePooledEffectOwner owner, IEffectViewParameters? viewParameters, BattlePooledEffectEmitSetting emitSetting, Vector3? direction, float scale)
{
    /// <summary>Whose size it has.</summary>
    public IBattlePooledEffectOwner Owner => owner;
    public IEffectViewParameters? ViewParameters => viewParameters;

    /// <summary>Where it points, in the field.</summary>
    public Vector3? EffectDirection => direction;
    public BattlePooledEffectEmitSetting EmitSetting => emitSetting;
    public float Scale => scale;
}

/// <summary>Where an effect comes up: a place of the field, on somebody or by itself.</summary>
public readonly struct BattlePooledEffectEmitSetting(IBattlePooledEffectParent? parent, int order, Vector3 localPosition)
{
    public readonly IBattlePooledEffectParent? Parent = parent;
    public readonly int SortingOrder = order;
    public readonly Vector3 LocalPosition = localPosition;

    public Vector3 WorldPosition => BattleSceneView.Manager!.LocalToWorld(LocalPosition);
}

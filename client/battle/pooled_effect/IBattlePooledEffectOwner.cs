namespace Kelm.Scene.Battle.Animation;

/// <summary>Whose size and layer an effect follows.</summary>
public interface IBattlePooledEffectOwner
{
    int SortingOrder { get; }
    float ViewScale { get; }

    /// <summary>From his middle to where numbers about him rise.</summary>
    Vector3 NumberOffset => default;
}

/*
 * Passes a share on to two lists of entries, one switching components and the other scene objects,
 * each by its own range.
 */
namespace Framework.View.UIParts;

/// <summary>Switches objects and components by the range in which a share lies.</summary>
public sealed class RangedValueObjectController : Component
{
    RangedValueControlBehaviour[] _rangedBehaviours = [];
    RangedValueControlGameObject[] _rangedGameObjects = [];

    public void OnUpdateValue(float rate)
    {
        foreach (var entry in _rangedBehaviours) entry.OnUpdateValue(rate);
        foreach (var entry in _rangedGameObjects) entry.OnUpdateValue(rate);
    }
}

public sealed class RangedValueControlBehaviour
{
    float _from, _to;
    Component _behaviour = null!;
    bool _enableInRange;

    /// <summary>
    /// Both ends belong to the range: from 0.2 to 0.5, a rate of 0.5 is inside. With _enableInRange
    /// false the result is turned round, and the component is enabled only outside.
    /// </summary>
    public void OnUpdateValue(float rate) => _behaviour.Enabled = (_from <= rate && rate <= _to) == _enableInRange;
}

public sealed class RangedValueControlGameObject
{
    float _from, _to;
    SceneObject _gameObject = null!;
    bool _activeInRange;

    public void OnUpdateValue(float rate) => _gameObject.IsOn = (_from <= rate && rate <= _to) == _activeInRange;
}

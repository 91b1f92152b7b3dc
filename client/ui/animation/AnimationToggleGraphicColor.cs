/*
 * Chains one tween per entry of _colors on the sibling Graphic, each lasting _duration, and
 * repeats the chain until the component is destroyed.
 */
namespace Kelm.UIParts.Animation;

/// <summary>Goes round its colours without end, beginning with the last.</summary>
public sealed class AnimationToggleGraphicColor : Component
{
    float _duration;
    Color[] _colors = [];
    Tween? _sequence;

    protected override void OnCreated()
    {
        if (_colors.Length == 0) return;
        var graphic = GetComponent<Graphic>()!;
        // With A, B, C it starts at C and runs to A, B, C, so the repeat begins where the round
        // ended.
        graphic.Color = _colors[^1];
        if (_colors.Length == 1) return;
        var round = new Sequence();
        foreach (var color in _colors) round.Append(graphic.ColorTo(color, _duration));
        _sequence = round.Repeat();
    }

    protected override void OnDestroyed() => _sequence?.Kill();
}

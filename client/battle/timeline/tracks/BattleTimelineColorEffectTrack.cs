/*
 * Mixes the colours of the clips by weight and sends one colour and one blend mode to the bound
 * BattleScreenColorEffectView on each frame. Colours can be summed but modes cannot, so the mode
 * comes from the heaviest clip alone. Stopping the timeline resets the view and lets go of it.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Colours the whole screen.</summary>
public sealed class BattleTimelineColorEffectTrack : TimelineTrack
{
    protected override Type BoundType => typeof(BattleScreenColorEffectView);
    protected override TimelineMixer CreateMixer() => new BattleTimelineColorEffectMixer();
}

public sealed class BattleTimelineColorEffectClip : BattleTimelineClip<BattleTimelineColorEffectBehaviour>;

public sealed class BattleTimelineColorEffectBehaviour : BattleTimelineBehaviour
{
    readonly ScreenColorEffectBlendMode _blendMode = ScreenColorEffectBlendMode.Additive;
    readonly Color _color = Color.White;

    public ScreenColorEffectBlendMode BlendMode => _blendMode;
    public Color Color => _color;
}

public sealed class BattleTimelineColorEffectMixer : TimelineMixer
{
    BattleScreenColorEffectView? _trackBinding;

    protected override void OnFrame(EngineObject? bound, IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
    {
        if (_trackBinding == null && (_trackBinding = bound as BattleScreenColorEffectView) == null) return;
        if (!_trackBinding) return;
        var (mode, most, total) = (ScreenColorEffectBlendMode.Additive, 0f, 0f);
        var (r, g, b, a) = (0f, 0f, 0f, 0f);
        foreach (var (input, weight) in inputs)
        {
            if (weight <= 0) continue;
            var clip = (BattleTimelineColorEffectBehaviour)input;
            // The comparison is strict, so of two clips at 0.5 the earlier one gives the mode.
            // Without an active clip it stays Additive and the colour is all zeros.
            if (weight > most) (mode, most) = (clip.BlendMode, weight);
            (r, g, b, a) = (r + weight * clip.Color.R, g + weight * clip.Color.G, b + weight * clip.Color.B, a + weight * clip.Color.A);
            total += weight;
        }
        // A total above 1 is divided out of all four channels. Otherwise alpha is multiplied by
        // the total once more: white at weight 0.5 gives 0.5 for red, green and blue, and 0.25 for
        // alpha.
        _trackBinding.UpdateView(total > 1 ? new(r / total, g / total, b / total, a / total) : new(r, g, b, a * total), mode);
    }

    protected override void OnStopped()
    {
        if (_trackBinding) _trackBinding.Reset();
        _trackBinding = null;
    }
}

/*
 * Turns the loudness of the song's pitches into moving bars and particles. In Initialize each item
 * asks the view model for a spectrum of its chosen length, which items of equal length share, and
 * subscribes until it is destroyed. The spectrum then calls Follow once a frame with the same
 * array, so the items read it on the spot and neither keep nor change it. An inactive item skips
 * the work.
 */
using Kelm.Scene.AutoBattle.ViewModel;

namespace Kelm.Scene.AutoBattle;

/// <summary>A row or a ring of bars, each as high as its pitch is loud.</summary>
public sealed class AutoBattleSpectrumView : AutoBattleProductionItemViewBase
{
    readonly DispositionType _dispositionType;
    readonly SampleLength _length = SampleLength.Sample256;
    /// <summary>
    /// _sampleFrom + _sampleNum must not exceed the chosen length, or Follow reads past the end of
    /// the array. With 256 pitches and 100 bars, _sampleFrom can be 156 at most.
    /// </summary>
    readonly int _sampleFrom, _sampleNum = 100;
    readonly SceneObject _baseObject = null!;
    /// <summary>
    /// _distance is the radius of a ring or the length of a row, not the gap between two bars.
    /// </summary>
    readonly float _distance = 1, _minScaleY, _maxScaleY = 1, _scaleCoef = 1;
    [Live] Transform[] _bars = [];

    public enum DispositionType { Circle = 0, HorizontalRight = 10, HorizontalLeft = 11 }

    public override void Initialize(AutoBattleProductionViewModel viewModel)
    {
        // With an undefined disposition no bars are made, and Follow has nothing to do.
        if (Enum.IsDefined(_dispositionType)) _bars = [.. Enumerable.Range(0, _sampleNum).Select(MakeBar)];
        // The object is just the pattern for the bars and isn't shown itself.
        _baseObject.IsOn = false;
        viewModel.GetSpectrumViewModel(_length).OnUpdate.Subscribe(Follow).RegisterTo(DestroyToken);
    }

    Transform MakeBar(int i)
    {
        var bar = _baseObject.Clone(Transform).Transform;
        // Runs from 0 to just below 1, so in a ring the last bar doesn't fall on the first. Of 100
        // bars, bar 25 stands a quarter turn round the ring, or at a quarter of the row.
        var share = i / (float)_sampleNum;
        if (_dispositionType == DispositionType.Circle)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Tau * share);
            (bar.LocalPosition, bar.LocalRotation) = (Vector3.Transform(Vector3.UnitY, turn) * _distance, turn);
        }
        else bar.LocalPosition = new((_dispositionType == DispositionType.HorizontalRight ? _distance : -_distance) * share, 0, 0);
        return bar;
    }

    void Follow(float[] values)
    {
        if (!IsActive) return;
        // A silent pitch leaves the bar at _minScaleY, and _maxScaleY caps it. With the default
        // scales, 0.3 gives a height of 0.3 and 2 gives 1.
        for (var i = 0; i < _bars.Length; i++)
            _bars[i].LocalScale = _bars[i].LocalScale with { Y = MathF.Min(_maxScaleY, _minScaleY + _scaleCoef * values[_sampleFrom + i]) };
    }
}

/// <summary>Bars in all colours, each a little further along the colour circle than the one before.</summary>
public sealed class AudioSpectrumAttachRound : AutoBattleProductionItemViewBase
{
    readonly SampleLength _length = SampleLength.Sample128;
    readonly SpriteRenderer[] _cubes = [];
    readonly float _scale = 1, _changeHColor;
    readonly Color _barColor = Color.White;

    public override void Initialize(AutoBattleProductionViewModel viewModel)
    {
        var (hue, saturation, value) = _barColor.ToHue();
        // The colours are set once here; later only the heights change.
        for (var i = 0; i < _cubes.Length; i++) _cubes[i].Color = Color.FromHue(hue + _changeHColor * i, saturation, value);
        viewModel.GetSpectrumViewModel(_length).OnUpdate.Subscribe(Follow).RegisterTo(DestroyToken);
    }

    void Follow(float[] values)
    {
        if (!IsActive) return;
        // Bar i shows pitch i, so there may be no more bars than the spectrum has pitches.
        for (var i = 0; i < _cubes.Length; i++)
        {
            var bar = _cubes[i].Transform;
            bar.LocalScale = bar.LocalScale with { Y = values[i] * _scale };
        }
    }
}

/// <summary>Particles that come with the beat: the louder the deep pitches, the more and the brighter.</summary>
public sealed class AudioSpectrumAttachParticle : AutoBattleProductionItemViewBase
{
    const float BurstTime = 0.01f;

    readonly SampleLength _length = SampleLength.Sample128;
    readonly ParticleSystem[] _particle = [];

    /// <summary>One for each of the systems.</summary>
    readonly Color[] _pColor = [];
    /// <summary>
    /// How many pitches count, from the deepest up. It must be above 0, because it divides the sum,
    /// and no more than the spectrum's length.
    /// </summary>
    readonly int _index = 10;
    readonly float _scale = 15;

    public override void Initialize(AutoBattleProductionViewModel viewModel) =>
        viewModel.GetSpectrumViewModel(_length).OnUpdate.Subscribe(Follow).RegisterTo(DestroyToken);

    void Follow(float[] values)
    {
        if (!IsActive) return;
        var sum = 0f;
        for (var i = 0; i < _index; i++) sum += values[i] * _scale;
        // One pitch a third of the way up sets the beat; whole-number division makes that pitch 3
        // for an _index of 10.
        var beat = values[_index / 3] * _scale;
        for (var i = 0; i < _particle.Length; i++)
        {
            var particles = _particle[i];
            particles.Emits = true;
            // The average of the scaled pitches sets the alpha: an average of 0.8 and a colour
            // with alpha 1 give 0.4. _pColor needs an entry for each particle system.
            particles.StartColor = _pColor[i].WithAlpha(sum / _index * _pColor[i].A * 0.5f);
            particles.Rate = beat;
            // With a scale of 15, a loudness of 0.1 gives a beat of 1.5 and sets burst 0 anew;
            // 0.05 gives 0.75 and leaves that burst as it was.
            if (beat >= 1) particles.SetBurst(0, new(BurstTime, beat));
        }
    }
}

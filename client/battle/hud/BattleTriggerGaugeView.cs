/*
 * Fills a gauge with the summed counts of a boss's trigger counters. Initialize hides the object
 * if there is no model; otherwise it joins the total with the invalid flag and eases the gauge to
 * the result. Resets and consumptions play optional effects through Play.
 */
using Kelm.UIParts.Gauge;

namespace Kelm.Scene.Battle.View;

/// <summary>How close a boss is to what he does only now and then, for good or ill.</summary>
public sealed class BattleTriggerGaugeView : Component
{
    readonly GaugeViewBase _gaugeView = null!;
    readonly SceneObject? _resetEffect, _startEffect;

    /// <summary>The share that is shown while nothing counts.</summary>
    readonly float _invalidValue;
    readonly float _easeDurationUp, _easeDurationDown;
    [Live] CompositeEffectPlayer? _resetEffectPlayer, _startEffectPlayer;

    public void Initialize(BattleTriggerModel? model)
    {
        Object.IsOn = model != null;
        if (model == null) return;
        // Counters that need 3 and 5 make a maximum of 8; counts of 2 and 4 then stand at 6.
        var gaugeMax = model.CounterList.Sum(static counter => counter.ActivateCount);
        // An empty list also sums to 0, and there is nothing to fill then.
        if (gaugeMax == 0) return;
        _gaugeView.Initialize(gaugeMax);

        var counts = model.CounterList.Select(static counter => counter.ViewValue.Select(static count => (long)count)).ToArray();
        // Several counters that change together are one change.
        var total = counts is [var only] ? only : Observable.CombineLatest(counts).DebounceFrame(1).Select(static all => all.Sum());
        // While invalid, the counts are ignored: a share of 0.5 with a maximum of 8 shows 4.
        model.IsInvalid.CombineLatest(total, (isInvalid, sum) => isInvalid ? _invalidValue * gaugeMax : sum)
            .Subscribe(value => _gaugeView.SetValue(value, _gaugeView.Value < value ? _easeDurationUp : _easeDurationDown)).RegisterTo(DestroyToken);

        if (_resetEffect) model.OnReset.Subscribe(_ => Play(_resetEffect, ref _resetEffectPlayer)).RegisterTo(DestroyToken);
        if (_startEffect) model.OnConsume.Subscribe(_ => Play(_startEffect, ref _startEffectPlayer)).RegisterTo(DestroyToken);
    }

    static void Play(SceneObject effect, ref CompositeEffectPlayer? player)
    {
        effect.IsOn = true;
        // The ref stores the player in the caller's field, so the next time the same one plays
        // again.
        player ??= CompositeEffectPlayer.Create(effect.Transform, isRetainEffect: false);
        player.Play(EffectPlaySetting.OneShot);
    }
}

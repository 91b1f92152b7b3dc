/*
 * Dims the stage with a cover image and raises chosen figures above it by their sorting order.
 * SetTargets fades the cover in and Clear fades it out, while UpdateFromTimeline sets cover and
 * orders directly. They share one cancellation source, so each new call cancels the fade before
 * it, and _targets remembers the orders to give back.
 */
namespace Kelm.Scene.Battle.View;

public enum SpotlightViewOption { None = 0, Particle = 1 }

/// <summary>Darkens the stage and lifts the figures that matter above the dark.</summary>
public sealed class BattleFieldSpotlightView : Component
{
    const float FadeDuration = 0.5f, CoverAlpha = 0.7f;

    readonly Image _coverImage = null!;
    readonly ParticleSystem _particleView = null!;

    /// <summary>The layers that figures had before.</summary>
    [Live] readonly List<(BattleCharacterView View, int Order)> _targets = [];
    /// <summary>
    /// Belongs to the latest fade; null when none has been started since the last EndFade.
    /// </summary>
    [Live] CancellationTokenSource? _cts;
    [Live] ParticleSystemEffectPlayer _particleSystemEffectPlayer = null!;

    public Task InitializeAsync()
    {
        _coverImage.Color = _coverImage.Color.WithAlpha(0);
        _coverImage.Object.IsOn = false;
        _particleSystemEffectPlayer = ParticleSystemEffectPlayer.Attach(_particleView, isRetainEffect: true)!;
        _particleView.Object.IsOn = false;
        return Task.CompletedTask;
    }

    public void SetTargets(SpotlightViewOption option, BattleCharacterView[] targets)
    {
        var token = RestartFade();
        // Earlier targets get their own orders back before new ones are raised. The fade of an
        // earlier Clear is already cancelled and won't do it.
        ResetTargetGroups();
        foreach (var view in targets) Lift(view, BattleSortingOrder.SpotlightTarget);
        if (option == SpotlightViewOption.Particle)
        {
            _particleView.Object.IsOn = true;
            _particleSystemEffectPlayer.Play(EffectPlaySetting.Retain);
        }
        _coverImage.Object.IsOn = true;
        FadeAsync(CoverAlpha, token).Forget();
    }

    public void Clear()
    {
        var token = RestartFade();
        _particleSystemEffectPlayer.Stop();
        ClearAsync().Forget();

        async Task ClearAsync()
        {
            // Figures stay raised until the cover is gone, or they would darken at once. If
            // another call has cancelled this fade, the cover and the targets are left to it.
            if (!await FadeAsync(0, token)) return;
            ResetTargetGroups();
            ResetCoverImage();
        }
    }

    /// <summary>A frame of a timeline that lights the stage itself.</summary>
    public void UpdateFromTimeline(Color color, Sprite? sprite, IReadOnlyDictionary<BattleCharacterView, int> orders)
    {
        // Otherwise a running fade would overwrite the colour of this frame.
        EndFade();
        (_coverImage.Sprite, _coverImage.Color) = (sprite, color);
        _coverImage.Object.IsOn = color.A > 0;
        foreach (var (view, order) in orders) Lift(view, order);
    }

    public void ResetTargetGroups()
    {
        // Views destroyed in the meantime are skipped.
        foreach (var (view, order) in _targets)
            if (view) view.UpdateSortingOrder(order);
        _targets.Clear();
    }

    public void ResetCoverImage()
    {
        (_coverImage.Sprite, _coverImage.Color) = (null, Color.Clear);
        _coverImage.Object.IsOn = false;
    }

    protected override void OnDestroyed() => EndFade();

    void Lift(BattleCharacterView view, int order)
    {
        // Only the first order is noted: a figure raised from 10 to 50 and then to 60 still goes
        // back to 10.
        if (!_targets.Exists(target => ReferenceEquals(target.View, view))) _targets.Add((view, view.SortingOrder));
        if (view.SortingOrder != order) view.UpdateSortingOrder(order);
    }

    /// <summary>False when something else has taken the cover.</summary>
    async Task<bool> FadeAsync(float alpha, CancellationToken token)
    {
        await _coverImage.FadeTo(alpha, FadeDuration).AsTask(token, WhenCancelled.Kill);
        // The wait can also end by cancellation, so the token tells whether the fade still counts.
        return !token.IsCancellationRequested && this != null;
    }

    CancellationToken RestartFade()
    {
        // Cancels the old fade first, so that two never work on the cover at once.
        EndFade();
        return (_cts = new()).Token;
    }

    void EndFade()
    {
        _cts?.Cancel();
        _cts = null;
    }
}

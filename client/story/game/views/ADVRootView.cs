/*
 * Brings a whole story onto the screen and takes it off again, either by fading its canvas group
 * or behind a cover that turns opaque. WrapInitializeAsync and WrapDestroyAsync put the caller's
 * work at the moment when it is not seen, with input blocked throughout. In between, HideAsync and
 * ShowAsync only change a counter; the subscription made in OnCreated turns each change into a
 * fade through ToggleView.
 */
using Kelm.Presentation;
using Vintrel.ADV;
using Vintrel.Input;

namespace Kelm.ADV;

/// <summary>How a story comes over the screen that it is told on, and how it goes.</summary>
public enum ADVTransit
{
    Fade = 0,
    Blackout = 1,
}

/// <summary>All that is seen of a story. It comes and goes as a whole, and others can put it aside for a while.</summary>
public sealed class ADVRootView : ADVRootViewBase, IADVObjectInitializer
{
    const float FadeDuration = 0.4f;

    readonly ManagedCanvasHolder _canvasHolderDefault = null!;
    readonly ManagedCanvasHolder _canvasHolderUI = null!;
    readonly ManagedCanvasHolder _canvasHolderOverlay = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly SceneObject _mainView = null!;
    readonly Image _cover = null!;
    readonly ADVTransit _initTransit, _exitTransit;
    readonly ReactiveValue<int> _hideCount = new();
    Tween? _fadeTween;
    ADVProvider? _provider;

    /// <summary>Somebody has put the story aside.</summary>
    public bool IsHidden => _hideCount.Value > 0;

    protected override void OnCreated()
    {
        _mainView.IsOn = _cover.Object.IsOn = false;
        _cover.Color = _cover.Color.WithAlpha(0);
        // A count of 0 shows the story and 1 or more hides it, so with two hiders the first
        // ShowAsync goes from 2 to 1 and the story stays away.
        _hideCount.Changes.Subscribe(count => ToggleView(count < 1)).RegisterTo(DestroyToken);
        _canvasHolderDefault.UpdateOrder(CanvasSortOrder.ADVDefault);
        _canvasHolderUI.UpdateOrder(CanvasSortOrder.ADVUI);
        _canvasHolderOverlay.UpdateOrder(CanvasSortOrder.ADVOverlay);
    }

    public Task InitializeAsync(ADVProvider provider)
    {
        _provider = provider;
        return Task.CompletedTask;
    }

    public override async Task WrapInitializeAsync(Func<Task> initializeAsync)
    {
        using var block = InputBlockController.BlockWithUsing();
        if (_initTransit == ADVTransit.Blackout)
        {
            await CoverAsync();
            await initializeAsync();
            // Switched on while the cover is opaque, so the story is first seen when it is ready.
            _mainView.IsOn = true;
            await UncoverAsync();
            return;
        }
        // At alpha 0 the main view can be active during the initialization without being seen half
        // built.
        _canvasGroup.Alpha = 0;
        _mainView.IsOn = true;
        await initializeAsync();
        await ToggleView(true);
    }

    public override async Task WrapDestroyAsync(Func<Task> destroyAsync)
    {
        using var block = InputBlockController.BlockWithUsing();
        if (_exitTransit == ADVTransit.Blackout)
        {
            await CoverAsync();
            await destroyAsync();
            await UncoverAsync();
            return;
        }
        // The fade has to end before the destruction starts, or the story would be seen falling
        // apart.
        await ToggleView(false);
        await destroyAsync();
    }

    /// <summary>Who hides the story twice has to show it twice.</summary>
    public Task HideAsync() => CountAsync(1);

    public Task ShowAsync() => CountAsync(-1);

    /// <summary>Hides the story until the handle is disposed.</summary>
    public IDisposable HideWithUsing()
    {
        HideAsync().Forget();
        return Disposable.Create(() => ShowAsync().Forget());
    }

    Task CountAsync(int more)
    {
        _hideCount.Set(_hideCount.Value + more);
        // Read after Set, so that the caller waits for the fade which the new count has begun.
        // Before the first fade there is nothing to wait for.
        return _fadeTween?.AsTask() ?? Task.CompletedTask;
    }

    Task CoverAsync()
    {
        _cover.Object.IsOn = true;
        _cover.Color = _cover.Color.WithAlpha(0);
        return _cover.FadeTo(1, FadeDuration).AsTask();
    }

    async Task UncoverAsync()
    {
        await _cover.FadeTo(0, FadeDuration);
        _cover.Object.IsOn = false;
    }

    /// <summary>From wherever the fade before has come to.</summary>
    Task ToggleView(bool isShow)
    {
        // Two fades at once would pull the same alpha in different directions.
        _fadeTween?.Kill();
        // An earlier hide may have switched the view off, and a fade in would then stay unseen.
        _mainView.IsOn = true;
        var end = isShow ? 1 : 0;
        // The time shrinks with the way left: showing from alpha 0.25 takes 0.75 * 0.4 = 0.3
        // seconds, so the pace is the same after an interruption.
        _fadeTween = _canvasGroup.FadeTo(end, MathF.Abs(end - _canvasGroup.Alpha) * FadeDuration).Unscaled();
        if (!isShow) _fadeTween.OnComplete(OnHidden);
        return _fadeTween.AsTask();
    }

    void OnHidden()
    {
        // The provider is null until InitializeAsync has run, and a hide before that must still
        // work.
        _provider?.Get<ADVViewObjectManager>()?.HideAsync(nameof(WindowType.DefaultWindow), 0).Forget();
        _provider?.Get<ADVMessageManager>()?.UpdateSpeaker(null, null, false);
        _mainView.IsOn = false;
    }
}

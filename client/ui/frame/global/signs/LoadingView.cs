using Vintrel.Revision;
using Kelm.Network;

namespace Kelm.Presentation;

/// <summary>A small dancer in the corner while the game waits for its server.</summary>
public sealed class LoadingView : Component
{
    const int SettleFrames = 2;
    const float FadeDuration = 0.2f;

    static readonly ReactiveValue<int> StaticHideCount = new();

    readonly CanvasGroup _group = null!;
    Tween? _tween;

    /// <summary>Keeps the sign away, for screens that show their own progress.</summary>
    public static IDisposable HideWithUsing()
    {
        StaticHideCount.Set(StaticHideCount.Value + 1);
        return Disposable.Create(static () => StaticHideCount.Set(StaticHideCount.Value - 1));
    }

    public void Initialize()
    {
        _group.Alpha = 0;
        Object.IsOn = false;
        StaticHideCount.CombineLatest(Request.Core.IsConnecting, RevisionManager.IsDownloading,
            static (hides, connects, downloads) => hides < 1 && (connects || downloads))
            .DebounceFrame(SettleFrames).DistinctUntilChanged().Subscribe(Show).RegisterTo(DestroyToken);
    }

    void Show(bool isShown)
    {
        if (isShown) Object.IsOn = true;
        _tween?.Kill();
        _tween = _group.FadeTo(isShown ? 1 : 0, FadeDuration);
        if (!isShown) _tween.OnComplete(() => Object.IsOn = false);
    }
}

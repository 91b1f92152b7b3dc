using Kelm.Scene.BattleResult.ViewModel;

namespace Kelm.Scene.BattleResult.View;

/// <summary>One panel of a result. It decides for itself whether it has anything to show.</summary>
public abstract class BattleResultPhaseViewBase : Component
{
    private protected const float FadeDuration = 0.25f;

    readonly CanvasGroup _canvasGroup = null!;

    /// <summary>Lies over the panel that is open, and leaves it in place.</summary>
    public virtual bool IsOverlay => false;

    private protected CanvasGroup Sheet => _canvasGroup;

    /// <summary>False when the panel is left out. Other panels may not be ready yet.</summary>
    public abstract Task<bool> InitializeAsync(BattleResultSceneViewModel viewModel);

    public virtual async Task ShowAsync()
    {
        Object.IsOn = true;
        _canvasGroup.Alpha = 0;
        await _canvasGroup.FadeTo(1, FadeDuration);
    }

    /// <summary>Ends when the next panel may come.</summary>
    public abstract Task WaitNextAsync();

    /// <summary>Anything but "None" ends the whole result.</summary>
    public virtual Task<NextSceneName> GetNextSceneNameAsync() => Task.FromResult(NextSceneName.None);

    public virtual void Hide() => _canvasGroup.FadeTo(0, FadeDuration).LinkTo(Object).OnComplete(() => Object.IsOn = false);
}

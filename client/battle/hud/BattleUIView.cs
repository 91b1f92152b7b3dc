/*
 * Fades three canvas groups according to the union of all open hide requests. HideUIWithUsing adds
 * flags that hold until its scope is disposed; each update of the requests reaches the
 * subscription made in OnCreated, which joins them and calls HideUI.
 */
using Framework.Utility;

namespace Kelm.Scene.Battle.View;

/// <summary>
/// Flags are joined and tested bit by bit, so a new group needs its own bit and must be added to
/// All.
/// </summary>
[Flags]
public enum BattleUIGroup
{
    None = 0,
    HeaderLeft = 1,
    HeaderRight = 2,
    Footer = 4,
    All = 7,
}

/// <summary>Fades parts of the display out for as long as anybody wants them hidden.</summary>
public sealed class BattleUIView : Component
{
    const float FadeTime = 0.5f;

    readonly CanvasGroup _footer = null!;
    readonly CanvasGroup _headerLeft = null!;
    readonly CanvasGroup _headerRight = null!;
    [Live] readonly ValueStacker<BattleUIGroup> _settings = new();
    [Live] Tween? _tweenFooter, _tweenHeaderLeft, _tweenHeaderRight;

    /// <summary>Nobody wants it hidden.</summary>
    public bool HasHeaderRight => _headerRight.IsInteractable;

    public IDisposable HideUIWithUsing(BattleUIGroup flags) => _settings.CreateScope(flags);

    /// <summary>
    /// Sets the whole state: a group whose flag is missing is shown again. A direct call leaves no
    /// request behind, so the next update of the requests overrides it.
    /// </summary>
    public void HideUI(BattleUIGroup targetFlags, float duration)
    {
        Hide(_footer, BattleUIGroup.Footer, ref _tweenFooter);
        Hide(_headerLeft, BattleUIGroup.HeaderLeft, ref _tweenHeaderLeft);
        Hide(_headerRight, BattleUIGroup.HeaderRight, ref _tweenHeaderRight);

        void Hide(CanvasGroup group, BattleUIGroup flag, ref Tween? tween)
        {
            var isHidden = targetFlags.HasFlag(flag);
            // IsInteractable doubles as the record of what is shown. A visible group that shall
            // hide gives true and true and goes on; one that shall stay gives true and false and
            // returns, so a running fade isn't restarted.
            if (group == null || group.IsInteractable != isHidden) return;
            tween?.Kill();
            group.IsInteractable = !isHidden;
            tween = group.FadeTo(isHidden ? 0 : 1, duration);
        }
    }

    protected override void OnCreated() =>
        _settings.OnUpdate.Subscribe(requests => HideUI(requests.Aggregate(BattleUIGroup.None, static (all, x) => all | x), FadeTime)).RegisterTo(DestroyToken);
}

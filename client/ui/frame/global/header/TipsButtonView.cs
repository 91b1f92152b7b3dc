/*
 * Looks up the tips pages for a key, hides the button when there are none, and opens those pages
 * on a click.
 */
using Kelm.Scene.Tips;
using Kelm.UIParts.Button;

namespace Kelm.Presentation;

/// <summary>Opens the tips of the present screen, if it has any.</summary>
public sealed class TipsButtonView : Component
{
    readonly ButtonView _tipsButtonView = null!;
    /// <summary>
    /// Setting a new subscription disposes the one before, so a click opens only the latest pages.
    /// </summary>
    readonly SerialDisposable _disposable = new();

    public void UpdateView(string? tipsKeyName)
    {
        var pages = TipsDetailMasterHelper.Find(tipsKeyName);
        Object.IsOn = pages.Length > 0;
        _disposable.Disposable = _tipsButtonView.OnClick().Subscribe(_ => TipsPresenter.ShowModuleAsync(new(pages, ForceReadAllPages: false)));
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}

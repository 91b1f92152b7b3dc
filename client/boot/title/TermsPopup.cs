/*
 * Shows the terms in a web view with one button to refuse and one to agree, and reports only
 * agreement, through the logic object that the caller hands in. TitlePresenter listens to OnAgree
 * and reads the outcome once the popup has ended, so closing it in some other way counts as
 * refusal.
 */
using Kelm.Sound;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.Terms;

/// <summary>The terms of service. Only the button that agrees counts as agreeing.</summary>
public sealed class TermsPopup : DefaultPopupContentBase<TermsPopup, TermsPopupLogic>
{
    readonly WebViewElement _webView = null!;

    public override async Task InitializeAsync(TermsPopupLogic logic)
    {
        PopupFrame.SetTitle(TermsPopupStrings.PopupTitle);
        _webView.LoadUrl(logic.Url);
        logic.IsReadEnd.Set(true);
        await AddButtonAsync(PopupButtonData.Normal(TermsPopupStrings.ButtonTextDisagree, SE.Cancel));
        // OnAgree fires as the popup hides, not at the press.
        var agree = await AddButtonAsync(PopupButtonData.Decision(TermsPopupStrings.ButtonTextAgree), onHideAction: () => logic.OnAgree.OnNext(Unit.Default));
        // Registered with DestroyToken, so the button follows the value only while the popup
        // lives.
        logic.IsReadEnd.Subscribe(isReadEnd => agree.ButtonView.Interactable = isReadEnd).RegisterTo(DestroyToken);
        PopupFrame.OnFinishShow += _webView.Initialize;
        PopupFrame.OnHideStart += _webView.Hide;
    }
}

public sealed class TermsPopupLogic
{
    public string Url { get; init; } = "";
    public ReactiveValue<bool> IsReadEnd { get; } = new();
    public Subject<Unit> OnAgree { get; } = new();
}

[MasterStringHolder]
public static class TermsPopupStrings
{
    public static readonly MasterString PopupTitle = "利用規約";
    public static readonly MasterString ButtonTextDisagree = "同意しない";
    public static readonly MasterString ButtonTextAgree = "同意する";
}

/*
 * Shows the help popup: one tab per category of help articles, then one for contact and one for
 * deleting the account. InitializeAsync wires the buttons, groups the articles and lets the
 * selected tab decide which of three areas is on. For an article tab it also fills HelpListView,
 * whose items take title and content from one HelpMaster.
 */
using Kelm.Popup.ContactPopup;
using Kelm.UIParts.Button;
using Kelm.UIParts.ExpandableList;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.HelpPopup;

/// <summary>How the game is played, whom to ask, and how to leave it for good.</summary>
public sealed class HelpPopup : DefaultPopupContentBase<HelpPopup, Unit>
{
    readonly TabButtonListView _categoryView = null!;
    readonly HelpListView _helpView = null!;
    readonly ButtonView _faqButton = null!, _contactButton = null!, _deleteAccountButton = null!;
    readonly ScrollView _scroll = null!;

    public override async Task InitializeAsync(Unit viewModel)
    {
        PopupFrame.SetTitle(HelpPopupStrings.PopupTitle);
        _faqButton.OnClick().Subscribe(static _ => FAQPopup.FAQPopup.ShowAsync(default)).RegisterTo(DestroyToken);
        _contactButton.OnClick().Subscribe(static _ => ContactPopup.ContactPopup.ShowAsync(ContactPopupViewModel.CreateDataRecovery()))
            .RegisterTo(DestroyToken);
        _deleteAccountButton.OnClick().Subscribe(static _ => DeleteAccountPopup.ShowAsync()).RegisterTo(DestroyToken);

        // GroupBy keeps the order of first appearance, so the tabs follow the smallest article Id
        // of their category: Ids 1 (A), 2 (B) and 3 (A) give the tabs A, B. groups[tab] below
        // relies on this order.
        var groups = HelpMaster.Table.All.OrderBy(static article => article.Id).GroupBy(static article => article.Category.Name).ToArray();
        _categoryView.SetButtons(
            [.. groups.Select(static group => group.Key), HelpPopupStrings.CategoryNameContact, HelpPopupStrings.CategoryNameDeleteAccount]);
        _categoryView.TabIndex.Subscribe(tab =>
        {
            // With 3 categories, tabs 0 to 2 show articles, 3 the contact area and 4 the account
            // deletion. This must match the order given to SetButtons.
            _helpView.Object.IsOn = tab < groups.Length;
            _faqButton.Transform.Parent!.Object.IsOn = tab == groups.Length;
            _deleteAccountButton.Transform.Parent!.Object.IsOn = tab > groups.Length;
            if (tab >= groups.Length) return;
            _helpView.SetList([.. groups[tab]]);
            // The offset of the category before would otherwise stay, and the new list could open
            // halfway down.
            _scroll.Content!.AnchoredPosition = Vector2.Zero;
        }).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class HelpListView : ExpandableListView<HelpListItemView, HelpMaster>;

/// <summary>One article, under its title.</summary>
public sealed class HelpListItemView : ExpandableListItemView<HelpMaster>
{
    readonly RichLabel _title = null!, _content = null!;

    public override void SetData(HelpMaster data) => (_title.Text, _content.Text) = (data.Title, data.Content);
}

[MasterStringHolder]
public static class HelpPopupStrings
{
    public static readonly MasterString PopupTitle = "ヘルプ";
    public static readonly MasterString CategoryNameContact = "問い合わせ";
    public static readonly MasterString CategoryNameDeleteAccount = "アカウント削除";
}

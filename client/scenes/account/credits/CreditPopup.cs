/*
 * Shows the credits of one story part at a time, with one tab for each category. The view model
 * filters CreditMaster once and holds SelectedPart; the plus and minus buttons change that value,
 * and ShowPart answers by building a fresh CreditListView for each category from the hidden
 * template. _categories, the tab buttons and the lists share one index, so they must keep the same
 * order.
 */
using Kelm.Core.Utility;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.Credit;

/// <summary>Those who made the game, for each part of the story and each kind of work.</summary>
public sealed class CreditPopup : DefaultPopupContentBase<CreditPopup, CreditPopupViewModel>
{
    readonly TabButtonListView _tabListView = null!;
    readonly CreditListView _creditListView = null!;
    readonly ButtonView _plusButton = null!, _minusButton = null!;
    readonly RichLabel _partNumberText = null!;
    [Live] CreditPopupViewModel _viewModel = null!;
    [Live] CreditCategory[] _categories = null!;

    public override async Task InitializeAsync(CreditPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(CreditPopupStrings.PopupTitle);
        _creditListView.Object.IsOn = false;
        var rows = CreditCategoryMaster.Table.All.Where(static row => row.CreditCategoryId != 0).ToArray();
        _categories = Array.ConvertAll(rows, static row => (CreditCategory)row.CreditCategoryId);
        _tabListView.SetButtons(Array.ConvertAll(rows, static row => row.CreditCategoryName));
        _plusButton.OnClick().Subscribe(_ => viewModel.SelectedPart.Set(viewModel.SelectedPart.Value + 1)).RegisterTo(DestroyToken);
        _minusButton.OnClick().Subscribe(_ => viewModel.SelectedPart.Set(viewModel.SelectedPart.Value - 1)).RegisterTo(DestroyToken);
        // Hooked up after the rest, since ShowPart reads _viewModel and _categories and works on
        // the tab buttons.
        viewModel.SelectedPart.Subscribe(ShowPart).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }

    void ShowPart(uint part)
    {
        // Hiding the buttons is what keeps SelectedPart between 1 and MaxPart: the click handlers
        // add and subtract unchecked, and the value is unsigned.
        _plusButton.Object.IsOn = part < _viewModel.MaxPart;
        _minusButton.Object.IsOn = part > 1;
        _partNumberText.Text = _viewModel.PartMaster?.PartName ?? "";

        var lists = Array.ConvertAll(_categories, category => MakeList(_viewModel.GetCredits(category, part)));
        for (var i = 0; i < lists.Length; i++) _tabListView.ToggleEnabled(i, lists[i].HasData);
        // Opens the first tab that has rows; FindIndex gives -1 when none has, and Max turns that
        // into tab 0.
        _tabListView.TabIndex.Set(Math.Max(0, Array.FindIndex(lists, static list => list.HasData)));
        _tabListView.ClearContents();
        _tabListView.AddContents(Array.ConvertAll(lists, static list => list.Object));
    }

    CreditListView MakeList(CreditMaster[] credits)
    {
        var list = _creditListView.Clone(_creditListView.Transform.Parent);
        // Must precede UpdateData, which takes its rows from the pool that this call sets up.
        list.Initialize();
        list.UpdateData(credits, false);
        return list;
    }
}

public sealed class CreditPopupViewModel
{
    public CreditPopupViewModel()
    {
        var credits = CreditMaster.Table.All.Where(static credit => credit.CreditUsedScene != CreditUsedScene.EndrollOnly).ToArray();
        // Sorted by Id first: the later sort by Priority in GetCredits is stable, so equal
        // priorities stay in Id order.
        CreditGroups = [.. credits.OrderBy(static credit => credit.Id).GroupBy(static credit => credit.CreditCategory)];
        // The added 1 keeps Max from throwing on an empty sequence and is the lowest result. Lists
        // of {1, 3}, {0} and null give 3.
        MaxPart = credits.SelectMany(static credit => credit.PartNumbers ?? []).Append(1u).Max();
    }

    public ReactiveValue<uint> SelectedPart { get; } = new(1);
    public IGrouping<CreditCategory, CreditMaster>[] CreditGroups { get; }
    public uint MaxPart { get; }
    public MainQuestPartMaster? PartMaster => MainQuestPartMaster.GetOrDefault(SelectedPart.Value);

    /// <summary>In the order in which they are read.</summary>
    public CreditMaster[] GetCredits(CreditCategory category, uint part) =>
    [
        .. CreditGroups.Where(group => group.Key == category).SelectMany(static group => group)
            .Where(credit => credit.PartNumbers is { } parts && (parts.Contains(0u) || parts.Contains(part))).OrderBy(static credit => credit.Priority),
    ];
}

[MasterStringHolder]
public static class CreditPopupStrings
{
    public static readonly MasterString PopupTitle = "クレジット情報";
}

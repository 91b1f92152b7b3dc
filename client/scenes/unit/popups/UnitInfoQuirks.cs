/*
 * Lists the quirks of the given Kings and says for each locked one what opens it. The list model
 * finds the quirks King by King, and each item looks up the player's level of that quirk, where 0
 * means locked. The item also chooses the text for the lock, which the cell shows and repeats in a
 * notice when tapped.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.King;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Kelm.UseCase.King;
using Vintrel.List;

namespace Kelm.Popup.UnitInfo;

public sealed class QuirkyListViewModel(UserKing[] kings)
{
    /// <summary>
    /// One flat list in the order of the Kings, with the quirks of one King next to each other. A
    /// King without quirks adds nothing.
    /// </summary>
    public QuirkyListItemViewModel[] DataList { get; } =
    [
        .. kings.SelectMany(static king => KingQuirkyMaster.Table.FindByKingId(king.KingMasterId)
            .Select(quirk => new QuirkyListItemViewModel(quirk, king.ClosenessLevelAndExp?.Level ?? 1))), // a lent King has no trust yet
    ];
}

public sealed class QuirkyListItemViewModel
{
    /// <summary>
    /// Decides the text of UnlockCondition. If a quirk needs level 5, a King at 4 gives the text
    /// with his name and the 5, and a King at 5 gives the one about the waiting reward.
    /// </summary>
    readonly uint _closenessLevel;

    public QuirkyListItemViewModel(KingQuirkyMaster master, uint closenessLevel)
    {
        var level = UserKingQuirkyUseCaseFactory.Create().GetLevel(master);
        (QuirkyMaster, ViewModel, IsAvailable, _closenessLevel) = (master, new(master, level), level != 0, closenessLevel);
    }

    public KingQuirkyMaster QuirkyMaster { get; }
    public KingQuirkyViewModel ViewModel { get; }

    /// <summary>The King has shown it to the player.</summary>
    public bool IsAvailable { get; }

    /// <summary>A King who trusts the player enough still keeps it among his rewards.</summary>
    public string UnlockCondition => _closenessLevel >= QuirkyMaster.GetNeedsClosenessLevel()
        ? UnitInfoPopupStrings.QuirkyWaits
        : UnitInfoPopupStrings.QuirkyUnlockCondition.Format(ViewModel.KingMaster.CharacterName, QuirkyMaster.GetNeedsClosenessLevel());
}

public sealed class QuirkyListView : VerticalGridListManager<QuirkyListItemView, QuirkyListItemViewModel, QuirkyListViewModel>
{
    public Task InitializeAsync(QuirkyListViewModel viewModel)
    {
        Initialize(viewModel);
        SetList(viewModel.DataList);
        return Task.CompletedTask;
    }
}

/// <summary>A quirk. A locked one says what opens it, and a tap says it large.</summary>
public sealed class QuirkyListItemView : ListItemViewAnimation<QuirkyListItemViewModel, QuirkyListViewModel>
{
    readonly KingQuirkyView _view = null!;
    readonly ButtonView _lockedButtonView = null!;
    readonly RichLabel _conditionText = null!;

    /// <summary>
    /// A cell can be given another quirk later, so the lock is set in both directions and no part
    /// keeps its former state.
    /// </summary>
    public override void UpdateData(QuirkyListItemViewModel data)
    {
        _view.UpdateView(data.ViewModel);
        _lockedButtonView.Object.IsOn = !data.IsAvailable;
        _conditionText.Text = data.UnlockCondition;
    }

    /// <summary>
    /// Subscribed once for each cell and not in UpdateData. The handler reads Data at the tap and
    /// so speaks of the quirk shown now; a subscription for each update would open several notices
    /// at one tap.
    /// </summary>
    protected override void OnCreated() => _lockedButtonView.OnClick()
        .Subscribe(_ => CommonPopup.ShowNoticeAsync(Data.UnlockCondition, UnitInfoPopupStrings.QuirkyUnlockConditionTitle))
        .RegisterTo(DestroyToken);
}

/*
 * Shows the player's equipment as a grid that can be sorted and filtered, and passes taps and long
 * presses on. The list view binds itself to a SelectEquipmentListViewModel: a change of settings
 * or kinds makes that model build a new DataList, which ShowList pads with empty boards and hands
 * to the grid. Each item view draws one entry and sends its input into the subjects of the shared
 * view model, from where a tap reaches the owner through OnSelect and a long press opens the
 * tune-up module. Initialize must run before anything else is used.
 */
using Kelm.DataModel;
using Kelm.Popup.SortFilter;
using Kelm.Scene.EquipmentTuneUp;
using Kelm.Scene.SelectCharacter;
using Kelm.SortFilter;
using Kelm.UIParts;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Icon.RarityIcon;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.SelectEquipment;

/// <summary>The player's equipment on its shelves. Whoever holds a piece sees it closely, and can go through all that are shown.</summary>
public sealed class SelectEquipmentListView :
    VerticalGridListManager<SelectEquipmentListItemView, SelectEquipmentListItemViewModel?, SelectEquipmentListViewModel>
{
    readonly SortFilterButtons _sortFilterButtons = null!;
    readonly RichLabel _emptyText = null!;
    readonly SelectEquipmentSlotListView _selectEquipmentSlotListView = null!;
    readonly CompositeDisposable _disposables = [];
    SelectEquipmentListViewModel _viewModel = null!;

    /// <summary>
    /// Looks up the view model at each access, so Initialize must have run, and an observable taken
    /// before another Initialize still belongs to the former model.
    /// </summary>
    public Observable<UserEquipmentDataModel> OnSelect => _viewModel.OnSelect;

    public new void Initialize(SelectEquipmentListViewModel viewModel)
    {
        base.Initialize(viewModel);
        // Lets go of the subscriptions to an earlier view model, which would otherwise go on
        // filling this list.
        _disposables.Clear();
        _viewModel = viewModel;
        _sortFilterButtons.Connect(viewModel, ShowFilterPopupAsync, ResetFilterPopupAsync, _disposables);
        // Settings are null while a guide is playing. The comparison with false then fails, so
        // that the plain text for an empty list is used, as it is for default settings.
        viewModel.Settings
            .Subscribe(model => _emptyText.Text = model?.IsDefault() == false ? SelectEquipmentStrings.EmptyFiltered : SelectEquipmentStrings.Empty)
            .AddTo(_disposables);
        viewModel.DataList.Subscribe(ShowList).AddTo(_disposables);
        // Only changes count here, as the view model's constructor has already applied the
        // starting choice.
        viewModel.SlotListViewModal.SelectedDataCount.Changes
            .Subscribe(_ => viewModel.SetSlotFilter(viewModel.SlotListViewModal.GetSlotFilterList())).AddTo(_disposables);
        _selectEquipmentSlotListView.Initialize(viewModel.SlotListViewModal);
        viewModel.OnLongSelect.Subscribe(OpenTuneUpAsync).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>A store with little in it still has its shelves, each from wall to wall.</summary>
    void ShowList(SelectEquipmentListItemViewModel[] list)
    {
        // The last item in a row needs no spacing after it, so one spacing is added before
        // dividing. With items of 90, a spacing of 10 and a width of 490, (490 + 10) / 100 gives
        // 5, where 490 / 100 would give only 4.
        var room = (ViewPort.Size + Spacing) / ItemAndSpacingSize;
        // At least one per shelf, even in a very narrow view port, since the next step divides by
        // it.
        var (perShelf, shelves) = (Math.Max(1, (int)room.X), (int)room.Y);
        // Rounds up to whole shelves: 11 pieces at 5 per shelf give (11 + 4) / 5 = 3.
        var filled = (list.Length + perShelf - 1) / perShelf;
        // Fills the last shelf and those that are still in sight. With 11 pieces, 5 per shelf and
        // room for 4 shelves, 4 * 5 - 11 = 9 boards are added. An empty list gets none.
        var boards = list.Length == 0 ? 0 : Math.Max(filled, shelves) * perShelf - list.Length;
        SetList([.. list, .. Enumerable.Repeat<SelectEquipmentListItemViewModel?>(null, boards)]);
    }

    async Task ShowFilterPopupAsync()
    {
        // Without a model as its answer the popup leaves the filter as it was.
        if (await EquipmentSortFilterPopup.ShowAsync(default) is { } model) _viewModel.UpdateFilter(model);
    }

    async Task ResetFilterPopupAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(SelectKingStrings.Title, SelectKingStrings.Message)) _viewModel.ResetSortFilter();
    }

    /// <summary>
    /// Hands over the pieces in the order shown. DataList holds no empty boards, as ShowList adds
    /// them only for the grid.
    /// </summary>
    Task OpenTuneUpAsync(UserEquipmentDataModel equipment) =>
        EquipmentTuneUpPresenter.ShowModuleAsync(new(Array.ConvertAll(_viewModel.DataList.Value, static row => row.EquipmentData), equipment));
}

/// <summary>A board with a piece on it, or with nothing.</summary>
public sealed class SelectEquipmentListItemView : ListItemViewAnimation<SelectEquipmentListItemViewModel?, SelectEquipmentListViewModel>
{
    readonly EquipmentIconView _iconView = null!;
    readonly RarityIconView _rarityView = null!;
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _nameText = null!, _lvText = null!;

    /// <summary>One for each place for a trait.</summary>
    readonly RarityIconView[] _optionRarity = null!;

    readonly SceneObject _content = null!, _selectMask = null!, _equippedView = null!;
    readonly BadgeViewBase _badgeView = null!;
    readonly CompositeDisposable _disposables = [];

    public override void UpdateData(SelectEquipmentListItemViewModel? viewModel)
    {
        // Comes before the return for an empty board, or a view that held a piece before would
        // still follow it.
        _disposables.Clear();
        _content.IsOn = viewModel != null;
        if (viewModel == null) return;
        var equipment = viewModel.EquipmentData;
        equipment.DataModel.Subscribe(UpdateView).AddTo(_disposables);
        // Current is read at the tap and not when the row is bound, so that the newest state of
        // the piece is sent.
        _buttonView.OnClick().Subscribe(_ => Context.OnSelect.OnNext(equipment.Current)).AddTo(_disposables);
        _buttonView.OnLongHoldStart.Subscribe(_ => Context.OnLongSelect.OnNext(equipment.Current)).AddTo(_disposables);
        _selectMask.IsOn = viewModel.IsSelect;
        _equippedView.IsOn = viewModel.IsEquipped;
        equipment.Badge.Subscribe(isOn => _badgeView.SetBadge(isOn && !viewModel.HideBadge ? 1 : 0)).AddTo(_disposables);
    }

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        base.OnDestroyed();
    }

    void UpdateView(UserEquipmentDataModel data)
    {
        _iconView.UpdateView(data);
        _rarityView.UpdateView(data.Rarity, isOption: false);
        _nameText.Text = data.DisplayName;
        _lvText.Text = SelectEquipmentStrings.Lv.Format(data.LevelDataModel.Level);
        // Goes by the icons and not by the traits: with 4 icons and 2 traits, the last two icons
        // get None, which clears what an earlier piece left there.
        for (var i = 0; i < _optionRarity.Length; i++)
            _optionRarity[i].UpdateView(data.OptionList.ElementAtOrDefault(i)?.Rarity ?? EquipmentRarity.None, isOption: true);
    }
}

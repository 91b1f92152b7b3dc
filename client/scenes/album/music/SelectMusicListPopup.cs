/*
 * Offers the songs allowed in automatic battles and reports one choice through callbacks. A single
 * sort and filter model is shared by the popup's view model and that of the list: the buttons
 * change its selection and call Apply, and the list is rebuilt when CurrentList reports songs. A
 * tap travels from the row through the list view model's OnSelect to the popup, which accepts the
 * first choice and completes the task given to the frame for closing.
 */
using Kelm.Core.SortFilter;
using Kelm.Popup.MusicList;
using Kelm.Sound;
using Kelm.SortFilter.Music;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Vintrel.List;

namespace Kelm.Popup.SelectMusicList;

/// <summary>One song for the player's list.</summary>
public sealed class SelectMusicListPopup : DefaultPopupContentBase<SelectMusicListPopup, SelectMusicListPopupViewModel>
{
    readonly SelectMusicListView _selectMusicListView = null!;
    readonly RichLabel _orderText = null!;
    readonly Image _orderImage = null!;
    readonly ButtonView _orderButton = null!, _removeButton = null!;

    public override async Task InitializeAsync(SelectMusicListPopupViewModel viewModel)
    {
        var isDone = new TaskCompletionSource();
        PopupFrame.SetTitle(SelectMusicListPopupStrings.PopupTitle);
        await _selectMusicListView.InitializeAsync(viewModel.ListViewModel);
        viewModel.ListViewModel.OnSelect.Subscribe(song =>
        {
            // TrySetResult succeeds only once, and the remove button shares the same source. A
            // quick second tap therefore does nothing, where a second removal by index would hit
            // the song that moved up.
            if (isDone.TrySetResult()) viewModel.OnSelect(song);
        }).RegisterTo(DestroyToken);
        // Removing makes sense only when an existing place was tapped.
        _removeButton.Interactable = !viewModel.IsAdd;
        _removeButton.OnClick().Subscribe(_ =>
        {
            if (isDone.TrySetResult()) viewModel.OnRemove();
        }).RegisterTo(DestroyToken);
        viewModel.SortOrderType.Subscribe(order =>
        {
            var isAscending = order == SortOrderType.Ascend;
            _orderText.Text = isAscending ? SortFilterStrings.Ascend : SortFilterStrings.Descend;
            // A scale of -1 mirrors the image, so one picture serves both orders.
            _orderImage.Transform.LocalScale = new(isAscending ? 1 : -1, 1, 1);
        }).RegisterTo(DestroyToken);
        _orderButton.OnClick(SE.Toggle).Subscribe(_ => viewModel.ChangeOrder()).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
        PopupFrame.AddCloseTask(isDone.Task, ButtonTaskIdDefault);
    }
}

[MasterStringHolder]
public static class SelectMusicListPopupStrings
{
    public static readonly MasterString PopupTitle = "楽曲選択";
    public static readonly MasterString SortFilterButtonText = "{0}";
}

/// <param name="isAdd">A new place is filled: there is nothing to take away yet.</param>
public sealed class SelectMusicListPopupViewModel(bool isAdd)
{
    readonly MusicSortFilterModel _sortFilterModel = new(MusicListSortFilterSaveData.LoadOrRegeneration());
    ReactiveValue<SortOrderType>? _sortOrderType;
    SelectMusicListViewModel? _listViewModel;

    /// <summary>
    /// Both callbacks do nothing unless set, so a caller that only adds songs can leave out
    /// OnRemove.
    /// </summary>
    public Action<MusicMaster> OnSelect { get; init; } = static _ => { };
    public Action OnRemove { get; init; } = static () => { };
    public bool IsAdd => isAdd;
    /// <summary>
    /// Created on first use and then kept. The popup reads it more than once and must get the same
    /// object, or it would listen to a subject that no row fires.
    /// </summary>
    public SelectMusicListViewModel ListViewModel => _listViewModel ??= new(_sortFilterModel);
    public ReactiveValue<SortOrderType> SortOrderType => _sortOrderType ??= new(_sortFilterModel.SaveData.Sort.Order.GetOrderType());

    public void ChangeOrder()
    {
        // Flipping each entity moves the choice to the other one, provided that exactly one of two
        // is selected.
        foreach (var entity in _sortFilterModel.SortOrder.Entities) entity.IsSelect = !entity.IsSelect;
        // Read back from the save data after the flip, so the label and the arrow follow the model
        // and keep no state of their own.
        SortOrderType.Set(_sortFilterModel.SaveData.Sort.Order.GetOrderType());
        _sortFilterModel.Apply();
    }
}

public sealed class SelectMusicListViewModel(MusicSortFilterModel sortFilterModel)
{
    /// <summary>All that may be played while battles go by themselves.</summary>
    public MusicMaster[] DataList { get; } = [.. MusicMaster.GetAllWithCanAutoBattle()];
    /// <summary>
    /// Fired by the rows, heard by the popup.
    /// </summary>
    public Subject<MusicMaster> OnSelect { get; } = new();
    public MusicSortFilterModel SortFilterModel => sortFilterModel;
}

public sealed class SelectMusicListView : VerticalGridListManager<SelectMusicListItemView, MusicMaster, SelectMusicListViewModel>
{
    readonly ButtonView _sortFilterButton = null!;
    readonly RichLabel _sortFilterButtonText = null!;
    readonly CompositeDisposable _disposable = [];

    public Task InitializeAsync(SelectMusicListViewModel viewModel)
    {
        // Drops the subscriptions of an earlier call, so initializing again doesn't handle a tap
        // twice. Clear leaves the container usable, while Dispose in OnDestroyed ends it for good.
        _disposable.Clear();
        Initialize(viewModel);
        var sorting = viewModel.SortFilterModel;
        var topic = sorting.SaveData.Sort.Topic;
        _sortFilterButton.OnClick(SE.Toggle).Subscribe(_ =>
        {
            // The same flip as for the order, here on the topic to sort by; Apply must follow for
            // the list to change.
            foreach (var entity in topic.Entities) entity.IsSelect = !entity.IsSelect;
            sorting.Apply();
        }).AddTo(_disposable);
        sorting.CurrentList.Subscribe(songs =>
        {
            // The model decides the order and DataList decides what is allowed. If it gives 5, 3,
            // 8 and song 3 is not allowed, Find returns null for it, OfType drops it, and 5, 8 are
            // shown.
            SetList([.. songs.Select(song => Array.Find(viewModel.DataList, allowed => allowed.Id == song.Id)).OfType<MusicMaster>()]);
            _sortFilterButtonText.Text = SelectMusicListPopupStrings.SortFilterButtonText.Format(topic.GetSortName());
        }).AddTo(_disposable);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}

public sealed class SelectMusicListItemView : ListItemViewBase<MusicMaster, SelectMusicListViewModel>
{
    /// <summary>
    /// The same row as in the player's list, but SetIndex is not called here: _button takes the tap
    /// and reports the song instead of a place.
    /// </summary>
    readonly MusicListItemView _musicListItemView = null!;
    readonly ButtonView _button = null!;
    readonly SerialDisposable _click = new();

    public override void UpdateData(MusicMaster song)
    {
        _musicListItemView.UpdateData(song);
        // Rows are reused for other songs. Assigning to the SerialDisposable ends the previous
        // subscription, so a tap reports only the song shown now.
        _click.Disposable = _button.OnClick().Subscribe(_ => Context.OnSelect.OnNext(song));
    }

    protected override void OnDestroyed() => _click.Dispose();
}

/*
 * Keeps the selected item, the scroll position, the indicator and the buttons of a carousel in
 * step. Initialize must come before UpdateData, which brings the items and selects one. Buttons,
 * indicator and the player's scrolling all lead to UpdateSelection, which may ask for confirmation
 * and then calls Select; that sets _selectedIndex, whose subscriber OnSelected updates the rest,
 * and scrolls to the item.
 */
using Kelm.Sound;
using Kelm.Utility.Calculate;

namespace Kelm.UIParts.Carousel;

/// <summary>Shows a row of items, one of which is selected and lies in the middle.</summary>
public abstract class CarouselViewBase<TData, TContext> : CellList<TData, TContext> where TContext : class, new()
{
    CarouselFrameView _frameView = null!;
    SceneObject _cellBase = null!;
    readonly Subject<float> _onScroll = new();
    readonly ReactiveValue<TData?> _selectedData = new();
    /// <summary>
    /// Starts at -1, which OnSelected takes as nothing selected yet.
    /// </summary>
    readonly ReactiveValue<int> _selectedIndex = new(-1);
    bool _isInitialized, _isConfirming;

    /// <summary>Asked before the player changes the selection; true lets it happen.</summary>
    public Func<int, Task<bool>>? SelectionChangeConfirmFunc { get; set; }

    public Observable<float> OnScroll => _onScroll;
    public ReadOnlyReactiveValue<TData?> SelectedData => _selectedData;

    protected int SelectedIndex => _selectedIndex.Value;
    protected override SceneObject CellTemplate => _cellBase;

    int Count => ItemsSource.Count;

    public virtual void Initialize()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        SetLoop(Loop);
        _frameView.PrevCellButton?.OnClick(SE.Scroll).Subscribe(_ => SelectPrevCell()).RegisterTo(DestroyToken);
        _frameView.NextCellButton?.OnClick(SE.Scroll).Subscribe(_ => SelectNextCell()).RegisterTo(DestroyToken);
        _cellBase.IsOn = false;
        _frameView.Scroller.Moved.Subscribe(_onScroll.OnNext).RegisterTo(DestroyToken);
        _frameView.Scroller.Selected.Subscribe(index =>
        {
            if (Count > 0) _frameView.Indicator?.SelectedIndex = MathUtility.Repeat(index, Count);
        }).RegisterTo(DestroyToken);
        // A scroller that has no item length of its own gets one from the size of the view.
        if (_frameView.Scroller.ItemLength == 0) FollowFinger();
        _onScroll.Subscribe(UpdatePosition);
        // Selects the item nearest the middle while the player scrolls. The first rounded position
        // is skipped, as it is no move, and scrolling that the player doesn't lead is ignored, or
        // a move by ScrollTo would select the items it passes.
        _onScroll.Select(static p => (int)MathF.Round(p)).DistinctUntilChanged().Skip(1).Subscribe(position =>
        {
            if (Count == 0 || !_frameView.Scroller.FollowsPlayer) return;
            var index = MathUtility.Repeat(position, Count);
            if (index != _selectedIndex.Value) UpdateSelection(index);
        });
        _selectedIndex.Subscribe(OnSelected);
        _frameView.Indicator?.OnClickSelectItem?.Subscribe(index => UpdateSelection(index)).RegisterTo(DestroyToken);
    }

    /// <summary>Whether the first item follows on the last.</summary>
    public void SetLoop(bool value)
    {
        Loop = value;
        _frameView.Scroller.Movement = value ? ScrollMovement.Free : ScrollMovement.Clamped;
    }

    /// <summary>
    /// A negative search result becomes 0, the first item.
    /// </summary>
    public void UpdateData(IReadOnlyList<TData> data, Predicate<TData> match, bool immediate = true) =>
        UpdateData(data, Math.Max(0, Vintrel.Extensions.EnumerableExtensions.FirstIndexOf(data, match)), immediate);

    public void UpdateData(IReadOnlyList<TData> data, int selectedIndex = 0, bool immediate = true)
    {
        if (!_isInitialized)
        {
            Log.Error("CarouselViewBaseの初期化が行われていません", this);
            return;
        }
        // Must come first, since Count reads the items it sets.
        UpdateContents(data);
        _frameView.Scroller.TotalCount = Count;
        _frameView.Indicator?.Initialize(Count);
        _frameView.EmptyMessage?.IsOn = Count == 0;
        _frameView.PrevCellButton?.Object.IsOn = Loop || Count > 1;
        _frameView.NextCellButton?.Object.IsOn = Loop || selectedIndex < Count - 1;
        // Notifies even if the index is the same, since another item may lie there now. New data
        // needs no consent from the player.
        UpdateSelection(selectedIndex, immediate, skipConfirm: true, forceNotify: true);
    }

    public void SelectNextCell() => UpdateSelection(_selectedIndex.Value + 1);
    public void SelectPrevCell() => UpdateSelection(_selectedIndex.Value - 1);

    /// <summary>Shows the items anew.</summary>
    public void RefreshView() => Refresh();

    /// <summary>
    /// Brings the index into range before selecting: with 5 items, 5 becomes 0 in a loop and 4
    /// without one. Calls made while a confirmation is open, or without items, are dropped.
    /// </summary>
    public void UpdateSelection(int index, bool immediate = false, bool skipConfirm = false, bool forceNotify = false)
    {
        if (_isConfirming || Count == 0) return;
        index = Loop ? MathUtility.Repeat(index, Count) : Math.Clamp(index, 0, Count - 1);
        if (skipConfirm || SelectionChangeConfirmFunc == null) Select(index, immediate, forceNotify);
        else ConfirmAsync(index, immediate).Forget();
    }

    /// <summary>Items go as far as the finger does.</summary>
    void FollowFinger()
    {
        var scroller = _frameView.Scroller;
        Measure(scroller.Rect.Size);
        scroller.Object.Resizes().Subscribe(Measure).RegisterTo(DestroyToken);

        // Interval is a share of the view: 0.5 in a view 800 wide gives items 400 long.
        void Measure(Vector2 size) => scroller.ItemLength = Interval * (scroller.IsVertical ? size.Y : size.X);
    }

    /// <summary>
    /// Asks first, then selects the new index or goes back to the old one. A cancelled or failed
    /// question counts as a no. The old index is sent again too, because the player may already
    /// have scrolled away from it.
    /// </summary>
    async Task ConfirmAsync(int index, bool immediate)
    {
        var isConfirmed = false;
        _isConfirming = true;
        try { isConfirmed = await SelectionChangeConfirmFunc!(index); }
        catch (OperationCanceledException) { }
        catch (Exception e) { Log.Exception(e, this); }
        finally { _isConfirming = false; }
        // The view may have been destroyed, or its items removed, during the wait.
        if (!this || Count == 0) return;
        // A confirmed index of 7 becomes 3 if just 4 items are left.
        Select(Math.Min(isConfirmed ? index : _selectedIndex.Value, Count - 1), immediate, forceNotify: true); // the items may be others by now
    }

    void Select(int index, bool immediate, bool forceNotify)
    {
        if (forceNotify) _selectedIndex.Resend(index);
        else _selectedIndex.Set(index);
        ScrollTo(index, immediate);
    }

    void ScrollTo(int index, bool immediate)
    {
        if (_frameView.Scroller.Enabled) _frameView.Scroller.ScrollTo(index, immediate ? 0 : _frameView.ScrollDuration);
    }

    void OnSelected(int index)
    {
        // Keeps the starting -1 from being used as an index into the items.
        if (index < 0) return;
        _frameView.PrevCellButton?.Object.IsOn = Loop || index > 0;
        _frameView.NextCellButton?.Object.IsOn = Loop || index < Count - 1;
        _frameView.Indicator?.SelectedIndex = index;
        _selectedData.Set(ItemsSource[index]);
    }
}

public abstract class CarouselViewBase<TData> : CarouselViewBase<TData, object>;

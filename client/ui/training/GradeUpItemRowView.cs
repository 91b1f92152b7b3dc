/*
 * Fills the rows of items that a grade needs and opens NotEnoughPopup from a row. The list hands
 * the whole array to each row with its index, since the popup gets all the items and not just the
 * touched one. The rows are filled at once, and the returned task is already complete.
 */
using Kelm.Popup;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;

namespace Kelm.UIParts.Training;

/// <summary>The places of what a grade asks for.</summary>
public abstract class GradeUpItemListView<TRow> : Component where TRow : GradeUpItemRowView
{
    readonly TRow[] _itemViews = [];

    public Task InitializeAsync(GradeUpItemModel?[] items)
    {
        // There must be at least as many places in items as there are rows, because each row reads
        // its own index; a null item hides its row.
        for (var i = 0; i < _itemViews.Length; i++) _itemViews[i].UpdateData(items, i);
        return Task.CompletedTask;
    }
}

/// <summary>One item that the grade asks for. Who touches it is told where it can be got.</summary>
public abstract class GradeUpItemRowView : Component
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _needCountText = null!, _havingCountText = null!;
    readonly ButtonView _button = null!;
    readonly SerialDisposable _disposable = new();

    protected abstract TrainingTexts Texts { get; }

    public void UpdateData(GradeUpItemModel?[] items, int index)
    {
        // Drops the subscription for the former item first, so that an emptied row doesn't keep
        // it.
        _disposable.Disposable = null;
        Object.IsOn = items[index] != null;
        if (items[index] is not { } item) return;
        _rewardIconView.UpdateView(item.NeedItemData);
        _havingCountText.Text = Texts.HavingCount.Format(item.HavingItemNum);
        _needCountText.Text = (item.IsEnough ? Texts.NeedEnough : Texts.NeedLack).Format(item.NeedItemData.RewardNum);
        // Holding item 2 of 1, 2, 3 gives 2, 1, 2, 3, and DistinctBy then leaves 2, 1, 3.
        _disposable.Disposable = _button.OnLongHoldStart.AsUnitObservable().Merge(_button.OnClick())
            .Subscribe(_ => NotEnoughPopup.ShowAsync(new(GetSorted(items, item))));
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// <summary>The item that was held comes first.</summary>
    static IEnumerable<RewardData> GetSorted(GradeUpItemModel?[] items, GradeUpItemModel first) =>
        items.OfType<GradeUpItemModel>().Select(static item => item.NeedItemData).Prepend(first.NeedItemData).DistinctBy(static item => item.RewardId);
}

/*
 * Shows the experience items as a grid in which each row listens to its own item model. A row
 * writes taps on plus and minus straight into the model, and the model's changes come back through
 * the subscriptions made in UpdateData, so text and buttons also follow a choice made elsewhere,
 * such as by automatic selection or reset.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.UIParts.Training;

/// <summary>The items. They come in once; what has changed after a training is only their numbers.</summary>
public abstract class LevelUpItemListView<TRow> : VerticalGridListManager<TRow, LevelUpItemModel> where TRow : LevelUpItemRowView
{
    LevelUpItemModel[] _items = [];

    public Task InitializeAsync(LevelUpItemModel[] items)
    {
        // Only the length is compared. An empty list goes through the full set-up each time.
        if (items.Length > 0 && items.Length == _items.Length)
        {
            items.CopyTo(_items, 0);
            UpdateViews();
            return Task.CompletedTask;
        }
        Initialize(default);
        // A copy, so that a later CopyTo writes into this view's own array and not into the
        // caller's.
        SetList(_items = [.. items]);
        return Task.CompletedTask;
    }
}

/// <summary>An item with what the player has of it, what he gives, and the buttons for more and less.</summary>
public abstract class LevelUpItemRowView : ListItemViewAnimation<LevelUpItemModel>
{
    readonly RewardIconView _infoView = null!;
    readonly ButtonView _plusButton = null!, _minusButton = null!, _maxButton = null!;
    readonly RichLabel _itemNameText = null!, _selectCountText = null!, _havingCountText = null!;
    readonly CompositeDisposable _disposable = [];
    Tween? _bounce;

    protected abstract TrainingTexts Texts { get; }

    public sealed override void UpdateData(LevelUpItemModel data)
    {
        // Drops the former item's subscriptions; otherwise a reused row would show and change two
        // items at once.
        _disposable.Clear();
        _itemNameText.Text = Texts.ItemName.Format(data.RewardData.GetNameWithoutNum());
        _havingCountText.Text = Texts.HavingCount.Format(data.ItemNumber);
        _infoView.UpdateView(data.RewardData);
        data.SelectCount.Subscribe(count =>
        {
            _selectCountText.Text = Texts.SelectCount.Format(count);
            UpdateButtonInteractable(data);
        }).AddTo(_disposable);
        // The first value comes on subscribing and is no change, so it doesn't bounce.
        data.SelectCount.Skip(1).Subscribe(_ => Bounce()).AddTo(_disposable);
        data.IsLevelMax.Subscribe(_ => UpdateButtonInteractable(data)).AddTo(_disposable);
        _plusButton.OnLongHoldRepeatAndClick.Where(_ => data.CanAdd).Subscribe(_ => data.AddSelectCount(1)).AddTo(_disposable);
        // The count is unsigned: taking 1 from 0 would wrap to 4294967295, so each repeat of a
        // held button checks again.
        _minusButton.OnLongHoldRepeatAndClick.Where(_ => data.SelectCount.Value > 0).Subscribe(_ => data.RemoveSelectCount(1)).AddTo(_disposable);
        _maxButton.OnClick().Subscribe(data.OnMax.OnNext).AddTo(_disposable);
    }

    void Bounce()
    {
        const float size = 1.3f, seconds = 0.18f;
        // A quick second change starts again from 1.3 instead of leaving two tweens pulling at one
        // scale.
        _bounce?.Kill();
        _selectCountText.Rect.LocalScale = new(size);
        _bounce = _selectCountText.Rect.ScaleTo(Vector3.One, seconds).With(Ease.OutCubic).LinkTo(this);
    }

    void UpdateButtonInteractable(LevelUpItemModel data)
    {
        _minusButton.Interactable = data.SelectCount.Value > 0;
        _plusButton.Interactable = _maxButton.Interactable = data.CanAdd;
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}

/*
 * Shows a card, its count of opened limits and, if there is one, the gauge of its board. The view
 * subscribes to CardData and OpenLimitCount, so UpdateCardData and UpdateLimit are enough to
 * redraw those parts. The gauge has its own view model, which must be updated separately.
 */
using Kelm.DataModel;
using Kelm.UIParts.Card;

namespace Kelm.AbilityBoard;

/// <summary>The card whose board it is, and how many of its ways are open.</summary>
public sealed class AbilityBoardStatusViewModel(UserCardDataModel cardData, uint openLimitCount, uint maxOpenLimitCount)
{
    public ReactiveValue<uint> OpenLimitCount { get; } = new(openLimitCount);
    public uint MaxOpenLimitCount { get; } = maxOpenLimitCount;
    public ReactiveValue<UserCardDataModel> CardData { get; } = new(cardData);
    /// <summary>
    /// Null hides the gauge.
    /// </summary>
    public AbilityBoardGaugeViewModel? GaugeViewModel { get; init; }

    public void UpdateCardData(UserCardDataModel card) => CardData.Set(card);
    /// <summary>
    /// Takes the number newly opened, not the new total: 2 with a value of 1 becomes 3.
    /// </summary>
    public void UpdateLimit(uint value) => OpenLimitCount.Set(OpenLimitCount.Value + value);
}

public sealed class AbilityBoardStatusView : Component
{
    readonly CardView _cardView = null!;
    readonly AbilityBoardGaugeView _gaugeView = null!;
    readonly RichLabel _openLimitText = null!;
    readonly CompositeDisposable _disposables = [];

    public Task InitializeAsync(AbilityBoardStatusViewModel viewModel)
    {
        // Drops the subscriptions to the earlier view model, which would otherwise go on writing
        // into the same labels.
        _disposables.Clear();
        viewModel.CardData.Subscribe(_cardView.UpdateView).AddTo(_disposables);
        viewModel.OpenLimitCount
            .Subscribe(count => _openLimitText.Text = AbilityBoardStrings.OpenPanelProgress.Format(count, viewModel.MaxOpenLimitCount)).AddTo(_disposables);
        _gaugeView.Object.IsOn = viewModel.GaugeViewModel != null;
        if (viewModel.GaugeViewModel != null) _gaugeView.Initialize(viewModel.GaugeViewModel);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}

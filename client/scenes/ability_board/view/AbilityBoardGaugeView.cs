/*
 * Counts a card's opened panels and shows them as a gauge and a percentage. The view model fixes
 * the total once and reads the opened ones again whenever UpdateProgressGauge is called; the view
 * follows OpenPanelNum, so a new count redraws it.
 */
using Kelm.UIParts.Gauge;
using Kelm.UseCase.AbilityBoard;

namespace Kelm.AbilityBoard;

/// <summary>How much of a card's whole board is open.</summary>
public sealed class AbilityBoardGaugeViewModel
{
    readonly CardMaster? _cardMaster;

    public AbilityBoardGaugeViewModel(CardMaster? card)
    {
        _cardMaster = card;
        // Without a card the total stays 0 and HasAbilityBoard false.
        if (card == null) return;
        // One panel is left out of the total: 41 give 40, and a board of a single panel counts as
        // none.
        AbilityBoardPanelNum = AbilityBoardCardPanelMaster.GetAllPanelNum(card.Id) - 1;
        HasAbilityBoard = card.AbilityBoardPattern != null && AbilityBoardPanelNum > 0;
        UpdateProgressGauge();
    }

    public int AbilityBoardPanelNum { get; }
    public int MaxPanelNum => AbilityBoardPanelNum;
    public UserAbilityBoard? UserAbilityBoard { get; private set; }
    public bool HasAbilityBoard { get; }
    public ReactiveValue<int> OpenPanelNum { get; } = new();

    public void UpdateProgressGauge()
    {
        if (_cardMaster == null) return;
        UserAbilityBoard = UserAbilityBoardUseCaseFactory.Create().GetOrDefault(_cardMaster.Id);
        // No record of the player counts as 0 opened panels.
        OpenPanelNum.Set(UserAbilityBoard?.OpenPanelIds.Length ?? 0);
    }
}

public sealed class AbilityBoardGaugeView : Component
{
    readonly SceneObject _abilityBoardProgress = null!;
    readonly GaugeViewBase _abilityBoardProgressGaugeView = null!;
    readonly RichLabel _abilityBoardProgressText = null!;
    readonly CompositeDisposable _disposables = [];

    public void Initialize(AbilityBoardGaugeViewModel viewModel)
    {
        // Lets go of the view model shown before, so Initialize may be called again.
        _disposables.Clear();
        _abilityBoardProgress.IsOn = _abilityBoardProgressText.Object.IsOn = viewModel.HasAbilityBoard;
        // Also keeps the division below from meeting a zero.
        if (viewModel.MaxPanelNum <= 0) return;
        viewModel.OpenPanelNum.Subscribe(count =>
        {
            _abilityBoardProgressGaugeView.Initialize(viewModel.MaxPanelNum);
            _abilityBoardProgressGaugeView.SetValue(count, 0);
            // Whole-number division rounds down: 1 of 3 gives 33, and 199 of 200 still 99.
            _abilityBoardProgressText.Text = AbilityBoardStrings.ProgressValue.Format(count * 100 / viewModel.MaxPanelNum);
        }).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}

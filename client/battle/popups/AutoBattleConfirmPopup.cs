/*
 * Lets the player choose how many times a stage is repeated, showing the cost in stamina and in
 * remaining plays. The view model takes the stage's cost and limits once, when it is built, but
 * follows the stamina live. The popup binds its buttons to AutoBattleCount, and a change of that
 * count or of the stamina leads to Refresh, which rewrites the figures and decides whether
 * starting or recovering is offered.
 */
using Kelm.Core.UI.Popup;
using Kelm.Core.UIParts.Checkbox;
using Kelm.Popup.MusicList;
using Kelm.Popup.RecoveryStamina;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Popup;
using Kelm.UseCase.PlayGuide;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UserStatus;
using Vintrel.Helpers;

namespace Kelm.Scene.Battle.Popup;

/// <summary>
/// Texts with {0} go through string.Format in the popup, so a changed text must keep its
/// placeholder.
/// </summary>
[MasterStringHolder]
public static class AutoBattleConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "オート周回";
    public static readonly MasterString ConsumeStaminaLabel = "APを消費してクエストをオート周回します。";
    public static readonly MasterString ConsumeTimesLabel = "残り回数を消費してクエストをオート周回します。";
    public static readonly MasterString ConsumeStaminaAndTimesLabel = "APと残り回数を消費してクエストをオート周回します。";
    public static readonly MasterString ButtonTextBattleStart = "出撃";
    public static readonly MasterString ButtonTextRecoverAp = "AP回復";
    public static readonly MasterString CurrentStamina = "/ {0}";
    public static readonly MasterString MusicNameLabelText = "楽曲：{0}";
    public static readonly MasterString TotalConsumeStaminaText = "{0:#,##0}";
    public static readonly MasterString TotalConsumeStaminaWithCampaignText = "<color=#2fc162>{0}";
    public static readonly MasterString TotalConsumeStaminaNotEnoughText = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString AutoBattleCountText = "{0:#,##0}";
    public static readonly MasterString QuestChallengeTimesText = "{0}";
}

/// <summary>How often a stage is repeated automatically, and what that costs.</summary>
public sealed class AutoBattleConfirmPopup : YesNoPopupContentBase<AutoBattleConfirmPopup, AutoBattleConfirmPopupViewModel>
{
    readonly RichLabel _consumeLabelText = null!, _autoBattleCountText = null!, _totalConsumeActionPointText = null!, _currentActionPointText = null!;
    readonly ButtonView _minButton = null!, _minusButton = null!, _plusButton = null!, _maxButton = null!;
    readonly ButtonView _musicListButton = null!;
    readonly RichLabel _musicListButtonText = null!;
    readonly SceneObject _stopWhenEventBossAppearCheckboxRoot = null!;
    readonly CheckboxView _stopWhenEventBossAppearCheckboxView = null!;
    readonly SceneObject _apView = null!, _questRemainTimesView = null!;
    readonly RichLabel _questChallengeTimesRemainBeforeText = null!, _questChallengeTimesRemainAfterText = null!;
    [Live] AutoBattleConfirmPopupViewModel _viewModel = null!;
    [Live] ButtonView _startButton = null!, _recoverButton = null!;

    public override async Task InitializeAsync(AutoBattleConfirmPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(AutoBattleConfirmPopupStrings.PopupTitle);
        // The remaining plays are read once by the view model, so a popup left open over the
        // change of day would show and limit by old numbers.
        if (viewModel.HasTimesQuest) PopupFrame.AddCloseTask(NewDay.WaitAsync(DestroyToken)); // the stage has its plays again
        _apView.IsOn = viewModel.HasStaminaQuest;
        _questRemainTimesView.IsOn = viewModel.HasTimesQuest;
        _consumeLabelText.Text = viewModel.GetConsumeLabelText();

        var count = viewModel.AutoBattleCount;
        _minButton.OnClick().Subscribe(_ => count.Set(1)).RegisterTo(DestroyToken);
        // The upper bound is MaxCount, which ignores stamina. The player may therefore go beyond
        // what he can pay, and Refresh then offers recovery in place of the start.
        count.ChooseWith(_minusButton, _plusButton, 1, viewModel.MaxCount, DestroyToken);
        // Read at the click and not beforehand, so it counts stamina that was recovered while the
        // popup was open.
        _maxButton.OnClick().Subscribe(_ => count.Set(viewModel.MaxCountWithEnoughStamina)).RegisterTo(DestroyToken);
        _musicListButton.OnClick().Subscribe(_ => ChooseMusicAsync().Forget()).RegisterTo(DestroyToken);
        _musicListButtonText.Text = GetMusicListButtonText();

        _stopWhenEventBossAppearCheckboxRoot.IsOn = viewModel.ShowStopWhenEventBossAppearCheckbox;
        // The view model's flag starts as false and is fed from the checkbox. On a stage without
        // the checkbox nothing here changes it.
        if (viewModel.ShowStopWhenEventBossAppearCheckbox)
        {
            _stopWhenEventBossAppearCheckboxView.SetChecked(true);
            _stopWhenEventBossAppearCheckboxView.IsChecked.Subscribe(viewModel.StopWhenEventBossAppear.Set).RegisterTo(DestroyToken);
        }

        await AddButtonAsync(PopupButtonData.Close);
        _startButton = (await AddButtonAsync(PopupButtonData.Decision(AutoBattleConfirmPopupStrings.ButtonTextBattleStart), YesTaskId)).ButtonView;
        // Has another task id than the start button, so pressing it is not taken for the yes. Its
        // own subscription opens the recovery popup.
        _recoverButton = (await AddButtonAsync(PopupButtonData.Decision(AutoBattleConfirmPopupStrings.ButtonTextRecoverAp), ButtonTaskIdOverride)).ButtonView;
        _recoverButton.OnClick().Subscribe(static _ => RecoveryStaminaPopupHelper.ShowRecoveryStaminaPopup(false)).RegisterTo(DestroyToken);
        // Refresh is reached only through these two subscriptions and touches both buttons, so
        // they must be added before this point.
        count.Subscribe(_ => Refresh()).RegisterTo(DestroyToken);
        viewModel.CurrentStamina.Subscribe(_ => Refresh()).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// Reads the saved option afresh at each call, which is why it can simply be called again after
    /// the music list has closed.
    /// </summary>
    public static string GetMusicListButtonText() =>
        string.Format(AutoBattleConfirmPopupStrings.MusicNameLabelText,
            EnumHelper.GetName(AutoBattleConfirmPopupViewModel.AutoBattleOptionSaveData.PlayerType));

    async Task ChooseMusicAsync()
    {
        await MusicListPopup.ShowAsync(new());
        // The popup may have been destroyed while the music list was open, and its label with it.
        if (this) _musicListButtonText.Text = GetMusicListButtonText();
    }

    void Refresh()
    {
        var count = _viewModel.AutoBattleCount.Value;
        // A stage without a play limit counts as having plays. When stamina suffices but no plays
        // remain, neither the start nor the recover button is shown.
        var (isEnough, hasPlays) = (_viewModel.IsEnoughStamina, !_viewModel.HasTimesQuest || _viewModel.QuestChallengeTimesRemain > 0);
        _startButton.Object.IsOn = isEnough && hasPlays;
        _recoverButton.Object.IsOn = !isEnough;
        if (_viewModel.HasTimesQuest)
        {
            var rest = _viewModel.QuestChallengeTimesRemain;
            _questChallengeTimesRemainBeforeText.Text = string.Format(AutoBattleConfirmPopupStrings.QuestChallengeTimesText, rest);
            // The numbers are unsigned, so a plain subtraction would wrap round: 3 remaining plays
            // and a count of 5 must give 0, not a huge number.
            _questChallengeTimesRemainAfterText.Text = string.Format(AutoBattleConfirmPopupStrings.QuestChallengeTimesText, rest > count ? rest - count : 0);
        }
        if (_viewModel.HasStaminaQuest)
        {
            _currentActionPointText.Text = string.Format(AutoBattleConfirmPopupStrings.CurrentStamina, _viewModel.CurrentStamina.Value?.Current ?? 0);
            // Lack of stamina goes before the campaign: a reduced price that can't be paid is
            // still shown in the warning colour.
            _totalConsumeActionPointText.Text = string.Format(
                !isEnough ? AutoBattleConfirmPopupStrings.TotalConsumeStaminaNotEnoughText
                : _viewModel.HasCampaign ? AutoBattleConfirmPopupStrings.TotalConsumeStaminaWithCampaignText
                : AutoBattleConfirmPopupStrings.TotalConsumeStaminaText,
                count * _viewModel.ConsumeStamina);
        }
        _autoBattleCountText.Text = string.Format(AutoBattleConfirmPopupStrings.AutoBattleCountText, count);
    }
}

public sealed class AutoBattleConfirmPopupViewModel
{
    const uint MaxLoops = 999;

    readonly bool _isPlayingPlayGuide = PlayGuideUseCaseFactory.Create().IsPlaying;

    public AutoBattleConfirmPopupViewModel(IQuestStageMaster questStageMaster)
    {
        ConsumeStamina = questStageMaster.GetNeedStaminaWithCampaign();
        // A campaign is recognised by its effect: the stage counts as having one when today's cost
        // differs from the normal cost.
        HasCampaign = ConsumeStamina != questStageMaster.NeedStamina;
        CurrentStamina = UserStatusUseCaseFactory.Create().Get().Stamina;
        var data = QuestStageDataUseCaseFactory.Create().Get(questStageMaster.ToQuestStageId())!;
        (QuestChallengeTimesRemain, QuestType) = (data.TimesRemain, data.QuestStageId.Type);
        ShowStopWhenEventBossAppearCheckbox = questStageMaster is EventQuestStageMaster { EventMaster.EventType: EventType.StoryEvent };
        // A TimesLimit of 0 means no limit, so the bound is 999. With a limit and 3 plays
        // remaining it is 3.
        MaxCount = data.TimesLimit != 0 ? Math.Min(MaxLoops, data.TimesRemain) : MaxLoops;
        // Must stay last: the proposal is computed from the stamina, the cost, the quest type and
        // the remaining plays assigned above.
        AutoBattleCount = new(MaxCountWithEnoughStamina);
    }

    public static AutoBattleOptionSaveData AutoBattleOptionSaveData => AutoBattleOptionSaveData.Instance;

    public uint MaxCount { get; }

    /// <summary>Of one battle, today.</summary>
    public uint ConsumeStamina { get; }
    public ReadOnlyReactiveValue<Stamina?> CurrentStamina { get; }
    public uint QuestChallengeTimesRemain { get; }
    public QuestStageType QuestType { get; }
    public ReactiveValue<uint> AutoBattleCount { get; }
    public bool ShowStopWhenEventBossAppearCheckbox { get; }
    public ReactiveValue<bool> StopWhenEventBossAppear { get; } = new();
    public bool HasCampaign { get; }

    public bool HasStaminaQuest => ConsumeStamina != 0;

    /// <summary>The stage can be played only so often.</summary>
    public bool HasTimesQuest => QuestType is QuestStageType.Area or QuestStageType.Material;
    /// <summary>
    /// Widened to ulong before multiplying, so that a large product can't wrap round and look
    /// affordable. At a cost of 10 and a count of 5, a stamina of 50 is enough and 49 is not.
    /// </summary>
    public bool IsEnoughStamina => Stamina >= (ulong)ConsumeStamina * AutoBattleCount.Value;

    /// <summary>What the popup proposes.</summary>
    public uint MaxCountWithEnoughStamina
    {
        get
        {
            // While a play guide is running, one battle is proposed whatever the stamina.
            if (_isPlayingPlayGuide) return 1;
            // Stamina 95 at a cost of 20 gives 4, and 3 if only 3 plays remain. Stamina 10 gives
            // 1, not 0, so the count stays valid and IsEnoughStamina reports the lack. A cost of 0
            // is caught before the division.
            var byStamina = Stamina < ConsumeStamina ? 1 : ConsumeStamina == 0 ? MaxLoops : Stamina / ConsumeStamina;
            return HasTimesQuest ? Math.Min(Math.Max(1, QuestChallengeTimesRemain), byStamina) : byStamina;
        }
    }

    /// <summary>
    /// Counts as 0 while there is no stamina value.
    /// </summary>
    uint Stamina => CurrentStamina.Value?.Current ?? 0;

    /// <summary>
    /// The play limit is tested first. A limited stage then names stamina as well only if it costs
    /// any.
    /// </summary>
    public MasterString GetConsumeLabelText() =>
        !HasTimesQuest ? AutoBattleConfirmPopupStrings.ConsumeStaminaLabel
        : HasStaminaQuest ? AutoBattleConfirmPopupStrings.ConsumeStaminaAndTimesLabel
        : AutoBattleConfirmPopupStrings.ConsumeTimesLabel;
}

/*
 * Shows the rewards collected during an automatic battle on one tab and the battle and sound
 * settings on another. InitializeAsync fills both and adds the buttons, and the tab subscription
 * then decides which of them are visible. The popup applies neither the ending nor the retiring
 * itself: it returns a PopupResult, and the caller acts on it.
 */
using Kelm.Core.UI.Popup;
using Kelm.UIParts.Button;
using Kelm.UIParts.Option;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.GameOption;

namespace Kelm.Scene.Battle.Popup;

[MasterStringHolder]
public static class AutoBattleOptionPopupStrings
{
    public static readonly MasterString ButtonTextContinue = "周回を続ける";
    public static readonly MasterString ButtonTextEndLoop = "周回終了";
    public static readonly MasterString ButtonTextRetire = "リタイア";
    public static readonly MasterString PopupTitle = "報酬確認";
    public static readonly MasterString PopupTitleOption = "オプション";
}

/// <summary>The pause of an automatic battle: what it has brought so far, and the options.</summary>
public sealed class AutoBattleOptionPopup : DefaultPopupContentBase<AutoBattleOptionPopup, AutoBattleOptionPopupViewModel, AutoBattleOptionPopup.PopupResult>
{
    /// <summary>
    /// Given to each reward entry as the largest number to show.
    /// </summary>
    const uint MaxShownNum = 99999;

    readonly RewardInfoListViewVertical _rewardView = null!;
    readonly GameOptionBattleSettingView _battleSettingView = null!;
    readonly GameOptionSoundSettingView _soundSettingView = null!;
    readonly TabButtonListView _tabButtonListView = null!;

    /// <summary>
    /// The values serve as the buttons' task ids and are cast back in HandleResultAsync, so they
    /// must stay distinct.
    /// </summary>
    public enum PopupResult { Close = -1, EndAutoBattle = 0, Retire = 1, SaveOption = 2 }

    /// <summary>
    /// The values are compared with the tab index, so they must follow the order of the tabs.
    /// </summary>
    public enum ShowViewType { Reward = 0, Option = 1 }

    public override async Task InitializeAsync(AutoBattleOptionPopupViewModel viewModel)
    {
        _rewardView.Initialize(Unit.Default);
        _rewardView.SetList([.. viewModel.TotalRewardResults.Select(static result => new RewardInfoViewModel(result.Reward) { MaxShowNum = MaxShownNum })]);
        await _battleSettingView.InitializeAsync(viewModel.BattleSettings);
        await _soundSettingView.InitializeAsync(viewModel.SoundSettings);

        await AddButtonAsync(PopupButtonData.Close, (int)PopupResult.Close);
        var save = await AddButtonAsync(PopupButtonData.Yes, (int)PopupResult.SaveOption);
        // Both captions return EndAutoBattle. The result therefore means a switch: the caller must
        // know from its own state whether the run is to end or to go on.
        var end = await AddButtonAsync(
            PopupButtonData.Decision(viewModel.IsWaitingLoopBreak ? AutoBattleOptionPopupStrings.ButtonTextContinue
                : AutoBattleOptionPopupStrings.ButtonTextEndLoop),
            (int)PopupResult.EndAutoBattle);
        var retire = await AddButtonAsync(PopupButtonData.Decision(AutoBattleOptionPopupStrings.ButtonTextRetire), (int)PopupResult.Retire);
        retire.IsMain = false;
        // Subscribed after the buttons have been added, because the handler switches all three.
        // Saving belongs to the option tab, the other two to the rewards, and in the last battle
        // there is no run left to end.
        _tabButtonListView.TabIndex.Subscribe(index =>
        {
            var isOption = index == (int)ShowViewType.Option;
            (save.Object.IsOn, retire.Object.IsOn, end.Object.IsOn) = (isOption, !isOption, !isOption && !viewModel.IsFullCount);
            PopupFrame.SetTitle(index == (int)ShowViewType.Reward ? AutoBattleOptionPopupStrings.PopupTitle : AutoBattleOptionPopupStrings.PopupTitleOption);
        }).RegisterTo(DestroyToken);
    }

    public override Task<PopupResult> HandleResultAsync(int closeTaskId) => Task.FromResult((PopupResult)closeTaskId);
}

public sealed class AutoBattleOptionPopupViewModel
{
    /// <summary>Of the whole run so far.</summary>
    public IReadOnlyList<RewardResult> TotalRewardResults { get; set; } = [];

    /// <summary>The run ends after this battle anyway.</summary>
    public bool IsWaitingLoopBreak { get; set; }

    /// <summary>This is its last battle.</summary>
    public bool IsFullCount { get; set; }
    /// <summary>
    /// Both settings models go straight to their views in InitializeAsync, so whoever creates the
    /// view model must set them before showing the popup.
    /// </summary>
    public ReactiveBattleSettingsModel BattleSettings { get; set; } = null!;
    public ReactiveSoundSettingsModel SoundSettings { get; set; } = null!;
}

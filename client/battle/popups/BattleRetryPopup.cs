/*
 * Asks whether to play the same stage again and shows what that costs, either in AP or in
 * remaining plays. The view model works out the AP before and after from the user's status and the
 * stage's campaign cost. InitializeAsync first decides which of the two costs to show; that choice
 * then governs the texts and whether the last button is yes, recover plays or recover AP.
 */
using Kelm.Core.UI.Popup;
using Kelm.Popup.RecoveryQuestCountPopup;
using Kelm.Popup.RecoveryStamina;
using Kelm.Presentation;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.Battle.Popup;

[MasterStringHolder]
public static class BattleRetryStrings
{
    public static readonly MasterString Title = "再戦確認";
    /// <summary>
    /// This and the next two dress the AP that would be left: plain, in one colour when a campaign
    /// changes the cost, in another when it is not enough. Lack of AP is tested first and wins over
    /// the campaign.
    /// </summary>
    public static readonly MasterString ConsumeApEnough = "{0}";
    public static readonly MasterString ConsumeApEnoughWithCampaign = "<color=#2fc162>{0}";
    public static readonly MasterString ConsumeApNotEnough = "<color=#da2963>{0}";
    public static readonly MasterString CurrentApValue = "{0}";
    public static readonly MasterString ButtonTextRecoverAp = "AP回復";
    public static readonly MasterString PopupTextAp = "APを消費して同じパーティで出撃しますか？";
    public static readonly MasterString PopupTextCountPossible = "残り回数を消費して同じパーティで出撃しますか？";
    public static readonly MasterString PopupTextCountImpossible = "残り回数がないため再戦できません。";
    public static readonly MasterString ButtonTextRecoverCount = "回数回復";
    public static readonly MasterString QuestTimesRemainNotEnough = "<color=#da2963>{0}";
}

/// <summary>Once more, with the same unit.</summary>
public sealed class BattleRetryPopup : YesNoPopupContentBase<BattleRetryPopup, BattleRetryPopupViewModel>
{
    readonly RichLabel _currentApText = null!, _afterApText = null!, _popupText = null!, _beforeCountText = null!, _afterCountText = null!;
    readonly SceneObject _apView = null!, _countView = null!, _beforeAfterArrow = null!;

    public override async Task InitializeAsync(BattleRetryPopupViewModel viewModel)
    {
        // A stage without a recovery view model counts as having no plays left.
        var plays = viewModel.RecoveryCountViewModel?.TimesRemainCount ?? 0;
        // True shows plays, false shows AP. Material with 2 plays and enough AP shows plays; with
        // too little AP it shows AP, so that recovery can be offered; with 0 plays it shows plays
        // whatever the AP. Area shows plays only once they are gone, and other types never do.
        var isCounted = viewModel.QuestType switch
        {
            QuestStageType.Material => plays == 0 || viewModel.IsEnoughStamina, // who lacks AP is offered more of it, as elsewhere
            QuestStageType.Area => plays == 0,
            _ => false,
        };
        PopupFrame.SetTitle(BattleRetryStrings.Title);
        // The popup closes by itself when the new day comes, since the numbers it shows would be
        // out of date. The token ends the wait along with the popup.
        PopupFrame.AddCloseTask(NewDay.WaitAsync(DestroyToken)); // the stage has its plays again
        (_apView.IsOn, _countView.IsOn) = (!isCounted, isCounted);
        if (isCounted)
        {
            _popupText.Text = plays > 0 ? BattleRetryStrings.PopupTextCountPossible : BattleRetryStrings.PopupTextCountImpossible;
            // With 3 plays the line reads 3, arrow, 2. With none there is nothing to subtract, so
            // arrow and second number are hidden and only a coloured 0 remains.
            _beforeAfterArrow.IsOn = _afterCountText.Object.IsOn = plays > 0;
            _beforeCountText.Text = plays > 0 ? plays.ToString() : string.Format(BattleRetryStrings.QuestTimesRemainNotEnough, 0);
            if (plays > 0) _afterCountText.Text = (plays - 1).ToString();
        }
        else
        {
            _popupText.Text = BattleRetryStrings.PopupTextAp;
            _currentApText.Text = string.Format(BattleRetryStrings.CurrentApValue, viewModel.CurrentStamina);
            _afterApText.Text = string.Format(
                !viewModel.IsEnoughStamina ? BattleRetryStrings.ConsumeApNotEnough : viewModel.HasCampaign ? BattleRetryStrings.ConsumeApEnoughWithCampaign
                    : BattleRetryStrings.ConsumeApEnough,
                viewModel.AfterStamina);
        }

        await AddButtonAsync(PopupButtonData.Cancel);
        // Yes appears only when the cost can be met. Plays need no further look at AP here: the
        // choice above shows plays above zero only for Material with enough AP.
        if (isCounted ? plays > 0 : viewModel.IsEnoughStamina) await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
        else if (isCounted)
        {
            var recover = await AddButtonAsync(PopupButtonData.Decision(BattleRetryStrings.ButtonTextRecoverCount));
            if (viewModel.RecoveryCountViewModel is { } offer)
                recover.ButtonView.OnClick().Subscribe(_ => RecoveryQuestCountPopup.ShowAsync(offer).Forget()).RegisterTo(DestroyToken);
        }
        else
        {
            var recover = await AddButtonAsync(PopupButtonData.Decision(BattleRetryStrings.ButtonTextRecoverAp));
            recover.ButtonView.OnClick().Subscribe(static _ => RecoveryStaminaPopupHelper.ShowRecoveryStaminaPopup(false)).RegisterTo(DestroyToken);
        }
    }
}

/// <param name="recoveryCountViewModel">Only stages whose plays are counted have one.</param>
public sealed class BattleRetryPopupViewModel(IQuestStageMaster stageMaster, RecoveryQuestCountPopupViewModel? recoveryCountViewModel)
{
    public ReactiveUserStatusModel UserStatus { get; } = UserStatusUseCaseFactory.Create().Get();
    /// <summary>
    /// Fixed when the view model is made, while the stamina below is read anew from the user's
    /// status each time.
    /// </summary>
    public uint NeedStaminaWithCampaign { get; } = stageMaster.GetNeedStaminaWithCampaign();
    public bool HasCampaign => stageMaster.NeedStamina != NeedStaminaWithCampaign;
    public RecoveryQuestCountPopupViewModel? RecoveryCountViewModel => recoveryCountViewModel;
    public QuestStageType QuestType { get; } = stageMaster.ToQuestStageType();

    public uint CurrentStamina => UserStatus.Stamina.Value?.Current ?? 0;
    /// <summary>
    /// Both are cast before the subtraction, because unsigned numbers would wrap: 5 AP against a
    /// cost of 8 must give -3 for the test below and for the text, not a huge number.
    /// </summary>
    public int AfterStamina => (int)CurrentStamina - (int)NeedStaminaWithCampaign;
    /// <summary>
    /// Exactly nothing left is still enough.
    /// </summary>
    public bool IsEnoughStamina => AfterStamina >= 0;
    public bool IsEnoughRetryCount => recoveryCountViewModel?.TimesRemainCount > 0;
}

/*
 * Carries the unit from the start button into battle. StartBattleAsync checks the unit with
 * MayStartAsync, puts the open questions with AskAsync, then saves, plays voice and sound and
 * loads the quest. MayStartAsync takes the event checks first, then FindFault, then stamina;
 * AskAsync covers the tension item, auto battle and low power. A refusal or a no in either of them
 * returns before the unit is saved or the quest loaded. Mock battles take the same path after a
 * question of their own.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Popup.DungeonRecoverHpPopup;
using Kelm.Popup.RecoveryStamina;
using Kelm.Popup.TensionItemConsume;
using Kelm.Presentation;
using Kelm.Scene.AutoBattle.Model;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.Boot;
using Kelm.Scene.DungeonEvent;
using Kelm.Scene.QuestMain;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Event;
using Vintrel.Input;

namespace Kelm.Scene.UnitEditPopup;

public sealed partial class UnitEditPopupPresenter
{
    /// <summary>Between the last question and the curtain.</summary>
    const float PauseAfterQuestion = 0.3f;

    /// <summary>Asks everything that must be asked before a battle, and leads into it. Whoever is refused stays here.</summary>
    async Task StartBattleAsync(bool isMockBattle)
    {
        if (_logic.StageInfo is not { } stage) return;
        var unit = _logic.CurrentUnit;
        if (!await MayStartAsync(unit, stage, isMockBattle)) return;
        // The pattern fails on null, which is AskAsync's word for a no. A unit with nothing to ask
        // about gives (false, null) and passes.
        if (await AskAsync(unit, stage, isMockBattle) is not var (hasAsked, autoBattle)) return;
        await StorageShortagePopup.ShowAsync(0);

        // Input is shut off after the questions, since the popups need it, and stays shut until
        // this method returns.
        using var hold = InputBlockController.BlockWithUsing();
        // If the save throws, nothing below runs and no battle is loaded.
        await _logic.SaveIfChangedAsync();
        if (hasAsked) await Wait.Seconds(PauseAfterQuestion);
        // Frames may be empty, so the first one with a main card speaks: with frame 0 empty and
        // frame 1 filled, it is frame 1.
        if (Array.Find(unit.FrameList, static frame => frame.MainCardMaster != null) is { } first)
            SystemVoiceHelper.Play(SystemVoiceTiming.UnitEditToBattle, first.MainCardMaster!, default);
        SE.BattleStartButton.Play();
        // A battle module that is still loaded is unloaded, and waited for, before the quest
        // begins to load.
        if (PresenterHelper.IsLoadedPresenter<BattlePresenter>())
            await PresenterLoader.UnloadModuleSceneAsync(PresenterHelper.GetLoadedPresenter<BattlePresenter>());
        QuestMainPresenter.LoadAsync(new()
        {
            QuestStageMaster = _model!.Master!,
            Unit = unit,
            ConsumeTensionUpItem = _logic.TensionUpItem.Value,
            AutoBattleSettings = autoBattle,
            IsMockBattle = isMockBattle,
        }).Forget();
    }

    /// <summary>If not, the player has learnt why.</summary>
    async Task<bool> MayStartAsync(EditUnitDataModel unit, UnitEditPopupStageInfoViewModel stage, bool isMockBattle)
    {
        // The event checks come before FindFault, so a player whose boss is over hears that rather
        // than a fault in the unit.
        if (unit.StrongBossEventInfo != null && !await CheckStrongBossStateAsync(unit, isMockBattle)) return false;
        if (unit.DungeonEventInfo != null && !await CheckDungeonStateAsync(unit)) return false;
        if (FindFault(unit, stage) is { } fault)
        {
            GlobalUIHelper.ShowCaution(fault);
            return false;
        }
        // Unknown stamina counts as 0. With a need of 10, 10 is enough and 9 opens the recovery
        // popup. That popup isn't waited for, so the player has to press start again afterwards.
        if ((_logic.UserStatusModel.Stamina.Value?.Current ?? 0) >= stage.NeedStaminaWithCampaign) return true;
        RecoveryStaminaPopupHelper.ShowRecoveryStaminaPopup(isShowGlobalMenu: true);
        return false;
    }

    /// <summary>Whether there was anything to ask, and how often the unit fights by itself. None: the player would rather not.</summary>
    async Task<(bool HasAsked, AutoBattleSettings? AutoBattle)?> AskAsync(
        EditUnitDataModel unit, UnitEditPopupStageInfoViewModel stage, bool isMockBattle)
    {
        var hasAsked = false;
        // A mock battle, or a unit type other than Own, skips this question even with an item
        // chosen.
        if (_logic.UnitType == UnitType.Own && !isMockBattle && _logic.TensionUpItem.Value is { } item)
        {
            if (!await TensionItemConsumePopup.ShowAsync(new(item))) return null;
            hasAsked = true;
        }
        AutoBattleSettings? autoBattle = null;
        if (_logic.IsAuto)
        {
            var viewModel = new AutoBattleConfirmPopupViewModel(_model!.Master!);
            if (!await AutoBattleConfirmPopup.ShowAsync(viewModel)) return null;
            autoBattle = new(viewModel.AutoBattleCount.Value, viewModel.StopWhenEventBossAppear.Value, viewModel.QuestType);
            hasAsked = true;
        }
        // Equal power passes without a question: 5,000 against 5,000 is silent, 4,999 asks.
        if (unit.FrameListTotalBattleValue < stage.RecommendPower)
        {
            var isSure = CommonPopup.ShowConfirmAsync(UnitEditPopupStrings.BattleStartCautionPopupTitle, UnitEditPopupStrings.BattleStartCautionPopupText);
            if (!await isSure) return null;
            hasAsked = true;
        }
        return (hasAsked, autoBattle);
    }

    /// <summary>The first thing that keeps the unit from this stage, in words.</summary>
    internal static string? FindFault(EditUnitDataModel unit, UnitEditPopupStageInfoViewModel stage)
    {
        // The order decides which text the player gets: a unit with a wrong King and a wrong
        // shield hears about the King. Emptiness goes first, so the limit checks below have frames
        // to look at.
        if (unit.IsNullOrEmptyFrameList()) return UnitEditPopupStrings.CautionIsNullOrEmptyFrameList;
        if (stage.LimitEditKing is { } king && !unit.CheckLimitedKing(king)) return UnitEditPopupStrings.CautionCheckLimitKing.Format(king.CharacterName);
        if (stage.LimitEditShield is { } shield && !unit.CheckLimitedShield(shield))
            return UnitEditPopupStrings.CautionCheckLimitShield.Format(shield.ShieldName);
        return stage.LimitEditAttribute != BattleAttribute.None && !unit.CheckLimitedAttribute(stage.LimitEditAttribute)
            ? UnitEditPopupStrings.CautionCheckUnitAttribute.Format(stage.LimitEditAttribute.GetAttributeColor())
            : null;
    }

    /// <summary>Whether the strong boss may be challenged now. If not, the player has learnt why.</summary>
    static async Task<bool> CheckStrongBossStateAsync(EditUnitDataModel unit, bool isMockBattle)
    {
        var info = unit.StrongBossEventInfo!;
        // The one refusal here that also leads away, to the event's own page, once the notice is
        // closed.
        if (info.IsChallengeFinished)
        {
            await CommonPopup.ShowNoticeAsync(UnitEditPopupStrings.StrongBossTimeOutAlert, UnitEditPopupStrings.StrongBossTimeOutAlertTitle);
            InnerLinkDefines.ToEventAsync(info.EventMaster.Id).Forget();
            return false;
        }
        // Frames without a main card are passed over. One used King is enough to refuse the unit,
        // in a mock battle too.
        if (Array.Exists(unit.FrameList, frame => frame.MainCard is { } card && info.IsAlreadyUsed(card.King.Id)))
        {
            GlobalUIHelper.ShowCaution(UnitEditPopupStrings.CautionIsAlreadyUsedInStrongBossBattle);
            return false;
        }
        // With no tries left, a mock battle or a challenge already under way still passes.
        if (isMockBattle || info.IsChallenging || info.RemainChallengeCount > 0) return true;
        await CommonPopup.ShowNoticeAsync(UnitEditPopupStrings.StrongBossBattleNoRemainChallengingCount);
        return false;
    }

    /// <summary>Whether nobody in the unit refuses. If somebody does, the player has learnt it.</summary>
    static Task<bool> CheckDungeonStateAsync(EditUnitDataModel unit)
    {
        var isRefused = unit.DungeonEventInfo!.HasDisableCharacter(unit);
        if (isRefused) GlobalUIHelper.ShowCaution(UnitEditPopupStrings.CautionIsAlreadyUsedInDungeonBattle);
        return Task.FromResult(!isRefused);
    }

    async Task StartMockBattleAsync()
    {
        var start = PopupButtonData.Decision(UnitEditPopupStrings.MockBattleStartButtonText);
        if (await CommonPopup.ShowConfirmAsync(UnitEditPopupStrings.MockBattleStartTitleText, UnitEditPopupStrings.MockBattleStartNotice, start))
            StartBattleAsync(isMockBattle: true).Forget();
    }

    async Task RecoverHpAsync()
    {
        // Without a dungeon the popup doesn't open. No answer and an empty choice of Kings both
        // end here, so no recovery is sent.
        if (_logic.DungeonDataModel is not { } dungeon || await DungeonRecoverHpPopup.ShowAsync(_logic.CurrentUnit) is not { Length: > 0 } kingIds) return;
        await DungeonEventUseCaseFactory.Create(dungeon).RecoverHpAsync(kingIds); // the view follows the party's new state
    }

    Task ShowUnavailablePopup() => DungeonOfferings.ShowAsync(_logic.DungeonDataModel!);
}

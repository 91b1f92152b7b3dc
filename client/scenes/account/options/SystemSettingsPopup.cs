/*
 * Gathers the sound, battle, text and notification settings in one popup. InitializeAsync creates
 * one use case, hands each view its model from it, and ties Cancel to Revert and Yes to Apply. The
 * views write into those models while the player changes things, so the buttons only decide what
 * becomes of the changes.
 */
using Kelm.UIParts.Option;
using Kelm.UIParts.Popup;
using Kelm.UseCase.GameOption;

namespace Kelm.Popup.SystemSettingsPopup;

[MasterStringHolder]
public static class SystemSettingsPopupStrings
{
    public static readonly MasterString PopupTitle = "システム設定";
}

/// <summary>All of the player's options. They count at once; OK keeps them, Cancel takes them back, a tap beside the popup does neither.</summary>
public sealed class SystemSettingsPopup : DefaultPopupContentBase<SystemSettingsPopup, Unit>
{
    readonly GameOptionSoundSettingView _soundSettingView = null!;
    readonly GameOptionBattleSettingView _battleView = null!;
    readonly GameOptionTextSettingView _textSettingView = null!;
    readonly GameOptionNotificationSettingView _notificationSettingView = null!;
    [Live] IGameOptionUseCase _useCase = null!;

    public override async Task InitializeAsync(Unit viewModel)
    {
        PopupFrame.SetTitle(SystemSettingsPopupStrings.PopupTitle);
        // Views and buttons must share this one instance, or Revert and Apply would act on models
        // that nobody changed.
        _useCase = GameOptionUseCaseFactory.Create();
        await _soundSettingView.InitializeAsync(_useCase.SoundSettings);
        await _battleView.InitializeAsync(_useCase.BattleSettings);
        await _textSettingView.InitializeAsync(_useCase.ADVSettings);
        await _notificationSettingView.InitializeAsync(_useCase.NotificationSettings);
        await AddButtonAsync(PopupButtonData.Cancel, onHideAction: _useCase.Revert);
        await AddButtonAsync(PopupButtonData.Yes, onHideAction: _useCase.Apply);
    }
}

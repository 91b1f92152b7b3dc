/*
 * Shows sound and text options in a popup and settles them when it closes. InitializeAsync makes
 * one use case and hands its settings to both views, so Apply or Revert in HandleResultAsync
 * covers both; it must therefore run first.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Option;
using Kelm.UIParts.Popup;
using Kelm.UseCase.GameOption;

namespace Kelm.Popup.ADVOption;

[MasterStringHolder]
public static class ADVOptionPopupStrings
{
    public static readonly MasterString PopupTitle = "設定";
}

/// <summary>The options that matter while a story is read. They count at once; only OK keeps them.</summary>
public sealed class ADVOptionPopup : DefaultPopupContentBase<ADVOptionPopup, Unit>
{
    const int ConfirmTaskID = 1;

    readonly TabButtonListView _tabButtonListView = null!;
    readonly GameOptionSoundSettingView _soundSettingView = null!;
    readonly GameOptionTextSettingView _textSettingView = null!;
    [Live] IGameOptionUseCase _useCase = null!;

    public override async Task InitializeAsync(Unit viewModel)
    {
        PopupFrame.SetTitle(ADVOptionPopupStrings.PopupTitle);
        _useCase = GameOptionUseCaseFactory.Create();
        _tabButtonListView.TabIndex.Set(0);
        await _soundSettingView.InitializeAsync(_useCase.SoundSettings);
        await _textSettingView.InitializeAsync(_useCase.ADVSettings);
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, ConfirmTaskID);
    }

    public override Task<int> HandleResultAsync(int closeTaskId)
    {
        // The Yes button was added with this id; a close that brings any other id undoes the
        // changes.
        if (closeTaskId == ConfirmTaskID) _useCase.Apply();
        else _useCase.Revert();
        return base.HandleResultAsync(closeTaskId);
    }
}

/*
 * Fills the title screen from a view model and offers the tap on it as a stream, which
 * TitlePresenter turns into a login. The menu button is handled here alone and opens its popup
 * without the presenter.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup.TitleMenu;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Title;

public sealed class TitleSceneView : Component
{
    readonly Image _titleImage = null!;
    readonly ButtonView _tapStart = null!;
    readonly ButtonView _menuButton = null!;
    readonly RichLabel _versionText = null!;
    readonly RichLabel _userIdText = null!;

    public Observable<Unit> OnTapStart => _tapStart.OnClick(SE.TitleStart);

    public async Task InitializeAsync(TitleSceneViewModel viewModel)
    {
        // Without a path the image is left as it is. The texts and the menu button wait until the
        // picture is loaded.
        if (viewModel.TitleImageAssetPath) await _titleImage.AssetLoadAndSetSpriteAsync(viewModel.TitleImageAssetPath);
        _versionText.Text = TitleStrings.VersionText.Format(Device.AppVersion);
        _userIdText.Text = TitleStrings.UserIdText.Format(string.IsNullOrEmpty(viewModel.UserId) ? "-" : viewModel.UserId);
        _menuButton.OnClick(SE.Default).Subscribe(static _ => TitleMenuPopup.ShowAsync(new()).Forget()).RegisterTo(DestroyToken);
    }
}

[MasterStringHolder]
public static class TitleStrings
{
    public static readonly MasterString VersionText = "Ver.{0}";
    public static readonly MasterString UserIdText = "ID：{0}";
}

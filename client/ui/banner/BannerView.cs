using Kelm.Core.AssetLoader;
using Kelm.UIParts.Button;

namespace Framework.View.UIParts.Banner;

/// <summary>A banner's picture; a tap goes where it leads. Films are left to the screens that show them.</summary>
public sealed class BannerView : Component
{
    readonly ButtonView _buttonView = null!;
    readonly Image _image = null!;
    readonly SceneObject? _lettering;
    CompositeDisposable _disposable = [];

    public void UpdateView(BannerViewModel viewModel)
    {
        _disposable.Dispose();
        _disposable = [_buttonView.OnClick().Subscribe(_ => viewModel.Action())];
        if (viewModel.SpriteResource) _image.AssetLoadAndSetSprite(viewModel.SpriteResource).AddTo(_disposable);
        else _image.Sprite = null;
        if (_lettering == null) return;
        _lettering.IsOn = !string.IsNullOrEmpty(viewModel.BannerText);
        _lettering.GetComponentBelow<RichLabel>(inactiveToo: true)!.Text = viewModel.BannerText ?? "";
    }
}

/*
 * Fills the mission pass panel with its picture, term and caution, and passes taps on the buy
 * button to the view model's OnSelect. Initialize may be called again with another view model,
 * since it first lets go of what the last call had bound.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.Scene.Shop.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Shop.View;

/// <summary>The ticket of the season, in the show window.</summary>
public sealed class ShopMissionPassView : Component
{
    readonly Image _image = null!;
    readonly ButtonView _buyButtonView = null!;
    readonly RichLabel _termText = null!, _cautionText = null!;
    readonly CompositeDisposable _disposable = [];

    public void Initialize(ShopMissionPassViewModel viewModel)
    {
        // Clear leaves the container usable, where Dispose would not. Without it one tap would
        // also reach the previous view model.
        _disposable.Clear();
        _image.AssetLoadAndSetSprite(new(ProductItemHelper.PictureFolder + viewModel.ResourceName)).AddTo(_disposable);
        _buyButtonView.OnClick(SE.Select).Subscribe(_ => viewModel.OnSelect.OnNext(Unit.Default)).AddTo(_disposable);
        // A pass without an end shows no term at all.
        _termText.Text = TimeUtility.IsEndless(viewModel.EndAt) ? "" : ShopStrings.MissionPassTermText.Format(viewModel.EndAt);
        _cautionText.Text = ShopStrings.MissionPassCautionText;
    }

    public void EnableView(bool enable) => Object.IsOn = enable;

    protected override void OnDestroyed() => _disposable.Dispose();
}

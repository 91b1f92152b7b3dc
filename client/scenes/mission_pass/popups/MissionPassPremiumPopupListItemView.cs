/*
 * Fills one row with an offer's picture, featured reward, term and price, and passes a tap on to
 * OnPurchase together with the row's own view model. CanPurchase arrives already decided and
 * chooses between the button and the purchased mark. The popup initialises each row once; a second
 * call would add another click subscription beside the first, as both last until the row is
 * destroyed.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;

namespace Kelm.Popup.MissionPassPremiumPopup;

/// <summary>One grade of the pass.</summary>
public sealed class MissionPassPremiumPopupListItemView : Component
{
    const string Picture = "MissionPass/Pass/{0}";

    readonly Image _image = null!;
    readonly ButtonView _buttonView = null!;
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _termText = null!;
    readonly RichLabel _buttonText = null!;
    readonly SceneObject _purchasedView = null!;

    /// <summary>The player wants it.</summary>
    public Subject<MissionPassPremiumPopupListItemViewModel> OnPurchase { get; } = new();

    public async Task InitializeAsync(MissionPassPremiumPopupListItemViewModel viewModel)
    {
        var (offer, pass) = (viewModel.ShopMaster, viewModel.Master);
        // The picture is awaited before anything else, and the row is switched on only at the end,
        // so it appears complete.
        await _image.AssetLoadAndSetSpriteAsync(new(string.Format(Picture, offer.ResourceName)));
        _rewardIconView.UpdateView(new RewardData { RewardType = pass.PickUpRewardType, RewardId = pass.PickUpRewardId, RewardNum = 1 });
        // A pass without an end gets an empty term instead of a meaningless date.
        _termText.Text = TimeUtility.IsEndless(pass.EndAt) ? "" : MissionPassPremiumPopupStrings.TermText.Format(pass.EndAt);
        _buttonView.Object.IsOn = viewModel.CanPurchase;
        _purchasedView.IsOn = !viewModel.CanPurchase;
        _buttonText.Text = MissionPassPremiumPopupStrings.NeedButtonText.Format(offer.NeedCurrency);
        Object.IsOn = true;
        if (viewModel.CanPurchase) _buttonView.OnClick().Subscribe(_ => OnPurchase.OnNext(viewModel)).RegisterTo(DestroyToken);
    }
}

/*
 * Fills one tile of the result list with a card and, if the card brought a reward instead, with
 * that reward. InitializeAsync sets every part from the view model, and RewardData decides between
 * the two looks: null means a new card that stands still, anything else starts an endless blink
 * between card and reward.
 */
using Kelm.Utility.Extensions;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Card;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.Gacha.View;

/// <summary>A drawn card. One that the player had already takes turns with what he got for it.</summary>
public sealed class GachaResultCardListItemView : Component
{
    const float BlinkPause = 1;
    const float BlinkFade = 0.5f;

    readonly CardView _cardView = null!;
    readonly CanvasGroup _cardCanvasGroup = null!;
    readonly SceneObject _newImageObj = null!;
    readonly RewardInfoView _rewardInfoView = null!;
    readonly CanvasGroup _rewardCanvasGroup = null!;
    readonly Image _outerImage = null!;
    readonly Material? _normalOuterMaterial, _srOuterMaterial, _ssrOuterMaterial;
    readonly SceneObject[] _ssrViewArray = [];
    Tween? _sequence;

    public Task InitializeAsync(GachaResultCardListItemViewModel viewModel)
    {
        // Drives both the frame material and the top rarity decorations below.
        var rarity = viewModel.UserCardDataModel.Rarity;
        _cardView.UpdateView(new CardViewModel(viewModel.UserCardDataModel, CardImageMode.Default) { HideSceneChangeButtons = true });
        SetOuterImageMaterial(rarity);
        _newImageObj.IsOn = viewModel.RewardData == null;
        _rewardInfoView.Object.IsOn = viewModel.RewardData != null;
        foreach (var view in _ssrViewArray) view.IsOn = rarity.IsMaxRarity();
        // Leaves before the reward view is filled and the blink starts, since both need reward
        // data.
        if (viewModel.RewardData == null) return Task.CompletedTask;
        _rewardInfoView.UpdateView(new(viewModel.RewardData));
        BlinkingAnimation();
        return Task.CompletedTask;
    }

    /// <summary>
    /// ASR shares the SSR frame. A rarity outside these, such as None, keeps the material the image
    /// already has.
    /// </summary>
    public void SetOuterImageMaterial(CardRarity rarity) => _outerImage.Material = rarity switch
    {
        CardRarity.N or CardRarity.R => _normalOuterMaterial,
        CardRarity.SR => _srOuterMaterial,
        CardRarity.ASR or CardRarity.SSR => _ssrOuterMaterial,
        _ => _outerImage.Material,
    };

    public void BlinkingAnimation()
    {
        // Two sequences would pull at the same two alphas, so an earlier one is ended first.
        _sequence?.Kill();
        // The zero-length fades set the start: card visible, reward hidden. One round then takes 1
        // + 0.5 + 1 + 0.5 = 3 seconds and ends in that same state, so the repeat shows no jump. It
        // has no end of its own and stops when killed or when the tile is destroyed.
        _sequence = new Sequence()
            .Append(_cardCanvasGroup.FadeTo(1, 0)).Join(_rewardCanvasGroup.FadeTo(0, 0)).Pause(BlinkPause)
            .Append(_cardCanvasGroup.FadeTo(0, BlinkFade)).Join(_rewardCanvasGroup.FadeTo(1, BlinkFade)).Pause(BlinkPause)
            .Append(_cardCanvasGroup.FadeTo(1, BlinkFade)).Join(_rewardCanvasGroup.FadeTo(0, BlinkFade))
            .Repeat().KillOnDestroy(this);
    }
}

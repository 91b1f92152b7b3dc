/*
 * Shows the picture of a King who gave a bonus and, if there are several, cycles through them.
 * Show builds the view model and starts the animation, whose sequence asks the view model for the
 * next King after each fade. Initialize must run before OnShowAnimation, which reads the view
 * model.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.BattleResult.ViewModel;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The Kings whose quirks have raised a value, one after another.</summary>
public sealed class BattleResultBonusIconView : Component
{
    const float PopDuration = 1, HoldDuration = 3, FadeDuration = 0.5f;

    readonly Image _iconImage = null!, _backgroundImage = null!;
    readonly RichLabel _text = null!;

    /// <summary>What pops up.</summary>
    readonly UiRect _iconObject = null!;
    Tween? _sequence;
    BattleResultBonusIconViewModel _viewModel = null!;

    /// <summary>Without Kings the icon stays as it is.</summary>
    public void Show(uint[]? kingIds)
    {
        if (kingIds is not { Length: > 0 }) return;
        Initialize(new(kingIds));
        Object.IsOn = false;
        OnShowAnimation();
    }

    public void Initialize(BattleResultBonusIconViewModel viewModel)
    {
        _viewModel = viewModel;
        LoadPicture();
    }

    public void OnShowAnimation()
    {
        // Ends the earlier run first, so two sequences never move the same icon.
        _sequence?.Kill();
        var sequence = new Sequence().Call(() =>
        {
            // Starts flat, with no height, and the elastic tween then pulls it up to full size.
            _iconObject.LocalScale = new(1, 0, 1);
            _iconObject.Object.IsOn = true;
        }).Append(Tween.Between(0f, 1f, PopDuration, height => _iconObject.LocalScale = new(1, height, 1)).With(Ease.OutElastic));
        _sequence = sequence.LinkTo(Object);
        // A single King pops up once and stays; the hold, the fade and the repeat are for several.
        if (!_viewModel.IsMulti()) return;
        sequence.Pause(HoldDuration)
            .Append(_iconImage.FadeTo(0, FadeDuration).With(Ease.OutCubic))
            .Join(_backgroundImage.FadeTo(0, FadeDuration).With(Ease.OutCubic))
            .Join(_text.FadeTo(0, FadeDuration).With(Ease.OutCubic))
            .Call(() =>
            {
                // The King is changed after the fade, so the swap of pictures is not seen. One
                // round takes 1 + 3 + 0.5 = 4.5 seconds.
                _viewModel.SetNextKingImagePath();
                LoadPicture();
            })
            .Repeat();
    }

    void LoadPicture() => _iconImage.AssetLoadAndSetSprite(_viewModel.ImagePath);
}

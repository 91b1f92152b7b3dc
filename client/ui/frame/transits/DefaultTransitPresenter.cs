/*
 * Draws a random row of TransitionMaster while it loads, then covers the screen with clip 0 and
 * uncovers it with clip 1. In between, the old screen closes and the new one opens together,
 * without animation.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Extensions;

namespace Kelm.Presentation;

/// <summary>The curtain closes before a picture, with a word of one of the Kings.</summary>
public sealed class DefaultTransitPresenter : TransitPresenterBase
{
    readonly UiRect _left = null!;
    readonly UiRect _right = null!;
    readonly AnimationClipsPlayer _animationClips = null!;
    readonly Image _kingTransitionImage = null!;
    readonly SceneObject _underView = null!;
    readonly RichLabel _kingName = null!;
    readonly RichLabel _serifText = null!;

    protected override bool IsShut => _left.AnchoredPosition == default && _right.AnchoredPosition == default;

    public override async Task OnLoadAsync()
    {
        _kingTransitionImage.Object.IsOn = _underView.IsOn = false;
        // The database is checked first, so that the table isn't read before there is one. Without
        // a row, the picture and the words stay off.
        if (MasterDatabase.Current == null || TransitionMaster.Table.All.Random() is not { } picture) return;
        _kingTransitionImage.Object.IsOn = true;
        await _kingTransitionImage.AssetLoadAndSetSpriteAsync(new(picture.ImagePath));
        // A picture whose king is unknown or whose serif is empty is still shown, but without the
        // name and text.
        if (KingMaster.GetOrDefault(picture.KingId) is not { } king || string.IsNullOrEmpty(picture.Serif)) return;
        _underView.IsOn = true;
        _serifText.Text = picture.Serif;
        _kingName.Text = king.CharacterName;
    }

    public override Task OpenAsync() => _animationClips.PlayAsync(0, DestroyToken);
    public override Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync) => ProgressUnseenAsync(closeAsync, openAsync);
    protected override Task UncoverAsync() => _animationClips.PlayAsync(1, DestroyToken);
}

/*
 * Shows a branch panel's value, picture and animation, and follows the view model's State and
 * IsEnough. A state change picks picture, colour and clip together; a change of IsEnough alone
 * just swaps the clip of a panel that is neither open nor selected.
 */
using Kelm.Common.Animation;
using Kelm.SpriteTables;

namespace Kelm.AbilityBoard;

/// <summary>A panel that makes the card stronger.</summary>
public sealed class AbilityBoardBranchPanelView : AbilityBoardPanelViewBase
{
    readonly Image _image = null!, _animationImage = null!;
    readonly SceneObject _value = null!;
    readonly RichLabel _valueText = null!;
    readonly AnimationClipsPlayer _animationClipsPlayer = null!;
    readonly Color _lockedColor = Color.White;
    /// <summary>
    /// Whether the state handled last was Open. It tells a panel being opened now, which plays
    /// Release, from one that was open already and goes straight to Released.
    /// </summary>
    bool _isOpen;

    enum AnimationIndex { BeforeRelease, Release, Released, CanRelease, Selected }

    AnimationIndex ClosedClip => ViewModel.IsEnough.Value ? AnimationIndex.CanRelease : AnimationIndex.BeforeRelease;

    public override void Initialize(AbilityBoardPanelViewModel viewModel)
    {
        base.Initialize(viewModel);
        ShowValue(true);
        _valueText.Text = AbilityBoardStrings.PlusValue.Format(viewModel.CardPanel.Value);
        // Set before subscribing, so that a panel already open does not play its opening.
        _isOpen = viewModel.IsOpen;
        viewModel.State.Subscribe(UpdateStateAsync).RegisterTo(DestroyToken);
        viewModel.IsEnough.Changes.Where(_ => !viewModel.IsOpenOrSelected).Subscribe(_ => _animationClipsPlayer.Play((int)ClosedClip)).RegisterTo(DestroyToken);
    }

    public override void SetProgress() { }

    /// <summary>
    /// A value of 0 stays hidden at any zoom.
    /// </summary>
    public void ShowValue(bool isReadable) => _value.IsOn = isReadable && ViewModel.CardPanel.Value != 0;

    async Task UpdateStateAsync(PanelState state)
    {
        _image.Sprite = _animationImage.Sprite = AbilityBoardBranchPanelSpriteTable.Instance.GetPanelSprite(ViewModel.CardPanel, state);
        _image.Color = state == PanelState.Lock ? _lockedColor : Color.White;
        var clip = state switch
        {
            PanelState.Selected => AnimationIndex.Selected,
            PanelState.Open => _isOpen ? AnimationIndex.Released : AnimationIndex.Release,
            _ => ClosedClip,
        };
        // Must follow the choice of the clip, which needs the earlier value.
        _isOpen = state == PanelState.Open;
        await _animationClipsPlayer.PlayAsync((int)clip, DestroyToken);
        // The view may be destroyed during the wait, hence the check of the player.
        if (clip == AnimationIndex.Release && _animationClipsPlayer) _animationClipsPlayer.Play((int)AnimationIndex.Released);
    }
}

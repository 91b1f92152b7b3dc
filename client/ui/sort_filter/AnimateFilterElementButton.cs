/*
 * Adds motion to a filter button: OnCheck lets the base class show the new state, then plays the
 * clip for selecting or unselecting. An index left at -1 means that this direction has no motion.
 */
using Kelm.Common.Animation;

namespace Kelm.Common.Filter;

/// <summary>Moves when it is selected and when it is not any more.</summary>
public sealed class AnimateFilterElementButton : FilterElementButton
{
    const int InvalidAnimationIndex = -1;

    AnimationClipsPlayer? _animationClipsPlayer;
    int _selectingAnimationIndex = InvalidAnimationIndex;
    int _unselectingAnimationIndex = InvalidAnimationIndex;

    protected override void OnCheck(bool isSelect)
    {
        base.OnCheck(isSelect);
        var index = isSelect ? _selectingAnimationIndex : _unselectingAnimationIndex;
        if (index != InvalidAnimationIndex) _animationClipsPlayer.OrNull()?.Play(index);
    }
}

/*
 * Applies a sorting offset to the bound BattleCharacterSortingGroup for the length of a clip and
 * resets the group on leaving it.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Lifts a part of a figure before or behind the rest.</summary>
public sealed class BattleTimelineSortingGroupTrack : TimelineTrack
{
    protected override Type BoundType => typeof(BattleCharacterSortingGroup);
}

public sealed class BattleTimelineSortingGroupClip : BattleTimelineClip<BattleTimelineSortingGroupBehaviour>;

public sealed class BattleTimelineSortingGroupBehaviour : BattleTimelineBehaviour
{
    readonly int _offset;
    BattleCharacterSortingGroup? _trackBinding;

    protected override void OnFrame(EngineObject? bound, float time, float length)
    {
        // The offset is sent only on the frame that binds the group. Clearing the binding in
        // OnExit lets it be sent again at the next entry.
        if (_trackBinding == null && (_trackBinding = bound as BattleCharacterSortingGroup) != null) _trackBinding.UpdateOffsetValue(_offset);
    }

    protected override void OnExit()
    {
        if (_trackBinding) _trackBinding.ResetToDefault();
        _trackBinding = null;
    }
}

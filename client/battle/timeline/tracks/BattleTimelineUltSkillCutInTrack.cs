/*
 * Drives the bound cut-in view while a clip runs: the first frame that has a view initializes it
 * with the owner of the current timeline, each frame passes on the time, and leaving the clip
 * switches the view's object off.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Shows the card of the owner over the whole screen.</summary>
public sealed class BattleTimelineUltSkillCutInTrack : TimelineTrack
{
    protected override Type BoundType => typeof(BattleUltSkillCutInView);
}

public sealed class BattleTimelineUltSkillCutInClip : BattleTimelineClip<BattleTimelineUltSkillCutInBehaviour>;

public sealed class BattleTimelineUltSkillCutInBehaviour : BattleTimelineBehaviour
{
    readonly BattleUltSkillCutInType _type = BattleUltSkillCutInType.CutIn;
    BattleUltSkillCutInView? _trackBinding;

    protected override void OnFrame(EngineObject? bound, float time, float length)
    {
        if (_trackBinding == null)
        {
            if ((_trackBinding = bound as BattleUltSkillCutInView) == null) return;
            _trackBinding.Initialize(BattleTimelineParameter.Current.OwnerModel, _type);
        }
        if (_trackBinding) _trackBinding.ProcessFrame(time);
    }

    protected override void OnExit()
    {
        if (_trackBinding) _trackBinding.Object.IsOn = false;
        // Lets a later run of the clip bind and initialize the view again.
        _trackBinding = null;
    }
}

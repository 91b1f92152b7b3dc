namespace Kelm.Scene.Battle.Timeline;

/// <summary>What a clip of a battle's timeline does. Its fields are the settings of the clip.</summary>
public abstract class BattleTimelineBehaviour : TimelineBehaviour
{
    internal TimelineBehaviour Copy() => (TimelineBehaviour)MemberwiseClone();
}

/// <summary>A clip hands a fresh copy of its settings to each play.</summary>
public abstract class BattleTimelineClip<TBehaviour> : TimelineClip where TBehaviour : BattleTimelineBehaviour, new()
{
    readonly TBehaviour _behaviour = new();

    protected override TimelineBehaviour CreateBehaviour() => _behaviour.Copy();
}

/// <summary>When a clip looks up the place that it is counted from.</summary>
public enum PositionCalculationTiming { ClipStart = 0, Initialize = 1, EveryUpdate = 2 }

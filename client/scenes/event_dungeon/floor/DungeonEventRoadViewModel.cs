namespace Kelm.Scene.DungeonEvent;

public enum RoadState
{
    /// <summary>It leads nowhere any more.</summary>
    Pass = 0,
    Lock = 1,

    /// <summary>The party can take it now.</summary>
    Unlock = 2,

    /// <summary>The party has taken it.</summary>
    Open = 3,
}

/// <summary>The way from one panel to one of the next.</summary>
public sealed class DungeonEventRoadViewModel(DungeonEventPanelViewModel panel1, DungeonEventPanelViewModel panel2, bool isFinishedPlayTerm)
{
    public DungeonEventPanelViewModel Panel1 => panel1;
    public DungeonEventPanelViewModel Panel2 => panel2;

    public Observable<RoadState> State => panel1.State.Merge(panel2.State).Select(_ =>
        panel1.IsOpen && panel2.IsOpen ? RoadState.Open
        : panel1.IsPass || panel2.IsPass || isFinishedPlayTerm ? RoadState.Pass
        : panel1.IsLock || panel2.IsLock ? RoadState.Lock
        : RoadState.Unlock);
}

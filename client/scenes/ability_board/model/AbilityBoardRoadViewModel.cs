/*
 * Derives a road's state from its two ends. A change of either panel makes both be read again, so
 * the value that arrived is ignored.
 */
namespace Kelm.AbilityBoard;

public enum RoadState { Lock, Unlock, Open }

/// <summary>The way between two neighbouring panels.</summary>
public sealed class AbilityBoardRoadViewModel(AbilityBoardPanelViewModel panel1, AbilityBoardPanelViewModel panel2)
{
    public AbilityBoardPanelViewModel Panel1 { get; } = panel1;
    public AbilityBoardPanelViewModel Panel2 { get; } = panel2;

    /// <summary>
    /// With one end open or selected the road is Unlock, with both Open, with neither Lock.
    /// </summary>
    public Observable<RoadState> State => Panel1.State.Merge(Panel2.State).Select(_ => (Panel1.IsOpenOrSelected, Panel2.IsOpenOrSelected) switch
    {
        (true, true) => RoadState.Open,
        (false, false) => RoadState.Lock,
        _ => RoadState.Unlock,
    });
}

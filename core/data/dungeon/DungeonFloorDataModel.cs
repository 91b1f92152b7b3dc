namespace Kelm.DataModel.Dungeon;

/// <summary>The floor that the party is on.</summary>
public class DungeonFloorDataModel
{
    readonly DungeonPanelDataModel[] _panels;
    readonly ReactiveValue<DungeonPanelDataModel?> _currentPanel = new();

    public DungeonFloorDataModel(DungeonFloor floor)
    {
        var pattern = DungeonPanelPatternMaster.Get(floor.PanelPatternId);
        FloorNo = floor.FloorNo;
        Attribute = floor.FloorAttribute;
        MaxDepth = pattern.MaxDepth;
        BackgroundPath = string.Format(pattern.BackgroundPath, (int)floor.FloorAttribute);
        _panels = Array.ConvertAll(floor.Panels, x => new DungeonPanelDataModel(x, pattern.Panels.First(m => m.PanelId == x.PanelId)));
        _currentPanel.Set(CalcCurrentPanel());
        foreach (var panel in _panels) panel.IsReachedAsObservable.Changes.Subscribe(_ => _currentPanel.Set(CalcCurrentPanel()));
    }

    public uint FloorNo { get; }
    public BattleAttribute Attribute { get; }
    public string BackgroundPath { get; }

    /// <summary>How many steps deep the floor is, the first and the last included.</summary>
    public uint MaxDepth { get; }

    /// <summary>Where the party stands.</summary>
    public ReadOnlyReactiveValue<DungeonPanelDataModel?> CurrentPanel => _currentPanel;

    public DungeonPanelDataModel[] GetPanelsAll() => _panels;
    public DungeonPanelDataModel[] GetPanels(uint depth) => Array.FindAll(_panels, x => x.Depth == depth);
    public DungeonPanelDataModel? GetPanel(uint panelId) => Array.Find(_panels, x => x.PanelId == panelId);

    /// <summary>The deepest panel reached; the first of several.</summary>
    public DungeonPanelDataModel? CalcCurrentPanel() => _panels.Where(static x => x.IsReached).MaxBy(static x => x.Depth);
}

namespace Kelm.DataModel.Dungeon;

/// <summary>A panel of the floor: what the server says of it and where the layout puts it.</summary>
public class DungeonPanelDataModel(DungeonPanel data, DungeonPanelMaster master)
{
    public const uint StateReached = 1;

    readonly ReactiveValue<bool> _isReached = new(data.State == StateReached || master.Depth == 0);
    readonly ReactiveValue<bool> _isCurrentPanel = new();

    public DungeonPanelMaster Master => master;

    /// <summary>Something must still be done here before the party may move on.</summary>
    public bool IsActioning { get; set; }

    public bool IsReached => _isReached.Value;
    public ReadOnlyReactiveValue<bool> IsReachedAsObservable => _isReached;
    public ReadOnlyReactiveValue<bool> IsCurrentPanelAsObservable => _isCurrentPanel;

    public uint PanelId => master.PanelId;
    public int Depth => master.Depth;
    public int PositionY => master.PositionY;
    public uint[] NextPanelIds => master.NextPanelIds;

    public BattleAttribute Attribute => data.PanelAttribute;
    public DungeonPanelType CoverPanelType => data.CoverPanelType;
    public uint RecoverValue => data.RecoverValue;
    public uint NeedStamina => data.NeedStamina;
    public uint RecommendPower => data.RecommendPower;

    /// <summary>What the player sees: a covered panel shows its real type only once it is reached.</summary>
    public DungeonPanelType PanelType => IsReached || CoverPanelType == DungeonPanelType.None ? data.PanelType : CoverPanelType;

    /// <summary>Whether one may move from here to there.</summary>
    public bool IsNext(DungeonPanelDataModel target) => NextPanelIds.Contains(target.PanelId);

    public void SetReached() => _isReached.Set(true);
    public void SetActioning(bool value) => IsActioning = value;
    public void SetCurrentPanelFlag(bool value) => _isCurrentPanel.Set(value);
}

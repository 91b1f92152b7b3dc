using Kelm.DataModel.Dungeon;
using Kelm.UIParts.Icon.DungeonEventPanelIcon;

namespace Kelm.Scene.DungeonEvent;

public enum PanelState
{
    /// <summary>The party may go there now.</summary>
    CanSelect = 0,

    /// <summary>The party is there, and something waits to be done.</summary>
    Actioning = 1,

    /// <summary>The battle is over, but something else waits.</summary>
    BattleAfter = 2,
    Open = 3,

    /// <summary>Not yet.</summary>
    Lock = 4,

    /// <summary>Not any more.</summary>
    Pass = 5,
}

public sealed class DungeonEventPanelViewModel(DungeonPanelDataModel panelData, bool isFinishedPlayTerm)
{
    readonly ReactiveValue<PanelState> _state = new();
    readonly ReactiveValue<bool> _isHidden = new(), _isCurrent = new();

    public DungeonPanelDataModel PanelData => panelData;
    public uint PanelId => panelData.PanelId;
    public int PositionX => panelData.Depth;
    public int PositionY => panelData.PositionY;

    /// <summary>What the player knows of it.</summary>
    public DungeonPanelType PanelType => _isHidden.Value ? DungeonPanelType.Unknown : panelData.PanelType;

    /// <summary>None until it is first made.</summary>
    public DungeonEventPanelIconViewModel? PanelIconViewModel { get; private set; }

    /// <summary>Where the panel lies on the floor.</summary>
    public Vector3 LocalPosition { get; set; }

    public ReadOnlyReactiveValue<PanelState> State => _state;

    /// <summary>It lies in fog.</summary>
    public ReadOnlyReactiveValue<bool> IsHidden => _isHidden;
    public ReadOnlyReactiveValue<bool> IsCurrentPanel => _isCurrent;

    /// <summary>Whether the party has been there.</summary>
    public Observable<bool> IsReached => _state.Select(_ => IsOpen).DistinctUntilChanged();

    public bool IsOpen => _state.Value is PanelState.Actioning or PanelState.BattleAfter or PanelState.Open;
    public bool CanSelect => _state.Value == PanelState.CanSelect;
    public bool IsActioning => _state.Value == PanelState.Actioning;
    public bool IsBattleAfter => _state.Value == PanelState.BattleAfter;
    public bool IsLock => _state.Value == PanelState.Lock;
    public bool IsPass => _state.Value == PanelState.Pass;

    /// <summary>After the event nobody gets there any more.</summary>
    public bool IsForceHide => isFinishedPlayTerm && !IsOpen;

    public void SetState(PanelState state) => _state.Set(state);
    public void SetCurrent(bool isCurrent) => _isCurrent.Set(isCurrent);

    /// <summary>Way in, way out and everything large can be seen through any fog.</summary>
    public void SetHidden(bool isHidden) => _isHidden.Set(isHidden && !DungeonDebug.IsDisableHiddenPanel && panelData.PanelType is not
        (DungeonPanelType.Start or DungeonPanelType.End or DungeonPanelType.Battle3 or DungeonPanelType.Reward2 or DungeonPanelType.Recover));

    public void SetLocalPosition(Vector3 position) => LocalPosition = position;

    public void UpdateVignetteIconViewModel() => PanelIconViewModel = new(PanelType, isActioned: IsOpen && !IsActioning, isHide: IsPass);
}

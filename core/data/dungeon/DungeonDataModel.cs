namespace Kelm.DataModel.Dungeon;

/// <summary>All that the server reported of the party's way through a dungeon event.</summary>
public class DungeonDataModel(EventMaster eventMaster)
{
    readonly ReactiveValue<uint> _maxFloorNo = new();
    readonly ReactiveValue<DungeonFloorDataModel?> _floor = new();
    readonly ReactiveValue<DungeonPartyState?> _partyState = new();
    DungeonBuffDataModel[] _buffList = [];

    public EventMaster EventMaster => eventMaster;

    /// <summary>The highest floor reached in the event.</summary>
    public ReadOnlyReactiveValue<uint> MaxFloorNo => _maxFloorNo;

    /// <summary>Null until the event has loaded, like <see cref="PartyState"/>.</summary>
    public ReadOnlyReactiveValue<DungeonFloorDataModel?> Floor => _floor;
    public ReadOnlyReactiveValue<DungeonPartyState?> PartyState => _partyState;

    /// <summary>The quest that waits on the current panel, or null.</summary>
    public IQuestStageMaster? CurrentQuestStage { get; set; }

    public DungeonBuffDataModel[] BuffList => DungeonDebug.OverrideDungeonBuffs ?? _buffList;

    public void UpdateMaxFloorNo(uint maxFloorNo) => _maxFloorNo.Set(maxFloorNo);
    public void UpdateFloor(DungeonFloor floor) => _floor.Set(new(floor));

    /// <summary>Takes over the party's state. The floor must be there before.</summary>
    public void UpdatePartyState(DungeonPartyState? partyState)
    {
        if (partyState == null) return;
        if (Floor.Value is not { CurrentPanel.Value: { } panel } floor)
        {
            Log.Error("The dungeon's party stands on no panel; its new state is not taken over.");
            return;
        }
        panel.SetActioning(partyState.HasBattleOrQuestInfo);
        panel.SetCurrentPanelFlag(true);
        _partyState.Set(partyState);
        _buffList = Array.ConvertAll(partyState.BuffList ?? [], static x => new DungeonBuffDataModel(x));
        DungeonQuestStageMasterWrapper.Clear();
        CurrentQuestStage = DungeonQuestStageMasterWrapper.Register(
            EventMaster, partyState.CurrentQuestInfo, floor.FloorNo, panel.PanelType, panel.Attribute);
    }

    /// <summary>The buffs that work for a unit with these main cards. An empty frame is null.</summary>
    public List<DungeonBuffDataModel> GetActiveBuffList(UserCardDataModel?[] unitMainCards)
    {
        var active = BuffList.Where(x => x.IsMatchCondition(unitMainCards)).ToList();
        if (LoggerConfig.ShowVerboseLog)
            Log.Info(string.Join('\n', BuffList.Select(x => $"[{active.Contains(x)}]{x.Description}").Prepend($"ActiveBuffList:{unitMainCards.Length}")));
        return active;
    }
}

/// <summary>Switches for the developers.</summary>
public static class DungeonDebug
{
    /// <summary>After each battle every King's tension is reported as the lowest.</summary>
    public static bool IsInvariablyMinTension { get; set; }

    /// <summary>No panel is hidden.</summary>
    public static bool IsDisableHiddenPanel { get; set; }

    /// <summary>Stand in for the party's buffs.</summary>
    public static DungeonBuffDataModel[]? OverrideDungeonBuffs { get; set; }
}

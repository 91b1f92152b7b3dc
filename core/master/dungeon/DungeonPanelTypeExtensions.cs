/// <summary>
/// Groups the panel types and picks the text shown for them. GetPanelMessage covers a panel before
/// it is acted on. GetOpenedPanelMessage has texts of its own for rewards and happenings, uses the
/// group tests to show battles, recoveries and buffs as empty, and leaves the rest to
/// GetPanelMessage.
/// </summary>
public static class DungeonPanelTypeExtensions
{
    /// <summary>
    /// None has no case in either message switch, so both give the empty text for it.
    /// </summary>
    public static bool IsNone(this DungeonPanelType panelType) => panelType == DungeonPanelType.None;
    public static bool IsRecover(this DungeonPanelType panelType) => panelType == DungeonPanelType.Recover;
    public static bool IsBuff(this DungeonPanelType panelType) => panelType == DungeonPanelType.Buff;
    public static bool IsHappening(this DungeonPanelType panelType) => panelType == DungeonPanelType.Happening;
    /// <summary>
    /// The opened texts differ between the two rewards, so GetOpenedPanelMessage matches them one
    /// by one and not through this test. A further reward type would need its own cases there.
    /// </summary>
    public static bool IsReward(this DungeonPanelType panelType) => panelType is DungeonPanelType.Reward1 or DungeonPanelType.Reward2;

    /// <summary>
    /// GetOpenedPanelMessage relies on this list: Battle2 shows its battle text first and the empty
    /// panel's text afterwards. A battle type missing here would keep its first text once fought.
    /// </summary>
    public static bool IsBattle(this DungeonPanelType panelType) =>
        panelType is DungeonPanelType.Battle1 or DungeonPanelType.Battle2 or DungeonPanelType.Battle3 or DungeonPanelType.Battle4;

    /// <summary>What waits on the panel. A recovery has a place for its greatest per cent.</summary>
    public static MasterString GetPanelMessage(this DungeonPanelType panelType) => panelType switch
    {
        DungeonPanelType.Start => DungeonPanelTypeExtensionsStrings.StartPanel,
        DungeonPanelType.End => DungeonPanelTypeExtensionsStrings.EndPanel,
        DungeonPanelType.Battle1 => DungeonPanelTypeExtensionsStrings.Battle1Panel,
        DungeonPanelType.Battle2 => DungeonPanelTypeExtensionsStrings.Battle2Panel,
        DungeonPanelType.Battle3 => DungeonPanelTypeExtensionsStrings.Battle3Panel,
        DungeonPanelType.Battle4 => DungeonPanelTypeExtensionsStrings.Battle4Panel,
        DungeonPanelType.Reward1 => DungeonPanelTypeExtensionsStrings.Treasure1Panel,
        DungeonPanelType.Reward2 => DungeonPanelTypeExtensionsStrings.Treasure2Panel,
        DungeonPanelType.Recover => DungeonPanelTypeExtensionsStrings.RecoveryPanel,
        DungeonPanelType.Buff => DungeonPanelTypeExtensionsStrings.BuffPanel,
        DungeonPanelType.Empty => DungeonPanelTypeExtensionsStrings.EmptyPanel,
        DungeonPanelType.Happening => DungeonPanelTypeExtensionsStrings.HappeningPanel,
        DungeonPanelType.Unknown => DungeonPanelTypeExtensionsStrings.HiddenPanel,
        _ => MasterStringHelper.ToMasterString(""),
    };

    /// <summary>What is left on the panel once it has been acted on.</summary>
    public static MasterString GetOpenedPanelMessage(this DungeonPanelType panelType) => panelType switch
    {
        DungeonPanelType.Reward1 => DungeonPanelTypeExtensionsStrings.OpenedTreasure1Panel,
        DungeonPanelType.Reward2 => DungeonPanelTypeExtensionsStrings.OpenedTreasure2Panel,
        DungeonPanelType.Happening => DungeonPanelTypeExtensionsStrings.OpenedNothingHappeningPanel,
        _ when panelType.IsBattle() || panelType.IsRecover() || panelType.IsBuff() => DungeonPanelTypeExtensionsStrings.EmptyPanel,
        _ => panelType.GetPanelMessage(),
    };
}

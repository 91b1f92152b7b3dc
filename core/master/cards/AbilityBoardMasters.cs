#nullable disable

/// <summary>The patterns that a card's ability board is made of. The first one is its start.</summary>
[Master]
public sealed partial class AbilityBoardCardGroupMaster(uint CardId, uint[] PatternArray);

/// <summary>A graph of panels that several cards may use.</summary>
[Master, Many("Panels", typeof(AbilityBoardPanelMaster), "PatternId", "PatternId")]
public sealed partial class AbilityBoardPatternMaster(uint PatternId, string PatternName, uint PanelNum);

[Master("PatternId", "PanelId")]
public sealed partial class AbilityBoardPanelMaster(uint PatternId, uint PanelId, int PositionX, int PositionY, uint[] ToConnectPanelIds);

/// <summary>What a panel gives on one card, and the items that open it.</summary>
[Master("CardId", "PatternArrayIndex", "PatternPanelId"),
 Link("Item1", typeof(ItemMaster), "__ItemId1__", Optional = true), Link("Item2", typeof(ItemMaster), "__ItemId2__", Optional = true),
 Link("Item3", typeof(ItemMaster), "__ItemId3__", Optional = true), Link("Item4", typeof(ItemMaster), "__ItemId4__", Optional = true)]
public sealed partial class AbilityBoardCardPanelMaster(uint CardId, uint PatternArrayIndex, uint PatternPanelId, uint ToConnectPatternArrayIndex,
    uint RarePanelFlag, AbilityBoardPanelType PanelType, uint Value, uint __ItemId1__, uint NeedCount1, uint __ItemId2__, uint NeedCount2,
    uint __ItemId3__, uint NeedCount3, uint __ItemId4__, uint NeedCount4)
{
    public static int GetAllPanelNum(uint cardId) => Table.FindByCardId(cardId).Count;

    /// <summary>The panels of one pattern. The first panel of a branch is opened by the panel that leads to it and doesn't count.</summary>
    public static int GetPanelNum(uint cardId, uint patternArrayIndex) =>
        Table.FindByCardIdAndPatternArrayIndex(cardId, patternArrayIndex).Count - (patternArrayIndex == 0 ? 0 : 1);

    public List<ConsumeItem> GetNeedItems() =>
        ConsumeItemHelper.ToList((Item1, NeedCount1), (Item2, NeedCount2), (Item3, NeedCount3), (Item4, NeedCount4));

    /// <summary>The card picture that a root panel stands for.</summary>
    public CardImageMode GetCardImageMode() => PanelType switch
    {
        AbilityBoardPanelType.RootSacred or AbilityBoardPanelType.RootSacredLock => CardImageMode.Sacred,
        AbilityBoardPanelType.RootTyrant or AbilityBoardPanelType.RootTyrantLock => CardImageMode.Tyrant,
        _ => CardImageMode.Default,
    };
}

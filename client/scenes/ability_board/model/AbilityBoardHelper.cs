namespace Kelm.AbilityBoard;

/// <summary>What the kinds of panels mean, and what panels cost.</summary>
public static class AbilityBoardHelper
{
    /// <summary>Fills the table with the items that these panels need together, in the order in which they are first met.</summary>
    public static void CalculateNeedItems(IEnumerable<AbilityBoardCardPanelMaster> cardPanels, OrderedDictionary<uint, uint> needItems)
    {
        needItems.Clear();
        foreach (var panel in cardPanels)
        {
            Add(panel.Item1, panel.NeedCount1);
            Add(panel.Item2, panel.NeedCount2);
            Add(panel.Item3, panel.NeedCount3);
            Add(panel.Item4, panel.NeedCount4);
        }

        void Add(ItemMaster? item, uint count)
        {
            if (item != null) needItems[item.Id] = needItems.GetValueOrDefault(item.Id) + count;
        }
    }

    /// <summary>The level of the skill that a panel of this type raises.</summary>
    public static long GetSkillLevel(ICardSkillLevels levels, AbilityBoardPanelType type) => type switch
    {
        AbilityBoardPanelType.ActiveSkill => levels.ActiveSkillLevel,
        AbilityBoardPanelType.AutoSkill1 => levels.AutoSkill1Level,
        AbilityBoardPanelType.AutoSkill2 => levels.AutoSkill2Level,
        AbilityBoardPanelType.UltimateVelorin => levels.UltimateVelorinSkillLevel,
        AbilityBoardPanelType.UltimateSacred => levels.UltimateSacredSkillLevel,
        AbilityBoardPanelType.UltimateTyrant => levels.UltimateTyrantSkillLevel,
        _ => 0,
    };

    /// <summary>The valid items that open a root panel of such a card in place of what the panel asks for.</summary>
    public static IEnumerable<ItemMaster> GetArtSupplies(CardRarity rarity) => ItemMaster.Table.FindByItemType(ItemType.ArtSupplies, withEnded: false)
        .Where(item => item.GetValues<ArtSuppliesItemValues>().TargetCardRarities.Contains(rarity));

    public static bool IsLockPanel(AbilityBoardPanelType type) =>
        type is AbilityBoardPanelType.Lock or AbilityBoardPanelType.RootSacredLock or AbilityBoardPanelType.RootTyrantLock;

    public static bool IsSelectedRootSacredOrTyrantPanel(AbilityBoardPanelType type) =>
        type is AbilityBoardPanelType.RootSacred or AbilityBoardPanelType.RootTyrant;

    public static bool IsSelectedRootSacredPanel(AbilityBoardPanelType type) => type == AbilityBoardPanelType.RootSacred;

    public static bool IsSelectedRootSacredPanels(AbilityBoardPanelType type) =>
        type is AbilityBoardPanelType.RootSacred or AbilityBoardPanelType.RootSacredLock;

    public static bool IsSelectedRootTyrantPanel(AbilityBoardPanelType type) => type == AbilityBoardPanelType.RootTyrant;

    public static bool IsSelectedRootTyrantPanels(AbilityBoardPanelType type) =>
        type is AbilityBoardPanelType.RootTyrant or AbilityBoardPanelType.RootTyrantLock;

    public static CardImageMode GetRootPanelCardImageMode(AbilityBoardPanelType type) =>
        IsSelectedRootSacredPanels(type) ? CardImageMode.Sacred
        : IsSelectedRootTyrantPanels(type) ? CardImageMode.Tyrant
        : CardImageMode.Default;
}

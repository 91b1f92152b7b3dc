/*
 * Works out which panels of an ability board can be opened next by walking outward from the open
 * ones. A panel is identified by the index of its pattern in the card's pattern array together
 * with its panel id, since panel ids repeat between patterns. The nested AddOpenPanel fills two
 * sets, the open panels and their neighbours, and the result is the second without the first.
 */
#nullable disable

namespace Model.AbilityBoard;

public static class UserAbilityBoardExtensions
{
    public const uint StartPanelId = 1;

    /// <summary>The panels that can be opened next: those beside an open one.</summary>
    public static IEnumerable<AbilityBoardCardPanelMaster> GetNextPanels(this UserAbilityBoard userAbilityBoard)
    {
        var cardId = userAbilityBoard.CardMasterId;
        var patternArray = AbilityBoardCardGroupMaster.Get(cardId).PatternArray;
        HashSet<(uint PatternIndex, uint PanelId)> open = [];
        HashSet<(uint PatternIndex, uint PanelId)> next = [];

        // The start panel of the root pattern counts as open even if the user's data lists
        // nothing.
        AddOpenPanel(0, StartPanelId);
        foreach (var id in userAbilityBoard.OpenPanelIds ?? []) AddOpenPanel(id.PatternArrayIndex, id.PanelId);
        // This must wait until all open panels are in, because neighbours often are open
        // themselves. If 1 and 2 are open, 1 leads to 2 and 3, and 2 leads to 1 and 4, then 3 and
        // 4 remain.
        next.ExceptWith(open);
        // The lookup is lazy: the masters are fetched when the caller enumerates, and again with
        // each further enumeration.
        return next.Select(x => AbilityBoardCardPanelMaster.Get((cardId, x.PatternIndex, x.PanelId)));

        void AddOpenPanel(uint patternIndex, uint panelId)
        {
            // Stops at panels already seen, which also ends the recursion if patterns lead back to
            // each other.
            if (!open.Add((patternIndex, panelId))) return;
            var panel = AbilityBoardPanelMaster.GetOrDefault((patternArray[patternIndex], panelId));
            var cardPanel = AbilityBoardCardPanelMaster.GetOrDefault((cardId, patternIndex, panelId));
            if (panel == null || cardPanel == null) return;
            // Index 0 is the root pattern and stands for no connection here. Otherwise the
            // connected pattern's start panel opens along with this one, and its neighbours come
            // within reach.
            if (cardPanel.ToConnectPatternArrayIndex != 0) AddOpenPanel(cardPanel.ToConnectPatternArrayIndex, StartPanelId);
            next.UnionWith(panel.ToConnectPanelIds.Select(id => (patternIndex, id)));
        }
    }
}

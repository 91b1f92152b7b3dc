/*
 * Keeps the state of one card's ability board and turns its master data into view models. The
 * constructor reads the card's pattern and the player's opened panels; CreatePatternViewModel then
 * builds the panels and roads of one pattern, asking IsOpen for each panel. OpenPanelAsync sends
 * the chosen panels and items through the use case and, on success, replaces the card and the
 * opened panels with those of the response. StatusViewModel is set from outside.
 */
using Kelm.DataModel;
using Kelm.UseCase.AbilityBoard;

namespace Kelm.AbilityBoard;

public enum PatternViewType { Root, Branch }

/// <summary>The board of one card: its patterns, and what the player has opened of them.</summary>
public sealed class AbilityBoardPresenterLogic
{
    readonly IUserAbilityBoardUseCase _useCase = UserAbilityBoardUseCaseFactory.Create();

    public AbilityBoardPresenterLogic(UserCardDataModel card)
    {
        CardDataModel = card;
        // The card must have a Master, or this throws; a Master without a pattern leaves
        // BoardPattern null.
        BoardPattern = card.Master!.AbilityBoardPattern;
        UserAbilityBoard = _useCase.GetOrDefault(card.MasterId);
    }

    /// <summary>None when the card has no board.</summary>
    public AbilityBoardPatternMaster? BoardPattern { get; }
    public AbilityBoardStatusViewModel StatusViewModel { get; set; } = null!;
    public UserCardDataModel CardDataModel { get; private set; }
    public UserAbilityBoard? UserAbilityBoard { get; private set; }

    /// <summary>The panel of the first pattern whose branch is shown.</summary>
    public AbilityBoardPanelType SelectedRootPanelType { get; set; } = AbilityBoardPanelType.Start;

    public ReactiveValue<PatternViewType> ReactivePatternViewType { get; } = new();
    public bool IsShowRootPatternView => ReactivePatternViewType.Value == PatternViewType.Root;

    public AbilityBoardPatternViewModel CreatePatternViewModel(uint patternArrayIndex)
    {
        // The argument is a place in the card group's PatternArray, not a pattern id.
        var patternId = AbilityBoardCardGroupMaster.Get(CardDataModel.MasterId).PatternArray[patternArrayIndex];
        var panels = new OrderedDictionary<uint, AbilityBoardPanelViewModel>();
        var roads = new List<AbilityBoardRoadViewModel>();
        // Panels must come with the lower id first, since a road looks up its other end among
        // those already added. If 1 and 2 name each other, panel 1 skips id 2, and panel 2 finds
        // panel 1 and adds the one road.
        foreach (var panel in AbilityBoardPanelMaster.Table.FindByPatternId(patternId))
        {
            var cardPanel = AbilityBoardCardPanelMaster.Get((CardDataModel.MasterId, patternArrayIndex, panel.PanelId));
            var viewModel = new AbilityBoardPanelViewModel(cardPanel, panel, IsOpen(cardPanel));
            panels.Add(panel.PanelId, viewModel);
            // Neighbours name each other: the later one draws the road.
            foreach (var id in panel.ToConnectPanelIds)
                if (id <= panel.PanelId) roads.Add(new(viewModel, panels[id]));
        }
        // The root type is passed as it stands now, so it has to be set before a branch is built.
        return new(this, panels, roads, SelectedRootPanelType);
    }

    /// <summary>
    /// Start panels count as open without a record. Others need a record with both the same pattern
    /// index and the same panel id; with no UserAbilityBoard they are closed.
    /// </summary>
    public bool IsOpen(AbilityBoardCardPanelMaster cardPanel) =>
        cardPanel.PanelType is AbilityBoardPanelType.Start or AbilityBoardPanelType.RootStart
        || UserAbilityBoard?.OpenPanelIds.Any(id => id.PatternArrayIndex == cardPanel.PatternArrayIndex && id.PanelId == cardPanel.PatternPanelId) == true;

    /// <summary>Opens the panels for these items. Nothing changes when the server refuses.</summary>
    public async Task<bool> OpenPanelAsync(AbilityBoardPanelViewModel[] panels, AbilityBoardPanelOpenNeedItemViewModel[] consumeItems)
    {
        var response = await _useCase.OpenAsync(CardDataModel.MasterId,
            [.. panels.Select(static panel => new OpenPanelId { PatternArrayIndex = panel.CardPanel.PatternArrayIndex, PanelId = panel.PanelId })],
            [.. consumeItems.Select(static item => new ConsumeItem { ItemMasterId = item.NeedItemData.Id, Number = item.NeedItemData.Num })]);
        if (response == null) return false;
        foreach (var panel in panels) panel.State.Set(PanelState.Open);
        // From here on IsOpen counts the new panels. StatusViewModel is not updated here.
        CardDataModel = new(response.UserCard);
        UserAbilityBoard = response.UserAbilityBoard;
        return true;
    }
}

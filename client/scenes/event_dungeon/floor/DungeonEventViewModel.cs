/*
 * Works out what each panel of a floor shows and builds the roads between them. The constructor
 * makes a view model per panel, sets their states, and only then builds the pattern view model
 * with its roads, which refer to the same panel instances. Later calls of UpdatePanelViewModel run
 * the same calculation on those instances, so views that listen to them follow without being
 * rebuilt. Each run has two passes: one judges a panel by its place relative to the party, the
 * other by the ways that lead to it.
 */
using Kelm.DataModel.Dungeon;
using Kelm.UIParts.Icon.ExclamationIcon;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Event;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.DungeonEvent;

/// <summary>A floor as the player sees it: what lies in fog, where he can go, and what he can no longer reach.</summary>
public sealed class DungeonEventViewModel
{
    /// <summary>This share of a floor is never in fog.</summary>
    const float ClearShare = 0.4f;

    /// <summary>
    /// Must be set before the constructor updates the panels, because StateOf asks it about
    /// battles.
    /// </summary>
    readonly IDungeonEventUseCase _useCase;

    /// <param name="overrideExclamationIcon">What has just happened on the player's panel. While he is busy with it, the fog stays.</param>
    public DungeonEventViewModel(
        EventMaster eventMaster, DungeonFloorDataModel floorData, DungeonDataModel dataModel, ExclamationIconViewModel? overrideExclamationIcon)
    {
        EventMaster = eventMaster;
        FloorData = floorData;
        _useCase = DungeonEventUseCaseFactory.Create(dataModel);
        // Read once, so that panels, roads and pattern agree even if the term ends while they are
        // being built.
        var isFinished = IsFinishedPlayTerm;
        Dictionary<uint, DungeonEventPanelViewModel> panels = [];
        foreach (var id in floorData.GetPanelsAll().Select(static panel => panel.Master.PanelId)) panels.Add(id, new(floorData.GetPanel(id)!, isFinished));
        UpdatePanelViewModel([.. panels.Values], floorData.CurrentPanel.Value!, floorData.MaxDepth, overrideExclamationIcon, null);
        PatternViewModel = new(panels, [.. panels.Values.SelectMany(from =>
            from.PanelData.NextPanelIds.Select(to => new DungeonEventRoadViewModel(from, panels[to], isFinished)))], isFinished);
    }

    public EventMaster EventMaster { get; }
    public DungeonFloorDataModel FloorData { get; }
    public ReactiveBadgeModel BadgeModel { get; } = BadgeUseCaseFactory.Create().BadgeModel;
    public DungeonEventPatternViewModel PatternViewModel { get; }
    public bool IsFinishedPlayTerm => EventMaster.IsFinishedPlayTerm();

    /// <summary>To be called whenever the party has moved, or is done with something.</summary>
    /// <param name="currentPanelState">What the player's panel shall show, whatever is true.</param>
    public void UpdatePanelViewModel(ExclamationIconViewModel? overrideExclamationIcon, PanelState? currentPanelState = null) => UpdatePanelViewModel(
        [.. PatternViewModel.PanelViewModels], FloorData.CurrentPanel.Value!, FloorData.MaxDepth, overrideExclamationIcon, currentPanelState);

    void UpdatePanelViewModel(DungeonEventPanelViewModel[] allPanels, DungeonPanelDataModel currentPanel, uint maxDepth,
        ExclamationIconViewModel? overrideExclamationIcon, PanelState? currentPanelState)
    {
        // The first depth that can lie in fog, rounded up: a MaxDepth of 7 gives 2.8 and so 3,
        // which leaves depths below 3 clear.
        var fogFrom = (int)MathF.Ceiling(maxDepth * ClearShare);
        Dictionary<uint, List<DungeonEventPanelViewModel>> waysTo = [];
        foreach (var viewModel in allPanels)
        {
            var panel = viewModel.PanelData;
            var steps = panel.Depth - currentPanel.Depth;
            // A forced state applies to the party's own panel only; the others are still judged by
            // StateOf.
            var state = panel == currentPanel && currentPanelState is { } forced ? forced : StateOf(panel, currentPanel, steps);
            foreach (var next in panel.NextPanelIds)
            {
                if (!waysTo.TryGetValue(next, out var ways)) waysTo[next] = ways = [];
                ways.Add(viewModel);
            }
            // With fog from depth 3 and the party idle at depth 2, depth 3 is visible and depth 4
            // hidden. While the party is busy, depth 3 is hidden too.
            viewModel.SetHidden(panel.Depth >= fogFrom && (steps > 1 || (steps == 1 && (currentPanel.IsActioning || overrideExclamationIcon != null))));
            viewModel.SetState(state);
            viewModel.SetCurrent(panel == currentPanel);
        }
        // Needs the states from the first pass. A panel two or more steps ahead was given Lock
        // there, but is out of reach if all ways to it start from passed panels. A panel to which
        // no way leads has no entry and keeps its state.
        foreach (var (id, ways) in waysTo)
        {
            var target = allPanels.First(panel => panel.PanelId == id);
            if (ways.TrueForAll(static way => way.IsPass)) target.SetState(PanelState.Pass);
        }
    }

    PanelState StateOf(DungeonPanelDataModel panel, DungeonPanelDataModel currentPanel, int steps)
    {
        if (panel.IsReached)
            return !panel.IsActioning ? PanelState.Open
                : panel.PanelType.IsBattle() && !_useCase.HasBattle() ? PanelState.BattleAfter : PanelState.Actioning;
        var isNext = currentPanel.IsNext(panel);
        if (isNext && !currentPanel.IsActioning) return PanelState.CanSelect;
        // Seen from depth 2, a connected panel at depth 3 gets here only while the party is busy,
        // and is Lock. An unconnected one at depth 3, or an unreached one at depth 2 or less, is
        // Pass.
        return steps > 1 || (steps == 1 && isNext) ? PanelState.Lock : PanelState.Pass;
    }
}

public sealed class DungeonEventPatternViewModel(
    IReadOnlyDictionary<uint, DungeonEventPanelViewModel> panels, IReadOnlyList<DungeonEventRoadViewModel> roadViewModels, bool isFinishedPlayTerm)
{
    readonly ReactiveUserDataModel _userDataModel = UserDataUseCaseFactory.Create().Get();

    public IReadOnlyList<DungeonEventRoadViewModel> RoadViewModels => roadViewModels;
    public IEnumerable<DungeonEventPanelViewModel> PanelViewModels => panels.Values;
    public bool IsFinishedPlayTerm => isFinishedPlayTerm;
    public Gender UserGender => _userDataModel.UserGender.Value;

    /// <summary>
    /// Throws when the panel's id is not on this floor.
    /// </summary>
    public DungeonEventPanelViewModel GetPanelViewModel(DungeonPanelDataModel panelData) => panels[panelData.PanelId];
}

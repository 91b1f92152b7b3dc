/*
 * Keeps the choice of panels on one pattern in line with the graph that ToConnectPanelIds spans.
 * ToggleSelect changes only panel states and tells whether it did; UpdateSelectable must follow,
 * and works out again what can be reached, the ordered choice and what can be paid. It sends
 * OnUpdate last, so its listeners find all of these settled. At least one panel must be open, and
 * each connected id must be a key of the panels, or the walks throw.
 */
using Kelm.DataModel;
using Kelm.UseCase.AbilityBoard;
using Kelm.UseCase.Item;

namespace Kelm.AbilityBoard;

/// <summary>
/// The panels and roads of one pattern. It knows which panels can be reached, which ones the player has chosen, what those cost
/// and whether he can pay for them.
/// </summary>
public sealed class AbilityBoardPatternViewModel
{
    readonly IReadOnlyDictionary<uint, AbilityBoardPanelViewModel> _panels;
    readonly IUserAbilityBoardUseCase _abilityBoardUseCase = UserAbilityBoardUseCaseFactory.Create();
    readonly IUserItemUseCase _itemUseCase = UserItemUseCaseFactory.Create();
    readonly HashSet<AbilityBoardPanelViewModel> _selectablePanels = [];
    readonly List<AbilityBoardPanelViewModel> _selectedPanels = [];
    /// <summary>
    /// A scratch table that CanPay refills at each call; it holds no lasting result.
    /// </summary>
    readonly OrderedDictionary<uint, uint> _needItems = [];
    readonly ReactiveValue<Unit> _onUpdate = new();

    public AbilityBoardPatternViewModel(AbilityBoardPresenterLogic logic, IReadOnlyDictionary<uint, AbilityBoardPanelViewModel> panels,
        IReadOnlyList<AbilityBoardRoadViewModel> roads, AbilityBoardPanelType panelType)
    {
        (PositionMinX, PositionMaxX) = (panels.Values.Min(static x => x.PositionX), panels.Values.Max(static x => x.PositionX));
        (PositionMinY, PositionMaxY) = (panels.Values.Min(static x => x.PositionY), panels.Values.Max(static x => x.PositionY));
        (_panels, RoadViewModels, PanelType, CardDataModel) = (panels, roads, panelType, logic.CardDataModel);
        // Comes last, because it reads the panels and the card that are set above.
        UpdateSelectable();
    }

    public int PositionMinX { get; }
    public int PositionMaxX { get; }
    public int PositionMinY { get; }
    public int PositionMaxY { get; }
    public IReadOnlyList<AbilityBoardRoadViewModel> RoadViewModels { get; }
    public UserCardDataModel CardDataModel { get; }

    /// <summary>The panel of the first pattern that leads here.</summary>
    public AbilityBoardPanelType PanelType { get; }

    /// <summary>Taps gather panels, which are opened together.</summary>
    public ReactiveValue<bool> IsBatchMode { get; } = new();

    /// <summary>The player can pay for all that he has chosen.</summary>
    public bool IsEnough { get; private set; }

    public IEnumerable<AbilityBoardPanelViewModel> PanelViewModels => _panels.Values;

    /// <summary>From the start outwards.</summary>
    public IReadOnlyList<AbilityBoardPanelViewModel> SelectedPanels => _selectedPanels;

    public Observable<Unit> OnUpdate => _onUpdate;
    public int AbilityBoardPanelNum => _panels.Count - 1;

    /// <summary>
    /// The index is taken from one panel, so the panels of a pattern must share it.
    /// </summary>
    public uint CardOpenedPanelCount =>
        _abilityBoardUseCase.GetCardOpenedPanelCount(CardDataModel.MasterId, PanelViewModels.First().CardPanel.PatternArrayIndex);

    /// <summary>To be called after each change: what hangs on nothing any more falls out of the choice.</summary>
    public void UpdateSelectable()
    {
        var start = PanelViewModels.First(static panel => panel.IsOpen);
        _selectablePanels.Clear();
        FindSelectable(start);
        foreach (var panel in PanelViewModels)
        {
            // Say an open start leads to A and A to B, both selected. When A is tapped off, the
            // walk stops at A, so B is no longer reached and falls back to Lock, while A stays
            // Selectable.
            var isReached = _selectablePanels.Contains(panel);
            if (!isReached && panel.State.Value is PanelState.Selectable or PanelState.Selected) panel.State.Set(PanelState.Lock);
            else if (isReached && panel.State.Value == PanelState.Lock) panel.State.Set(PanelState.Selectable);
        }
        _selectedPanels.Clear();
        // Find gathers open panels too, because the way leads through them and the list marks what
        // was visited; the next line leaves just the selected ones.
        Find(start);
        _selectedPanels.RemoveAll(static panel => panel.State.Value != PanelState.Selected);
        // True for an empty choice, which needs nothing.
        IsEnough = CanPay(_selectedPanels);
        UpdateIsEnough();
        _onUpdate.Resend();
    }

    /// <summary>The player's tap on a panel: one that is far away brings the shortest way to it along.</summary>
    public bool ToggleSelect(AbilityBoardPanelViewModel target)
    {
        switch (target.State.Value)
        {
            case PanelState.Selected:
                target.State.Set(PanelState.Selectable);
                return true;
            case PanelState.Selectable:
                target.State.Set(PanelState.Selected);
                return true;
            case PanelState.Lock:
                return SelectWayTo(target);
            default:
                return false;
        }
    }

    void FindSelectable(AbilityBoardPanelViewModel panel)
    {
        // A panel that is neither open nor selected is added but not walked through, so the reach
        // ends one step beyond what is connected. Add returns false for a known panel, which stops
        // the walk on loops.
        if (!_selectablePanels.Add(panel) || !panel.IsOpenOrSelected) return;
        foreach (var id in panel.Panel.ToConnectPanelIds) FindSelectable(_panels[id]);
    }

    void Find(AbilityBoardPanelViewModel panel)
    {
        if (!panel.IsOpenOrSelected || _selectedPanels.Contains(panel)) return;
        _selectedPanels.Add(panel);
        foreach (var id in panel.Panel.ToConnectPanelIds) Find(_panels[id]);
    }

    void UpdateIsEnough()
    {
        var artSupplies = AbilityBoardHelper.GetArtSupplies(CardDataModel.Rarity).FirstOrDefault();
        var hasArtSupplies = _itemUseCase.GetNumber(artSupplies) > 0;
        // Each candidate is tested together with the choice so far: with 5 held, 3 already chosen
        // and 3 more needed, it fails. Panels that are open or selected keep their last value.
        foreach (var panel in PanelViewModels)
            if (!panel.IsOpenOrSelected)
                panel.IsEnough.Set((panel.CardPanel.PatternArrayIndex == 0 && hasArtSupplies) || CanPay(_selectedPanels.Append(panel)));
    }

    bool CanPay(IEnumerable<AbilityBoardPanelViewModel> panels)
    {
        AbilityBoardHelper.CalculateNeedItems(panels.Select(static panel => panel.CardPanel), _needItems);
        return _needItems.All(need => _itemUseCase.GetNumber(need.Key) >= need.Value);
    }

    bool SelectWayTo(AbilityBoardPanelViewModel target)
    {
        // Searches breadth-first from the target towards the first selectable panel, so the way
        // found has the fewest panels. For each panel met, cameFrom holds the next one on the way
        // back to the target.
        var queue = new Queue<AbilityBoardPanelViewModel>([target]);
        var cameFrom = new Dictionary<AbilityBoardPanelViewModel, AbilityBoardPanelViewModel>();
        while (queue.TryDequeue(out var panel))
        {
            if (panel.State.Value == PanelState.Selectable)
            {
                // The target has no entry in cameFrom, which ends the loop after it. If C is
                // tapped and A is found by way of B, then A, B and C are selected in turn.
                for (var next = panel; next != null; next = cameFrom.GetValueOrDefault(next)) next.State.Set(PanelState.Selected);
                return true;
            }
            foreach (var neighbour in panel.Panel.ToConnectPanelIds.Select(id => _panels[id]))
                if (neighbour != target && cameFrom.TryAdd(neighbour, panel)) queue.Enqueue(neighbour);
        }
        // No selectable panel is linked to the target, so no state was changed.
        return false;
    }
}

/*
 * Hands clicked panels on through OnSelect, open or closed. UpdateProgress refreshes the first
 * panel that leads to the given pattern, and does nothing when there is none.
 */
namespace Kelm.AbilityBoard;

/// <summary>The forms of a card, and the ways to them.</summary>
public sealed class AbilityBoardRootPatternView : AbilityBoardPatternViewBase
{
    readonly Subject<AbilityBoardPanelViewModel> _onSelect = new();

    public Observable<AbilityBoardPanelViewModel> OnSelect => _onSelect;

    public override void UpdateProgress(uint patternArrayIndex) =>
        PanelViews.FirstOrDefault(view => view.ViewModel.CardPanel.ToConnectPatternArrayIndex == patternArrayIndex)?.SetProgress();

    protected override void OnClickPanel(AbilityBoardPanelViewModel panel) => _onSelect.OnNext(panel);
}

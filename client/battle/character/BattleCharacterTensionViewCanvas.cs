/*
 * Connects the tension display to the figure it is attached to and keeps its canvas one step above
 * the figure's sorting order.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>The tension above a figure.</summary>
public sealed class BattleCharacterTensionViewCanvas : BattleCharacterViewAttachmentBase
{
    readonly BattleCharacterTensionView _view = null!;
    readonly Canvas _canvas = null!;

    public override void OnAttached(BattleCharacterView parent) => _view.Initialize(parent.ViewModel!);
    /// <summary>
    /// The figure sets its collected canvases to the bare order before it calls the attachments, so
    /// the extra step survives.
    /// </summary>
    public override void UpdateSortingOrder(int sortingOrder) => _canvas.Order = sortingOrder + 1;
}

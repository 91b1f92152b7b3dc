/*
 * Shows a popup with a card in the form that its view model names, and a note on which form the
 * values belong to, until the back button is tapped. The presenter hands the view model to the
 * scene view in ReadyAsync, and the tap ends WaitForResult. The popup only informs, so its result
 * is an empty Unit.
 */
using Kelm.AbilityBoard;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;

namespace Kelm.Scene.AbilityBoardCardInfo;

/// <summary>What a card will be like in its new form.</summary>
public sealed class AbilityBoardCardInfoPresenter : PopupModulePresenterBase<AbilityBoardCardInfoPresenter, CardViewModel, Unit>
{
    readonly AbilityBoardCardInfoSceneView _view = null!;
    readonly ButtonView _backButtonView = null!;

    protected override Task ReadyAsync(CardViewModel viewModel) => _view.InitializeAsync(viewModel);

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await _backButtonView.OnClickAsync(ct: ct);
        return default;
    }
}

public sealed class AbilityBoardCardInfoSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CardView _cardView = null!;
    readonly RichLabel _labelText = null!;

    public Task InitializeAsync(CardViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.AbilityBoardCardInfo);
        _cardView.UpdateView(viewModel);
        // A mode other than Sacred gets the Tyrant name, Default included.
        _labelText.Text = AbilityBoardCardInfoStrings.Label.Format(
            viewModel.ImageMode == CardImageMode.Sacred ? AbilityBoardStrings.PanelTypeSacred : AbilityBoardStrings.PanelTypeTyrant);
        return Task.CompletedTask;
    }
}

[MasterStringHolder]
public static class AbilityBoardCardInfoStrings
{
    public static readonly MasterString Label = "※パラメータは{0}凸2の最大値の値です";
}

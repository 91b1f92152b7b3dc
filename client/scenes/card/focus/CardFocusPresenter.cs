/*
 * Runs the card viewer as a popup module. OnLoadAsync prepares the view, ReadyAsync gives it a
 * card, and WaitForResult keeps the module open until the view has faded out.
 */
using Kelm.Presentation;
using Vintrel.Input;

namespace Kelm.Scene.CardFocus;

public sealed record CardFocusSceneLoadModel(CardMaster CardMaster, CardImageMode ImageMode);

/// <summary>A card's picture over the whole screen, to be looked at closely and photographed.</summary>
public sealed class CardFocusPresenter : PopupModulePresenterBase<CardFocusPresenter, CardFocusSceneLoadModel, Unit>
{
    readonly CardFocusSceneView _view = null!;

    protected override CanvasSortOrder BottomCanvasSortOrder => _view.SortOrder;

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        await _view.InitializeAsync();
    }

    protected override Task ReadyAsync(CardFocusSceneLoadModel input)
    {
        _view.SetupValidImageList(input.CardMaster, input.ImageMode);
        return _view.FocusAsync(input.CardMaster, input.ImageMode);
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // Bound to this wait: the using gives it back after closing and also when the token
        // cancels.
        using var multiTouch = MultiTouchController.EnableWithUsing();
        await _view.OnDistract.FirstAsync(ct);
        // Comes after the fade, so the jump back to the first framing isn't seen.
        _view.TransformReset();
        return default;
    }
}

using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.GetShieldAnimation;

/// <summary>A shield is unveiled on a little stage: the player has been given one. A tap closes it.</summary>
public sealed class GetShieldAnimationPresenter : PopupModulePresenterBase<GetShieldAnimationPresenter, Unit, Unit>
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly ButtonView _button = null!;

    protected override Task ReadyAsync(Unit input)
    {
        SE.ShieldReceive.Play(interval: 0.01f);
        _canvasHolder.UpdateOrder(CanvasSortOrder.OpenAnimation);
        return Task.CompletedTask;
    }

    protected override Task<Unit> WaitForResult(CancellationToken ct) => _button.OnClick().FirstAsync(ct);
}

using Vintrel.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>The small gauge that stands by an enemy.</summary>
public sealed class BattleHpGaugeViewCanvas : BattleCharacterViewAttachmentBase
{
    const int SortingOrderOffset = 1;

    readonly BattleHpGaugeView _view = null!;
    readonly Canvas _canvas = null!;

    /// <summary>At an effect scale of 1.</summary>
    readonly float _defaultBarWidth = 140;

    /// <summary>From the top of the figure; the second one grows with it.</summary>
    readonly Vector3 _defaultBarPos = new(45, -20, 0), _scaledBarPos = new(0, 100, 0);

    /// <summary>Above this the display would cover it.</summary>
    readonly float _highest = 400;
    CanvasGroup? _canvasGroup;

    public override void OnAttached(BattleCharacterView parent)
    {
        _view.Initialize(parent.ViewModelBase);
        ((UiRect)_view.Transform).SetSizeDeltaX(parent.ViewScale * _defaultBarWidth);
        var offset = _defaultBarPos + parent.ViewScale * _scaledBarPos;
        if (parent.IsLeftward) offset.X = -offset.X;
        var position = parent.Position.GetRoot(BattleActionTargetPositionType.Top) + offset;
        Transform.Position = BattleSceneView.Manager!.LocalToWorld(position with { Y = Math.Min(position.Y, _highest) });
        _canvas.Order = SortingOrderOffset;
    }

    public override void UpdateSortingOrder(int sortingOrder) => _canvas.Order = sortingOrder + SortingOrderOffset;
    public override void OnDeadHide() => Object.IsOn = false;
    public void Hide() => (_canvasGroup ??= _canvas.Object.GetOrAddComponent<CanvasGroup>()).Alpha = 0;
    public void FadeIn() => _canvasGroup.OrNull()?.FadeTo(1, 1);
}

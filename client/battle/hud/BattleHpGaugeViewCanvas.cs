using Vintrel.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>The small gauge that stands by an enemy.</summary>
public sealed class BattleHpGaugeViewCanvas : BattleCharacterViewAttachmentBase
{
    const int SortingOrderOffset = 1;

    /// <summary>With somebody who is too tall to bear it above him: it stands before him, not on his face.</summary>
    const float HeightBeforeTall = 275;

    readonly BattleHpGaugeView _view = null!;
    readonly Canvas _canvas = null!;

    /// <summary>At an effect scale of 1.</summary>
    readonly float _defaultBarWidth = 140;

    /// <summary>From the top of the figure; the second one grows with it.</summary>
    readonly Vector3 _defaultBarPos = new(45, -20, 0), _scaledBarPos = new(0, 100, 0);

    /// <summary>Above this there would be no room for numbers.</summary>
    readonly float _highest = 325;
    CanvasGroup? _canvasGroup;

    /// <summary>The middle of its upper edge, in the world.</summary>
    public Vector3 Top => _view.Rect.PointToWorld(new(0, _view.Rect.Area.Max.Y, 0));

    public override void OnAttached(BattleCharacterView parent)
    {
        _view.Initialize(parent.ViewModelBase);
        var width = parent.ViewScale * _defaultBarWidth;
        ((UiRect)_view.Transform).SetSizeDeltaX(width);
        var offset = _defaultBarPos + parent.ViewScale * _scaledBarPos;
        if (parent.IsLeftward) offset.X = -offset.X;
        var top = parent.Position.GetRoot(BattleActionTargetPositionType.Top);
        var position = top.Y > _highest
            ? parent.Position.Get(BattleActionTargetPositionType.Forward, new(width / 2, 0, 0)) with { Y = HeightBeforeTall }
            : top + offset;
        Transform.Position = BattleSceneView.Manager!.LocalToWorld(position with { Y = Math.Min(position.Y, _highest) });
        _canvas.Order = SortingOrderOffset;
    }

    public override void UpdateSortingOrder(int sortingOrder) => _canvas.Order = sortingOrder + SortingOrderOffset;
    public override void OnDeadHide() => Object.IsOn = false;
    public void Hide() => (_canvasGroup ??= _canvas.Object.GetOrAddComponent<CanvasGroup>()).Alpha = 0;
    public void FadeIn() => _canvasGroup.OrNull()?.FadeTo(1, 1);
}

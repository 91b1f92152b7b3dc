/*
 * Draws stage icons and the dotted routes between them, both placed by the stages' PositionX and
 * PositionY. An icon needs Initialize before SetOnSelected, which reads the stored model and then
 * follows its Selected flag with colour, size and marker. A route is drawn once by Draw and
 * doesn't follow later changes of the stage.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>A stage on the map: a little model of its place. A marker bobs over the chosen one.</summary>
public sealed class QuestSelectStageVignetteIconView : Component
{
    const float MarkerHigh = -43.5f, MarkerLow = -53.5f, MarkerSeconds = 1;
    const float ChosenSize = 1.5f, OtherSize = 1.1f, GrowSeconds = 0.3f;

    readonly UiRect _bodyRect = null!, _selectedIcon = null!;
    readonly Image _vignetteImage = null!;
    readonly RichLabel _nameText = null!;
    readonly ButtonView _buttonView = null!;
    readonly SceneObject[] _selectedObjects = [];
    readonly Color _hideColor;
    QuestSelectStageListItemViewModel _model = null!;
    Tween? _sequence, _growth;

    public Observable<Unit> OnClick => _buttonView.OnClick(SE.Select);

    public void Initialize(QuestSelectStageListItemViewModel model)
    {
        _model = model;
        Object.IsOn = true;
        _bodyRect.AnchoredPosition = new(model.PositionX, model.PositionY);
        _nameText.Text = model.StageName;
        _vignetteImage.AssetLoadAndSetSprite(new(model.VignetteIconPath), _ => _vignetteImage.FitSprite());
    }

    public void SetOnSelected() => _model.Selected.Subscribe(isSelected =>
    {
        _selectedIcon.Object.IsOn = isSelected;
        foreach (var decoration in _selectedObjects) decoration.IsOn = isSelected;
        _vignetteImage.Color = isSelected ? Color.White : _hideColor;
        // The tweens of the former state are killed before new ones start, so quick changes of
        // choice don't leave two of them pulling at the same rect.
        _growth?.Kill();
        _growth = _vignetteImage.Rect.ScaleTo(new(isSelected ? ChosenSize : OtherSize), GrowSeconds).With(Ease.OutBack).LinkTo(this);
        // Puts the icon last among its siblings, so that neighbours drawn earlier don't cover the
        // enlarged picture.
        if (isSelected) Transform.SiblingIndex = int.MaxValue;
        _sequence?.Kill();
        if (!isSelected) return;
        _sequence = new Sequence().Append(_selectedIcon.MoveYTo(MarkerHigh, MarkerSeconds)).Append(_selectedIcon.MoveYTo(MarkerLow, MarkerSeconds))
            .Repeat().LinkTo(this);
    }).RegisterTo(DestroyToken);
}

/// <summary>The dotted way from one stage to the next, faint as long as nobody may go there.</summary>
public sealed class QuestSelectRouteView : Component
{
    const float Step = 26, Bend = 26;

    readonly Image _dot = null!;
    readonly Color _closedColor;

    public void Draw(QuestSelectStageListItemViewModel from, QuestSelectStageListItemViewModel to)
    {
        Object.IsOn = true;
        var (start, end) = (new Vector2(from.PositionX, from.PositionY), new Vector2(to.PositionX, to.PositionY));
        // The unit vector at right angles to the way: from (0, 0) to (130, 0) it is (0, 1).
        var across = Vector2.Normalize(new(start.Y - end.Y, end.X - start.X));
        // A distance of 130 gives 5 sections and, as the loop leaves out both ends, 4 dots. Below
        // a distance of 52 there are none.
        var dots = (int)(Vector2.Distance(start, end) / Step);
        for (var i = 1; i < dots; i++)
        {
            var way = i / (float)dots;
            var dot = _dot.Clone(Transform);
            // One full sine turn bends the way into an S: on the way of 130 the dot at 1/5 is
            // shifted by about 24.7 and the one at 4/5 by about -24.7.
            dot.Rect.AnchoredPosition = Vector2.Lerp(start, end, way) + across * Bend * MathF.Sin(way * MathF.Tau);
            if (!to.IsOpen) dot.Color = _closedColor;
        }
        _dot.Object.IsOn = false;
    }
}

/*
 * Shows a King's trust as a level, a gauge and numbers, and lets newly won trust float up.
 * UpdateView draws the present state, while PlusClosenessExpAnimation only moves its own label and
 * leaves the gauge alone.
 */
using Kelm.UIParts.Gauge;
using Model.Level;

namespace Kelm.Scene.CharaCloseness;

/// <summary>How far a King trusts the player, and how that rises.</summary>
public sealed class CharaClosenessGaugeView : Component
{
    /// <summary>
    /// Heights between which the label with the won trust rises.
    /// </summary>
    const float Low = 7, High = 42.8f;

    readonly RichLabel _plusClosenessExpText = null!, _closenessLevelText = null!, _closenessExpText = null!;
    readonly GaugeViewBase _closenessGaugeView = null!;

    /// <summary>Says that there is nothing more to win.</summary>
    readonly SceneObject? _cautionView;
    /// <summary>
    /// The last animation started, kept so that the next one can stop it.
    /// </summary>
    Tween? _sequence;

    public void UpdateView(LevelDataModel model)
    {
        _cautionView?.IsOn = model.IsLevelMax;
        _closenessLevelText.Text = CharaClosenessStrings.ClosenessLevelText.Format(model.Level);
        var gauge = model.GetGaugeDataModel(0);
        // The gauge gets its upper end before its value, because the value is shown in relation to
        // it.
        _closenessGaugeView.Initialize(gauge.NextExp);
        _closenessGaugeView.SetValue(gauge.CurrentExp, 0);
        _closenessExpText.Text = model.IsLevelMax
            ? CharaClosenessStrings.ClosenessExpMax : CharaClosenessStrings.ClosenessExpValue.Format(gauge.CurrentExp, gauge.NextExp);
    }

    /// <summary>The trust that was won floats up.</summary>
    public void PlusClosenessExpAnimation(uint exp)
    {
        // Two animations at once would pull the same label to different heights.
        _sequence?.Kill();
        _plusClosenessExpText.Text = CharaClosenessStrings.ClosenessExpPlusValue.Format(exp);
        // The label jumps unseen to the lower height, rises and appears within 0.5 seconds, rests
        // for 1 and fades for 1, about 2.5 seconds in all.
        _sequence = new Sequence()
            .Append(_plusClosenessExpText.FadeTo(0, 0)).Join(_plusClosenessExpText.Rect.MoveYTo(Low, 0))
            .Append(_plusClosenessExpText.FadeTo(1, 0.5f)).Join(_plusClosenessExpText.Rect.MoveYTo(High, 0.5f))
            .Pause(1)
            .Append(_plusClosenessExpText.FadeTo(0, 1)).LinkTo(this);
    }
}

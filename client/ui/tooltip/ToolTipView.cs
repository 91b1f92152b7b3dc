/*
 * Shows a text that the getter supplies anew at each Show; without a getter or a text the label is
 * empty.
 */
using Vintrel.Extensions;

namespace Kelm.UIParts.ToolTip;

/// <summary>A balloon with a text.</summary>
public sealed class ToolTipView : ToolTipViewBase
{
    const float LongestLine = 360;

    RichLabel _textView = null!;
    Func<string?>? _textGetter;

    public static ToolTipView Create(SceneObject owner, Func<string?>? textGetter)
    {
        var view = Create<ToolTipView>(owner);
        view._textGetter = textGetter;
        return view;
    }

    protected override void Ready()
    {
        _textView.Text = _textGetter?.Invoke() ?? "";
        // Ceiling leaves room for a fraction: 120.3 becomes 121, while 500 is held to 360.
        _textView.Rect.SetSizeDeltaX(Math.Min(MathF.Ceiling(_textView.PreferredWidth), LongestLine));
    }
}

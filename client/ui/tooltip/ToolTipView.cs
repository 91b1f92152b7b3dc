using Vintrel.Extensions;

namespace Kelm.UIParts.ToolTip;

/// <summary>A balloon with a text.</summary>
public sealed class ToolTipView : ToolTipViewBase
{
    const float LongestLine = 360;

    RichLabel _textView = null!;
    Func<string?>? _textGetter;

    /// <summary>Lies over everything on the owner's canvas, and ends with the owner.</summary>
    public static ToolTipView Create(SceneObject owner, Func<string?>? textGetter)
    {
        var canvas = owner.GetComponentInParents<Canvas>()!.Root;
        var view = Template.Load("ToolTipView")!.Clone(canvas.Transform).GetComponent<ToolTipView>()!;
        view._textGetter = textGetter;
        view.Initialize(canvas);
        owner.Transform.DestroyToken.Register(view.Object.Destroy).RegisterTo(view.DestroyToken);
        return view;
    }

    protected override void Ready()
    {
        _textView.Text = _textGetter?.Invoke() ?? "";
        _textView.Rect.SetSizeDeltaX(Math.Min(MathF.Ceiling(_textView.PreferredWidth), LongestLine));
    }
}

using Kelm.Core.UI.Popup;

namespace Kelm.UIParts.Popup;

/// <summary>A frame with a title on a ribbon. Without a title there is no ribbon.</summary>
public abstract class TitledPopupFrame : PopupFrame
{
    readonly SceneObject _titleObject = null!;
    readonly RichLabel _titleText = null!;

    public void SetTitle(string? title)
    {
        _titleObject.IsOn = title != null;
        _titleText.Text = title ?? "";
    }

    protected override void OnCreated() => _titleObject.IsOn = false;
}

/// <summary>The frame of almost every popup.</summary>
public sealed class DefaultPopupFrame : TitledPopupFrame;

/// <summary>For the great moments of an event.</summary>
public sealed class EventPopupFrame : TitledPopupFrame;

/// <summary>Leaves the screen in view, for a popup that only tells what is going on.</summary>
public sealed class TransparentPopupFrame : PopupFrame;

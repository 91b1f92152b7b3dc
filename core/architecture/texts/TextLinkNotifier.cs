/*
 * Finds the label on its own object at creation, then turns clicks on that label's links into
 * events until it is destroyed.
 */
namespace Framework.Utility;

/// <summary>Tells which link of its object's label was tapped.</summary>
public sealed class TextLinkNotifier : Component, IPointerClick
{
    readonly Subject<TextLink> _onClickLink = new();
    RichLabel? _text;

    public Observable<TextLink> OnClickLink => _onClickLink;

    public void OnPointerClick(PointerEvent e)
    {
        // A click that hits no link sends nothing.
        if (_text?.LinkAt(e.Position) is { } link) _onClickLink.OnNext(link);
    }

    protected override void OnCreated()
    {
        _text = GetComponent<RichLabel>();
        if (_text) _text.CatchesTouches = true;
    }

    protected override void OnDestroyed() => _onClickLink.Dispose();
}

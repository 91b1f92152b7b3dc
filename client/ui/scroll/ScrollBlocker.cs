/*
 * Implements the pointer, drag and scroll handlers with empty bodies, because an object that
 * handles an event keeps it from bubbling up to a scroll view above it; a removed handler would
 * let that event through again.
 */
namespace Framework.View.Utility;

/// <summary>Keeps touches from whatever could scroll around it.</summary>
public sealed class ScrollBlocker : Component, IPointerUp, IPointerDown, IBeginDrag, IEndDrag, IDrag, IScroll
{
    public void OnPointerUp(PointerEvent e) { }
    public void OnPointerDown(PointerEvent e) { }
    public void OnBeginDrag(PointerEvent e) { }
    public void OnEndDrag(PointerEvent e) { }
    public void OnDrag(PointerEvent e) { }
    public void OnScroll(PointerEvent e) { }
}

namespace Engine;

/// <summary>What a finger or the mouse did. Points are pixels of the screen, from the lower left corner.</summary>
public sealed record PointerEvent(long Id, Vector2 Position)
{
    /// <summary>Where it was pressed.</summary>
    public Vector2 Start { get; init; }

    /// <summary>The way since the event before.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>Notches of the wheel: up and right count positive.</summary>
    public Vector2 Wheel { get; init; }

    /// <summary>The topmost thing under the pointer.</summary>
    public SceneObject? Target { get; init; }

    /// <summary>The camera that draws the target; none for a canvas over everything.</summary>
    public Camera? Camera { get; init; }
}

// Components that want to hear of a pointer. An event goes to the topmost graphic that catches touches; without a handler
// there, to the nearest object above that has one. All handlers of that object hear it, and nobody beyond.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>The press has ended, or has become a drag of something else. Comes before the click.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Pressed and released on the same object.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Every object around the one under the pointer hears this.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

/// <summary>Whoever has this is dragged; <see cref="IBeginDrag"/> and <see cref="IEndDrag"/> are heard only beside it.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);

    /// <summary>Asked when the pointer has moved far enough. Who declines leaves the drag to somebody above.</summary>
    bool TakesDrag(PointerEvent e) => true;
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IScroll
{
    void OnScroll(PointerEvent e);

    /// <summary>Who declines leaves the wheel to somebody above.</summary>
    bool TakesScroll(PointerEvent e) => true;
}

namespace Engine;

/// <summary>A finger on the screen, or the mouse with its button held. <see cref="Delta"/> is its way since the last frame.</summary>
public readonly record struct Touch(long Id, Vector2 Position, Vector2 Delta);

/// <summary>
/// The fingers and the mouse, as they are, whatever lies under them. Points are pixels of the screen, from the lower left
/// corner. What is fed between frames takes effect in order at the start of the next one.
/// </summary>
public static class Touches
{
    /// <summary>The mouse is the first finger.</summary>
    public const long Mouse = 0;

    static readonly List<Input> s_fed = [];
    static readonly List<Finger> s_fingers = [];

    /// <summary>Whether a second finger counts while the first one is down.</summary>
    public static bool AreSeveralAllowed { get; set; }

    /// <summary>A finger that has left still counts in the frame in which it did.</summary>
    public static int Count => s_fingers.Count;

    public static Vector2 MousePosition { get; private set; }
    public static bool IsMouseDown { get; private set; }

    public static Touch Get(int index)
    {
        var finger = s_fingers[index];
        return new(finger.Id, finger.Position, finger.Position - finger.LastPosition);
    }

    public static void Press(Vector2 position, long id = Mouse) => s_fed.Add(new(Kind.Press, id, position));

    /// <summary>Also tells where the mouse is while its button is up.</summary>
    public static void Move(Vector2 position, long id = Mouse)
    {
        var moved = new Input(Kind.Move, id, position);
        // A mouse tells of a thousand moves a second; only the newest matters.
        if (s_fed is [.., { Kind: Kind.Move } last] && last.Id == id) s_fed[^1] = moved;
        else s_fed.Add(moved);
    }

    public static void Release(Vector2 position, long id = Mouse) => s_fed.Add(new(Kind.Release, id, position));

    /// <summary>Turns the wheel by notches: up and right count positive.</summary>
    public static void Wheel(Vector2 position, Vector2 notches) => s_fed.Add(new(Kind.Wheel, Mouse, position, notches));

    /// <summary>All fingers are gone without having let go, as when the window is left.</summary>
    public static void Cancel() => s_fed.Add(new(Kind.Cancel, Mouse, default));

    internal static void Reset()
    {
        s_fed.Clear();
        s_fingers.Clear();
        Pointer.Reset();
        (AreSeveralAllowed, IsMouseDown, MousePosition) = (false, false, default);
    }

    internal static void Run()
    {
        for (var i = s_fingers.Count - 1; i >= 0; i--)
            if (s_fingers[i].IsGone) s_fingers.RemoveAt(i);
            else s_fingers[i].LastPosition = s_fingers[i].Position;
        for (var i = 0; i < s_fed.Count; i++) Take(s_fed[i]);
        s_fed.Clear();
    }

    static void Take(in Input input)
    {
        if (input.Kind == Kind.Cancel)
        {
            foreach (var finger in s_fingers) finger.IsGone = true;
            IsMouseDown = false;
            Pointer.CancelAll();
            return;
        }
        if (input.Id == Mouse)
        {
            MousePosition = input.Position;
            if (input.Kind is Kind.Press or Kind.Release) IsMouseDown = input.Kind == Kind.Press;
        }
        var known = Find(input.Id);
        switch (input.Kind)
        {
            case Kind.Wheel:
                Pointer.Turn(input.Position, input.Notches);
                break;
            case Kind.Press when known == null && (AreSeveralAllowed || s_fingers.TrueForAll(static f => f.IsGone)):
                s_fingers.Add(new() { Id = input.Id, Position = input.Position, LastPosition = input.Position });
                Pointer.Of(input.Id).Press(input.Position);
                break;
            case Kind.Move when known != null || input.Id == Mouse:
                if (known != null) known.Position = input.Position;
                Pointer.Of(input.Id).Move(input.Position);
                break;
            case Kind.Release when known != null:
                known.Position = input.Position;
                known.IsGone = true;
                Pointer.Of(input.Id).Release(input.Position);
                break;
        }
    }

    static Finger? Find(long id)
    {
        foreach (var finger in s_fingers)
            if (finger.Id == id && !finger.IsGone) return finger;
        return null;
    }

    enum Kind { Press, Move, Release, Wheel, Cancel }

    readonly record struct Input(Kind Kind, long Id, Vector2 Position, Vector2 Notches = default);

    sealed class Finger
    {
        public long Id;
        public Vector2 Position, LastPosition;
        public bool IsGone;
    }
}

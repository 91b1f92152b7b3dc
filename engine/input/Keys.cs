namespace Engine;

/// <summary>The keys that the game and its text fields know. The back key of a phone is Escape.</summary>
public enum Key { Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, A, C, V, X }

/// <summary>
/// The keyboard. What is fed between frames takes effect in order at the start of the next one. While somebody is typed
/// into, the keys that he uses are his alone.
/// </summary>
public static class Keys
{
    static readonly List<Input> s_fed = [];
    static uint s_down, s_released;

    /// <summary>Who gets texts and the keys for editing them.</summary>
    internal static ITypedInto? Target { get; set; }

    /// <summary>What was written though an input method was still working on it. Some send it once more when they notice.</summary>
    internal static string? Finished { get; set; }

    /// <summary>In this frame.</summary>
    public static bool WentDown(Key key) => (s_down & 1u << (int)key) != 0;

    /// <summary>In this frame.</summary>
    public static bool WasReleased(Key key) => (s_released & 1u << (int)key) != 0;

    /// <param name="command">With the key that makes a command of it: control, or on a Mac the command key.</param>
    /// <param name="isRepeat">It is still held; only texts care.</param>
    public static void Press(Key key, bool command = false, bool shift = false, bool isRepeat = false) =>
        s_fed.Add(new(Kind.Press, key, command, shift, isRepeat));

    public static void Release(Key key) => s_fed.Add(new(Kind.Release, key));

    /// <summary>Finished text, typed or from an input method.</summary>
    public static void Type(string text) => s_fed.Add(new(Kind.Text, Text: text));

    /// <summary>What an input method is still working on; empty when it has stopped.</summary>
    public static void Compose(string text) => s_fed.Add(new(Kind.Composition, Text: text));

    /// <summary>The player looks at another window.</summary>
    public static void Interrupt() => s_fed.Add(new(Kind.Interruption));

    internal static void Reset()
    {
        s_fed.Clear();
        Target = null;
        Finished = null;
        s_down = s_released = 0;
    }

    internal static void Run()
    {
        s_down = s_released = 0;
        for (var i = 0; i < s_fed.Count; i++) Take(s_fed[i]);
        s_fed.Clear();
    }

    static void Take(in Input input)
    {
        switch (input.Kind)
        {
            case Kind.Press when Target?.OnKey(input.Key, input.Command, input.Shift) != true && !input.IsRepeat:
                s_down |= 1u << (int)input.Key;
                break;
            case Kind.Release:
                s_released |= 1u << (int)input.Key;
                break;
            case Kind.Text:
                if (input.Text != Finished) Target?.OnText(input.Text);
                Finished = null;
                break;
            case Kind.Composition:
                if (input.Text.Length > 0) Finished = null;
                Target?.OnComposition(input.Text);
                break;
            case Kind.Interruption:
                Target?.OnInterrupted();
                break;
        }
    }

    enum Kind { Press, Release, Text, Composition, Interruption }

    readonly record struct Input(Kind Kind, Key Key = default, bool Command = false, bool Shift = false, bool IsRepeat = false, string Text = "");
}

/// <summary>Something that the player types into.</summary>
interface ITypedInto
{
    /// <summary>True when the key meant something here.</summary>
    bool OnKey(Key key, bool command, bool shift);

    void OnText(string text);

    void OnComposition(string text);

    /// <summary>An input method forgets what it was working on.</summary>
    void OnInterrupted();

    /// <summary>A finger has come down on something.</summary>
    void OnPressed(SceneObject? under);

    /// <summary>Where it is typed, in pixels of the screen: input methods show their list beside it.</summary>
    Area Place { get; }
}

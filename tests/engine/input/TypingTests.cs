/*
 * Tests text editing and key states apart from any widget. Keys_edit_a_text turns a marked string
 * into text, caret and selection, applies one key or insertion to a TextEditor and writes the
 * result back in the same notation. The other test steps the game loop to see how long a key
 * counts as pressed or released.
 */
namespace Tests;

public class TypingTests
{
    /// <summary>
    /// Deleting and moving go by what a reader sees as one letter: か with its combining mark, or a
    /// family emoji of several code points, goes in one step. Left on a selection only drops it and
    /// puts the caret at its start.
    /// </summary>
    [Theory]
    // "|" is the caret, "[" the other end of a selection
    [InlineData("あお|い", "Backspace", "あ|い")]
    [InlineData("あお|い", "Delete", "あお|")]
    [InlineData("か\u3099👨‍👩‍👧|", "Backspace", "か\u3099|")]
    [InlineData("か\u3099|x", "Left", "|か\u3099x")]
    [InlineData("a[bc|d", "x", "ax|d")]
    [InlineData("a[bc|d", "Left", "a|bcd")]
    [InlineData("a|bcd", "shift Right", "a[b|cd")]
    [InlineData("ab|cd", "command A", "[abcd|")]
    [InlineData("ab\ncd|", "Home", "ab\n|cd")]
    [InlineData("a|b\ncd", "End", "ab|\ncd")]
    [InlineData("ab|", "Enter", "ab\n|")]
    [InlineData("|", "Backspace", "|")]
    public void Keys_edit_a_text(string before, string key, string expected)
    {
        var editor = new TextEditor { HasLines = true, Text = before.Replace("|", "").Replace("[", "") };
        editor.MoveTo(before.Replace("[", "").IndexOf('|'), false);
        if (before.Contains('['))
        {
            // The anchor is set first, then the caret is moved with the selection kept. "[" stands
            // before "|", so the caret's index is one less: "a[bc|d" gives 1 and 3.
            editor.MoveTo(before.IndexOf('['), false);
            editor.MoveTo(before.IndexOf('|') - 1, true);
        }
        var words = key.Split(' ');
        // Parsing heeds case, so "A" is a key while "x" is inserted as text. Press must report
        // each key as used, even Backspace in an empty text.
        if (Enum.TryParse<Key>(words[^1], out var pressed)) Assert.True(editor.Press(pressed, words[0] == "command", words[0] == "shift"));
        else editor.Insert(key);

        // The caret is marked first because an anchor before it keeps its index.
        var marked = editor.Text.Insert(editor.Caret, "|");
        if (editor.Anchor != editor.Caret) marked = marked.Insert(editor.Anchor, "[");
        Assert.Equal(expected, marked);
    }

    [Fact]
    public void Keys_count_for_one_frame()
    {
        GameLoop.Start();
        Keys.Press(Key.Escape);
        // Down and up before one step must both be seen in that frame, so a quick press isn't
        // lost.
        Keys.Release(Key.Escape);
        GameLoop.Step(0.1f);
        Assert.Equal((true, true, false), (Keys.WentDown(Key.Escape), Keys.WasReleased(Key.Escape), Keys.WentDown(Key.Enter)));
        GameLoop.Step(0.1f);
        Assert.Equal((false, false), (Keys.WentDown(Key.Escape), Keys.WasReleased(Key.Escape)));
    }
}

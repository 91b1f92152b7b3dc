/*
 * Checks the typing of a message with tags, the number label and the wording of byte sizes.
 */
using Kelm.Core.Utils;
using Kelm.Extensions;

namespace Tests.Architecture;

public class TextHelperTests
{
    [Fact]
    public void A_message_is_typed_letter_by_letter_and_tags_take_no_time()
    {
        GameLoop.Start();
        const string Message = "A<color=#f00>B</color><sprite name=star>C";
        var label = new SceneObject("label", ui: true).AddComponent<RichLabel>();
        var message = new RichTextMessageData(Message);
        // A, B, the sprite and C count; the colour tags do not.
        Assert.Equal(4, message.Length);

        var tween = message.PlayTween(label, 4);
        List<string> shown = [Shown()];
        GameLoop.Step(0); // a tween begins in the frame after the one that made it
        while (tween.IsRunning)
        {
            GameLoop.Step(1);
            shown.Add(Shown());
        }
        // Each step of 1 out of 4 adds one counted piece, and a tag behind a piece appears along
        // with it, as the opening tag does with A.
        Assert.Equal(["", "A<color=#f00>", "A<color=#f00>B</color>", "A<color=#f00>B</color><sprite name=star>", Message], shown);

        // A tween that was started and killed must not leave the next text cut short.
        message.PlayTween(label, 4).Kill();
        label.SetTextWithComma(-1234567L);
        Assert.Equal("-1,234,567", Shown());

        string Shown() => label.Text[..Math.Min(label.ShownLength, label.Text.Length)];
    }

    /// <summary>
    /// Units change at steps of 1024, so 1536 is 1.5kB, and a negative size stays in bytes.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5B")]
    [InlineData(1023, "1023B")]
    [InlineData(1536, "1.5kB")]
    [InlineData(1048576, "1MB")]
    [InlineData(5L << 30, "5GB")]
    public void Bytes(long bytes, string text) => Assert.Equal(text, ByteUtility.BytesToReadableString(bytes));
}

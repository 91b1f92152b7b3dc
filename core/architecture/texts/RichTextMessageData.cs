namespace Kelm.Core.Utils;

/// <summary>A message that is typed out. Tags take no time; a picture in the text takes as long as a letter.</summary>
public sealed class RichTextMessageData
{
    const string SpriteTag = "<sprite ";

    public RichTextMessageData(string message)
    {
        CharArray = message.ToCharArray();
        var indexes = new List<int>(message.Length);
        for (var i = 0; i < message.Length; i++)
        {
            if (message[i] != '<')
            {
                indexes.Add(i);
                continue;
            }
            if (string.CompareOrdinal(message, i, SpriteTag, 0, SpriteTag.Length) == 0) indexes.Add(i);
            i = message.IndexOf('>', i);
            if (i < 0) break;
        }
        Indexes = [.. indexes];
    }

    public char[] CharArray { get; }

    /// <summary>Where each letter or picture begins.</summary>
    public int[] Indexes { get; }

    public int Length => Indexes.Length;

    public Tween PlayTween(RichLabel text, float duration)
    {
        text.SetText(CharArray);
        text.ShownLength = 0;
        return Tween.Between(0f, Length, duration, Show).With(Ease.Linear).LinkTo(text);

        void Show(float count) => text.ShownLength = (int)count < Length ? Indexes[(int)count] : int.MaxValue;
    }
}

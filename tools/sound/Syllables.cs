/*
 * Compares the lead notes under each line of words with the syllables it can be sung on, and
 * yields a remark where they don't match. Remarks reduces the line to kana with Ruby and Silent;
 * their number is the upper limit, and without those that Shared finds it is the lower.
 */
using System.Text.RegularExpressions;
using Pack.Orchestra;

/// <summary>Whether every line of words has a note for each of its syllables; ん, っ, ー and a repeated vowel may share one.</summary>
static partial class Syllables
{
    [GeneratedRegex("<r=(.*?)>.*?</r>")]
    private static partial Regex Ruby();

    [GeneratedRegex("[ゃゅょァィゥェォャュョぁぃぅぇぉ、。！？…「」　 ]")]
    private static partial Regex Silent();

    [GeneratedRegex("[んっーンッ]|(?<=[おこそとのほもよろごぞどぼょうくすつぬふむゆるぐずぶゅ])う|(?<=[えけせてねへめれげぜでべい])い")]
    private static partial Regex Shared();

    public static IEnumerable<string> Remarks(Piece piece)
    {
        var tune = piece.Notes.FindAll(static note => note.Part.Name == "lead");
        foreach (var (start, beats, section) in piece.Places)
            foreach (var (i, (bar, text)) in section.Words.Index())
            {
                var from = start + (bar - 1) * piece.Beats;
                // The last line lasts until its section ends.
                var to = start + (i + 1 < section.Words.Count ? (section.Words[i + 1].Bar - 1) * piece.Beats : beats);
                // A note on the border counts for the line that begins there, even when rounding
                // puts it slightly early.
                var notes = tune.Count(note => note.Beat > from - .01 && note.Beat < to - .01);
                var kana = Silent().Replace(Ruby().Replace(text, "$1"), "");
                // がっこう gives 2 to 4, since っ and う may share a note.
                var (least, most) = (kana.Length - Shared().Count(kana), kana.Length);
                // Kanji left without a reading fall outside this range and are reported whatever
                // the count.
                if (notes < least || notes > most || kana.Any(static c => c is not (>= 'ぁ' and <= 'ー')))
                    yield return $"{section.Name} bar {bar}: {kana} has {least} to {most} syllables, the tune {notes} notes";
            }
    }
}

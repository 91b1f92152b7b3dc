namespace Engine;

/// <summary>Where a Japanese line may end, and which signs bring empty room with them.</summary>
static class LineBreaks
{
    const string Opening = "「『（【〈《〔［｛〘〖“‘([{";
    const string Closing = "」』）】〉》〕］｝〙〗”’)]}";
    const string Stops = "、。，．";
    const string NeverFirst = Closing + Stops + "・：；？！ー々ゝゞヽヾ゛゜〜～％℃‰ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ,.:;?!%";
    const string NeverLast = Opening + "￥＄＃＋－±¥$#っッ";
    const string Chains = "…‥―—";
    const string WordEnds = "はがにでとものへやばてたならるうくすむ";

    public static bool Between(char before, char after)
    {
        if (after == ' ' || before is '\u00A0' or '\u2060' || after is '\u00A0' or '\u2060') return false;
        if (before == ' ') return !NeverFirst.Contains(after);
        if (NeverLast.Contains(before) || NeverFirst.Contains(after) || BelongsToSignBefore(after)) return false;
        if (before == after && Chains.Contains(before)) return false;
        return IsWide(before) || IsWide(after);
    }

    /// <summary>
    /// Whether a reader would pause here: behind a stop, before a bracket, behind one that no particle follows, or where a new word
    /// begins behind a particle or an ending.
    /// </summary>
    public static bool BetweenPhrases(char before, char after) =>
        before is ' ' or '！' or '？' or 'を' || HasRoomBefore(after) || HasRoomAfter(before) && !(Closing.Contains(before) && IsHiragana(after))
            || WordEnds.Contains(before) && char.IsLetterOrDigit(after) && !IsHiragana(after);

    /// <summary>Accents, variants and second halves never stand alone.</summary>
    public static bool BelongsToSignBefore(char c) =>
        char.IsLowSurrogate(c) || c is '\u200D' or (>= '\uFE00' and <= '\uFE0F') or (>= '\u0300' and <= '\u036F') or '\u3099' or '\u309A' or '\uDB40';

    /// <summary>Where these two meet, the empty half of a sign is too much.</summary>
    public static bool MeetsTightly(char sign, char next) =>
        HasRoomAfter(sign) ? HasRoomAfter(next) || HasRoomBefore(next) || next is '！' or '？' : HasRoomBefore(sign) && HasRoomBefore(next);

    /// <summary>A wide bracket's second half.</summary>
    public static bool Closes(char c) => c >= '\u3000' && Closing.Contains(c);

    /// <summary>The left half of this wide sign is empty.</summary>
    public static bool HasRoomBefore(char c) => c >= '\u3000' && Opening.Contains(c);

    /// <summary>The right half of this wide sign is empty.</summary>
    public static bool HasRoomAfter(char c) => c >= '\u3000' && (Closing.Contains(c) || Stops.Contains(c));

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309F';

    public static bool IsKanaOrStop(char c) => c is (>= '\u3000' and < '\u3400') or >= '\uFF00';

    /// <summary>Kanji, kana and symbols: lines may break beside them.</summary>
    static bool IsWide(char c) => c is >= '\u2E80' or (>= '\u2190' and <= '\u2BFF') or '…' or '‥' or '―' or '—' or '※';
}

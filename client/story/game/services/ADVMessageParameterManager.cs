/*
 * Fills the placeholders in story texts from three tables that InitializeAsync loads.
 * ConvertMessage removes comments, puts in the fixed words and then the nicknames, for which the
 * current speaker must have been set beforehand. ConvertSpeakerName looks up a whole name instead
 * of searching for markers. The repeated replacing is done in ReplaceTextWithDictionary, which
 * messages and nicknames share.
 */
using System.Text.RegularExpressions;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>
/// Makes texts ready to be read: 《key》 is a fixed word or the player's name, ＜key＞ what the speaker calls somebody, and what
/// stands between &lt;!-- and --&gt; is for writers only.
/// </summary>
public sealed partial class ADVMessageParameterManager : IADVMessageConverter, IADVObjectInitializer
{
    const string ReplaceTextFileName = "replace_text_table";
    const string NicknameDataFileName = "character_nickname_data";
    const string SpeakerNameDataFileName = "character_speaker_name_data";
    const string DefaultSpeakerState = "通常";

    /// <summary>Words may contain others; deeper or longer than this they contain themselves.</summary>
    const int MaxPasses = 101, MaxLength = 10_000;

    readonly Dictionary<string, string> _replaceTextTableDic = [];
    /// <summary>
    /// By speaker, or by speaker（state）, then by key; the words have already been through
    /// ConvertNickname.
    /// </summary>
    readonly Dictionary<string, Dictionary<string, string>> _nicknameDataDic = [];
    readonly Dictionary<string, string> _displaySpeakerDataDic = [];

    public ADVCharacterParam? CurrentSpeaker { get; set; }

    public IReadOnlyDictionary<string, Dictionary<string, string>> NicknameDataDic => _nicknameDataDic;

    /// <summary>Once more when the player has another name.</summary>
    public async Task InitializeAsync(ADVProvider provider)
    {
        // Needed for a second run: names.Add throws on a key that is still there from the first.
        _replaceTextTableDic.Clear();
        _nicknameDataDic.Clear();
        _displaySpeakerDataDic.Clear();
        // This table is filled before the nicknames are read, because ConvertNickname resolves
        // 《key》 while loading. A line of the file with the same key replaces the entry made here.
        ADVUserDataHelper.AddUserNameTable(_replaceTextTableDic);
        await ADVUtility.LoadTableDataAsync(ReplaceTextFileName, 2, line => _replaceTextTableDic[line[0]] = line[1]);
        await ADVUtility.LoadTableDataAsync(NicknameDataFileName, 3, line =>
        {
            if (!_nicknameDataDic.TryGetValue(line[0], out var names)) _nicknameDataDic[line[0]] = names = [];
            names.Add(line[1], ConvertNickname(line[2]));
        });
        await ADVUtility.LoadTableDataAsync(SpeakerNameDataFileName, 2, line => _displaySpeakerDataDic[line[0]] = line[1]);
    }

    public void SetCurrentSpeaker(ADVCharacterParam? speaker) => CurrentSpeaker = speaker;

    public string ConvertMessage(string str)
    {
        // Comments go first, so that keys inside them are not looked up. The 《key》 step precedes
        // the nicknames because its words may bring in ＜key＞.
        str = ReplaceTextWithDictionary(Comment().Replace(str, ""), ReplaceTextFormat(), _replaceTextTableDic, skipWarning: true);
        if (!ReplaceNicknameFormat().IsMatch(str)) return str;
        if (CurrentSpeaker is not { CharacterName: var speaker, StateName: var state })
        {
            ADVDebugLog.LogWarning("現在の話者が設定されていません");
            return str;
        }
        if (!_nicknameDataDic.TryGetValue(speaker ?? "", out var names))
        {
            ADVDebugLog.LogWarning($"character_nickname_data から話者を取得できませんでした:{speaker}");
            return str;
        }
        // The state's table takes the place of the plain one and is not merged with it: a key
        // missing there comes out as a bare word with an error, even if the plain table has it.
        if (!string.IsNullOrEmpty(state) && state != DefaultSpeakerState && _nicknameDataDic.TryGetValue($"{speaker}（{state}）", out var inState))
            names = inState;
        return ReplaceTextWithDictionary(str, ReplaceNicknameFormat(), names, skipWarning: false);
    }

    /// <summary>What stands on the name plate.</summary>
    public string ConvertSpeakerName(string name) => _displaySpeakerDataDic.GetValueOrDefault(name) ?? _replaceTextTableDic.GetValueOrDefault(name) ?? name;

    public string ConvertNickname(string text) => ReplaceTextWithDictionary(text, ReplaceTextFormat(), _replaceTextTableDic, skipWarning: false);

    /// <summary>The first 《key》 that no table knows.</summary>
    public string? GetUndefinedReplaceText(string text) => GetUndefinedString(text, ReplaceTextFormat(), _replaceTextTableDic);

    public static string? GetUndefinedString(string text, Regex pattern, IReadOnlyDictionary<string, string> map) =>
        pattern.Matches(text).Select(static match => match.Groups[1].Value).FirstOrDefault(key => !map.ContainsKey(key));

    /// <summary>An unknown key stays as a bare word.</summary>
    public static string ReplaceTextWithDictionary(string text, Regex pattern, IReadOnlyDictionary<string, string> map, bool skipWarning)
    {
        var original = text;
        // Each pass handles the markers found at its start; markers inside the words put in are
        // left to the next. If a stands for x《b》 and b for y, 《a》 becomes x《b》, then xy, and the
        // third pass finds nothing and returns.
        for (var pass = 0; pass < MaxPasses && text.Length < MaxLength; pass++)
        {
            var matches = pattern.Matches(text);
            if (matches.Count == 0) return text;
            foreach (var match in matches.DistinctBy(static match => match.Value))
            {
                var key = match.Groups[1].Value;
                if (!map.TryGetValue(key, out var value))
                {
                    if (!skipWarning) ADVDebugLog.LogError($"文言の置換対象を取得できませんでした:{key}\n{original}");
                    value = key;
                }
                text = text.Replace(match.Value, value);
            }
        }
        // Only the limits lead here. The last pass may still have removed the final marker, so the
        // text is tested before an error is logged.
        if (pattern.IsMatch(text)) ADVDebugLog.LogError($"文字列置換の無限ループ:{pattern}:{original}");
        return text;
    }

    [GeneratedRegex("《(.*?)》")] private static partial Regex ReplaceTextFormat();
    [GeneratedRegex("＜(.*?)＞")] private static partial Regex ReplaceNicknameFormat();
    [GeneratedRegex("<!--(.*?)-->")] private static partial Regex Comment();
}

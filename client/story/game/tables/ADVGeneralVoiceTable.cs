/*
 * Groups the rows of a voice table by speaker and turns a speaker and a voice name into the file
 * paths to try. InitializeAsync has to finish before the lookups find anything, and it depends on
 * the order of the rows, since one group can copy from another. GetFileNames builds on GetTable,
 * which picks the table that serves a speaker.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Short lines that everybody has in his own voice. Scripts ask for them by a name.</summary>
public sealed class ADVGeneralVoiceTable
{
    const string GeneralVoiceTableName = "sound_general_voice_table_v2";
    const string WildCard = "*";
    const string Inherit = "@Inherit";
    const string ConditionStateKey = "@状態=";

    /// <summary>Under each speaker's name, and under the whole line that names the speakers.</summary>
    readonly Dictionary<string, Dictionary<string, string>> _voiceTables = [];

    public async Task InitializeAsync()
    {
        foreach (var line in await ADVSettingTableReader.LoadAsync(GeneralVoiceTableName, 2, 2))
        {
            var group = line.GroupName ?? throw new FormatException($"{GeneralVoiceTableName}: a line stands before the first group: {line[0]}");
            if (!_voiceTables.TryGetValue(group, out var table))
            {
                _voiceTables[group] = table = [];
                // For a group "A＆B" the keys "A＆B", "A" and "B" hold one and the same dictionary,
                // so a row added to the group reaches both speakers.
                foreach (var speaker in group.Split('＆')) _voiceTables[speaker] = table;
            }
            // Inherit copies what the named group holds at this moment: that group must stand
            // earlier, or the indexer throws, and rows below can override the copies. State rows
            // are keyed by their first column, ordinary ones by the second, with the file name as
            // value.
            if (line[0].StartsWith(Inherit, StringComparison.Ordinal))
                foreach (var (key, value) in _voiceTables[line[1]].ToArray()) table[key] = value;
            else if (line[0].StartsWith(ConditionStateKey, StringComparison.Ordinal)) table[line[0]] = line[1];
            else table[ADVUtility.ReplaceResourceName(line[1])] = line[0];
        }
    }

    public IReadOnlyDictionary<string, string>? GetTable(string? speakerName)
    {
        if (string.IsNullOrEmpty(speakerName)) return null;
        // The wildcard table replaces a missing table; it doesn't fill gaps in one that exists.
        return _voiceTables.GetValueOrDefault(speakerName) ?? _voiceTables.GetValueOrDefault(WildCard);
    }

    /// <summary>Where the voice may lie: first that for the speaker's state.</summary>
    public string[]? GetFileNames(ADVCharacterParam speaker, string voiceName)
    {
        if (GetTable(speaker.CharacterName)?.TryGetValue(voiceName, out var file) != true) return null;
        var id = ADVCharacterResourceLoader.Instance?.CharacterIdTable.GetOrDefault(speaker.CharacterName!, -1) ?? -1;
        // With id 7, file "a" and a state format "x_{0}" the result is voice_0007/voice_0007_x_a,
        // then voice_0007/voice_0007_a.
        return GetTable(speaker.CharacterName)!.TryGetValue(ConditionStateKey + speaker.StateName, out var format)
            ? [PathOf(string.Format(format, file)), PathOf(file!)] : [PathOf(file!)];

        string PathOf(string name) => $"voice_{id:0000}/voice_{id:0000}_{name}";
    }
}

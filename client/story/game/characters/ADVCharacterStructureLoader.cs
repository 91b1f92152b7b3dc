/*
 * Finds the ADVCharacterStructure of a character by name and keeps it for the next request.
 * InitializeAsync has to finish first, because it sets the number table and both row tables that
 * GetStructure reads. GetStructure joins the character's number, one define and the fitting
 * accessory rows into a structure. A change of the player's gender takes two names out of the
 * cache, so these are built again when next asked for.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>The structures of all characters, made when they are first asked for.</summary>
public sealed class ADVCharacterStructureLoader
{
    const string CharacterStructureDefinesFileName = "character_structure_defines";
    const string CharacterStructureExtraPartsFileName = "character_structure_extra_parts";
    const string WildCard = "*";

    readonly Dictionary<string, ADVCharacterStructure> _cache = [];
    ADVCharacterIdTable _charaIdTable = null!;
    StructureDefines _defines = null!;
    StructureExtraParts _extraParts = null!;

    public async Task InitializeAsync(ADVCharacterIdTable charaIdTable, ICollection<IDisposable> disposable)
    {
        _charaIdTable = charaIdTable;
        _defines = await LoadAsync<StructureDefines>(CharacterStructureDefinesFileName);
        _extraParts = await LoadAsync<StructureExtraParts>(CharacterStructureExtraPartsFileName);
        _cache.Clear();
        // The subscription goes to the caller's collection, which has to dispose of it. Structures
        // already handed out are not changed by the removal.
        disposable.Add(ADVUserDataHelper.GetUserGender().Subscribe(_ =>
        {
            _cache.Remove(ADVUserDataHelper.ReservedWordUserSpeakerName);
            _cache.Remove(ADVUserDataHelper.ReservedWordAssistantSpeakerName);
        }));
    }

    /// <summary>None for a name without a number or without layers.</summary>
    public ADVCharacterStructure? GetStructure(string? characterName)
    {
        if (string.IsNullOrEmpty(characterName)) return null;
        if (_cache.TryGetValue(characterName, out var structure)) return structure;
        var id = _charaIdTable.GetOrDefault(characterName, -1);
        // The first fitting row wins, so a wildcard row hides the rows for single characters that
        // come after it. A failed search is not cached and runs again next time.
        if (id < 0 || Array.Find(_defines.Array, x => IsFor(x.TargetChara)) is not { } define) return null;
        // Unlike the define, all fitting accessory rows are taken, in table order.
        return _cache[characterName] = new(id, define, Array.FindAll(_extraParts.Array, x => IsFor(x.TargetChara)));

        bool IsFor(string[] names) => names.Contains(WildCard) || names.Contains(characterName);
    }

    static async Task<T> LoadAsync<T>(string fileName) where T : class =>
        await ADVSettingTableReader.LoadJsonAsync<T>(fileName) ?? throw new FileNotFoundException($"The table {fileName} is missing.");

    sealed class StructureDefines
    {
        public ADVCharacterStructure.StructureDefine[] Array = [];
    }

    sealed class StructureExtraParts
    {
        public ADVCharacterStructure.StructureExtraParts[] Array = [];
    }
}

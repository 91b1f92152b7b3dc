/*
 * Maps the names of speakers to character numbers. InitializeAsync reads the table once, then a
 * subscription keeps two reserved names in step with the player's gender, so lookups of those two
 * can change their answer later.
 */
using System.Globalization;
using Kelm.UseCase.UserData;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>The number of each character that scripts name. Below 1 he has no pictures.</summary>
public sealed class ADVCharacterIdTable
{
    const string CharacterIdTableFileName = "character_id_table";

    readonly Dictionary<string, int> _ids = [];

    /// <summary>The player and his assistant change their numbers with the player's gender.</summary>
    public async Task InitializeAsync(ICollection<IDisposable> disposables)
    {
        await ADVUtility.LoadTableDataAsync(CharacterIdTableFileName, 2, line => _ids[line[0]] = int.Parse(line[1], CultureInfo.InvariantCulture));
        // Subscribed after the table is read, so the gender wins over rows for the reserved names.
        // Whoever owns the collection must dispose it to stop the updates.
        disposables.Add(ADVUserDataHelper.GetUserGender().Subscribe(gender =>
        {
            _ids[ADVUserDataHelper.ReservedWordUserSpeakerName] = (int)UserDataGenderHelper.GetCharacterId(gender);
            _ids[ADVUserDataHelper.ReservedWordAssistantSpeakerName] = (int)UserDataGenderHelper.GetCharacterId(UserDataGenderHelper.Reverse(gender));
        }));
    }

    public int GetOrDefault(string name, int defaultId) => _ids.GetValueOrDefault(name, defaultId);
    public bool IsValidName(string? name) => name != null && _ids.ContainsKey(name);
    /// <summary>
    /// Without the flag, of the numbers 0, 1 and 7 only the last two stay.
    /// </summary>
    public List<string> GetNameList(bool withNoImageChara) => [.. _ids.Where(x => withNoImageChara || x.Value > 0).Select(static x => x.Key)];
}

/*
 * Keeps the look, hide type, gradation and dirty mark of characters in dictionaries keyed by name,
 * apart from the figures, so that they outlast them. Setters change only this stored state; a
 * figure takes on a look when its own InitializeAsync gets the parameter. CreateCharacterAsync
 * makes a figure, registers it with the ADVViewObjectManager and adds those whom the current
 * relationship states attach to it. InitializeAsync must run first, and needs
 * ADVCharacterResourceLoader.Instance to be there.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>
/// Knows everybody who appears in a story by the name that scripts write, and how he looks, also while he is off the stage. It
/// only creates the figures: others place, move and take them away.
/// </summary>
public sealed class ADVCharacterManager : Component, IADVObjectInitializer
{
    const int InvalidCharaId = -1;
    /// <summary>
    /// Under this key SetHide stores the hide type for those who have no entry of their own.
    /// </summary>
    const string CharacterNameAll = "全て";

    readonly ADVCharacterView _characterImage = null!;
    readonly Dictionary<string, ADVCharacterParam> _currentParameterDictionary = [];
    readonly Dictionary<string, ADVCharacterHideType> _hideDictionary = [];
    readonly Dictionary<string, ADVCharacterViewImage.GradationSetting?> _gradationDictionary = [];

    /// <summary>Who looks different from how he was drawn.</summary>
    readonly Dictionary<string, bool> _dirtyDictionary = [];
    /// <summary>
    /// Ordered, because GetRelationshipChildren takes the first match: the order of the loader
    /// decides between two relationships with the same carrier.
    /// </summary>
    readonly OrderedDictionary<ADVCharacterRelationship, string> _relationshipStates = [];
    ADVViewObjectManager _objectManager = null!;

    static ADVCharacterResourceLoader Resources => ADVCharacterResourceLoader.Instance!;

    public Task InitializeAsync(ADVProvider provider)
    {
        _objectManager = provider.Get<ADVViewObjectManager>()!;
        _relationshipStates.Clear();
        foreach (var relationship in Resources.RelationshipLoader.Array) _relationshipStates[relationship] = relationship.DefaultState;
        // An entry of one's own wins over the one for everybody, so hiding or showing all leaves
        // these two at icon only.
        SetHide(ADVUserDataHelper.ReservedWordUserSpeakerName, ADVCharacterHideType.IconOnly);
        SetHide("ジル", ADVCharacterHideType.IconOnly);
        return Task.CompletedTask;
    }

    /// <summary>Nothing is seen of somebody who is in no table.</summary>
    public ADVCharacterHideType GetHideType(string? characterName) =>
        string.IsNullOrEmpty(characterName) || Resources.CharacterIdTable.GetOrDefault(characterName, InvalidCharaId) == InvalidCharaId
            ? ADVCharacterHideType.HideAll
        : _hideDictionary.TryGetValue(characterName, out var own) ? own
        : _hideDictionary.GetValueOrDefault(CharacterNameAll);

    public void SetHide(string characterName, ADVCharacterHideType hideType) => _hideDictionary[characterName] = hideType;

    /// <summary>For figures that are yet to come.</summary>
    public void SetGradation(string characterName, ADVCharacterViewImage.GradationSetting? setting) => _gradationDictionary[characterName] = setting;

    /// <summary>
    /// False for a name that was never marked.
    /// </summary>
    public bool IsDirty(string characterName) => _dirtyDictionary.GetValueOrDefault(characterName);
    public void SetDirty(string characterName, bool value) => _dirtyDictionary[characterName] = value;

    public ADVCharacterParam GetCurrentParameter(string characterName)
    {
        // The same object comes back at each call, so changes that a caller makes to it are kept.
        // Asking is enough to create it: GetCurrentBodyName for a new name also adds that
        // character to GetCurrentParameters.
        if (_currentParameterDictionary.TryGetValue(characterName, out var known)) return known;
        return _currentParameterDictionary[characterName] = new()
        {
            CharacterName = characterName,
            BodyName = ADVCharacterView.DefaultBodyName,
            PoseName = ADVCharacterView.DefaultPoseName,
            FaceName = ADVCharacterView.DefaultFaceName,
            StateName = Resources.StructureLoader.GetStructure(characterName)?.DefaultState,
        };
    }

    /// <summary>
    /// The next request starts again from the default look. Hide type, gradation and dirty mark
    /// stay.
    /// </summary>
    public void RemoveCurrentParameter(string characterName) => _currentParameterDictionary.Remove(characterName);
    /// <summary>
    /// A live view of the dictionary: a loop over it must not ask for a character who isn't in it
    /// yet, as that adds one and breaks the enumeration.
    /// </summary>
    public IReadOnlyCollection<ADVCharacterParam> GetCurrentParameters() => _currentParameterDictionary.Values;
    public string? GetCurrentBodyName(string characterName) => GetCurrentParameter(characterName).BodyName;
    public string? GetCurrentPoseName(string characterName) => GetCurrentParameter(characterName).PoseName;
    public string? GetCurrentFaceName(string characterName) => GetCurrentParameter(characterName).FaceName;

    public Dictionary<string, string> GetCurrentExtraParts(string characterName)
    {
        var param = GetCurrentParameter(characterName);
        // The stored parts if there are some, else the structure's defaults, else an empty
        // dictionary. The fallback isn't stored by this call.
        return param.ExtraParts ?? Resources.StructureLoader.GetStructure(characterName)?.GetDefaultExtraParts(param) ?? [];
    }

    public void SetExtraPartsState(string characterName, string? partsName, string? state)
    {
        // A character without a structure gives null here, which counts as invalid like an unknown
        // part or state. Nothing is changed then.
        if (partsName == null || state == null || Resources.StructureLoader.GetStructure(characterName)?.IsValidParts(partsName, state) != true)
        {
            ADVDebugLog.LogError($"無効なアクセサリ：{characterName}：{partsName}：{state}");
            return;
        }
        var parts = GetCurrentExtraParts(characterName);
        parts[partsName] = state;
        // Needed for the first change: the parts then come from the defaults, and without this
        // assignment the new state would be lost.
        GetCurrentParameter(characterName).ExtraParts = parts;
        SetDirty(characterName, true);
    }

    /// <summary>With all whom he carries. None for somebody who is there already. The caller draws and shows him.</summary>
    public async Task<ADVCharacterView?> CreateCharacterAsync(string speakerName)
    {
        if (!TryCreateCharacterView(speakerName, out var parent)) return null;
        // Those who are carried are drawn and shown here, one after another, so the carrier is
        // returned only when they are ready.
        foreach (var child in GetRelationshipChildren(speakerName) ?? [])
        {
            // Somebody who is on the stage already stays where he is and isn't attached to the
            // carrier.
            if (!TryCreateCharacterView(child.Name, out var view)) continue;
            // The child is registered under his own name, so the manager has to be told separately
            // to take him away when the carrier hides.
            parent.OnHide += () => _objectManager.HideImmediate(child.Name);
            view.SetParentView(parent, child.OffsetX, child.OffsetY);
            await view.InitializeAsync(GetCurrentParameter(child.Name));
            view.Show();
        }
        return parent;
    }

    public bool TryCreateCharacterView(string speakerName, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ADVCharacterView? view)
    {
        view = null;
        if (_objectManager.Get(speakerName)) return false;
        view = _characterImage.Clone(Transform);
        view.CharacterName = speakerName;
        // Registered at once, before anything is drawn, so a second request for the same name
        // fails even while the first still waits for its pictures.
        _objectManager.Add(speakerName, view);
        // A stored null is passed on too; only a name without an entry leaves the gradation of the
        // copy untouched.
        if (_gradationDictionary.TryGetValue(speakerName, out var gradation)) view.ViewImage.SetGradation(gradation);
        return true;
    }

    /// <summary>Of the first relationship in which he carries somebody now.</summary>
    public ADVCharacterRelationship.Child[]? GetRelationshipChildren(string speakerName)
    {
        // A relationship whose present state gives nothing is passed over. Only the direct
        // children are returned, and CreateCharacterAsync doesn't look for children of theirs.
        foreach (var (relationship, state) in _relationshipStates)
            if (relationship.GetState(state) is { } current && current.Parent == speakerName) return current.Children;
        return null;
    }

    /// <summary>Seen when who carries comes on next.</summary>
    public void UpdateRelationshipState(string relationName, string stateName)
    {
        // An unknown relation name changes nothing. Writing to an existing key keeps its position,
        // and so its precedence.
        if (_relationshipStates.Keys.FirstOrDefault(x => x.RelationName == relationName) is { } relationship) _relationshipStates[relationship] = stateName;
    }
}

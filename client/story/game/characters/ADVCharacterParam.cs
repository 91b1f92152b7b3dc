namespace Kelm.ADV;

/// <summary>How a character looks. Loading the picture fills in what is left empty.</summary>
public sealed class ADVCharacterParam
{
    public string? CharacterName { get; set; }

    /// <summary>The dress.</summary>
    public string? BodyName { get; set; }
    public string? PoseName { get; set; }
    public string? FaceName { get; set; }
    public bool Dyed { get; set; }

    /// <summary>Chooses the drawing for a distance.</summary>
    public string? AtlasSuffix { get; set; }
    public string? NearName { get; set; }
    public string? StateName { get; set; }

    /// <summary>Accessories and their states; none while nobody has decided on them.</summary>
    public Dictionary<string, string>? ExtraParts { get; set; }

    /// <summary>The accessories that go with the dress, and then these, written "name=state".</summary>
    public void AddExtraParts(IEnumerable<string>? extraParts)
    {
        if (extraParts == null) return;
        if (ADVCharacterResourceLoader.Instance?.StructureLoader.GetStructure(CharacterName) is not { } structure)
        {
            Log.Error($"アクセサリを付けられないキャラクターです：{CharacterName}");
            return;
        }
        ExtraParts = structure.GetDefaultExtraParts(this);
        foreach (var extra in extraParts)
            if (extra.Split('=', 2) is [var name, var state] && structure.IsValidParts(name, state)) ExtraParts[name] = state;
            else Log.Error($"アクセサリの設定が正しくありません：{extra}");
    }
}

namespace Kelm.ADV;

/// <summary>Where the things of stories lie.</summary>
public static class ADVResourcePath
{
    /// <summary>The template of every story, among the built-in resources.</summary>
    public const string ADVPrefabPath = "ADV";
    public const string CharacterFolderPath = "Character/";
    public const string BackgroundFolderPath = "Background/";
    public const string ItemFolderPath = "ADV/Item/";
}

namespace Kelm.ADV;

/// <summary>What is kept from the player of somebody who speaks. Scripts write these names.</summary>
public enum ADVCharacterHideType
{
    None = 0,
    HideAll = 1,
    IconOnly = 2,
    HideExistence = 3,
}

/// <param name="IsHideBody">He is not seen on the stage.</param>
/// <param name="IsHideIcon">Nor in the message window.</param>
/// <param name="IsHideMessage">What he says is not shown either.</param>
public sealed record ADVCharacterHideSettings(bool IsHideBody, bool IsHideIcon, bool IsHideMessage);

public static class ADVCharacterHideTypeHelper
{
    static readonly ADVCharacterHideSettings ForNone = new(false, false, false);
    static readonly ADVCharacterHideSettings ForHideAll = new(true, true, false);
    static readonly ADVCharacterHideSettings ForIconOnly = new(true, false, false);
    static readonly ADVCharacterHideSettings ForHideExistence = new(true, true, true);

    public static ADVCharacterHideSettings GetSettings(ADVCharacterHideType type) => type switch
    {
        ADVCharacterHideType.HideAll => ForHideAll,
        ADVCharacterHideType.IconOnly => ForIconOnly,
        ADVCharacterHideType.HideExistence => ForHideExistence,
        _ => ForNone,
    };

    public static bool IsHideBody(ADVCharacterHideType type) => GetSettings(type).IsHideBody;
    public static bool IsHideIcon(ADVCharacterHideType type) => GetSettings(type).IsHideIcon;
    public static bool IsHideMessage(ADVCharacterHideType type) => GetSettings(type).IsHideMessage;

    /// <summary>No picture of him is needed at all.</summary>
    public static bool IsHideCharacterImage(ADVCharacterHideType type) => IsHideBody(type) && IsHideIcon(type);

    /// <summary>By name or number; anything else hides nothing.</summary>
    public static ADVCharacterHideType Parse(string? text) => Enum.TryParse<ADVCharacterHideType>(text, out var type) ? type : ADVCharacterHideType.None;

    public static string[] GetStringArray() => Enum.GetNames<ADVCharacterHideType>();
}

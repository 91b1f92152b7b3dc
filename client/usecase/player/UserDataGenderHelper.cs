namespace Kelm.UseCase.UserData;

/// <summary>The player and his assistant are always of different gender.</summary>
public static class UserDataGenderHelper
{
    const uint ManId = 9001;
    const uint WomanId = 9002;

    public static Gender Reverse(Gender gender) => gender switch
    {
        Gender.Men => Gender.Women,
        Gender.Women => Gender.Men,
        _ => Gender.None,
    };

    /// <summary>The character who stands for the player in stories and battles.</summary>
    public static uint GetCharacterId(Gender gender) => gender == Gender.Women ? WomanId : ManId;

    public static string GetDefaultName(Gender gender) => UserDataUseCaseStrings.DefaultUserName;
    public static string GetAssistantName(Gender gender) => UserDataUseCaseStrings.DefaultAssistantName;
}

[MasterStringHolder]
public static class UserDataUseCaseStrings
{
    public static readonly MasterString DefaultUserName = "ルイ";
    public static readonly MasterString DefaultAssistantName = "レイ";
}

using Kelm.UseCase.UserData;

namespace Kelm.ADV;

/// <summary>The player in the stories: names and gender.</summary>
public static class ADVUserDataHelper
{
    public const string ReservedWordUserSpeakerName = "主人公";
    public const string ReservedWordAssistantSpeakerName = "補佐";
    public const string ReservedWordUserName = "主人公名";
    public const string ReservedWordAssistantName = "補佐名";
    public const string ReservedWordUserGender = "主人公性別";
    public const string ReservedWordGenderMen = "男";
    public const string ReservedWordGenderWomen = "女";

    public static ReadOnlyReactiveValue<Gender> GetUserGender() => UserDataUseCaseFactory.Create().Get().UserGender;

    /// <summary>What texts put in the place of the reserved words.</summary>
    public static void AddUserNameTable(IDictionary<string, string> dictionary)
    {
        var user = UserDataUseCaseFactory.Create().Get();
        var gender = user.UserGender.Value;
        dictionary[ReservedWordUserName] = dictionary[ReservedWordUserSpeakerName] = WithoutWords(user.UserName.Value ?? "");
        dictionary[ReservedWordAssistantName] = dictionary[ReservedWordAssistantSpeakerName] = UserDataGenderHelper.GetAssistantName(gender);
        dictionary[ReservedWordUserGender] = gender == Gender.Women ? ReservedWordGenderWomen : ReservedWordGenderMen;
    }

    /// <summary>The brackets of reserved words give way to similar ones: nothing in a name stands for anything else, least of all for the name.</summary>
    static string WithoutWords(string name) => name.Replace('《', '≪').Replace('》', '≫').Replace('＜', '〈').Replace('＞', '〉');
}

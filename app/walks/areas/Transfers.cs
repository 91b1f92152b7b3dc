using Walking;

namespace App;

static class Transfers
{
    /// <summary>
    /// <c>recall code</c> and <c>recall password</c> type what the player has noted when his transfer code was issued, wide, as a Japanese
    /// input method does.
    /// </summary>
    [WalkCommand("recall")]
    static void Recall(WalkLine line)
    {
        var noted = InheritCodeSaveData.Instance;
        var text = line.Word(0) switch
        {
            "code" => $"{noted.InheritCode}",
            "password" => noted.InheritPassword,
            _ => throw line.Wrong("there is a \"code\" and a \"password\" to recall"),
        };
        Keys.Type(string.Concat(text.Select(static sign => (char)(sign - '!' + '！'))));
    }
}

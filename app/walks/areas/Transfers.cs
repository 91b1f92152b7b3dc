using Walking;

namespace App;

static class Transfers
{
    /// <summary><c>recall code</c> and <c>recall password</c> type what the player has noted when his transfer code was issued.</summary>
    [WalkCommand("recall")]
    static void Recall(WalkLine line)
    {
        var noted = InheritCodeSaveData.Instance;
        Keys.Type(line.Word(0) switch
        {
            "code" => $"{noted.InheritCode}",
            "password" => noted.InheritPassword,
            _ => throw line.Wrong("there is a \"code\" and a \"password\" to recall"),
        });
    }
}

/*
 * Holds the texts with which the mock server turns down a request, and wraps one in a
 * RequestException with the Cancel code. Because only makes the exception; the caller has to throw
 * it.
 */
using Kelm.Network;
using Vintrel.Network;

namespace MockServer.Logic;

/// <summary>What the player reads when the server says no.</summary>
static class Refusal
{
    public const string NotEnoughItems = "アイテムが足りません";
    public const string NotEnoughCurrency = "クリスタルが足りません";
    public const string OtherPrice = "費用が変わりました。\nもう一度おためしください。";
    public const string SoldOut = "購入できる回数の上限に達しています";
    public const string OtherState = "ゲームサーバーの記録と合いません。\nタイトルに戻って、もう一度おためしください。";
    public const string WrongItem = "このアイテムは使えません";
    public const string NoLongerReceivable = "期間の終わった任務の報酬は受け取れません";
    public const string NothingChosen = "交換する数をえらんでください";

    public static RequestException Because(string text) => new((uint)ErrorCode.Cancel, text, text);
}

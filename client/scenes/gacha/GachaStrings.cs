/*
 * Holds the texts of the gacha screens, several of them patterns with numbered places for values.
 * The number in braces is the position of the argument, so it must match what the formatting code
 * hands over.
 */
namespace Kelm.Scene.Gacha;

[MasterStringHolder]
public static class GachaStrings
{
    public static readonly MasterString CautionLackCost = "{0}が不足しています";
    public static readonly MasterString CostTypePaymentDia = "クリスタル（有償）";
    public static readonly MasterString CostTypeFreeDia = "クリスタル";
    public static readonly MasterString CostTypeTicket = "チケット";
    /// <summary>
    /// The leading 1 is fixed text and the count alone is filled in: 3 reads 1日3回限定.
    /// </summary>
    public static readonly MasterString LotteryTextDailyReset = "1<size=80%>日</size>{0}<size=80%>回限定</size>";
    public static readonly MasterString CostTypeFreeOnce = "初回無料";
    /// <summary>
    /// Groups the thousands and keeps a digit for zero: 12000 reads ×12,000, and 0 reads ×0.
    /// </summary>
    public static readonly MasterString CostValueText = "×{0:#,##0}";
    public static readonly MasterString PaymentCurrencyText = "(有償 {0:#,##0})";
    public static readonly MasterString LotteryCountDefault = "{0}<size=80%>回引く</size>";
    public static readonly MasterString TermText = "{0:yy/MM/dd HH:mm}まで";
    public static readonly MasterString TicketText = "{0:#,##0}";
    public static readonly MasterString ProgressValue = "{0}<size=18>/{1}</size>";
    public static readonly MasterString CardAcquisition = "獲得済肖像画はアイテムに変換されます。";
    public static readonly MasterString ItemAcquisition = "{0}個の{1}を獲得しました。";
    public static readonly MasterString VoiceText = "CV: {0}";
    public static readonly MasterString SingerText = "Singer: {0}";
    public static readonly MasterString Unseen = "前回引いて、まだ見ていない肖像画があります。\nいまからお見せします。クリスタルは減りません。";
    public static readonly MasterString NothingToDraw = "いまは、引けるガチャがありません";
}

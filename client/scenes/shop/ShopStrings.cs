/*
 * Holds the shop's texts, which views and view models show as they are or fill through Format.
 * Arguments are matched by position, so a changed placeholder needs the same change wherever the
 * text is filled. The pattern #,##0 groups digits by thousands and still writes a zero as 0.
 */
namespace Kelm.Scene.Shop;

[MasterStringHolder]
public static class ShopStrings
{
    public static readonly MasterString PurchaseUseCaseInitializeError = "ショップ情報の取得に失敗しました\nタイトルへ戻ります";
    public static readonly MasterString ConfirmTitle = "購入確認";
    public static readonly MasterString PurchaseTotal = "クリスタル{0:#,##0}個を購入します";
    /// <summary>
    /// First the paid crystals, then the free ones: 1200 and 300 fill the two places in that order.
    /// </summary>
    public static readonly MasterString PurchaseSeparate = "(有償{0:#,##0}個 + <color=#da2963>無償{1:#,##0}個</color>)";
    public static readonly MasterString PurchasePass = "プレミアムパスの購入が完了しました";
    public static readonly MasterString PurchasePassAddLevel = "レベルが{0}に上がりました";
    public static readonly MasterString PurchasePassAddQuestTimesLimit = "クエストの挑戦回数が1日{0}回増えました";
    public static readonly MasterString OverPurchasedTitle = "購入不可";
    /// <summary>
    /// The limit, the month's total so far and the price of this purchase, in that order. The wide
    /// spaces line the three rows up.
    /// </summary>
    public static readonly MasterString OverPurchasedMessage =
        "<color=#da2963>今月の購入額が上限に達しています</color>\n\n<align=\"left\">　　　　　限度額　　　　　¥{0:#,##0}\n現在の累計購入額　　　　　¥{1:#,##0}\n　　　　　購入額　　　　　¥{2:#,##0}";
    public static readonly MasterString OverPurchaseCount = "購入回数上限を超えているため\n購入できませんでした";
    public static readonly MasterString OverTermPurchaseCount = "購入済みのため\n購入できませんでした";
    public static readonly MasterString OverMaxCrystal = "クリスタルの所持数が上限に達しているため\n購入できませんでした";
    public static readonly MasterString OverEndAt = "販売期間の終了した商品のため\n購入できませんでした";
    public static readonly MasterString BirthDayUnRegistered = "誕生日が登録されていません";
    public static readonly MasterString FailedCheckProduct = "この商品は現在購入できません";
    /// <summary>
    /// Needs a date, not a finished text: MM is the month, mm the minutes.
    /// </summary>
    public static readonly MasterString MissionPassTermText = "{0:MM/dd HH:mm}　まで";
    public static readonly MasterString MissionPassCautionText = "※限定SSR肖像画は今後再登場する可能性があります";
    public static readonly MasterString SceneName = "ショップ";
    public static readonly MasterString PriceValue = "{0:#,##0}";
    public static readonly MasterString DebugPriceValue = "¥{0:#,##0}";
    public static readonly MasterString PaymentCurrencyValue = "有償{0:#,##0}個";
    public static readonly MasterString BonusFreeCurrencyValue = "+\n<color=#da2963>無償{0:#,##0}個";
    public static readonly MasterString PaymentServices = "資金決済法";
    public static readonly MasterString SpecifiedCommercial = "特定商法取引法";
    public static readonly MasterString ShopProductTypeMissionPass = "ルミナパス";
    public static readonly MasterString ButtonTextBuyCurrency = "クリスタル購入";
    public static readonly MasterString ConfirmCrystalPopupMessage = "{0:#,##0}\n<size=80%>{1:#,##0}";
    public static readonly MasterString ButtonTextPrice = "¥{0:#,##0}";
    public static readonly MasterString RewardNumText = "× {0:#,##0}";
    public static readonly MasterString ItemPrice = "{0:#,##0}";
    public static readonly MasterString PaymentItemPrice = "{0:#,##0}(有償)";
    public static readonly MasterString PurchaseOnlyLimitCount = "あと{0}回購入可能";
    /// <summary>
    /// This and the weekly and monthly texts take the whole limit of the period, whereas
    /// PurchaseOnlyLimitCount takes what remains.
    /// </summary>
    public static readonly MasterString PurchaseDailyLimitCount = "毎日{0}回購入可能";
    public static readonly MasterString PurchaseWeeklyLimitCount = "毎週{0}回購入可能";
    public static readonly MasterString PurchaseMonthlyLimitCount = "毎月{0}回購入可能";
    /// <summary>
    /// Takes a time span already turned into text by GetLimitResetAtText.
    /// </summary>
    public static readonly MasterString PurchaseRemain = "{0}後購入回数リセット";
    /// <summary>
    /// The percent sign stands outside the braces, so nothing is multiplied: 20 gives 20%.
    /// </summary>
    public static readonly MasterString Discount = "{0}%\nOFF";
    public static readonly MasterString NoRemainPurchaseItemCount = "購入回数上限に達しました";
}

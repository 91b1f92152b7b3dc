/*
 * Holds the texts that the purchase code shows in its waiting popup, notices and errors.
 */
namespace Kelm.UseCase.Purchase;

[MasterStringHolder]
public static class PurchaseStrings
{
    public static readonly MasterString FailedAgeRegister = "誕生日の登録に失敗しました";
    public static readonly MasterString FailedCheckProduct = "この商品は現在購入できません";
    public static readonly MasterString PurchaseConfirmTitle = "購入中";
    /// <summary>
    /// The restart helps because SendPendingAsync hands over open purchases once the store has
    /// started again; the cancel button is locked for the first ten seconds.
    /// </summary>
    public static readonly MasterString PurchaseConfirmMessage = "現在購入処理中です。\n購入処理が完了しない場合はキャンセルボタンを押すか、ゲームを再起動してください";
    public static readonly MasterString DuplicateTransaction = "すでに購入が完了しています";
    public static readonly MasterString UserCancelled = "購入がキャンセルされました";
    public static readonly MasterString ExistingPurchasePending = "すでに商品を購入中です";
    public static readonly MasterString DeferredPurchase = "お支払いを完了させてから\n再起動をしてください";
    public static readonly MasterString FailedPurchase = "購入に失敗しました";
    public static readonly MasterString FailedReceipt = "購入済み商品の付与に失敗しました";
}

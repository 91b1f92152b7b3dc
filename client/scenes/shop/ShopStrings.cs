namespace Kelm.Scene.Shop;

[MasterStringHolder]
public static class ShopStrings
{
    public static readonly MasterString PurchasePass = "プレミアムパスの購入が完了しました";
    public static readonly MasterString PurchasePassAddLevel = "レベルが{0}に上がりました";
    public static readonly MasterString PurchasePassAddQuestTimesLimit = "クエストの挑戦回数が1日{0}回増えました";
}

using Kelm.UIParts.Popup;
using Kelm.WebView;

namespace Kelm.Popup.Review;

/// <summary>Asks a player who is happy just now for a review, but not too often.</summary>
[MasterStringHolder]
public static class ReviewPopup
{
    public static readonly MasterString Title = "レビューのお願い";
    public static readonly MasterString Message = "ルミナートは楽しんでいただけましたか？\nよろしければレビューをお願いします。";

    public static async Task ShowAsync()
    {
        if (!ReviewPopupSaveData.Instance.CanShow()) return;
        ReviewPopupSaveData.Instance.UpdateDate(); // a refusal counts too
        if (await CommonPopup.ShowConfirmAsync(Title, Message)) await StorePage.OpenAsync(Title);
    }
}

using Kelm.UIParts.Popup;

namespace Kelm.Presentation;

/// <summary>Stands where a screen will be that the game does not have yet.</summary>
public static class UnfinishedScreen
{
    public static Task ShowNoticeAsync() => CommonPopup.ShowNoticeAsync("準備中です");
}

using Kelm.Presentation;

namespace Kelm.Popup.MusicList;

/// <summary>Will let the player choose the music of automatic battles.</summary>
public static class MusicListPopup
{
    public static Task ShowAsync(MusicListPopupViewModel viewModel) => UnfinishedScreen.ShowNoticeAsync();
}

public sealed class MusicListPopupViewModel;

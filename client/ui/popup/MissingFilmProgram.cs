using Kelm.Core.UI.Popup;

namespace Kelm.UIParts.Popup;

/// <summary>A server may have films that need a program of their own. Who lacks it is told so, once.</summary>
[MasterStringHolder]
public static class MissingFilmProgram
{
    public static readonly MasterString Message = "この動画の再生には、\nffmpegというソフトが必要です。\nインストールしてから、もう一度お試しください。";

    static IDisposable? s_untold;

    [StartHook]
    internal static void Initialize() =>
        s_untold ??= VideoPlayer.LacksProgram.Take(1).Subscribe(static _ => CommonPopup.ShowNoticeAsync(Message, isForeground: true).Forget());
}

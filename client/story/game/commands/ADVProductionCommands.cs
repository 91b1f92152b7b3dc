/*
 * Plays the parts of a story that fill the screen: title card, movie and end roll. Each command
 * takes its views and managers from args.Provider and waits until what it shows has ended. The
 * movie and the end roll first go through TakeOverScreenAsync, which waits for the backlog to
 * close, ends auto and skip mode and stops voice and music. Both block the back key while they
 * play.
 */
using System.Text.RegularExpressions;
using Kelm.Core.UI;
using Kelm.UseCase.GameOption;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>The title card of the story, and before it another one if that is written.</summary>
[ADVCommand("開始演出")]
public sealed class ADVCommandPlayStartEffect : ADVCommandBase
{
    [ADVCommandParam("追加タイプ")] readonly int _additionalType;
    [ADVCommandParam("追加ヘッダ")] readonly string? _additionalHeader;
    [ADVCommandParam("追加タイトル")] readonly string? _additionalTitle;

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        // The project data may be missing; then the view model gets null and the window type falls
        // back to 0.
        var master = args.Provider.Get<ADVProjectDataManager>()?.ScenarioMaster;
        var windows = args.Provider.Get<ADVTitleWindowViewContainer>()!;
        var title = new ADVTitleWindowViewModel(master);
        if (!string.IsNullOrEmpty(_additionalHeader))
            await windows.Get(_additionalType).ShowAsync(new(_additionalHeader, _additionalTitle, title.Category), args.CancellationToken);
        await windows.Get((int)(master?.TitleType ?? 0)).ShowAsync(title, args.CancellationToken);
    }
}

[ADVCommand("動画再生")]
public sealed partial class ADVCommandPlayMovie : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _resourceName = "";

    /// <summary>As 1280x720.</summary>
    [ADVCommandParam("サイズ")] readonly string _sizeStr = "";

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        using var block = BackKeyBlocker.BlockWithUsing();
        await args.TakeOverScreenAsync();
        var options = GameOptionUseCaseFactory.Create().SoundSettings;
        // The pattern is not anchored, so it finds a size inside longer text too: "1280x720" gives
        // 1280 and 720. Text without such a pair, like the empty default, leaves the size null.
        Vector2? size = Size().Match(_sizeStr) is { Success: true } match ? new(uint.Parse(match.Groups[1].Value), uint.Parse(match.Groups[2].Value)) : null;
        await args.Provider.Get<ADVMovieView>()!.PlayAsync(_resourceName, options.BgmMute.Value ? 0 : options.BgmVolume.Value, size, args.CancellationToken);
    }

    [GeneratedRegex("([0-9]+)x([0-9]+)")] private static partial Regex Size();
}

[ADVCommand("エンドロール")]
public sealed class ADVCommandEndRoll : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly int _endRollId;

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        await args.TakeOverScreenAsync();
        var (sound, manager) = (args.Provider.Get<ADVSoundManager>()!, args.Provider.Get<ADVEndRollManager>()!);
        var endRoll = await manager.CreateAsync((uint)_endRollId);
        // Null when the roll may not be skipped. Then there is no overlay either, which is why the
        // click handler below can rely on skip.
        var skip = endRoll.IsShowSkipButton ? new TaskCompletionSource() : null;
        var overlay = skip == null ? null : await manager.CreateSkipButtonAsync();
        if (overlay)
        {
            overlay.SkipButtonActive = false;
            overlay.OnClickScreen.Subscribe(_ => overlay.SkipButtonActive = !overlay.SkipButtonActive).RegisterTo(overlay.DestroyToken);
            overlay.OnClickSkip.Subscribe(_ => skip!.TrySetResult()).RegisterTo(overlay.DestroyToken);
        }
        // Keeps the fade of the last music event until the roll is over, where it serves the final
        // stop. An event without names changes this value alone and lets the music play on; a time
        // below 0 counts as none.
        float? fadeTime = null;
        endRoll.OnRaisePlayBGM.Subscribe(music =>
        {
            fadeTime = music.FadeTime >= 0 ? music.FadeTime : null;
            if (string.IsNullOrEmpty(music.Names)) return;
            sound.SetBGMFadeTime(fadeTime);
            sound.PlayBGMList(music.Names.Split('&'), loop: false);
        }).RegisterTo(endRoll.DestroyToken);
        using (BackKeyBlocker.BlockWithUsing()) await endRoll.PlayAsync(skip);
        sound.SetBGMFadeTime(fadeTime);
        sound.StopBGM();
        if (overlay) overlay.Object.Destroy();
        endRoll.Object.Destroy();
    }
}

static class ADVScreenTakeover
{
    /// <summary>Waits until nobody reads in the backlog, and makes it still.</summary>
    public static async Task TakeOverScreenAsync(this ADVCommandArgs args)
    {
        await args.Provider.Get<ADVBacklogWindowView>()!.WaitForClose(args.CancellationToken);
        args.Status.AutoMode.Set(false);
        args.Status.SkipMode.Set(false);
        var sound = args.Provider.Get<ADVSoundManager>()!;
        sound.StopVoice();
        sound.StopBGM();
    }
}

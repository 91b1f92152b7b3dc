/*
 * Turns script commands for voice, music and sound effects into calls on ADVSoundManager.
 * ADVCommandAddVoiceFile registers the folders in which ADVCommandVoice later seeks its file, so
 * it has to run first. The two voice commands do not play directly: they hand ADVMessageManager a
 * delegate and, outside skip mode, ask it to play. The commands that start or stop music set the
 * fade time on the manager just before.
 */
using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Names the folders of the story's voices, parted by '：'. They are fetched before the story begins.</summary>
[ADVCommand("音声ファイル読込")]
public sealed class ADVCommandAddVoiceFile : ADVCommandBase, IADVAddVoiceCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _fileNames = "";

    /// <summary>
    /// Only the full-width colon parts the names, not an ASCII one. A text without it gives an
    /// array of one.
    /// </summary>
    public string[] GetVoiceFilePathList() => _fileNames.Split('：');

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        if (args.Provider.Get<ADVSoundManager>() is not { } sound) return Task.CompletedTask;
        var ready = ScenarioReadyUseCaseFactory.Create();
        // Each folder is registered together with whether its download was skipped.
        // ADVCommandVoice gets such a flag back from FindVoiceFilePath.
        foreach (var directory in GetVoiceFilePathList()) sound.AddVoiceDirectory(directory, ready.IsDownloadSkipped(directory));
        return Task.CompletedTask;
    }
}

[ADVCommand("音停止")]
public sealed class ADVCommandAllSoundStop : ADVCommandBase
{
    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        args.Provider.Get<ADVSoundManager>()!.StopAllSound();
        return Task.CompletedTask;
    }
}

/// <summary>Several tracks, joined by '＆', take turns.</summary>
[ADVCommand("音BGM")]
public sealed class ADVCommandBGMStart : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _bgmName = "";
    [ADVCommandParam("時間")] readonly float _fadeTime = -1;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var sound = args.Provider.Get<ADVSoundManager>()!;
        // A time below 0, as by default, is passed as null, which also replaces what an earlier
        // command has set; 0 is passed on as a real time.
        sound.SetBGMFadeTime(_fadeTime >= 0 ? _fadeTime : null);
        sound.PlayBGMList(args.Provider.Get<ADVViewObjectManager>()!.SplitObjectNames(_bgmName), loop: true);
        return Task.CompletedTask;
    }
}

[ADVCommand("音BGM停止")]
public sealed class ADVCommandBGMStop : ADVCommandBase
{
    [ADVCommandParam("時間")] readonly float _fadeTime = -1;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var sound = args.Provider.Get<ADVSoundManager>()!;
        sound.SetBGMFadeTime(_fadeTime >= 0 ? _fadeTime : null);
        sound.StopBGM();
        return Task.CompletedTask;
    }
}

/// <summary>Glides while the story goes on. It outlasts the story.</summary>
[ADVCommand("音BGM音量")]
public sealed class ADVCommandBGMVolume : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly float _volume;
    [ADVCommandParam("時間")] readonly float _fadeTime = -1;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var sound = args.Provider.Get<ADVSoundManager>()!;
        // Starts from the volume of the moment and is not awaited, so the next command runs while
        // BgmVolume is still changing.
        Tween.To(() => sound.BgmVolume, volume => sound.BgmVolume = volume, _volume, _fadeTime).CompleteWithCancel(args.CancellationToken).Forget();
        return Task.CompletedTask;
    }
}

/// <summary>One of the short lines that everybody has.</summary>
[ADVCommand("汎用Voice")]
public sealed class ADVCommandGeneralVoice : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _voiceName = "";
    [ADVCommandParam("非表示")] readonly int _hide;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var provider = args.Provider;
        // Without a named speaker there is nobody whose line could be picked, so nothing happens.
        if (provider.Get<ADVMessageParameterManager>()?.CurrentSpeaker is not { CharacterName.Length: > 0 } speaker) return Task.CompletedTask;
        var messages = provider.Get<ADVMessageManager>()!;
        // The speaker is caught now, so a later call of the delegate does not follow another
        // CurrentSpeaker. The sound manager is looked up only at the call; without one the result
        // is default.
        if (_hide == 0) messages.SetVoicePlayer(() => provider.Get<ADVSoundManager>()?.PlayGeneralVoice(speaker, _voiceName) ?? default);
        if (!args.Status.IsSkipMode) messages.PlayVoice();
        return Task.CompletedTask;
    }
}

[ADVCommand("音SE")]
public sealed class ADVCommandSE : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _seName = "";
    [ADVCommandParam("ループ")] readonly int _loop;

    /// <summary>The script waits, unless the sound goes on for ever.</summary>
    [ADVCommandParam("終了待ち")] readonly int _waitFinish;
    [ADVCommandParam("音量")] readonly float _volume = 1;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        if (args.Status.IsSkipMode) return Task.CompletedTask;
        var playback = args.Provider.Get<ADVSoundManager>()!.PlaySE(_seName, _loop != 0, _volume);
        // A looping sound is not waited for even when 終了待ち is set, since it would never let the
        // script go on.
        return _loop == 0 && _waitFinish != 0 ? playback.WaitFinishedAsync(args.CancellationToken) : Task.CompletedTask;
    }
}

[ADVCommand("音SE停止")]
public sealed class ADVCommandSEStop : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _cueName = "";
    [ADVCommandParam("時間")] readonly float _fadeTime;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        args.Provider.Get<ADVSoundManager>()!.StopSE(_cueName, _fadeTime);
        return Task.CompletedTask;
    }
}

/// <summary>The voice of the next page, out of the story's folders.</summary>
[ADVCommand("音Voice")]
public sealed class ADVCommandVoice : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _voiceName = "";
    [ADVCommandParam("音量")] readonly float _volume = 1;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var (sound, messages) = (args.Provider.Get<ADVSoundManager>()!, args.Provider.Get<ADVMessageManager>()!);
        var speaker = args.Provider.Get<ADVMessageParameterManager>()?.CurrentSpeaker?.CharacterName;
        var (path, isSkipped) = sound.FindVoiceFilePath(speaker, _voiceName);
        // Has to come before the null check: a voice whose download was skipped is passed over
        // quietly, and only one missing for another reason is logged.
        if (isSkipped) return Task.CompletedTask;
        if (path == null)
        {
            ADVDebugLog.LogError($"音Voice：読み込み可能なファイルが見つかりません：{speaker}：{_voiceName}");
            return Task.CompletedTask;
        }
        // Set in skip mode as well, where only the playing below is left out. The early returns
        // above keep the former player.
        messages.SetVoicePlayer(() => sound.PlayVoice(path, _volume));
        if (!args.Status.IsSkipMode) messages.PlayVoice();
        return Task.CompletedTask;
    }
}

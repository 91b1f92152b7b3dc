/*
 * Plays a story's music, sound effects and voices through the shared sound manager, which
 * InitializeAsync has to fetch before anything can be played. Names for music and effects are
 * translated by tables, and a name without an entry is used as it is. Effects and voices are
 * recorded when they start, and the stop methods work from these records. For music only two flags
 * are kept, from which IsRevertBgmOnExit tells whether the earlier track must return.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.UseCase.UserData;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>All that is heard in one story. It remembers what it has started, so that it can stop it.</summary>
public sealed class ADVSoundManager : IADVObjectInitializer
{
    const string BgmTableName = "sound_bgm_table";
    const string SeTableName = "sound_se_table";

    readonly Dictionary<string, string> _bgmTable = [];
    readonly Dictionary<string, string> _seTable = [];
    /// <summary>
    /// Folders are searched in the order in which they were added. One that is added twice keeps
    /// its first place and its first flag.
    /// </summary>
    readonly OrderedDictionary<string, bool> _voiceFileDirectories = [];
    readonly List<AudioPlayback> _voicePlaybacks = [];
    /// <summary>
    /// By name after the table, so that a script name and its file name share one list. Ended
    /// playbacks stay in it until a stop method takes them out.
    /// </summary>
    readonly Dictionary<string, List<AudioPlayback>> _sePlaybacks = [];
    readonly Dictionary<string, string> _speakerFormats = [];
    ISoundManager _soundManager = null!;
    long _currentTime;
    bool _isBgmChanged, _isHoldBgmOnExit;

    public ADVGeneralVoiceTable GeneralVoiceTable { get; } = new();
    public IReadOnlyDictionary<string, string> BgmTable => _bgmTable;
    public IReadOnlyDictionary<string, string> SeTable => _seTable;
    public float DefaultBgmFadeTime { get; set; }

    /// <summary>May put other music in the place of some, by the time.</summary>
    public IResourceNameConverter? BgmNameConverter { get; set; }

    /// <summary>On top of what the player has set.</summary>
    public float BgmVolume
    {
        get => _soundManager.BGMPlayer.AudioPlayer.ScriptVolume;
        set => _soundManager.BGMPlayer.AudioPlayer.ScriptVolume = value;
    }

    /// <summary>The music from before has to come back when the story is over.</summary>
    public bool IsRevertBgmOnExit => _isBgmChanged && !_isHoldBgmOnExit;

    public void SetHoldBgmOnExit(bool isHold) => _isHoldBgmOnExit = isHold;

    public async Task InitializeAsync(ADVProvider provider)
    {
        _soundManager = SoundManager.Instance!;
        _currentTime = provider.Status.CurrentTime;
        DefaultBgmFadeTime = provider.Config.DefaultBgmFadeTime;
        // Both formats are rewritten with each gender that arrives, the assistant getting the
        // reverse one. The subscription ends with the provider's disposables.
        provider.Disposables.Add(ADVUserDataHelper.GetUserGender().Subscribe(gender =>
        {
            _speakerFormats[ADVUserDataHelper.ReservedWordUserSpeakerName] = FormatOf(gender);
            _speakerFormats[ADVUserDataHelper.ReservedWordAssistantSpeakerName] = FormatOf(UserDataGenderHelper.Reverse(gender));
        }));
        await ADVUtility.LoadTableDataAsync(BgmTableName, 2, line => _bgmTable[ADVUtility.ReplaceResourceName(line[0])] = line[1], false);
        await ADVUtility.LoadTableDataAsync(SeTableName, 2, line => _seTable[ADVUtility.ReplaceResourceName(line[0])] = line[1], false);
        await GeneralVoiceTable.InitializeAsync();

        // For id 7 the result is "{0}_0007", into which FindVoiceFilePath puts the file name:
        // "hello" becomes "hello_0007".
        static string FormatOf(Gender gender) => $"{{0}}_{UserDataGenderHelper.GetCharacterId(gender):0000}";
    }

    public void PlayBGM(string bgmName, bool loop, Action? onComplete = null)
    {
        // The converter sees the script's own name; only its result is normalised and looked up in
        // the table. Without a converter, or when it returns null, the name stays.
        bgmName = ADVUtility.ReplaceResourceName(BgmNameConverter?.Convert(bgmName, _currentTime) ?? bgmName);
        SoundHelper.Play(_soundManager.BGMPlayer, _bgmTable.GetValueOrDefault(bgmName, bgmName), loop, onComplete: onComplete);
        _isBgmChanged = true;
    }

    /// <summary>Several tracks take turns, each once.</summary>
    /// <param name="loop">Begins anew behind the last one.</param>
    public void PlayBGMList(IReadOnlyList<string> bgmNames, bool loop)
    {
        // A single track leaves looping to the player; with several, each is played without loop
        // and its end starts the next. An empty list changes nothing.
        if (bgmNames.Count == 1) PlayBGM(bgmNames[0], loop);
        else if (bgmNames.Count > 1) Play(0);

        void Play(int index)
        {
            // With three tracks, index 3 is the first track again if loop is set; otherwise 3 is
            // not below 3 and the chain ends.
            if (loop || index < bgmNames.Count) PlayBGM(bgmNames[index % bgmNames.Count], false, () => Play(index + 1));
        }
    }

    public void StopBGM()
    {
        _soundManager.BGMPlayer.Stop();
        // Silence counts as a change too, so the earlier music is due back unless the hold is set.
        _isBgmChanged = true;
    }

    /// <summary>Without a time the story's own.</summary>
    public void SetBGMFadeTime(float? fadeTime = null) => _soundManager.BGMPlayer.SetFadeTime(fadeTime ?? DefaultBgmFadeTime);

    public AudioPlayback PlaySE(string seName, bool loop, float volume)
    {
        seName = _seTable.GetValueOrDefault(seName, seName);
        if (!_sePlaybacks.TryGetValue(seName, out var playbacks)) _sePlaybacks[seName] = playbacks = [];
        var playback = _soundManager.SEPlayer?.Play(seName, volume, loop, ISEPlayer.SEInterval) ?? default;
        playbacks.Add(playback);
        return playback;
    }

    /// <summary>All that was started under this name.</summary>
    public void StopSE(string cueName, float fadeTime)
    {
        // The list is taken out before the fades begin, so a sound started meanwhile under this
        // name gets a new list and plays on.
        if (!_sePlaybacks.Remove(_seTable.GetValueOrDefault(cueName, cueName), out var playbacks)) return;
        foreach (var playback in playbacks) playback.StopAsync(fadeTime).Forget();
    }

    /// <summary>
    /// Stops short sounds as well as loops, at once and without a fade.
    /// </summary>
    public void StopAllLoopSe()
    {
        foreach (var playback in _sePlaybacks.Values.SelectMany(static x => x)) playback.Stop();
        _sePlaybacks.Clear();
    }

    /// <param name="isSkip">The player did not want to fetch it.</param>
    public void AddVoiceDirectory(string directory, bool isSkip) => _voiceFileDirectories.TryAdd(directory, isSkip);

    /// <summary>In the first folder that has it. The player's own figure and the assistant speak with the voices of their genders.</summary>
    public (string? Path, bool IsSkipped) FindVoiceFilePath(string? speaker, string fileName)
    {
        if (speaker != null && _speakerFormats.TryGetValue(speaker, out var format)) fileName = string.Format(format, fileName);
        foreach (var (directory, isSkipped) in _voiceFileDirectories)
        {
            var path = $"{directory}/{fileName}";
            if (_soundManager.VoicePlayer.Loader.IsExist(path)) return (path, isSkipped);
        }
        return (null, false);
    }

    /// <summary>One voice at a time.</summary>
    public AudioPlayback PlayVoice(string voiceName, float volume)
    {
        StopVoice();
        var playback = _soundManager.VoicePlayer.Play(voiceName, volume, false, null, 0);
        _voicePlaybacks.Add(playback);
        return playback;
    }

    public void StopVoice()
    {
        foreach (var playback in _voicePlaybacks) playback.Stop();
        _voicePlaybacks.Clear();
    }

    /// <summary>
    /// Without a file PlayVoice is not reached, so a voice that is running goes on.
    /// </summary>
    public AudioPlayback PlayGeneralVoice(ADVCharacterParam speaker, string voiceName) =>
        GetEnableGeneralVoiceFileName(speaker, voiceName) is { } file ? PlayVoice(file, 1) : default;

    public string? GetEnableGeneralVoiceFileName(ADVCharacterParam speaker, string voiceName) =>
        GeneralVoiceTable.GetFileNames(speaker, voiceName)?.FirstOrDefault(_soundManager.VoicePlayer.Loader.IsExist);

    public void StopAllSound()
    {
        StopAllLoopSe();
        StopVoice();
        StopBGM();
    }

    /// <summary>The music plays on.</summary>
    public void StopOnExit()
    {
        // _isBgmChanged is left alone, so IsRevertBgmOnExit still gives the right answer
        // afterwards.
        StopAllLoopSe();
        StopVoice();
    }
}

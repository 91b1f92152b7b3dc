/*
 * Builds a small sound scene for tests: a SoundManager with music, effect and voice channels,
 * whose three players load their clips from this object. A test puts special answers into Clips
 * before it plays a name, then reads from Asked what was requested. Disposing destroys the scene
 * object and then the content folder.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;

namespace Tests.Audio;

/// <summary>The game's sound with clips that the test brings. All channels have the same.</summary>
sealed class SoundRoot : IDisposable, IAudioLoader
{
    /// <summary>
    /// Song has a mixer group of its own but shares the volume parameter of BGM.
    /// </summary>
    readonly ContentFolder _content = new(("resources/Sound/Main.mixer", "Master/BGM BGMVolume\nMaster/Song BGMVolume\nMaster/SE SEVolume"));

    public SoundRoot()
    {
        GameLoop.Start();
        var top = SceneFiles.Read("sound.xml", $"""
            <Object World="true">
              <AudioListener/>
              <SoundManager/>
              {Channel("BgmPlayer", "BGMPlayer", "BGMVolume")}
              {Channel("SePlayer", "SEPlayer", "SEVolume")}
              {Channel("VoicePlayer", "", "")}
            </Object>
            """)[0].Clone();
        Manager = top.GetComponent<SoundManager>()!;
        Music.AudioPlayer.Loader = Effects.AudioPlayer.Loader = Manager.VoicePlayer.Loader = this;

        // The voice channel passes an empty player name and so gets an AudioPlayer without a
        // player component on top.
        static string Channel(string name, string player, string number) => $"""
            <Object Name="{name}">
              <AudioPlayer _volumeParameterName="{number}" _mixer="Sound/Main"/>
              {(player == "" ? "" : $"<{player}/>")}
              <Object Name="ClipPlayer"><AudioSource/><AudioClipPlayer/></Object>
            </Object>
            """;
    }

    public SoundManager Manager { get; }
    public BGMPlayer Music => (BGMPlayer)Manager.BGMPlayer;
    public ISEPlayer Effects => Manager.SEPlayer;

    /// <summary>What the players have asked for.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>Clips that are not there at once, or not at all.</summary>
    public Dictionary<string, Task<AudioClip?>> Clips { get; } = [];

    /// <summary>
    /// One channel at 1000 samples a second, so a sample lasts a millisecond and Clip(1) holds 1000
    /// of them.
    /// </summary>
    public static AudioClip Clip(float seconds) => new(new short[(int)(seconds * 1000)], 1, 1000);

    public Task<AudioClip?> LoadAsync(string audioName)
    {
        Asked.Add(audioName);
        // A name without an entry gets a silent clip of 100 seconds at once.
        return Clips.GetValueOrDefault(audioName) ?? Task.FromResult<AudioClip?>(Clip(100));
    }

    public bool IsExist(string audioName) => !Clips.ContainsKey(audioName);

    public void Dispose()
    {
        Manager.Object.Destroy();
        _content.Dispose();
    }
}

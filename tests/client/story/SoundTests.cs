/*
 * Drives ADVSoundManager on a HomeStage, first with a looping music list heard through the shared
 * BGMPlayer, then with voice lookups against a stub loader that knows just five names. The steps
 * build on each other: the manager is initialised before SoundManager.Instance is used, and the
 * folders and the player's gender are set before the lookups that depend on them. The voice loader
 * belongs to the shared SoundManager, so it is kept aside and put back at the end.
 */
using Kelm.ADV;
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.UseCase.UserData;
using Vintrel.ADV;

namespace Tests;

public sealed class SoundTests
{
    /// <summary>Has these voices, and plays a short silence for each.</summary>
    sealed class Voices(params string[] names) : IAudioLoader
    {
        public Task<AudioClip?> LoadAsync(string audioName) => Task.FromResult<AudioClip?>(null);
        public bool IsExist(string audioName) => names.Contains(audioName);
    }

    [Fact]
    public void Music_takes_turns_and_voices_are_looked_for_in_the_folders_of_the_story()
    {
        using var game = new HomeStage();
        var provider = new ADVProvider(new SceneObject("ADV"), new(), null);
        var sound = new ADVSoundManager();
        sound.InitializeAsync(provider).RunToEnd().Wait();
        var player = SoundManager.Instance!.BGMPlayer;
        Assert.False(sound.IsRevertBgmOnExit);
        sound.SetBGMFadeTime(0);
        sound.PlayBGMList(["凱旋", "defeat"], loop: true);
        var heard = new List<string?> { player.CurrentAudioName };
        while (heard.Count < 3)
        {
            // A turn is noticed by a change of name alone, so neighbours in the list must differ.
            // The third entry proves that the list starts over.
            HomeStage.Until(() => player.CurrentAudioName != heard[^1]);
            heard.Add(player.CurrentAudioName);
        }
        Assert.Equal(["victory", "defeat", "victory"], heard);
        Assert.True(sound.IsRevertBgmOnExit);
        sound.SetHoldBgmOnExit(true);
        Assert.False(sound.IsRevertBgmOnExit);

        var loader = SoundManager.Instance.VoicePlayer.Loader;
        SoundManager.Instance.VoicePlayer.Loader = new Voices("a/1", "b/1", "b/2_9002", "b/2_9001", "voice_0001/voice_0001_003");
        sound.AddVoiceDirectory("b", true);
        sound.AddVoiceDirectory("a", false);
        sound.AddVoiceDirectory("b", false);
        // Both a/1 and b/1 exist, so this answer fixes which folder wins after the three calls
        // above.
        Assert.Equal(("b/1", true), sound.FindVoiceFilePath("カガリ", "1"));
        Assert.Equal((null, false), sound.FindVoiceFilePath(null, "2"));
        UserDataUseCaseFactory.Create().Get().InternalUpdate(new() { UserGender = Gender.Women });
        // There is no plain b/2, so these two names are found by their endings: 主人公 gets _9002
        // once the gender is Women, 補佐 gets _9001.
        Assert.Equal(("b/2_9002", true), sound.FindVoiceFilePath("主人公", "2"));
        Assert.Equal(("b/2_9001", true), sound.FindVoiceFilePath("補佐", "2"));
        Assert.Equal("voice_0001/voice_0001_003", sound.GetEnableGeneralVoiceFileName(new() { CharacterName = "カガリ" }, "笑い"));
        SoundManager.Instance.VoicePlayer.Loader = loader;
        provider.RootObject.Destroy();
    }
}

/*
 * Registers at start the transitions for pairs of screens, and two handlers that work as a pair.
 * PlayMusicAsync notes the music and header state when a load starts, then plays what the new
 * screen's model asks for. GiveBackHeaderAndMusic restores both from those static fields if the
 * load is refused.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Scene.Album;
using Kelm.Scene.QuestMain;

namespace Kelm.Presentation;

/// <summary>Which transition covers which change of screen, and the music that the new screen brings.</summary>
public static class TransitRules
{
    static string? s_oldMusic;
    static bool s_hadHeader;

    [StartHook]
    public static void RegisterTransits()
    {
        PresenterLoader.AddTransit<AlbumPresenter, QuestMainPresenter, SimpleTransitPresenter>();
        PresenterLoader.AddTransit<QuestMainPresenter, AlbumPresenter, SimpleTransitPresenter>();
        PresenterLoader.AddTransit<IScenePresenter, QuestMainPresenter, BattleReadyTransitPresenter>();
        PresenterLoader.AddTransit<IScenePresenter, IScenePresenter, DefaultTransitPresenter>();
        PresenterLoader.OnLoadStartTasks.Add(PlayMusicAsync);
        PresenterLoader.OnLoadRefused += GiveBackHeaderAndMusic;
    }

    static Task PlayMusicAsync(IPresenterLoadModel model)
    {
        // Must be read before the new music starts, or there would be nothing to go back to.
        s_oldMusic = SoundManager.Instance?.BGMPlayer.CurrentAudioName;
        s_hadHeader = GlobalModulesPresenter.Instance is { GlobalUI.Object.IsOn: true };
        // A model without music of its own gets the default; one that names null leaves the music
        // as it is.
        var name = model is IPresenterLoadModelWithBGM withMusic ? withMusic.GetBgmResourceName() : BgmNames.Default;
        if (SoundManager.Instance is { } sound && name != null) SoundHelper.Play(sound.BGMPlayer, name);
        return Task.CompletedTask;
    }

    static void GiveBackHeaderAndMusic()
    {
        GlobalModulesPresenter.Instance?.GlobalUI.Object.IsOn = s_hadHeader;
        if (SoundManager.Instance is { } sound && s_oldMusic != null) SoundHelper.Play(sound.BGMPlayer, s_oldMusic);
    }
}

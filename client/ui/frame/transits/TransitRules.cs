using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Scene.Album;
using Kelm.Scene.QuestMain;

namespace Kelm.Presentation;

/// <summary>Which transition covers which change of screen, and the music that the new screen brings.</summary>
public static class TransitRules
{
    [StartHook]
    public static void RegisterTransits()
    {
        PresenterLoader.AddTransit<AlbumPresenter, QuestMainPresenter, SimpleTransitPresenter>();
        PresenterLoader.AddTransit<QuestMainPresenter, AlbumPresenter, SimpleTransitPresenter>();
        PresenterLoader.AddTransit<IScenePresenter, QuestMainPresenter, BattleReadyTransitPresenter>();
        PresenterLoader.AddTransit<IScenePresenter, IScenePresenter, DefaultTransitPresenter>();
        PresenterLoader.OnLoadStartTasks.Add(PlayMusicAsync);
    }

    static Task PlayMusicAsync(IPresenterLoadModel model)
    {
        var name = model is IPresenterLoadModelWithBGM withMusic ? withMusic.GetBgmResourceName() : BgmNames.Default;
        if (SoundManager.Instance is { } sound && name != null) SoundHelper.Play(sound.BGMPlayer, name);
        return Task.CompletedTask;
    }
}

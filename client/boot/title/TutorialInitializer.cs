using Kelm.Presentation;
using Kelm.Scene.BattleResult;
using Kelm.Scene.MyPage;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.Tutorial;

namespace Kelm.Scene.Boot;

/// <summary>Lends the tutorial the screens that it leads to.</summary>
public static class TutorialInitializer
{
    [StartHook]
    public static void Initialize()
    {
        TutorialSettings.PlayQuestAsync = PlayQuestAsync;
        TutorialSettings.OnTutorialFinished = static () => PresenterHelper.LeaveAsync(static () => MyPagePresenter.LoadAsync()).Forget();
    }

    /// <summary>Ends when the player leaves the result. The tutorial, not the result screen, knows where he goes next.</summary>
    static async Task PlayQuestAsync(TutorialQuestStageMaster stage)
    {
        var played = new TaskCompletionSource();
        await QuestMainPresenter.LoadAsync(new()
        {
            QuestStageMaster = stage,
            NextSceneWrapper = _ =>
            {
                played.TrySetResult();
                return NextSceneName.None;
            },
        });
        await played.Task;
    }
}

using Kelm.Core.Reboot;
using Kelm.Core.Utility;
using Kelm.Core.Utils;
using Kelm.Network;
using Kelm.Presentation;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Login;
using Kelm.UseCase.Scenario;
using Vintrel.Input;

namespace Kelm.UseCase.Tutorial;

/// <summary>Leads a new player from the title to the home screen.</summary>
public interface ITutorialControlUseCase
{
    /// <summary>False when the tutorial is behind the player; true when it has begun and will open the home screen itself.</summary>
    bool Start();
}

public static class TutorialControlUseCaseFactory
{
    public static ITutorialControlUseCase Create() => new TutorialControlInteractor();
}

/// <summary>The screens that the tutorial leads to.</summary>
public static class TutorialSettings
{
    /// <summary>Ends when the quest has been played.</summary>
    public static Func<TutorialQuestStageMaster, Task>? PlayQuestAsync { get; set; }
    public static Action? OnTutorialFinished { get; set; }
}

[MasterStringHolder]
public static class TutorialControlUseCaseStrings
{
    public static readonly MasterString ConfirmTutorialSkip = "チュートリアルをスキップしますか？";
}

sealed class TutorialControlInteractor : ITutorialControlUseCase
{
    const string TitleScene = "Title";

    readonly ITutorialProgressUseCase _progressUseCase = TutorialProgressUseCaseFactory.Create();
    bool _isSkip;

    /// <summary>Neither the screen of a tutorial battle nor the curtain behind a story leads anywhere by itself.</summary>
    static bool IsAtTitle => PresenterLoader.CurrentSceneName == TitleScene && !PresenterLoader.IsCovered;

    public bool Start()
    {
        if (_progressUseCase.IsFinished()) return false;
        RunAsync().Forget();
        return true;
    }

    async Task RunAsync()
    {
        try
        {
            _isSkip = UserAccountSaveData.Instance.IsFinishedTutorial && await CommonPopup.ShowConfirmAsync(TutorialControlUseCaseStrings.ConfirmTutorialSkip);
            while (!_progressUseCase.IsFinished())
                try { await PlayStepAsync(); }
                catch (ScreenRefusedException) when (!IsAtTitle) { await Wait.NextFrame(); } // the step begins again
            await FinishAsync();
        }
        catch (Exception e) when (e is not RebootApplicationException)
        {
            Task.FromException(e).Forget();
            if (!IsAtTitle) RebootApplicationHandler.Reboot(); // the next login goes on where the server has been told of
        }
    }

    async Task PlayStepAsync()
    {
        var step = TutorialProgressMaster.Table.FindRangeByProgress(0, _progressUseCase.GetCurrentProgress()).Last;
        if (!string.IsNullOrEmpty(step.ReadyAction))
        {
            var way = InnerLinkManager.Instance.EvalAsync(step.ReadyAction);
            await Wait.While(() => PresenterLoader.IsLoading.Value && !way.IsCanceled);
            if (way.IsCompleted && !await way) throw new ScreenRefusedException(new OperationCanceledException());
        }

        if (_isSkip)
        {
            if (!string.IsNullOrEmpty(step.ScenarioFileNameForSkip)) await PlayAsync(new(step.ScenarioFileNameForSkip));
        }
        else
        {
            if (step.ScenarioId != 0) await PlayAsync(ScenarioMaster.Get(step.ScenarioId));
            if (step.QuestStageId != 0)
            {
                await TutorialSettings.PlayQuestAsync!(step.QuestStage);
                AttributionEventSenderHolder.SendEvent(AttributionEventType.TutorialBattleClear, "");
            }
        }
        if (RebootApplicationHandler.IsRebooting) throw new OperationCanceledException(); // nobody has got to the end of the step
        await Request.InsistAsync(() => _progressUseCase.UpdateProgressAsync(step.NextProgress));
    }

    static Task PlayAsync(ScenarioMaster scenario) => ScenarioPlayUseCaseFactory.Create(scenario).PlayAsync();

    static async Task FinishAsync()
    {
        AttributionEventSenderHolder.SendEvent(AttributionEventType.TutorialComplete, "");
        using var touches = InputBlockController.BlockWithUsing();
        if (!PresenterLoader.IsCovered) await PresenterLoader.OpenTransitAsync(); // a login takes from the old screen what it shows
        try
        {
            await Request.InsistAsync(UserLoginUseCaseFactory.Create().LoginAsync);
            TutorialSettings.OnTutorialFinished?.Invoke();
        }
        finally
        {
            if (!PresenterLoader.IsLoading.Value) await PresenterLoader.CloseTransitAsync();
        }
    }
}

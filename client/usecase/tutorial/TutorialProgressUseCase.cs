/*
 * Reads the tutorial progress from the user data and moves it on through the server. The
 * interactor keeps no copy of its own, so a new instance sees the same progress.
 */
using Kelm.UseCase.UserData;

namespace Kelm.UseCase.Tutorial;

/// <summary>How far the player has come in the tutorial. The server knows.</summary>
public interface ITutorialProgressUseCase
{
    bool IsFinished();
    uint GetCurrentProgress();

    /// <summary>Gives the progress that the server now holds.</summary>
    Task<uint> UpdateProgressAsync(uint progress);
}

public static class TutorialProgressUseCaseFactory
{
    public static ITutorialProgressUseCase Create() => new TutorialProgressInteractor();
}

sealed class TutorialProgressInteractor : ITutorialProgressUseCase
{
    /// <summary>
    /// The tutorial is over from this number upwards: 9998 is unfinished, 9999 is finished.
    /// </summary>
    public const uint TutorialFinishedProgress = 9999;

    static ReactiveUserDataModel UserData => UserDataUseCaseFactory.Create().Get();

    public bool IsFinished() => GetCurrentProgress() >= TutorialFinishedProgress;
    public uint GetCurrentProgress() => UserData.TutorialProgress;

    public async Task<uint> UpdateProgressAsync(uint progress)
    {
        var response = await new Api.Tutorial.Status.Request { Progress = progress }.ConnectAsync();
        // The server's number is stored, not the requested one. It must be stored before
        // IsFinished is asked below, which reads it.
        UserData.InternalUpdateTutorialProgress(response.Progress);
        var account = UserAccountSaveData.Instance;
        // Saved once. TutorialControlInteractor offers to skip the tutorial when this mark is set.
        if (IsFinished() && !account.IsFinishedTutorial)
        {
            account.IsFinishedTutorial = true;
            account.Save();
        }
        return response.Progress;
    }
}

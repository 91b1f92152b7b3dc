using Kelm.Core.Reboot;
using Kelm.Repository;
using Kelm.UseCase.CommonCondition;
using Kelm.UseCase.Scenario;
using Kelm.UseCase.Tutorial;
using Vintrel.Input;

namespace Kelm.UseCase.PlayGuide;

/// <summary>Short stories that explain a screen when the player first comes there.</summary>
public interface IPlayGuideUseCase
{
    bool IsPlaying { get; }

    /// <summary>When the guide that plays now has ended, it is looked for another one.</summary>
    bool IsReCheck { set; }

    /// <summary>No guide that the player has seen, or sees now, has opened this part of the game.</summary>
    bool IsLocked(PlayGuideFeature feature);

    /// <summary>The newest guide that the player has seen to its end; 0 without any.</summary>
    uint GetMaxPlayGuideId();

    /// <summary>Plays the guide that is due on a screen, popup or module of this name.</summary>
    Task CheckBeginAsync(string startName);

    /// <summary>The guide that plays now has failed, if any does. It counts as seen, or it would send the player away at each visit.</summary>
    Task GiveUpAsync();
}

public static class PlayGuideUseCaseFactory
{
    public static IPlayGuideUseCase Create() => new PlayGuideInteractor();
}

public static class PlayGuideDebugConfig
{
    /// <summary>Without it no guide begins.</summary>
    public static bool Enabled { get; set; } = true;
}

sealed class PlayGuideInteractor : UseCaseBase, IPlayGuideUseCase
{
    [Repository] readonly IPlayGuideRepository _playGuideRepository = null!;

    public bool IsPlaying => _playGuideRepository.PlayingId != 0;
    public bool IsReCheck { set => _playGuideRepository.IsReCheck = value; }

    public bool IsLocked(PlayGuideFeature feature) => !_playGuideRepository.GetAll().Append(_playGuideRepository.PlayingId)
        .Any(id => PlayGuideMaster.GetOrDefault(id) is { } guide && guide.UnlockFeatures.Contains(feature));

    public uint GetMaxPlayGuideId() => _playGuideRepository.GetAll().DefaultIfEmpty().Max();

    public async Task CheckBeginAsync(string startName)
    {
        if (!PlayGuideDebugConfig.Enabled) return;
        do
        {
            if (MasterDatabase.Current == null || IsPlaying || !TutorialProgressUseCaseFactory.Create().IsFinished()) return;
            if (FindNext(startName) is not { } guide) return;
            IsReCheck = false; // not before: the notice that a report was refused looks for a guide, too
            await PlayAsync(guide);
        }
        while (_playGuideRepository.IsReCheck);
    }

    PlayGuideMaster? FindNext(string startName)
    {
        var conditions = new Lazy<ICommonConditionUseCase>(CommonConditionUseCaseFactory.Create);
        return PlayGuideMaster.Table.All.FirstOrDefault(guide => guide.StartNames.Contains(startName)
            && !_playGuideRepository.Contains(guide.Id)
            && guide.ConditionPlayGuideIds.All(_playGuideRepository.Contains)
            && conditions.Value.IsValid(guide));
    }

    public Task GiveUpAsync() => PlayGuideMaster.GetOrDefault(_playGuideRepository.PlayingId) is { } guide ? FinishAsync(guide) : Task.CompletedTask;

    /// <summary>A guide that the player has left for the title comes again on the next visit.</summary>
    async Task PlayAsync(PlayGuideMaster guide)
    {
        using var touches = InputBlockController.TempReleaseWithUsing(); // a popup keeps them off until its guide has ended
        _playGuideRepository.PlayingId = guide.Id;
        try { await ScenarioPlayUseCaseFactory.Create(new(guide.ScenarioFileName)).PlayAsync(); }
        finally { _playGuideRepository.PlayingId = 0; }
        if (!RebootApplicationHandler.IsRebooting) await FinishAsync(guide);
    }

    async Task FinishAsync(PlayGuideMaster guide)
    {
        _playGuideRepository.Add(guide.Id);
        if (guide.SendFinishedIds.Length == 0) return;
        _playGuideRepository.AddRange(guide.SendFinishedIds);
        try { await new Api.PlayGuide.Update.Request { FinishedPlayGuideIds = guide.SendFinishedIds }.ConnectAsync(); }
        catch (OperationCanceledException) { } // refused: the player stays where he is, and the guide comes once more after the next login
    }
}

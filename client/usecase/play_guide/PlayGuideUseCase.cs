using Kelm.Repository;

namespace Kelm.UseCase.PlayGuide;

/// <summary>Short stories that explain a screen when the player first comes there.</summary>
public interface IPlayGuideUseCase
{
    bool IsPlaying { get; }

    /// <summary>When the guide that plays now has ended, it is looked for another one.</summary>
    bool IsReCheck { get; set; }

    /// <summary>The newest guide that the player has seen to its end. Fails when there is none.</summary>
    uint GetMaxPlayGuideId();

    /// <summary>Plays the guide that is due on a screen, popup or module of this name.</summary>
    Task CheckBeginAsync(string startName);
}

public static class PlayGuideUseCaseFactory
{
    public static IPlayGuideUseCase Create() => new PlayGuideInteractor();
}

sealed class PlayGuideInteractor : UseCaseBase, IPlayGuideUseCase
{
    [Repository] readonly IPlayGuideRepository _playGuideRepository = null!;

    public bool IsPlaying => _playGuideRepository.PlayingId != 0;

    public bool IsReCheck
    {
        get => _playGuideRepository.IsReCheck;
        set => _playGuideRepository.IsReCheck = value;
    }

    public uint GetMaxPlayGuideId() => _playGuideRepository.GetAll().Max();

    public Task CheckBeginAsync(string startName) => Task.CompletedTask;
}

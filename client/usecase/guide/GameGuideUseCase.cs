using Vintrel.Input;

namespace Kelm.UseCase.Scenario;

/// <summary>A guide over the real screens, who points at their buttons.</summary>
public interface IGameGuideUseCase : IDisposable
{
    /// <summary>Ends when the guide has gone.</summary>
    Task PlayScriptAsync(string script, CancellationToken ct);
}

public static class GameGuideUseCaseFactory
{
    public static IGameGuideUseCase Create() => new GameGuideInteractor();
}

/// <summary>What is seen of the guide. The screens bring it along.</summary>
public interface IGameGuidePlayer
{
    Task InitializeAsync(CancellationToken ct);
    Task PlayScriptAsync(string scriptData, CancellationToken ct);
    void Destroy();
}

public static class GameGuideUseCaseSettings
{
    /// <summary>Set before the first scene.</summary>
    public static Func<IGameGuidePlayer>? PlayerFactory { get; set; }
}

sealed class GameGuideInteractor : UseCaseBase, IGameGuideUseCase
{
    IGameGuidePlayer? _player;

    public async Task PlayScriptAsync(string script, CancellationToken ct)
    {
        if (_player == null)
        {
            using var touches = InputBlockController.BlockWithUsing(); // who touches something now would be led from a place where he no longer is
            var player = GameGuideUseCaseSettings.PlayerFactory!();
            await player.InitializeAsync(ct); // one that could not be made is tried again next time
            _player = player;
        }
        await _player.PlayScriptAsync(script, ct);
    }

    public void Dispose()
    {
        _player?.Destroy();
        _player = null;
    }
}

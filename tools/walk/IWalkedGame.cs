namespace Walking;

/// <summary>What only the game itself knows of a walk.</summary>
public interface IWalkedGame
{
    /// <summary>It changes its screen, loads, or keeps touches off.</summary>
    bool IsBusy { get; }

    LoggedErrors Errors { get; }

    /// <summary>Opens the game with its first scene, unless a line has opened it already.</summary>
    void Begin();

    /// <summary>A line of the game's own; none when it has no such line.</summary>
    Task? Do(WalkLine line);
}

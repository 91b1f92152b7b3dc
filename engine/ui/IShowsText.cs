namespace Engine;

/// <summary>A component that a player can read.</summary>
public interface IShowsText
{
    /// <summary>What stands there, without tags and readings.</summary>
    string ShownText { get; }
}

using Vintrel.ADV;

namespace Kelm.UseCase.Scenario;

/// <summary>A story to play, and what the story may call outside itself. Empty places are skipped.</summary>
public readonly record struct ScenarioPlayArgs(ScenarioMaster Master, IADVObject?[] ExternalObjects);

public interface IScenarioPlayer
{
    bool IsPlaying { get; }
    Task<ADVPlayResult> PlayAsync(ScenarioPlayArgs args);
}

/// <summary>Set by the stories' own code before the first scene.</summary>
public static class ScenarioPlayerSettings
{
    public static IScenarioPlayer Player { get; set; } = null!;

    /// <summary>Makes what runs the scripts of a story whose caller has nothing of his own for that.</summary>
    public static Func<IADVExternalScriptManager>? DefaultScriptManagerGetter { get; set; }
}

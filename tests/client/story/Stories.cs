using Kelm.ADV;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Tests;

/// <summary>Plays stories as a test tells them, one at a time.</summary>
sealed class Stories : IScenarioPlayer, IDisposable
{
    readonly IScenarioPlayer _before = ScenarioPlayerSettings.Player;

    public Stories() => ScenarioPlayerSettings.Player = this;

    public void Dispose() => ScenarioPlayerSettings.Player = _before;

    public bool IsPlaying { get; private set; }

    /// <summary>File names in the order in which the stories began.</summary>
    public List<string> Played { get; } = [];

    /// <summary>What happens in a story once it has begun.</summary>
    public Func<string, ADVVariableManager, Task> Tell { get; set; } = static (_, _) => Task.CompletedTask;

    public async Task<ADVPlayResult> PlayAsync(ScenarioPlayArgs args)
    {
        Assert.False(IsPlaying);
        IsPlaying = true;
        Played.Add(args.Master.FileName);
        var provider = new ADVProvider(new("ADV"), new(), null);
        provider.Set(new ADVVariableManager());
        foreach (var service in args.ExternalObjects.OfType<IADVObject>()) provider.Set(service);
        try
        {
            await provider.Get<ScenarioFlagManager>()!.InitializeAsync(provider);
            await Tell(args.Master.FileName, provider.Get<ADVVariableManager>()!);
            if (provider.Get<IADVExternalCallbackHandler>() is { } caller) await caller.OnInitializedAsync();
            return ADVPlayResult.Finish;
        }
        finally { IsPlaying = false; }
    }
}

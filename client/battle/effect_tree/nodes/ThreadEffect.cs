namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Plays its steps beside those that follow. The action ends when both have.</summary>
public sealed class ThreadEffect : IBattleViewEffect
{
    readonly IBattleViewEffect?[] _effects = [];

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        options.Action.AddSequenceTask(LoopBase.PlayEachAsync(options, _effects, ct));
        return Task.CompletedTask;
    }
}

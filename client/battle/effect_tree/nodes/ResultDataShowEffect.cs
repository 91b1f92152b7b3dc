namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The results that were taken first are seen. What is never shown is shown when the tree ends.</summary>
public sealed class ResultDataShowEffect : IBattleViewEffect
{
    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        if (options.WaitingResults is not [var oldest, ..])
        {
            Debug.LogError("事前取得効果データが見つかりません:" + options.DebugInfo);
            return Task.CompletedTask;
        }
        options.WaitingResults.RemoveAt(0);
        BattleCharacterAnimationHelper.DoEffect(options, oldest);
        return Task.CompletedTask;
    }
}

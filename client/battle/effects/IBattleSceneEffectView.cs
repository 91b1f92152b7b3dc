namespace Kelm.Scene.Battle.View;

/// <summary>Everything that happens to the whole stage at once.</summary>
public interface IBattleSceneEffectView
{
    bool IsPlayingAnyCutIn();

    // These end when the cut-in has been seen.
    Task ActiveSkillCutInAsync(IBattleCharacterViewModel viewModel, IBattleCharacterSkill skill, CancellationToken ct);
    Task UltimateSkillCutInAsync(IBattleCharacterViewModel viewModel, BattleActionTimelineType type, CancellationToken ct);
    Task TyrantSkillCutInAsync(BattleCharacterView target, CancellationToken ct);
    Task UnionSkillCutInAsync(BattleUnionSkillModel.Executor unionSkill, CancellationToken ct);

    /// <summary>Covers the screen, plays something over it, and uncovers it when the background task has ended too.</summary>
    Task ShowFullScreenEffectAsync(Color fadeOut, Func<Task> backgroundTask, Color fadeIn, CancellationToken ct);

    Task WaveStartAsync(BattleWaveStartData data);
    /// <param name="waveModel">The next wave, if there is one.</param>
    Task WaveExitAsync(IBattleWaveModel? waveModel, int waveMax);

    void SetSpotlight(SpotlightViewOption option, BattleCharacterView[] targets);
    void ClearSpotlight();
    Task PlayBattleResultAnimationAsync(BattleResultType resultType);
    Task ColorEffectAsync(ScreenColorEffectProperties properties, CancellationToken ct);
    Task<CardMaster.UltimateSkillData> SelectUltimateSkillAsync(BattleKingViewModel kingViewModel);
    void ActiveMusicInfo(bool active);
}

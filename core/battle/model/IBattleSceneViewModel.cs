namespace Kelm.Scene.Battle.Model;

/// <summary>
/// The screen as the battle sees it. Every task must end, every evaluator must be asked for its results, and whoever shows a
/// death calls the character's <see cref="BattleInterruptActionModel.OnDeadAsync"/>; otherwise the battle stands still.
/// </summary>
public interface IBattleSceneViewModel
{
    /// <summary>Must give the character its view-model before it returns.</summary>
    void AddCharacter(IBattleCharacterModel charaModel);
    void RemoveCharacter(IBattleCharacterModel? charaModel);
    void BattleStart();
    void BattleEnd(BattleResultType result);
    void UpdateField(QuestFieldMaster fieldMaster);
    void UpdateEnemies(BattleEnemyModel[] enemies);
    Task StartWaveAsync(BattleWaveStartData data);
    /// <param name="nextWaveModel">Null after the last wave.</param>
    Task ExitWaveAsync(IBattleWaveModel? nextWaveModel);
    Task WaitForLoading();
    /// <summary>Applies and shows effects that belong to no character's animation.</summary>
    void ShowActionEffects(BattleActionResultPerTarget result);
    /// <summary>Shows an effect that has been applied already.</summary>
    void ShowActionEffects(IBattleCharacterViewModel? viewModel, BattleActionResultDataBase resultDataBase);
    Task<KingActionIndex> SelectUltimateSkillAsync(BattleKingModel kingModel);
}

/// <summary>What the screen needs to present a wave.</summary>
public sealed class BattleWaveStartData
{
    public required IBattleWaveModel WaveModel { get; init; }
    public int MaxWaveNum { get; init; }
    /// <summary>To be called once, when the enemies have appeared.</summary>
    public Action? OnEnemyAppearCallback { get; init; }
}

public interface IBattleWaveModel
{
    /// <summary>Counts from 1.</summary>
    int WaveNum { get; }
    bool IsBossBattle { get; }
}

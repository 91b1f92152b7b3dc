/*
 * Turns character models into view models and holds them for the screen. Models come in through
 * BattleSceneViewModel, and their concrete type decides whether they become the one guardian or
 * join the list of Kings or of enemies. Each supported model is also handed its view model, so
 * that the two can reach each other.
 */
namespace Kelm.Scene.Battle.ViewModel;

/// <summary>The characters that the screen shows.</summary>
public sealed class BattleCharacterViewModelManager(BattleSceneViewModel sceneViewModel)
{
    public BattleGuardianViewModel? Guardian { get; private set; }

    /// <summary>In the order in which they came.</summary>
    public ReactiveList<BattleKingViewModel> Kings { get; } = new();
    public ReactiveList<BattleEnemyViewModel> Enemies { get; } = new();

    public void AddCharacter(IBattleCharacterModel model)
    {
        switch (model)
        {
            case BattleGuardianModel guardian:
                guardian.InjectViewModel(Guardian = new(guardian));
                break;
            case BattleKingModel king:
                var kingViewModel = new BattleKingViewModel(king, sceneViewModel);
                // Comes before Kings.Add, so whoever watches the list finds the model already
                // linked.
                king.InjectViewModel(kingViewModel);
                Kings.Add(kingViewModel);
                break;
            case BattleEnemyModel enemy:
                var enemyViewModel = new BattleEnemyViewModel(enemy);
                enemy.InjectViewModel(enemyViewModel);
                Enemies.Add(enemyViewModel);
                break;
            default:
                Debug.LogError($"Target Type Not Supported.[{model.GetType().Name}]");
                break;
        }
    }

    /// <summary>The guardian stays for the whole battle.</summary>
    public void RemoveCharacter(IBattleCharacterModel? model)
    {
        // Matches by the model instance. Null, a guardian or a model that isn't listed changes
        // nothing.
        if (model is BattleKingModel && Kings.FirstOrDefault(king => king.Model == model) is { } king) Kings.Remove(king);
        else if (model is BattleEnemyModel && Enemies.FirstOrDefault(enemy => enemy.Model == model) is { } enemy) Enemies.Remove(enemy);
    }
}

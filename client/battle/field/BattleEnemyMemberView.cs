/*
 * Turns changes in the list of enemies into loading and unloading on the field, and hands the
 * resulting tasks to the scene's view model. The formation they act on is replaced whenever
 * Enemies gives new models.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Keeps the enemies on the field in step with those of the battle.</summary>
public sealed class BattleEnemyMemberView : Component
{
    /// <summary>
    /// While this is null, adding and removing do nothing and end at once.
    /// </summary>
    [Live] BattleLocationsForEnemy? _enemyLocations;

    public Task InitializeAsync(BattleSceneViewModel sceneViewModel, BattleLocations locations)
    {
        var enemies = sceneViewModel.CharacterViewModelManager.Enemies;
        foreach (var enemy in enemies) sceneViewModel.AddLoadingTask(AddMemberAsync(enemy));
        enemies.Added.Subscribe(enemy => sceneViewModel.AddLoadingTask(AddMemberAsync(enemy))).RegisterTo(DestroyToken);
        enemies.Removed.Subscribe(enemy => sceneViewModel.AddLoadingTask(RemoveMemberAsync(enemy))).RegisterTo(DestroyToken);
        sceneViewModel.Enemies.Subscribe(models => _enemyLocations = locations.GetEnemyLocations(models)).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    public Task AddMemberAsync(BattleEnemyViewModel enemy) => _enemyLocations?.LoadCharacterAsync(enemy) ?? Task.CompletedTask;
    /// <summary>
    /// Searches the current formation only, so an enemy must leave before another formation takes
    /// over.
    /// </summary>
    public Task RemoveMemberAsync(BattleEnemyViewModel enemy) => _enemyLocations?.UnloadCharacterAsync(enemy) ?? Task.CompletedTask;
}

/*
 * Keeps a table of slots in which one index stands for a King, his panel and his place. Joining
 * and leaving both run through Exchange, which finds the slot of the old occupant and enters the
 * new one. The loads are handed to the scene's view model as loading tasks.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Brings the Kings to their places and panels as they join, and away as they leave.</summary>
public sealed class BattleKingMemberView : Component
{
    /// <summary>As many as there are places.</summary>
    readonly List<BattleKingPanelView> _kingPanelViewList = [];
    [Live] IReadOnlyList<BattleLocationCharacter> _kingCharaPositionList = [];
    [Live] BattleKingViewModel?[] _currentModels = [];
    [Live] BattleSceneViewModel _sceneViewModel = null!;

    public Task InitializeAsync(BattleSceneViewModel viewModel, BattleLocations positions)
    {
        (_kingCharaPositionList, _sceneViewModel) = (positions.Kings, viewModel);
        _currentModels = new BattleKingViewModel?[_kingPanelViewList.Count];
        foreach (var panel in _kingPanelViewList) panel.Object.IsOn = false;
        foreach (var place in _kingCharaPositionList) place.Object.IsOn = false;
        var kings = viewModel.CharacterViewModelManager.Kings;
        foreach (var king in kings) viewModel.AddLoadingTask(AddMemberAsync(king));
        kings.Added.Subscribe(king => viewModel.AddLoadingTask(AddMemberAsync(king))).RegisterTo(DestroyToken);
        kings.Removed.Subscribe(king => viewModel.AddLoadingTask(RemoveMemberAsync(king))).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    public Task AddMemberAsync(BattleKingViewModel viewModel) => Exchange(null, viewModel);
    public Task RemoveMemberAsync(BattleKingViewModel viewModel) => Exchange(viewModel, null);

    Task Exchange(BattleKingViewModel? from, BattleKingViewModel? to)
    {
        // For a King who joins, null is sought, which finds the first free slot: with A, none, B
        // he gets slot 1. One who leaves makes a gap, and the others stay where they are. If
        // nothing is found, the call does nothing.
        var slot = Array.IndexOf(_currentModels, from);
        if (slot < 0) return Task.CompletedTask;
        // Entered before the loading starts, so that the next King to join does not find the same
        // slot free.
        _currentModels[slot] = to;
        return Wait.All(_kingPanelViewList[slot].InitializeAsync(slot, _sceneViewModel, to), _kingCharaPositionList[slot].LoadCharacterAsync(to));
    }
}

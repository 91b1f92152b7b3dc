/*
 * Picks the card list by where the screen was opened from and steps the selection through the
 * filtered cards. The selection itself lives in the list view model; Selected only reads it.
 */
using Kelm.DataModel;
using Kelm.Utility.Calculate;

namespace Kelm.Scene.SelectCard;

public sealed class SelectCardSceneViewModel(SelectCardLoadModel loadModel)
{
    public FromSceneName FromSceneName => loadModel.FromSceneName;
    public SelectCardListViewModel ListViewModel { get; } = loadModel.FromSceneName == FromSceneName.Album
        ? SelectCardListViewModel.CreateAllCard()
        : SelectCardListViewModel.CreateHaving(loadModel.King);

    public UserCardDataModel? Selected => ListViewModel.Selected.Value?.DataModel;

    /// <summary>From the selected card to the next, and from the last to the first.</summary>
    public void Select(int direction)
    {
        if (Selected is not { } selected || ListViewModel.FilteredDataList.Value is not { Length: > 0 } list) return;
        var index = Array.FindIndex(list, item => item.DataModel.MasterId == selected.MasterId);
        // Of 5 cards, index 4 and a step of 1 give 5, which wraps to 0. A selected card that the
        // filter hides has index -1, so a step of 1 leads to the first.
        ListViewModel.Selected.Set(list[MathUtility.Repeat(index + direction, list.Length)]);
    }
}

/*
 * Offers a set of buffs, of which one is always picked, and reports that pick together with the
 * way the popup was closed. The logic object holds the offers and the current pick; the popup
 * draws a view per offer, writes clicks into SelectedBuff and lets each view follow it. The
 * numbers of TaskType serve as the close ids of the buttons, and HandleResultAsync casts them
 * back.
 */
using Kelm.Core.Utility;
using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using Kelm.Sound;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.DungeonEventChooseBuff;

[MasterStringHolder]
public static class DungeonEventChooseBuffPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString ButtonTextChoose = "OK";
    public static readonly MasterString ButtonTextUnChoose = "選択せず進む";
}

/// <summary>How the choice has ended.</summary>
public enum TaskType
{
    /// <summary>The player goes on without any.</summary>
    Cancel = -1,

    /// <summary>He puts it off.</summary>
    Close = 0,
    /// <summary>
    /// The ids given to AddButtonAsync are these numbers, so a new way to close needs its own
    /// member here.
    /// </summary>
    Yes = 1,
}

/// <param name="Data">What was picked last, however the popup was closed.</param>
public sealed record ChooseBuffPopupModel(TaskType TaskType, DungeonBuffDataModel Data);

public sealed class DungeonEventChooseBuffPopupLogic
{
    /// <param name="initSelectedData">The pick to begin with, one of the offered buffs; else it is the first.</param>
    public DungeonEventChooseBuffPopupLogic(DungeonBuff[] choosingBuffs, DungeonBuff[]? activeBuffs, DungeonBuffDataModel? initSelectedData)
    {
        ChoosingBuffs = Array.ConvertAll(choosingBuffs, static buff => new DungeonBuffDataModel(buff));
        ActiveBuffs = activeBuffs;
        // With offers 4, 7 and 9, an earlier pick of 7 starts at 7, and null starts at 4. First
        // throws if there are no offers or the earlier pick is not among them.
        SelectedBuff = new(ChoosingBuffs.First(buff => initSelectedData == null || buff.BuffId == initSelectedData.BuffId));
    }

    public DungeonBuffDataModel[] ChoosingBuffs { get; }
    public DungeonBuff[]? ActiveBuffs { get; }
    public ReactiveValue<DungeonBuffDataModel> SelectedBuff { get; }

    /// <summary>Whether the party has one of its kind.</summary>
    public bool IsActive(DungeonBuffDataModel buff) => ActiveBuffs?.Any(active => active.GetBuffGroupId() == buff.BuffGroupId) == true;
}

/// <summary>Crates in which something helpful is; one may be opened.</summary>
public sealed class DungeonEventChooseBuffPopup : DefaultPopupContentBase<DungeonEventChooseBuffPopup, DungeonEventChooseBuffPopupLogic, ChooseBuffPopupModel>
{
    readonly DungeonEventBuffView _buffView = null!;
    OrderedComponentPool<DungeonEventBuffView>? _pool;
    DungeonEventChooseBuffPopupLogic _logic = null!;

    public override async Task InitializeAsync(DungeonEventChooseBuffPopupLogic logic)
    {
        // Must precede the loop, because Show reads the logic for each view.
        _logic = logic;
        PopupFrame.SetTitle(DungeonEventChooseBuffPopupStrings.PopupTitle);
        PopupFrame.SetOutSideInteractable(false);
        _buffView.ReturnClones(ref _pool);
        foreach (var buff in logic.ChoosingBuffs) Show(buff, _pool.Get());
        await AddButtonAsync(PopupButtonData.Close, (int)TaskType.Close);
        await AddButtonAsync(PopupButtonData.Normal(DungeonEventChooseBuffPopupStrings.ButtonTextUnChoose, SE.Cancel), (int)TaskType.Cancel);
        await AddButtonAsync(PopupButtonData.Decision(DungeonEventChooseBuffPopupStrings.ButtonTextChoose), (int)TaskType.Yes);
    }

    /// <summary>
    /// The pick is filled in for Close and Cancel as well, so the receiver has to look at TaskType
    /// before applying it. After Close it can serve as initSelectedData to reopen with the same
    /// pick.
    /// </summary>
    public override Task<ChooseBuffPopupModel> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(new ChooseBuffPopupModel((TaskType)closeTaskId, _logic.SelectedBuff.Value));

    void Show(DungeonBuffDataModel buff, DungeonEventBuffView view)
    {
        view.UpdateView(buff, _logic.IsActive(buff));
        view.OnClick.Subscribe(_ => _logic.SelectedBuff.Set(buff)).RegisterTo(DestroyToken);
        // Compares ids, so the frame moves from the old pick to the new one without the views
        // knowing of each other.
        _logic.SelectedBuff.Subscribe(selected => view.SetSelected(selected.BuffId == buff.BuffId)).RegisterTo(DestroyToken);
    }
}

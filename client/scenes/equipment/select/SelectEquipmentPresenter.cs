/*
 * Lets the player choose a piece of equipment and returns it, or null when he goes back.
 * ReadyAsync builds the view model from the load model and binds the list to it; WaitForClose then
 * listens to the list and the back button until one of them gives an answer that counts. It is
 * public because another scene can host this module and wait with its own global UI, while
 * WaitForResult uses the module's own.
 */
using Kelm.DataModel;
using Kelm.Presentation;
using Kelm.Scene.SelectEquipment.View;
using Kelm.UseCase.Equipment;

namespace Kelm.Scene.SelectEquipment;

[MasterStringHolder]
public static class SelectEquipmentStrings
{
    public static readonly MasterString SceneName = "アーティファクト選択";
    public static readonly MasterString Lv = "Lv.{0}";
    public static readonly MasterString Empty = "ここには、まだ何もありません。\nアーティファクトは、クエストで手に入ります。";
    public static readonly MasterString EmptyFiltered = "条件に合うアーティファクトがありません";
    public static readonly MasterString Slot1Name = "天秤";
    public static readonly MasterString Slot2Name = "法典";
    public static readonly MasterString Slot3Name = "杯";
    public static readonly MasterString Slot4Name = "香水";

    public static string GetSlotName(EquipmentSlot slot) => slot switch
    {
        EquipmentSlot.Slot1 => Slot1Name,
        EquipmentSlot.Slot2 => Slot2Name,
        EquipmentSlot.Slot3 => Slot3Name,
        EquipmentSlot.Slot4 => Slot4Name,
        _ => "",
    };
}

/// <summary>The player picks one of his pieces of equipment. None when he goes back.</summary>
public sealed class SelectEquipmentPresenter :
    PopupModulePresenterBase<SelectEquipmentPresenter, SelectEquipmentLoadModel, UserEquipmentDataModel?>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly SelectEquipmentListView _listView = null!;
    /// <summary>
    /// Kept after loading because WaitForClose asks its ConfirmFunc at each tap.
    /// </summary>
    SelectEquipmentLoadModel _loadModel = null!;
    SelectEquipmentListViewModel _viewModel = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(SelectEquipmentStrings.SceneName);
        setting.EnableBackButton();
    }

    /// <summary>Ends with a piece that was tapped and may be taken, or with the back button.</summary>
    public async Task<UserEquipmentDataModel?> WaitForClose(GlobalUIPresenter globalUI, CancellationToken ct)
    {
        // Brings both sources to one nullable type, in which null stands for the back button. The
        // list's OnSelect needs its view model, so ReadyAsync must have run.
        var choice = _listView.OnSelect.Select(static equipment => (UserEquipmentDataModel?)equipment).Merge(
            globalUI.CurrentScope.OnClickBackButton().Select(static _ => (UserEquipmentDataModel?)null));
        // A refusal by ConfirmFunc leads back to waiting. The equipment top scene always answers
        // false, so there only the back button ends the loop.
        while (true)
        {
            // Listens anew in each round, so a tap on a piece while ConfirmFunc is still running
            // is not kept for later.
            if (await choice.FirstAsync(ct) is not { } equipment) return null;
            // Taken after the tap, so that index and list fit what the player sees under the
            // present filter and order.
            var list = Array.ConvertAll(_viewModel.DataList.Value, static row => row.EquipmentData);
            // Compares ids, since the tap brings the data of the piece and the list holds its
            // reactive wrapper.
            var index = Array.FindIndex(list, row => row.UserEquipmentId == equipment.UserEquipmentId);
            if (_loadModel.ConfirmFunc == null || await _loadModel.ConfirmFunc(index, list)) return equipment;
        }
    }

    protected override Task ReadyAsync(SelectEquipmentLoadModel model)
    {
        _loadModel = model;
        _canvasHolder.UpdateOrder(CanvasSortOrder.SelectEquipment);
        _viewModel = new(model);
        _listView.Initialize(_viewModel);
        return Task.CompletedTask;
    }

    protected override Task OnReturnAsync()
    {
        // Pieces may have been won in the meantime. The list is rebuilt only if their number has
        // changed.
        _viewModel.TakeNewPieces();
        return Task.CompletedTask;
    }

    protected override Task<UserEquipmentDataModel?> WaitForResult(CancellationToken ct) => WaitForClose(GlobalUI, ct);
}

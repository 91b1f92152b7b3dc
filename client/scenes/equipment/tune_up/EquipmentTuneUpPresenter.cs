/*
 * Runs the screen on which one piece out of a list is trained, graded up, locked, renamed or given
 * new traits. The view reports what the player wants as streams, and OnLoadAsync ties each of them
 * to a method that calls a use case and then has the view play the matching effect. ReadyAsync
 * takes over the list and the starting index, which the paging buttons move afterwards. The
 * lottery is the longest path: LotteryAsync asks for the stake, DrawAsync repeats the draw, and a
 * last popup or a notice tells the outcome.
 */
using Kelm.DataModel;
using Kelm.Popup.TextSetting;
using Kelm.Presentation;
using Kelm.Scene.Profile;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Equipment;
using Kelm.Utility.Calculate;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>The bench on which a piece of equipment gains levels, grades, other traits and a name.</summary>
public sealed class EquipmentTuneUpPresenter : PopupModulePresenterBase<EquipmentTuneUpPresenter, EquipmentTuneUpLoadModel, Unit>, IGlobalUIHolder
{
    const int MaxNameLength = 12;

    readonly EquipmentTuneUpSceneView _view = null!;
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly ButtonView _prevButton = null!, _nextButton = null!;
    ReactiveEquipmentDataModel[] _dataList = [];
    /// <summary>
    /// Position in _dataList; negative when the load model didn't find the piece, which ReadyAsync
    /// and WaitForResult both check.
    /// </summary>
    int _index;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(EquipmentTuneUpStrings.SceneName);
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
    }

    public override Task OnLoadAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.EquipmentTuneUp);
        _prevButton.OnClick().Subscribe(_ => ChangeIndex(-1));
        _nextButton.OnClick().Subscribe(_ => ChangeIndex(1));
        // The view reads its current view model at the moment a wish fires, so these subscriptions
        // stay right when another piece is shown.
        _view.OnLevelUp.Subscribe(wish => LevelUpAsync(wish.Target, wish.ConsumeItems));
        _view.OnGradeUp.Subscribe(wish => GradeUpAsync(wish.Target, wish.ConsumeItems));
        _view.OnLottery.Subscribe(wish => LotteryAsync(wish.Target, wish.ConsumeItem));
        _view.OnLock.Subscribe(LockAsync);
        _view.OnRename.Subscribe(Rename);
        return base.OnLoadAsync();
    }

    protected override Task ReadyAsync(EquipmentTuneUpLoadModel model)
    {
        (_dataList, _index) = (model.DataList, model.TargetIndex);
        _prevButton.Object.IsOn = _nextButton.Object.IsOn = _dataList.Length > 1;
        // Set before the piece is shown, so that UpdateAsync finds the level tab and doesn't
        // switch to the grade preview.
        _view.ShowLevels();
        if (_index >= 0) return _view.UpdateTargetDataAsync(_dataList[_index]);
        Log.Error("アーティファクトが一覧に見つかりません", this);
        return Task.CompletedTask;
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // Without a piece there is nothing to wait for, and the result comes at once instead of
        // after the back button.
        if (_index >= 0) await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        return default;
    }

    protected override Task OnReturnAsync() => _view.RenewAsync();

    void ChangeIndex(int diff)
    {
        // Wraps at both ends: of three pieces, one step back from 0 leads to 2, and one step on
        // from 2 leads to 0.
        _index = MathUtility.Repeat(_index + diff, _dataList.Length);
        _view.UpdateTargetDataAsync(_dataList[_index]).Forget();
    }

    async Task LevelUpAsync(UserEquipmentDataModel target, ConsumeItem[] consumeItems)
    {
        // Read before the use case runs, to be compared with the level it returns: 4 to 6 counts
        // as a level-up, 4 to 4 only as gained experience. A null answer ends the method without
        // an effect.
        var levelBefore = target.LevelDataModel.Level;
        if (await UserEquipmentLevelUpUseCaseFactory.Create().DoAsync(target, consumeItems) is not { } equipment) return;
        _view.AfterTraining(isLevelUp: levelBefore < equipment.LevelAndExp.Level);
    }

    async Task GradeUpAsync(UserEquipmentDataModel target, ConsumeItem[] consumeItems)
    {
        if (await UserEquipmentGradUpUseCaseFactory.Create().DoAsync(target, consumeItems) != null) _view.AfterGradeUp();
    }

    async Task LockAsync(UserEquipmentDataModel target)
    {
        // The wanted state, fixed before the call, so that the notice names what was asked for
        // even if the target has changed meanwhile.
        var isLocked = !target.IsLocked;
        await UserEquipmentLockUseCaseFactory.Create().DoAsync(target, isLocked);
        await CommonPopup.ShowNoticeAsync(isLocked ? EquipmentTuneUpStrings.LockMessage : EquipmentTuneUpStrings.UnLockMessage);
    }

    static Task Rename(UserEquipmentDataModel target)
    {
        return TextSettingPopup.ShowAsync(new(
            target.DisplayName, EquipmentTuneUpStrings.RenamePopupTitle, EquipmentTuneUpStrings.RenamePopupMessage,
            SaveNameAsync, MaxNameLength, LineType.SingleLine, isAllowEmpty: true, target.Master.Name)
        {
            Proposal = target.Master.Name,
        });

        async Task SaveNameAsync(string name)
        {
            // The notice isn't awaited, so saving is finished for the popup while the notice is
            // still open. A null answer shows none.
            if (await UserEquipmentRenameUseCaseFactory.Create().DoAsync(target, name) != null)
                CommonPopup.ShowNoticeAsync(ProfileStrings.ChangeNameFinished).Forget();
        }
    }

    async Task LotteryAsync(UserEquipmentDataModel target, ConsumeItem consumeItem)
    {
        if (target.IsLocked)
        {
            CommonPopup.ShowNoticeAsync(EquipmentTuneUpStrings.CantLotteryByLocked).Forget();
            return;
        }
        // The item from the view only opens the choice; DrawAsync sends the ConsumeItems of this
        // view model, as they stand after the popup.
        var choice = new EquipmentLotteryPopupViewModel(consumeItem);
        if (await EquipmentLotteryPopup.ShowAsync(choice) == (int)LotteryTaskId.No) return;
        if (await DrawAsync(target, choice) is { } drawn)
            await EquipmentLotteryResultPopup.ShowAsync(new(new(drawn), isConfirm: false, remainLotteryCount: 0));
        else await CommonPopup.ShowNoticeAsync(EquipmentTuneUpStrings.FailedLottery);
        _view.AfterLottery();
    }

    /// <summary>Draws until all is drawn or the player has enough. What the last draw gave counts, also when the next one fails.</summary>
    static async Task<UserEquipment?> DrawAsync(UserEquipmentDataModel target, EquipmentLotteryPopupViewModel choice)
    {
        UserEquipment? drawn = null;
        try
        {
            while (true)
            {
                var response = await UserEquipmentLotteryUseCaseFactory.Create().DoAsync(target, choice.ConsumeItems);
                if (response.UserEquipment == null) return null;
                drawn = response.UserEquipment;
                // With 5 chosen and 2 reported as drawn, the loop goes on: 2 are taken off the
                // selection, and the next request reads ConsumeItems anew. With 5 reported it ends
                // without asking.
                if (response.LotteryCount >= choice.LotteryCount) return drawn;
                choice.ItemModel.RemoveSelectCount(response.LotteryCount);
                var goesOn = await EquipmentLotteryResultPopup.ShowAsync(new(new(drawn), isConfirm: true, choice.LotteryCount));
                if (goesOn != (int)LotteryTaskId.Yes) return drawn;
            }
        }
        finally
        {
            // Runs on every way out, an exception included, and before LotteryAsync continues, so
            // the result is saved before the final popup opens. While the player is being asked
            // between draws, it isn't saved yet.
            if (drawn != null) UserEquipmentLotteryUseCaseFactory.Create().SaveLotteryResult(drawn);
        }
    }
}

/// <summary>How the popups of the lottery answer.</summary>
public enum LotteryTaskId
{
    /// <summary>
    /// LotteryAsync stops only on this number, while DrawAsync goes on only with Yes. A third
    /// number would therefore start the first draw but end a series.
    /// </summary>
    No = -1,
    Yes = 0,
}

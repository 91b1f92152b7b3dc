/*
 * Shows the kept unit beside the new one and saves the new one if the player agrees. SaveAsync
 * turns away a unit that is already saved, asks through ShowAsync, sends the save and marks the
 * view model. ShowAsync fills both sides and waits for one of two buttons, and
 * BattleResultSaveUnitBeforeAfterView draws one side.
 */
using Kelm.Scene.UnitEditPopup.View;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.ShieldIcon;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.BattleResult.View;

/// <summary>Asks whether the unit shall take the place of the one that is kept for the stage.</summary>
public sealed class BattleResultSaveUnitView : Component
{
    readonly BattleResultSaveUnitBeforeAfterView _beforeView = null!, _afterView = null!;
    readonly RichLabel _registeredAtText = null!;
    readonly ButtonView _cancelButtonView = null!, _okButtonView = null!;

    /// <summary>Once is enough: later taps only tell the player so.</summary>
    public async Task SaveAsync(BattleResultSaveUnitViewModel viewModel, IQuestConnectionUseCase connection)
    {
        if (viewModel.IsSaved)
        {
            CommonPopup.ShowNoticeAsync(BattleResultStrings.NoticeSavedUnit).Forget();
            return;
        }
        // Cancelling leaves IsSaved false, so the player can be asked again.
        if (!await ShowAsync(viewModel)) return;
        await connection.SaveUnitAsync();
        // Set only when the save has come back: if SaveUnitAsync throws, the flag stays false and
        // a later tap asks once more.
        viewModel.IsSaved = true;
        CommonPopup.ShowNoticeAsync(BattleResultStrings.NoticeUnitUpdated).Forget();
    }

    public async Task<bool> ShowAsync(BattleResultSaveUnitViewModel viewModel)
    {
        _beforeView.UpdateView(viewModel.Before);
        _afterView.UpdateView(viewModel.After);
        _registeredAtText.Object.IsOn = viewModel.RegisteredAt != null;
        _registeredAtText.Text = BattleResultStrings.RegisteredAtText.Format(viewModel.RegisteredAt);
        Object.IsOn = true;
        // Both clicks are awaited with this token. It ends with the view, and the Cancel below
        // ends the wait for the button that was not tapped.
        using var answered = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        // Kept in a variable because the answer is found by comparing tasks: it is yes if this
        // very task finished first.
        var ok = _okButtonView.OnClickAsync(ct: answered.Token);
        var first = await Task.WhenAny(_cancelButtonView.OnClickAsync(SE.Cancel, answered.Token), ok);
        answered.Cancel();
        // WhenAny itself doesn't throw when the finished task was cancelled or failed. Awaiting
        // that task does, so a view destroyed during the question leaves here and gives no answer.
        await first;
        Object.IsOn = false;
        return first == ok;
    }
}

/// <summary>One of the two units.</summary>
public sealed class BattleResultSaveUnitBeforeAfterView : Component
{
    readonly ShieldIconView _shieldIconView = null!;
    readonly AttributeIconView _shieldAttributeIconView = null!;
    readonly CardView[] _cardViews = [];
    readonly UnitEditPopupTotalPowerView _totalPowerView = null!;
    readonly RichLabel _maxHpText = null!;

    /// <summary>One of them is seen.</summary>
    readonly SceneObject _unit = null!, _nobody = null!;

    public void UpdateView(BattleResultSaveUnitBeforeAfterViewModel viewModel)
    {
        // One card is enough for the unit to be shown. A shield without any card still counts as
        // nobody.
        _unit.IsOn = viewModel.CardModels.Any(static card => card != null);
        _nobody.IsOn = !_unit.IsOn;
        _shieldIconView.Object.IsOn = _shieldAttributeIconView.Object.IsOn = viewModel.Shield != null;
        if (viewModel.Shield is { } shield)
        {
            _shieldIconView.UpdateView(shield);
            _shieldAttributeIconView.UpdateView(shield.Attribute);
        }
        // Goes by the card views, so a place beyond the end of CardModels gets null and is
        // switched off like an empty one.
        for (var i = 0; i < _cardViews.Length; i++)
        {
            var card = viewModel.CardModels.ElementAtOrDefault(i);
            _cardViews[i].Object.IsOn = card != null;
            if (card != null) _cardViews[i].UpdateView(card);
        }
        _totalPowerView.UpdateView(viewModel.TotalPower, viewModel.StageInfo);
        _maxHpText.Text = BattleParameterStrings.Status.Format(viewModel.MaxHp);
    }
}

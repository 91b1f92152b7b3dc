/*
 * Shows what is on a panel and, if the party may go there, the AP before and after. The view model
 * gathers the panel's facts and the party's HP when it is made, but reads stamina from the user
 * status on each access. InitializeAsync switches on the parts that suit the panel's type and
 * state, then either hands over to ShowWay or adds a plain Close button. The id with which the
 * popup closes tells the caller whether to go on or to recover AP.
 */
using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using Kelm.Scene.UnitEditPopup.View;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.DungeonEventPanelIcon;
using Kelm.UIParts.Popup;
using Kelm.UIParts.User;
using Kelm.UseCase.Event;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.DungeonEventPanelConfirmPopup;

[MasterStringHolder]
public static class DungeonEventPanelConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString AfterStamina = "{0}";
    /// <summary>
    /// The colour tag is not closed, so it covers the whole number, including its minus sign.
    /// </summary>
    public static readonly MasterString AfterStaminaMinus = "<color=#da2963>{0}";
    public static readonly MasterString DecisionButtonTextAfterStamina = "進む";
    public static readonly MasterString DecisionButtonTextAfterStaminaMinus = "AP回復";
    public static readonly MasterString RecommendPower = "{0}";
}

/// <summary>What the player may know of a panel, and what the way there costs.</summary>
public sealed class DungeonEventPanelConfirmPopupViewModel
{
    /// <summary>
    /// Kept as the live model, so CurrentStamina follows changes made after the constructor.
    /// </summary>
    readonly ReactiveUserStatusModel _userStatus = UserStatusUseCaseFactory.Create().Get();

    public DungeonEventPanelConfirmPopupViewModel(DungeonEventPanelViewModel panelViewModel, DungeonDataModel? dungeon)
    {
        var panel = panelViewModel.PanelData;
        (PanelType, CanSelect) = (panelViewModel.PanelType, panelViewModel.CanSelect);
        (RecoverValue, NeedStamina) = (panel.RecoverValue, panel.NeedStamina);
        (BattleAttribute, RecommendPower) = (panel.Attribute, panel.RecommendPower);
        // Reached alone is not enough: while the party is still busy there, the panel counts as
        // not yet used up.
        IsActioned = panel is { IsReached: true, IsActioning: false };
        // Without a dungeon both HP values stay 0.
        if (dungeon != null) (RestHp, MaxHp) = DungeonEventUseCaseFactory.Create(dungeon).GetPartyHp();
    }

    public DungeonPanelType PanelType { get; }

    /// <summary>What was there is taken.</summary>
    public bool IsActioned { get; }

    /// <summary>The party may go there now.</summary>
    public bool CanSelect { get; }

    /// <summary>Per cent of the full HP.</summary>
    public uint RecoverValue { get; }
    public uint MaxHp { get; }
    public uint RestHp { get; }
    public BattleAttribute BattleAttribute { get; }
    public uint RecommendPower { get; }

    public uint NeedStamina { get; }
    /// <summary>
    /// Counts as 0 while there is no stamina data, so any panel with a cost then asks for recovery.
    /// </summary>
    public uint CurrentStamina => _userStatus.Stamina.Value?.Current ?? 0;

    /// <summary>Below 0 so much is missing.</summary>
    public int AfterStamina => (int)CurrentStamina - (int)NeedStamina;
    /// <summary>
    /// Having 10 and needing 10 leaves 0, which is enough; having 5 and needing 8 leaves -3. The
    /// subtraction is done in int because uint would wrap round to a huge number.
    /// </summary>
    public bool IsEnough => AfterStamina >= 0;
}

/// <summary>Tells of a panel before the party sets foot on it. Answers whether it shall, or needs more AP first.</summary>
public sealed class DungeonEventPanelConfirmPopup : DefaultPopupContentBase<DungeonEventPanelConfirmPopup, DungeonEventPanelConfirmPopupViewModel>
{
    /// <summary>
    /// Both come from the same decision button; ShowWay chooses which one it stands for.
    /// </summary>
    public const int YesTaskId = 1, StaminaRecoveryTaskId = 2;

    readonly DungeonEventPanelIconView _panelIconView = null!;
    readonly RichLabel _messageText = null!;
    readonly SceneObject _hpView = null!;
    readonly UnitEditPopupUnitHpView _restHpView = null!;
    readonly UserImageView _userImageView = null!;
    readonly SceneObject _battleView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly RichLabel _recommendPowerText = null!;
    readonly SceneObject _staminaView = null!, _canSelectView = null!;
    readonly RichLabel _needStaminaText = null!, _currentStaminaText = null!, _afterStaminaText = null!;
    readonly ButtonView _closeButton = null!, _decisionButton = null!;
    readonly RichLabel _decisionButtonText = null!;

    public override async Task InitializeAsync(DungeonEventPanelConfirmPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(DungeonEventPanelConfirmPopupStrings.PopupTitle);
        var type = viewModel.PanelType;
        _panelIconView.Initialize(new(type, viewModel.IsActioned, isHide: false));
        _messageText.Text = (viewModel.IsActioned ? type.GetOpenedPanelMessage() : type.GetPanelMessage()).Format(viewModel.RecoverValue);

        // A used-up panel has nothing left to heal, so the HP part is hidden and its views are not
        // filled. The battle part below follows the same rule.
        _hpView.IsOn = type.IsRecover() && !viewModel.IsActioned;
        if (_hpView.IsOn)
        {
            _userImageView.UpdateView(UserDataUseCaseFactory.Create().Get().UserGender.Value);
            _restHpView.UpdateView(viewModel.RestHp, viewModel.MaxHp);
        }
        _battleView.IsOn = type.IsBattle() && !viewModel.IsActioned;
        if (_battleView.IsOn)
        {
            // Shows what GetRecommendAttribute returns for the panel's attribute, not that
            // attribute itself.
            _attributeIconView.UpdateView(viewModel.BattleAttribute.GetRecommendAttribute());
            _recommendPowerText.Text = DungeonEventPanelConfirmPopupStrings.RecommendPower.Format(viewModel.RecommendPower);
        }
        _staminaView.IsOn = _canSelectView.IsOn = viewModel.CanSelect;
        // The way has its own close and decision buttons, so the frame's Close button is added
        // only when those are hidden.
        if (viewModel.CanSelect) ShowWay(viewModel);
        else await AddButtonAsync(PopupButtonData.Close);
    }

    void ShowWay(DungeonEventPanelConfirmPopupViewModel viewModel)
    {
        // The colour, the button's text and its task id all hang on this one flag; if they were
        // decided separately, a button that reads as recovery could answer Yes. They are not
        // refreshed while the popup is open.
        var (after, isEnough) = (viewModel.AfterStamina, viewModel.IsEnough);
        _needStaminaText.Text = $"{viewModel.NeedStamina}";
        _currentStaminaText.Text = $"{viewModel.CurrentStamina}";
        _afterStaminaText.Text =
            (isEnough ? DungeonEventPanelConfirmPopupStrings.AfterStamina : DungeonEventPanelConfirmPopupStrings.AfterStaminaMinus).Format(after);
        _decisionButtonText.Text = isEnough
            ? DungeonEventPanelConfirmPopupStrings.DecisionButtonTextAfterStamina
            : DungeonEventPanelConfirmPopupStrings.DecisionButtonTextAfterStaminaMinus;
        PopupFrame.AddCloseTask(_closeButton.OnClickAsync(PopupButtonData.Close.SE), ButtonTaskIdDefault);
        // With 5 AP and a cost of 8 a click closes with StaminaRecoveryTaskId, with 8 AP or more
        // with YesTaskId.
        PopupFrame.AddCloseTask(_decisionButton.OnClickAsync(), isEnough ? YesTaskId : StaminaRecoveryTaskId);
    }
}

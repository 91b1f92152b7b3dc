/*
 * Announces an event's boss and answers whether the player wants to go to him. InitializeAsync
 * fills the popup from the stage master that the view model has looked up, and keeps the figure
 * hidden until the frame has finished showing. The buttons carry Close or Go as their id, and
 * HandleResultAsync turns the id of the closing into the bool that the caller gets.
 */
using Kelm.EventBoss;
using Kelm.EventBoss.View;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.EventBossAppearPopup;

[MasterStringHolder]
public static class EventBossAppearPopupStrings
{
    public static readonly MasterString PopupTitle = "BOSS 出現";
    public static readonly MasterString GoToBoss = "ボスへ向かう";
    public static readonly MasterString BossTotalPowerText = "{0:#,##0}";
}

/// <summary>A victory has called an event's boss. Whether the player wants to see him now.</summary>
public sealed class EventBossAppearPopup : DefaultPopupContentBase<EventPopupFrame, EventBossAppearPopup, EventBossAppearPopupViewModel, bool>
{
    /// <summary>
    /// Both buttons and HandleResultAsync have to use the same ids.
    /// </summary>
    const int Close = -1, Go = 1;

    readonly RichLabel _bossNameText = null!, _bossLevelText = null!, _bossTotalPowerText = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly EventBossEnemyView _eventBossEnemyView = null!;

    public override async Task InitializeAsync(EventBossAppearPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(EventBossAppearPopupStrings.PopupTitle);
        PopupFrame.SetOutSideInteractable(false);
        var (boss, level) = viewModel.EventQuestStageMaster.GetBossInfo();
        await _eventBossEnemyView.InitializeAsync(boss);
        // Off until OnFinishShow, or the figure would already stand there before its appear motion
        // begins.
        _eventBossEnemyView.Object.IsOn = false;
        _bossNameText.Text = boss.GetName();
        _attributeIconView.UpdateView(boss.Attribute);
        _bossLevelText.Text = EventBossStageInfoStrings.BossLevel.Format(level);
        _bossTotalPowerText.Text = EventBossAppearPopupStrings.BossTotalPowerText.Format(viewModel.EventQuestStageMaster.RecommendPower);
        await AddButtonAsync(PopupButtonData.Close, Close);
        await AddButtonAsync(PopupButtonData.Decision(EventBossAppearPopupStrings.GoToBoss), Go);
        // Switches the figure on and starts its motion together, once the frame is open, so the
        // player sees the motion from its beginning.
        PopupFrame.OnFinishShow = () =>
        {
            _eventBossEnemyView.Object.IsOn = true;
            _eventBossEnemyView.PlayAppearAnimation();
        };
    }

    /// <summary>
    /// Only Close means no. A further button with another id would count as a yes.
    /// </summary>
    public override Task<bool> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId != Close);
}

public sealed class EventBossAppearPopupViewModel(EventBossQuestStageOpenData openData)
{
    /// <summary>
    /// Looked up once, when the view model is made, by the stage id of the open data.
    /// </summary>
    public EventQuestStageMaster EventQuestStageMaster { get; } = EventQuestStageMaster.Get(openData.BossQuestStageId);
}

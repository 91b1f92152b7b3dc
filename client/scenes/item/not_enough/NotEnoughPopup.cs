/*
 * Shows the lacking items in a carousel, with the stages that drop the selected one below it.
 * NotEnoughPopupLogic supplies the items and stages, the carousel view shows them, and a row's
 * click comes back through the item's OnSelect. That starts loading the quest selection at the
 * chosen stage and closes the popup.
 */
using Kelm.Scene.QuestSelect;
using Kelm.Scene.QuestSelect.Model;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Popup;

/// <summary>Where the player can win what he lacks.</summary>
public sealed class NotEnoughPopup : DefaultPopupContentBase<NotEnoughPopup, NotEnoughPopupLogic>
{
    readonly NotEnoughPopupCarouselView _carouselView = null!;
    readonly RichLabel _staminaText = null!;
    readonly ButtonView _prevButton = null!, _nextButton = null!;

    public override async Task InitializeAsync(NotEnoughPopupLogic logic)
    {
        PopupFrame.SetTitle(NotEnoughPopupStrings.PopupTitle);
        var isLeaving = new TaskCompletionSource();
        // Lets the popup close without one of its own buttons: completing this task counts as a
        // close with the default button id.
        PopupFrame.AddCloseTask(isLeaving.Task, ButtonTaskIdDefault);
        foreach (var item in logic.CarouselItemViewModels)
            item.OnSelect.Subscribe(stage =>
            {
                QuestSelectPresenter.LoadAsync(new(stage.StageMaster, QuestSelectFirstViewType.StageInfo)).Forget();
                // A second click may arrive before the popup is gone; SetResult would throw then,
                // TrySetResult doesn't.
                isLeaving.TrySetResult();
            }).RegisterTo(DestroyToken);
        _carouselView.Initialize();
        // Subscribed before UpdateData below, so that a selection made while the items are set
        // also fills the stage lists.
        _carouselView.SelectedData.Subscribe(_ => _carouselView.SetStageList()).RegisterTo(DestroyToken);
        var hasSeveral = logic.CarouselItemViewModels.Length > 1;
        _carouselView.SetLoop(hasSeveral);
        _carouselView.UpdateData(logic.CarouselItemViewModels);
        // With one item or none there is nothing to page to, so looping and both arrows are off.
        _prevButton.Interactable = _nextButton.Interactable = hasSeveral;
        logic.UserStatusModel.Stamina
            .Subscribe(stamina => _staminaText.Text = NotEnoughPopupStrings.StaminaValueAndMax.Format(stamina?.Current ?? 0, stamina?.Max ?? 0))
            .RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

[MasterStringHolder]
public static class NotEnoughPopupStrings
{
    public static readonly MasterString PopupTitle = "ドロップ確認";
    public static readonly MasterString StaminaValueAndMax = "{0}<size=70%>/{1}";
    /// <summary>
    /// Groups thousands and keeps a zero visible: 1234 becomes "1,234" and 0 becomes "0".
    /// </summary>
    public static readonly MasterString HavingItemNumText = "{0:#,##0}";
    public static readonly MasterString ChapterAndStageNumber = "{0}-{1}";
    public static readonly MasterString NeedStaminaText = "AP {0}";
    public static readonly MasterString CautionQuestLocked = "クエストを開放していません";
    public static readonly MasterString QuestNameLocked = "？？？？？";
    public static readonly MasterString CanAutoBattle = "オート可";
}

/*
 * Draws the carousel of lacking items and, below it, the stages of the selected one. SetStageList
 * hands each of the five families to its own list view, which hides itself when empty and
 * otherwise clones a template into one row per stage. A row passes its stage to the item's
 * OnSelect when clicked, or shows a caution while the stage is locked.
 */
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Carousel;
using Kelm.Presentation.UIParts.Quest;
using Kelm.UIParts.Reward;

namespace Kelm.Popup;

public sealed class NotEnoughPopupCarouselView : CarouselViewBase<NotEnoughPopupCarouselItemViewModel>
{
    readonly NotEnoughPopupStageListView _mainStageList = null!, _areaStageList = null!, _materialStageList = null!;
    readonly NotEnoughPopupStageListView _kingStageList = null!, _ruinsStageList = null!;
    readonly SceneObject _emptyMessage = null!;
    readonly ScrollView _scrollView = null!;

    /// <summary>Shows the stages of the item in the middle.</summary>
    public void SetStageList()
    {
        // Without a selected item, the lists keep what they showed.
        if (SelectedData.Value is not { } item) return;
        _mainStageList.UpdateData(item.MainStageMasters, item.OnSelect);
        _areaStageList.UpdateData(item.AreaStageMasters, item.OnSelect);
        _materialStageList.UpdateData(item.MaterialStageMasters, item.OnSelect);
        _kingStageList.UpdateData(item.KingStageMasters, item.OnSelect);
        _ruinsStageList.UpdateData(item.RuinsStageMasters, item.OnSelect);
        NotEnoughPopupStageListView[] lists = [_mainStageList, _areaStageList, _materialStageList, _kingStageList, _ruinsStageList];
        // Relies on the UpdateData calls above, which switch each list on or off by its number of
        // stages: the message shows when all five are off.
        _emptyMessage.IsOn = !Array.Exists(lists, static list => list.Object.IsOn);
        // Back to the start, as the previous item's lists may have been longer and scrolled down.
        _scrollView.Content!.AnchoredPosition = Vector2.Zero;
    }
}

public sealed class NotEnoughPopupCarouselItemView : CarouselCell<NotEnoughPopupCarouselItemViewModel>
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _nameText = null!, _havingNumText = null!;

    public override void UpdateContent(NotEnoughPopupCarouselItemViewModel viewModel)
    {
        _rewardIconView.UpdateView(viewModel.RewardData);
        _nameText.Text = viewModel.RewardData.GetNameWithoutNum();
        _havingNumText.Text = NotEnoughPopupStrings.HavingItemNumText.Format(viewModel.UserItem?.Number ?? 0);
    }
}

/// <summary>The stages of one family, under its name.</summary>
public sealed class NotEnoughPopupStageListView : Component
{
    readonly Transform _content = null!;
    readonly NotEnoughPopupStageListItemView _stageListItemViewBase = null!;
    readonly QuestDifficultyView? _questDifficultyView;
    /// <summary>
    /// Holds the clones and not the template, so that clearing the list leaves the template for the
    /// next item.
    /// </summary>
    readonly List<NotEnoughPopupStageListItemView> _rows = [];

    public void UpdateData(NotEnoughPopupStageListItemViewModel[] stages, Subject<NotEnoughPopupStageListItemViewModel> onSelect)
    {
        foreach (var row in _rows) row.Object.Destroy();
        _rows.Clear();
        Object.IsOn = stages.Length > 0;
        // The first stage stands for the whole family; an empty list gives None. The difficulty
        // view is optional and skipped where it isn't set.
        _questDifficultyView?.SetQuestStageType(stages.FirstOrDefault()?.StageMaster.ToQuestStageType() ?? QuestStageType.None);
        // The template itself stays hidden; each clone is filled first and switched on afterwards.
        _stageListItemViewBase.Object.IsOn = false;
        foreach (var stage in stages)
        {
            var row = _stageListItemViewBase.Clone(_content);
            row.UpdateData(stage, onSelect);
            row.Object.IsOn = true;
            _rows.Add(row);
        }
    }
}

public sealed class NotEnoughPopupStageListItemView : Component
{
    readonly RichLabel _stageNumberText = null!, _stageNameText = null!, _needStaminaText = null!, _canAutoBattleText = null!;
    readonly ButtonView _moveToButton = null!, _lockButton = null!;
    readonly SceneObject _canAutoBattle = null!;

    /// <summary>
    /// Meant to be called once per row: the click subscriptions last until the row is destroyed, so
    /// a second call would add to them and one click would fire twice. The list view keeps to this
    /// by making new rows for each update.
    /// </summary>
    public void UpdateData(NotEnoughPopupStageListItemViewModel stage, Subject<NotEnoughPopupStageListItemViewModel> onSelect)
    {
        _canAutoBattle.IsOn = stage.StageData?.CanAutoBattle() == true;
        _canAutoBattleText.Text = NotEnoughPopupStrings.CanAutoBattle;
        // Chapter 2 with stage 5 gives "2-5"; a stage without a chapter shows no number.
        _stageNumberText.Text = stage.StageMaster.GetChapter() is { } chapter
            ? NotEnoughPopupStrings.ChapterAndStageNumber.Format(chapter.ChapterNumber, stage.StageMaster.GetStageNumber()) : "";
        _stageNameText.Text = stage.GetStageName();
        _needStaminaText.Text = NotEnoughPopupStrings.NeedStaminaText.Format(stage.StageMaster.GetNeedStaminaWithCampaign());
        // Exactly one of the two buttons is visible, so a locked stage can't reach onSelect.
        _moveToButton.Object.IsOn = stage.IsOpen;
        _lockButton.Object.IsOn = !stage.IsOpen;
        _moveToButton.OnClick(SE.OK).Subscribe(_ => onSelect.OnNext(stage)).RegisterTo(DestroyToken);
        _lockButton.OnClick().Subscribe(static _ => GlobalUIHelper.ShowCaution(NotEnoughPopupStrings.CautionQuestLocked)).RegisterTo(DestroyToken);
    }
}

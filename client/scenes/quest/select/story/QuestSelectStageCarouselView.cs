/*
 * Shows a chapter's stages as a row of tickets and decides what a tap does. A ticket passes its
 * click up to the carousel's Tap, which reports the stage's index through the context, explains
 * why the stage is closed, or offers more plays. The choice travels back the other way:
 * SelectedData changes, the carousel marks the matching stage as selected, and the ticket's
 * subscription to that flag swaps its images and size.
 */
using Kelm.Popup.RecoveryQuestCountPopup;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Carousel;
using Kelm.UIParts.Popup;
using Vintrel.Extensions;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>The stages of a chapter in a row, below its map.</summary>
public sealed class QuestSelectStageCarouselView : SelectableCarouselViewBase<QuestSelectStageListItemViewModel>
{
    public override void Initialize()
    {
        base.Initialize();
        SelectedData.Subscribe(selected =>
        {
            // Writes the flag on all the stages, so the one chosen before loses it without having
            // to be remembered.
            foreach (var stage in ItemsSource) stage.SetSelected(stage == selected);
        }).RegisterTo(DestroyToken);
    }

    /// <summary>A tap on a stage's ticket, or on its place on the map: the first one chooses it, the next one goes there.</summary>
    public void Tap(QuestSelectStageListItemViewModel stage)
    {
        // A closed stage explains itself once it is already chosen; a first tap on it falls
        // through to the next test. There a stage without StageData counts as having plays left,
        // because null != false is true, so BuyPlays is reached with data present.
        if (!stage.IsOpen && stage.Selected.Value) CommonPopup.ShowNoticeAsync(QuestSelectStrings.StageOpenCondition).Forget();
        else if (stage.StageData?.IsPlayTimesRemains() != false) Context.OnClick.OnNext(ItemsSource.FirstIndexOf(item => item == stage));
        else BuyPlays(stage.StageData);
    }

    void BuyPlays(QuestStageData stage)
    {
        var offer = new RecoveryQuestCountPopupViewModel(stage);
        // After a purchase the tickets are filled again, so that their plays left are read anew.
        offer.OnPurchase.Subscribe(_ => RefreshView()).RegisterTo(DestroyToken);
        RecoveryQuestCountPopup.ShowAsync(offer).Forget();
    }
}

/// <summary>A stage as a ticket: the chosen one is larger, and a tap on it leads there.</summary>
public sealed class QuestSelectStageListItemView : CarouselCell<QuestSelectStageListItemViewModel, SelectableCarouselContext>
{
    const string WhiteTxtColor = "<color=#FFFFFF>", GrayTxtColor = "<color=#8a8a8a>";
    const float SelectAnimSpeed = 0.25f, SelectedScale = 1.1f, OtherScale = 0.9f;

    readonly RichLabel _stageText = null!, _areaCountText = null!, _goText = null!;
    readonly ButtonView _buttonView = null!;
    readonly SceneObject _lockView = null!, _starBase = null!, _storyIconView = null!, _questIconView = null!;
    readonly SceneObject _newImage = null!, _normalImageObj = null!, _selectImageObj = null!, _lockImageObj = null!;
    readonly SceneObject[] _starObjs = [];
    readonly Transform _bodyTrans = null!;
    readonly CompositeDisposable _disposable = [];
    Tween? _scaling;

    public override void UpdateContent(QuestSelectStageListItemViewModel stage)
    {
        // A cell can be given another stage, so the click and selection subscriptions of the
        // former one go first; otherwise a tap would reach both stages.
        _disposable.Clear();
        Object.Name = $"{stage.Master.Id}";
        _stageText.Text = (stage.IsOpen ? WhiteTxtColor : GrayTxtColor) + (stage.HasClearStar
            ? QuestSelectStrings.ChapterNumberAndStageNumber.Format(stage.ChapterNumber, stage.StageNumber)
            : QuestSelectStrings.StageName.Format(stage.StageName));
        _goText.Text = stage.IsOpen ? QuestSelectStrings.StageGo : QuestSelectStrings.StageClosed;
        _lockView.IsOn = _lockImageObj.IsOn = !stage.IsOpen;
        _starBase.IsOn = stage.HasClearStar;
        // There may be more star objects than entries: with the entries true and false and three
        // objects, the third gets the default, false.
        for (var i = 0; i < _starObjs.Length; i++) _starObjs[i].IsOn = stage.ClearStars.ElementAtOrDefault(i);
        _storyIconView.IsOn = !stage.HasBattle;
        _questIconView.IsOn = stage.HasBattle;
        _newImage.IsOn = stage.IsNew;
        ShowPlaysLeft(stage);
        _buttonView.OnClick(SE.Select).Subscribe(_ => GetComponentInParents<QuestSelectStageCarouselView>()!.Tap(stage)).AddTo(_disposable);
        stage.Selected.Subscribe(Select).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void ShowPlaysLeft(QuestSelectStageListItemViewModel stage)
    {
        _areaCountText.Transform.Parent!.Object.IsOn = stage.Master is AreaQuestStageMaster;
        // Without StageData both numbers are 0. A 0 left goes through TimesRemainEmpty first,
        // while 2 left of 3 puts a plain 2 into the format.
        var (left, limit) = (stage.StageData?.TimesRemain ?? 0, stage.StageData?.TimesLimit ?? 0);
        _areaCountText.Text = QuestSelectStrings.TimesRemainValueAndMax.Format(left == 0 ? QuestSelectStrings.TimesRemainEmpty.Format(left) : $"{left}", limit);
    }

    void Select(bool isSelected)
    {
        _selectImageObj.IsOn = isSelected;
        _normalImageObj.IsOn = !isSelected;
        // A running tween would go on pulling towards the old size, so it is stopped before the
        // new one starts.
        _scaling?.Kill();
        _scaling = _bodyTrans.ScaleTo(new(isSelected ? SelectedScale : OtherScale), SelectAnimSpeed).LinkTo(this);
    }
}

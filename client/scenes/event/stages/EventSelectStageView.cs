/*
 * Shows an event's stages under a tab for each group, with a background per group. InitializeAsync
 * loads the backgrounds, sets up the tabs, selects the tab of the stage played last and then
 * listens for tab changes. Each change swaps the background and refills the list through
 * ScrollToLastStage. A click on an item goes into the OnSelect of the list's view model, and
 * InitializeAsync forwards it to the OnSelect of the outer view model.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.Event.ViewModel;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Quest;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.Event.View;

/// <summary>The stages of an event: a tab for each difficulty, and before its picture the stages that lie side by side.</summary>
public sealed class EventSelectStageView : Component
{
    const float BackgroundSeconds = 0.35f;

    readonly Image _background = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    readonly EventSelectStageListView _stageListView = null!;
    EventSelectStageViewModel _viewModel = null!;

    public async Task InitializeAsync(EventSelectStageViewModel viewModel)
    {
        _viewModel = viewModel;
        var groups = viewModel.GroupTypeList;
        // The backgrounds are loaded before anything is set up, so a later change of tab need not
        // wait. The array keeps the order of the groups, so one index serves for tabs, groups and
        // backgrounds.
        var backgrounds = await Task.WhenAll(groups.Select(group => viewModel.BackgroundAssetPathMap[group].LoadAsync()));
        _stageListView.Initialize(viewModel.StageListViewModel);
        _tabButtonListView.SetButtons([.. groups.Select(static group => group.GetName())]);
        _tabButtonListView.Object.IsOn = true;
        for (var i = 0; i < groups.Count; i++)
        {
            _tabButtonListView.SetBadge(i, viewModel.StageListViewModel.HasNew(groups[i]) ? 1 : 0);
            _tabButtonListView.ToggleEnabled(i, viewModel.StageListViewModel.GetList(groups[i]).Length > 0);
        }
        // A last stage of 0, or one that is not in the list, leads to the first group. At least
        // one group is needed here, as groups[0] throws on an empty list.
        var last = viewModel.StageListViewModel.Find(viewModel.LastPlayedQuestStageId)?.EventQuestGroupType ?? groups[0];
        _tabButtonListView.TabIndex.Set(Math.Max(0, Array.IndexOf([.. groups], last)));
        // Set before the subscription, so that ShowBackground finds the same sprite for the first
        // tab and starts no fade.
        _background.Sprite = backgrounds[_tabButtonListView.TabIndex.Value];
        _tabButtonListView.TabIndex.Subscribe(index =>
        {
            ShowBackground(backgrounds[index]);
            ScrollToLastStage(groups[index]);
        }).RegisterTo(DestroyToken);
        viewModel.StageListViewModel.OnSelect.Subscribe(viewModel.OnSelect.OnNext).RegisterTo(DestroyToken);
    }

    /// <summary>The one before melts away over it.</summary>
    void ShowBackground(Sprite? sprite)
    {
        if (_background.Sprite == sprite) return;
        // The copy is made while the image still has the old sprite. It lies just above the image,
        // fades out in 0.35 seconds and then destroys itself, while the new sprite already stands
        // below.
        var before = _background.Clone(_background.Transform.Parent);
        before.Transform.SiblingIndex = _background.Transform.SiblingIndex + 1;
        before.FadeTo(0, BackgroundSeconds).LinkTo(before).OnComplete(before.Object.Destroy);
        _background.Sprite = sprite;
    }

    /// <summary>What the player has cleared last stands at the left edge.</summary>
    public void ScrollToLastStage(EventQuestGroupType group)
    {
        var stages = _viewModel.StageListViewModel.GetList(group);
        _stageListView.SetList(stages);
        // The stages are sorted by id, so this is the cleared stage with the highest id, whenever
        // it was cleared. With none cleared the selection is left alone.
        if (Array.FindLast(stages, static stage => stage.IsClear) is { } last) _stageListView.UpdateSelection(last, ScrollSnapOptions.ImmediateTopLeft);
    }
}

public sealed class EventSelectStageListView
    : HorizontalGridListManager<EventSelectStageListItemView, QuestSelectStageListItemViewModel, EventSelectStageListViewModel>;

public sealed class EventSelectStageListItemView : ListItemViewAnimation<QuestSelectStageListItemViewModel, EventSelectStageListViewModel>
{
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _stageNameText = null!, _openConditionText = null!;
    readonly Image _stageImage = null!;
    readonly ClearStarView _clearStarView = null!;
    readonly SceneObject _newMark = null!, _lockMark = null!;
    readonly CompositeDisposable _compositeDisposable = [];

    public override void UpdateData(QuestSelectStageListItemViewModel data)
    {
        // UpdateData can run again on the same view for another stage. Clear ends the earlier
        // click handler, which would otherwise report the old stage as well, and unlike Dispose it
        // leaves the container usable.
        _compositeDisposable.Clear();
        _stageImage.AssetLoadAndSetSprite(new(data.VignetteIconPath)).AddTo(_compositeDisposable);
        _stageNameText.Text = ((EventQuestStageMaster)data.Master).MapStageName;
        _stageImage.Color = data.IsOpen ? Color.White : new(0.5f, 0.5f, 0.5f);
        _lockMark.IsOn = !data.IsOpen;
        _openConditionText.Text = data.IsOpen ? "" : DescribeOpenCondition(data.Master);
        _buttonView.Interactable = data.IsOpen;
        _clearStarView.Object.IsOn = data.HasClearStar;
        if (data.HasClearStar) _clearStarView.SetStars(data.ClearStars);
        _newMark.IsOn = data.StageData?.IsSetBadge() == true;
        _buttonView.OnClick().Subscribe(_ => Context.OnSelect.OnNext(data)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroyed()
    {
        _compositeDisposable.Dispose();
        base.OnDestroyed();
    }

    /// <summary>
    /// Only the first condition is described. A stage without conditions, or one whose required
    /// stage is not found among the event stages, gets an empty text.
    /// </summary>
    static string DescribeOpenCondition(IQuestStageMaster stage) =>
        stage.GetOpenConditions().FirstOrDefault() is { } condition && EventQuestStageMaster.GetOrDefault(condition.RequiredQuestStageId) is { } required
            ? EventSelectStageStrings.OpenCondition.Format(required.StageName)
            : "";
}

[MasterStringHolder]
public static class EventSelectStageStrings
{
    public static readonly MasterString OpenCondition = "「{0}」を\nクリアするとひらきます";
}

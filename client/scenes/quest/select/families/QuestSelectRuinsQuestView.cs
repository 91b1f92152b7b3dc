/*
 * Shows the ruins as a horizontal list with one item for each attribute. The view model groups the
 * stages by LimitEditAttribute, and the view hands the list on as context to its items. An item's
 * click reaches OnDecideStage through the shared OnSelect, if the floor is open and not cleared.
 * InitializeAsync comes first, then EnableView fills the list.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.Presentation.UIParts.Background;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.ShieldIcon;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.QuestSelect.ViewModel
{
    /// <summary>The ruins. Of each attribute only the next floor is seen.</summary>
    public sealed class QuestSelectRuinsQuestViewModel(IEnumerable<QuestStageData> questStageData)
        : QuestSelectViewModelBase(new(questStageData, RuinsQuestStageMaster.Table.All.GroupBy(static stage => stage.LimitEditAttribute)));
}

namespace Kelm.Scene.QuestSelect.View.Ruins
{
    public sealed class QuestSelectRuinsQuestView : Component
    {
        const string BackgroundPath = "Battle/BattleBackground/bg_battle_00_0015_00";

        readonly ManagedCanvasHolder _canvasHolder = null!;
        readonly BackgroundView _backgroundImage = null!;
        readonly QuestSelectStageListView _stageListView = null!;
        QuestSelectRuinsQuestViewModel _viewModel = null!;

        /// <summary>
        /// The list's own signal, passed on unchanged. It needs the _viewModel that InitializeAsync
        /// sets.
        /// </summary>
        public Observable<QuestSelectStageListItemViewModel> OnDecideStage => _viewModel.StageList.OnSelect;

        /// <summary>
        /// The list is initialized before the background starts to load, and the returned task
        /// covers only that load.
        /// </summary>
        public Task InitializeAsync(QuestSelectRuinsQuestViewModel viewModel)
        {
            _viewModel = viewModel;
            _canvasHolder.UpdateOrder(CanvasSortOrder.QuestRuins);
            _stageListView.Initialize(viewModel.StageList);
            return _backgroundImage.InitializeAsync(BackgroundPath);
        }

        /// <summary>
        /// Filling happens only on turning on; turning off leaves the items as they are.
        /// </summary>
        public void EnableView(bool enable)
        {
            Object.IsOn = enable;
            if (enable) _stageListView.UpdateList();
        }

        public void Focus(QuestSelectStageListItemViewModel stage) => _stageListView.UpdateSelection(stage);
    }

    public sealed class QuestSelectStageListView
        : HorizontalGridListManager<QuestSelectStageListItemView, QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        /// <summary>
        /// Keeps the order of StageList, with no sorting by lock or clear mark.
        /// </summary>
        public void UpdateList() => SetList(Context.StageList);
    }

    public sealed class QuestSelectStageListItemView : ListItemViewAnimation<QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        const string ThumbnailFolder = "QuestSelect/Thumbnail/Ruins/";

        readonly RichLabel _floorText = null!, _stageName = null!;
        readonly ShieldIconView _emblemIconView = null!;
        readonly Image _thumbnailImage = null!;
        readonly SceneObject _newView = null!, _lockView = null!, _clearView = null!;
        readonly ButtonView _buttonView = null!;
        /// <summary>
        /// Holds what belongs to the data now shown: the thumbnail load and the click handler.
        /// </summary>
        readonly CompositeDisposable _disposable = [];

        public override void UpdateData(QuestSelectStageListItemViewModel data)
        {
            // Comes before the new load and handler are added, since Clear disposes whatever is
            // inside. Placed later, it would end the new ones too.
            _disposable.Clear();
            _floorText.Text = QuestSelectStrings.RuinsFloorNumber.Format(data.FloorNumber);
            _stageName.Text = QuestSelectStrings.StageName.Format(data.StageName);
            // Not each floor has a shield. The icon is switched off for null, so that a reused
            // item does not keep the emblem of another floor, and UpdateView is called only with a
            // real shield.
            _emblemIconView.Object.IsOn = data.TargetShield != null;
            if (data.TargetShield != null) _emblemIconView.UpdateView(data.TargetShield);
            _thumbnailImage.AssetLoadAndSetSprite(new(ThumbnailFolder + data.ThumbnailPath)).AddTo(_disposable);
            _newView.IsOn = data.IsNew;
            _lockView.IsOn = !data.IsOpen;
            _clearView.IsOn = data.IsClear;
            _buttonView.OnClick(SE.Select).Subscribe(_ =>
            {
                // The lock is tested before the clear mark, so a locked floor gives the open
                // condition. A cleared floor gives a notice as well and is not passed on, unlike a
                // cleared material stage.
                if (!data.IsOpen) CommonPopup.ShowNoticeAsync(QuestSelectStrings.RuinsOpenCondition).Forget();
                else if (data.IsClear) CommonPopup.ShowNoticeAsync(QuestSelectStrings.RuinsStageAllCleared).Forget();
                else Context.OnSelect.OnNext(data);
            }).AddTo(_disposable);
        }

        protected override void OnDestroyed()
        {
            // Ends the last load and handler, which no further UpdateData would clear.
            _disposable.Dispose();
            base.OnDestroyed();
        }
    }
}

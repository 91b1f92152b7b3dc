/*
 * Shows the Kings' quests as a horizontal list with one item for each King. The view model groups
 * the stages by KingId, and the view hands its StageList to the list view as context. A click on
 * an item goes through that context's OnSelect, which the view gives out as OnDecideStage.
 * InitializeAsync must run before the other members are used.
 */
using Kelm.Presentation;
using Kelm.Presentation.UIParts.Background;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.King;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.QuestSelect.ViewModel
{
    /// <summary>The Kings' own quests. Of each King only the next one is seen.</summary>
    public sealed class QuestSelectCharaQuestViewModel(IEnumerable<QuestStageData> questStageData)
        : QuestSelectViewModelBase(new(questStageData, KingQuestStageMaster.Table.All.GroupBy(static stage => stage.KingId)));
}

namespace Kelm.Scene.QuestSelect.View.Chara
{
    public sealed class QuestSelectCharaQuestView : Component
    {
        const string BackgroundPath = "Background/bg_adv_00_0002_00";

        readonly ManagedCanvasHolder _canvasHolder = null!;
        readonly BackgroundView _background = null!;
        readonly QuestSelectCharaListView _charaListView = null!;
        QuestSelectCharaQuestViewModel _viewModel = null!;

        /// <summary>
        /// Reads _viewModel, so it can be used only once InitializeAsync has begun.
        /// </summary>
        public Observable<QuestSelectStageListItemViewModel> OnDecideStage => _viewModel.StageList.OnSelect;

        /// <summary>
        /// The list is ready when the call returns; the task stands for the background alone.
        /// </summary>
        public Task InitializeAsync(QuestSelectCharaQuestViewModel viewModel)
        {
            _viewModel = viewModel;
            _canvasHolder.UpdateOrder(CanvasSortOrder.QuestChara);
            _charaListView.Initialize(viewModel.StageList);
            return _background.InitializeAsync(BackgroundPath);
        }

        /// <summary>
        /// The list is sorted and filled again each time the view is turned on, so changes made
        /// while it was off show up then.
        /// </summary>
        public void EnableView(bool enable)
        {
            Object.IsOn = enable;
            if (enable) _charaListView.UpdateList();
        }

        public void Focus(QuestSelectStageListItemViewModel stage) => _charaListView.UpdateSelection(stage);
    }

    /// <summary>
    /// False sorts before true, so UpdateList gives open stages not yet cleared, then open cleared
    /// ones, then locked ones. Ties keep the order they had in StageList.
    /// </summary>
    public sealed class QuestSelectCharaListView
        : HorizontalGridListManager<QuestSelectCharaListItemView, QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        /// <summary>First the Kings who have something to tell.</summary>
        public void UpdateList() =>
            SetList([.. Context.StageList.OrderByDescending(static stage => stage.IsOpen).ThenBy(static stage => stage.IsClear)]);
    }

    public sealed class QuestSelectCharaListItemView : ListItemViewAnimation<QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        readonly KingImageView _kingImageView = null!;
        readonly RichLabel _characterName = null!, _stageNumber = null!;
        readonly SceneObject _newView = null!, _lockView = null!, _clearView = null!;
        readonly ButtonView _buttonView = null!;
        readonly SerialDisposable _disposable = new();

        /// <summary>
        /// May run again with other data on the same item, so it sets each part anew, both on and
        /// off.
        /// </summary>
        public override void UpdateData(QuestSelectStageListItemViewModel data)
        {
            var king = data.KingMaster!;
            _kingImageView.UpdateView(king);
            _characterName.Text = QuestSelectStrings.CharacterNameText.Format(king.CharacterName);
            _stageNumber.Text = QuestSelectStrings.StageNumber.Format(data.StageNumber);
            _newView.IsOn = data.IsNew;
            _lockView.IsOn = !data.IsOpen;
            _clearView.IsOn = data.IsClear;
            // Assigning to the SerialDisposable disposes the subscription before it, so a click
            // acts only for the data shown now.
            _disposable.Disposable = _buttonView.OnClick(SE.Select).Subscribe(_ =>
            {
                // The lock is tested first, so a locked stage tells the closeness it needs. A
                // cleared one only gives a notice, and just an open, uncleared stage reaches
                // OnSelect. The cast holds because this family's list is built from
                // KingQuestStageMaster.
                if (!data.IsOpen)
                    CommonPopup.ShowNoticeAsync(QuestSelectStrings.KingStageOpenCondition.Format(king.CharacterName,
                        ((KingQuestStageMaster)data.Master).RequiredClosenessLevel)).Forget();
                else if (data.IsClear) CommonPopup.ShowNoticeAsync(QuestSelectStrings.KingStageAllCleared).Forget();
                else Context.OnSelect.OnNext(data);
            });
        }

        protected override void OnDestroyed()
        {
            _disposable.Dispose();
            base.OnDestroyed();
        }
    }
}

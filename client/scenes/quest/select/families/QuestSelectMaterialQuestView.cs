/*
 * Shows the material quests by tab, with a background for each kind and a count of the plays left.
 * The tab sets QuestType in the view model, and the change redraws the background and the filtered
 * list. Choosing a stage first stores its QuestStageData, which redraws the count, and then goes
 * out through OnDecideStage. InitializeAsync makes these connections after the backgrounds have
 * loaded, so it should be finished before the view is used.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup.RecoveryQuestCountPopup;
using Kelm.Presentation;
using Kelm.Presentation.UIParts.Background;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.QuestSelect.ViewModel
{
    /// <summary>Where the player gets what his Kings grow by. All stages share their plays of a day.</summary>
    public sealed class QuestSelectMaterialQuestViewModel : QuestSelectViewModelBase
    {
        /// <summary>
        /// Starts from the first open stage in list order. With none open, QuestType keeps its
        /// default and QuestStageData stays null, which the view takes as nothing to count.
        /// </summary>
        public QuestSelectMaterialQuestViewModel(IEnumerable<QuestStageData> questStageData) : base(new(questStageData, MaterialQuestStageMaster.Table.All))
        {
            if (Array.Find(StageList.StageList, static stage => stage.IsOpen) is not { } first) return;
            QuestType.Set(first.QuestType);
            QuestStageData.Set(first.StageData);
        }

        public ReactiveValue<QuestType> QuestType { get; } = new();

        /// <summary>The one whose plays are counted.</summary>
        public ReactiveValue<QuestStageData?> QuestStageData { get; } = new();
    }
}

namespace Kelm.Scene.QuestSelect.View.Material
{
    public sealed class QuestSelectMaterialQuestView : Component
    {
        const string GoldBackgroundPath = "Battle/BattleBackground/bg_battle_00_0009_00";
        const string ExpBackgroundPath = "Battle/BattleBackground/bg_battle_00_0011_00";
        const string AbilityBoardBackgroundPath = "Battle/BattleBackground/bg_battle_00_0012_00";
        /// <summary>
        /// The first count that is no longer written as a number of its own kind: 99 is still
        /// compared with the limit, 100 is not.
        /// </summary>
        const uint MostShown = 100;

        /// <summary>By tab.</summary>
        static readonly QuestType[] s_types = [QuestType.MaterialGoldQuest, QuestType.MaterialExpQuest, QuestType.MaterialAbilityBoardQuest];

        readonly ManagedCanvasHolder _canvasHolder = null!;
        readonly BackgroundView _goldBackground = null!, _expBackground = null!, _abilityBoardBackground = null!;
        readonly QuestSelectStageListView _stageListView = null!;
        readonly TabButtonListView _tabButtonListView = null!;
        readonly RichLabel _countRemainText = null!, _countLimitText = null!;
        readonly ButtonView _chargeButton = null!;
        readonly FreeRecoveryView _freeRecoveryView = null!;
        /// <summary>
        /// Apart from the list's own OnSelect, so that listeners outside hear of a stage only after
        /// its data has been stored.
        /// </summary>
        readonly Subject<QuestSelectStageListItemViewModel> _onDecideStage = new();
        QuestSelectMaterialQuestViewModel _viewModel = null!;

        public Observable<QuestSelectStageListItemViewModel> OnDecideStage => _onDecideStage;

        /// <summary>One of those that are seen.</summary>
        public IQuestStageMaster? SeenStage => _viewModel.StageList.FilterByQuestType(_viewModel.QuestType.Value).FirstOrDefault()?.Master;

        /// <summary>
        /// _viewModel is set before the first await, so SeenStage works while the backgrounds load.
        /// The subscriptions come after the last await and end with DestroyToken.
        /// </summary>
        public async Task InitializeAsync(QuestSelectMaterialQuestViewModel viewModel)
        {
            _viewModel = viewModel;
            _canvasHolder.UpdateOrder(CanvasSortOrder.QuestMaterial);
            await _goldBackground.InitializeAsync(GoldBackgroundPath);
            await _expBackground.InitializeAsync(ExpBackgroundPath);
            await _abilityBoardBackground.InitializeAsync(AbilityBoardBackgroundPath);
            _stageListView.Initialize(viewModel.StageList);
            _freeRecoveryView.Initialize(RecoveryCategory.MaterialQuest);
            _canvasHolder.OnCanvasEnabled.Subscribe(_ => ShowQuestType()).RegisterTo(DestroyToken);
            viewModel.StageList.OnSelect.Subscribe(stage =>
            {
                // Stored before the stage is passed on, so whoever hears OnDecideStage finds the
                // count already on this stage.
                viewModel.QuestStageData.Set(stage.StageData);
                _onDecideStage.OnNext(stage);
            }).RegisterTo(DestroyToken);
            viewModel.QuestStageData.Subscribe(_ => ShowPlaysLeft()).RegisterTo(DestroyToken);
            // The tab number is an index into s_types: 0 is gold, 1 is experience, 2 is the
            // ability board. The tab buttons must keep that order, and a tab added there needs an
            // entry in the array.
            _tabButtonListView.TabIndex.Subscribe(tab => viewModel.QuestType.Set(s_types[tab])).RegisterTo(DestroyToken);
            // Skip(1) passes over the first value; the first drawing is left to EnableView and
            // OnCanvasEnabled.
            viewModel.QuestType.Skip(1).Subscribe(_ => ShowQuestType()).RegisterTo(DestroyToken);
            _chargeButton.OnClick().Subscribe(_ => BuyPlays()).RegisterTo(DestroyToken);
        }

        public void EnableView(bool enable)
        {
            Object.IsOn = enable;
            if (enable) ShowQuestType();
        }

        /// <summary>
        /// The tab is set before the selection, because its change refills the list through
        /// QuestType and the stage must be in the list to be selected there.
        /// </summary>
        public void Focus(QuestSelectStageListItemViewModel stage)
        {
            _viewModel.QuestStageData.Set(stage.StageData);
            // IndexOf gives -1 for a type without a tab, and Max turns that into 0, the gold tab.
            // An ability board stage gives 2.
            _tabButtonListView.TabIndex.Set(Math.Max(0, Array.IndexOf(s_types, stage.QuestType)));
            _stageListView.UpdateSelection(stage);
        }

        void BuyPlays()
        {
            // No stage has been stored, as when none was open at the start, so there is nothing to
            // buy plays for.
            if (_viewModel.QuestStageData.Value is not { } stage) return;
            var offer = new RecoveryQuestCountPopupViewModel(stage);
            // A purchase does not set QuestStageData here, so the labels are redrawn by hand. The
            // subscription is made before the popup opens, so that no purchase is missed.
            offer.OnPurchase.Subscribe(_ => ShowPlaysLeft()).RegisterTo(DestroyToken);
            RecoveryQuestCountPopup.ShowAsync(offer).Forget();
        }

        /// <summary>
        /// At most one background is on. A type that matches none of the three turns them all off,
        /// and the list is still filtered by it.
        /// </summary>
        void ShowQuestType()
        {
            var type = _viewModel.QuestType.Value;
            _goldBackground.Object.IsOn = type == QuestType.MaterialGoldQuest;
            _expBackground.Object.IsOn = type == QuestType.MaterialExpQuest;
            _abilityBoardBackground.Object.IsOn = type == QuestType.MaterialAbilityBoardQuest;
            _stageListView.UpdateList(type);
        }

        /// <summary>
        /// Without a stored stage both labels keep their text.
        /// </summary>
        void ShowPlaysLeft()
        {
            if (_viewModel.QuestStageData.Value is not { TimesRemain: var left, TimesLimit: var limit }) return;
            // The order of the arms matters: 0 and 100 or more are taken before the limit is
            // looked at. With a limit of 5, 3 left gives TimesRemain, while 5 left is not below
            // the limit and gives TimesRemainOverLimit. 120 left gives TimesRemainOver99 whatever
            // the limit is.
            _countRemainText.Text = (left switch
            {
                0 => QuestSelectStrings.TimesRemainEmpty,
                >= MostShown => QuestSelectStrings.TimesRemainOver99,
                _ => left < limit ? QuestSelectStrings.TimesRemain : QuestSelectStrings.TimesRemainOverLimit,
            }).Format(left);
            _countLimitText.Text = QuestSelectStrings.TimesLimitMaxValue.Format(limit);
        }
    }

    /// <summary>
    /// The ruins and the errands have list classes of the same name in their own namespaces; this
    /// one shows only the stages of one QuestType.
    /// </summary>
    public sealed class QuestSelectStageListView
        : HorizontalGridListManager<QuestSelectStageListItemView, QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        public void UpdateList(QuestType questType) => SetList(Context.FilterByQuestType(questType));
    }

    public sealed class QuestSelectStageListItemView : ListItemViewAnimation<QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        const string ThumbnailFolder = "QuestSelect/Thumbnail/Material/";

        readonly RichLabel _stageTagText = null!, _stageNameText = null!;
        readonly Image _thumbnailImage = null!;
        readonly SceneObject _newView = null!, _lockView = null!, _clearView = null!;
        readonly ButtonView _buttonView = null!;
        readonly CompositeDisposable _disposable = [];

        public override void UpdateData(QuestSelectStageListItemViewModel data)
        {
            // Ends the click handler and the thumbnail load of the stage shown before. Otherwise a
            // reused item would answer a click for both stages.
            _disposable.Clear();
            _stageTagText.Text = data.QuestType switch
            {
                QuestType.MaterialExpQuest => QuestSelectStrings.QuestTypeTagMaterialExp,
                QuestType.MaterialAbilityBoardQuest => QuestSelectStrings.QuestTypeTagMaterialAbilityBoard,
                QuestType.MaterialGoldQuest => QuestSelectStrings.QuestTypeTagMaterialGold,
                _ => "",
            };
            _stageNameText.Text = QuestSelectStrings.StageName.Format(data.StageName);
            // The load is kept in _disposable, so it is given up when the item gets other data or
            // is destroyed.
            _thumbnailImage.AssetLoadAndSetSprite(new(ThumbnailFolder + data.ThumbnailPath)).AddTo(_disposable);
            _newView.IsOn = data.IsNew;
            _lockView.IsOn = !data.IsOpen;
            _clearView.IsOn = data.IsClear;
            // A cleared stage can be chosen again; only the lock holds the player back.
            _buttonView.OnClick(SE.Select).Subscribe(_ =>
            {
                if (data.IsOpen) Context.OnSelect.OnNext(data);
                else CommonPopup.ShowNoticeAsync(QuestSelectStrings.StageOpenCondition).Forget();
            }).AddTo(_disposable);
        }

        protected override void OnDestroyed()
        {
            _disposable.Dispose();
            base.OnDestroyed();
        }
    }
}

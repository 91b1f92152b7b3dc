/*
 * Shows the errands as a vertical list filtered by type, with the letter of the chosen one beside
 * it. Choosing an item only opens its letter and stores it as _current; the start button then
 * sends that stage out through OnDecideStage. The type lives in a filter view model shared by the
 * view and the filter panel, and a change of it refills the list. InitializeAsync connects these
 * parts, and EnableView fills the list for the first time.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.QuestSelect.ViewModel.Sub;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.QuestSelect.ViewModel
{
    /// <summary>Errands that somebody has asked for in a letter.</summary>
    public sealed class QuestSelectSubQuestViewModel(IEnumerable<QuestStageData> questStageData)
        : QuestSelectViewModelBase(new(questStageData, SubQuestStageMaster.Table.All));
}

namespace Kelm.Scene.QuestSelect.ViewModel.Sub
{
    public sealed class QuestSelectStageTypeFilterViewModel
    {
        /// <summary>
        /// Starts on a real type, so the list and the button's text have something to show before
        /// the player picks one.
        /// </summary>
        public ReactiveValue<QuestType> SelectQuestType { get; } = new(QuestType.SubExpQuest);
    }
}

namespace Kelm.Scene.QuestSelect.View.Sub
{
    public sealed class QuestSelectSubQuestView : Component
    {
        readonly ManagedCanvasHolder _canvasHolder = null!;
        readonly QuestSelectStageListView _stageListView = null!;
        readonly QuestSelectStageInfoView _stageInfoView = null!;
        readonly QuestSelectStageTypeFilterView _typeFilterView = null!;
        readonly ButtonAndTextView _selectTypeButtonView = null!;
        /// <summary>
        /// Owned by the view and kept while it is turned off, so the chosen type is still there
        /// when the player comes back.
        /// </summary>
        readonly QuestSelectStageTypeFilterViewModel _typeFilterViewModel = new();
        readonly Subject<QuestSelectStageListItemViewModel> _onDecideStage = new();
        /// <summary>
        /// The stage whose letter is shown. Null until the first choice, and never set back to
        /// null.
        /// </summary>
        QuestSelectStageListItemViewModel? _current;

        /// <summary>
        /// Fires on the start button, not on a choice in the list.
        /// </summary>
        public Observable<QuestSelectStageListItemViewModel> OnDecideStage => _onDecideStage;

        /// <summary>One of those that are seen.</summary>
        public IQuestStageMaster? SeenStage =>
            SubQuestStageMaster.Table.All.FirstOrDefault(stage => stage.QuestType == _typeFilterViewModel.SelectQuestType.Value);

        public Task InitializeAsync(QuestSelectSubQuestViewModel viewModel)
        {
            _canvasHolder.UpdateOrder(CanvasSortOrder.QuestSub);
            _typeFilterView.Initialize(_typeFilterViewModel);
            _stageListView.Initialize(viewModel.StageList);
            _typeFilterViewModel.SelectQuestType.Subscribe(type => _selectTypeButtonView.Text = QuestSelectStageTypeFilterView.NameOf(type))
                .RegisterTo(DestroyToken);
            // Skip(1) passes over the first value, as EnableView does the first filling.
            _typeFilterViewModel.SelectQuestType.Skip(1).Subscribe(_stageListView.UpdateList).RegisterTo(DestroyToken);
            // Disables the start button until a stage is chosen.
            _stageInfoView.UpdateView(null);
            // The stage is stored and its letter filled in before the letter is turned on. The
            // filter panel is closed in case it was open.
            viewModel.StageList.OnSelect.Subscribe(stage =>
            {
                _current = stage;
                _stageInfoView.UpdateView(stage);
                _stageInfoView.Object.IsOn = true;
                _typeFilterView.Hide();
            }).RegisterTo(DestroyToken);
            // _current is set by then: the button is enabled only by UpdateView with a stage, and
            // the handler above stores the stage before that call.
            _stageInfoView.OnClickStartButton.Subscribe(_ => _onDecideStage.OnNext(_current!)).RegisterTo(DestroyToken);
            _selectTypeButtonView.OnClick().Subscribe(_ => _typeFilterView.Show()).RegisterTo(DestroyToken);
            return Task.CompletedTask;
        }

        /// <summary>
        /// The filter panel is closed in both directions, so it does not stand open on return. The
        /// letter chosen last is kept. If there is none, the info view is turned on with its story
        /// hidden and its button disabled.
        /// </summary>
        public void EnableView(bool enable)
        {
            _stageListView.Object.IsOn = _stageInfoView.Object.IsOn = enable;
            _typeFilterView.Hide();
            Object.IsOn = enable;
            if (enable) _stageListView.UpdateList(_typeFilterViewModel.SelectQuestType.Value);
        }

        /// <summary>Shows the letters among which the errand's lies.</summary>
        public void Focus(QuestSelectStageListItemViewModel stage) => _typeFilterViewModel.SelectQuestType.Set(stage.QuestType);
    }

    public sealed class QuestSelectStageListView
        : VerticalGridListManager<QuestSelectStageListItemView, QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        public void UpdateList(QuestType questType) => SetList(Context.FilterByQuestType(questType));
    }

    public sealed class QuestSelectStageListItemView : ListItemViewAnimation<QuestSelectStageListItemViewModel, QuestSelectStageListViewModel>
    {
        readonly RichLabel _stageName = null!;
        readonly SceneObject _lockView = null!;
        readonly ButtonView _buttonView = null!;

        /// <summary>
        /// Sets only what is seen. The click is connected once in OnStart, so there is nothing to
        /// dispose when the data changes.
        /// </summary>
        public override void UpdateData(QuestSelectStageListItemViewModel data)
        {
            _stageName.Text = QuestSelectStrings.StageName.Format(data.StageName);
            _lockView.IsOn = !data.IsOpen;
        }

        /// <summary>
        /// One subscription serves the item for its whole life. It reads Data at the moment of the
        /// click, so a reused item acts for the stage it shows then.
        /// </summary>
        protected override void OnStart() => _buttonView.OnClick(SE.Select).Subscribe(_ =>
        {
            if (Data.IsOpen) Context.OnSelect.OnNext(Data);
            else CommonPopup.ShowNoticeAsync(QuestSelectStrings.NoticeOpenConditionText).Forget();
        }).RegisterTo(DestroyToken);
    }

    /// <summary>Which errands are seen.</summary>
    public sealed class QuestSelectStageTypeFilterView : Component
    {
        readonly ButtonAndTextView _selectTypeAllButtonView = null!, _selectTypeExpButtonView = null!;
        readonly ButtonAndTextView _selectTypeGoldButtonView = null!, _selectTypeTrainingButtonView = null!;

        public void Initialize(QuestSelectStageTypeFilterViewModel viewModel)
        {
            Connect(_selectTypeAllButtonView, QuestType.SubExpQuest);
            Connect(_selectTypeExpButtonView, QuestType.SubExpQuest);
            Connect(_selectTypeGoldButtonView, QuestType.SubGoldQuet);
            Connect(_selectTypeTrainingButtonView, QuestType.SubCardQuest);

            // The button's text and its effect come from the same type, so the two cannot drift
            // apart. A click sets the type, which refills the list and renames the view's button,
            // and then closes the panel.
            void Connect(ButtonAndTextView button, QuestType type)
            {
                button.Text = NameOf(type);
                button.OnClick().Subscribe(_ =>
                {
                    viewModel.SelectQuestType.Set(type);
                    Hide();
                }).RegisterTo(DestroyToken);
            }
        }

        /// <summary>
        /// Also names the view's own type button. A type other than gold or card gets the
        /// experience name.
        /// </summary>
        public static string NameOf(QuestType type) => type switch
        {
            QuestType.SubGoldQuet => QuestSelectStrings.QuestTypeTagSubGold,
            QuestType.SubCardQuest => QuestSelectStrings.QuestTypeTagSubCard,
            _ => QuestSelectStrings.QuestTypeTagSubExp,
        };

        public void Show() => Object.IsOn = true;
        public void Hide() => Object.IsOn = false;
    }

    /// <summary>The letter, and the way out to the errand.</summary>
    public sealed class QuestSelectStageInfoView : Component
    {
        readonly QuestSelectStageInfoStoryView _infoStoryView = null!;
        readonly ButtonView _startButtonView = null!;

        public Observable<Unit> OnClickStartButton => _startButtonView.OnClick();

        /// <summary>Before an errand is chosen there is no letter, and nowhere to go.</summary>
        public void UpdateView(QuestSelectStageListItemViewModel? stage)
        {
            // Button and letter follow the same test, so the player can start only with a letter
            // in view.
            _startButtonView.Interactable = stage != null;
            _infoStoryView.Object.IsOn = stage != null;
            if (stage != null) _infoStoryView.UpdateView(stage);
        }
    }

    public sealed class QuestSelectStageInfoStoryView : Component
    {
        readonly RichLabel _stageName = null!, _storyText = null!, _clientText = null!;
        readonly Image _sender = null!;

        /// <summary>
        /// The stage's Id is the key to both the story table and the errand table, so an errand
        /// needs an entry in each.
        /// </summary>
        public void UpdateView(QuestSelectStageListItemViewModel stage)
        {
            _stageName.Text = stage.StageName;
            _storyText.Text = SubQuestStoryMaster.Get(stage.Master.Id).Story;
            var client = _clientText.Text = SubQuestStageMaster.Get(stage.Master.Id).ClientName;
            // The sender is found by name, not by Id: ClientName must equal an NPC's CharacterName
            // exactly, and the first match counts. A client who is no NPC leaves sender null; the
            // name is still shown, but the portrait is turned off and none is loaded.
            var sender = NpcMaster.Table.All.FirstOrDefault(npc => npc.CharacterName == client);
            _sender.Object.IsOn = sender != null;
            if (sender != null) _sender.AssetLoadAndSetSprite(new(AssetPathUser.GetUserImagePath(sender.Id, UserImageType.Large)));
        }
    }
}

/*
 * Loads the unit kept from a won stage and shows it for the player to take or leave. CreateAsync
 * fetches the unit with its time and wraps them in a view model; ShowAsync fills the views from
 * it, turns itself on and waits for the first of three clicks. Each frame view shows a main card
 * and switches between sub cards and equipment. The edited unit is not changed here: the caller
 * gets a bool and acts on it.
 */
using Kelm.Battle.Parameter;
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Presentation;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.Sound;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.ShieldIcon;
using Kelm.UseCase.UnitEdit;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.UnitEditPopup.ViewModel
{
    /// <summary>The unit with which the player won a stage, as he has its cards now.</summary>
    public sealed class UnitEditPopupLoadUnitViewModel
    {
        /// <summary>
        /// Private because the unit must first be loaded asynchronously, which CreateAsync does.
        /// </summary>
        UnitEditPopupLoadUnitViewModel(EditUnitDataModel unit, long registeredAt, UnitEditPopupStageInfoViewModel stageInfo)
        {
            (FrameList, TotalPower, MaxHp, Shield) = (unit.FrameList, unit.FrameListTotalBattleValue, unit.FrameListTotalHpValue, unit.Shield);
            // Judged by the frames, not by null: the unit is read in any case, and one with empty
            // frames counts as not kept.
            HasUnit = !unit.IsNullOrEmptyFrameList();
            RegisteredAt = TimeUtility.FromUnixTimeToLocalTime(registeredAt);
            StageInfo = stageInfo;
        }

        public EditUnitFrameDataModel[] FrameList { get; }
        public uint TotalPower { get; }
        public uint MaxHp { get; }
        /// <summary>
        /// The player's present gender, not one stored with the unit.
        /// </summary>
        public Gender Gender { get; } = UserDataUseCaseFactory.Create().Get().UserGender.Value;
        public UserShield Shield { get; }
        public DateTime RegisteredAt { get; }
        public UnitEditPopupStageInfoViewModel StageInfo { get; }

        /// <summary>False when none was kept.</summary>
        public bool HasUnit { get; }

        public static async Task<UnitEditPopupLoadUnitViewModel> CreateAsync(QuestStageId stageId, UnitEditPopupStageInfoViewModel stageInfo)
        {
            var (unit, registeredAt) = await UnitEditUseCaseFactory.Create().LoadClearUnitAsync(stageId);
            return new(unit, registeredAt, stageInfo);
        }
    }

    /// <summary>
    /// Keeps the slot even without equipment, so that an empty place can still show its slot icon.
    /// </summary>
    public sealed class UnitEditPopupLoadUnitFrameEquipmentViewModel(UserEquipmentDataModel? userEquipmentDataModel, EquipmentSlot equipmentSlot)
    {
        public UserEquipmentDataModel? UserEquipmentDataModel => userEquipmentDataModel;
        public EquipmentSlot EquipmentSlot => equipmentSlot;
        public bool HasData => userEquipmentDataModel != null;
    }
}

namespace Kelm.Scene.UnitEditPopup.View
{
    /// <summary>Shows the whole of a kept unit, to be taken over or not.</summary>
    public sealed class UnitEditPopupLoadUnitView : Component
    {
        readonly UnitEditPopupLoadUnitFrameView[] _frameViews = null!;
        readonly UnitEditPopupTotalPowerView _totalPowerView = null!;
        readonly RichLabel _maxHpText = null!;
        readonly Image _sdCharaImageView = null!;
        readonly ShieldIconView _shieldIconView = null!;
        readonly AttributeIconView _shieldAttributeIconView = null!;
        readonly RichLabel _registeredAtText = null!;
        readonly ButtonView _cancelButtonView = null!, _okButtonView = null!;
        readonly SceneObject _nothingKept = null!;

        /// <summary>True when the player wants it.</summary>
        public async Task<bool> ShowAsync(UnitEditPopupLoadUnitViewModel viewModel)
        {
            // Pairs views and frames by position and stops at the shorter list, so a view without
            // a frame would keep its former content.
            foreach (var (view, frame) in _frameViews.Zip(viewModel.FrameList)) view.UpdateView(frame);
            _totalPowerView.UpdateView(viewModel.TotalPower, viewModel.StageInfo);
            _maxHpText.Text = BattleParameterStrings.Status.Format(viewModel.MaxHp);
            _sdCharaImageView.AssetLoadAndSetSprite(new(AssetPathCard.GetImagePath(viewModel.Gender, CardImageType.SdChara)));
            _shieldIconView.UpdateView(viewModel.Shield);
            _shieldAttributeIconView.UpdateView(viewModel.Shield.ShieldMaster.Attribute);
            _registeredAtText.Text = UnitEditPopupStrings.LoadUnitRegisteredTime.Format(viewModel.RegisteredAt);
            // Without a kept unit the time is hidden and OK is disabled, which leaves only the
            // back button and Cancel to end the wait.
            _registeredAtText.Object.IsOn = _okButtonView.Interactable = viewModel.HasUnit;
            _nothingKept.IsOn = !viewModel.HasUnit;

            var setting = new GlobalUISettingModel();
            setting.EnableBackButton();
            // Ends the waits below, either when the view is destroyed or when one of the clicks
            // has come.
            using var leaving = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
            using var scope = GlobalModulesPresenter.Instance!.GlobalUI.CreateScope(setting);
            Object.IsOn = true;
            try
            {
                const int ok = 2;
                // Wait.First gives the position of the task that ended first: 0 for back, 1 for
                // Cancel, 2 for OK. The constant must follow if the order of the tasks changes.
                return await Wait.First(scope.OnClickBackButtonAsync(leaving.Token), _cancelButtonView.OnClickAsync(SE.Cancel, leaving.Token),
                    _okButtonView.OnClickAsync(SE.Default, leaving.Token)) == ok;
            }
            finally
            {
                // The wait also ends when the view is destroyed, and then its object must not be
                // touched.
                if (this) Object.IsOn = false;
                // Stops the two click waits that did not win, so that they do not outlive this
                // call.
                leaving.Cancel();
            }
        }
    }

    /// <summary>A King of the kept unit with his cards, or with his equipment.</summary>
    public sealed class UnitEditPopupLoadUnitFrameView : Component
    {
        readonly CardView _mainCardView = null!;
        readonly SceneObject _subCardGroupView = null!;
        readonly CardView[] _subCardViews = null!;
        readonly SceneObject _equipmentGroupView = null!;
        readonly UnitEditPopupLoadUnitFrameEquipmentView[] _equipmentViews = null!;
        readonly SceneObject[] _sameCharacterIcons = null!;
        readonly ButtonView _groupViewChangeButton = null!;
        /// <summary>
        /// False shows the sub cards, true the equipment.
        /// </summary>
        readonly ReactiveValue<bool> _isShowEquipment = new();
        readonly CompositeDisposable _disposable = [];

        public void UpdateView(EditUnitFrameDataModel frame)
        {
            // Drops the subscriptions of the last update. Otherwise one click after a second
            // update would toggle twice and leave the same group on show.
            _disposable.Clear();
            // Every update starts again with the sub cards, whatever the player had chosen before.
            _isShowEquipment.Set(false);
            _mainCardView.Object.IsOn = frame.MainCard != null;
            if (frame.MainCard is { } mainCard) _mainCardView.UpdateView(mainCard);
            _groupViewChangeButton.Object.IsOn = frame.HasData;
            for (var i = 0; i < _subCardViews.Length; i++)
            {
                // Gives null past the end of the list: with two sub cards and three views, the
                // third view is hidden.
                var card = frame.SubCards.ElementAtOrDefault(i);
                _subCardViews[i].Object.IsOn = card != null;
                if (card != null) _subCardViews[i].UpdateView(card);
                // Marks a sub card of the same King as the main card. Without a main card the
                // comparison is with null and gives false.
                _sameCharacterIcons[i].IsOn = card != null && card.King.Id == frame.MainCard?.King.Id;
            }
            // The first view takes the slot with value 1, the second that with 2, so the views
            // must be arranged in the order of the EquipmentSlot values.
            for (var i = 0; i < _equipmentViews.Length; i++) _equipmentViews[i].UpdateView(new(frame.Equipments.ElementAtOrDefault(i), (EquipmentSlot)(i + 1)));
            // Turns on exactly one of the two groups at each change.
            _isShowEquipment.Subscribe(isEquipment => (_subCardGroupView.IsOn, _equipmentGroupView.IsOn) = (!isEquipment, isEquipment)).AddTo(_disposable);
            _groupViewChangeButton.OnClick().Subscribe(_ => _isShowEquipment.Set(!_isShowEquipment.Value)).AddTo(_disposable);
        }

        protected override void OnDestroyed() => _disposable.Dispose();
    }

    public sealed class UnitEditPopupLoadUnitFrameEquipmentView : Component
    {
        readonly EquipmentIconView _iconView = null!;
        readonly SceneObject _empty = null!;
        readonly Image[] _optionImages = null!;
        readonly Image _slotIconImage = null!;

        public void UpdateView(UnitEditPopupLoadUnitFrameEquipmentViewModel viewModel)
        {
            _empty.IsOn = !viewModel.HasData;
            _iconView.Object.IsOn = viewModel.HasData;
            // Set for an empty slot too, so the player sees what belongs there.
            _slotIconImage.Sprite = EquipmentSlotIconSpriteTable.Get()[viewModel.EquipmentSlot];
            // Called with null for an empty slot, while the icon view below is updated only when
            // there is equipment.
            UnitEditPopupCharaFrameEquipmentView.ShowOptions(_optionImages, viewModel.UserEquipmentDataModel);
            if (viewModel.UserEquipmentDataModel is { } equipment) _iconView.UpdateView(equipment);
        }
    }
}

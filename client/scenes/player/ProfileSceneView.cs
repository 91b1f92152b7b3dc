/*
 * Shows the player's profile and lets him change it. InitializeAsync draws the card and the
 * records, subscribes to the profile values and wires up the buttons. A button handler only saves
 * through UserDataUpdateUseCase; the labels and the card are redrawn by the subscriptions in
 * FollowProfile when the values in the view model change. The records have no subscription and are
 * written by ShowRecords, which the presenter calls again when they may have changed.
 */
using Kelm.Core.Utils;
using Kelm.DataModel;
using Kelm.Popup.TextSetting;
using Kelm.Scene.SelectCharacter;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;
using Kelm.UIParts.User;
using Kelm.UseCase.Card;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.Profile;

public sealed class ProfileSceneView : Component
{
    /// <summary>
    /// The two lengths limit what can be typed into the name and message popups; LinesInSight is
    /// how many lines of the message keep their breaks.
    /// </summary>
    const int MaxNameLength = 10, MaxMessageLength = 40, LinesInSight = 2;

    readonly RichLabel _idText = null!, _nameText = null!, _selfIntroductionMessageText = null!, _birthText = null!, _levelText = null!;
    readonly RichLabel _createUserAtText = null!, _totalLoginDaysText = null!, _kingNumText = null!, _cardNumText = null!, _equipmentNumText = null!;
    readonly RichLabel _mainQuestText = null!, _kingQuestText = null!;

    /// <summary>The deepest floor of each attribute's ruins.</summary>
    readonly RuinsQuestTexts _ruinsQuestTexts = [];
    readonly SceneObject _noMessage = null!;
    readonly UserImageView _userImageView = null!;
    readonly SceneObject _userCharaBackgroundMale = null!, _userCharaBackgroundFemale = null!;
    readonly CardView _profileCardView = null!;
    readonly ButtonView _nameButtonView = null!, _genderChangeButtonView = null!, _idCopyButtonView = null!;
    readonly ButtonView _selfIntroductionMessageButtonView = null!, _profileCardChangeButtonView = null!;
    [Live] ProfileSceneViewModel _viewModel = null!;

    /// <summary>
    /// To be called once for each view: the subscriptions last until it is destroyed, and a second
    /// call would double them.
    /// </summary>
    public Task InitializeAsync(ProfileSceneViewModel viewModel)
    {
        _viewModel = viewModel;
        _idText.Text = viewModel.UserId;
        // The first drawing is done here with the stored image mode, because FollowProfile skips
        // the values that are already there.
        UpdateProfileCard(viewModel.ProfileCardId.Value, (CardImageMode)viewModel.ProfileCardImageMode.Value);
        FollowProfile();
        ShowRecords();
        _nameButtonView.OnClick().Subscribe(_ => ChangeNameAsync()).RegisterTo(DestroyToken);
        _selfIntroductionMessageButtonView.OnClick().Subscribe(_ => ChangeMessageAsync()).RegisterTo(DestroyToken);
        _genderChangeButtonView.OnClick().Subscribe(_ => ChangeGenderAsync()).RegisterTo(DestroyToken);
        _profileCardChangeButtonView.OnClick().Subscribe(_ => ChangeCardAsync()).RegisterTo(DestroyToken);
        // The use case takes card and mode together, so the present card's id is sent along
        // unchanged.
        _profileCardView.OnChangeImageMode
            .Subscribe(mode => viewModel.UserDataUpdateUseCase.UpdateProfileCardAsync(viewModel.ProfileCardId.Value, (uint)mode)).RegisterTo(DestroyToken);
        _idCopyButtonView.OnClick().Subscribe(_ =>
        {
            Device.CopyText(_idText.Text);
            CommonPopup.ShowNoticeAsync(ProfileStrings.NoticeCopyIDFinished).Forget();
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    /// <summary>A card that the player doesn't have gives way to the one that everybody begins with, then to any of his.</summary>
    public void UpdateProfileCard(uint cardId, CardImageMode mode)
    {
        var cards = UserCardUseCaseFactory.Create();
        var card = cards.GetOrDefault(cardId) ?? cards.GetOrDefault(CommonValueType.DefaultFavoriteCard.GetUInt()) ?? cards.GetList().FirstOrDefault();
        // A player without a single card sees no picture, and the view isn't updated.
        _profileCardView.Object.IsOn = card != null;
        if (card != null) _profileCardView.UpdateView(new CardViewModel(new UserCardDataModel(card), mode));
    }

    void FollowProfile()
    {
        // A new card starts in the default mode. A change of mode, below, redraws the card that is
        // set at that moment.
        _viewModel.ProfileCardId.Skip(1).Subscribe(id => UpdateProfileCard(id, CardImageMode.Default)).RegisterTo(DestroyToken);
        _viewModel.ProfileCardImageMode.Skip(1)
            .Subscribe(mode => UpdateProfileCard(_viewModel.ProfileCardId.Value, (CardImageMode)mode)).RegisterTo(DestroyToken);
        _viewModel.Name.Subscribe(name => _nameText.Text = name ?? "").RegisterTo(DestroyToken);
        // Whatever isn't Women gets the male background, so one of the two is on and never both.
        _viewModel.Gender.Subscribe(gender =>
        {
            _userImageView.UpdateView(gender);
            _userCharaBackgroundFemale.IsOn = gender == Gender.Women;
            _userCharaBackgroundMale.IsOn = gender != Gender.Women;
        }).RegisterTo(DestroyToken);
        _viewModel.LevelAndExp.Subscribe(level => _levelText.Text = ProfileStrings.LevelText.Format(level.Level)).RegisterTo(DestroyToken);
        // 0 stands for a birthday that isn't set; the label then keeps the text it has.
        _viewModel.BirthDate.Where(static birth => birth != 0)
            .Subscribe(birth => _birthText.Text = ProfileStrings.BirthDateText.Format(TimeUtility.FromUnixTimeToLocalTime(birth))).RegisterTo(DestroyToken);
        _viewModel.ProfileMessage.Subscribe(message =>
        {
            // Two lines stay as they are. Three, such as a, b and c, are joined into one with wide
            // spaces between them. A missing message is treated as an empty one and turns on the
            // _noMessage object.
            var lines = (message ?? "").Split('\n');
            _selfIntroductionMessageText.Text = string.Join(lines.Length > LinesInSight ? '　' : '\n', lines); // more of them would be too small to read
            _noMessage.IsOn = string.IsNullOrEmpty(message);
        }).RegisterTo(DestroyToken);
    }

    public void ShowRecords()
    {
        _createUserAtText.Text = ProfileStrings.CreateUserAt.Format(TimeUtility.FromUnixTimeToLocalTime(_viewModel.CreateUserAt));
        _totalLoginDaysText.Text = ProfileStrings.TotalLoginDays.Format(_viewModel.TotalLoginDays);
        _kingNumText.Text = ProfileStrings.KingNumText.Format(_viewModel.CurrentKingNum, _viewModel.MaxKingNum);
        _cardNumText.Text = ProfileStrings.CardNumText.Format(_viewModel.CurrentCardNum, _viewModel.MaxCardNum);
        _equipmentNumText.Text = ProfileStrings.EquipmentNumText.Format(_viewModel.CurrentEquipmentNum);
        // Null means that no stage of the main quest has been cleared yet.
        _mainQuestText.Text = _viewModel.NewestClearMainQuestMaster is { Chapter: var chapter } stage
            ? ProfileStrings.LatestMainQuest.Format(chapter.Part.Id, chapter.ChapterName, chapter.ChapterNumber, stage.StageNumber)
            : ProfileStrings.ClearMainQuestNoneMessage;
        _kingQuestText.Text = ProfileStrings.KingQuestCount.Format(_viewModel.ClearedKingQuestCount, _viewModel.KingQuestDataList.Length);
        foreach (var (attribute, label) in _ruinsQuestTexts)
        {
            // Floor 0 means that none has been cleared, and is shown as "--".
            var floor = _viewModel.GetRuinsClearedFloor(attribute);
            label.Text = ProfileStrings.LatestRuinsQuestText.Format(floor == 0 ? "--" : floor);
        }
    }

    /// <summary>
    /// The popup gets SaveNameAsync to run and doesn't accept an empty name. A name that is still
    /// null is edited as empty text.
    /// </summary>
    Task ChangeNameAsync()
    {
        return TextSettingPopup.ShowAsync(new(
            _viewModel.Name.Value ?? "", ProfileStrings.ChangeNamePopupTitle, ProfileStrings.ChangeNamePopupMessage,
            SaveNameAsync, MaxNameLength, LineType.SingleLine, isAllowEmpty: false, placeholderText: null)
        {
            Proposal = UserDataUseCaseStrings.DefaultUserName,
        });

        async Task SaveNameAsync(string name)
        {
            // If saving throws, the notice is never reached. The label isn't touched here: it
            // follows Name.
            await _viewModel.UserDataUpdateUseCase.UpdateNameAsync(name);
            CommonPopup.ShowNoticeAsync(ProfileStrings.ChangeNameFinished).Forget();
        }
    }

    Task ChangeMessageAsync() => TextSettingPopup.ShowAsync(new(_viewModel.ProfileMessage.Value ?? "", ProfileStrings.ProfileMessagePopupTitle,
        ProfileStrings.ProfileMessagePopupMessage,
        async message =>
        {
            await _viewModel.UserDataUpdateUseCase.UpdateOpenMessageAsync(message);
            CommonPopup.ShowNoticeAsync(ProfileStrings.ProfileMessageFinished).Forget();
        }, MaxMessageLength, LineType.MultiLine, isAllowEmpty: false, placeholderText: null));

    async Task ChangeGenderAsync()
    {
        // Men becomes Women, and anything else becomes Men.
        await _viewModel.UserDataUpdateUseCase.UpdateGenderAsync(_viewModel.Gender.Value == Gender.Men ? Gender.Women : Gender.Men);
        await CommonPopup.ShowNoticeAsync(ProfileStrings.ChangeGenderFinished);
    }

    async Task ChangeCardAsync()
    {
        // Null when the stored id belongs to no card; the selection then opens without a present
        // one.
        var present = CardMaster.GetOrDefault(_viewModel.ProfileCardId.Value);
        if (await SelectCharacterPresenter.ShowModuleAsync(new(SetType.Profile, present)) is not { } card) return;
        // The image mode goes back to the default along with the new card, just as FollowProfile
        // draws it. Saving isn't awaited.
        _viewModel.UserDataUpdateUseCase.UpdateProfileCardAsync(card.MasterId, (uint)CardImageMode.Default).Forget();
    }
}

/// <summary>
/// The label for each attribute, which ShowRecords goes through; an attribute without an entry is
/// not shown.
/// </summary>
public sealed class RuinsQuestTexts : Dictionary<BattleAttribute, RichLabel>;

/*
 * Runs the room where Kings are trained. Each King that SelectedModel sends gets a new scene view
 * model, which the view is then initialized with. The view's two payment streams lead to
 * TrainingAsync and GradeUpAsync, which send the items, put the returned King into the list's view
 * model and only then celebrate. The scene's texts and a debug starter are kept here as well.
 */
using Kelm.Core.Sound;
using Kelm.Presentation;
using Kelm.Scene.CharaList;
using Kelm.Scene.CharaTraining.View;
using Kelm.Scene.CharaTraining.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Training;
using Kelm.UseCase.Character.King;

namespace Kelm.Scene.CharaTraining;

/// <summary>The rehearsal room, where Kings gain levels and grades.</summary>
public sealed class CharaTrainingPresenter : CharaChangeablePopupModulePresenterBase<CharaTrainingPresenter>
{
    readonly CharaTrainingSceneView _view = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    /// <summary>
    /// Null until the first King is selected, and replaced whole with each later one. Read the
    /// field when it is needed; a copy held across UpdateUserKing or Resend still describes the
    /// King as he was.
    /// </summary>
    CharaTrainingSceneViewModel _charaTrainingSceneViewModel = null!;

    protected override CanvasSortOrder BottomCanvasSortOrder => _canvasHolder.CanvasSortOrder.Value;
    protected override string BgmName { get; } = BgmNames.Training;

    public override void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(CharaTrainingStrings.SceneName);
        base.SetupGlobalUI(setting);
        // BottomCanvasSortOrder reads this same holder, so it reports the new order from here on.
        _canvasHolder.UpdateOrder(CanvasSortOrder.CharaTraining);
    }

    protected override async Task ReadyAsync(CharaListSceneViewModel viewModel)
    {
        await base.ReadyAsync(viewModel);
        // Comes before the subscription below, so that the first King is already built with the
        // level-up tab selected. It touches only the tab list and needs no view model.
        _view.ShowLevels();
        viewModel.SelectedModel.Subscribe(king =>
        {
            // With nobody selected, the last King and his view model stay in place.
            if (king == null) return;
            _charaTrainingSceneViewModel = new(king.Master, king.UserKingData);
            _view.InitializeAsync(_charaTrainingSceneViewModel).Forget();
        }).AddTo(Disposables);
        // The items are read from the choice at the moment of payment. The view's streams outlive
        // a change of King, so one subscription is enough for the whole visit.
        _view.OnLevelUp.Subscribe(choice => TrainingAsync(choice.GetConsumeUserItems(), viewModel)).AddTo(Disposables);
        _view.OnGradeUp.Subscribe(grade => GradeUpAsync(grade.GetConsumeUserItems(), viewModel)).AddTo(Disposables);
    }

    /// <summary>He may have grown, and medals and gold may have come. What was chosen for him stays chosen.</summary>
    protected override async Task OnReturnAsync()
    {
        // Taken before Resend, because the handler in ReadyAsync then puts a new view model into
        // the field. The last line of this method reads the field again and gives the old choice
        // to the new object, so it relies on that handler having run by then.
        var before = _charaTrainingSceneViewModel.TrainingViewModel;
        await base.OnReturnAsync();
        Kings.SelectedModel.Resend();
        _charaTrainingSceneViewModel.TrainingViewModel.ChooseAgain(before);
    }

    async Task TrainingAsync(ConsumeItem[] consumeItems, CharaListSceneViewModel viewModel)
    {
        // Kept in a local because UpdateUserKing leads to a new scene view model. Reading the
        // field afterwards would compare the grown King with himself and miss the level-up.
        var before = _charaTrainingSceneViewModel.UserKing;
        // An answer that is null or holds no King ends here: nothing on the screen changes and
        // nothing is played.
        if (await UserKingTrainingUseCaseFactory.Create().SendTrainingResultAsync(before, consumeItems) is not { UserKing: { } king }) return;
        viewModel.UpdateUserKing(king); // shows him anew before anything is celebrated
        // Going from level 9 to 10 counts as a level-up, with its own effect, sound and voice.
        // Gaining experience within level 9 gets only the smaller effect and sound.
        var isLevelUp = before.LevelAndExp.Level != king.LevelAndExp.Level;
        _view.AfterTraining(isLevelUp);
        (isLevelUp ? SE.KingLevelUp : SE.KingExpUp).Play();
        if (isLevelUp) Say(SystemVoiceTiming.TrainingLevelUp);
        // Runs after every training that succeeded, with or without a new level, and isn't waited
        // for.
        CheckPlayGuideAsync().Forget();
    }

    async Task GradeUpAsync(ConsumeItem[] consumeItems, CharaListSceneViewModel viewModel)
    {
        if (await UserKingGradUpUseCaseFactory.Create().SendGradeUpResultAsync(_charaTrainingSceneViewModel.UserKing, consumeItems)
            is not { UserKing: { } king }) return;
        // Must come before AfterGradeUp, which hands the view's current GradeUpViewModel to the
        // result animation. The other way round, the animation would be given the state from
        // before the grade-up.
        viewModel.UpdateUserKing(king);
        _view.AfterGradeUp();
        SE.GradeUp.Play();
        Say(SystemVoiceTiming.TrainingGradeUp);
    }

    void Say(SystemVoiceTiming timing) => SystemVoiceHelper.Play(timing, _charaTrainingSceneViewModel.Master, charaState: 1, default);
}

public sealed class CharaTrainingDebugStarter : PresenterDebugStarterBase
{
    /// <summary>
    /// Reports that loading is done at once. Waiting for the link would keep the loading open until
    /// the player leaves the room.
    /// </summary>
    protected override Task LoadAsync()
    {
        InnerLinkDefines.ToCharaTrainingAsync(kingId: 0, selectUnitFlag: 0).Forget(); // it ends when the player goes
        return Task.CompletedTask;
    }
}

/// <summary>
/// Texts of the training room. The format #,##0 groups digits, so 12345 becomes 12,345 and 0 stays
/// 0. A colour tag left open tints the rest of its label.
/// </summary>
[MasterStringHolder]
public static class CharaTrainingStrings
{
    public static readonly MasterString SceneName = "キャラ育成";
    public static readonly MasterString NeedItemNumEnough = "{0:#,##0}";
    public static readonly MasterString NeedItemNumLack = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString Plus = "+{0:#,##0}";
    public static readonly MasterString KingGradeValue = "{0}";
    public static readonly MasterString LevelTextMaxDefault = "<color=#da2963>{0}";
    public static readonly MasterString LevelTextMax = "<color=#2fc162>{0}";
    public static readonly MasterString LevelTextUp = "<color=#2fc162>{0}";
    public static readonly MasterString LevelTextDefault = "{0}";
    public static readonly MasterString LevelTextSmall = "<size=70%>{0}";
    public static readonly MasterString MaxLevel = "<color=#2fc162>{0}";
    public static readonly MasterString MaxLevel2 = "<color=#da2963>{0}";
    public static readonly MasterString GradeText = "{0}";
    public static readonly MasterString ExpValueAndMax = "{0:#,##0} / {1:#,##0}";
    /// <summary>
    /// The tag is closed after the first number, so with 50 and 1200 only the 50 is green and " /
    /// 1,200" keeps the label's colour.
    /// </summary>
    public static readonly MasterString ExpValueAndMaxWithCampaign = "<color=#2fc162>{0:#,##0}</color> / {1:#,##0}";
    public static readonly MasterString ItemNameLabel = "｜{0}";
    public static readonly MasterString GradeResultText = "{0}";
    public static readonly MasterString GradeResultNext = "{0}";
    public static readonly MasterString NoticeUnlockSubCard = "サブ肖像画の{0}枠目が開放されました!";
    public static readonly MasterString NoticeGradeMax = "グレードが上限に達しています。";
    public static readonly MasterString GradeValue = "{0}";
    public static readonly MasterString GradeValue2 = "{0}";
    public static readonly MasterString NotEnoughMoney = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString EnoughMoney = "<color=#1b1212>{0:#,##0}";
    public static readonly MasterString EnoughMoneyWithCampaign = "<color=#2fc162>{0:#,##0}";
    /// <summary>
    /// Points to a grade-up as the way onward, so it fills the LevelMax slot; NoticeLevelMax2 fills
    /// LevelAndGradeMax, where no grade is left.
    /// </summary>
    public static readonly MasterString NoticeLevelMax = "レベルが最大です。\nグレードアップで上限を上げることができます。";
    public static readonly MasterString NoticeLevelMax2 = "レベルが上限に達しています。";
    public static readonly MasterString UserMoneyText = "/ {0:#,##0}";
    public static readonly MasterString SelectCountText = "{0:#,##0}";
    public static readonly MasterString HavingCountText = "{0:#,##0}";

    /// <summary>
    /// Must stay below the strings it uses. Static fields are initialized in the order they are
    /// written, so further up it would copy values that aren't set yet.
    /// </summary>
    internal static readonly TrainingTexts Texts = new()
    {
        ItemName = ItemNameLabel,
        SelectCount = SelectCountText,
        HavingCount = HavingCountText,
        NeedEnough = NeedItemNumEnough,
        NeedLack = NeedItemNumLack,
        EnoughMoney = EnoughMoney,
        NotEnoughMoney = NotEnoughMoney,
        EnoughMoneyWithCampaign = EnoughMoneyWithCampaign,
        UserMoney = UserMoneyText,
        LevelMax = NoticeLevelMax,
        LevelAndGradeMax = NoticeLevelMax2,
        GradeMax = NoticeGradeMax,
        CurrentGrade = GradeValue,
        NextGrade = GradeValue2,
        ResultBefore = GradeResultText,
        ResultAfter = GradeResultNext,
        PlaceReleased = NoticeUnlockSubCard,
    };
}

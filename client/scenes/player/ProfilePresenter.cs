/*
 * Opens the player's profile and keeps its figures up to date. The view is bound once, on loading,
 * and from then on follows the name, picture and other profile values by itself. The records, such
 * as login days and card counts, are plain values, so they are written again whenever the player
 * returns to the screen or a new day begins.
 */
using Kelm.Presentation;

namespace Kelm.Scene.Profile;

/// <summary>The player before the mirror of his dressing room.</summary>
public sealed class ProfilePresenter : OutGameScenePresenterBase<ProfilePresenter, EmptyPresenterLoadModelStackable>, IGlobalUIHolder
{
    readonly ProfileSceneView _view = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
        setting.EnableSceneName(ProfileStrings.SceneName);
        setting.EnablePlayerStatus();
    }

    protected override async Task OnLoadAsync(EmptyPresenterLoadModelStackable model)
    {
        await _view.InitializeAsync(new());
        // The back button's registration ends with the screen.
        GlobalUI.CurrentScope.SetDefaultBackButton().RegisterTo(DestroyToken);
    }

    /// <summary>The choice of his picture leads as far as to the market, where he can get cards.</summary>
    protected override Task OnReturnAsync()
    {
        // Only the records are written again. Calling InitializeAsync here would add a second set
        // of subscriptions, and each button would then act twice.
        _view.ShowRecords();
        return Task.CompletedTask;
    }

    /// <summary>He has come to the theatre on one more day.</summary>
    protected override Task OnNewDayAsync() => OnReturnAsync();
}

public sealed class ProfileDebugStarter : PresenterDebugStarterBase
{
    /// <summary>
    /// Starts on the profile itself, with no other screen loaded beneath it.
    /// </summary>
    protected override Task LoadAsync() => ProfilePresenter.LoadAsync();
}

[MasterStringHolder]
public static class ProfileStrings
{
    public static readonly MasterString SceneName = "プロフィール";
    public static readonly MasterString LevelText = "{0}";
    /// <summary>
    /// Month and day only, without leading zeros: the 5th of March is 3/5.
    /// </summary>
    public static readonly MasterString BirthDateText = "{0:M/d}";
    public static readonly MasterString CreateUserAt = "{0:yyyy/MM/dd}";
    public static readonly MasterString TotalLoginDays = "{0:#,##0}日";
    public static readonly MasterString KingNumText = "{0:#,##0}/{1:#,##0}";
    public static readonly MasterString CardNumText = "{0:#,##0}/{1:#,##0}";
    /// <summary>
    /// The chapter's name is passed as {1} but not shown. Part 1, chapter 2, stage 3 gives 第1部
    /// 02-03.
    /// </summary>
    public static readonly MasterString LatestMainQuest = "第{0}部 {2:00}-{3:00}";
    public static readonly MasterString KingQuestCount = "{0}/{1}";
    /// <summary>
    /// Has no number format, because the floor may also be given as the text "--".
    /// </summary>
    public static readonly MasterString LatestRuinsQuestText = "地下{0}階";
    public static readonly MasterString ChangeNamePopupTitle = "名前変更";
    public static readonly MasterString ChangeNamePopupMessage = "名前を設定してください";
    public static readonly MasterString ChangeNameFinished = "名前を変更しました。";
    public static readonly MasterString ChangeGenderFinished = "外見を変更しました。";
    public static readonly MasterString ProfileMessagePopupTitle = "メッセージ設定";
    public static readonly MasterString ProfileMessagePopupMessage = "プロフィールで表示するメッセージを入力してください";
    public static readonly MasterString ProfileMessageFinished = "プロフィールメッセージを変更しました";
    public static readonly MasterString NoticeCopyIDFinished = "IDをコピーしました";
    public static readonly MasterString ClearMainQuestNoneMessage = "なし";
    public static readonly MasterString EquipmentNumText = "{0:#,##0}";
}

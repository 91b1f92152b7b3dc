/*
 * Checks what header, footer, back button and menu show for the settings that screens ask for.
 * Open turns a setting into a scope on the frame's GlobalUI, and the tests then tap buttons by
 * name and ask what is visible. Scopes that a test does not close stay in force until its end. The
 * tutorial counts as finished from the constructor on, because the header holds buttons back
 * before that.
 */
using Framework.View.UIParts.Banner;
using Kelm.Presentation;
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.Tutorial;
using Kelm.UseCase.UserData;

namespace Tests;

public sealed class GlobalUITests : IDisposable
{
    readonly FrameStage _stage = new();

    public GlobalUITests() => SetProgress(TutorialProgressInteractor.TutorialFinishedProgress);

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Writes the progress straight into the user's data, without playing any tutorial step.
    /// </summary>
    static void SetProgress(uint progress) => UserDataUseCaseFactory.Create().Get().InternalUpdateTutorialProgress(progress);

    IGlobalUIScope Open(Action<GlobalUISettingModel> setUp)
    {
        var setting = new GlobalUISettingModel();
        setUp(setting);
        return _stage.GlobalUI.CreateScope(setting);
    }

    [Fact]
    public void The_newest_wish_counts_and_those_before_come_back()
    {
        var first = Open(static x => x.EnableFooterMenu());
        var second = Open(static x => x.EnableBackButton());
        // Settings are not added up: the newer scope does not ask for the footer, so it goes.
        Assert.True(_stage.Shows("BackButton") && !_stage.Shows("Footer"));
        // Closing an older scope changes nothing on screen, but it is then no longer there to come
        // back to, so nothing is left once the second closes too.
        first.Dispose();
        Assert.True(_stage.Shows("BackButton"));
        second.Dispose();
        Assert.False(_stage.Shows("BackButton") || _stage.Shows("Footer"));
    }

    [Fact]
    public void The_back_button_belongs_to_whoever_was_last()
    {
        var heard = new List<string>();
        Open(static x => x.EnableBackButton()).OnClickBackButton().Subscribe(_ => heard.Add("screen"));
        // This scope ends itself with the first tap, so the second tap reaches the screen again.
        // One listener hears each tap, which gives four entries for four taps.
        _stage.GlobalUI.CreateUntilBackButtonClickScope(() => heard.Add("once"));
        _stage.Tap("BackButton");
        _stage.Tap("BackButton");
        using (BackButtonHelper.OverrideBackButtonAction(() => heard.Add("lent"))) _stage.Tap("BackButton");
        _stage.Tap("BackButton");
        Assert.Equal(["once", "screen", "lent", "screen"], heard);
    }

    [Fact]
    public void The_menu_takes_the_place_of_the_screen_until_it_is_closed()
    {
        // Stands for the screen beneath the menu; being hidden and shown again is all that is
        // asked of it.
        var below = SceneFiles.Read("below.xml", """<Object><Canvas Order="31"/><ManagedCanvasHolder/></Object>""")[0].Clone().GetComponent<Canvas>()!;
        Open(static x =>
        {
            x.EnableBackButton();
            x.EnableGlobalMenu(withHome: false);
        });
        _stage.Tap("MenuButton");
        Assert.True(_stage.Shows("Menu") && _stage.Shows("Footer") && _stage.Shows("Stamina"));
        // The open menu puts its own setting over the screen's, so even the back button the screen
        // asked for is gone until the same button closes the menu.
        Assert.False(_stage.Shows("BackButton") || _stage.Shows("Money") || below.Enabled);
        _stage.Tap("MenuButton");
        Assert.True(_stage.Shows("BackButton") && below.Enabled);
        Assert.False(_stage.Shows("Menu") || _stage.Shows("Footer") || _stage.Shows("PlayerStatus"));
    }

    [Fact]
    public void Nobody_leaves_the_tutorial_by_the_header()
    {
        // One step short of the end is enough to withhold the home and menu buttons, although the
        // setting below asks for both. The back button is not affected.
        SetProgress(TutorialProgressInteractor.TutorialFinishedProgress - 1);
        Open(static x =>
        {
            x.EnableBackButton();
            x.EnableGlobalMenu(withHome: true);
        });
        Assert.True(_stage.Shows("BackButton"));
        Assert.False(_stage.Shows("HomeButton") || _stage.Shows("MenuButton"));
    }

    [Fact]
    public void The_menu_has_room_for_two_banners()
    {
        var banners = new Stored().Banners;
        // Three banners are meant for the menu and a fourth for another place, so a count of two
        // shows that the menu stops at its room.
        for (uint i = 1; i <= 3; i++) banners.Update(new() { Id = i, Positions = [(uint)BannerPosition.Menu], Action = "" });
        banners.Update(new() { Id = 4, Positions = [(uint)BannerPosition.MyPage], Action = "" });
        _stage.GlobalUI.InitializeBanner();
        Open(static x => x.EnableGlobalMenu(withHome: false));
        _stage.Tap("MenuButton");
        int Count() => _stage.GlobalUI.Object.GetComponentsBelow<BannerView>().Count();
        Assert.Equal(2, Count());
        banners.Clear();
        // The banners are set up anew after the repository has changed; the menu is still open
        // while they are counted.
        _stage.GlobalUI.InitializeBanner();
        Assert.Equal(0, Count());
    }

    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IMenuBannerRepository Banners = null!;
    }
}

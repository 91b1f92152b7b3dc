/*
 * Checks which offers the booth shows, which of them its buttons carry, when they end and when a
 * group counts as seen. Several tests build models from hand-made server data, while others open
 * the logic over the stage's own server. The last one taps through the real screen, with a
 * connection put between client and server that empties the result of a draw. The expected ids and
 * dates rest on the rows of the gacha master.
 */
using Kelm.Network;
using Kelm.Scene.Gacha;
using Kelm.Scene.Gacha.Model;
using Kelm.Scene.Gacha.View;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UseCase.Reward;
using Kelm.UseCase.Tutorial;
using Vintrel.Input;
using GachaTopInformation = Api.Gacha.Top.GachaTopInformation;

namespace Tests;

/// <summary>What is offered at the ticket booth, with the game's own doors.</summary>
public sealed class BoothTests : IDisposable
{
    const uint Free = 11, One = 12, Ten = 13, HalfPrice = 14, PaidTen = 21, FirstDays = 22, Ticket = 32, Tutorial = 991;
    readonly HomeStage _stage = new();

    /// <summary>
    /// Waiting on the task makes a failed setup fail the test at once, instead of letting it run on
    /// with an unfinished tutorial.
    /// </summary>
    public BoothTests() => TutorialProgressUseCaseFactory.Create()
        .UpdateProgressAsync(TutorialProgressInteractor.TutorialFinishedProgress).RunToEnd().Wait();

    public void Dispose() => _stage.Dispose();

    static GachaPresenterLogic Open(uint group = 0) => GachaPresenterLogic.CreateAsync(group).RunToEnd().GetAwaiter().GetResult();

    static GachaTopInformation Left(uint gacha, uint rest) => new() { GachaId = gacha, TimesLimitRest = rest };

    [Fact]
    public void What_is_used_up_goes_unless_it_comes_back_tomorrow()
    {
        _stage.Allow("マスターにないガチャです。777");
        // Six offers go in and three come out in the same order. Free, One and Ticket stay with
        // nothing left, HalfPrice goes, and Tutorial goes although it has a draw left. 777 has no
        // master row: it is reported and passed over, without stopping the others.
        var shown = Open().ToGachaDataModels(new()
        {
            GachaTopList = [Left(Free, 0), Left(One, 0), Left(HalfPrice, 0), Left(Ticket, 0), Left(Tutorial, 1), Left(777, 1)],
        });
        Assert.Equal([Free, One, Ticket], shown.Select(static gacha => gacha.Master.GachaId));
    }

    [Fact]
    public void A_button_offers_the_first_thing_that_can_be_drawn_and_paid()
    {
        // 700 crystals don't pay for Ten but do for HalfPrice, so the third button offers that.
        // With none, neither can be paid, and the button falls back to Ten.
        Assert.Equal([Free, One, HalfPrice], Shown(crystals: 700));
        Assert.Equal([Free, One, Ten], Shown(crystals: 0));

        static IEnumerable<uint> Shown(uint crystals)
        {
            // The currency in a reward result replaces the stored amount: the 0 of the second call
            // has to undo the 700 of the first.
            var purse = new RewardResultGroup { RewardResults = [], UserCurrency = new() { FreeCurrency = crystals } };
            RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(purse).RunToEnd().Wait();
            return Open(1).GachaSceneViewModel.Selected.Value.GetVisibleButtonDataList().Select(static gacha => gacha.Master.GachaId);
        }
    }

    [Fact]
    public void What_cannot_be_drawn_stays_greyed()
    {
        var button = Template.Load("gacha/Ticket")!.Clone().GetComponent<GachaButtonView>()!;
        var offer = new GachaDataModel(Left(Free, 0), GachaMaster.Get(Free), null, default);
        var paper = button.GetButtonTypeFrame(offer.Master.ButtonType);
        // The second update starts from a sprite that is already grey, and must come to the same
        // one again.
        for (var i = 0; i < 2; i++)
        {
            button.UpdateView(offer);
            Assert.Equal(paper.InState("disabled"), button.GetComponent<Image>()!.Sprite);
        }
        // If the type had no grey sprite of its own, the check above would prove nothing.
        Assert.NotEqual(paper.InState("disabled"), paper);
    }

    [Fact]
    public void An_offer_for_the_first_days_ends_with_them()
    {
        DateTime began = new(2024, 4, 1, 10, 0, 0);
        var firstDays = new GachaDataModel(Left(FirstDays, 1), GachaMaster.Get(FirstDays), null, began);
        // The end is counted from the player's own start: three days after 1 April, 10:00, is 4
        // April, 10:00. PaidTen is given the same start below and still keeps the end from its
        // master row.
        Assert.Equal(new(2024, 4, 4, 10, 0, 0), firstDays.EndAt);
        Assert.Equal("半額、あと0分", firstDays.GetBalloonText());
        Assert.Equal(GachaMaster.Get(PaidTen).EndAt, new GachaDataModel(Left(PaidTen, 0), GachaMaster.Get(PaidTen), null, began).EndAt);
    }

    [Fact]
    public void A_group_is_new_until_it_was_looked_at()
    {
        var scene = Open(2).GachaSceneViewModel;
        var (first, second) = (scene.GroupList.Value[0], scene.GroupList.Value[1]);
        Assert.Equal((1u, 2u), (first.GroupId, second.GroupId));
        // Opening the booth at group 2 doesn't mark that group as read; this call marks the one it
        // is given. The mark is kept outside the view model, as a newly opened booth finds it
        // again.
        GachaSceneViewModel.SetAlreadyReadGachaIds(first);
        Assert.Equal((true, false), (first.IsAlreadyRead.Value, second.IsAlreadyRead.Value));
        Assert.True(Open().GachaSceneViewModel.GroupList.Value[0].IsAlreadyRead.Value);
    }

    /// <summary>The player has paid: he sees his result, and comes back to the booth as he left it.</summary>
    [Fact]
    public void A_draw_that_cannot_be_shown_still_has_its_result()
    {
        _stage.Allow(nameof(NullReferenceException));
        GachaPresenter.LoadAsync(new(1)).RunToEnd().Wait();
        // Put in after the booth has loaded, so that the booth itself opens with untouched
        // answers.
        Request.Core.ExtraConnection = new NoCards(_stage.Device.Server);
        Stage.Tap(HomeStage.Find<GachaSceneView>().Object.GetComponentsBelow<GachaButtonView>().First());
        // The result is on before it can be touched, and a tap made too early would be lost.
        HomeStage.Until(static () => Result.Object.IsOn && Result.GetComponent<CanvasGroup>()!.CatchesTouches);
        Stage.Tap(Result.Object.GetComponentsBelow<ButtonView>().First(static button => button.Object.Name == "Ok"));
        HomeStage.Until(static () => !Result.GetComponent<CanvasGroup>()!.CatchesTouches);
        // The show broke off with an exception, yet the input block has to be lifted, or the
        // player would be stuck at the booth.
        Assert.False(InputBlockController.IsBlocking);
    }

    static GachaResultView Result => HomeStage.Find<GachaResultView>();

    sealed class NoCards(IExtraConnection server) : IExtraConnection
    {
        public async Task<TResponse> ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) where TRequest : Request where TResponse : Response
        {
            var answer = await server.ConnectAsync<TRequest, TResponse>(apiName, request)!;
            // The server has already carried out the draw; the client alone is left without the
            // cards to show. Other answers pass through unchanged.
            if (answer is Api.Gacha.Execute.Response draw) draw.GachaResult.RewardResults = [];
            return answer;
        }

        public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response { }
    }
}

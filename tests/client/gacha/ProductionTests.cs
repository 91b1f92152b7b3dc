/*
 * Checks how the unveiling of drawn cards is planned, and then plays it on the stage by tapping
 * its buttons. Show starts the module and returns a task that ends with the show itself, which
 * lets a test tell a waiting show from a finished one. See has to come between taps, because it
 * waits until the wanted card is named and the animation rests. The choice of an appeal's clip is
 * checked as a plain function, with nothing on screen.
 */
using Kelm;
using Kelm.Scene.GachaAppeal;
using Kelm.Scene.GachaProduction;
using Kelm.UIParts.Button;
using Kelm.UseCase.AppealProduction;
using static Kelm.Scene.GachaProduction.GachaProductionResultViewType;

namespace Tests;

/// <summary>How drawn cards are unveiled, and what a skip passes over.</summary>
public sealed class ProductionTests : IDisposable
{
    /// <summary>
    /// Inside this class R and SR mean these card ids and hide the view types of the same name from
    /// the static using. That is why those two types are written out in full below.
    /// </summary>
    const uint R = 302, SR = 203, Top = 101, OtherTop = 401;

    readonly HomeStage _stage = new();

    public void Dispose() => _stage.Dispose();

    static RewardResult Card(uint id) => new() { Reward = new() { RewardType = RewardType.Card, RewardId = id, RewardNum = 1 } };

    /// <summary>
    /// Sets the view types by hand, so that the chance in the other constructor has no part in a
    /// test of skipping.
    /// </summary>
    static GachaProductionViewModel Shown(params (uint Card, GachaProductionResultViewType Type)[] cards) => new(
        isRareOpening: false, Npc.Undefined, GachaProductionExpectation.High,
        [.. cards.Select(static card => new GachaProductionCardViewModel(CardMaster.Get(card.Card), card.Type, CardImageMode.Default))],
        withoutBGM: false, canSkip: true);

    [Fact]
    public void A_draw_shows_its_cards_alone_and_promises_by_what_they_seem_to_be()
    {
        var (rare, promises, seen) = (0, new HashSet<int>(), new HashSet<GachaProductionResultViewType>());
        // A card's seeming rarity is drawn by chance, so the sets collect what turns up over many
        // models.
        for (var i = 0; i < 400; i++)
        {
            var model = new GachaProductionViewModel(
                [Card(R), new() { Reward = new() { RewardType = RewardType.Item, RewardId = 100001 } }, Card(Top), Card(OtherTop)], canSkip: true);
            // The item among the rewards is dropped, and the cards keep their order.
            Assert.Equal([R, Top, OtherTop], model.Results.Select(static card => card.CardMaster.Id));
            Assert.Equal((false, CardMaster.Get(Top).King.Maker), (model.IsSingle, model.FeaturingMaker));
            // The opening goes by the rarity that a card seems to have: a top card that first
            // looks like an R doesn't make it a rare one.
            Assert.Equal(model.Results.Any(static card => card.ListViewRarity > CardRarity.R), model.IsRareOpening);
            if (model.IsRareOpening) rare++;
            promises.Add(new[] { Npc.Anoixi, Npc.Kalokairi, Npc.Fthinoporo, Npc.Cheimonas }.Count(model.IsVisibleOnRoad));
            seen.Add(model.Results[1].ViewType);
        }
        // One in sixteen of 400 is 25, so about 375 rare openings are expected; the range leaves
        // some four to five times the usual spread on either side.
        Assert.InRange(rare, 350, 396); // both look like R cards one time in sixteen
        Assert.Equal([1, 2, 4], promises.Order());
        // Index 1 is the first top card. It may show itself at once or rise from R or SR, and 400
        // rounds have to bring up all three ways.
        Assert.Equal([SSR, RToSSR, SRToSSR], seen.Order());
        Assert.True(new GachaProductionViewModel([Card(R)], canSkip: true).IsSingle);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_skip_leads_to_the_next_top_card(bool whileACardWaits)
    {
        // The first skip passes the R and both SR cards, even the one that rises from R to SR, and
        // stops at Top. The second passes one more R and stops at OtherTop.
        var showing = Show(Shown((R, GachaProductionResultViewType.R), (SR, RToSR), (SR, GachaProductionResultViewType.SR), (Top, SSR),
            (R, GachaProductionResultViewType.R), (OtherTop, SRToSSR)));
        if (whileACardWaits)
        {
            // The first tap on the screen leads from the opening to the first card, so that the
            // skip starts from a card already shown.
            Tap("ScreenButton");
            See(R);
        }
        Tap("SkipButton");
        See(Top);
        Tap("SkipButton"); // the last card is a top one: it is seen, and waits
        See(OtherTop);
        // Three seconds without a tap must not end the show. No top card is left after this one,
        // so the next skip does.
        StartedGame.Run(3);
        Assert.False(showing.IsCompleted);
        Tap("SkipButton");
        HomeStage.Until(() => showing.IsCompleted);
    }

    [Fact]
    public void A_card_won_elsewhere_comes_without_the_road()
    {
        var showing = GachaProductionPresenter.ShowRewardProductionAsync(CardMaster.Get(Top));
        HomeStage.Until(static () => Scenes.GetComponents<GachaProductionAnimatorController>().Any());
        // The card appears here without a tap before it, while a draw's first card needs one.
        See(Top);
        Tap("ScreenButton");
        HomeStage.Until(() => showing.IsCompleted);
    }

    [Fact]
    public void The_clip_of_an_appeal_fits_its_cards()
    {
        Assert.Equal(GachaAppealSceneView.ClipIndex.OneCharacterNoMovie, Clip(AppealProductionOpeningType.NewCard, Top));
        Assert.Equal(GachaAppealSceneView.ClipIndex.TwoCharacterNoMovie, Clip(AppealProductionOpeningType.NewCard, Top, OtherTop));
        // The same card twice has a clip of its own, unlike two different cards. Three cards have
        // none and give Undefined, as do a single pickup and two different cards as a ranking
        // reward.
        Assert.Equal(GachaAppealSceneView.ClipIndex.TwoCharacterNoMovieSkipMsg, Clip(AppealProductionOpeningType.NewCard, Top, Top));
        Assert.Equal(GachaAppealSceneView.ClipIndex.Undefined, Clip(AppealProductionOpeningType.NewCard, Top, Top, Top));
        Assert.Equal(GachaAppealSceneView.ClipIndex.Undefined, Clip(AppealProductionOpeningType.PickupGacha, Top));
        Assert.Equal(GachaAppealSceneView.ClipIndex.TwoCharacterNoMoviePickup, Clip(AppealProductionOpeningType.PickupGacha, Top, OtherTop));
        Assert.Equal(GachaAppealSceneView.ClipIndex.TwoCharacterNoMovieSkipMsgPickup, Clip(AppealProductionOpeningType.PickupGacha, Top, Top));
        Assert.Equal(GachaAppealSceneView.ClipIndex.Undefined, Clip(AppealProductionOpeningType.EventRankingReward, Top, OtherTop));
        Assert.Equal(GachaAppealSceneView.ClipIndex.TwoCharacterNoMovieSkipMsgEventReward, Clip(AppealProductionOpeningType.EventRankingReward, Top, Top));

        static GachaAppealSceneView.ClipIndex Clip(AppealProductionOpeningType type, params uint[] cards) =>
            GachaAppealSceneView.GetAnimationClipIndex(new(type,
                cards.Select(static card => (CardMaster.Get(card), KingActionIndex.UltimateVelorin)), withMovie: false));
    }

    static Task Show(GachaProductionViewModel model)
    {
        HomeStage.GoHome();
        var showing = GachaProductionPresenter.ShowModuleAsync(model);
        HomeStage.Until(static () => Scenes.GetComponents<GachaProductionAnimatorController>().Any());
        // Gives the opening time to reach the point where its buttons take a tap.
        StartedGame.Run(1.5f);
        return showing;
    }

    static void Tap(string name) => Stage.Tap(Scenes.GetComponents<ButtonView>().First(button => button.Object.Name == name));

    /// <summary>Waits until the card's name is told and the show stands still.</summary>
    static void See(uint card)
    {
        HomeStage.Until(() => Scenes.GetComponents<GachaProductionCardInfoView>()
            .Any(view => view.GetComponentsBelow<RichLabel>().Any(label => label.Text == CardMaster.Get(card).CardName)));
        // The name can be there while the animation is still moving; a speed of 0 means that the
        // show waits for the player.
        HomeStage.Until(static () => Scenes.GetComponents<GachaProductionAnimatorController>().First().GetComponent<StateMachine>()!.Speed == 0);
    }
}

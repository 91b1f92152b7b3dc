namespace Kelm.Scene.GachaProduction;

/// <summary>How a card is unveiled. From 10 on it first looks like one of a lower rarity, and then turns.</summary>
public enum GachaProductionResultViewType
{
    R = 0,
    SR = 1,
    SSR = 2,
    RToSR = 10,
    RToSSR = 11,
    SRToSSR = 12,
}

/// <summary>How many makers stand on the road. More of them promise more.</summary>
public enum GachaProductionExpectation
{
    Low = 0,
    Middle = 1,
    High = 2,
}

/// <summary>What a draw is about to show. All chance in it is drawn here, once: the same model always plays the same way.</summary>
public sealed class GachaProductionViewModel
{
    const int PromotionSides = 100;

    readonly GachaProductionExpectation _expectation;

    /// <summary>After a draw.</summary>
    /// <param name="results">At least one of them is a card.</param>
    public GachaProductionViewModel(RewardResult[] results, bool canSkip)
        : this(canSkip, [.. results.Where(static result => result.Reward.RewardType == RewardType.Card).Select(static result => Draw(result.Reward.RewardId))])
    {
        IsSingle = Results.Length == 1;
        IsRareOpening = Results.Any(static card => card.ListViewRarity > CardRarity.R);
        var best = GetMaxRarityCard();
        FeaturingMaker = ToMaker(best);
        _expectation = ToExpectation(best.Rarity);
    }

    /// <summary>Cards that a story has chosen.</summary>
    /// <param name="featuringMaker">Anybody who is no maker leaves the place to the maker of the best card.</param>
    public GachaProductionViewModel(bool isRareOpening, Npc featuringMaker, GachaProductionExpectation expectation,
        GachaProductionCardViewModel[] results, bool withoutBGM, bool canSkip) : this(canSkip, results)
    {
        (IsRareOpening, _expectation, WithoutBGM) = (isRareOpening, expectation, withoutBGM);
        IsSingle = results.Length == 1;
        var isMaker = NpcMaster.GetOrDefault((uint)featuringMaker)?.NpcType == (uint)NpcType.Maker;
        FeaturingMaker = isMaker ? featuringMaker : ToMaker(GetMaxRarityCard());
    }

    /// <summary>One card that came in another way: it steps onto the stage at once.</summary>
    public GachaProductionViewModel(CardMaster cardMaster, bool canSkip, CardImageMode imageMode)
        : this(canSkip, new GachaProductionCardViewModel(cardMaster, ToResultViewType(cardMaster.Rarity, withPromotion: false), imageMode)) =>
        WithoutBGM = WithoutOpening = true;

    GachaProductionViewModel(bool canSkip, params GachaProductionCardViewModel[] results) => (Results, CanSkip) = (results, canSkip);

    public bool IsRareOpening { get; }
    public bool IsSingle { get; }
    public Npc FeaturingMaker { get; }

    /// <summary>In the order in which they are unveiled.</summary>
    public GachaProductionCardViewModel[] Results { get; }

    /// <summary>Leaves the music alone that is playing.</summary>
    public bool WithoutBGM { get; }
    public bool WithoutOpening { get; }
    public bool CanSkip { get; }

    public static Npc ToMaker(CardMaster card) => card.King.Maker;

    public static GachaProductionExpectation ToExpectation(CardRarity maxRarity) => (GachaProductionExpectation)(maxRarity switch
    {
        CardRarity.SR => Dice.Next(0, 2),
        CardRarity.ASR or CardRarity.SSR => Dice.Next(0, 3),
        _ => 0,
    });

    /// <summary>A top card first looks like an R card one time in four, and like an SR card one time in four.</summary>
    public static GachaProductionResultViewType ToResultViewType(CardRarity rarity, bool withPromotion)
    {
        var drawn = withPromotion ? Dice.Next(0, PromotionSides) : PromotionSides;
        return rarity switch
        {
            CardRarity.ASR or CardRarity.SSR => drawn < 25 ? GachaProductionResultViewType.RToSSR
                : drawn < 50 ? GachaProductionResultViewType.SRToSSR : GachaProductionResultViewType.SSR,
            CardRarity.SR => drawn < 30 ? GachaProductionResultViewType.RToSR : GachaProductionResultViewType.SR,
            _ => GachaProductionResultViewType.R,
        };
    }

    /// <summary>The first of the best.</summary>
    public CardMaster GetMaxRarityCard() => Results.MaxBy(static card => card.CardMaster.Rarity)!.CardMaster;

    public bool IsVisibleOnRoad(Npc maker) => _expectation switch
    {
        GachaProductionExpectation.High => true,
        GachaProductionExpectation.Middle => PairOf(maker) == PairOf(FeaturingMaker),
        _ => maker == FeaturingMaker,
    };

    public Task LoadResourcesAsync() => Task.WhenAll(Results.Select(static card => card.LoadResourcesAsync()));

    static GachaProductionCardViewModel Draw(uint cardId)
    {
        var card = CardMaster.Get(cardId);
        return new(card, ToResultViewType(card.Rarity, withPromotion: true), CardImageMode.Default);
    }

    /// <summary>Spring comes with summer, autumn with winter.</summary>
    static int PairOf(Npc maker) => maker switch
    {
        Npc.Anoixi or Npc.Kalokairi => 1,
        Npc.Fthinoporo or Npc.Cheimonas => 2,
        _ => 0,
    };
}

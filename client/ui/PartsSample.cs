/*
 * Fills a scene's interface parts with sample data when it starts, so that they can be looked at
 * without playing. OnStart calls FillAll once for each kind of view, with a lambda that builds the
 * data from the view's running number. Cards, levels and equipment come from the master tables,
 * which must be loaded by then; other values are written out here.
 */
using Framework.View.UIParts.Banner;
using Kelm.Parameter.UIParts;
using Kelm.UIParts.Card;
using Kelm.UIParts.Currency;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Fukidashi;
using Kelm.UIParts.Icon.ExclamationIcon;
using Kelm.UIParts.Icon.TensionIcon;
using Kelm.UIParts.King;
using Kelm.UIParts.Reward;

namespace Kelm.UIParts;

/// <summary>Fills the parts of a scene with Kings, cards and items of the game, to look at them.</summary>
public sealed class PartsSample : Component
{
    protected override void OnStart()
    {
        var cards = CardMaster.Table.All.ToArray();
        // The remainder starts over when the views outnumber the cards: with 5 cards, view 6 gets
        // card 1.
        FillAll<CardSkillDetailView>((view, i) => view.UpdateView(cards[i % cards.Length].GetActiveSkill(), 3));
        FillAll<CardView>((view, i) => view.UpdateView(new CardViewModel(cards[i], OpenPanelType.All)));
        FillAll<CardImageView>((view, i) => view.UpdateView(cards[i % cards.Length], CardImageMode.Default));
        FillAll<KingImageView>((view, i) => view.UpdateView(cards[i % cards.Length].King));
        FillAll<KingQuirkyView>(static (view, _) => view.UpdateView(new(new(1, 1, 1, QuirkyType.ItemUp, 1, 1, [2]), 1)));
        // Counts up from the enum value 10, so neighbouring views show different panel types.
        FillAll<ExclamationIconView>(static (view, i) =>
            view.UpdateView(new((DungeonPanelType)(10 + i), ExclamationIconType.Actioning, isInit: true), isFinishedPlayTerm: false));
        FillAll<BannerView>(static (view, _) => view.UpdateView(new(new() { ResourceName = "Background/home-night" })));
        FillAll<TensionIconView>(static (view, i) => view.UpdateView((uint)i, withAnimation: false, isInit: true));
        var equipments = EquipmentMaster.Table.All.ToArray();
        // Goes from the end of the table in steps of three: with 10 entries, views 0 to 3 get
        // entries 9, 6, 3 and 0.
        FillAll<EquipmentView>((view, i) => view.UpdateView(new EquipmentViewModel(equipments[^(1 + 3 * i)])));
        // The rewards repeat after six views but the marks do not: view 6 has the first reward
        // again, without isFirst.
        FillAll<RewardInfoView>((view, i) =>
            view.UpdateView(new(Rewards[i % Rewards.Length], isReceived: i == 3, isFirst: i == 0, isStarMission: i == 1, valuablesFlag: i == 2 ? 1u : 0)));
        FillAll<RewardInfoListViewHorizontal>(static (list, _) =>
        {
            list.Initialize(default);
            // Forty entries of the same item, told apart by their amounts from 1 to 40.
            list.SetList([.. Enumerable.Range(1, 40)
                .Select(static i => new RewardInfoViewModel(new() { RewardType = RewardType.Item, RewardId = 30001, RewardNum = (uint)i }))]);
        });
        // The rows belong to two different cards, both with 1 as the second part of the key, so
        // the comparison needs a table of at least two cards.
        var (before, after) = (CardLevelMaster.Get((cards[0].Id, 1)), CardLevelMaster.Get((cards[1].Id, 1)));
        FillAll<StatusView>((view, _) =>
        {
            view.UpdateView(before, after);
            view.UpdateTotalView(1890, 2043);
        });
        FillAll<StatusResistView>((view, _) => view.UpdateView(before, after));
        // The first view gets 250 where the others get 500, so both cases can be seen side by
        // side.
        FillAll<CurrencyConsumeView>(static (view, i) => view.UpdateView(120, 300, i == 0 ? 250 : 500, 0));
        FillAll<FukidashiView>(static (view, _) =>
        {
            view.SetSerifText("今宵の舞台、いちばん明るくしよう！");
            view.OnShowAnimation(0.3f, 0, 0);
        });
    }

    /// <summary>
    /// Builds new entries at each access, so no two views share a reward object.
    /// </summary>
    static RewardData[] Rewards =>
    [
        new() { RewardType = RewardType.FreeDia, RewardNum = 50 },
        new() { RewardType = RewardType.Item, RewardId = 10003, RewardNum = 12000 },
        new() { RewardType = RewardType.Card, RewardId = 101, RewardNum = 1 },
        new() { RewardType = RewardType.Item, RewardId = 30003, RewardNum = 3 },
        new() { RewardType = RewardType.Shield, RewardId = 2, RewardNum = 1 },
        new() { RewardType = RewardType.Stamina, RewardNum = 20 },
    ];

    /// <summary>
    /// Numbers start at 0 for each type, and inactive views count too, so switching a part off does
    /// not shift the data of the others. If the scene has no view of the type, fill is not called.
    /// </summary>
    void FillAll<T>(Action<T, int> fill) where T : class
    {
        var index = 0;
        foreach (var view in GetComponentsBelow<T>(inactiveToo: true)) fill(view, index++);
    }
}

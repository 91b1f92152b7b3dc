using Kelm.DataModel.EditUnit;
using Kelm.UIParts.Campaign;
using Kelm.UseCase.AbilityBoard;
using Kelm.UseCase.Card;
using Kelm.UseCase.Event;
using Kelm.UseCase.ExchangeTrade;
using Kelm.UseCase.MissionPass;
using Kelm.UseCase.PieceTrade;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Recovery;
using static Tests.PlannedPlayer;

namespace Tests;

/// <summary>
/// How the planned player spends an hour at the theatre, by simple habits: first what is new, the story before all else, then what is to be had
/// once a day, then the events. At the end he buys what his Kings lack.
/// </summary>
sealed class Evening(PlannedPlayer player)
{
    const uint Gold = 10003;

    /// <summary>The rest of the hour goes to his Kings, the doors and the stalls.</summary>
    const double Minutes = 50;

    /// <summary>Where he has lost, or sees that he would. He comes back another evening.</summary>
    readonly HashSet<QuestStageId> _tooHard = [];

    static IQuestStageDataUseCase Stages => QuestStageDataUseCaseFactory.Create();

    public uint PassRank { get; private set; }

    /// <summary>The deepest that he has seen of the dungeon.</summary>
    public uint Floor { get; private set; }

    public void Play()
    {
        while (player.Minutes < Minutes && Choose() is { } stage)
        {
            if (!player.TryWin(stage)) _tooHard.Add(stage.ToQuestStageId());
            if (IsStrongBoss(stage))
                Do(StrongBossResultUseCaseFactory.Create().GetAsync(((EventQuestStageMaster)stage).EventId, isGiveUp: true));
        }
        foreach (var ofEvent in EventMaster.Table.All.Where(static x => x.EventType == EventType.DungeonEvent && x.IsPlayTerm())) Explore(ofEvent.Id);
        TakePass();
        Buy();
        player.Grow();
        Polish();
    }

    IQuestStageMaster? Choose()
    {
        var (boss, challenges) = VisitEvents();
        while (player.Stamina < 20 && RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Stamina) is { CostType: CostType.Free } gift)
            Do(RecoveryUseCaseFactory.Create().RecoveryStaminaAsync(gift));

        var open = (from stage in Stages.GetAll()
                    let master = stage.QuestStageId.GetMaster()
                    where master is EventQuestStageMaster { EventQuestGroupType: EventQuestGroupType.Boss } ? master.Id == boss : stage.IsOpen
                    where (stage.TimesLimit == 0 || stage.TimesRemain > 0) && (challenges > 0 || !IsStrongBoss(master))
                    where master.IsPlayTerm() && master.GetNeedStaminaWithCampaign() <= player.Stamina
                    where master.RecommendPower <= player.Power && !_tooHard.Contains(stage.QuestStageId)
                    orderby master.RecommendPower descending, stage.PlayCount
                    select (Stage: stage, Master: master)).ToArray();
        var fresh = open.Where(static x => !x.Stage.IsClear).Select(static x => x.Master)
            .OrderBy(static stage => stage is not MainQuestStageMaster).ThenBy(static stage => stage.RecommendPower);
        var daily = open.Where(static x => x.Stage.TimesLimit != 0 || IsStrongBoss(x.Master)).Select(static x => x.Master);
        var events = open.Select(static x => x.Master).Where(static stage => stage is EventQuestStageMaster && stage.HasBattle());
        return fresh.Concat(daily).Concat(events)
            .FirstOrDefault(stage => player.PowerFor(stage) >= stage.RecommendPower || !_tooHard.Add(stage.ToQuestStageId()));
    }

    static bool IsStrongBoss(IQuestStageMaster stage) => stage is EventQuestStageMaster { EventMaster.EventType: EventType.StrongBoss } && stage.HasBattle();

    /// <summary>
    /// Takes what they have for him, and hears who waits there: the boss whom a victory has called, and how often the strong one can be challenged.
    /// </summary>
    static (uint Boss, uint Challenges) VisitEvents()
    {
        var (boss, challenges) = (0u, 0u);
        foreach (var ofEvent in EventMaster.Table.All.Where(static x => x.IsPlayTerm()))
            switch (ofEvent.EventType)
            {
                case EventType.StoryEvent:
                    boss = Do(StoryEventUseCaseFactory.Create().GetAsync(ofEvent.Id)).EventBossQuestStageOpenData?.BossQuestStageId ?? 0;
                    break;
                case EventType.StrongBoss:
                    challenges = Do(StrongBossEventUseCaseFactory.Create().GetAsync(ofEvent.Id)).RemainBossChallengeCount;
                    break;
                case EventType.QuestStarEvent:
                    var top = Do(QuestStarEventUseCaseFactory.Create().GetQuestStatTopAsync(ofEvent.Id));
                    var stars = top.StageList.Sum(static stage => stage.ClearStars.Count(static star => star));
                    var won = EventQuestStarRewardMaster.Table.FindByEventId(ofEvent.Id).Where(reward => reward.NeedStarNum <= stars);
                    if (won.Select(static reward => reward.Id).Except(top.ReceivedQuestStarRewardIds).ToArray() is { Length: > 0 } ids)
                        Do(QuestStarEventUseCaseFactory.Create().ReceiveRewardAsync(ids));
                    break;
            }
        return (boss, challenges);
    }

    /// <summary>Goes on where he stood in the dungeon, and begins anew next time when he is beaten or one of his Kings sulks.</summary>
    void Explore(uint eventId)
    {
        var dungeon = DungeonEventUseCaseFactory.Create(eventId);
        Do(dungeon.InitializeAsync());
        for (var end = player.Minutes + 5; player.Minutes < end;)
        {
            var model = dungeon.GetDataModel();
            Floor = model.MaxFloorNo.Value;
            var (party, here) = (model.PartyState.Value!, model.Floor.Value!.CurrentPanel.Value!);
            if (party.HasChooseBuff) Do(dungeon.ChooseBuffAsync(party.ChoosingBuffs[0].BuffId));
            else if (dungeon.HasBattle())
            {
                using var info = new EditUnitDataDungeonEventInfoModel(model);
                var isSulking = player.Raised.Any(king => party.KingStateList.Any(state => state.KingId == king.KingMasterId && state.IsInvalid));
                if (isSulking || !player.TryWin(model.CurrentQuestStage!, info))
                {
                    Do(dungeon.RestartAsync());
                    return;
                }
                Do(dungeon.InitializeAsync());
            }
            else if (party.HasBattleOrQuestInfo) Do(dungeon.OpenTreasureBoxAsync());
            else if (here.NextPanelIds.Length == 0) Do(dungeon.NextFloorAsync());
            else if (player.Stamina < 3) return;
            else Do(dungeon.NextPanelAsync(here.NextPanelIds[0]));
        }
    }

    /// <summary>What the season pass has for him.</summary>
    void TakePass()
    {
        var pass = MissionPassUseCaseFactory.Create();
        var state = Do(pass.GetOrDefault());
        if (state.Missions.Where(IsWon).ToArray() is { Length: > 0 } won) Do(pass.ReceiveMissionPtAsync(state.MissionPassId, won));
        state = Do(pass.GetOrDefault());
        PassRank = state.CurrentRank;
        uint[] ranks =
        [
            .. from reward in state.NormalRewards
               where reward.Rank <= PassRank && reward is { IsReceived: false, Reward.RewardType: not RewardType.None }
               select reward.Rank,
        ];
        if (ranks.Length > 0) Do(pass.ReceiveRewardAsync(state.MissionPassId, ranks, []));
    }

    /// <summary>From all stalls, one thing after the other as long as he can pay: what he lacks. What nobody can use any more he gives for gold.</summary>
    void Buy()
    {
        foreach (var ofEvent in EventMaster.Table.All.Where(static x => x.EventType == EventType.StoryEvent && x.IsPlayTerm()))
            while (Do(EventTradeShopUseCaseFactory.Create().GetListAsync(ofEvent.Id)).FirstOrDefault(static offer => offer.CanTrade) is { } offer)
                Do(EventTradeShopUseCaseFactory.Create().DoTradeAsync(offer.TradeId, 1));

        if (player.SparePieces is { Length: > 0 } pieces) Do(PieceTradeUseCaseFactory.Create().TradeAsync(pieces));
        var exchange = ExchangeTradeUseCaseFactory.Create();
        foreach (var offer in Do(exchange.GetListAsync(ItemTradeViewType.Bottle)).Where(static offer => offer.GetMaster().RewardId == Gold))
            if (player.IsSpare(offer.GetMaster().TradeItemId) && Have(offer.GetMaster().TradeItemId) / offer.Cost is > 0 and var times)
                Do(exchange.TradeAsync(offer, times));
        for (var isBuying = true; isBuying;)
        {
            isBuying = false;
            foreach (var offer in Do(exchange.GetListAsync(ItemTradeViewType.None)).Where(static offer => offer.TimesLimit == 0 || offer.TimesRemain > 0))
            {
                var master = ItemTradeMaster.Get(offer.ItemTradeMasterId);
                var kept = master.TradeItemId == Gold ? player.Savings : 0;
                if (Have(master.TradeItemId) < offer.Cost + kept || !player.Lacks(master.RewardType, master.RewardId)) continue;
                Do(exchange.TradeAsync(offer, 1));
                isBuying = true;
            }
        }
    }
}

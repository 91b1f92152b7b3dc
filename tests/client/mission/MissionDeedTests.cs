/*
 * Proves that the local server counts every kind of mission condition that the game's rules use.
 * The main test reads the kinds from the real rules, replaces these with one small mission per
 * kind plus the rows in World, and then does everything in four steps: Fight, Grow, Spend and
 * Visit. Any mission left without progress names a kind that no deed reaches. World and the four
 * steps depend on each other through their ids and amounts, so a change to one usually needs a
 * change to the other.
 */
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>A mission that nothing counts could never be done.</summary>
public sealed class MissionDeedTests : IDisposable
{
    /// <summary>
    /// Ids shared by the rows in World and the requests that use them: an item for raising
    /// equipment and two events.
    /// </summary>
    const uint Stone = 60, Boss = 3, Dungeon = 4;

    readonly ServedDevice _device = new();

    public void Dispose() => _device.Dispose();

    static QuestStageId Stage(QuestStageType type, uint id) => new() { Type = type, Id = id };

    [Fact]
    public void On_a_day_on_which_everything_is_done_every_kind_of_the_games_missions_gets_on()
    {
        _device.FetchRules();
        // The pass has its own enum of conditions, which is matched by name; a name without a
        // counterpart makes Parse throw. ToArray is needed because Rules.Load below changes the
        // tables this is read from.
        var wanted = MissionConditionMaster.Table.All.Select(static goal => goal.MissionConditionType)
            .Concat(MissionPassConditionMaster.Table.All.Select(static goal => Enum.Parse<MissionConditionType>($"{goal.MissionPassConditionType}")))
            .Distinct().Order().ToArray();
        // Without any kinds the checks at the end would pass and prove nothing.
        Assert.NotEmpty(wanted);
        // The condition's number serves as the id of both rows, so a mission can be turned back
        // into its kind at the end.
        Rules.Load(
        [
            .. wanted.Select(static type => Row<MissionConditionMaster>(new { MissionConditionId = (uint)type, MissionConditionType = type, ClearCount = 1 })),
            .. wanted.Select(static type =>
                Row<MissionMaster>(new { MissionId = (uint)type, MissionConditionId = (uint)type, MissionType = MissionType.NormalMission })),
            .. World,
        ]);
        _device.Ask(new Api.User.Login.Request());
        Fight();
        Grow();
        Spend();
        Visit();
        var missions = _device.Ask(new Api.Mission.List.Request()).Missions;
        Assert.Equal(wanted.Length, missions.Length);
        // Comparing with an empty list, not a count, makes a failure show the kinds that were
        // missed.
        Assert.Empty(missions.Where(static mission => mission.Progress == 0).Select(static mission => (MissionConditionType)mission.MissionMasterId));
    }

    /// <summary>The mission leads to the shelf where it lies.</summary>
    [Fact]
    public void Who_takes_the_free_gift_has_been_shopping()
    {
        Rules.Load(Row<MissionConditionMaster>(new { MissionConditionId = 1, MissionConditionType = MissionConditionType.ShopCount, ClearCount = 1 }),
            Row<MissionMaster>(new { MissionId = 1, MissionConditionId = 1, MissionType = MissionType.NormalMission }));
        _device.Ask(new Api.User.Login.Request());
        // No purchase is made here; taking the free reward alone must count once for ShopCount.
        _device.Ask(new Api.Shop.FreeReward.Receive.Request { FreeRewardItemId = 1 });
        Assert.Equal(1u, Assert.Single(_device.Ask(new Api.Mission.List.Request()).Missions).Progress);
    }

    /// <summary>
    /// The least content that the deeds need. The gacha can draw only card 101. Reward 13 gives the
    /// piece of equipment that Grow raises, and level 2 asks for 100 experience at 80 a stone. In
    /// the dungeon, the panel row without an id leads to panel 1, the step that Visit takes.
    /// </summary>
    static object[] World =>
    [
        Row<GachaMaster>(new { GachaId = 1, CostType = CostType.PaymentDia, Cost = 1, LotteryCount = 1 }), Row<GachaGroupMaster>(new { GachaGroupId = 0 }),
        Row<GachaRarityMaster>(new { Id = 1, Rarity = CardRarity.SSR, Weight = 1 }), Row<GachaCardMaster>(new { Id = 1, __CardMasterId__ = 101, Weight = 1 }),
        Row<EquipmentMaster>(new { Id = 1, Rarity = 1 }), Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1 }),
        Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 1, NeedGrade = 1 }),
        Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 2, NeedExp = 100, NeedGrade = 1 }),
        Row<ItemMaster>(new { Id = Stone, ItemType = ItemType.EquipmentExp, Value1 = 80 }),
        Row<KingClosenessLevelRewardMaster>(new { Id = 13, KingId = 2, ClosenessLevel = 1, RewardType = RewardType.Equipment, RewardId = 1, RewardNum = 1 }),
        Row<EventMaster>(new { Id = Boss, EventType = EventType.StrongBoss, PlayEndAt = DateTime.MaxValue }),
        Row<StrongBossEventMaster>(new { EventId = Boss, BossChallengeCountPerDay = 1, ChallengeMinute = 60 }),
        Row<EventQuestStageMaster>(new { EventId = Boss, Id = 31, __StarConditionId__ = 1 }),
        Row<EventQuestStageWaveMaster>(new { EventId = Boss, StageId = 31, __FieldId__ = 1, EnemyIds = new uint[] { 5 }, EnemyLevels = new uint[] { 5 } }),
        Row<FriendInvitationCampaignMaster>(new { CampaignId = 1, InvitedUserRewardDayNum = 9 }),
        Row<KingGradeMaster>(new { KingId = 1, Grade = 2 }),
        Row<EventMaster>(new { Id = Dungeon, EventType = EventType.DungeonEvent, PlayEndAt = DateTime.MaxValue }),
        Row<DungeonPanelPatternMaster>(new { PatternId = 1, MaxDepth = 2 }), Row<DungeonPanelMaster>(new { PatternId = 1, NextPanelIds = new uint[] { 1 } }),
        Row<DungeonPanelMaster>(new { PatternId = 1, PanelId = 1, Depth = 1 }),
    ];

    void Fight()
    {
        // The result must carry the LogBattleId that this start returns, so the two requests
        // cannot be swapped.
        var start = _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = Stage(QuestStageType.Main, 1), UnitId = 1, IsAutoBattle = true });
        // One battle serves many kinds at once: an automatic win with three stars, damage dealt,
        // an enemy defeated and skills used.
        _device.Ask(new Api.Quest.Battle.Result.Request
        {
            LogBattleId = start.LogBattleId, IsWin = true, ClearStars = [true, true, true],
            KingActionResults = [new() { KingMasterId = 1, MaxDamage = 9, DefeatedEnemyIds = [5], SkillCounts = new() { [1] = 2 } }],
        });
    }

    void Grow()
    {
        _device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = 1, ConsumeItemList = [new() { ItemMasterId = Rules.Medal, Number = 5 }] });
        // Grade 2 for king 1 comes from World and is asked for with no items.
        _device.Ask(new Api.User.King.GradeUp.Request { KingMasterId = 1, Grade = 2, ConsumeItemList = [] });
        _device.Ask(new Api.User.King.ClosenessLevelUp.Request { KingMasterId = 1, ConsumeItemList = [new() { ItemMasterId = Rules.Gift, Number = 1 }] });
        _device.Ask(new Api.User.AbilityBoard.Open.Request
        {
            CardMasterId = 101, OpenPanelIds = [new() { PanelId = 2 }], ConsumeItemList = [new() { ItemMasterId = Rules.Thread, Number = 15 }],
        });
        // The piece is received first, because the server gives it the id that the next request
        // must name.
        var piece = _device.Ask(new Api.User.King.ClosenessLevelReward.Receive.Request { Ids = [13] }).ReceivedRewards.UserEquipmentList[0];
        // Two stones give 160 experience, and 100 are needed for level 2; one stone would give
        // only 80 and no level.
        _device.Ask(new Api.User.Equipment.LevelUp.Request
        {
            UserEquipmentId = piece.UserEquipmentId, ConsumeItemList = [new() { ItemMasterId = Stone, Number = 2 }],
        });
    }

    void Spend()
    {
        _device.Ask(new Api.Gacha.Execute.Request { GachaId = 1 });
        _device.Ask(new Api.User.Recovery.Stamina.Request { RecoveryMasterId = 1, RecoveryCount = 1 });
        // The offer is looked up in the current list, because the purchase must name its id and
        // price. First throws if this reward is not on sale.
        var offer = _device.Ask(new Api.ShopItem.List.Request()).ShopItems.First(static item => item.RewardData.RewardId == 20002);
        _device.Ask(new Api.ShopItem.Purchase.Request { ShopItemId = offer.Id, Price = offer.Price });
    }

    void Visit()
    {
        _device.Ask(new Api.FriendInvitation.SerialCode.Register.Request { CampaignId = 1, SerialCode = "MAKUAKE8" });
        // Starting the boss battle is all that is done here; no result is sent for it.
        _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = Stage(QuestStageType.Event, 31), UnitId = 1, EventId = Boss });
        // The dungeon steps build on each other: a run is begun, panel 1 is entered, and only then
        // is the next floor asked for.
        _device.Ask(new Api.Event.Dungeon.Restart.Request { EventId = Dungeon });
        _device.Ask(new Api.Event.Dungeon.NextPanel.Request { EventId = Dungeon, NextPanelId = 1 });
        _device.Ask(new Api.Event.Dungeon.NextFloor.Request { EventId = Dungeon });
    }
}

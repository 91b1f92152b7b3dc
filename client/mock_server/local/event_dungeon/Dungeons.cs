using Framework.Utility;
using Kelm.Core;
using Kelm.DataModel.Dungeon;
using Kelm.Extensions;
using Kelm.Utility.Calculate;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>The party's way through the dungeon of an event. Each step is stored, so that a run outlives the game.</summary>
static class Dungeons
{
    const uint FloorsInBadMood = 2, BuffsToChoose = 3;

    /// <summary>The run as it stands. Kings who have come since it began join it in their usual mood.</summary>
    public static DungeonRow Get(uint eventId)
    {
        Events.CheckType(eventId, EventType.DungeonEvent);
        if (DungeonTable.Instance.FindByKey(eventId) is not { } run) return Begin(new() { EventId = eventId });
        if (LetJoin(run) | FollowRules(run)) Keep(run);
        return run;
    }

    /// <summary>
    /// What a later version no longer has would keep the player out: such gifts are left out, and a floor with such panels or enemies is
    /// made anew. Whether it was.
    /// </summary>
    static bool FollowRules(DungeonRow run)
    {
        var (floor, party) = (run.Floor, run.Party);
        (party.BuffList, party.ChoosingBuffs) = (Known(party.BuffList), Known(party.ChoosingBuffs));
        var panels = DungeonPanelPatternMaster.GetOrDefault(floor.PanelPatternId)?.Panels.Select(static panel => panel.PanelId).ToHashSet();
        var enemies = party.CurrentQuestInfo?.Waves?.SelectMany(static wave => wave.Enemies) ?? [];
        if (panels?.SetEquals(floor.Panels.Select(static panel => panel.PanelId)) == true
            && enemies.All(static enemy => EnemyMaster.GetOrDefault(enemy.EnemyId) != null)) return false;
        (run.Floor, party.CurrentQuestInfo) = (DungeonFloors.Make(floor.FloorNo), null);
        return true;

        static DungeonBuff[] Known(DungeonBuff[]? buffs) => [.. (buffs ?? []).Where(static buff => DungeonBuffMaster.GetOrDefault(buff.BuffId) != null)];
    }

    /// <summary>For a step. Refuses when the event is over.</summary>
    public static DungeonRow GetToPlay(uint eventId)
    {
        Events.CheckPlayTerm(eventId);
        return Get(eventId);
    }

    /// <summary>Takes a step, and stores what it has changed.</summary>
    public static DungeonRow Play(uint eventId, Action<DungeonRow> step)
    {
        var run = GetToPlay(eventId);
        step(run);
        Keep(run);
        return run;
    }

    public static void Keep(DungeonRow run) => DungeonTable.Instance.Update(run);

    /// <summary>From the first floor, with all HP and without buffs. The record stays.</summary>
    public static DungeonRow Begin(DungeonRow run)
    {
        run.Floor = DungeonFloors.Make(1);
        run.Party = new() { RestHpPpm = MathUtility.PpmMax, KingStateList = [], BuffList = [] };
        run.MaxFloorNo = Math.Max(run.MaxFloorNo, 1);
        LetJoin(run);
        Keep(run);
        return run;
    }

    /// <summary>Whether any King was missing.</summary>
    static bool LetJoin(DungeonRow run)
    {
        DungeonKingState[] missing =
        [
            .. MockDatabaseUserKing.Instance.All().Where(king => run.Party.KingStateList.All(state => state.KingId != king.KingMasterId))
                .Select(static king => new DungeonKingState { KingId = king.KingMasterId, Tension = (uint)Tension.Normal }),
        ];
        run.Party.KingStateList = [.. run.Party.KingStateList, .. missing];
        return missing.Length > 0;
    }

    public static void Move(DungeonRow run, uint panelId)
    {
        CheckFree(run);
        if (!MasterOf(run, Current(run)).NextPanelIds.Contains(panelId)) throw Refusal.Because("そのマスへの道はありません");
        var panel = run.Floor.Panels.First(panel => panel.PanelId == panelId);
        Player.TakeStamina(panel.NeedStamina);
        panel.State = DungeonPanelDataModel.StateReached;
        if (panel.PanelType.IsBattle() || panel.PanelType.IsReward()) run.Party.CurrentQuestInfo = DungeonFloors.MakeQuest(run.Floor, panel);
        else if (panel.PanelType.IsBuff()) run.Party.ChoosingBuffs = DrawBuffs(run, kingId: 0);
        else if (panel.PanelType.IsRecover())
        {
            Heal(run, panel.RecoverValue);
            foreach (var king in run.Party.KingStateList) CheerUp(king, Tension.Normal);
        }
    }

    /// <summary>Whoever has refused long enough comes back.</summary>
    public static void GoDown(DungeonRow run)
    {
        CheckFree(run);
        if (Current(run).PanelType != DungeonPanelType.End) throw Refusal.Because("まだこの階の出口に着いていません");
        run.Floor = DungeonFloors.Make(run.Floor.FloorNo + 1);
        run.MaxFloorNo = Math.Max(run.MaxFloorNo, run.Floor.FloorNo);
        foreach (var king in run.Party.KingStateList)
            if (king.IsInvalid && king.EnableFloorNo <= run.Floor.FloorNo) CheerUp(king, Tension.Normal);
    }

    /// <param name="buffId">0 goes on without one.</param>
    public static void Choose(DungeonRow run, uint buffId)
    {
        if (!run.Party.HasChooseBuff) throw Refusal.Because("いまえらべるバフはありません");
        if (buffId != 0)
        {
            var chosen = run.Party.ChoosingBuffs.FirstOrDefault(buff => buff.BuffId == buffId) ?? throw Refusal.Because("そのバフはえらべません");
            var group = chosen.GetBuffGroupId();
            run.Party.BuffList = [.. run.Party.BuffList.Where(buff => group == 0 || buff.GetBuffGroupId() != group), chosen];
        }
        run.Party.ChoosingBuffs = null;
    }

    /// <param name="kingIds">Each stands for a step of good mood that the King gives up.</param>
    public static void RecoverHp(DungeonRow run, uint[] kingIds)
    {
        foreach (var id in kingIds)
        {
            var king = StateOf(run, id);
            if (king.IsInvalid || king.Tension <= (uint)Tension.Normal) throw Refusal.Because("テンションが足りません");
            king.Tension--;
        }
        Heal(run, CommonValueType.DungeonRecoverHpPerTension.GetUInt() * (uint)kingIds.Length);
    }

    public static UserItem RecoverTension(DungeonRow run, uint kingId, ConsumeItem offering)
    {
        var king = StateOf(run, kingId);
        var rule = DungeonItemRecoveryMaster.Table.All.FirstOrDefault(row => row.ItemId == offering.ItemMasterId && row.NeedCount == offering.Number);
        if (!king.IsInvalid || rule == null) throw Refusal.Because("その献上品は使えません");
        var item = Payment.Take([offering])[0];
        CheerUp(king, rule.RecoveredTension);
        return MockServer.Converter.UserItemConverter.Convert(item);
    }

    /// <summary>The battle or box that waits on the panel, and no other.</summary>
    public static Api.Quest.Battle.Start.Response Start(DungeonRow run, QuestStageId id, uint unitId)
    {
        CheckWaits(run, id);
        if (run.Party.CurrentQuestInfo.Waves is { Length: > 0 }) // a box is opened by the same call, and by nobody's unit
            Units.CheckAbsent(run.Party.KingStateList.Where(static king => king.IsInvalid).Select(static king => king.KingId), unitId);
        Battles.Begin(price: 0); // the way to the panel has been paid
        var rules = DungeonQuestStageMaster.Get(id.Id);
        return new()
        {
            LogBattleId = ++MockBattleCache.LogBattleId,
            Waves = run.Party.CurrentQuestInfo.Waves ?? [],
            TimeLimitSec = rules.TimeLimitSeconds,
            QuirkyTotalCountLimit = rules.QuirkyTotalCountLimit,
        };
    }

    public static void CheckWaits(DungeonRow run, QuestStageId id)
    {
        if (run.Party.CurrentQuestInfo?.StageId != id.Id) throw Refusal.Because("このクエストはまだ開放されていません");
    }

    /// <summary>What the panel asked for is done, and stored.</summary>
    public static DungeonQuestResult Win(DungeonRow run, Api.Quest.Battle.Result.Request battle)
    {
        var isBattle = run.Party.CurrentQuestInfo.Waves is { Length: > 0 };
        run.Party.CurrentQuestInfo = null;
        var result = isBattle ? ComeBack(run, battle) : new();
        Keep(run);
        return result;
    }

    /// <summary>The party keeps its wounds and its moods.</summary>
    static DungeonQuestResult ComeBack(DungeonRow run, Api.Quest.Battle.Result.Request battle)
    {
        var result = new DungeonQuestResult();
        run.Party.RestHpPpm = Math.Clamp(battle.RestHpPpm, 1, MathUtility.PpmMax);
        foreach (var fighter in battle.KingActionResults ?? [])
        {
            if (fighter.Tensions is not [.., <= (uint)Tension.PlusPlus and var mood]) continue;
            var king = StateOf(run, fighter.KingMasterId);
            if (mood == (uint)Tension.PlusPlus && king.Tension < mood && result.HighTensionKingId == 0) result.HighTensionKingId = king.KingId;
            king.Tension = mood;
            if (mood != (uint)Tension.MinusMinus || result.BadTensionKingId != 0
                || run.Party.KingStateList.Count(static other => !other.IsInvalid) == 1) continue;
            result.BadTensionKingId = king.KingId;
            (king.IsInvalid, king.EnableFloorNo) = (true, run.Floor.FloorNo + FloorsInBadMood);
        }
        if (result.HighTensionKingId != 0) run.Party.ChoosingBuffs = DrawBuffs(run, result.HighTensionKingId);
        return result;
    }

    /// <summary>
    /// What a battle or a box gives: each row of the stage's table that counts on this floor gives, as often as its weight in per cent
    /// says, one thing of its group.
    /// </summary>
    public static IEnumerable<RewardData> DrawRewards(DungeonRow run)
    {
        var floor = run.Floor.FloorNo;
        foreach (var table in DungeonQuestStageMaster.Get(run.Party.CurrentQuestInfo.StageId).RewardTables.Where(IsHere))
        {
            if (Dice.Next(0, 100) >= table.Weight) continue;
            (IRewardMaster, uint)[] group =
            [
                .. table.RewardGroups.Where(IsHere)
                    .Select(reward => ((IRewardMaster)reward, (uint)Math.Clamp(reward.WeightBase + reward.WeightFloorCoef * floor, 0, reward.WeightMax))),
            ];
            yield return group.RandomWithWeight()!.ToRewardData();
        }

        bool IsHere(IDungeonFloorRangeMaster range) => range.FloorRangeFrom <= floor && floor <= range.FloorRangeTo;
    }

    static void CheckFree(DungeonRow run)
    {
        if (run.Party.HasBattleOrQuestInfo) throw Refusal.Because("このマスで、まだすることがあります");
    }

    static DungeonPanel Current(DungeonRow run) =>
        run.Floor.Panels.Where(static panel => panel.State == DungeonPanelDataModel.StateReached).MaxBy(panel => MasterOf(run, panel).Depth)!;

    static DungeonPanelMaster MasterOf(DungeonRow run, DungeonPanel panel) => DungeonPanelMaster.Get((run.Floor.PanelPatternId, panel.PanelId));

    static DungeonKingState StateOf(DungeonRow run, uint kingId) =>
        run.Party.KingStateList.FirstOrDefault(king => king.KingId == kingId) ?? throw Refusal.Because("その王は参加していません");

    static void Heal(DungeonRow run, uint percent) =>
        run.Party.RestHpPpm = Math.Min(run.Party.RestHpPpm + percent * (MathUtility.PpmMax / 100), MathUtility.PpmMax);

    /// <summary>The King fights again, and in this mood at least.</summary>
    static void CheerUp(DungeonKingState king, Tension mood)
    {
        (king.IsInvalid, king.EnableFloorNo) = (false, 0);
        king.Tension = Math.Max(king.Tension, (uint)mood);
    }

    static DungeonBuff[] DrawBuffs(DungeonRow run, uint kingId) =>
    [
        .. DungeonBuffMaster.Table.All.RandomSort().Take((int)BuffsToChoose)
            .Select(buff => new DungeonBuff { BuffId = buff.BuffId, FloorNo = run.Floor.FloorNo, KingMasterId = kingId }),
    ];
}

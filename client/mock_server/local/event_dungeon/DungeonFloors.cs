/*
 * Builds the floors of a dungeon and the battles on their panels. Make picks a panel pattern and a
 * floor attribute, then gives each panel its type, cover and stamina price, by a fixed road on
 * floor 1 and by dice on the others. MakeQuest draws the enemies later, from the floor number and
 * the panel's type and attribute. Nothing is remembered here, and the same floor number can come
 * out differently twice, so the caller must store what it gets.
 */
using Framework.Utility;
using Kelm.DataModel.Dungeon;
using Kelm.Extensions;

namespace MockServer.Local;

/// <summary>
/// Makes floor after floor, without an end. The first is the same for everybody, and one road over it shows all that there is. The
/// others are drawn and grow harder; every fifth ends at a boss.
/// </summary>
static class DungeonFloors
{
    const uint BossEvery = 5, RecoverPercent = 30;

    /// <summary>
    /// Read by depth minus one, as depth 0 is the start: depth 1 gives Battle1, depth 10 gives
    /// Battle4.
    /// </summary>
    static readonly DungeonPanelType[] s_firstRoad =
    [
        DungeonPanelType.Battle1, DungeonPanelType.Reward1, DungeonPanelType.Buff, DungeonPanelType.Battle2, DungeonPanelType.Empty,
        DungeonPanelType.Recover, DungeonPanelType.Battle3, DungeonPanelType.Reward2, DungeonPanelType.Recover, DungeonPanelType.Battle4,
    ];

    /// <summary>Where the first road is covered: behind one cover is nothing, behind the other a spring.</summary>
    static readonly int[] s_firstCovers = [5, 9];

    /// <summary>
    /// The weights add up to 100, so each is a chance in per cent. Battle4 is missing because
    /// MakeDrawn places it itself, before the exit of a boss floor.
    /// </summary>
    static readonly (DungeonPanelType Type, uint Weight)[] s_usual =
    [
        (DungeonPanelType.Battle1, 32), (DungeonPanelType.Battle2, 16), (DungeonPanelType.Battle3, 8), (DungeonPanelType.Reward1, 14),
        (DungeonPanelType.Reward2, 4), (DungeonPanelType.Recover, 10), (DungeonPanelType.Buff, 10), (DungeonPanelType.Empty, 6),
    ];

    /// <summary>The bosses that wait at the end of a floor, in turn.</summary>
    static readonly uint[] s_bosses = [6, 4, 7];

    public static DungeonFloor Make(uint floorNo)
    {
        DungeonPanelPatternMaster[] patterns = [.. DungeonPanelPatternMaster.Table.All];
        // Patterns take turns by floor number: with three of them, floor 1 gets index 2, floor 2
        // index 0 and floor 3 index 1.
        var pattern = patterns[(floorNo + 1) % patterns.Length];
        // A boss floor takes the colour of its boss. Of the other drawn floors about half stay
        // Undefined, which lets each panel draw its own colour in MakeDrawn; the rest get one
        // colour, and Distinct gives each colour the same chance however many enemies have it.
        var attribute = floorNo == 1 ? BattleAttribute.Undefined
            : BossOf(floorNo) is { } boss ? boss.Attribute
            : Dice.Next(0, 2) == 0 ? BattleAttribute.Undefined : Commons.Select(static enemy => enemy.Attribute).Distinct().ToArray().Random();
        return new()
        {
            FloorNo = floorNo,
            FloorAttribute = attribute,
            PanelPatternId = pattern.PatternId,
            Panels = [.. pattern.Panels.Select(panel => floorNo == 1 ? MakeFirst(panel, pattern) : MakeDrawn(panel, pattern, floorNo, attribute))],
        };
    }

    /// <summary>Who waits on a panel of battle.</summary>
    public static DungeonQuestData MakeQuest(DungeonFloor floor, DungeonPanel panel) => new()
    {
        StageId = (uint)panel.PanelType,
        RecommendPower = panel.RecommendPower,
        Waves = panel.PanelType.IsBattle() ? [.. MakeWaves(floor.FloorNo, panel)] : null,
    };

    /// <summary>
    /// The clamp keeps depth 0 within the road, where Make then puts the start; depths past the
    /// road repeat its last battle until the exit.
    /// </summary>
    static DungeonPanel MakeFirst(DungeonPanelMaster panel, DungeonPanelPatternMaster pattern) =>
        Make(
            panel, pattern, 1, AttributeOfFirst(panel), s_firstRoad[Math.Clamp(panel.Depth - 1, 0, s_firstRoad.Length - 1)],
            s_firstCovers.Contains(panel.Depth));

    /// <summary>Where two panels lie side by side, their enemies differ.</summary>
    static BattleAttribute AttributeOfFirst(DungeonPanelMaster panel) =>
        s_firstRoad.ElementAtOrDefault(panel.Depth - 1) is DungeonPanelType.Battle3 or DungeonPanelType.Battle4
            ? BattleAttribute.Green
            : (BattleAttribute)(panel.PanelId % 6 + 1);

    static DungeonPanel MakeDrawn(DungeonPanelMaster panel, DungeonPanelPatternMaster pattern, uint floorNo, BattleAttribute floorAttribute)
    {
        var boss = BossOf(floorNo);
        // Depths count from 0 and the exit lies at MaxDepth - 1, so the boss stands one before it:
        // with a MaxDepth of 8, the exit is at 7 and the boss at 6.
        var isLast = panel.Depth == (int)pattern.MaxDepth - 2;
        var attribute = floorAttribute != BattleAttribute.Undefined ? floorAttribute : Commons.ToArray().Random()!.Attribute;
        var type = boss != null && isLast ? DungeonPanelType.Battle4 : s_usual.RandomWithWeight();
        // MakeWaves needs a giant of the panel's attribute for Battle3; without this change it
        // would find null there.
        if (type == DungeonPanelType.Battle3 && GiantOf(attribute) == null) type = DungeonPanelType.Battle2;
        // About one panel in eight is covered, but never a boss. An empty one is covered in any
        // case, by the last argument below.
        var isCovered = type != DungeonPanelType.Battle4 && Dice.Next(0, 100) < 12;
        return Make(panel, pattern, floorNo, attribute, type, isCovered || type == DungeonPanelType.Empty);
    }

    static DungeonPanel Make(
        DungeonPanelMaster panel, DungeonPanelPatternMaster pattern, uint floorNo, BattleAttribute attribute, DungeonPanelType type, bool isCovered)
    {
        // The ends of the pattern override whatever type and cover were drawn, so callers needn't
        // treat them apart.
        if (panel.Depth == 0 || panel.Depth == (int)pattern.MaxDepth - 1)
            (type, isCovered) = (panel.Depth == 0 ? DungeonPanelType.Start : DungeonPanelType.End, false);
        return new()
        {
            PanelId = panel.PanelId,
            PanelAttribute = attribute,
            PanelType = type,
            CoverPanelType = isCovered ? DungeonPanelType.Happening : DungeonPanelType.None,
            NeedStamina = type == DungeonPanelType.Start ? 0 : type.IsBattle() ? 3 : 1u,
            State = type == DungeonPanelType.Start ? DungeonPanelDataModel.StateReached : 0,
            RecoverValue = type.IsRecover() ? RecoverPercent : 0,
            RecommendPower = type.IsBattle() ? PowerOf(floorNo) : 0,
        };
    }

    /// <summary>
    /// Battle1 is one wave of three common enemies. Battle2 is two and then three, Battle3 and
    /// Battle4 are two and then a single large one.
    /// </summary>
    static IEnumerable<BattleStageWaveData> MakeWaves(uint floorNo, DungeonPanel panel)
    {
        var isBoss = panel.PanelType is DungeonPanelType.Battle3 or DungeonPanelType.Battle4;
        yield return MakeWave(floorNo, 1, 0, DrawCommons(panel.PanelAttribute, panel.PanelType == DungeonPanelType.Battle1 ? 3 : 2));
        if (panel.PanelType == DungeonPanelType.Battle2) yield return MakeWave(floorNo, 2, 0, DrawCommons(panel.PanelAttribute, 3));
        // Battle4 on the first floor has no boss, as 1 is no multiple of five, so it falls back to
        // the giant of the panel's attribute.
        if (isBoss)
            yield return MakeWave(floorNo, 2, (uint)QuestStageWaveType.BossBattle,
                [((panel.PanelType == DungeonPanelType.Battle4 ? BossOf(floorNo) : null) ?? GiantOf(panel.PanelAttribute))!.EnemyId]);
    }

    static BattleStageWaveData MakeWave(uint floorNo, uint wave, uint type, uint[] enemies) => new()
    {
        FieldId = 5,
        WaveId = wave,
        WaveType = type,
        Enemies = [.. enemies.Select(enemy => Api.Quest.Battle.Start.MockApi.MakeEnemyData(enemy, LevelOf(floorNo)))],
    };

    /// <summary>
    /// The same kind can be drawn more than once. At least one common enemy must have this
    /// attribute, or there is nothing to draw from.
    /// </summary>
    static uint[] DrawCommons(BattleAttribute attribute, int count)
    {
        EnemyMaster[] kinds = [.. Commons.Where(enemy => enemy.Attribute == attribute)];
        return [.. Enumerable.Range(0, count).Select(_ => kinds.Random()!.EnemyId)];
    }

    /// <summary>What a party must have to win on its own on this floor.</summary>
    static uint PowerOf(uint floorNo) => 4000 + 800 * floorNo;
    /// <summary>
    /// Comes out as the floor number plus one: floor 1 has power 4800, and 2300 / 800 is cut to 2.
    /// Changing PowerOf moves the enemies' levels too.
    /// </summary>
    static uint LevelOf(uint floorNo) => (PowerOf(floorNo) - 2500) / 800;

    /// <summary>
    /// Floors 5, 10 and 15 take the first, second and third boss, and floor 20 starts again with
    /// the first.
    /// </summary>
    static EnemyMaster? BossOf(uint floorNo) => floorNo % BossEvery == 0 ? EnemyMaster.Get(s_bosses[(floorNo / BossEvery - 1) % s_bosses.Length]) : null;

    /// <summary>Those without a trick, which also keep their colour.</summary>
    static IEnumerable<EnemyMaster> Commons =>
        EnemyMaster.Table.All.Where(static enemy => enemy.GhostKingCardMaster == null && enemy.EnemyGroup.TriggerSkills.Count == 0);

    /// <summary>The large one of an attribute, where there is one.</summary>
    static EnemyMaster? GiantOf(BattleAttribute attribute) =>
        EnemyMaster.Table.All.FirstOrDefault(enemy => enemy.EnemyGroup.GroupId is 4 or 6 && enemy.Attribute == attribute);
}

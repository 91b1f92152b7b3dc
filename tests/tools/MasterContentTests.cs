/*
 * Checks the game's master rows against what its code expects of them, in two ways. Most tests
 * walk through tables and look for missing rows, values that fall, or links that lead nowhere. The
 * others let units fight the stages: BattleUnits puts a unit together, Fight hands it to
 * BattleRunner with a seed, and the result and its time show whether a stage is as hard as it
 * claims. Stages and Battles join the families of stages for both. Theories take their ids from
 * the tables, so new rows are tested without a change here.
 */
using Kelm.MasterData.Extensions;
using Kelm.Core;
using Kelm.Enums;
using Kelm.Shared.Master;
using Model.Card;
using Model.QuestStage;
using Kelm.Battle.Parameter;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;

namespace Tests;

/// <summary>What the game's screens take for granted about its own master rows, beyond the links that the packer checks.</summary>
public class MasterContentTests
{
    /// <summary>
    /// The theories' data come from static methods that read the tables, so the rows have to be
    /// loaded before the first of them is called.
    /// </summary>
    static MasterContentTests() => GameRules.Load();

    public static TheoryData<uint> Kings() => [.. KingMaster.Table.All.Select(king => king.Id)];

    [Theory, MemberData(nameof(Kings))]
    public void A_King_can_be_owned_raised_and_put_on_the_home_screen(uint id)
    {
        // The way from a King to his default card has to lead back to himself.
        Assert.Equal(id, KingMaster.Get(id).DefaultCard.King.Id);
        Assert.NotNull(NpcMaster.Get((uint)KingMaster.Get(id).Maker));
        foreach (var grade in KingGradeMaster.GetList(id))
            for (var level = 1u; level <= KingLevelMaster.GetMaxLevel(grade.Grade); level++)
            {
                var now = KingStatusMaster.Get(id, grade.Grade, level);
                // Each row is compared with the level before it in the same grade and with the
                // same level one grade lower. A row that doesn't exist there is passed over.
                if (level > 1) NeverLoses(KingStatusMaster.Get(id, grade.Grade, level - 1), now);
                if (KingStatusMaster.GetOrDefault((id, grade.Grade - 1, level)) is { } before) NeverLoses(before, now);
            }

        // At least one line must hold without any condition on card, state, time or weekday, so
        // the home screen has something to show at any moment.
        var lines = HomeMessageMaster.Table.FindByKingId(id).ToArray();
        Assert.All(lines, line => Assert.True(line.CharacterStructure.Length >= 3));
        Assert.Contains(lines,
            line => line is { ShowType: HomeMessageShowType.Default, CharaState: 0, CardId: 0, ExtraState: 0, StartTimeAt: "", WeekDayFlag: "" });
    }

    static void NeverLoses(KingStatusMaster before, KingStatusMaster now)
    {
        // Puts the six values of both rows side by side. A value may stay as it was, but none may
        // be 0 or fall.
        uint[][] values =
            [.. new[] { before, now }.Select(static row =>
                (uint[])[row.Hp, row.PhysicAttack, row.MagicAttack, row.Speed, row.PhysicDefense, row.MagicDefense])];
        Assert.True(values[0].Zip(values[1]).All(static pair => pair.First > 0 && pair.Second >= pair.First),
            $"King {now.Id} loses something at level {now.Level} of grade {now.Grade}");
    }

    [Fact]
    public void Everything_that_a_new_player_gets_has_its_first_level()
    {
        // Level 1 is asked for by name: a card without health there, or a shield without a
        // description, would fail.
        Assert.All(CardMaster.Table.All, card => Assert.True(CardLevelMaster.Get(card.Id, 1).MaxHp > 0));
        Assert.All(ShieldMaster.Table.All, shield => Assert.NotEmpty(ShieldLevelMaster.Get(shield.ShieldId, 1).Description));
        Assert.Equal(50u, UserLevelMaster.GetMaxStamina(1));
        Assert.NotNull(ItemMaster.Get((uint)ItemId.Money));
        Assert.NotNull(ItemMaster.Get((uint)ItemId.GachaTicket));
        Assert.NotNull(MainQuestStageMaster.Get(CommonValueType.FinalPrologueQuestStageId.GetUInt()));
        // Skips the lowest value of the enum and wants a way to recover for each of the others.
        Assert.All(Enum.GetValues<RecoveryCategory>().Skip(1), category => Assert.NotEmpty(RecoveryMaster.Table.FindByCategory(category)));
    }

    /// <summary>Of the four strongest the first draw brings three at most, and nobody else outshines her first card.</summary>
    [Fact]
    public void Kagari_is_in_the_unit_that_is_put_together_for_a_new_player()
    {
        const uint kagari = 102, firstDoor = 991;
        var door = GachaMaster.Get(firstDoor)!;
        // The two counts of the door must add up to three, however they are shared out.
        Assert.Equal(3u, door.ConfirmedCount + door.ConfirmedCount2);
        // Compared at level 1 and strictly: a card of rarity R that is worth just as much fails
        // too.
        Assert.All(CardMaster.Table.All.Where(static card => card.Rarity == CardRarity.R), card => Assert.True(ValueOf(card.Id) < ValueOf(kagari)));

        static uint ValueOf(uint card) => BattleParameterHelper.GetTotalBattleValue(CardLevelMaster.Get(card, 1), null, null, 0);
    }

    /// <summary>
    /// Joins seven tables by their common interface. A new family has to be added here to be
    /// tested.
    /// </summary>
    static IEnumerable<IQuestStageMaster> Stages() =>
    [
        .. MainQuestStageMaster.Table.All, .. AreaQuestStageMaster.Table.All, .. KingQuestStageMaster.Table.All, .. MaterialQuestStageMaster.Table.All,
        .. RuinsQuestStageMaster.Table.All, .. SubQuestStageMaster.Table.All, .. EventQuestStageMaster.Table.All,
    ];

    /// <summary>
    /// A stage without waves only tells a story, or at least has nobody to fight, so tests of
    /// battles leave it out.
    /// </summary>
    static IEnumerable<IQuestStageMaster> Battles() => Stages().Where(stage => stage.GetWaves().Any());

    /// <summary>Without the strong boss, who is beaten by equipment and several units, and has tests of his own.</summary>
    public static IEnumerable<object[]> BattleIds() => Battles()
        .Where(stage => stage is not EventQuestStageMaster { EventMaster.EventType: EventType.StrongBoss })
        .Select(stage => new object[] { stage.ToQuestStageType(), stage.Id });

    [Fact]
    public void Every_wave_has_a_place_for_each_enemy()
    {
        foreach (var wave in Battles().SelectMany(stage => stage.GetWaves()))
        {
            // The sizes keep the order of the enemies in the wave, and the row of places is looked
            // up by them. Without a match Places is null.
            var sizes = Array.ConvertAll(wave.EnemyIds, id => (BattleEnemySize)EnemyMaster.Get(id).EnemyGroup.EnemySize);
            Assert.True(BattleEnemyLocationMaster.GetMatchedLocation(sizes).Places != null, $"There is no place for {string.Join(", ", wave.EnemyIds)}");
        }
    }

    /// <summary>The screens take the first one for the boss.</summary>
    [Fact]
    public void Nobody_in_a_boss_s_wave_is_larger_than_the_first()
    {
        // MaxBy returns the first of several that are equally large, so others may be as large as
        // the first. With sizes 2, 2, 1 it passes, with 1, 2 it fails.
        foreach (var wave in Battles().SelectMany(stage => stage.GetWaves()).Where(wave => wave.WaveType == (uint)QuestStageWaveType.BossBattle))
            Assert.Equal(wave.EnemyIds[0], wave.EnemyIds.MaxBy(id => EnemyMaster.Get(id).EnemyGroup.EnemySize));
    }

    [Fact]
    public void A_stage_gives_only_what_exists_and_asks_for_stars_that_can_be_won()
    {
        foreach (var stage in Stages())
        {
            // A reward whose id leads to nothing has no name, and one with the number 0 gives
            // nothing; the message tells the stage and the reward.
            foreach (var reward in stage.GetClearRewards().Concat(stage.GetDropRewards()))
                Assert.False(string.IsNullOrEmpty(reward.ToRewardData().GetNameWithoutNum()) || reward.RewardNum == 0,
                    $"{stage.ToQuestStageId()}: {reward.RewardType} {reward.RewardId}");
            // The player sees one row at a time, and would take it for all.
            foreach (var rewards in new[] { stage.GetClearRewards(), stage.GetDropRewards() })
                Assert.Distinct(rewards.Select(reward => (stage.ToQuestStageId(), reward.RewardType, reward.RewardId)));
            // Two ways to ask whether there is a fight must agree.
            Assert.Equal(stage.GetWaves().Any(), stage.HasBattle());
            // Id 0 means that the stage has no stars to win.
            if (stage.StarCondition.Id != 0) Assert.All(stage.StarCondition.GetConditions(), star => Assert.InRange(star.Type, 1u, 15u));
            // A stage that must be won first has to be one that exists, of whatever family.
            foreach (var condition in stage.GetOpenConditions())
                Assert.NotNull(new QuestStageId { Type = condition.RequiredQuestStageType, Id = condition.RequiredQuestStageId }.GetMaster());
        }
    }

    /// <summary>The game proposes units by it. The ruins admit nothing else.</summary>
    [Fact]
    public void A_stage_recommends_what_most_of_its_enemies_are_weak_against() => Assert.Empty(
        from stage in Battles()
        where stage is not RuinsQuestStageMaster && stage.RecommendAttribute != BattleAttribute.None
        let weak = stage.GetWaves().SelectMany(static wave => wave.EnemyIds)
            .CountBy(static id => EnemyMaster.Get(id).Attribute.GetRecommendAttribute()).ToDictionary()
        where weak.GetValueOrDefault(stage.RecommendAttribute) < weak.Values.Max()
        select $"{stage.ToQuestStageId()} recommends {stage.RecommendAttribute}");

    [Theory, MemberData(nameof(BattleIds))]
    public void A_unit_as_strong_as_the_stage_asks_wins_in_about_a_minute_with_and_without_a_healer(QuestStageType family, uint id)
    {
        var stage = new QuestStageId { Type = family, Id = id }.GetMaster();
        foreach (var cards in BattleUnits.Sorts)
            for (var seed = 1; seed <= 3; seed++)
            {
                // Each sort of unit is brought to the power that the stage recommends, and has to
                // win with three seeds, so that one lucky fight isn't enough.
                var (result, seconds) = Fight(stage, seed, unit: BattleUnits.OfPower(stage.RecommendPower, cards));
                // The cards stand on both sides only so that a failure names the unit.
                Assert.Equal((string.Join(',', cards), BattleResultType.Win), (string.Join(',', cards), result));
                // A win in under 15 seconds would be too easy. Units with healers strike less and
                // get ten seconds more.
                Assert.InRange(seconds, 15, cards == BattleUnits.Healers ? 140 : 130);
            }
    }

    /// <summary>Without the ruins, where the unit that fights here isn't admitted.</summary>
    public static IEnumerable<object[]> HardBattleIds() =>
        from stage in Battles()
        where stage.RecommendPower >= 10_000 && stage is not (RuinsQuestStageMaster or EventQuestStageMaster { EventMaster.EventType: EventType.StrongBoss })
        select new object[] { stage.ToQuestStageType(), stage.Id };

    [Theory, MemberData(nameof(HardBattleIds))]
    public void Half_the_power_that_a_hard_stage_asks_for_is_too_little(QuestStageType family, uint id)
    {
        var stage = new QuestStageId { Type = family, Id = id }.GetMaster();
        // The same first unit as a new player's, at half of what is asked. With none of the three
        // seeds may it win; running out of time is as good as falling.
        var unit = BattleUnits.OfPower(stage.RecommendPower / 2, BattleUnits.First);
        for (var seed = 1; seed <= 3; seed++) Assert.NotEqual(BattleResultType.Win, Fight(stage, seed, unit: unit).Result);
    }

    /// <summary>
    /// Of ten fights at least six must end in GameOver. Any other end, even one that isn't a win,
    /// doesn't count.
    /// </summary>
    [Theory]
    [InlineData(1003, 1)]
    [InlineData(1005, 12)] // what the battles before have taught them
    public void Whoever_never_trains_his_first_Kings_is_beaten_in_the_first_chapter_and_not_by_the_clock(uint id, uint level) => Assert.InRange(
        Enumerable.Range(1, 10).Count(seed => Fight(MainQuestStageMaster.Get(id), seed, unit: BattleUnits.OfLevel(level, BattleUnits.First)).Result
            == BattleResultType.GameOver), 6, 10);

    /// <summary>He strikes by the clock. In step with the Kings' skills, which interrupt him, he would hit just those who are a little faster.</summary>
    [Fact]
    public void Against_the_gatekeeper_a_good_mood_is_better_than_the_worst()
    {
        // Both moods meet the same ten seeds with the same power, so only the mood makes the
        // difference.
        Assert.True(Wins(Tension.PlusPlus) >= Wins(Tension.MinusMinus));

        static int Wins(Tension mood)
        {
            // Built anew for each call, as the mood is written into the unit's own characters.
            var unit = BattleUnits.OfPower(5_100, "101", "501", "601", "801");
            foreach (var king in unit.Characters!) king!.InitTension = mood;
            return Enumerable.Range(1, 10).Count(seed => Fight(MainQuestStageMaster.Get(1005), seed, unit: unit).Result == BattleResultType.Win);
        }
    }

    /// <summary>
    /// Nobody uses a skill in this mode. No unit is given, so the one from CreateStartData fights.
    /// </summary>
    [Fact]
    public void The_gatekeeper_doesnt_fall_to_those_who_only_watch() =>
        Assert.Equal(BattleResultType.GameOver, Fight(MainQuestStageMaster.Get(1005), 1, BattleAutoModeType.None).Result);

    static (BattleResultType Result, float Seconds) Fight(
        IQuestStageMaster stage, int seed, BattleAutoModeType skills = BattleAutoModeType.AllAuto, BattleStartData.BattleUnit? unit = null)
    {
        // The start data already hold a unit, which stays unless the caller brings another. The
        // time returned is the ClearTime of the result.
        var data = BattleRunner.CreateStartData(stage);
        if (unit != null) data.PlayerUnit = unit;
        var (end, result) = BattleRunner.Fight(stage, data, seed, skills);
        return (end, result.ClearTime);
    }

    [Fact]
    public void Whatever_a_skill_does_has_an_effect_and_somebody_to_hit()
    {
        // Finds the tables by the type of their rows, so a new table of skills is tested without
        // being named here.
        var tables = MemoryDatabase.GetMetaDatabase().Values.Where(static table => table.RowType.IsAssignableTo(typeof(IBattleCharacterAction)));
        foreach (var action in tables.SelectMany(static table =>
            MemoryDatabase.GetTable(MasterDatabase.Loaded, table.TableName)!.SortRows().Cast<IBattleCharacterAction>()))
        {
            // The id of a filter may be negative; its rows are found under the absolute value.
            Assert.NotEmpty(BattleActionFilterMaster.Table.FindById((uint)Math.Abs(action.TargetFilterId)));
            // The sign chooses the table: -1001 is row 1001 of the composite effects, 1001 would
            // be a single effect. An EffectId of 0 does nothing and needs no row.
            if (action.EffectId < 0) Assert.NotNull(BattleCompositeEffectMaster.Get((uint)-action.EffectId));
            if (action.EffectId > 0) Assert.NotNull(BattleActionEffectMaster.Get((uint)action.EffectId));
        }
    }

    [Fact]
    public void Equipment_has_values_for_every_level_and_never_loses_any()
    {
        foreach (var piece in EquipmentMaster.Table.All)
        {
            // Carried over from grade to grade, so a new grade may not begin weaker than the last
            // one ended.
            var before = 0u;
            // A piece is raised to a new grade at the highest level of the old one, so that level
            // is looked at in both. If the first grade ended at 10 and the second at 20, the
            // levels would run from 1 to 10 and from 10 to 20.
            for (var grade = 1u; grade <= EquipmentGradeMaster.GetMaxGrade(piece.Rarity); grade++)
                for (var level = grade == 1 ? 1 : EquipmentLevelMaster.GetMaxLevel(piece.Rarity, grade - 1);
                    level <= EquipmentLevelMaster.GetMaxLevel(piece.Rarity, grade); level++)
                {
                    var power = BattleParameterHelper.GetTotalBattleValue(EquipmentStatusMaster.Get(piece.StatusGroupId, grade, level), null, null, 0);
                    Assert.True(power >= before, $"{piece.Name} loses power at level {level} of grade {grade}");
                    before = power;
                }
        }
    }

    public static TheoryData<uint> Cards() => [.. CardMaster.Table.All.Select(card => card.Id)];

    [Theory, MemberData(nameof(Cards))]
    public void A_cards_board_can_be_walked_to_its_end_and_raises_no_skill_too_far(uint id)
    {
        var card = CardMaster.Get(id);
        var patterns = AbilityBoardCardGroupMaster.Get(id).PatternArray;
        // A card's own pattern is the first in its group; the later ones are boards that follow
        // it.
        Assert.Equal(card.AbilityBoardPattern.PatternId, patterns[0]);
        for (var index = 0u; index < patterns.Length; index++)
        {
            // Throws if a pattern has the same panel twice.
            var panels = AbilityBoardPanelMaster.Table.FindByPatternId(patterns[index]).ToDictionary(panel => panel.PanelId);
            // The pattern gives the shape and the card's rows say what lies on it, so both must
            // have the same panels in the same order.
            Assert.Equal(panels.Keys, AbilityBoardCardPanelMaster.Table.FindByCardIdAndPatternArrayIndex(id, index).Select(row => row.PatternPanelId));
            // A connection has to be written down at both ends, since a player may come from
            // either.
            Assert.All(panels.Values, panel => Assert.All(panel.ToConnectPanelIds, other => Assert.Contains(panel.PanelId, panels[other].ToConnectPanelIds)));

            // Walks from panel 1 along the connections. Add is true only for a panel not seen
            // before, so each enters the queue once and a ring ends by itself.
            HashSet<uint> reached = [1];
            var open = new Queue<uint>(reached);
            while (open.TryDequeue(out var panel))
                foreach (var next in panels[panel].ToConnectPanelIds.Where(reached.Add)) open.Enqueue(next);
            Assert.Equal(panels.Count, reached.Count);

            foreach (var row in AbilityBoardCardPanelMaster.Table.FindByCardIdAndPatternArrayIndex(id, index))
            {
                // Panel 1 is the start of each pattern. It alone has the type of a start and costs
                // nothing.
                var isStart = row.PatternPanelId == 1;
                Assert.Equal(isStart, row.PanelType is AbilityBoardPanelType.Start or AbilityBoardPanelType.RootStart);
                Assert.Equal(isStart, row.GetNeedItems().Count == 0);
                // On the first board each row must lead to one of the later ones. With three
                // patterns that is 1 or 2, so a card needs at least two.
                if (index == 0) Assert.InRange(row.ToConnectPatternArrayIndex, 1u, (uint)patterns.Length - 1);
            }
        }

        // With all panels open the skills have reached their highest levels, and none may go
        // beyond 5.
        ICardSkillLevels grown = UserCard.Generate(id, OpenPanelType.All);
        Assert.All([grown.ActiveSkillLevel, grown.AutoSkill1Level, grown.AutoSkill2Level, grown.UltimateVelorinSkillLevel],
            level => Assert.InRange(level, 1u, 5u));
        // An ultimate skill that only some cards have must be at 5 where it exists and at 0 where
        // it doesn't.
        Assert.Equal(card.GetSkill(KingActionIndex.UltimateSacred) == null ? 0 : 5u, grown.UltimateSacredSkillLevel);
        Assert.Equal(card.GetSkill(KingActionIndex.UltimateTyrant) == null ? 0 : 5u, grown.UltimateTyrantSkillLevel);
    }

    [Fact]
    public void Boards_use_all_that_a_panel_can_be_and_cost_what_is_won_for_them()
    {
        var panels = AbilityBoardCardPanelMaster.Table.All;
        // Compares both ways: no type may be missing and no other may occur. Rare is left out
        // because the flag below marks such panels, not their type.
        Assert.Equal(Enum.GetValues<AbilityBoardPanelType>()
            .Where(static type => type is not (AbilityBoardPanelType.None or AbilityBoardPanelType.Rare)).Order(),
            panels.Select(static panel => panel.PanelType).Distinct().Order());
        Assert.Contains(panels, static panel => panel.RarePanelFlag == 1);
        // The first board is paid in pieces of the card itself. On the others an item is either
        // made for boards in general or a brooch of the card's King.
        foreach (var panel in panels)
            foreach (var item in panel.GetNeedItems().Select(static need => ItemMaster.Get(need.ItemMasterId)))
                if (panel.PatternArrayIndex == 0) Assert.Equal(panel.CardId, item.GetValues<PieceItemValues>().TargetCardMasterId);
                else if (item.ItemType != ItemType.AbilityBoard)
                    Assert.Equal(CardMaster.Get(panel.CardId).King.Id, item.GetValues<BroochItemValues>().TargetKingId);

        // The question before a panel is opened takes one of each.
        var supplies = ItemMaster.Table.FindByItemType(ItemType.ArtSupplies)
            .SelectMany(static item => item.GetValues<ArtSuppliesItemValues>().TargetCardRarities);
        // Each rarity from R upwards must be served by exactly one item. Doubles aren't removed
        // before the comparison, so two for the same rarity fail.
        Assert.Equal([CardRarity.R, CardRarity.SR, CardRarity.ASR, CardRarity.SSR], supplies.Order());
    }

    [Fact]
    public void Each_value_of_a_card_filter_finds_some_cards_and_hides_others()
    {
        AllOccur(static card => card.Rarity, [CardRarity.N, CardRarity.R, CardRarity.SR, CardRarity.ASR, CardRarity.SSR]);
        AllOccur(static card => card.Attribute,
            [BattleAttribute.Red, BattleAttribute.Blue, BattleAttribute.Yellow, BattleAttribute.Green, BattleAttribute.White, BattleAttribute.Black]);
        AllOccur(static card => card.Dress, [CardDress.None, CardDress.Has]);
        AllOccur(static card => (Gender)card.King.Gender, [Gender.Men, Gender.Women]);
        AllOccur(static card => card.CalcType, [BattleCalcType.Physical, BattleCalcType.Magical]);
        AllOccur(static card => card.King.Maker, [Npc.Anoixi, Npc.Kalokairi, Npc.Fthinoporo, Npc.Cheimonas]);

        // A value that no card has fails, and so does one that cards have and the list lacks. Both
        // sides are sorted, so their order here doesn't matter.
        static void AllOccur<T>(Func<CardMaster, T> value, T[] all) => Assert.Equal(all.Order(), CardMaster.Table.All.Select(value).Distinct().Order());
    }

    /// <summary>
    /// The ids are compared in the order of both tables, not only as a set.
    /// </summary>
    [Fact]
    public void Every_offering_brings_back_a_King_who_refuses() => Assert.Equal(
        ItemMaster.Table.FindByItemType(ItemType.TensionUp).Select(static item => item.Id),
        DungeonItemRecoveryMaster.Table.All.Select(static row => row.ItemId));

    [Fact]
    public void What_makes_others_grow_does_so_and_growing_has_its_price()
    {
        foreach (var type in (ItemType[])[ItemType.KingExp, ItemType.EquipmentExp])
            Assert.All(ItemMaster.Table.FindByItemType(type), item => Assert.NotEqual(0u, item.GetValues<ExpItemValues>().AddExp));
        // The first grade is what one begins with, so only later ones need a price in money and in
        // items.
        Assert.All(KingGradeMaster.Table.All.Where(grade => grade.Grade > 1), grade => Assert.True(grade.NeedMoney > 0 && grade.GetNeedItems().Count > 0));
        Assert.All(EquipmentGradeMaster.Table.All.Where(grade => grade.Grade > 1), grade => Assert.True(grade.NeedMoney > 0 && grade.GetNeedItems().Count > 0));
        // Multiplied as ulong, because a uint would wrap round and hide a price that is too high.
        // The price up to the last row must fit into a uint.
        var dearest = (ulong)KingLevelMaster.Table.All.Last.NeedExp * CommonValueType.KingTrainingCost.GetUInt();
        Assert.InRange(dearest, 1u, uint.MaxValue);
    }

    [Theory, MemberData(nameof(Kings))]
    public void A_King_has_something_to_say_on_every_screen(uint id)
    {
        // Exactly one row for the King, with a fixed number of lines for each way to speak.
        var result = Assert.Single(BattleResultSerifMaster.Table.All, row => row.KingId == id);
        Assert.Equal((3, 2, 2, 2), (result.SerifNormal.Length, result.SerifPraise.Length, result.SerifBoast.Length, result.SerifTease.Length));
        Assert.Equal(3, CharaTrainingSerifMaster.Table.All.Count(row => row.KingId == id));
        Assert.Contains(AlbumKingSerifMaster.Table.All, row => row.KingId == id && row.ClosenessLevel == 1);
        Assert.True(KingClosenessLevelRewardMaster.Table.FindByKingId(id).Count() >= 5);
        // Counts the rows that belong to this King alone; those he shares with others aren't among
        // the three.
        Assert.Equal(3, UnitKingSerifMaster.Table.All.Count(row => row.KingIds is [var only] && only == id));
        // In a row for several Kings each has one line, so both arrays must be equally long.
        Assert.All(UnitKingSerifMaster.Table.All, row => Assert.Equal(row.KingIds.Length, row.Serifs.Length));
        // Quirks that need no closeness may come on top; only the two that have to be earned are
        // counted.
        Assert.Equal(2, KingQuirkyMaster.Table.All.Count(quirk => quirk.KingId == id && quirk.GetNeedsClosenessLevel() > 0));
    }
}

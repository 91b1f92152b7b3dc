using Kelm.MasterData.Extensions;
using Kelm.Core;
using Kelm.Shared.Master;
using Model.QuestStage;
using Kelm.Battle.Parameter;
using Kelm.Scene.Battle;

namespace Tests;

/// <summary>What the game's screens take for granted about its own master rows, beyond the links that the packer checks.</summary>
public class MasterContentTests
{
    static MasterContentTests() => GameRules.Load();

    public static TheoryData<uint> Kings() => [.. KingMaster.Table.All.Select(king => king.Id)];

    [Theory, MemberData(nameof(Kings))]
    public void A_King_can_be_owned_raised_and_put_on_the_home_screen(uint id)
    {
        Assert.Equal(id, KingMaster.Get(id).DefaultCard.King.Id);
        Assert.NotNull(NpcMaster.Get((uint)KingMaster.Get(id).Maker));
        foreach (var grade in KingGradeMaster.GetList(id))
            for (var level = 1u; level <= KingLevelMaster.GetMaxLevel(grade.Grade); level++)
                Assert.True(KingStatusMaster.Get(id, grade.Grade, level).Hp > 0);

        var lines = HomeMessageMaster.Table.FindByKingId(id).ToArray();
        Assert.All(lines, line => Assert.True(line.CharacterStructure.Length >= 3));
        Assert.Contains(lines, line => line is { ShowType: HomeMessageShowType.Default, CharaState: 0, CardId: 0, ExtraState: 0, StartTimeAt: "", WeekDayFlag: "" });
    }

    [Fact]
    public void Everything_that_a_new_player_gets_has_its_first_level()
    {
        Assert.All(CardMaster.Table.All, card => Assert.True(CardLevelMaster.Get(card.Id, 1).MaxHp > 0));
        Assert.All(ShieldMaster.Table.All, shield => Assert.NotEmpty(ShieldLevelMaster.Get(shield.ShieldId, 1).Description));
        Assert.Equal(50u, UserLevelMaster.GetMaxStamina(1));
        Assert.NotNull(ItemMaster.Get((uint)ItemId.Money));
        Assert.NotNull(ItemMaster.Get((uint)ItemId.GachaTicket));
        Assert.NotNull(MainQuestStageMaster.Get(CommonValueType.FinalPrologueQuestStageId.GetUInt()));
        Assert.All(Enum.GetValues<RecoveryCategory>().Skip(1), category => Assert.NotEmpty(RecoveryMaster.Table.FindByCategory(category)));
    }

    static IEnumerable<IQuestStageMaster> Stages() =>
    [
        .. MainQuestStageMaster.Table.All, .. AreaQuestStageMaster.Table.All, .. KingQuestStageMaster.Table.All, .. MaterialQuestStageMaster.Table.All,
        .. RuinsQuestStageMaster.Table.All, .. SubQuestStageMaster.Table.All, .. EventQuestStageMaster.Table.All,
    ];

    static IEnumerable<IQuestStageMaster> Battles() => Stages().Where(stage => stage.GetWaves().Any());

    public static IEnumerable<object[]> BattleIds() => Battles().Select(stage => new object[] { stage.ToQuestStageType(), stage.Id });

    [Fact]
    public void Every_wave_has_a_place_for_each_enemy()
    {
        foreach (var wave in Battles().SelectMany(stage => stage.GetWaves()))
        {
            var sizes = Array.ConvertAll(wave.EnemyIds, id => (BattleEnemySize)EnemyMaster.Get(id).EnemyGroup.EnemySize);
            Assert.True(BattleEnemyLocationMaster.GetMatchedLocation(sizes).Places != null, $"There is no place for {string.Join(", ", wave.EnemyIds)}");
        }
    }

    [Fact]
    public void A_stage_gives_only_what_exists_and_asks_for_stars_that_can_be_won()
    {
        foreach (var stage in Stages())
        {
            foreach (var reward in stage.GetClearRewards().Concat(stage.GetDropRewards()))
                Assert.False(string.IsNullOrEmpty(reward.ToRewardData().GetNameWithoutNum()) || reward.RewardNum == 0, $"{stage.ToQuestStageId()}: {reward.RewardType} {reward.RewardId}");
            Assert.Equal(stage.GetWaves().Any(), stage.HasBattle());
            if (stage.StarCondition.Id != 0) Assert.All(stage.StarCondition.GetConditions(), star => Assert.InRange(star.Type, 1u, 15u));
            foreach (var condition in stage.GetOpenConditions())
                Assert.NotNull(new QuestStageId { Type = condition.RequiredQuestStageType, Id = condition.RequiredQuestStageId }.GetMaster());
        }
    }

    [Theory, MemberData(nameof(BattleIds))]
    public void A_unit_as_strong_as_the_stage_asks_wins_in_about_a_minute(QuestStageType family, uint id)
    {
        var stage = new QuestStageId { Type = family, Id = id }.GetMaster();
        for (var seed = 1; seed <= 3; seed++) Assert.InRange(Fight(stage, seed, BattleAutoModeType.AllAuto, BattleResultType.Win), 20, 130);
    }

    [Fact]
    public void The_gatekeeper_doesnt_fall_to_those_who_only_watch() =>
        Fight(MainQuestStageMaster.Get(1005), 1, BattleAutoModeType.None, BattleResultType.GameOver);

    /// <summary>How many seconds it took.</summary>
    static float Fight(IQuestStageMaster stage, int seed, BattleAutoModeType skills, BattleResultType result)
    {
        GameLoop.Start();
        Dice.Seed(seed);
        using var battle = new UnseenBattle(BattleRunner.CreateStartData(stage), stage);
        battle.Provider.UserInputState.AutoMode.Set(skills);
        battle.Start();
        battle.Run();
        Assert.Equal(result, battle.Result);
        return battle.Provider.GetBattleResultData().ClearTime;
    }

    [Fact]
    public void Equipment_has_values_for_every_level_and_never_loses_any()
    {
        foreach (var piece in EquipmentMaster.Table.All)
        {
            var before = 0u;
            for (var grade = 1u; grade <= EquipmentGradeMaster.GetMaxGrade(piece.Rarity); grade++)
                for (var level = grade == 1 ? 1 : EquipmentLevelMaster.GetMaxLevel(piece.Rarity, grade - 1); level <= EquipmentLevelMaster.GetMaxLevel(piece.Rarity, grade); level++)
                {
                    var power = BattleParameterHelper.GetTotalBattleValue(EquipmentStatusMaster.Get(piece.StatusGroupId, grade, level), null, null, 0);
                    Assert.True(power >= before, $"{piece.Name} loses power at level {level} of grade {grade}");
                    before = power;
                }
        }
    }
}

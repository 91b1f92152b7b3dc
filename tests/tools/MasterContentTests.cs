using Kelm.MasterData.Extensions;
using Kelm.Shared.Master;
using Kelm.Core;
using Kelm.Scene.Battle;
using Pack.Master;

namespace Tests;

/// <summary>What the game's screens take for granted about its own master rows, beyond the links that the packer checks.</summary>
public class MasterContentTests
{
    static MasterContentTests()
    {
        ResolverSettingRuntimeInitializer.RegisterResolvers();
        MasterDatabase.BuildMemoryDatabase(MasterPacker.Pack(Path.Combine(Content(AppContext.BaseDirectory), "master")));
    }

    static string Content(string folder) =>
        Path.Combine(folder, "content") is var content && Directory.Exists(content) ? content : Content(Path.GetDirectoryName(folder)!);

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
        Assert.Equal(10u, UserLevelMaster.GetMaxStamina(1));
        Assert.NotNull(ItemMaster.Get((uint)ItemId.Money));
        Assert.NotNull(ItemMaster.Get((uint)ItemId.GachaTicket));
        Assert.NotNull(MainQuestStageMaster.Get(CommonValueType.FinalPrologueQuestStageId.GetUInt()));
        Assert.All(Enum.GetValues<RecoveryCategory>().Skip(1), category => Assert.NotEmpty(RecoveryMaster.Table.FindByCategory(category)));
    }

    [Theory]
    [InlineData(1, BattleAutoModeType.AllAuto, BattleResultType.Win)]
    [InlineData(2, BattleAutoModeType.AllAuto, BattleResultType.Win)]
    [InlineData(3, BattleAutoModeType.AllAuto, BattleResultType.Win)]
    [InlineData(4, BattleAutoModeType.AllAuto, BattleResultType.Win)]
    [InlineData(4, BattleAutoModeType.None, BattleResultType.GameOver)] // the first boss doesn't fall to those who only watch
    public void A_new_player_wins_in_about_a_minute_by_using_skills(uint stageId, BattleAutoModeType skills, BattleResultType result)
    {
        var stage = MainQuestStageMaster.Get(stageId);
        for (var seed = 1; seed <= 5; seed++)
        {
            GameLoop.Start();
            Dice.Seed(seed);
            using var battle = new UnseenBattle(BattleRunner.CreateStartData(stage), stage);
            battle.Provider.UserInputState.AutoMode.Set(skills);
            battle.Start();
            battle.Run();
            Assert.Equal(result, battle.Result);
            Assert.InRange(battle.Provider.GetBattleResultData().ClearTime, 25, 90);
        }
    }
}

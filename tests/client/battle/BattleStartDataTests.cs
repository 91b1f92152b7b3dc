/*
 * Checks how an edited unit turns into the data a battle starts with, above all which frames and
 * gambits get there. The repositories are bound globally, so the constructor binds its own before
 * a test and Dispose unbinds them after it. The test stores gambits first, because the helper
 * looks them up by card while it builds the battle unit.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.Battle;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class BattleStartDataTests : IDisposable
{
    public BattleStartDataTests()
    {
        RepositoryBinder.UnbindAll();
        RepositoryBinder.Bind<IUserGambitRepository, UserGambitRepository>();
    }

    public void Dispose() => RepositoryBinder.UnbindAll();

    [Fact]
    public void OnlyFramesWithAKingGoIntoBattleAndTheirGambitsWithThem()
    {
        Load([.. new[] { 1, 2 }.Select(i => Row<CardMaster>(new { Id = i, __KingId__ = i })), .. new[] { 1, 2 }.Select(i => Row<KingMaster>(new { Id = i }))]);
        var stored = new Stored().Gambits;
        stored.Update(new() { CardMasterId = 1, GambitJson = "{" });
        stored.Update(new() { CardMasterId = 2, GambitJson = "[[3,1,7]]" });

        static EditUnitFrameDataModel Frame(int id, uint card) =>
            new(id, new() { KingMasterId = card }, new() { CardMasterId = card }, null, null, UserUnitCharacterFlag.None);
        // The empty frame stands between two full ones, so the list must close up: the frame with
        // id 2 lands at index 1.
        var unit = new EditUnitDataModel(new UserUnit { UnitId = 5 }, [Frame(0, 1), new(1), Frame(2, 2)],
            new UserShield(), Row<UserLevelMaster>(new { Level = 1 }));
        var battle = BattleStartDataHelper.CreateBattleUnit(unit)!;

        Assert.Equal([1u, 2], battle.Characters!.Select(chara => chara!.King!.KingMasterId));
        Assert.Empty(battle.Characters![0]!.Gambits!); // what can't be read is no rule
        Assert.Equal((KingActionIndex.ActiveSkill, BattleFilterTargetTeam.OpponentTeam, 7u),
            Assert.Single(battle.Characters[1]!.Gambits!) is var gambit ? (gambit.ActionIndex, gambit.Team, gambit.GambitId) : default);
        Assert.Equal((5u, 1000000u), (battle.UnitId, battle.InitHpPpm));
        Assert.Null(BattleStartDataHelper.CreateBattleUnit(null));
    }

    /// <summary>
    /// Derives from UseCaseBase to have the [Repository] field filled, so it must be created after
    /// the constructor has bound the repository.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserGambitRepository Gambits = null!;
    }
}

/*
 * Checks whether a king's training badge may light up, by storing experience items and money and
 * asking the use case for one king at level 1. Master rows and the device must stand before the
 * use case is created, because it reads both. Each case varies only the numbers of items and
 * money.
 */
using Kelm.Core;
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.King;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class TrainingBadgeTests : IDisposable
{
    const uint Large = 1, Small = 2, Nothing = 3;

    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    // The next level needs 250 experience and 2 money for each point that is given.
    [Theory]
    [InlineData(1, 3, 600, true)]
    [InlineData(1, 3, 599, false)]
    [InlineData(1, 2, 2000, true)] // the large one must be used
    [InlineData(1, 2, 1999, false)]
    [InlineData(0, 2, 9999, false)]
    [InlineData(0, 50_000_000, 600, true)] // more than a number of 32 bits holds
    public void A_king_can_be_trained_when_the_player_can_pay_for_what_the_level_needs(uint large, uint small, uint money, bool canTrain)
    {
        // Two small items give 200 experience, too little for 250, so the large one goes in and
        // costs 1000 * 2 = 2000 money. Three small ones give 300 and cost 600.
        Load(Row<CommonValueMaster>(new { Id = (uint)CommonValueType.KingTrainingCost, Value = "2" }),
            Row<KingLevelMaster>(new { Level = 1, NeedGrade = 1 }), Row<KingLevelMaster>(new { Level = 2, NeedExp = 250, NeedGrade = 1 }),
            Exp(Large, 1000), Exp(Small, 100), Exp(Nothing, 0));
        var items = new Stored().Items;
        // The nine items worth no experience are there in each case and must not change the
        // answer.
        foreach (var (id, number) in ((uint, uint)[])[(Large, large), (Small, small), (Nothing, 9),
            ((uint)ItemId.Money, money)]) items.Update(new() { ItemMasterId = id, Number = number });
        Assert.Equal(canTrain, UserKingBadgeUseCaseFactory.Create()
            .CanLevelOrGradeUp(new() { KingMasterId = 1, Grade = 1, LevelAndExp = new() { Level = 1 } }));

        static ItemMaster Exp(uint id, uint exp) => Row<ItemMaster>(new { Id = id, ItemType = ItemType.KingExp, Value1 = exp });
    }

    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserItemRepository Items = null!;
    }
}

/*
 * Checks which recovery offer the use case picks from the offers of a category, the stored use
 * counts and the items held. Each test loads the offers, writes the player's side into the
 * repositories through Stored, and then asks for a category.
 */
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.Recovery;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class RecoveryTests : IDisposable
{
    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    // Offers in the order of their ids, the best first: free once, free three times, for a bottle once, for crystals.
    [Theory]
    [InlineData(0, 1, true, 1, 1, 4)]
    [InlineData(1, 1, true, 2, 2, 4)]
    [InlineData(1, 3, true, 3, 5, 1)]
    [InlineData(1, 3, false, 4, 0, 0)]
    public void The_best_offer_that_the_player_can_take_is_made(uint freeUsed, uint alsoFreeUsed, bool hasBottle, uint offered, uint used, uint limit)
    {
        Load(Offer(1, CostType.Free, 1), Offer(2, CostType.Free, 3), Offer(3, CostType.Item, 1), Offer(4, CostType.FreeDia, 0));
        var stored = new Stored();
        // The offers are loaded but no counts have been stored yet, and until then no offer is
        // made.
        Assert.Null(RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Stamina));
        stored.Counts.Update(new() { [1] = freeUsed, [2] = alsoFreeUsed, [3] = 5 });
        stored.Items.Update(new() { ItemMasterId = 50, Number = hasBottle ? 1u : 0 });
        var info = RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Stamina)!;
        // For a free offer the count and limit are sums over both free ones: 0 + 1 used of 1 + 3
        // gives 1 of 4. The bottle shows its own 5 of 1 and is still offered, so its limit does
        // not bar it.
        Assert.Equal((offered, used, limit), (info.Id, info.RecoveryCount, info.TimesLimit));
        Assert.Null(RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Continue));

        // Priority falls as the id rises, so id 1 has 9 and comes first.
        static RecoveryMaster Offer(uint id, CostType cost, uint limit) =>
            Row<RecoveryMaster>(new
            {
                Id = id, Category = RecoveryCategory.Stamina, CostType = cost, TimesLimit = limit, Priority = 10 - id, ConsumeItemId = 50,
            });
    }

    [Fact]
    public void When_all_offers_are_used_up_the_last_one_is_named()
    {
        Load(new[] { 1u, 2u, 3u }.Select(static id =>
            Row<RecoveryMaster>(new { Id = id, Category = RecoveryCategory.Stamina, CostType = CostType.Free, TimesLimit = 1, Priority = 10 - id })));
        new Stored().Counts.Update(new() { [1] = 1, [2] = 1, [3] = 1 });
        // All three are spent; the lowest priority, 7, belongs to id 3.
        Assert.Equal(3u, RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Stamina)!.Id);
    }

    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IRecoveryCountRepository Counts = null!;
        [Repository] public readonly IUserItemRepository Items = null!;
    }
}

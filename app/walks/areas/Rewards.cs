using Kelm.UseCase.Reward;
using MockServer.Local;
using MockServer.Logic;
using Walking;

namespace App;

static class Rewards
{
    /// <summary><c>give Item 10003 50000</c>: kind, id and number. One is given when no number stands there.</summary>
    [WalkCommand("give")]
    static Task GiveAsync(WalkLine line)
    {
        RewardResultGroup granted;
        using (Preferences.Hold()) granted = MockDungeonCache.Clone(Grant.Of([Read(line)]))!;
        granted.IsExistsPresentAdd = false; // nobody is there yet to read that something went to the present box
        return RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(granted);
    }

    public static RewardData Read(WalkLine line)
    {
        var type = line.Enum<RewardType>(0);
        var hasId = type is not (RewardType.FreeDia or RewardType.PaymentDia or RewardType.Stamina);
        return new()
        {
            RewardType = type,
            RewardId = hasId ? line.Whole(1) : 0,
            RewardNum = line.Words.Count > (hasId ? 2 : 1) ? line.Whole(hasId ? 2 : 1) : 1,
        };
    }
}

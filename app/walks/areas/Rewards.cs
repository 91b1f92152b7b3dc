using Kelm.UseCase.Reward;
using MockServer.Database;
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

    /// <summary><c>owns FreeDia 550</c> · <c>owns Item 10003 50000</c>: so much lies with the server, as it comes.</summary>
    [WalkCommand("owns")]
    static Task ExpectOwned(WalkLine line)
    {
        var wanted = Read(line);
        return Expectation.Until(() => CountOf(wanted) == wanted.RewardNum, $"{line.Text} (now {CountOf(wanted)})");
    }

    static uint CountOf(RewardData wanted) => wanted.RewardType switch
    {
        RewardType.FreeDia => MockLogicUserStatus.GetUserCurrency().FreeCurrency,
        RewardType.PaymentDia => MockLogicUserStatus.GetUserCurrency().PaymentCurrency,
        RewardType.Stamina => MockLogicUserStatus.Get().Stamina.Current,
        RewardType.Item => MockDatabaseUserItem.Instance.FindByKey(wanted.RewardId)?.Number ?? 0,
        _ => throw new NotSupportedException($"{wanted.RewardType} is not counted."),
    };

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

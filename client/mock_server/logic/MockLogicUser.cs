/*
 * Gives access to the player's data and status rows and changes his currency, his forced stories
 * and his tutorial progress. Both Row properties throw until a login has made the rows. The
 * methods change the status through Row and then pass Row to Update, so they need it to give the
 * same object each time in between.
 */
using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Logic;

public static class MockLogicUserData
{
    public static MockDataUserData Row => MockDatabaseUserData.Instance.Row() ?? throw new InvalidOperationException("No player has logged in.");

    public static UserData Get() => UserDataConverter.Convert(Row, MockLogicTutorial.GetProgress());
}

public static class MockLogicUserStatus
{
    public static MockDataUserStatus Row => MockDatabaseUserStatus.Instance.Row() ?? throw new InvalidOperationException("No player has logged in.");

    public static UserStatus Get()
    {
        // Stamina is worked out from the clock on demand, so this must precede the conversion, or
        // the client would get an old value.
        MockLogicStamina.ComeBack(Row);
        return UserStatusConverter.Convert(Row);
    }

    public static UserCurrency GetUserCurrency() => UserStatusConverter.ConvertUserCurrency(Row);

    public static void AddCurrency(bool isFree, uint addNum)
    {
        if (isFree) Row.FreeCurrency = Row.FreeCurrency.Plus(addNum);
        else Row.PaymentCurrency = Row.PaymentCurrency.Plus(addNum);
        MockDatabaseUserStatus.Instance.Update(Row);
    }

    /// <summary>What costs free currency takes paid currency too when the free one doesn't suffice.</summary>
    public static void Pay(CostType costType, uint cost)
    {
        // With 300 free and a cost of 500 in free currency, 300 are taken here and 200 from the
        // paid one. A price in paid currency leaves the free one alone.
        var free = costType == CostType.FreeDia ? Math.Min(Row.FreeCurrency, cost) : 0;
        var paid = costType is CostType.FreeDia or CostType.PaymentDia ? cost - free : 0;
        // Checked before either amount is lowered, so a refusal changes nothing and the unsigned
        // subtraction can't wrap.
        if (Row.PaymentCurrency < paid) throw Refusal.Because(Refusal.NotEnoughCurrency);
        Row.FreeCurrency -= free;
        Row.PaymentCurrency -= paid;
        MockDatabaseUserStatus.Instance.Update(Row);
    }

    /// <summary>The story plays by itself until it has been read.</summary>
    public static void AddForcePlayScenario(uint scenarioId)
    {
        // Keeps each id in the list once, however often a login asks for it.
        if (Row.ForcePlayScenarioIds.Contains(scenarioId)) return;
        Row.ForcePlayScenarioIds = [.. Row.ForcePlayScenarioIds, scenarioId];
        MockDatabaseUserStatus.Instance.Update(Row);
    }

    public static void RemoveForcePlayScenario(uint scenarioId)
    {
        if (!Row.ForcePlayScenarioIds.Contains(scenarioId)) return;
        Row.ForcePlayScenarioIds = [.. Row.ForcePlayScenarioIds.Where(id => id != scenarioId)];
        MockDatabaseUserStatus.Instance.Update(Row);
    }
}

public static class MockLogicTutorial
{
    public static uint GetProgress() => MockLogicUserStatus.Row.TutorialProgress;

    public static void UpdateProgress(uint progress)
    {
        MockLogicUserStatus.Row.TutorialProgress = progress;
        MockDatabaseUserStatus.Instance.Update(MockLogicUserStatus.Row);
    }
}

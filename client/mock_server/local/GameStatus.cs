namespace MockServer.Local;

/// <summary>What every answer tells besides: the numbers on the badges, and missions that have got on.</summary>
static class GameStatus
{
    /// <summary>What the player receives with these answers the client takes off the badge by itself.</summary>
    static readonly Dictionary<Type, NotificationType> s_countedByClient = new()
    {
        [typeof(Api.Present.Result.Response)] = NotificationType.Present,
        [typeof(Api.MissionPass.Reward.Receipt.Response)] = NotificationType.MissionPass,
    };

    public static UserGameStatus TakeFor(Type response)
    {
        if (MasterDatabase.Current == null) return new();
        var notifications = CountNotifications();
        if (s_countedByClient.TryGetValue(response, out var counted)) notifications.Remove(counted);
        return new() { MissionUpdates = Missions.TakeUpdates(), Notifications = notifications, IsExistsLoginBonus = LoginBonuses.Waiting.Any() };
    }

    static Dictionary<NotificationType, int> CountNotifications() => new()
    {
        [NotificationType.Present] = Presents.Waiting.Count(),
        [NotificationType.EventTrade] = EventMaster.Table.All.Where(static ofEvent => ofEvent.IsPlayTerm())
            .Sum(static ofEvent => EventTrades.GetArray(ofEvent.Id).Count(static trade => trade.CanTrade)),
        [NotificationType.MissionPass] = SeasonPass.Current is { } pass
            ? pass.Receivable(CountKind.ReceivedPassNormal).Concat(pass.Receivable(CountKind.ReceivedPassPremium)).Count() : 0,
        [NotificationType.Shop] = SaleTable.Current.Products.Count(static product => product is { IsFree: true, IsSoldOut: false }),
    };
}

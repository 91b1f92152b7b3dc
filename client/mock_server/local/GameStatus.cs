namespace MockServer.Local;

/// <summary>What every answer tells besides: the numbers on the badges, and missions that have got on.</summary>
static class GameStatus
{
    public static UserGameStatus Take() => MasterDatabase.Current == null ? new() : new()
    {
        MissionUpdates = Missions.TakeUpdates(),
        Notifications = new()
        {
            [NotificationType.Present] = Presents.Waiting.Count(),
            [NotificationType.EventTrade] = EventMaster.Table.All.Where(static ofEvent => ofEvent.IsPlayTerm()).Sum(static ofEvent => EventTrades.GetArray(ofEvent.Id).Count(static trade => trade.CanTrade)),
            [NotificationType.MissionPass] = SeasonPass.Current is { } pass ? pass.Receivable(CountKind.ReceivedPassNormal).Concat(pass.Receivable(CountKind.ReceivedPassPremium)).Count() : 0,
            [NotificationType.Shop] = Products.All.Count(static product => product.IsFree && product.Remain != 0),
        },
    };
}

namespace Kelm.UseCase.AppealProduction;

public enum AppealProductionOpeningType
{
    NewCard = 0,
    PickupGacha = 1,
    EventRankingReward = 2,
}

/// <summary>A short show of some cards that the player has not seen yet.</summary>
public sealed class AppealProductionModel(
    AppealProductionOpeningType openingType, IEnumerable<(CardMaster Card, KingActionIndex ActionIndex, bool WithMovie)> cards,
    string actionOnEnd, Action onPlayed)
{
    public AppealProductionOpeningType OpeningType { get; } = openingType;
    public (CardMaster Card, KingActionIndex ActionIndex, bool WithMovie)[] Cards { get; } = [.. cards];

    /// <summary>The inner link to follow when it is over; empty for none.</summary>
    public string ActionOnEnd { get; } = actionOnEnd;

    /// <summary>It won't be offered again.</summary>
    public void OnPlayed() => onPlayed();
}

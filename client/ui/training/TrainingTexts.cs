namespace Kelm.UIParts.Training;

/// <summary>The words of a screen on which something grows. Each screen has its own in the master data.</summary>
public sealed class TrainingTexts
{
    public required MasterString ItemName { get; init; }
    public required MasterString SelectCount { get; init; }
    public required MasterString HavingCount { get; init; }
    public required MasterString NeedEnough { get; init; }
    public required MasterString NeedLack { get; init; }
    public required MasterString EnoughMoney { get; init; }
    public required MasterString NotEnoughMoney { get; init; }
    public required MasterString EnoughMoneyWithCampaign { get; init; }
    public required MasterString UserMoney { get; init; }

    /// <summary>A grade can raise the limit.</summary>
    public required MasterString LevelMax { get; init; }

    /// <summary>Nothing can.</summary>
    public required MasterString LevelAndGradeMax { get; init; }
    public required MasterString GradeMax { get; init; }
    public required MasterString CurrentGrade { get; init; }
    public required MasterString NextGrade { get; init; }
    public required MasterString ResultBefore { get; init; }
    public required MasterString ResultAfter { get; init; }

    /// <summary>A grade has opened a place for a card or a trait.</summary>
    public required MasterString PlaceReleased { get; init; }

    public string GetPrice(uint money, bool isEnough, bool hasCampaign) =>
        (!isEnough ? NotEnoughMoney : hasCampaign ? EnoughMoneyWithCampaign : EnoughMoney).Format(money);
}

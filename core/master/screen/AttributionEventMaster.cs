#nullable disable

/// <summary>The name under which a step of the player is reported.</summary>
[Master]
public sealed partial class AttributionEventMaster(uint Id, AttributionEventType AttributionEventType, string Parameter,
    string AttributionEventId);

public enum AttributionEventType
{
    None = 0,
    TermsOfService = 1,
    PlayerGenderSelect = 2,
    PlayerInformationInput = 3,
    GetFirstSSR = 4,
    TutorialBattleClear = 5,
    TutorialGachaExecute = 6,
    TutorialComplete = 7,
    StageClear = 8,
    Purchase = 9,
    FirstPurchase = 10,
}

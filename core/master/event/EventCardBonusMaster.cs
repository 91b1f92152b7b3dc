#nullable disable

/// <summary>A card that brings more of a resource: per cent, by the roots opened on its ability board.</summary>
[Master("EventId", "CardId")]
public sealed partial class EventCardBonusMaster(uint EventId, uint CardId, uint EventResourceId, uint __Unused1, uint __Unused2,
    uint Order, uint[] MainBonusRates, uint[] SubBonusRates);

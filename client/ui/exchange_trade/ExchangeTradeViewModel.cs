namespace Kelm.UIParts.ExchangeTradeInfo;

/// <summary>How many the player has of each thing that a group of trades is paid with.</summary>
public sealed class ExchangeTradeViewModel;

#nullable disable

/// <summary>A few words over a footer button. Of several the one with the highest id counts.</summary>
[Master]
public sealed partial class FooterBalloonMaster(uint BalloonId, uint FooterType, string BalloonText, DateTime StartAt, DateTime EndAt);

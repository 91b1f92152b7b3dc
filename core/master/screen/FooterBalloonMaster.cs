#nullable disable

[Master]
public sealed partial class FooterBalloonMaster(uint BalloonId, uint FooterType, string BalloonText, DateTime StartAt, DateTime EndAt);

namespace Tests.Data;

public class MessagePackLogFormatterTests
{
    [Fact]
    public void ARecordIsShownWithItsKeys()
    {
        var status = new UserGameStatus { MissionUpdates = [], Notifications = new() { [NotificationType.Shop] = 3 } };
        Assert.True(MessagePackLogFormatter.TryFormat(status, out var text));
        Assert.Equal("""
            {
              MissionUpdates: [
              ]
              IsExistsLoginBonus: False
              Notifications: {
                Shop: 3
              }
            }
            """.ReplaceLineEndings("\n"), text);
    }
}

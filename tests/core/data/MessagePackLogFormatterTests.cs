/*
 * Compares the whole text of a record that holds an empty array and a map with an enum key, which
 * pins down names, indentation and line feeds together.
 */
namespace Tests.Data;

public class MessagePackLogFormatterTests
{
    [Fact]
    public void A_record_is_shown_with_its_keys()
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

namespace Kelm.Notification;

/// <summary>What a notification says, and the channel by which the player can silence its kind.</summary>
public sealed class LocalNotificationObject
{
    public string Kind { get; set; } = "";
    public string OptionName { get; set; } = "";
    public string Title { get; set; } = "";
    public string Message { get; set; } = "";
    public string ChannelName { get; set; } = "";
    public string ChannelDescription { get; set; } = "";
    public string SmallIcon { get; set; } = "";
    public string LargeIcon { get; set; } = "";

    public string Id => Kind;
    public int IntId => (int)Enum.Parse<LocalNotificationKind>(Kind);
}

/// <summary>One for each <see cref="LocalNotificationKind"/>, in their order.</summary>
public sealed class LocalNotificationObjects : DataAsset
{
    public LocalNotificationObject[] Notifications { get; set; } = [];
}

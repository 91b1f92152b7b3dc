using Kelm.Core.Property;
using Kelm.UIParts.Popup;

/// <summary>
/// Hands a message to a service where the player's friends are: opens its page for new messages, or leaves the message in the
/// clipboard where none is set. A picture can only be handed on by phones.
/// </summary>
[MasterStringHolder]
public static class SocialConnector
{
    public static readonly MasterString Copied = "招待の文章をコピーしました。\n友達へのメッセージに、はりつけてください。";

    public enum ServiceType
    {
        Twitter = 0,
        Facebook = 1,
        Line = 2,
    }

    /// <param name="url">A link to add; none when empty.</param>
    public static Task PostMessage(ServiceType type, string text = "", string url = "", string textureUrl = "")
    {
        var page = type switch
        {
            ServiceType.Twitter => BuildSettings.TwitterShareUrl,
            ServiceType.Line => BuildSettings.LineShareUrl,
            _ => "",
        };
        if (url.Length > 0) text += " - " + url;
        if (page.Length > 0 && Device.Open($"{page}?text={Uri.EscapeDataString(text)}")) return Task.CompletedTask;
        Device.CopyText(text);
        return CommonPopup.ShowNoticeAsync(Copied);
    }
}

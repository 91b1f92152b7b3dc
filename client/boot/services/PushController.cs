using Kelm.Core.Property;

namespace Kelm.Scene.Boot;

public static class PushController
{
    const string PermissionAskedKey = "NotificationPermissionPopupDisplayed";

    /// <summary>Ends when the player has answered whether he wants notifications. He is asked once.</summary>
    public static async Task InitializeAsync()
    {
        if (OutsideServices.Push is not { } push) return;
        push.Start(BuildSettings.PushApplicationId);
        push.OpensLinksInGame = false;
        if (!push.NeedsPermission || Preferences.Has(PermissionAskedKey)) return;
        Preferences.Set(PermissionAskedKey, 1);
        Preferences.Flush();
        await push.AskForPermissionAsync();
    }
}

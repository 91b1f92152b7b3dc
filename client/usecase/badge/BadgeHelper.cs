/*
 * Carries what the server's answers say about waiting things into the badge model. UpdateBadge
 * passes on the notification counts, and for the home screen also the gachas that IsOpenGacha lets
 * through.
 */
using Kelm.Core.Utils;
using Kelm.Network;
using Kelm.UseCase.Item;
using Kelm.UseCase.UserData;

namespace Kelm.UseCase.Badge;

public static class BadgeHelper
{
    /// <summary>Every answer of the server counts what waits; that for the home screen also lists the gachas.</summary>
    public static void UpdateBadge(Response response)
    {
        var model = BadgeUseCaseFactory.Create().BadgeModel;
        model.InternalUpdateNotifications(response.CommonResponse?.CommonGameStatus?.Notifications);
        if (response is Api.Mypage.Response mypage) model.InternalUpdateEnableGachaBadge([.. (mypage.GachaList ?? []).Where(IsOpenGacha)]);
    }

    static bool IsOpenGacha(uint id)
    {
        var gacha = GachaMaster.Get(id);
        if (gacha.Group.GachaType == GachaType.Tutorial) return false;
        // Counted from the creation of the account: with a limit of 48, an account made on Monday
        // at 10:00 sees it until Wednesday at 10:00. Time alone decides here.
        if (gacha.HoursLimit != 0)
        {
            var created = TimeUtility.FromUnixTimeToLocalTime(UserDataUseCaseFactory.Create().Get().CreateUserAt);
            return TimeUtility.IsNowBetween(gacha.StartAt, created.AddHours(gacha.HoursLimit));
        }
        // Only a gacha paid with items and flagged so depends on whether the player has one of its
        // cost items.
        if (gacha.CostType != CostType.Item || gacha.ShowOnlyEnoughItem == 0) return true;
        return gacha.GachaCostItemIds.Any(UserItemUseCaseFactory.Create().HasItem);
    }
}

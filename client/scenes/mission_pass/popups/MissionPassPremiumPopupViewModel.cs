/*
 * Decides which offers of the pass the popup shows and which of them can be bought, all within the
 * constructor. The list reflects the player's status at that moment and does not follow later
 * changes. Response starts as null and is filled by the popup after a purchase.
 */
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.MissionPassPremiumPopup;

public sealed class MissionPassPremiumPopupViewModel
{
    const int MostProducts = 2;

    /// <param name="point">What the player has in this pass.</param>
    public MissionPassPremiumPopupViewModel(uint missionPassId, uint point)
    {
        MissionPassId = missionPassId;
        var master = MissionPassMaster.Get(missionPassId);
        var status = UserStatus.MissionPassStatus.Value;
        // An offer stays if it starts from the player's grade (can be bought) or leads to it
        // (already bought). At PremiumPlus every offer stays and none can be bought. The price
        // check concerns only what can be bought, so owned grades remain whatever the points.
        // Sorting comes before Take, which therefore keeps the two cheapest.
        PurchasePremiumDataList =
        [
            .. MissionPassStatusShopMaster.Table.All
                .Where(offer => status == MissionPassStatus.PremiumPlus || offer.RequiredMissionPassStatus == status || offer.RewardMissionPassStatus == status)
                .Select(offer => new MissionPassPremiumPopupListItemViewModel(
                    offer, master, status != MissionPassStatus.PremiumPlus && offer.RequiredMissionPassStatus == status))
                .Where(item => !item.CanPurchase || item.ShopMaster.IsWorthItsPrice(point))
                .OrderBy(static item => item.ShopMaster.NeedCurrency).Take(MostProducts),
        ];
    }

    public uint MissionPassId { get; }

    /// <summary>What the player can buy, and what he has bought.</summary>
    public MissionPassPremiumPopupListItemViewModel[] PurchasePremiumDataList { get; }
    /// <summary>
    /// Property initialisers run before the constructor's body, which already reads the status from
    /// here.
    /// </summary>
    public ReactiveUserStatusModel UserStatus { get; } = UserStatusUseCaseFactory.Create().Get();

    /// <summary>The server's answer to the purchase.</summary>
    public Api.MissionPass.Status.Purchase.Response? Response { get; set; }
}

public sealed record MissionPassPremiumPopupListItemViewModel(MissionPassStatusShopMaster ShopMaster, MissionPassMaster Master, bool CanPurchase);

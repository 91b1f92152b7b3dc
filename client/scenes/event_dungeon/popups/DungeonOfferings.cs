using Kelm.DataModel.Dungeon;
using Kelm.Popup.DungeonDisableCharaListPopup;
using Kelm.Popup.DungeonDisableCharaRecoverPopup;
using Kelm.Popup.DungeonEventRecoveredPopup;
using Kelm.UseCase.Event;

namespace Kelm.Scene.DungeonEvent;

/// <summary>Kings who refuse to fight get something, one after the other, until the player has had enough of it.</summary>
public static class DungeonOfferings
{
    public static async Task ShowAsync(DungeonDataModel dungeon)
    {
        while (await DungeonDisableCharaListPopup.ShowAsync(dungeon) is { } king)
        {
            if (await DungeonDisableCharaRecoverPopup.ShowAsync(king) is not { } offering) continue;
            var items = new ConsumeItem { ItemMasterId = offering.ItemId, Number = offering.NeedCount };
            await DungeonEventUseCaseFactory.Create(dungeon).RecoverTensionAsync(king.Id, items);
            await DungeonEventRecoveredPopup.ShowAsync(new(king));
        }
    }
}

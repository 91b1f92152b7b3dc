using Kelm.Core.AssetLoader;
using Kelm.DataModel;

namespace Kelm.UIParts.Card;

/// <summary>How much more of an event's points a card brings. Seen only on cards that do.</summary>
public sealed class EventCardBonusView : Component
{
    readonly Image _icon = null!;
    readonly RichLabel _rateText = null!;

    public void UpdateView(uint eventId, CardMaster? card, bool isMain)
    {
        var bonus = EventCardBonusMaster.GetOrDefault((eventId, card?.Id ?? 0));
        Object.IsOn = bonus != null;
        if (bonus == null) return;
        _icon.AssetLoadAndSetSprite(EventResourceMaster.Get(bonus.EventResourceId).SpriteAssetPath);
        _rateText.Text = UserCardDataModel.GetEventBonusValue(card, eventId, isMain).ToString();
    }
}

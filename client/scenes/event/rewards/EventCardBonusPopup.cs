/*
 * Lists the cards that give a bonus to an event's points, with their rates. EventCardBonusPopup
 * sorts the masters, turns each into an item view model through CreateAsync and hands the list to
 * the grid once they are all ready. Each item view then fills its cells from the two rate arrays
 * of its master, one cell for each index.
 */
using Kelm.Core.AssetLoader;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.EventCardBonus;

[MasterStringHolder]
public static class EventCardBonusPopupStrings
{
    public static readonly MasterString Title = "ボーナス肖像画";
    public static readonly MasterString MainRate = "{0}%";
    public static readonly MasterString SubRate = "{0}%";
}

/// <summary>The cards that bring more of an event's points, and how much more with each root of their boards.</summary>
public sealed class EventCardBonusPopup : DefaultPopupContentBase<EventCardBonusPopup, IEnumerable<EventCardBonusMaster>>
{
    readonly EventCardBonusListView _listView = null!;

    public override async Task InitializeAsync(IEnumerable<EventCardBonusMaster> masters)
    {
        PopupFrame.SetTitle(EventCardBonusPopupStrings.Title);
        _listView.Initialize(default);
        // The icons load side by side, and Task.WhenAll returns its results in the order of its
        // input, so the sort by Order holds whichever icon comes first. Nothing is listed until
        // the last one is loaded.
        _listView.SetList(await Task.WhenAll(masters.OrderBy(static bonus => bonus.Order).Select(EventCardBonusListItemViewModel.CreateAsync)));
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class EventCardBonusListItemViewModel
{
    public required EventCardBonusMaster Master { get; init; }
    public required CardViewModel CardViewModel { get; init; }
    public Sprite? Icon { get; private set; }
    public uint[] MainBonusRateArray => Master.MainBonusRates;
    public uint[] SubBonusRateArray => Master.SubBonusRates;

    /// <summary>
    /// An item is handed out only with its icon already loaded, so UpdateData can set the sprite
    /// without waiting.
    /// </summary>
    public static async Task<EventCardBonusListItemViewModel> CreateAsync(EventCardBonusMaster master) => new()
    {
        Master = master,
        CardViewModel = new(CardMaster.Get(master.CardId), OpenPanelType.All),
        Icon = await EventResourceMaster.Get(master.EventResourceId).SpriteAssetPath.LoadAsync(),
    };
}

public sealed class EventCardBonusListView : VerticalGridListManager<EventCardBonusListItemView, EventCardBonusListItemViewModel>;

public sealed class EventCardBonusListItemView : ListItemViewAnimation<EventCardBonusListItemViewModel>
{
    readonly CardView _cardView = null!;
    readonly Image _icon = null!;

    /// <summary>The first is for a card without an open root.</summary>
    readonly EventCardBonusListItemCellView[] _cells = [];

    public override void UpdateData(EventCardBonusListItemViewModel data)
    {
        _cardView.UpdateView(data.CardViewModel);
        _icon.Sprite = data.Icon;
        for (var i = 0; i < _cells.Length; i++)
        {
            // The main rates decide how many cells show. With three main rates and two sub rates,
            // three cells are on and the third gets a sub rate of 0.
            _cells[i].Object.IsOn = i < data.MainBonusRateArray.Length;
            if (i < data.MainBonusRateArray.Length) _cells[i].UpdateView(data.MainBonusRateArray[i], data.SubBonusRateArray.ElementAtOrDefault(i));
        }
    }
}

public sealed class EventCardBonusListItemCellView : Component
{
    readonly RichLabel _mainRate = null!, _subRate = null!;

    public void UpdateView(uint mainRate, uint subRate)
    {
        _mainRate.Text = EventCardBonusPopupStrings.MainRate.Format(mainRate);
        _subRate.Text = EventCardBonusPopupStrings.SubRate.Format(subRate);
    }
}

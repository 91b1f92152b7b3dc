/*
 * Lists the rewards of an event by the points they need and shows how many points the player has
 * and how many are missing for the next. EventRewardListPopupViewModel sorts the reward rows by
 * needed points, and both it and EventRewardListPopupListViewModel search them from the front, so
 * that order must hold. The list view model marks each reward as received or not and works out
 * where the list starts. The popup fills the head of the view itself and leaves the rows to
 * EventRewardListPopupListView.
 */
using Kelm.Core.AssetLoader;
using Kelm.UIParts.Card;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.EventRewardListPopup;

[MasterStringHolder]
public static class EventRewardListPopupStrings
{
    public static readonly MasterString PopupTitle = "報酬一覧";
    public static readonly MasterString RemainRewardPoint = "あと{0:#,##0}pt";
    public static readonly MasterString NeedPointText = "{0:#,##0}pt";
    public static readonly MasterString TotalRewardPointText = "{0:#,##0}";
}

/// <summary>What the points of an event bring, and how far the player is.</summary>
public sealed class EventRewardListPopup : DefaultPopupContentBase<EventRewardListPopup, EventRewardListPopupViewModel>
{
    readonly CardImageView _cardImageView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly RichLabel _rewardPtNameText = null!, _totalRewardPtText = null!, _remainRewardPtText = null!;
    readonly SceneObject _remainView = null!, _cardViewParent = null!, _itemViewParent = null!;
    readonly EventRewardListPopupListView _rewardListView = null!;
    readonly Image _featureItemImage = null!;

    public override async Task InitializeAsync(EventRewardListPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(EventRewardListPopupStrings.PopupTitle);
        var card = viewModel.CardMaster;
        // The card part and the item part exclude each other. Without a card the event's feature
        // picture is loaded instead.
        _cardViewParent.IsOn = card != null;
        _itemViewParent.IsOn = card == null;
        if (card != null)
        {
            _cardImageView.UpdateView(card, CardImageMode.Default);
            _attributeIconView.UpdateView(card.Attribute);
        }
        else await _featureItemImage.AssetLoadAndSetSpriteAsync(viewModel.FeatureItemImagePath);
        _rewardPtNameText.Text = viewModel.RewardPointEventResourceMaster?.Name ?? "";
        _totalRewardPtText.Text = EventRewardListPopupStrings.TotalRewardPointText.Format(viewModel.TotalRewardPt);
        _rewardListView.Show(new(viewModel.EventRewardMasters, viewModel.TotalRewardPt));
        await AddButtonAsync(PopupButtonData.Close);
        // 0 means that no reward is left to reach, and then the whole part with the missing points
        // is hidden.
        _remainView.IsOn = viewModel.RemainRewardPt != 0;
        _remainRewardPtText.Text = EventRewardListPopupStrings.RemainRewardPoint.Format(viewModel.RemainRewardPt);
    }
}

public sealed class EventRewardListPopupViewModel(uint eventId, ulong totalRewardPt)
{
    readonly EventMaster _eventMaster = EventMaster.Get(eventId);

    public EventResourceMaster? RewardPointEventResourceMaster => _eventMaster.GetOrDefaultRewardPointEventResource();

    /// <summary>The fewest points first.</summary>
    public EventRewardMaster[] EventRewardMasters { get; } =
        [.. EventRewardMaster.Table.FindByEventId(eventId).OrderBy(static reward => reward.NeedResourceNum)];
    public ulong TotalRewardPt => totalRewardPt;
    /// <summary>
    /// Strictly more than the total, so a reward whose points are reached exactly is not the next
    /// one. RemainRewardPt can narrow the total to uint because it is then smaller than the needed
    /// number: 300 needed and 120 held leave 180.
    /// </summary>
    public EventRewardMaster? NextRewardMaster => Array.Find(EventRewardMasters, reward => reward.NeedResourceNum > totalRewardPt);

    /// <summary>Until the next reward; 0 when there is none.</summary>
    public uint RemainRewardPt => NextRewardMaster is { } next ? next.NeedResourceNum - (uint)totalRewardPt : 0;
    public AssetPath<Sprite> FeatureItemImagePath => _eventMaster.RewardFeatureAssetPath;

    /// <summary>Null when the featured reward is no card.</summary>
    public CardMaster? CardMaster =>
        Array.Find(EventRewardMasters, static reward => reward.FeaturedFlag == 1) is { } featured ? CardMaster.GetOrDefault(featured.RewardId) : null;
}

public sealed class EventRewardListPopupListView
    : VerticalGridListManager<EventRewardListPopupListItemView, EventRewardListPopupListItemViewModel, EventRewardListPopupListViewModel>
{
    public void Show(EventRewardListPopupListViewModel viewModel)
    {
        Initialize(viewModel);
        // With needs of 100, 200 and 300 and a total of 250, the first reward not reached is index
        // 2, so the list opens at index 1. NextIndex is -1 for a player with no reward or with all
        // of them, and the list then opens at the top.
        SetList(viewModel.DataList, Math.Max(viewModel.NextIndex, 0));
    }
}

public sealed class EventRewardListPopupListViewModel(EventRewardMaster[] masters, ulong totalRewardPt)
{
    /// <summary>
    /// Reaching the needed points exactly counts as received, in line with the strict comparison in
    /// NextIndex.
    /// </summary>
    public EventRewardListPopupListItemViewModel[] DataList { get; } =
        Array.ConvertAll(masters, reward => new EventRewardListPopupListItemViewModel(reward, totalRewardPt >= reward.NeedResourceNum));

    /// <summary>The reward that the player has got last; -1 when he has none or all.</summary>
    public int NextIndex { get; } = Math.Max(-1, Array.FindIndex(masters, reward => totalRewardPt < reward.NeedResourceNum) - 1);
}

public sealed class EventRewardListPopupListItemViewModel(EventRewardMaster rewardMaster, bool isGet)
{
    public EventRewardMaster RewardMaster => rewardMaster;
    public RewardData RewardData { get; } = rewardMaster.ToRewardData();
    /// <summary>
    /// The card is looked up only for card rewards. For other types it stays null, and the row
    /// falls back to the name from the reward data.
    /// </summary>
    public CardMaster? CardMaster { get; } = rewardMaster.RewardType == RewardType.Card ? CardMaster.Get(rewardMaster.RewardId) : null;
    public bool IsGet => isGet;
}

public sealed class EventRewardListPopupListItemView : ListItemViewAnimation<EventRewardListPopupListItemViewModel, EventRewardListPopupListViewModel>
{
    readonly RewardIconView _itemInfoView = null!;
    readonly RichLabel _rewardNameText = null!, _needPtText = null!;
    readonly SceneObject _get = null!;

    public override void UpdateData(EventRewardListPopupListItemViewModel data)
    {
        _itemInfoView.UpdateView(new RewardIconViewModel(data.RewardData, ShowExtraButtonView.None));
        _rewardNameText.Text = data.CardMaster?.CardAndKingNameIncludeRarity ?? data.RewardData.GetName();
        _needPtText.Text = EventRewardListPopupStrings.NeedPointText.Format(data.RewardMaster.NeedResourceNum);
        _get.IsOn = data.IsGet;
    }
}

/*
 * Shows a popup with the player's score and rank in an event and a list of what each band of ranks
 * receives. EventRankingRewardPopupViewModel reads the event and its reward rows from the master
 * tables, and the popup passes those rows to EventRankingRewardListViewModel. That cuts rank
 * ranges, which may overlap, into bands that do not, each with its own rewards.
 * EventRankingRewardListView then clones one row per band from a template row.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;

namespace Kelm.Popup.EventRankingReward;

[MasterStringHolder]
public static class EventRankingRewardPopupStrings
{
    public static readonly MasterString Title = "ランキング報酬一覧";
    public static readonly MasterString Point = "{0:#,##0}pt";
    public static readonly MasterString Rank = "{0:#,##0}位";
    public static readonly MasterString RankEmpty = "---位";
    public static readonly MasterString RankAggregating = "集計中";
    public static readonly MasterString RankBetween = "{0:#,##0}〜{1:#,##0}位";
    public static readonly MasterString RankLast = "{0:#,##0}位〜";
}

/// <summary>What each rank gets.</summary>
public sealed class EventRankingRewardPopup : DefaultPopupContentBase<EventRankingRewardPopup, EventRankingRewardPopupViewModel>
{
    readonly Image _charaImage = null!, _itemImage = null!, _pointImage = null!;
    readonly RichLabel _pointText = null!, _rankText = null!;
    readonly EventRankingRewardListView _rewardListView = null!;

    public override async Task InitializeAsync(EventRankingRewardPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(EventRankingRewardPopupStrings.Title);
        _pointText.Text = EventRankingRewardPopupStrings.Point.Format(viewModel.Score);
        _rankText.Text = viewModel.GetRankText();
        _rewardListView.Initialize(new(viewModel.EventRankingRewardMasters));
        var card = viewModel.CardMaster;
        // Exactly one of the two pictures is on: the featured card, or the event's own ranking
        // picture when no card is found. Only the one that is on gets loaded.
        _charaImage.Object.IsOn = card != null;
        _itemImage.Object.IsOn = card == null;
        if (card != null) await _charaImage.AssetLoadAndSetSpriteAsync(new(AssetPathCard.GetImagePath(card, CardImageType.FullScreen, CardImageMode.Default)));
        else await _itemImage.AssetLoadAndSetSpriteAsync(viewModel.RankingRewardImagePath);
        await _pointImage.AssetLoadAndSetSpriteAsync(viewModel.PointResource);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class EventRankingRewardPopupViewModel(uint eventId, EventRankingInfo rankingInfo)
{
    readonly EventMaster _eventMaster = EventMaster.Get(eventId);

    public uint Score => rankingInfo.Score;

    /// <summary>0 is not ranked.</summary>
    public uint Rank => rankingInfo.Rank;
    /// <summary>
    /// True from the end of the play term until the ranking is confirmed.
    /// </summary>
    public bool IsAggregating => _eventMaster.IsFinishedPlayTerm() && !rankingInfo.IsRankingConfirmed;
    public EventRankingRewardMaster[] EventRankingRewardMasters { get; } =
        [.. EventRankingRewardMaster.Table.FindByEventId(eventId).OrderBy(static reward => reward.Order)];
    public AssetPath<Sprite> PointResource => _eventMaster.GetOrDefaultRewardPointEventResource()?.SpriteAssetPath ?? default;
    public AssetPath<Sprite> RankingRewardImagePath => _eventMaster.RewardRankingAssetPath;

    /// <summary>Null when the featured reward is no card.</summary>
    public CardMaster? CardMaster =>
        Array.Find(EventRankingRewardMasters, static reward => reward.FeaturedFlag == 1) is { } featured ? CardMaster.GetOrDefault(featured.RewardId) : null;

    public string GetRankText()
    {
        // Checked before the rank, so a rank that is known but not yet confirmed stays hidden
        // behind the text for counting.
        if (IsAggregating) return EventRankingRewardPopupStrings.RankAggregating;
        return Rank != 0 ? EventRankingRewardPopupStrings.Rank.Format(Rank) : (string)EventRankingRewardPopupStrings.RankEmpty;
    }
}

/// <summary>The bands of ranks that get the same. Rewards may overlap.</summary>
public sealed class EventRankingRewardListViewModel(EventRankingRewardMaster[] masters)
{
    public EventRankingRewardListItemViewModel[] ItemViewModels { get; } = [.. Split(masters)];

    /// <summary>A band ends where a reward ends or another begins. Ranks that get nothing are left out.</summary>
    static IEnumerable<EventRankingRewardListItemViewModel> Split(EventRankingRewardMaster[] masters)
    {
        // Each reward gives two starts: its top rank and the rank after its bottom. Rewards for
        // ranks 1–10 and 1–1 give 1, 11, 1 and 2, which become 1, 2, 11 and so the bands 1–1 and
        // 2–10.
        uint[] starts = [.. masters.SelectMany(static reward => (uint[])[reward.TopRank, reward.BottomRank + 1]).Distinct().Order()];
        // The last start only closes the band before it and opens none. Without rewards there are
        // no starts and no bands.
        for (var i = 0; i + 1 < starts.Length; i++)
        {
            var band = new EventRankingRewardListItemViewModel(starts[i], starts[i + 1] - 1);
            // No reward begins or ends inside a band, so each covers it whole or not at all. In
            // the example 1–1 gets both rewards and 2–10 only the first. A band's rewards keep the
            // order of the masters.
            foreach (var reward in masters)
                if (reward.TopRank <= band.TopRank && band.BottomRank <= reward.BottomRank) band.AddReward(reward);
            // A gap between rewards, such as 11–20 between 1–10 and 21–30, makes a band with
            // nothing in it.
            if (band.RewardInfoViewModels.Count > 0) yield return band;
        }
    }
}

public sealed class EventRankingRewardListItemViewModel(uint topRank, uint bottomRank)
{
    /// <summary>Who gets what this rank gets gets it however far behind he is.</summary>
    public const uint LastBottomRank = 999999;

    public uint TopRank => topRank;
    public uint BottomRank => bottomRank;
    public List<RewardInfoViewModel> RewardInfoViewModels { get; } = [];

    public void AddReward(EventRankingRewardMaster master) => RewardInfoViewModels.Add(new(master.ToRewardData(), forceShowOnlyNum: true));

    /// <summary>
    /// A band of one rank shows that rank alone, 501 to 1000 shows both ends, and a bottom of
    /// 999999 or more shows only the top with an open end.
    /// </summary>
    public string GetRankText() => topRank == bottomRank ? EventRankingRewardPopupStrings.Rank.Format(topRank)
        : bottomRank < LastBottomRank ? EventRankingRewardPopupStrings.RankBetween.Format(topRank, bottomRank)
        : EventRankingRewardPopupStrings.RankLast.Format(topRank);
}

public sealed class EventRankingRewardListView : Component
{
    readonly EventRankingRewardListItemView _viewBase = null!;
    readonly SceneObject _layout = null!;

    public void Initialize(EventRankingRewardListViewModel viewModel)
    {
        foreach (var band in viewModel.ItemViewModels)
        {
            var row = _viewBase.Clone(_layout.Transform);
            row.UpdateView(band);
            row.Object.IsOn = true;
        }
        // The template row serves only to be cloned and is gone after this, so Initialize can run
        // just once for a view.
        _viewBase.Object.Destroy();
    }
}

public sealed class EventRankingRewardListItemView : Component
{
    readonly RewardInfoView[] _rewardInfoViews = [];
    readonly RichLabel _rankText = null!;

    public void UpdateView(EventRankingRewardListItemViewModel viewModel)
    {
        _rankText.Text = viewModel.GetRankText();
        // Views beyond the band's rewards are switched off. The number of views in the row caps
        // how many rewards a band can show.
        for (var i = 0; i < _rewardInfoViews.Length; i++)
        {
            _rewardInfoViews[i].Object.IsOn = i < viewModel.RewardInfoViewModels.Count;
            if (i < viewModel.RewardInfoViewModels.Count) _rewardInfoViews[i].UpdateView(viewModel.RewardInfoViewModels[i]);
        }
    }
}

/*
 * Shows an event's ranking in three tabs. EventRankingPopup gives each tab's list its own
 * EventRankingPopupLIstViewModel, made from the same array of users. That model keeps the users
 * flagged for its tab, sorts them by rank and, in the player's own tab, cuts the list to a window
 * around him. EventRankingListView passes the rows and the start index to the scroll list, and
 * EventRankingListItemView draws each row. s_tabs, _tabContents and the button labels belong
 * together by index, so a new tab has to be added to all three at the same place.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup.EventRankingReward;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Kelm.UseCase.Login;
using Vintrel.List;
using RankingUserInfo = Api.Event.Ranking.List.RankingUserInfo;

namespace Kelm.Popup.EventRanking;

[MasterStringHolder]
public static class EventRankingStrings
{
    public static readonly MasterString Title = "ランキング";
    public static readonly MasterString CategoryNameMyself = "自分";
    public static readonly MasterString CategoryNameTop20 = "Top20";
    public static readonly MasterString CategoryNameBorder = "ボーダー";
    public static readonly MasterString RankNumText = "{0:#,##0}";
    public static readonly MasterString PointNumText = "{0:#,##0}";
}

/// <summary>Where the player stands in an event: among his neighbours, the best, and those at the borders of the rewards.</summary>
public sealed class EventRankingPopup : DefaultPopupContentBase<EventRankingPopup, EventRankingPopupViewModel>
{
    static readonly RankingTabFlags[] s_tabs = [RankingTabFlags.Mine, RankingTabFlags.Top20, RankingTabFlags.Border];

    readonly TabButtonListView _tabButtonListView = null!;

    /// <summary>One for each tab.</summary>
    readonly EventRankingListView[] _tabContents = [];
    readonly ButtonView _rewardListButton = null!;

    public override async Task InitializeAsync(EventRankingPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(EventRankingStrings.Title);
        // All lists are filled when the popup opens; a change of tab only switches them on and
        // off. With fewer contents than s_tabs this would throw.
        for (var i = 0; i < s_tabs.Length; i++) _tabContents[i].Show(new(viewModel.RankingUserInfos, viewModel.EventId, s_tabs[i]));
        _tabButtonListView.SetButtons([EventRankingStrings.CategoryNameMyself, EventRankingStrings.CategoryNameTop20, EventRankingStrings.CategoryNameBorder]);
        _tabButtonListView.TabIndex.Subscribe(tab =>
        {
            for (var i = 0; i < _tabContents.Length; i++) _tabContents[i].Object.IsOn = i == tab;
        }).RegisterTo(DestroyToken);
        // The click opens the reward popup with the same event and the player's own standing.
        _rewardListButton.OnClick().Subscribe(_ => EventRankingRewardPopup.ShowAsync(new(viewModel.EventId, viewModel.PlayerRankingInfo)))
            .RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class EventRankingPopupViewModel(uint eventId, EventRankingInfo playerRankingInfo, RankingUserInfo[] rankingUserInfos)
{
    public uint EventId => eventId;
    /// <summary>
    /// Not drawn in this popup, only handed on to the reward popup.
    /// </summary>
    public EventRankingInfo PlayerRankingInfo => playerRankingInfo;
    public RankingUserInfo[] RankingUserInfos => rankingUserInfos;
}

public sealed class EventRankingListView : VerticalGridListManager<EventRankingListItemView, EventRankingListItemViewModel, EventRankingPopupLIstViewModel>
{
    public void Show(EventRankingPopupLIstViewModel viewModel)
    {
        Initialize(viewModel);
        // NextIndex is negative when the player is first or isn't listed; the list then starts at
        // its top.
        SetList(viewModel.DataList, Math.Max(viewModel.NextIndex, 0));
    }
}

/// <summary>The rows of one tab.</summary>
public sealed class EventRankingPopupLIstViewModel
{
    /// <summary>
    /// The two border counts and the player's own row make up the 20: 14 + 1 + 5.
    /// </summary>
    const int MaxCount = 20, TopBorderCount = 14, BottomBorderCount = 5;

    public EventRankingPopupLIstViewModel(RankingUserInfo[] users, uint eventId, RankingTabFlags tab)
    {
        // A user can carry several flags and so appear in several tabs. The sort is stable: equal
        // ranks keep the order they came in.
        EventRankingListItemViewModel[] rows =
        [
            .. users.Where(user => user.RankingTabFlags.HasFlag(tab)).Select(user => new EventRankingListItemViewModel(user, eventId))
                .OrderBy(static row => row.Rank),
        ];
        // Find gives null when the player isn't among the rows, and CutAround then returns them
        // uncut.
        DataList = tab == RankingTabFlags.Mine ? CutAround(rows, Array.Find(rows, static row => row.Mine)) : rows;
        // With the player at index 14 this is 13. At index 0 it is -1, and without him -2.
        NextIndex = tab == RankingTabFlags.Mine ? Array.FindIndex(DataList, static row => row.Mine) - 1 : -1;
    }

    public EventRankingListItemViewModel[] DataList { get; }

    /// <summary>Who stands at the upper edge first: the one before the player. Less than 0 is the top.</summary>
    public int NextIndex { get; }

    /// <summary>More above the player than below him. Where one side has too few, the other shows more.</summary>
    static EventRankingListItemViewModel[] CutAround(EventRankingListItemViewModel[] rows, EventRankingListItemViewModel? player)
    {
        // A short list needs no cut, and without the player there is no middle to cut around.
        if (rows.Length <= MaxCount || player == null) return rows;
        var above = rows.Count(row => row.Rank < player.Rank);
        var below = rows.Count(row => row.Rank > player.Rank);
        // The counts leave one row for the player. With 5 above him it takes 5 and 14; with 2
        // below him, 17 and 2; with enough on both sides, 14 and 5.
        var (top, bottom) = above < TopBorderCount ? (above, MaxCount - 1 - above)
            : below < BottomBorderCount ? (MaxCount - 1 - below, below)
            : (TopBorderCount, BottomBorderCount);
        // The window goes by rank, not by row. A player at rank 50 with enough on both sides sees
        // ranks 36 to 55. Shared ranks can bring in more than 20 rows, and gaps fewer. Counting in
        // long keeps a start below 0 from wrapping.
        return Array.FindAll(rows, row => (long)player.Rank - top <= row.Rank && row.Rank <= player.Rank + bottom);
    }
}

/// <summary>
/// Card, Mine and the point image are worked out once, when the row is made; the other values are
/// read from the user at each call.
/// </summary>
public sealed class EventRankingListItemViewModel(RankingUserInfo user, uint eventId)
{
    public CardViewModel CardViewModel { get; } = MakeCard(user);
    public uint Rank => user.Rank;
    public string Name => user.UserName;
    public uint Lv => user.UserLevel;
    /// <summary>
    /// Line breaks become wide spaces to keep the comment on one line, and a missing comment
    /// becomes an empty text.
    /// </summary>
    public string Comment => user.OpenMessage?.Replace('\n', '　') ?? "";
    public uint Score => user.Score;
    /// <summary>
    /// Marks the row whose open id is that of the account in use. The cut and the start index of
    /// the player's tab depend on it.
    /// </summary>
    public bool Mine { get; } = user.OpenUserId == UserAccountUseCaseFactory.Create().GetOpenUserId();
    /// <summary>
    /// An event without a reward point resource leaves the default path here.
    /// </summary>
    public AssetPath<Sprite> PointResource { get; } = EventMaster.Get(eventId).GetOrDefaultRewardPointEventResource()?.SpriteAssetPath ?? default;

    static CardViewModel MakeCard(RankingUserInfo user)
    {
        // A profile card that the master doesn't know is replaced by the default favourite card.
        var card = CardMaster.GetOrDefault(user.ProfileCardId) ?? CardMaster.Get(CommonValueType.DefaultFavoriteCard.GetUInt());
        var viewModel = new CardViewModel(card, OpenPanelType.All);
        viewModel.ChangeImageMode((CardImageMode)user.ProfileCardImageMode);
        return viewModel;
    }
}

public sealed class EventRankingListItemView : ListItemViewAnimation<EventRankingListItemViewModel, EventRankingPopupLIstViewModel>
{
    readonly CardView _cardView = null!;
    readonly RichLabel _rankText = null!, _nameText = null!, _lvText = null!, _commentText = null!, _pointText = null!;
    readonly Image _pointImage = null!, _backImage = null!;
    readonly SceneObject _mySelf = null!;

    /// <summary>By rank. The last holds for all others too.</summary>
    readonly Color[] _colors = [];
    /// <summary>
    /// Holds the image load of the row now shown.
    /// </summary>
    readonly CompositeDisposable _disposable = [];

    public override void UpdateData(EventRankingListItemViewModel data)
    {
        // The view is filled again for other rows, so the earlier row's image load is let go
        // before a new one starts.
        _disposable.Clear();
        _cardView.UpdateView(data.CardViewModel);
        _rankText.Text = EventRankingStrings.RankNumText.Format(data.Rank);
        _nameText.Text = data.Name;
        _lvText.Text = $"{data.Lv}";
        _commentText.Text = data.Comment;
        _pointText.Text = EventRankingStrings.PointNumText.Format(data.Score);
        _mySelf.IsOn = data.Mine;
        _pointImage.AssetLoadAndSetSprite(data.PointResource).AddTo(_disposable);
        // Rank 1 takes index 0. With four colors, rank 4 and all after it take index 3, and so
        // does rank 0. The array needs at least one color, or the last index throws.
        _backImage.Color = data.Rank >= 1 && data.Rank <= _colors.Length ? _colors[data.Rank - 1] : _colors[^1];
    }

    protected override void OnDestroyed()
    {
        // Lets go of the last row's image load, which no further UpdateData would clear.
        _disposable.Dispose();
        base.OnDestroyed();
    }
}

/*
 * Lays out received rewards in pages and waits for a tap after each page. Ready must come first:
 * it empties the places, sets the header and puts the shared reward area where this layout wants
 * it. ShowRankingAsync may follow, and ShowPagesAsync then sorts the rewards by kind and sends
 * each kind through the private overload with its own array of places. The scales and the column
 * count are chosen anew for every page from the number of rewards on it.
 */
using Kelm.Common.Animation;
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.RewardReceived;

/// <summary>First the cards, then what Kings have learnt, then all the rest. There are as many to a page as there are places for them.</summary>
public sealed class RewardReceivedView : Component
{
    const float LineFadeSeconds = 1.5f;
    const float SmallCardScale = 0.75f;
    const float LargeCardScale = 0.87f;
    const float LargeItemScale = 1.35f;
    const int LargeCardCount = 3;
    const int LargeItemCount = 5; // they stand in one row

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly AnimationClipPlayer _headerAnimation = null!;
    readonly RichLabel[] _headerTextList = [];
    readonly RewardReceivedItemView[] _items = [];
    readonly RewardReceivedCardItemView[] _cardItems = [];
    readonly RewardReceivedQuirkyItemView[] _quirkyItems = [];
    readonly int _delayMilliseconds;
    readonly ButtonView _button = null!;
    readonly SceneObject _next = null!;

    /// <summary>The places of all kinds. Both layouts share them, each with a corner of its own for its header.</summary>
    readonly UiRect _rewards = null!;
    readonly Vector2 _rewardsPosition;
    readonly float _rewardsScale = 1;
    readonly UiRect _cardRow = null!;
    readonly GridLayout _itemGrid = null!;

    readonly RichLabel? _eventRankingText;
    readonly CanvasGroup? _rewardLineUp, _rewardLineDown;
    Tween? _sequence;

    /// <summary>
    /// The list is put together again on each read, and its places are the same objects as in the
    /// three arrays.
    /// </summary>
    IEnumerable<IRewardReceivedItemView> All => [.. _cardItems, .. _quirkyItems, .. _items];

    /// <param name="isBehindProduction">New cards have the stage first.</param>
    public void Ready(string headerText, string? eventRanking = null, bool isBehindProduction = false)
    {
        HideAll();
        _rewards.AnchoredPosition = _rewardsPosition;
        _rewards.LocalScale = Vector3.One * _rewardsScale;
        foreach (var text in _headerTextList) text.Text = headerText;
        _eventRankingText?.Text = eventRanking ?? "";
        _rewardLineUp?.Alpha = 0;
        _rewardLineDown?.Alpha = 0;
        // The header is rewound so that a repeated Ready shows it from the start; nobody waits for
        // it to finish.
        _headerAnimation.NormalizedTime = 0;
        _headerAnimation.PlayAsync(DestroyToken).Forget();
        // With productions ahead the canvas stays at the default order until ShowPagesAsync raises
        // it.
        _canvasHolder.UpdateOrder(isBehindProduction ? CanvasSortOrder.Default : CanvasSortOrder.RewardReceived);
    }

    /// <summary>The place is read out before anything is unwrapped.</summary>
    public async Task ShowRankingAsync(CancellationToken ct)
    {
        // A layout that lacks either line has nothing to fade and goes straight on.
        if (!_rewardLineUp || !_rewardLineDown) return;
        _sequence?.Kill();
        // Join runs the second fade beside the first, so both take 1.5 seconds together, not 3.
        _sequence = new Sequence().Append(_rewardLineUp.FadeTo(1, LineFadeSeconds)).Join(_rewardLineDown.FadeTo(1, LineFadeSeconds)).LinkTo(Object);
        await _sequence.AsTask(ct);
    }

    public async Task ShowPagesAsync(IEnumerable<RewardData> rewards, CancellationToken ct)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.RewardReceived);
        // Every other type is gathered under None. A lookup gives an empty sequence for a kind
        // that is absent, so that kind has no pages, and within a kind the rewards keep their
        // order.
        var kinds = rewards.ToLookup(static reward => reward.RewardType is RewardType.Card or RewardType.Quirky ? reward.RewardType : RewardType.None);
        await ShowPagesAsync(kinds[RewardType.Card], _cardItems, ct);
        await ShowPagesAsync(kinds[RewardType.Quirky], _quirkyItems, ct);
        await ShowPagesAsync(kinds[RewardType.None], _items, ct);
    }

    async Task ShowPagesAsync(IEnumerable<RewardData> rewards, IRewardReceivedItemView[] places, CancellationToken ct)
    {
        // Chunk throws for a size of zero, so each array needs at least one place even if no
        // reward of its kind comes. With 10 places, 25 rewards make pages of 10, 10 and 5.
        foreach (var page in rewards.Chunk(places.Length))
        {
            // Clears the places of all kinds, because the page before may have belonged to another
            // kind.
            HideAll();
            for (var i = 0; i < page.Length; i++) places[i].SetData(page[i]);
            _cardRow.LocalScale = Vector3.One * (page.Length > LargeCardCount ? SmallCardScale : LargeCardScale);
            _itemGrid.Rect.LocalScale = Vector3.One * (page.Length > LargeItemCount ? 1 : LargeItemScale);
            // Rounded up to fill two rows: 6 items give 3 columns, 7 give 4 and so rows of 4 and
            // 3. Up to 5 items keep 5 columns.
            _itemGrid.Columns = page.Length > LargeItemCount ? (page.Length + 1) / 2 : LargeItemCount; // no item stands alone in the second row
            SE.RewardReceive.Play(1, false, 0.01f);
            // ToArray starts all entrances at once; the staggering comes from the delays in
            // AppearAsync, and the page waits for the last of them.
            await Wait.All(places.Take(page.Length).Select((place, i) => AppearAsync(place, i, ct)).ToArray());
            _next.IsOn = true;
            // Taps are listened for only after the entrances, so a tap during them does not turn
            // the page.
            await Observable.Merge(places.Select(static place => place.OnClick).Prepend(_button.OnClick())).FirstAsync(ct);
            _next.IsOn = false;
        }
    }

    async Task AppearAsync(IRewardReceivedItemView place, int index, CancellationToken ct)
    {
        await Wait.Delay(index * _delayMilliseconds, ct);
        await place.AnimateAsync();
    }

    void HideAll()
    {
        foreach (var place in All) place.SetData(null);
        _next.IsOn = false;
    }
}

/*
 * Shows received rewards page by page in a single layout, with a tap on the button between pages.
 * Ready comes first and empties the places, sets the header and lowers the canvas to the default
 * order. ShowPagesAsync raises the canvas again, splits the rewards by kind and runs the private
 * overload for each kind in turn, awaiting one before the next.
 */
using Kelm.Common.Animation;
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.RewardReceived;

/// <summary>First the cards, then what Kings have learnt, then all the rest. There are as many to a page as there are places for them.</summary>
public sealed class RewardReceivedView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly AnimationClipPlayer _headerAnimation = null!;
    readonly RichLabel _headerText = null!;
    readonly RewardReceivedItemView[] _items = [];
    readonly RewardReceivedCardItemView[] _cardItems = [];
    readonly RewardReceivedQuirkyItemView[] _quirkyItems = [];
    readonly int _delayMilliseconds;
    readonly ButtonView _button = null!;
    readonly SceneObject _next = null!;

    IEnumerable<IRewardReceivedItemView> All => [.. _cardItems, .. _quirkyItems, .. _items];

    public void Ready(string headerText)
    {
        foreach (var place in All) place.SetData(null);
        _next.IsOn = false;
        _headerText.Text = headerText;
        _headerAnimation.NormalizedTime = 0;
        _headerAnimation.PlayAsync(DestroyToken).Forget();
        _canvasHolder.UpdateOrder(CanvasSortOrder.Default);
    }

    public async Task ShowPagesAsync(RewardData[] rewards, CancellationToken ct)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.RewardReceived);
        // Types other than Card and Quirky share the None key. A kind with no rewards yields an
        // empty sequence, and the loop below is skipped.
        var kinds = rewards.ToLookup(static reward => reward.RewardType is RewardType.Card or RewardType.Quirky ? reward.RewardType : RewardType.None);
        await ShowPagesAsync(kinds[RewardType.Card], _cardItems, ct);
        await ShowPagesAsync(kinds[RewardType.Quirky], _quirkyItems, ct);
        await ShowPagesAsync(kinds[RewardType.None], _items, ct);
    }

    async Task ShowPagesAsync(IEnumerable<RewardData> rewards, IRewardReceivedItemView[] places, CancellationToken ct)
    {
        // The number of places is the page size and must not be zero, or Chunk throws. The last
        // page may be shorter.
        foreach (var page in rewards.Chunk(places.Length))
        {
            // Places beyond a short page, and those of the kind shown before, would otherwise keep
            // their old rewards.
            foreach (var place in All) place.SetData(null);
            for (var i = 0; i < page.Length; i++) places[i].SetData(page[i]);
            SE.RewardReceive.Play(1, false, 0.01f);
            // The entrances overlap, and the button is not listened to until all have ended.
            await Wait.All(places.Take(page.Length).Select((place, i) => AppearAsync(place, i, ct)).ToArray());
            _next.IsOn = true;
            await _button.OnClick().FirstAsync(ct);
            _next.IsOn = false;
        }
    }

    async Task AppearAsync(IRewardReceivedItemView place, int index, CancellationToken ct)
    {
        // Index 0 starts without delay, index 3 after three times the set delay.
        await Wait.Delay(index * _delayMilliseconds, ct);
        await place.AnimateAsync();
    }
}

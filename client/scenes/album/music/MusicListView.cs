/*
 * Shows songs as rows that are pooled and reused, and reports the place of a tapped row. Each row
 * gets its place once, when it is created, and only its song changes afterwards. A row's tap runs
 * from its button through its own OnSelect into that of the list. The row view also works without
 * a place, for lists that handle taps themselves.
 */
using Kelm.Core.Utility;
using Kelm.UIParts.Button;
using Kelm.UIParts.King;

namespace Kelm.Popup.MusicList;

/// <summary>The songs in the player's order.</summary>
public sealed class MusicListView : Component
{
    readonly MusicListItemView _itemView = null!;
    readonly Subject<int> _onSelect = new();
    OrderedComponentPool<MusicListItemView>? _items;

    /// <summary>The place of a song that was tapped.</summary>
    public Observable<int> OnSelect => _onSelect;

    public void UpdateView(IEnumerable<MusicMaster> masters)
    {
        if (_items == null)
        {
            // The template itself stays hidden; only its copies are shown.
            _itemView.Object.IsOn = false;
            _items = new(_itemView, onInstantiate: AddItem);
        }
        _items.ReturnAll();
        foreach (var master in masters) _items.Get().UpdateData(master);
    }

    void AddItem(MusicListItemView item)
    {
        // The count serves as the zero-based place, so it must not yet include the new item. Since
        // the place is never set again, the pool has to hand out its items in the same order after
        // each ReturnAll.
        item.SetIndex(_items!.GetAllObjects().Count);
        item.OnSelect.Subscribe(_onSelect.OnNext).RegisterTo(DestroyToken);
    }
}

/// <summary>A song, its length, and those who sing it.</summary>
public sealed class MusicListItemView : Component
{
    const float StaySeconds = 1, FadeSeconds = 1;

    readonly RichLabel? _numberText;
    readonly RichLabel _titleText = null!, _timeText = null!;
    readonly ButtonView _button = null!;
    readonly KingImageView _kingImageView = null!;
    readonly Subject<int> _onSelect = new();
    OrderedComponentPool<KingImageView>? _kings;
    Tween? _animation;

    /// <summary>Its place in the list.</summary>
    public Observable<int> OnSelect => _onSelect;

    public void SetIndex(int index)
    {
        _numberText?.Text = MusicListPopupStrings.NumberText.Format(index + 1);
        // Subscribed here and not in UpdateData, which runs for each new song and would pile up
        // subscriptions.
        _button.OnClick().Subscribe(_ => _onSelect.OnNext(index)).RegisterTo(DestroyToken);
    }

    public void UpdateData(MusicMaster master)
    {
        _titleText.Text = master.MusicName;
        _timeText.Text = $@"{TimeSpan.FromSeconds(master.MusicSeconds):mm\:ss}";
        // The singers of the previous song go back first. The call must also leave _kings set, as
        // the next line and the animation use it.
        _kingImageView.ReturnClones(ref _kings);
        foreach (var id in master.SingerCharacterIds) _kings.Get().UpdateView(KingMaster.Get(id));
        PlayKingImageAnimation();
    }

    /// <summary>Those who sing together take turns.</summary>
    public void PlayKingImageAnimation()
    {
        CanvasGroup[] kings = [.. _kings!.GetActiveObjects().Select(static king => king.Object.GetOrAddComponent<CanvasGroup>())];
        for (var i = 0; i < kings.Length; i++) kings[i].Alpha = i == 0 ? 1 : 0;
        // Stopped even when the new song has a single singer, or the old loop would go on fading
        // the reused images.
        _animation?.Kill();
        if (kings.Length < 2) return;
        var turns = new Sequence();
        // Each turn is one second of rest and one of cross-fading, so three singers take six
        // seconds. In the last turn (2 + 1) % 3 is 0: the first singer comes back, and the loop
        // restarts without a jump.
        for (var i = 0; i < kings.Length; i++)
            turns.Pause(StaySeconds).Append(kings[i].FadeTo(0, FadeSeconds)).Join(kings[(i + 1) % kings.Length].FadeTo(1, FadeSeconds));
        _animation = turns.Repeat().LinkTo(this);
    }
}

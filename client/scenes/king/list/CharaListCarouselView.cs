/*
 * Splits the Kings into pages of up to four and fills one cell per page; taps return through the
 * Subject that carousel and cells share as Context.
 */
using Kelm.UIParts.Carousel;

namespace Kelm.Scene.CharaList;

/// <summary>Four Kings to a page.</summary>
public sealed class CharaListCarouselView : CarouselViewBase<CharaListCharaViewModel[], Subject<CharaListCharaViewModel>>
{
    const int PageSize = 4;

    ReadOnlyReactiveValue<CharaListCharaViewModel?> _selected = null!;

    /// <summary>A King was tapped.</summary>
    public Observable<CharaListCharaViewModel> OnSelect => Context;

    /// <param name="selected">Whose page is shown first.</param>
    public void Initialize(ReadOnlyReactiveValue<CharaListCharaViewModel?> selected)
    {
        // UpdateView reads this to find the page, so Initialize has to come first.
        _selected = selected;
        Initialize();
    }

    public void UpdateView(CharaListCharaViewModel[] list)
    {
        CharaListCharaViewModel[][] pages = [.. list.Chunk(PageSize)];
        // Nine Kings make pages of 4, 4 and 1; a single page has nothing to turn to.
        SetLoop(pages.Length > 1);
        UpdateData(pages, page => Array.Exists(page, king => king.Master.Id == _selected.Value?.Master.Id));
    }
}

public sealed class CharaListCarouselCellView : CarouselCell<CharaListCharaViewModel[], Subject<CharaListCharaViewModel>>
{
    readonly CharaListCharaView[] _charaViews = null!;

    public override void UpdateContent(CharaListCharaViewModel[] page)
    {
        for (var i = 0; i < _charaViews.Length; i++)
        {
            // A page of one King leaves only view 0 on.
            _charaViews[i].Object.IsOn = i < page.Length;
            if (i < page.Length) _charaViews[i].UpdateContent(page[i], Context);
        }
    }
}

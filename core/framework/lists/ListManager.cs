using System.Globalization;

namespace Vintrel.List;

/// <summary>
/// Shows any number of records with only as many views as fit on the screen: a view that scrolls out on one side comes in
/// on the other with another record.
/// </summary>
public abstract class ListManager<TView, TData, TContext> : Component where TView : ListItemViewBase<TData, TContext>
{
    /// <summary>A record is always shown by the view whose number is its own modulo their count.</summary>
    readonly List<TView> _listItemViewList = [];
    ListManagerListView _listView = null!;
    TView? _listItem;
    TView[]? _listItems;
    TView[] _templates = [];
    TData[] _dataList = [];
    int _headIndex;
    Vector2 _fittedTo;

    protected TContext Context { get; private set; } = default!;
    protected Vector2 ItemSize { get; private set; }

    /// <summary>From one item to the next.</summary>
    protected Vector2 ItemAndSpacingSize => ItemSize + Spacing;
    protected int FirstListItemID => _headIndex;
    protected int LastListItemID => _headIndex + _listItemViewList.Count - 1;
    protected int DataListLength => _dataList.Length;
    protected Vector2 Spacing => _listView.Spacing;
    protected Vector2 Padding => _listView.Padding;
    protected UiRect ViewPort => _listView.ViewPort;
    protected UiRect ContentLayoutRect => _listView.ContentLayoutRect;
    protected ScrollView ScrollView => _listView.ScrollView;
    protected bool IsCreateSpaceAtEnd => _listView.IsCreateSpaceAtEnd;

    protected abstract void OnScroll(Vector2 value);
    protected abstract Vector2 GetMaxContentSize();

    /// <summary>How many views it takes to fill the screen.</summary>
    protected abstract int GetListCount();

    /// <summary>Whether the list had to move.</summary>
    protected abstract bool ScrollTo(int index, ScrollSnapOptions options);

    /// <summary>Whether the item begins a row or column.</summary>
    protected abstract bool IsTopLeft(int index);
    protected abstract Vector2 GetListItemPosition(int id);

    /// <summary>How many items before the first one in sight keep a view.</summary>
    protected abstract int GetBehindItemNum();
    protected abstract int CalcCurrentLeftTopIndex();

    /// <summary>To be called before the list gets records. A later call changes what the next ones share.</summary>
    public void Initialize(TContext context)
    {
        Context = context;
        if (_templates.Length > 0) return;
        // A template that lies in no scene is shared with others: the list hides a copy of its own.
        var named = _listItems is { Length: > 0 } several ? several : [_listItem!];
        _templates = Array.ConvertAll(named, x => x.Object.Scene == null ? x.Clone(ContentLayoutRect) : x);
        foreach (var rect in _templates.Select(static x => x.LayoutRect).Append(ContentLayoutRect)) HangAtTopLeft(rect);
        ItemSize = _templates[0].LayoutRect.SizeDelta;
        ScrollView.Moved.Subscribe(OnScroll).RegisterTo(DestroyToken);
        ViewPort.Object.Resizes().Subscribe(_ => FitAnew()).RegisterTo(DestroyToken);
    }

    /// <summary>Shows other records, from this one on.</summary>
    public void SetList(TData[] dataList, int initIndex = 0)
    {
        if (Renewal.IsUnderWay && DataListLength > 0)
        {
            RenewList(dataList);
            return;
        }
        Exchange(dataList);
        DrawItems(initIndex, ScrollSnapOptions.ImmediateTopLeft, isListUpdate: true);
    }

    /// <summary>Shows what has become of the records. The list stays where it is, as far as there is enough of it.</summary>
    public void RenewList(TData[] dataList)
    {
        Exchange(dataList);
        ScrollView.Settle();
        OnScroll(ContentLayoutRect.AnchoredPosition);
    }

    /// <summary>Adds records at the end. What is seen stays as it is.</summary>
    public void AddList(TData[] dataList)
    {
        var before = DataListLength;
        if (before == 0)
        {
            SetList(dataList);
            return;
        }
        _dataList = [.. _dataList, .. dataList];
        Fit();
        foreach (var view in _listItemViewList)
            if (view.ID >= before) view.ID = NoRecord;
        OnScroll(ContentLayoutRect.AnchoredPosition);
    }

    /// <summary>Shows the records again, which have changed in themselves.</summary>
    public void UpdateViews()
    {
        foreach (var view in _listItemViewList)
            if (view.ID < DataListLength) view.UpdateData(view.Data = _dataList[view.ID]);
    }

    /// <summary>Brings a record into view.</summary>
    public void UpdateSelection(TData data, ScrollSnapOptions? options = null) =>
        UpdateSelection(x => EqualityComparer<TData>.Default.Equals(x, data), options);

    public void UpdateSelection(Predicate<TData> match, ScrollSnapOptions? options = null)
    {
        if (Array.FindIndex(_dataList, match) is >= 0 and var index) DrawItems(index, options ?? new(), isListUpdate: false);
    }

    /// <summary>Gives the views to the records from this one on. Those that have theirs already keep it.</summary>
    protected void ShowFrom(int first)
    {
        _headIndex = first;
        for (var id = first; id <= LastListItemID; id++)
            if (ViewOf(id).ID != id) Show(id);
    }

    const int NoRecord = -1;

    static void HangAtTopLeft(UiRect rect)
    {
        var size = rect.Size;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 1);
        rect.SizeDelta = size;
    }

    /// <summary>The window was resized, or the layout has only now given the list its room.</summary>
    void FitAnew()
    {
        if (DataListLength == 0 || ViewPort.Size == _fittedTo) return;
        Fit();
        foreach (var view in _listItemViewList) view.ID = NoRecord;
        OnScroll(ContentLayoutRect.AnchoredPosition);
    }

    void Exchange(TData[] dataList)
    {
        _dataList = dataList;
        _listView.EmptyMessage?.IsOn = dataList.Length == 0;
        foreach (var view in _listItemViewList) view.Object.Destroy();
        _listItemViewList.Clear();
        foreach (var template in _templates) template.Object.IsOn = false;
        Fit();
        _headIndex = 0;
    }

    void Fit()
    {
        _fittedTo = ViewPort.Size;
        ContentLayoutRect.SizeDelta = GetMaxContentSize();
        CreateMissingViews();
    }

    void CreateMissingViews()
    {
        // As many of each template, so that a record's template doesn't change when the list scrolls.
        var count = _templates.Length * ((Math.Min(DataListLength, GetListCount()) - 1) / _templates.Length + 1);
        while (_listItemViewList.Count < count)
        {
            var view = _templates[_listItemViewList.Count % _templates.Length].Clone(ContentLayoutRect);
            (view.Context, view.ID) = (Context, NoRecord);
            _listItemViewList.Add(view);
        }
    }

    void DrawItems(int targetIndex, ScrollSnapOptions options, bool isListUpdate)
    {
        var lineStart = Math.Max(0, targetIndex);
        while (lineStart > 0 && !IsTopLeft(lineStart)) lineStart--;
        if (ScrollTo(lineStart, options)) _headIndex = Math.Max(0, CalcCurrentLeftTopIndex() - GetBehindItemNum());
        for (var id = _headIndex; id <= LastListItemID; id++)
        {
            Show(id);
            if (isListUpdate && id < DataListLength) ViewOf(id).OnListUpdated(id - _headIndex);
        }
    }

    TView ViewOf(int id) => _listItemViewList[id % _listItemViewList.Count];

    void Show(int id)
    {
        var view = ViewOf(id);
        view.ID = id;
        if (id < DataListLength)
        {
            view.Object.Name = id.ToString(CultureInfo.InvariantCulture);
            view.AnchoredPosition = GetListItemPosition(id);
            view.UpdateData(view.Data = _dataList[id]);
        }
        view.Object.IsOn = id < DataListLength;
    }
}

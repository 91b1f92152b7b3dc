/*
 * Shows page numbers as buttons, where one active item moves to the selected place and the others
 * are renumbered around it. Taps on the items flow into one subject. A tap does not move the
 * selection by itself; whoever listens sets SelectedIndex. That is done after Initialize, which
 * numbers new items in the order they are made.
 */
namespace Kelm.UIParts.Indicator;

/// <summary>A row of page numbers that can be tapped.</summary>
public sealed class NumericButtonIndicator : IndicatorBase
{
    NumericButtonIndicatorItem _activeItem = null!;
    NumericButtonIndicatorItem _inactiveItem = null!;
    readonly List<NumericButtonIndicatorItem> _items = [];
    readonly Subject<int> _onClickSelectItem = new();
    int _selectedIndex;

    public override Observable<int>? OnClickSelectItem => _onClickSelectItem;

    public override int SelectedIndex
    {
        get => _selectedIndex;
        set
        {
            _selectedIndex = value;
            OnChangeIndex();
        }
    }

    public override void Initialize(int count)
    {
        Object.IsOn = count > 1;
        if (_items.Count == 0)
        {
            Add(_activeItem);
            Add(_inactiveItem);
        }
        while (_items.Count < count) Add(_inactiveItem.Clone(_inactiveItem.Transform.Parent));
        for (var i = 0; i < _items.Count; i++) _items[i].Object.IsOn = i < count;
    }

    void Add(NumericButtonIndicatorItem item)
    {
        _items.Add(item);
        item.OnClickSelect.Subscribe(_onClickSelectItem.OnNext);
        // The item is already in the list, so the first one gets number 1.
        item.Initialize(_items.Count);
    }

    /// <summary>The active item moves between the others, which bear the numbers that are left.</summary>
    void OnChangeIndex()
    {
        _activeItem.Transform.SiblingIndex = _selectedIndex;
        _activeItem.UpdateItem(_selectedIndex + 1);
        // Starts at 1 because item 0 is the active one. With four pages and index 2, the active
        // item bears 3 and the others 1, 2 and 4.
        for (var i = 1; i < _items.Count; i++) _items[i].UpdateItem(i > _selectedIndex ? i + 1 : i);
    }
}

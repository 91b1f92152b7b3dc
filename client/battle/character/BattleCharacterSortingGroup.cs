/*
 * Keeps a sorting group at a fixed distance from the figure's sorting order. The first update
 * remembers the group's own order and takes the offset from the setting; a timeline can replace
 * that offset, and ResetToDefault puts the first order back and ends the round.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Stands before or behind the figure, on whatever layer that is.</summary>
public sealed class BattleCharacterSortingGroup : BattleCharacterViewAttachmentBase
{
    readonly int _offsetSetting;
    bool _initialized;
    int _defaultSortingOrder, _targetSortingOrder, _offsetSortingOrder;

    public SortingGroup SortingGroup => field ??= GetComponent<SortingGroup>()!;

    public override void OnAttached(BattleCharacterView parent) { }

    public void Initialize()
    {
        // The group's own order has to be read before the first write, and only once, or an order
        // already shifted would be remembered as the default.
        if (_initialized) return;
        (_initialized, _defaultSortingOrder, _offsetSortingOrder) = (true, SortingGroup.Order, _offsetSetting);
    }

    public override void UpdateSortingOrder(int sortingOrder)
    {
        Initialize();
        _targetSortingOrder = sortingOrder;
        // An order of 10 with an offset of -1 gives 9. The bare 10 is kept, so that a later offset
        // of 3 gives 13 and not 12.
        SortingGroup.Order = sortingOrder + _offsetSortingOrder;
    }

    /// <summary>For as long as a timeline wants it elsewhere.</summary>
    public void UpdateOffsetValue(int offset)
    {
        Initialize();
        _offsetSortingOrder = offset;
        SortingGroup.Order = _targetSortingOrder + offset;
    }

    public void ResetToDefault()
    {
        if (!_initialized) return;
        SortingGroup.Order = _defaultSortingOrder;
        // The next update begins afresh: it reads the default again and returns to the offset of
        // the setting.
        _initialized = false;
    }
}

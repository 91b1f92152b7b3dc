/*
 * Extends a filter button with a check mark and a dropdown that is tied to SubValue in both
 * directions. The dropdown deals in positions and SubValue in values; _subSelectValueList, in the
 * same order as the options, translates between them.
 */
using Kelm.Common.Filter;

namespace Dorv.StoryList.Cast;

/// <summary>A value with a check mark and, while it is checked, a closer choice.</summary>
public sealed class CheckboxFilterElementButton : FilterElementButton
{
    SceneObject? _checkMark;
    DropDown? _subSelectDropdown;
    readonly List<int> _subSelectValueList = [];

    /// <summary>Texts by value. 0 stands for all and comes first.</summary>
    public void SetSubSelectValues(IReadOnlyDictionary<int, string>? texts)
    {
        if (_subSelectDropdown.OrNull() is not { } dropdown) return;
        dropdown.Object.IsOn = texts is { Count: > 0 };
        if (texts is not { Count: > 0 }) return;
        // Texts for 3 and 1 give the values 0, 1, 3, so picking position 2 sets SubValue to 3. A
        // text given for 0 is replaced.
        var options = new SortedDictionary<int, string>(new Dictionary<int, string>(texts)) { [0] = CommonStrings.FilterAll };
        _subSelectValueList.Clear();
        _subSelectValueList.AddRange(options.Keys);
        dropdown.Options = [.. options.Values];
        dropdown.Changed.Subscribe(index => SubValue.Set(_subSelectValueList[index]));
        // An unknown value has index -1, which Max turns into the entry for all.
        SubValue.Subscribe(value => dropdown.SetSilently(Math.Max(0, _subSelectValueList.IndexOf(value))));
    }

    protected override void OnCheck(bool isSelect)
    {
        base.OnCheck(isSelect);
        _checkMark.OrNull()?.IsOn = isSelect;
        _subSelectDropdown.OrNull()?.IsInteractable = isSelect;
    }
}

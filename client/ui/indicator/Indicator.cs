/*
 * Marks the current page with one active dot that changes its place among inactive ones.
 * Initialize provides a dot for each page, and SelectedIndex moves the active one by its sibling
 * index.
 */
namespace Kelm.UIParts.Indicator;

/// <summary>A row of dots.</summary>
public sealed class Indicator : IndicatorBase
{
    SceneObject _activeObject = null!;
    SceneObject _inactiveObject = null!;
    readonly List<SceneObject> _objects = [];
    int _selectedIndex;

    public override Observable<int>? OnClickSelectItem => null;

    public override int SelectedIndex
    {
        get => _selectedIndex;
        set
        {
            _selectedIndex = value;
            _activeObject.Transform.SiblingIndex = value;
        }
    }

    public override void Initialize(int count)
    {
        Object.IsOn = count > 1;
        // The two dots of the scene count as well, so cloning starts with the third page.
        if (_objects.Count == 0) _objects.AddRange([_activeObject, _inactiveObject]);
        while (_objects.Count < count) _objects.Add(_inactiveObject.Clone(_inactiveObject.Transform.Parent));
        // Surplus dots are kept but switched off: going from 5 pages to 3 leaves two unseen.
        for (var i = 0; i < _objects.Count; i++) _objects[i].IsOn = i < count;
    }
}

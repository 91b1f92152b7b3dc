/*
 * Gives figures numbered slots and moves them when their places change. AddTarget comes first,
 * then ReplaceAsync, which fills the slots, names the places and leaves the moving to the caller's
 * two delegates. _targetDic holds the slots and _lastPositionDic the places last given; both have
 * the same keys, and a figure that hides leaves both.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>
/// Makes room on the stage for everybody who comes without a place of his own. Each has a numbered slot, and how many they are
/// decides where the slots lie.
/// </summary>
public sealed class ADVAutoPositionManager : IADVObject
{
    const string DefaultTypeName = "通常";

    /// <summary>
    /// 0 means no slot yet; ReplaceAsync gives slots from 1 up to the number of figures.
    /// </summary>
    readonly Dictionary<ADVCharacterViewBase, uint> _targetDic = [];

    /// <summary>None: it has to be placed again.</summary>
    readonly Dictionary<ADVCharacterViewBase, string?> _lastPositionDic = [];
    string _autoPositionType = DefaultTypeName;

    /// <summary>Gets a figure ready to leave its place.</summary>
    public delegate Task ReplaceReadyAsyncFunc(ADVProvider provider, ADVCharacterViewBase view, CancellationToken token);

    public delegate Task ReplacePositionAsyncFunc(ADVProvider provider, ADVCharacterViewBase view, string position, bool isNew, CancellationToken token);

    public void AddTarget(ADVCharacterViewBase view)
    {
        if (!_targetDic.TryAdd(view, 0)) return;
        _lastPositionDic[view] = null;
        view.OnMoved += (from, to) =>
        {
            if (from != to && _lastPositionDic.ContainsKey(view)) _lastPositionDic[view] = null;
        };
        view.OnHide += () => Remove(view);
    }

    /// <summary>Another family of places, from the next entrance on.</summary>
    public void SetAutoPositionType(string name)
    {
        _autoPositionType = name;
        foreach (var view in _lastPositionDic.Keys.ToArray()) _lastPositionDic[view] = null;
    }

    public string ToPositionName(uint slot, int count) => $"自動配置（{_autoPositionType}）{count}_{slot}";

    public async Task ReplaceAsync(ADVProvider provider, ReplaceReadyAsyncFunc readyFunc, ReplacePositionAsyncFunc evalFunc, CancellationToken token)
    {
        ADVCharacterViewBase[] gone = [.. _targetDic.Keys.Where(static view => !view)];
        if (gone.Length > 0) ADVDebugLog.LogError($"オブジェクトが非正規の手順で削除されている：{gone.Length}");
        foreach (var view in gone) Remove(view);

        // Has to be read before the slots are filled, since the 0 is what tells a newcomer.
        var placed = _targetDic.Where(static x => x.Value != 0).Select(static x => x.Key).ToHashSet();
        var count = _targetDic.Count;
        var free = new Stack<uint>(Enumerable.Range(1, count).Select(static x => (uint)x).Except(_targetDic.Values));
        // Slots above the count are given anew so that no gap stays: if two figures remain with
        // slots 1 and 3, free holds only 2, and the 3 becomes 2.
        foreach (var view in _targetDic.Where(x => x.Value == 0 || x.Value > count).Select(static x => x.Key).ToArray()) _targetDic[view] = free.Pop();

        var positions = _targetDic.ToDictionary(static x => x.Key, x => ToPositionName(x.Value, count));
        // The name of a place contains the count, so a new count moves everybody, even those who
        // keep their slot.
        ADVCharacterViewBase[] moving = [.. positions.Where(x => x.Value != _lastPositionDic[x.Key]).Select(static x => x.Key)];
        await Wait.All(moving.Where(placed.Contains).Select(view => readyFunc(provider, view, token)).ToArray());
        await Wait.All(moving.Select(view => evalFunc(provider, view, positions[view], !placed.Contains(view), token)).ToArray());
        // Written after the moves, because OnMoved has set entries to null meanwhile. Who hid
        // during the waits is no longer a key and must not come back.
        foreach (var (view, position) in positions)
            if (_lastPositionDic.ContainsKey(view)) _lastPositionDic[view] = position;
    }

    void Remove(ADVCharacterViewBase view)
    {
        _targetDic.Remove(view);
        _lastPositionDic.Remove(view);
    }
}

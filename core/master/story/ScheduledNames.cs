namespace Kelm.Shared.Master;

/// <summary>
/// Names for which others stand in while a schedule says so. A stand-in can have a stand-in itself.
/// </summary>
sealed class ScheduledNames<T> where T : IScheduledMaster
{
    const int MaxSteps = 10;

    readonly Func<IEnumerable<T>> _rows;
    readonly Func<T, (string Key, uint Priority, string StandIn)> _describe;
    readonly string _loopError;
    Dictionary<string, Entry[]>? _entries;

    public ScheduledNames(Func<IEnumerable<T>> rows, Func<T, (string, uint, string)> describe, string loopError)
    {
        (_rows, _describe, _loopError) = (rows, describe, loopError);
        MasterConfig.OnClearCacheAll += () => _entries = null;
    }

    /// <summary>Every name that stands in for <paramref name="name"/> on the way to the last one, which is the one to use.</summary>
    public List<string> Follow(long time, string name, Func<string, string> toKey)
    {
        _entries ??= _rows().Select(row => new Entry(row, _describe(row))).GroupBy(entry => entry.Key)
            .ToDictionary(group => group.Key, group => group.OrderByDescending(entry => entry.Priority).ToArray());
        List<string> standIns = [];
        while (_entries.GetValueOrDefault(toKey(name))?.FirstOrDefault(entry => entry.Checker.IsInPeriod(time)) is { } entry)
        {
            standIns.Add(name = entry.StandIn);
            if (standIns.Count > MaxSteps) throw new InvalidOperationException(_loopError + toKey(name));
        }
        return standIns;
    }

    sealed class Entry(T row, (string Key, uint Priority, string StandIn) description)
    {
        ScheduleChecker? _checker;

        public string Key => description.Key;
        public uint Priority => description.Priority;
        public string StandIn => description.StandIn;
        public ScheduleChecker Checker => _checker ??= ScheduleChecker.Create(row);
    }
}

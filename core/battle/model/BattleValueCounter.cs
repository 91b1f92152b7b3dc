/*
 * Keeps an int for each counter id in a dictionary, where an id without an entry reads as 0, so
 * nothing has to be registered before it is counted.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>What a character has counted. Skills count into it, read it and use it up.</summary>
public sealed class BattleValueCounter
{
    public enum CountType { Add = 0, Max = 1 }

    readonly Dictionary<uint, int> _values = [];

    public void Count(BattleCounterMaster counter, int value)
    {
        var combined = (CountType)counter.CountType switch
        {
            CountType.Add => Get(counter) + value,
            CountType.Max => Math.Max(Get(counter), value),
            _ => 0,
        };
        // A MaxCount of 0 means no cap. With a cap of 10, adding 4 to 8 stores 10.
        _values[counter.Id] = counter.MaxCount == 0 ? combined : (int)Math.Min(counter.MaxCount, combined);
    }

    public void Consume(BattleCounterMaster counter, int value) => _values[counter.Id] = Get(counter) - value;
    public int Get(BattleCounterMaster counter) => _values.GetValueOrDefault(counter.Id);
    public void Reset(uint counterId) => _values.Remove(counterId);
}

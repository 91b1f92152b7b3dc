/*
 * Shares one observable model per event resource through the static Instance dictionary, keyed by
 * the resource's master id. Models appear either when the repository reports a record or when
 * someone first asks for one.
 */
using Kelm.UseCase.Utility;

namespace Kelm.UseCase.Event;

/// <summary>How much the player holds of an event's points or tokens.</summary>
public sealed class ReactiveUserEventResourceModel : ReactiveDataModelBase<Dictionary<uint, ReactiveUserEventResourceModel>>
{
    readonly ReactiveValue<ulong> _currentNumber = new();
    readonly ReactiveValue<ulong> _cumulativeNumber = new();

    ReactiveUserEventResourceModel(UserEventResource entity)
    {
        Master = EventResourceMaster.Get(entity.EventResourceMasterId);
        Entity = entity;
        Update(entity);
    }

    public EventResourceMaster Master { get; }
    public UserEventResource Entity { get; private set; }
    public ReadOnlyReactiveValue<ulong> CurrentNumber => _currentNumber;

    /// <summary>All that was ever gained.</summary>
    public ReadOnlyReactiveValue<ulong> CumulativeNumber => _cumulativeNumber;

    /// <summary>What the player never had counts 0 and can be watched all the same.</summary>
    public static ReactiveUserEventResourceModel GetOrDefault(uint eventResourceMasterId)
    {
        // The zero entry stays in the dictionary, so a first gain later updates the very model
        // that the caller is watching.
        if (!Instance.ContainsKey(eventResourceMasterId)) UpdateOrCreate(new() { EventResourceMasterId = eventResourceMasterId });
        return Instance[eventResourceMasterId];
    }

    public static void UpdateOrCreate(UserEventResource record)
    {
        if (Instance.TryGetValue(record.EventResourceMasterId, out var known)) known.Update(record);
        else Instance.Add(record.EventResourceMasterId, new(record));
    }

    void Update(UserEventResource entity)
    {
        // The entity is replaced before the numbers are set, so a subscriber that reads it on a
        // change finds the new record. CurrentNumber is set first, and its subscribers may still
        // see the old cumulative number.
        Entity = entity;
        _currentNumber.Set(entity.CurrentNumber);
        _cumulativeNumber.Set(entity.CumulativeNumber);
    }
}

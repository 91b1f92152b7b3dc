/*
 * Remembers for each event when the player was last there and which stages and boss difficulty he
 * last played. Getters look the event up through Find and give null or 0 for an unknown one,
 * without creating anything. Setters go through GetOrCreateEntity, which adds the entity on first
 * use. They change the object in memory only and don't call Save.
 */
#nullable disable

using Vintrel.SaveData;

/// <summary>What the player last did in each event.</summary>
[MessagePackObject]
public class EventSaveData : SaveData<EventSaveData>
{
    [Key(0)] public uint Version { get; set; }
    [Key(1)] public List<EventEntity> EventEntities { get; set; } = [];
    /// <summary>Ids of story-event stages whose information was shown.</summary>
    [Key(2)] public HashSet<uint> ShowedKeys { get; set; }

    /// <summary>Nothing when the player was never there.</summary>
    public long? GetLastAccessAt(uint eventId) => Find(eventId)?.LastAccessAt is { } at and not 0 ? at : null;
    /// <summary>
    /// 0 stands both for an unknown event and for an event whose stage was never set.
    /// </summary>
    public uint GetLastPlayedStageId(uint eventId) => Find(eventId)?.LastPlayedStageId ?? 0;
    public uint GetLastPlayedQuestStageId(uint eventId) => Find(eventId)?.LastPlayedQuestStageId ?? 0;
    public uint GetLastPlayedBossDifficulty(uint eventId) => Find(eventId)?.LastBossDifficulty ?? 0;

    public void SetLastAccessAt(uint eventId, long unixTime) => GetOrCreateEntity(eventId).LastAccessAt = unixTime;
    public void SetLastPlayedStageId(uint eventId, uint stageId) => GetOrCreateEntity(eventId).LastPlayedStageId = stageId;
    public void SetLastPlayedQuestStageId(uint eventId, uint stageId) => GetOrCreateEntity(eventId).LastPlayedQuestStageId = stageId;
    public void SetLastPlayedBossDifficulty(uint eventId, uint bossDifficulty) => GetOrCreateEntity(eventId).LastBossDifficulty = bossDifficulty;

    protected override void Migrate()
    {
        EventEntities ??= [];
        // Find reads EventId from each entry, so a null one would throw there.
        EventEntities.RemoveAll(static x => x == null);
        ShowedKeys ??= [];
    }

    EventEntity Find(uint eventId) => EventEntities.Find(x => x.EventId == eventId);

    EventEntity GetOrCreateEntity(uint eventId)
    {
        // Looking first keeps one entity per event; Find returns the first match, so a second one
        // would never be read.
        if (Find(eventId) is { } found) return found;
        var entity = new EventEntity { EventId = eventId };
        EventEntities.Add(entity);
        return entity;
    }

    [MessagePackObject]
    public class EventEntity
    {
        [Key(0)] public uint EventId { get; set; }
        /// <summary>
        /// Stays 0 when another setter created the entity; GetLastAccessAt turns that 0 into null,
        /// as if the player had never been there.
        /// </summary>
        [Key(1)] public long LastAccessAt { get; set; }
        /// <summary>Any of the event's stages.</summary>
        [Key(2)] public uint LastPlayedStageId { get; set; }
        /// <summary>One of the event's stage list.</summary>
        [Key(3)] public uint LastPlayedQuestStageId { get; set; }
        [Key(4)] public uint LastBossDifficulty { get; set; }
    }
}

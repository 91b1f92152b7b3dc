namespace Kelm.Scene.Battle.View;

/// <summary>Numbers that come up at nearly the same place and time climb above each other.</summary>
public sealed class BattleEffectPositionManager
{
    public const float CheckDistance = 50;

    /// <summary>Seconds for which a number keeps its place.</summary>
    public const float Lifetime = 1.2f;

    /// <summary>From one number to the next: up, as the camera sees it.</summary>
    public static readonly Vector3 Offset = Vector3.Transform(new(0, 50, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(20)));

    readonly List<Group> _positionCache = new(30);

    /// <returns>Where the number goes, and how many lie below it.</returns>
    public (Vector3 Position, int Slot) Calculate(Vector3 position)
    {
        var (now, end) = (Time.Now, Time.Now + Lifetime);
        var group = _positionCache.Find(g => Vector3.Distance(g.Center, position) <= CheckDistance) ?? _positionCache.Find(g => g.IsFree(now));
        if (group == null) _positionCache.Add(group = new());
        if (group.IsFree(now)) group.Center = position;
        var slot = group.EndTimes.FindIndex(until => until <= now);
        if (slot < 0)
        {
            slot = group.EndTimes.Count;
            group.EndTimes.Add(end);
        }
        else group.EndTimes[slot] = end;
        return (group.Center + Offset * slot, slot);
    }

    sealed class Group
    {
        public Vector3 Center { get; set; }
        public List<double> EndTimes { get; } = [];

        public bool IsFree(double now) => EndTimes.TrueForAll(until => until <= now);
    }
}

using System.Collections.Frozen;
using System.Diagnostics;
using Kelm.Shared.Master;
using MessagePack;

namespace Bench;

/// <summary>What it costs to load the rules of the game and to look one up.</summary>
static class MasterFigures
{
    /// <summary>Nanoseconds for a row by its primary key, beside a frozen dictionary. Goal: at most 2 times.</summary>
    public static (string Name, double Ours, double Peer) Lookup()
    {
        MasterDatabase.BuildMemoryDatabase(MasterBinary.Write(Settings(10_000)));
        var frozen = CommonValueMaster.Table.All.ToFrozenDictionary(row => row.Id);
        var keys = Enumerable.Range(0, 10_000).Select(i => (uint)(i * 7919 % 10_000)).ToArray();

        CommonValueMaster.Get(0); // the first look-up makes the index
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var (ours, peer) = Best(() => Sum(keys, CommonValueMaster.Get), () => Sum(keys, key => frozen[key]));
        if (GC.GetAllocatedBytesForCurrentThread() - allocated > keys.Length)
            throw new InvalidOperationException("Looking up master rows allocates.");
        return ("master row by key (ns)", ours * 1e6 / keys.Length, peer * 1e6 / keys.Length);
    }

    /// <summary>Milliseconds for a master binary of 200,000 rows, beside the serializer's reading of the same rows. Goal: at most 1.3 times.</summary>
    public static (string Name, double Ours, double Peer) Load()
    {
        Array[] tables = [Settings(50_000), Texts(50_000), Levels(100_000)];
        var binary = MasterBinary.Write(tables);
        var bytes = tables.Select(rows => MessagePackSerializer.Serialize(rows.GetType(), rows)).ToArray();

        object? kept = null;
        var (ours, peer) = Best(() => kept = new MemoryDatabase(binary), () => kept = (
            MessagePackSerializer.Deserialize<CommonValueMaster[]>(bytes[0]),
            MessagePackSerializer.Deserialize<TextDataMaster[]>(bytes[1]),
            MessagePackSerializer.Deserialize<KingStatusMaster[]>(bytes[2])));
        GC.KeepAlive(kept);
        return ("200,000 master rows loaded (ms)", ours, peer);
    }

    static CommonValueMaster[] Settings(int count) => [.. Enumerable.Range(0, count).Select(i => new CommonValueMaster(Id: (uint)i, Value: "Icons/Item/" + i % 500))];

    static TextDataMaster[] Texts(int count) => [.. Enumerable.Range(0, count).Select(i => new TextDataMaster(Category: $"Strings{i / 50:0000}", VarName: $"Text{i % 50:00}", Value: "歌の国の言葉、その" + i))];

    static KingStatusMaster[] Levels(int count) => [.. Enumerable.Range(0, count).Select(i => new KingStatusMaster(Id: (uint)i / 1000, Grade: (uint)i / 100 % 10, Level: (uint)i % 100,
        Hp: (uint)i, PhysicAttack: 100, MagicAttack: 200, Speed: 300, PhysicDefense: 400, MagicDefense: 500))];

    static uint Sum(uint[] keys, Func<uint, CommonValueMaster> find)
    {
        var sum = 0u;
        foreach (var key in keys)
            sum += find(key).Id;
        return sum;
    }

    /// <summary>The quickest of many turns, taken by turns so that a busy machine slows both.</summary>
    static (double Ours, double Peer) Best(Action ours, Action peer)
    {
        var (bestOurs, bestPeer) = (double.MaxValue, double.MaxValue);
        for (var start = Stopwatch.StartNew(); start.Elapsed.TotalSeconds < 2;)
        {
            bestOurs = Math.Min(bestOurs, Milliseconds(ours));
            bestPeer = Math.Min(bestPeer, Milliseconds(peer));
        }
        return (bestOurs, bestPeer);
    }

    static double Milliseconds(Action action)
    {
        GC.Collect();
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

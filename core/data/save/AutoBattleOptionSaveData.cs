/*
 * Stores the music list and the way of playing it in automatic battles, with Migrate resetting
 * both in a save of version 0.
 */
#nullable disable

using Vintrel.Helpers;
using Vintrel.SaveData;

public enum MusicPlayerType
{
    [Name("ランダム")] Random = 0,
    [Name("ノーマル")] Normal = 1,
    [Name("シャッフル")] Shuffle = 2,
}

/// <summary>The music of automatic battles.</summary>
[MessagePackObject]
public class AutoBattleOptionSaveData : SaveData<AutoBattleOptionSaveData>
{
    [Key(0)] public float Version { get; set; }
    /// <summary>In the player's order.</summary>
    [Key(1)] public uint[] MusicList { get; set; }
    [Key(2)] public MusicPlayerType PlayerType { get; set; }

    protected override void Migrate()
    {
        if (Version == 0) (MusicList, PlayerType) = (null, MusicPlayerType.Random);
        // Also covers a save of version 1 without a list, so readers get an empty array instead of
        // null.
        MusicList ??= [];
        Version = 1;
    }
}

#nullable disable

/// <summary>A song. BattleMusicStartTime is in milliseconds.</summary>
[Master]
public sealed partial class MusicMaster(uint Id, string MusicName, uint[] SingerCharacterIds, uint MusicSeconds, string Resources,
    MusicImpressionType ImpressionType, string Lyricist, string Composer, DateTime StartAt, DateTime EndAt, uint BattleMusicStartTime,
    string Arrange, uint CanUseAutoBattle)
{
    /// <summary>The singers by their stage names, less those not yet revealed.</summary>
    public string GetSingerName() =>
        string.Join(" / ", Singers().Select(king => king.GetSingerName()).Where(name => !string.IsNullOrEmpty(name)));

    public string GetCharacterName() => string.Join("/", Singers().Select(king => king.CharacterName));

    IEnumerable<KingMaster> Singers() => SingerCharacterIds.Select(id => KingMaster.Get(id)).Where(king => king != null);

    public string GetBattleBgmName() => Resources.Replace("_Short", "_Battle");

    public static IEnumerable<MusicMaster> GetAllWithCanAutoBattle() => Table.All.Where(music => music.CanUseAutoBattle == 1);
}

/// <summary>Music that goes on where the other of its group was; group 0 is none.</summary>
[Master]
public sealed partial class SoundBgmMaster(string BgmName, uint GroupId);

public enum MusicImpressionType
{
    None = 0,
    Pretty = 1,
    Cool = 2,
    Default = 3,
}

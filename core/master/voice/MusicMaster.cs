#nullable disable

[Master]
public sealed partial class MusicMaster(uint Id, string MusicName, uint[] SingerCharacterIds, uint MusicSeconds, string Resources,
    MusicImpressionType ImpressionType, string Lyricist, string Composer, DateTime StartAt, DateTime EndAt, uint BattleMusicStartTime,
    string Arrange, uint CanUseAutoBattle);

partial class MusicMaster
{
    public string GetBattleBgmName() => Resources.Replace("_Short", "_Battle");

    public static IEnumerable<MusicMaster> GetAllWithCanAutoBattle() => Table.All.Where(music => music.CanUseAutoBattle == 1);
}

[Master]
public sealed partial class SoundBgmMaster(string BgmName, uint GroupId);

public enum MusicImpressionType
{
    None = 0,
    Pretty = 1,
    Cool = 2,
    Default = 3,
}

using Kelm.UIParts.Enemy;
using Vintrel.Extensions;

namespace Kelm.Presentation.UIParts.Quest;

/// <summary>What a stage is, whatever family it comes from and whoever plays it.</summary>
public sealed class QuestStageInfoViewModel(IQuestStageMaster master)
{
    public IQuestStageMaster Master => master;

    /// <summary>None for a stage that belongs to no country.</summary>
    public CountryMaster? CountryMaster { get; } = master.GetCountryMaster();
    public string PartName { get; } = master.GetPart()?.PartName ?? "";
    public string StageName { get; } = master.GetStageName();
    public uint ChapterNumber { get; } = master.GetChapter()?.ChapterNumber ?? 0;
    public uint StageNumber { get; } = master.GetStageNumber();
    public uint ChapterId { get; } = master.GetChapter()?.Id ?? 0;
    public bool HasClearStar { get; } = master.StarCondition.Id != 0;
    public bool HasBattle { get; } = master.HasBattle();
    public QuestType QuestType { get; } = master.ToQuestType();

    /// <summary>Of the ruins or a dungeon.</summary>
    public uint FloorNumber { get; } = master switch
    {
        RuinsQuestStageMaster ruins => ruins.Floor,
        DungeonQuestStageMasterWrapper dungeon => dungeon.FloorNumber,
        _ => 0,
    };

    /// <summary>The shield that must be worn in the ruins.</summary>
    public ShieldMaster? TargetShield { get; } = (master as RuinsQuestStageMaster)?.GetTargetShield();

    /// <summary>Everybody from all waves, bosses first.</summary>
    public EnemyData[] Enemies =>
        [.. master.GetWaves().SelectMany(EnemiesOf).OrderByDescending(static enemy => enemy.IsBoss).ThenBy(static enemy => enemy.Master.EnemyId)];

    public string ThumbnailPath { get; } = master switch
    {
        MaterialQuestStageMaster material => material.ThumbnailPath,
        RuinsQuestStageMaster ruins => ruins.ThumbnailPath,
        _ => null,
    } ?? "";

    /// <summary>Where the stage lies on the map of its chapter.</summary>
    public float PositionX { get; } = PositionOf(master).X;
    public float PositionY { get; } = PositionOf(master).Y;
    public KingMaster? KingMaster { get; } = master is KingQuestStageMaster ofKing ? KingMaster.Get(ofKing.KingId) : null;

    public DungeonPanelType GetDungeonEventPanelType() => (master as DungeonQuestStageMasterWrapper)?.DungeonPanelType ?? DungeonPanelType.None;
    public string GetEventName() => (master as DungeonQuestStageMasterWrapper)?.EventMaster.Title ?? "";

    public string GetVignetteIconPath() => master switch
    {
        MainQuestStageMaster main => main.VignetteIconPath,
        AreaQuestStageMaster area => area.VignetteIconPath,
        _ => null,
    } ?? "";

    /// <summary>The last level that a wave names holds for the rest of it.</summary>
    static IEnumerable<EnemyData> EnemiesOf(IQuestStageWaveMaster wave)
    {
        var levels = wave.EnemyLevels is { Length: > 0 } named ? named : [1];
        return (wave.EnemyIds ?? []).Select((id, place) =>
            new EnemyData(id, levels.ElementAtClamped(place), place == 0 && wave.WaveType == (uint)QuestStageWaveType.BossBattle));
    }

    static Vector2 PositionOf(IQuestStageMaster master) => master switch
    {
        MainQuestStageMaster main => new(main.PositionX, main.PositionY),
        AreaQuestStageMaster area => new(area.PositionX, area.PositionY),
        _ => default,
    };
}

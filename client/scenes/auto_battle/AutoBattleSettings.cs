using Kelm.Extensions;
using Kelm.Scene.QuestMain;

namespace Kelm.Scene.AutoBattle.Model;

/// <summary>What the player has settled before an automatic run; it holds for all its battles.</summary>
public sealed class AutoBattleSettings(uint totalLoopCount, bool stopWhenEventBossAppear, QuestStageType questType)
{
    public uint TotalLoopCount => totalLoopCount;

    /// <summary>The run ends with the battle that calls the boss of an event.</summary>
    public bool StopWhenEventBossAppear => stopWhenEventBossAppear;
    public QuestStageType QuestType => questType;

    /// <summary>The songs in the order in which they are played.</summary>
    public MusicMaster[] MusicMasterList { get; } = GetMusicList();

    /// <summary>Of all battles together.</summary>
    public QuestMainRewardsResultModel RewardsResultModel { get; set; } = new();

    /// <summary>As the player wants them now. Whoever has picked no song hears them all.</summary>
    public static MusicMaster[] GetMusicList()
    {
        var options = AutoBattleOptionSaveData.Instance;
        MusicMaster[] picked = [.. options.MusicList.Select(static id => MusicMaster.GetOrDefault(id)).OfType<MusicMaster>()];
        if (picked.Length > 0 && options.PlayerType == MusicPlayerType.Normal) return picked;
        var songs = picked.Length > 0 && options.PlayerType == MusicPlayerType.Shuffle ? picked : [.. MusicMaster.GetAllWithCanAutoBattle()];
        songs.Shuffle();
        return songs;
    }
}

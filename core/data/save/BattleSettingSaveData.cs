using Vintrel.SaveData;

public enum BattleAutoModeType
{
    None = 0,
    SkillAuto = 1,
    AllAuto = 2,
}

/// <summary>Speed and automatic play as last chosen in a battle. Speeds count from 1; 0 was never chosen.</summary>
[MessagePackObject]
public class BattleSettingSaveData : SaveData<BattleSettingSaveData>
{
    [Key(0)] public int NormalBattleSpeed { get; set; }
    [Key(1)] public BattleAutoModeType AutoMode { get; set; }
    [Key(2)] public int AutoBattleSpeed { get; set; }
}

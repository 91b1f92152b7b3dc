#nullable disable

/// <summary>A story that can be played.</summary>
[Master]
public sealed partial class ScenarioMaster(uint ScenarioId, string ScenarioName, string FileName, ScenarioCategory Category,
    RewardType RewardType, uint RewardId, uint RewardNum, DateTime StartAt, DateTime EndAt, uint TitleType, string TitleHeaderText,
    string TitleCategoryText, uint IsNeedQuestMain) : IRewardMaster
{
    /// <summary>A script that is in no table.</summary>
    public ScenarioMaster(string fileName) : this(0, null, fileName, default, default, 0, 0, default, default, 0, null, null, 0) { }
}

/// <summary>A story that plays by itself on entering a scene.</summary>
[Master]
public sealed partial class ScenarioForcePlayMaster(uint ScenarioId, string TargetScene, uint PlayType, uint CheckTiming, uint CheckTarget,
    uint[] CondValues, uint RandomGroup, uint Repeat, uint ForceUnlock, DateTime StartAt, DateTime EndAt);

public enum ScenarioCategory
{
    Tutorial = 0,
    StoryMain = 1,
    StoryCharacter = 2,
    Event = 3,
    Other = 99,
}

public enum ScenarioForcePlayCheckTiming
{
    None = 0,
    Login = 1,
}

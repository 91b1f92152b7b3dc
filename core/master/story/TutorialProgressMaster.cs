#nullable disable

/// <summary>A step of the tutorial: it counts from its progress up to the next step's.</summary>
[Master, Link("QuestStage", typeof(TutorialQuestStageMaster), "QuestStageId", Optional = true)]
public sealed partial class TutorialProgressMaster(uint Progress, uint NextProgress, string ReadyAction, uint ScenarioId, uint QuestStageId,
    string ScenarioFileNameForSkip);

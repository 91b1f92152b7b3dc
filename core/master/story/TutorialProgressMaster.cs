#nullable disable

[Master]
public sealed partial class TutorialProgressMaster(uint Progress, uint NextProgress, string ReadyAction, uint ScenarioId, uint QuestStageId,
    string ScenarioFileNameForSkip);

/*
 * Turns a stage type into an index and lights the label at that index, hiding the whole view for
 * types that have none.
 */
namespace Kelm.Presentation.UIParts.Quest;

/// <summary>How hard a stage is, where a family has several kinds.</summary>
public sealed class QuestDifficultyView : Component
{
    /// <summary>Normal, hard, extra.</summary>
    readonly SceneObject[] _difficultyViewTexts = [];

    public void SetQuestStageType(QuestStageType type) => Show(type switch
    {
        QuestStageType.Main => 0,
        QuestStageType.Area => 1,
        _ => -1,
    });

    public void SetEventQuestStageType(EventQuestGroupType type) => Show(type switch
    {
        EventQuestGroupType.QuestNormal => 0,
        EventQuestGroupType.QuestHard => 1,
        EventQuestGroupType.QuestExtra => 2,
        _ => -1,
    });

    /// <summary>
    /// With -1 the view itself goes off; with 1 the second label is on and the others are dark.
    /// </summary>
    void Show(int difficulty)
    {
        Object.IsOn = difficulty >= 0;
        for (var i = 0; i < _difficultyViewTexts.Length; i++) _difficultyViewTexts[i].IsOn = i == difficulty;
    }
}

using Kelm.Presentation;

namespace Kelm.Scene.QuestSelect.Model;

public enum QuestSelectFirstViewType
{
    Top = 0,
    StageList = 1,
    StageInfo = 2,

    /// <summary>A family as one comes into it: without a stage in particular, and of the main story the list of chapters.</summary>
    Family = 3,
}

public sealed class QuestSelectSceneLoadModel : IPresenterLoadModelStackable, IPresenterLoadModelWithBGM
{
    public QuestSelectSceneLoadModel() { }

    /// <summary>Without a stage only the top view can open.</summary>
    public QuestSelectSceneLoadModel(IQuestStageMaster? master, QuestSelectFirstViewType firstViewType) => SetFirstView(master, firstViewType);

    public IQuestStageMaster? TargetStage { get; private set; }
    public QuestSelectFirstViewType FirstViewType { get; private set; }

    /// <summary>The family whose opening is celebrated once the screen is open. It is forgotten then, or the way back would do it again.</summary>
    public QuestStageType PlayOpenAnimationQuestStageType { get; set; }

    /// <summary>The chapter whose end is celebrated, likewise.</summary>
    public MainQuestChapterMaster? PlayClearAnimationChapter { get; set; }

    public void SetFirstView(IQuestStageMaster? master, QuestSelectFirstViewType firstViewType) =>
        (TargetStage, FirstViewType) = (master, master == null ? QuestSelectFirstViewType.Top : firstViewType);

    /// <summary>A stage that a link names. Without such a stage the family begins with its first one.</summary>
    public static IQuestStageMaster? FindStage(QuestStageType type, uint id) => type switch
    {
        QuestStageType.Main => MainQuestStageMaster.GetOrDefault(id) ?? MainQuestStageMaster.Table.All.FirstOrDefault(),
        QuestStageType.Area => AreaQuestStageMaster.GetOrDefault(id) ?? AreaQuestStageMaster.Table.All.FirstOrDefault(),
        QuestStageType.King => KingQuestStageMaster.GetOrDefault(id) ?? KingQuestStageMaster.Table.All.FirstOrDefault(),
        QuestStageType.Sub => SubQuestStageMaster.GetOrDefault(id) ?? SubQuestStageMaster.Table.All.FirstOrDefault(),
        QuestStageType.Ruins => RuinsQuestStageMaster.GetOrDefault(id) ?? RuinsQuestStageMaster.Table.All.FirstOrDefault(),
        QuestStageType.Material => MaterialQuestStageMaster.GetOrDefault(id) ?? MaterialQuestStageMaster.Table.All.FirstOrDefault(),
        QuestStageType.Event => EventQuestStageMaster.GetOrDefault(id) ?? EventQuestStageMaster.Table.All.FirstOrDefault(),
        QuestStageType.Tutorial => TutorialQuestStageMaster.GetOrDefault(id) ?? TutorialQuestStageMaster.Table.All.FirstOrDefault(),
        _ => null,
    };

    /// <summary>The screen chooses its music by the country that is looked at.</summary>
    public string? GetBgmResourceName() => null;
}

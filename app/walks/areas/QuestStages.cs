using Kelm.MasterData.Extensions;
using Kelm.Repository;
using Kelm.Scene.QuestSelect;
using Kelm.UseCase;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;
using Walking;

namespace App;

static class QuestStages
{
    /// <summary>A stage as lines name it: its family and its number.</summary>
    public static QuestStageId Read(WalkLine line, int from = 0) => new() { Type = line.Enum<QuestStageType>(from), Id = line.Whole(from + 1) };

    /// <summary>
    /// <c>clear Main 3</c>: that stage and all that lead to it are won, and their stories read; <c>clear Main 3 stars</c>: with all stars.
    /// </summary>
    [WalkCommand("clear")]
    static void Clear(WalkLine line)
    {
        var id = Read(line);
        using (Preferences.Hold()) Clear(FamilyOf(id).TakeWhile(stage => stage.Id != id.Id).Append(id.GetMaster()), line.Words.Count > 2);
        new Client().TakeOver();
    }

    /// <summary><c>plays Area 1001 1</c>: so many plays of this stage are left today.</summary>
    [WalkCommand("plays")]
    static void Leave(WalkLine line)
    {
        var (id, left) = (Read(line), line.Whole(2));
        using (Preferences.Hold())
            while (Plays.RemainOf(id) > left) Plays.Take(id);
        new Client().TakeOver();
    }

    /// <summary><c>chapter 0</c> opens the quest selection as after the first win of this chapter's last stage.</summary>
    [WalkCommand("chapter")]
    static Task EndChapter(WalkLine line) => QuestSelectPresenter.LoadAsync(QuestSelectDebugStarter.GetChapterClearModel(line.Whole(0)));

    public static void Clear(IEnumerable<IQuestStageMaster> stages, bool withStars = false)
    {
        foreach (var stage in stages)
        {
            Stories.Read(stage.BeforeScenarioId);
            Stories.Read(stage.AfterScenarioId);
            var (type, id) = (stage.ToQuestStageType(), stage.Id);
            var hasStars = stage.StarCondition.Id != 0;
            MockDatabaseQuestStage.Instance.Update(new()
            {
                QuestType = type, QuestId = id, IsOpened = true, IsCleared = true,
                ClearStar1 = hasStars, ClearStar2 = hasStars && withStars, ClearStar3 = hasStars && withStars,
            });
        }
        Stages.OpenNext();
    }

    /// <summary>The stages that open one another, in their order.</summary>
    static IEnumerable<IQuestStageMaster> FamilyOf(QuestStageId id) => id.GetMaster() switch
    {
        MainQuestStageMaster => MainQuestStageMaster.Table.All,
        AreaQuestStageMaster hard => AreaQuestStageMaster.Table.All.Where(stage => stage.Chapter == hard.Chapter),
        KingQuestStageMaster ofKing => KingQuestStageMaster.Table.All.Where(stage => stage.KingId == ofKing.KingId),
        MaterialQuestStageMaster material => MaterialQuestStageMaster.Table.All.Where(stage => stage.QuestType == material.QuestType),
        RuinsQuestStageMaster ruins => RuinsQuestStageMaster.Table.All.Where(stage => stage.QuestType == ruins.QuestType),
        EventQuestStageMaster ofEvent => LeadingTo(ofEvent),
        _ => [],
    };

    /// <summary>An event has several rows of them side by side.</summary>
    static IEnumerable<IQuestStageMaster> LeadingTo(IQuestStageMaster stage) => stage.GetOpenConditions()
        .Select(static condition => new QuestStageId { Type = condition.RequiredQuestStageType, Id = condition.RequiredQuestStageId }.GetMaster())
        .SelectMany(static before => LeadingTo(before).Append(before));

    /// <summary>The screens know the stages from the last answer that told of them.</summary>
    sealed class Client : UseCaseBase
    {
        [Repository] readonly IQuestDataRepository _stages = null!;

        public void TakeOver() =>
            _stages.UpdateRange(MockDatabaseQuestStage.Instance.All().Select(static stage => MockDungeonCache.Clone(Stages.Get(stage.PrimaryKey))!).ToArray());
    }
}

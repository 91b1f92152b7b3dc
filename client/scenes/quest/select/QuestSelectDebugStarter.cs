/*
 * Starts quest selection directly for debugging, either at its top view or as if a chapter had
 * just been cleared.
 */
using Kelm.Presentation;
using Kelm.Scene.QuestSelect.Model;

namespace Kelm.Scene.QuestSelect;

public sealed class QuestSelectDebugStarter : PresenterDebugStarterBase
{
    readonly Type _type;

    public enum Type
    {
        トップ = 0,
        序章クリア演出 = 1,
        一章クリア演出 = 2,
        二章クリア演出 = 3,
    }

    /// <summary>As if the last stage of this chapter had just been won for the first time.</summary>
    public static QuestSelectSceneLoadModel GetChapterClearModel(uint chapterId)
    {
        var stages = MainQuestStageMaster.Table.All;
        // The first stage of the next chapter is the target; after the last chapter it is that
        // chapter's own first stage.
        var target = stages.FirstOrDefault(stage => stage.Chapter.Id == chapterId + 1) ?? stages.First(stage => stage.Chapter.Id == chapterId);
        return new(target, QuestSelectFirstViewType.StageList) { PlayClearAnimationChapter = MainQuestChapterMaster.Get(chapterId) };
    }

    /// <summary>
    /// The enum runs one ahead of the chapter ids: 1 plays chapter 0, 3 plays chapter 2.
    /// </summary>
    protected override Task LoadAsync() => QuestSelectPresenter.LoadAsync(_type == Type.トップ ? new() : GetChapterClearModel((uint)_type - 1));
}

/*
 * Turns the paths of links into screens, modules, web pages and callbacks. Each mapped method
 * takes its values from the link, casts plain numbers to the enums they stand for, and hands them
 * to a presenter or helper, whose task it mostly gives back to the caller. Event links first pass
 * IsFinishedPrologue, and two of them then share the private ToEventAsync, which picks the screen
 * by the kind of event. The class keeps no state of its own; what it decides, it reads from
 * masters, save data and use cases at the moment of the call.
 */
using Kelm.Core.Property;
using Kelm.Core.Utils;
using Kelm.Scene.CharaTraining;
using Kelm.Scene.DungeonEvent;
using Kelm.Scene.Gacha;
using Kelm.Scene.OpenAnimation;
using Kelm.Scene.QuestSelect;
using Kelm.Scene.QuestSelect.Model;
using Kelm.Scene.QuestStarEvent;
using Kelm.Scene.Shop;
using Kelm.Scene.StoryEvent;
using Kelm.Scene.StrongBossEvent;
using Kelm.Scene.Tips;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Inherit;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UnitEdit;
using Kelm.WebView;

namespace Kelm.Presentation;

/// <summary>Where the links in banners, missions, stories and pages lead.</summary>
[InnerLinkController]
public static class InnerLinkDefines
{
    /// <summary>
    /// False tells the caller that the link was refused, true that the screen has been loaded.
    /// </summary>
    [RequestMapping("/MoveTo/QuestSelect")]
    public static async Task<bool> ToQuestSelectAsync(
        [RequestParam(isRequired: false)] uint questType, [RequestParam(isRequired: false)] uint id,
        [RequestParam(isRequired: false)] uint firstViewType, [RequestParam(isRequired: false)] uint playOpenAnimationQuestStageType)
    {
        var type = (QuestStageType)questType;
        // Type 0 names no type and skips the check. Any other type needs at least one open stage,
        // so a type whose list is empty is refused like one whose stages are all closed.
        if (questType != 0 && !QuestStageDataUseCaseFactory.Create().GetList(type).Any(static stage => stage.IsOpen))
        {
            await QuestSelectStrings.ShowOpenConditionPopupAsync(type);
            return false;
        }
        // The check above looks at the type as a whole, not at the id: which stage is shown is
        // left to FindStage.
        await QuestSelectPresenter.LoadAsync(new(QuestSelectSceneLoadModel.FindStage(type, id), (QuestSelectFirstViewType)firstViewType)
        {
            PlayOpenAnimationQuestStageType = (QuestStageType)playOpenAnimationQuestStageType,
        });
        return true;
    }

    /// <summary>
    /// Any flag but 0 prefers the player's unit. The king handed on can be null, when none is asked
    /// for and the player has none.
    /// </summary>
    [RequestMapping("/MoveTo/CharaTraining")]
    public static Task ToCharaTrainingAsync([RequestParam(isRequired: false)] uint kingId, [RequestParam(isRequired: false)] uint selectUnitFlag) =>
        CharaTrainingPresenter.ShowModuleAsync(new(FindKingToTrain(kingId, isOfUnit: selectUnitFlag != 0)));

    [RequestMapping("/MoveTo/Event/{eventId}")]
    public static Task ToEventAsync([PathVariable] uint eventId) => ToEventAsync(eventId, StoryEventPresenterLoadModel.InitialViewType.Top);

    [RequestMapping("/MoveTo/EventStageSelect/{eventId}")]
    public static Task ToEventStageSelectAsync([PathVariable] uint eventId) =>
        ToEventAsync(eventId, StoryEventPresenterLoadModel.InitialViewType.SelectStage);

    /// <summary>
    /// Goes straight to the story event screen without looking up the kind of event, and lets the
    /// link choose the view by its number.
    /// </summary>
    [RequestMapping("/MoveTo/StoryEvent/{eventId}/{initialViewType}")]
    public static Task ToStoryEventAsync([PathVariable] uint eventId, [PathVariable] int initialViewType)
    {
        if (!IsFinishedPrologue()) return Task.CompletedTask;
        var view = (StoryEventPresenterLoadModel.InitialViewType)initialViewType;
        // A cast accepts any number, so one without a name in the enum is caught here. It is
        // logged and replaced by Top, and the link still opens.
        if (!Enum.IsDefined(view))
        {
            Debug.LogError(string.Format("存在しないViewType {0}", initialViewType));
            view = StoryEventPresenterLoadModel.InitialViewType.Top;
        }
        return StoryEventPresenter.LoadAsync(new(eventId, view, null));
    }

    [RequestMapping("/MoveTo/Gacha/{selectedGachaGroupId}")]
    public static Task ToGachaAsync([PathVariable] uint selectedGachaGroupId) => GachaPresenter.LoadAsync(new(selectedGachaGroupId));

    /// <summary>
    /// Category 0 means Crystal; other numbers are cast as they are.
    /// </summary>
    [RequestMapping("/MoveTo/Shop/{shopCategory}")]
    public static Task ToShopAsync([PathVariable] uint shopCategory) =>
        ShopPresenter.ShowModuleAsync(new(true, shopCategory == 0 ? ShopCategoryType.Crystal : (ShopCategoryType)shopCategory));

    [RequestMapping("/WebView")]
    public static Task OpenWebViewAsync([RequestParam] string url, [RequestParam(isRequired: false)] string title) => WebViewPopupHelper.OpenAsync(title, url);

    [RequestMapping("/OpenURL")]
    public static void OpenURL([RequestParam] string url) => Device.Open(url);

    [RequestMapping("/OpenTips/{tipsMasterKey}")]
    public static Task OpenTipsAsync([PathVariable] string tipsMasterKey) => TipsPresenter.OpenByTipsMasterKeyAsync(tipsMasterKey);

    /// <summary>Shows a page of news, which counts as read from then on.</summary>
    [RequestMapping("/OpenInformation/{infoKey}")]
    public static Task OpenInformationAsync([PathVariable] string infoKey, [RequestParam(isRequired: false)] string? title = null)
    {
        // Add gives true only for a key that is new, so opening the same page again writes
        // nothing. The key is kept before the page opens, and stays even if opening fails.
        if (InformationSaveData.Instance.ReadKeys.Add(infoKey)) InformationSaveData.Instance.Save();
        return WebViewPopupHelper.OpenAsync(title ?? CommonStrings.DefaultPopupNotificationTitle,
            string.Format(CommonValueType.UrlInformation.GetString() ?? "", infoKey));
    }

    /// <summary>
    /// Without a sound name PlaySe stays null, instead of naming an empty sound.
    /// </summary>
    [RequestMapping("/ShowOpenAnimation")]
    public static Task ShowOpenAnimationAsync(
        [RequestParam] string title, [RequestParam(isRequired: false)] string description, [RequestParam(isRequired: false)] string seName) =>
        OpenAnimationPresenter.ShowModuleAsync(new()
        {
            Title = title, Description = description, PlaySe = string.IsNullOrEmpty(seName) ? null : new(seName), IsShowUnderTitleView = true,
        });

    [RequestMapping("/external/oauth/callback/{inheritType}")]
    public static void OnOauthCallback([PathVariable] uint inheritType, Dictionary<string, string>? paramMap) =>
        InheritOauthUseCaseFactory.Create((InheritType)inheritType).OnCallback(paramMap ?? []);

    /// <summary>
    /// The view counts only for story events: for a StrongBoss event, /MoveTo/EventStageSelect
    /// leads to the same screen as /MoveTo/Event.
    /// </summary>
    static Task ToEventAsync(uint eventId, StoryEventPresenterLoadModel.InitialViewType view)
    {
        if (!IsFinishedPrologue()) return Task.CompletedTask;
        var type = EventMaster.GetOrDefault(eventId)?.EventType;
        // A new EventType needs an arm here, or its links throw. As the method isn't async, that
        // happens at the call and not in the returned task.
        return type switch
        {
            null or EventType.StoryEvent => StoryEventPresenter.LoadAsync(new(eventId, view, null)), // which refuses an event that doesn't exist
            EventType.QuestStarEvent => QuestStarEventPresenter.LoadAsync(new(eventId, null)),
            EventType.StrongBoss => StrongBossEventPresenter.LoadAsync(new(eventId)),
            EventType.DungeonEvent => DungeonEventPresenter.LoadAsync(new(eventId, null, null)),
            _ => throw new ArgumentOutOfRangeException(nameof(eventId), type, null),
        };
    }

    /// <summary>
    /// Who is asked for; else who is ready for his next grade, if wanted in the player's unit first; else who can still learn.
    /// </summary>
    static KingMaster? FindKingToTrain(uint kingId, bool isOfUnit)
    {
        // A king asked for by a known id is taken whether or not the player owns him; an id
        // without a master falls through to the search.
        if (KingMaster.GetOrDefault(kingId) is { } wanted) return wanted;
        var unit = isOfUnit ? UnitEditUseCaseFactory.Create().Get(UnitIdSaveData.Instance.UnitId) : null;
        // The lowest FrameId comes first, and OfType drops frames without a king.
        var troupe = unit?.FrameList.OrderBy(static frame => frame.FrameId).Select(static frame => frame.King).OfType<UserKing>();
        if (troupe?.FirstOrDefault(IsReadyForGrade) is { } first) return first.KingMaster;
        UserKing[] kings = [.. UserKingUseCaseFactory.Create().GetList()];
        // With one king at full level and grade and another below full level, nobody is ready and
        // the second is taken. With only the first, he is taken all the same; with no kings the
        // result is null.
        return (Array.Find(kings, IsReadyForGrade) ?? Array.Find(kings, static king => !king.LevelDataModel.IsLevelMax) ?? kings.FirstOrDefault())?.KingMaster;

        static bool IsReadyForGrade(UserKing king) => king.LevelDataModel.IsLevelMax && !king.IsGradeMax;
    }

    /// <summary>Whether the player may take part in events. If not, he is told why.</summary>
    public static bool IsFinishedPrologue()
    {
        // Asking has a side effect: a refusal opens a notice. It isn't awaited, so the caller has
        // his answer while the notice is still open.
        if (QuestStageDataUseCaseFactory.Create().IsFinishedPrologue()) return true;
        CommonPopup.ShowNoticeAsync(InnerLinkDefinesStrings.CantEnterEvent).Forget();
        return false;
    }
}

[MasterStringHolder]
public static class InnerLinkDefinesStrings
{
    /// <summary>
    /// One text for all kinds of events, since the prologue is checked before the kind is looked
    /// up.
    /// </summary>
    public static readonly MasterString CantEnterEvent = "序章をクリアするまで\nイベントには参加できません";
}

/*
 * Draws the chapters of the album's three kinds of playbook as carousel cells. The carousel
 * classes merely bind the shared base to a view model, and the cell classes fill in texts, images
 * and the lock. The views in this namespace feed the carousels, and UpdateContent writes every
 * part of a cell from the item it is given, so nothing of an earlier item stays behind.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.QuestSelect;
using Kelm.UIParts.Carousel;
using Kelm.UIParts.King;

namespace Kelm.Scene.Album;

public sealed class AlbumMainStoryChapterCarouselView : SelectableCarouselViewBase<AlbumMainStoryChapterViewModel>;

public sealed class AlbumCharaStoryChapterCarouselView : SelectableCarouselViewBase<AlbumCharaStoryChapterViewModel>;

public sealed class AlbumEventStoryChapterCarouselView : SelectableCarouselViewBase<AlbumEventStoryChapterViewModel>;

public sealed class AlbumMainStoryChapterCarouselItemView : SelectableCarouselCell<AlbumMainStoryChapterViewModel>
{
    readonly RichLabel _titleText = null!;
    readonly Image _chapterImage = null!;
    readonly SceneObject _lock = null!;

    public override void UpdateContent(AlbumMainStoryChapterViewModel item)
    {
        var chapter = item.Chapter;
        // Chapter 0 is the prologue, whose text takes the name alone and drops the number. Chapter
        // 3 shows both number and name.
        _titleText.Text = (chapter.ChapterNumber == 0 ? QuestSelectStrings.PrologueWithHalfSpace : QuestSelectStrings.ChapterNameTextWithHalfSpace)
            .Format(chapter.ChapterNumber, chapter.ChapterName);
        // The lock shows when no story of the chapter can be read, which is also so for a chapter
        // without stories.
        _lock.IsOn = item.StageList.IsLocked;
        _chapterImage.AssetLoadAndSetSprite(new(chapter.ChapterImgPath));
    }
}

public sealed class AlbumCharaStoryChapterCarouselItemView : SelectableCarouselCell<AlbumCharaStoryChapterViewModel>
{
    readonly KingImageView _kingImageView = null!;
    readonly RichLabel _nameText = null!, _storyNumberText = null!;
    readonly SceneObject _lock = null!;

    public override void UpdateContent(AlbumCharaStoryChapterViewModel item)
    {
        _kingImageView.UpdateView(item.KingMaster);
        _nameText.Text = item.KingMaster.CharacterName;
        // The last open story in list order, not the count of open ones: with 1 to 3 open and 4
        // and 5 locked it shows 3. With none open it shows two dashes.
        _storyNumberText.Text = Array.FindLast(item.StageList.DataList, static story => !story.IsLocked) is { } latest
            ? AlbumStrings.LatestStageNum.Format(latest.StoryNumber) : "--";
        _lock.IsOn = item.StageList.IsLocked;
    }
}

public sealed class AlbumEventStoryChapterCarouselItemView : SelectableCarouselCell<AlbumEventStoryChapterViewModel>
{
    readonly Image _bannerImage = null!;
    readonly RichLabel _termText = null!;
    readonly SceneObject _lock = null!;

    public override void UpdateContent(AlbumEventStoryChapterViewModel item)
    {
        var ofEvent = item.EventMaster;
        _bannerImage.AssetLoadAndSetSprite(ofEvent.BannerLAssetPath);
        _termText.Text = AlbumStrings.EventTermText.Format(ofEvent.PlayStartAt, ofEvent.PlayEndAt);
        _lock.IsOn = item.StageList.IsLocked;
    }
}

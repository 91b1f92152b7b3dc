/*
 * The screens that AlbumPresenter lays over the album: the menu of story kinds, and one playbook
 * for each kind. In a playbook the carousel leads: its selected chapter drives the story list and,
 * for characters and events, the pictures. Initialize prepares list and carousel, subscribes to
 * the selection and then hands over the chapters, so the first selection finds its listener. The
 * main story also turns through parts, which its view model holds.
 */
using Kelm.Core.AssetLoader;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.King;

namespace Kelm.Scene.Album;

public sealed class AlbumStorySelectView : Component
{
    readonly ButtonView _mainButtonView = null!, _charaButtonView = null!, _eventButtonView = null!;
    readonly SceneObject _eventButtonLockView = null!;

    public Observable<Unit> OnClickMain => _mainButtonView.OnClick();
    public Observable<Unit> OnClickChara => _charaButtonView.OnClick();
    public Observable<Unit> OnClickEvent => _eventButtonView.OnClick();

    /// <summary>
    /// Both are set from one value, so the lock is seen exactly when the button can't be pressed.
    /// </summary>
    public void SetEventButtonLock(bool isLocked)
    {
        _eventButtonView.Interactable = !isLocked;
        _eventButtonLockView.IsOn = isLocked;
    }
}

public sealed class AlbumMainStoryView : Component
{
    readonly Image _backgroundImage = null!;
    readonly AlbumMainStoryChapterCarouselView _carouselView = null!;
    readonly AlbumStageListView _stageListView = null!;
    readonly ButtonView _plusButton = null!, _minusButton = null!;
    readonly RichLabel _partNumberText = null!;

    public void Initialize(AlbumMainStoryViewModel viewModel)
    {
        _backgroundImage.AssetLoadAndSetSprite(new("Background/bg_adv_12_0003_00"));
        _stageListView.Initialize(default);
        _carouselView.Initialize();
        // With no chapter selected, Show gets null and empties the list instead of keeping the
        // stories of the chapter before.
        _carouselView.SelectedData.Subscribe(chapter => _stageListView.Show(chapter?.StageList)).RegisterTo(DestroyToken);
        // The handlers don't check the range themselves. They rely on the subscription below,
        // which hides plus at MaxPart and minus at 1.
        _plusButton.OnClick(SE.Scroll).Subscribe(_ => viewModel.SelectedPart.Set(viewModel.SelectedPart.Value + 1)).RegisterTo(DestroyToken);
        _minusButton.OnClick(SE.Scroll).Subscribe(_ => viewModel.SelectedPart.Set(viewModel.SelectedPart.Value - 1)).RegisterTo(DestroyToken);
        // The start index holds for the part that is shown first. The handler sets it to 0 after
        // use, so turning to another part begins at that part's first chapter.
        var first = viewModel.InitIndex;
        viewModel.SelectedPart.Subscribe(part =>
        {
            // With MaxPart 3, part 1 has plus alone, part 2 has both buttons and part 3 has minus
            // alone. If MaxPart is 1, neither is seen.
            _plusButton.Object.IsOn = part < viewModel.MaxPart;
            _minusButton.Object.IsOn = part > 1;
            // A part without a master record gets an empty name, and its chapters are still shown.
            _partNumberText.Text = viewModel.PartMaster?.PartName ?? "";
            // ChapterList already belongs to the new part, because the view model's own
            // subscription was made first.
            _carouselView.UpdateData(viewModel.ChapterList, first);
            first = 0;
        }).RegisterTo(DestroyToken);
    }
}

public sealed class AlbumCharaStoryView : Component
{
    readonly Image _backgroundImage = null!;
    readonly AlbumCharaStoryChapterCarouselView _carouselView = null!;
    readonly AlbumStageListView _stageListView = null!;
    readonly KingImageView _kingImageView = null!;

    public void Initialize(AlbumCharaStoryViewModel viewModel)
    {
        _backgroundImage.AssetLoadAndSetSprite(new("Background/bg_adv_00_0002_00"));
        _stageListView.Initialize(default);
        _carouselView.Initialize();
        _carouselView.SelectedData.Subscribe(chapter =>
        {
            _stageListView.Show(chapter?.StageList);
            // Without a chapter the list is emptied, but the last picture stays.
            if (chapter != null) _kingImageView.UpdateView(chapter.KingMaster);
        }).RegisterTo(DestroyToken);
        // Comes after the subscription, so the chapter at InitIndex also fills the list and the
        // picture.
        _carouselView.UpdateData(viewModel.ChapterList, viewModel.InitIndex);
    }
}

public sealed class AlbumEventStoryView : Component
{
    readonly Image _backgroundImage = null!, _logoImage = null!;
    readonly AlbumEventStoryChapterCarouselView _carouselView = null!;
    readonly AlbumStageListView _stageListView = null!;

    /// <summary>Nobody can come here before an event has ended.</summary>
    public void Initialize(AlbumEventStoryViewModel viewModel)
    {
        // The list and carousel stay unprepared then; AlbumPresenter locks the event button by the
        // same IsEmpty.
        if (viewModel.IsEmpty) return;
        _stageListView.Initialize(default);
        _carouselView.Initialize();
        _carouselView.SelectedData.Subscribe(chapter =>
        {
            // Unlike in the other two playbooks, no selection leaves the list as it is, along with
            // the logo and background.
            if (chapter == null) return;
            _stageListView.Show(chapter.StageList);
            _logoImage.AssetLoadAndSetSprite(chapter.EventMaster.LogoAssetPath);
            _backgroundImage.AssetLoadAndSetSprite(new(chapter.EventMaster.AlbumBackgroundPath), isSetTransparent: false);
        }).RegisterTo(DestroyToken);
        _carouselView.UpdateData(viewModel.ChapterList, viewModel.InitIndex);
    }
}

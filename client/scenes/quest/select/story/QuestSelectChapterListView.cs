/*
 * Shows a row of chapters, passes on the player's choice and celebrates a finished chapter. The
 * list view takes its rows from Context.ChapterList, and each item view fills itself from one row
 * and sends taps to Context.OnSelect. After a clear, PlayClearAnimationAsync waits for
 * ChapterClearAnimation to finish and then sets IsTemporaryLock to false on the next locked row.
 * The item showing that row listens to this value and plays its own unlock animation, so the list
 * never calls the item directly.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Popup.Review;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.Input;
using Vintrel.List;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>The chapters of a part side by side.</summary>
public sealed class QuestSelectChapterListView
    : HorizontalGridListManager<QuestSelectChapterListItemView, QuestSelectChapterListItemViewModel, QuestSelectChapterListViewModel>
{
    const float FadeSeconds = 0.25f;
    /// <summary>
    /// The scale the list grows to while it fades out; on its return it shrinks from there to 1.
    /// </summary>
    const float Near = 1.25f;

    readonly ChapterClearAnimation _chapterClearAnimation = null!;
    readonly CanvasGroup _canvasGroup = null!;
    Tween? _fade;

    /// <summary>Whoever has chosen a chapter bends over its map.</summary>
    public void Show(bool isShown)
    {
        // The previous fade may be heading the other way, and its end would set the object to the
        // wrong state.
        _fade?.Kill();
        // The object must be on before the fade in can be seen. When hiding, it is switched off
        // only by OnComplete.
        if (isShown) Object.IsOn = true;
        _canvasGroup.CatchesTouches = isShown;
        _fade = new Sequence().Append(_canvasGroup.FadeTo(isShown ? 1 : 0, FadeSeconds)).Join(Transform.ScaleTo(new(isShown ? 1 : Near), FadeSeconds))
            .LinkTo(this).OnComplete(() => Object.IsOn = isShown);
        if (isShown) UpdateList();
    }

    /// <summary>Shows the chapters anew, the last one that the player has reached in view.</summary>
    public void UpdateList()
    {
        var chapters = Context.ChapterList;
        SetList(chapters);
        // Counting gives the last reached chapter only because reached chapters stand at the front
        // of the list. With three of five reached, index 2 is selected; with none, Max turns -1
        // into 0. An empty list selects nothing.
        var reached = chapters.Count(static chapter => chapter.IsOpen && chapter.IsRelease);
        if (chapters.Length > 0) UpdateSelection(chapters[Math.Max(0, reached - 1)]);
    }

    /// <summary>Celebrates the end of a chapter. Then the next one opens.</summary>
    public async Task PlayClearAnimationAsync(MainQuestChapterMaster chapter)
    {
        // The block covers just these two frames. It has to be gone before the animation, which
        // waits for a tap on its button.
        using (InputBlockController.BlockWithUsing()) await Wait.Frames(2);
        await _chapterClearAnimation.PlayAsync(chapter);
        // Only the first locked chapter is released. When no chapter is locked, a notice says that
        // all are cleared.
        if (Array.Find(Context.ChapterList, static item => item.IsTemporaryLock.Value) is { } next) next.IsTemporaryLock.Set(false);
        else CommonPopup.ShowNoticeAsync(QuestSelectStrings.ChapterAllCleared, QuestSelectStrings.ChapterAllClearedTitle).Forget();
    }
}

/// <summary>A chapter as a little stage, with the share of stars that the player has won by day and by night.</summary>
public sealed class QuestSelectChapterListItemView : ListItemViewAnimation<QuestSelectChapterListItemViewModel, QuestSelectChapterListViewModel>
{
    /// <summary>Reaching this chapter is a moment to ask the player how he likes the game.</summary>
    const uint ReviewChapterId = 2;

    readonly RichLabel _chapter = null!, _normalRateText = null!, _hardRateText = null!;
    readonly ButtonView _buttonView = null!;
    readonly Image _chapterImage = null!;
    readonly SceneObject _lockObj = null!, _comingSoonObj = null!, _badge = null!;
    readonly GaugeViewBase _normalProgress = null!, _hardProgress = null!;
    readonly AnimationClipPlayer _unlockAnimation = null!;
    readonly CompositeDisposable _disposable = [];

    public override void UpdateData(QuestSelectChapterListItemViewModel data)
    {
        // An item can be filled again with another chapter. Without this, a tap would still send
        // the former one to OnSelect as well.
        _disposable.Clear();
        _chapter.Text = !data.IsRelease ? QuestSelectStrings.ChapterNameEmpty
            : (data.Master.ChapterNumber == 0 ? QuestSelectStrings.PrologueWithHalfSpace : QuestSelectStrings.ChapterNameTextWithHalfSpace)
                .Format(data.Master.ChapterNumber, data.Master.ChapterName);
        // && binds before ||: the lock shows for a temporary lock, or for a chapter that is out
        // but not open. One that isn't out gets the coming-soon sign instead, unless it is
        // temporarily locked too.
        _lockObj.IsOn = data.IsTemporaryLock.Value || data.IsRelease && !data.IsOpen;
        _comingSoonObj.IsOn = !data.IsRelease;
        ShowRate(_normalRateText, _normalProgress, data.MainStarRate);
        ShowRate(_hardRateText, _hardProgress, data.AreaStarRate);
        _buttonView.Interactable = data.IsOpen && data.IsRelease;
        _buttonView.OnClick().Subscribe(_ => Context.OnSelect.OnNext(data)).AddTo(_disposable);
        _chapterImage.AssetLoadAndSetSprite(new(data.ChapterImgPath)).AddTo(_disposable);
        _badge.IsOn = data.IsSetBadge;
        // Skip(1) passes over the current value, which is true here, so the unlock runs only when
        // the lock is later lifted.
        if (data.IsTemporaryLock.Value) data.IsTemporaryLock.Skip(1).Subscribe(_ => UnlockAsync(data)).AddTo(_disposable);
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }

    async Task UnlockAsync(QuestSelectChapterListItemViewModel data)
    {
        using (InputBlockController.BlockWithUsing()) await _unlockAnimation.PlayAsync(DestroyToken);
        if (data.Master.Id == ReviewChapterId) ReviewPopup.ShowAsync().Forget();
    }

    static void ShowRate(RichLabel text, GaugeViewBase gauge, float rate)
    {
        // A rate below 0 means there are no stars to win, so the text's parent is hidden. A rate
        // of 0 still shows, as 0 percent.
        text.Transform.Parent!.Object.IsOn = rate >= 0;
        if (rate < 0) return;
        // One star of three gives 33. Halves go to the even number: five of eight is 62.5 and
        // shows as 62.
        text.Text = $"{MathF.Round(rate * 100)}{QuestSelectStrings.Percent}";
        // The gauge's full value is 1, so the rate from 0 to 1 goes in unscaled.
        gauge.Initialize(1);
        gauge.SetValue(rate, 0);
    }
}

/// <summary>A chapter has come to its end.</summary>
public sealed class ChapterClearAnimation : Component
{
    const float FadeSeconds = 0.3f;
    const int HoldMilliseconds = 1000;

    readonly CanvasGroup _canvasGroup = null!;
    readonly RichLabel _chapterText = null!;
    readonly ButtonView _buttonView = null!;

    public async Task PlayAsync(MainQuestChapterMaster chapter)
    {
        _canvasGroup.Alpha = 0;
        // Hidden until the hold is over, so a hasty tap can't close the message before it has been
        // read.
        _buttonView.Object.IsOn = false;
        _chapterText.Text = QuestSelectStrings.ClearedChapterName.Format($"「{chapter.ChapterName}」");
        Object.IsOn = true;
        SE.QuestChapterClear.Play();
        await _canvasGroup.FadeTo(1, FadeSeconds);
        await Wait.Delay(HoldMilliseconds, DestroyToken);
        _buttonView.Object.IsOn = true;
        await _buttonView.OnClickAsync();
        // The caller goes on only after this fade, so the next chapter unlocks once the message is
        // gone.
        await _canvasGroup.FadeTo(0, FadeSeconds);
        Object.IsOn = false;
    }
}

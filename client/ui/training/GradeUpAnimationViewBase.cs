/*
 * Plays the swap from the old grade to the new one after a grade up. Initialize sets the sorting
 * order and hides the view; ShowGradeUpResultView then fills both halves, sets them to their
 * starting places and runs one sequence that fades in, swaps them, waits and fades out. Subclasses
 * supply the texts.
 */
using Kelm.Presentation;

namespace Kelm.UIParts.Training;

/// <summary>The old grade gives way to the new one, above everything else.</summary>
public abstract class GradeUpAnimationViewBase : Component
{
    const float Above = 90, Below = 20;

    readonly CanvasGroup _gradeUpResultCanvasGroup = null!, _currentGradeResult = null!, _nextGradeResult = null!;
    readonly RichLabel _currentGradeResultText = null!, _nextGradeResultText = null!, _messageText = null!;
    readonly Image _currentGradeResultImage = null!, _nextGradeResultImage = null!;
    Tween? _sequence;

    protected abstract TrainingTexts Texts { get; }

    public void Initialize()
    {
        this.OverrideSortingOrder(CanvasSortOrder.OverTheGlobalMenu);
        _gradeUpResultCanvasGroup.Alpha = 0;
        _gradeUpResultCanvasGroup.Object.IsOn = false;
    }

    /// <param name="viewModel">Of the grade that was just reached.</param>
    public void ShowGradeUpResultView(GradeUpViewModelBase viewModel)
    {
        // The view model already stands at the new grade: at CurrentGrade 3 the texts show 2 and
        // 3.
        _currentGradeResultText.Text = Texts.ResultBefore.Format(viewModel.CurrentGrade - 1);
        _currentGradeResultImage.Sprite = viewModel.PrevCurrentGradeSprite;
        _nextGradeResultText.Text = Texts.ResultAfter.Format(viewModel.CurrentGrade);
        _nextGradeResultImage.Sprite = viewModel.CurrentGradeSprite;
        SetSubPortraitReleaseMessage(viewModel.GetSubPortraitReleaseCount());
        // An earlier run is completed before the object is switched on, because its OnComplete
        // switches the object off.
        _sequence?.Complete();
        _gradeUpResultCanvasGroup.Object.IsOn = true;
        // Puts back what an earlier run left swapped: the old grade at 20 and unseen, the new one
        // at 90.
        Place(_currentGradeResult, Above, 1);
        Place(_nextGradeResult, Below, 0);
        // The steps take 0.2 + 0.2 + 0.5 + 1 + 0.2, in all 2.1 seconds; the joined fades run
        // inside the 0.5 of the move.
        _sequence = new Sequence()
            .Append(_gradeUpResultCanvasGroup.FadeTo(1, 0.2f)).Pause(0.2f)
            .Append(_currentGradeResult.Rect.MoveYTo(Below, 0.5f)).Join(_currentGradeResult.FadeTo(0, 0.3f))
            .Join(_nextGradeResult.Rect.MoveYTo(Above, 0.5f)).Join(_nextGradeResult.FadeTo(1, 0.3f)).Pause(1)
            .Append(_gradeUpResultCanvasGroup.FadeTo(0, 0.2f))
            .OnComplete(() => _gradeUpResultCanvasGroup.Object.IsOn = false).LinkTo(this);
    }

    /// <param name="count">The number of the place that the new grade has opened; 0 when it opened none.</param>
    public void SetSubPortraitReleaseMessage(uint count) => _messageText.Text = count == 0 ? "" : Texts.PlaceReleased.Format(count);

    static void Place(CanvasGroup group, float y, float alpha)
    {
        group.Rect.AnchoredPosition = group.Rect.AnchoredPosition with { Y = y };
        group.Alpha = alpha;
    }
}

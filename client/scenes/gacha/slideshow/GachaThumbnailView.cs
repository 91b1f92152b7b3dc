/*
 * Runs the slideshow of one group. Initialize clones a template for each picture and then listens
 * to the index of the view model and to whether the group is chosen. A timer and the taps only
 * move that index; its change leads to CrossFade, which does the visible work. Show starts
 * everything over when the choice changes, and fades the group as a whole through its own canvas
 * group.
 */
using Kelm.Scene.Gacha.ViewModel;

namespace Kelm.Scene.Gacha.View;

/// <summary>Shows the pictures of a group one after another; a tap turns to the next.</summary>
public sealed class GachaThumbnailView : Component
{
    const float GroupFadeDuration = 0.1f;

    readonly float _thumbnailSequenceInterval = 5, _thumbnailSequenceDuration = 0.6f;

    /// <summary>The usual layout, and the one for a card with two faces.</summary>
    readonly GachaThumbnailImageViewBase[] _thumbnailImageViews = [];

    readonly SceneObject _thumbnailImageContent = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly List<GachaThumbnailImageViewBase> _thumbnailList = [];
    /// <summary>
    /// Holds the running timer. Putting a new one in disposes the old, so there is never more than
    /// one.
    /// </summary>
    readonly SerialDisposable _disposable = new();
    GachaThumbnailViewModel _viewModel = null!;
    Tween? _showSequence, _hideSequence;

    public void Initialize(Observable<bool> isShown, GachaThumbnailViewModel viewModel)
    {
        // Pictures without a group can be set anew in the same view, so the clones of the last
        // call are removed first.
        if (viewModel.GroupId == 0) Clear();
        _viewModel = viewModel;
        foreach (var picture in viewModel.ThumbnailDataList) _thumbnailList.Add(MakeImage(picture));
        foreach (var template in _thumbnailImageViews) template.Object.IsOn = false;
        viewModel.SequenceIndex.Changes.Subscribe(CrossFade).RegisterTo(DestroyToken);
        // This comes last because the choice may be reported at once, and Show needs the view
        // model and the full list of pictures.
        isShown.Subscribe(Show).RegisterTo(DestroyToken);
    }

    /// <summary>From now on the whole interval passes until the next picture comes by itself.</summary>
    public void SetAutoChangeSequenceIndex() =>
        _disposable.Disposable = Observable.Interval(TimeSpan.FromSeconds(_thumbnailSequenceInterval)).Subscribe(_ => _viewModel.AddSequenceIndex());

    public void ShowAnimation() => Fade(ref _showSequence, 1);
    public void HideAnimation() => Fade(ref _hideSequence, 0);

    GachaThumbnailImageViewBase MakeImage(GachaThumbnailImageViewModel picture)
    {
        // Types 0 and 1 both take the first template and type 2 the second. A picture made from a
        // path keeps the default type 0.
        var view = _thumbnailImageViews[Math.Max((int)picture.ViewType - 1, 0)].Clone(_thumbnailImageContent.Transform);
        view.Transform.LocalPosition = default;
        view.Object.IsOn = true;
        // A picture that stands alone has no next one, so its taps do nothing.
        view.OnSelect.Where(_ => _thumbnailList.Count > 1).Subscribe(_ =>
        {
            _viewModel.AddSequenceIndex();
            SetAutoChangeSequenceIndex();
        }).RegisterTo(DestroyToken);
        // The picture joins the slideshow at once and gets its sprite when that is loaded.
        view.InitializeAsync(picture).Forget();
        return view;
    }

    void CrossFade(int index)
    {
        // With a single picture the one to show and the one to hide would be the same.
        if (_thumbnailList.Count < 2) return;
        _thumbnailList[index].ShowThumbnailAnimation(_thumbnailSequenceDuration);
        // The index moves forward by one, so the picture to hide is the one before: of three,
        // index 2 hides 1, and index 0 hides 2.
        _thumbnailList[index == 0 ? ^1 : index - 1].HideThumbnailAnimation(_thumbnailSequenceDuration);
    }

    /// <summary>A slideshow begins with its first picture whenever its group is chosen.</summary>
    void Show(bool isShown)
    {
        SetAutoChangeSequenceIndex();
        _viewModel.ReSetSequenceIndex();
        // The reset above can set off a cross-fade that takes the last picture for the one to
        // hide, even if another was on show. Setting each picture here without delay puts that
        // right.
        for (var i = 0; i < _thumbnailList.Count; i++)
            if (isShown && i == 0) _thumbnailList[i].ShowThumbnailAnimation(0);
            else _thumbnailList[i].HideThumbnailAnimation(0);
        if (isShown) ShowAnimation();
        else HideAnimation();
    }

    void Fade(ref Tween? running, float alpha)
    {
        _canvasGroup.CatchesTouches = alpha > 0;
        _showSequence?.Complete();
        _hideSequence?.Complete();
        running = _canvasGroup.FadeTo(alpha, GroupFadeDuration);
    }

    void Clear()
    {
        foreach (var view in _thumbnailList) view.Object.Destroy();
        _thumbnailList.Clear();
        foreach (var template in _thumbnailImageViews) template.Object.IsOn = true;
    }

    /// <summary>
    /// The timer is not bound to the destroy token, so it is stopped here.
    /// </summary>
    protected override void OnDestroyed() => _disposable.Dispose();
}

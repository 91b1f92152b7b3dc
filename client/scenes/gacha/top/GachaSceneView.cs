/*
 * Puts the gacha screen together and keeps its parts on the same group. InitializeAsync binds
 * everything to GachaSceneViewModel: the group list rebuilds the slideshows, the selected group
 * sets the buttons and labels, and the gauge follows its own value. The carousel is what changes
 * the selection, and the taps on buttons go out through the observables for others to act on.
 */
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Gacha.View;

/// <summary>The ticket booth: banners to choose from, a window full of pictures, and the tickets to draw with.</summary>
public sealed class GachaSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly GachaThumbnailView _gachaThumbnailView = null!;
    readonly SceneObject _gachaThumbnailViewContext = null!;
    readonly GachaCarouselView _gachaCarouselView = null!;
    readonly GachaButtonView[] _gachaButtonViewList = [];
    readonly ButtonView _statusInfoButtonView = null!, _gachaInfoButtonView = null!;
    readonly SceneObject _termView = null!;
    readonly RichLabel _termText = null!;
    readonly GachaGaugeView _gaugeView = null!;
    readonly List<SceneObject> _thumbnailViewList = [];

    public Observable<GachaDataModel> OnSelectGacha => Observable.Merge(_gachaButtonViewList.Select(static button => button.OnSelect));

    /// <summary>The player wants to see the cards that are featured.</summary>
    public Observable<Unit> OnStatusInfo => _statusInfoButtonView.OnClick();

    /// <summary>The player wants to know his chances.</summary>
    public Observable<Unit> OnGachaInfo => _gachaInfoButtonView.OnClick();

    public Task InitializeAsync(GachaSceneViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.Gacha);
        _gachaCarouselView.Initialize(viewModel);
        // This one is only the template for the clones and is not shown itself.
        _gachaThumbnailView.Object.IsOn = false;
        _gaugeView.Initialize();
        // The view model sets the list before the selection, so the slideshow of a newly selected
        // group exists by the time it is chosen.
        viewModel.GroupList.Subscribe(groups => MakeThumbnails(groups, viewModel.Selected)).RegisterTo(DestroyToken);
        viewModel.Selected.Subscribe(Show).RegisterTo(DestroyToken);
        viewModel.GachaGaugeViewModel.Subscribe(_gaugeView.UpdateView).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    /// <summary>A button for each slot of the group; the others are hidden.</summary>
    public void UpdateButtonView(GachaGroupViewModel group)
    {
        // Asked anew on each call, since the offer of a slot depends on what is used up and what
        // the player can pay now.
        var gachas = group.GetVisibleButtonDataList();
        // With three buttons and two offers the third gets null and hides; offers beyond the last
        // button are not shown.
        for (var i = 0; i < _gachaButtonViewList.Length; i++) _gachaButtonViewList[i].UpdateView(gachas.ElementAtOrDefault(i));
    }

    void MakeThumbnails(GachaGroupViewModel[] groups, Observable<GachaGroupViewModel> selected)
    {
        // The old slideshows go with their timers and subscriptions, so they no longer react to
        // the selection.
        foreach (var old in _thumbnailViewList) old.Destroy();
        _thumbnailViewList.Clear();
        foreach (var group in groups)
        {
            var view = _gachaThumbnailView.Clone(_gachaThumbnailViewContext.Transform);
            view.Transform.LocalPosition = _gachaThumbnailView.Transform.LocalPosition;
            // A clone of the hidden template starts hidden too.
            view.Object.IsOn = true;
            // Each slideshow listens to the same selection and turns it into yes or no for its own
            // group, so one is shown while the others hide.
            view.Initialize(selected.Select(shown => shown.GroupId == group.GroupId), new(group));
            _thumbnailViewList.Add(view.Object);
        }
    }

    void Show(GachaGroupViewModel group)
    {
        // Being shown counts as being read: this saves the group's gachas and clears its badge,
        // unless one of them was known already.
        GachaSceneViewModel.SetAlreadyReadGachaIds(group);
        UpdateButtonView(group);
        _statusInfoButtonView.Object.IsOn = group.Master.PickUpCardGroupId != 0;
        _gachaInfoButtonView.Object.IsOn = group.Master.GachaType != GachaType.Tutorial;
        // The end date appears only if the group asks for it and really has an end.
        _termView.IsOn = group.Master.IsEnableTerm() && !TimeUtility.IsEndless(group.EndAt);
        _termText.Text = GachaStrings.TermText.Format(group.EndAt);
    }
}

/*
 * Plays the unveiling under a cover that hides its beginning and its end. ReadyAsync closes the
 * cover, hides the stage and gives the model to the animation controller; WaitForResult then shows
 * the stage, plays, and closes the cover again. Both rely on the view objects being off whenever
 * nothing plays.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Presentation;

namespace Kelm.Scene.GachaProduction;

/// <summary>The stage on which drawn cards are unveiled, one by one. It ends when the last one has been seen.</summary>
public sealed class GachaProductionPresenter : PopupModulePresenterBase<GachaProductionPresenter, GachaProductionViewModel, Unit>
{
    const float CoverSeconds = 0.2f;

    /// <summary>Seen only while the production plays.</summary>
    readonly SceneObject[] _viewObjects = [];
    readonly GachaProductionAnimatorController _animationController = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Camera _baseCamera = null!;

    /// <summary>Over everything else of the module.</summary>
    readonly CanvasGroup _cover = null!;

    protected override CanvasSortOrder BottomCanvasSortOrder => CanvasSortOrder.GachaProduction;
    protected override float FadeInOutDuration { get; } = 0.8f;
    protected override bool WithUnload => true;

    /// <summary>A card that the player was given elsewhere. The music before it comes back.</summary>
    public static async Task ShowRewardProductionAsync(CardMaster master)
    {
        // The name is read before the show, because afterwards the player may hold another one.
        // Without a sound manager there is no player, and nothing is resumed.
        var player = SoundManager.Instance?.BGMPlayer;
        var music = player?.CurrentAudioName;
        await ShowModuleAsync(new(master, canSkip: true, CardImageMode.Default));
        if (player != null) SoundHelper.Play(player, music);
    }

    public override Task OnLoadAsync()
    {
        SetViewActive(false);
        _canvasHolder.UpdateOrder(CanvasSortOrder.GachaProduction);
        // Tied to DestroyToken, so the camera and the hold on mission notices last as long as this
        // presenter, not just for one show.
        GlobalModulesPresenter.Instance?.CameraManager.AddCamera(_baseCamera).RegisterTo(DestroyToken);
        GlobalModulesPresenter.Instance?.MissionNotices.HoldBack().RegisterTo(DestroyToken);
        return base.OnLoadAsync();
    }

    public void SetViewActive(bool value)
    {
        foreach (var view in _viewObjects) view.IsOn = value;
    }

    protected override Task ReadyAsync(GachaProductionViewModel model)
    {
        _cover.Alpha = 1;
        SetViewActive(false);
        // The controller gets the model before its sprites are loaded; only the returned task
        // tells when they are there.
        _animationController.Initialize(model);
        return model.LoadResourcesAsync();
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // Cancelling or failing skips the closing fade, but the finally block still hides the
        // stage.
        try
        {
            await _animationController.ReadyAsync();
            SetViewActive(true);
            // Started before the cover opens, so the first frame seen already belongs to the
            // animation. The task is awaited only after the fade, which is left out if the cover
            // is already clear.
            var playing = _animationController.PlayAsync(ct);
            if (_cover.Alpha > 0) await _cover.FadeTo(0, CoverSeconds);
            await playing;
            await _cover.FadeTo(1, CoverSeconds);
            return Unit.Default;
        }
        finally { SetViewActive(false); }
    }
}

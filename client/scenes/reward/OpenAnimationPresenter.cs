/*
 * Announces that something has opened: ReadyAsync sets the texts and hides the button, then
 * PlayAnimation slides a lock image upwards in steps. When that sequence completes it shows the
 * button, and WaitForResult ends on the button's first click, so the animation decides how soon
 * the popup can be left. The load model brings the texts, the sound and a switch for the extra
 * view, and the strings at the end are ready-made titles.
 */
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.OpenAnimation;

/// <summary>Something new is open to the player.</summary>
public sealed record OpenAnimationPresenterLoadModel
{
    /// <summary>None for silence.</summary>
    public SE? PlaySe { get; set; } = SE.OpenAnimationEffect;
    public string? Title { get; set; }
    public string? Description { get; set; }
    public bool IsShowUnderTitleView { get; set; }
}

/// <summary>A lock springs open. Only then can the player go on.</summary>
public sealed class OpenAnimationPresenter : PopupModulePresenterBase<OpenAnimationPresenter, OpenAnimationPresenterLoadModel, Unit>
{
    /// <summary>
    /// Heights on the lock's local Y axis: the first jerk lifts it by 2, the spring that follows by
    /// another 18.
    /// </summary>
    const float ClosedY = 120.5f, LooseY = 122.5f, OpenY = 140.5f;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly UiRect _lockUpImage = null!;
    readonly SceneObject _underTitleView = null!;
    readonly RichLabel _titleText = null!;
    readonly RichLabel _descriptionText = null!;
    readonly ButtonView _button = null!;
    Tween? _sequence;

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        _canvasHolder.UpdateOrder(CanvasSortOrder.OpenAnimation);
    }

    protected override async Task ReadyAsync(OpenAnimationPresenterLoadModel model)
    {
        if (model.PlaySe != null) await model.PlaySe.PreloadAsync();
        _button.Object.IsOn = false;
        _underTitleView.IsOn = model.IsShowUnderTitleView;
        _titleText.Text = model.Title ?? "";
        _descriptionText.Text = model.Description ?? "";
        // The label's parent is switched, not the label, so whatever surrounds an empty or missing
        // description goes with it.
        _descriptionText.Transform.Parent!.Object.IsOn = !string.IsNullOrEmpty(model.Description);
        model.PlaySe?.Play(interval: 0.01f);
        PlayAnimation();
    }

    protected override Task<Unit> WaitForResult(CancellationToken ct) => _button.OnClick().FirstAsync(ct);

    void PlayAnimation()
    {
        _sequence?.Complete();
        // The zero-second move puts the lock back to its closed height. Moves and pauses add up to
        // 0.2 + 0.1 + 0.2 + 0.4 + 1 = 1.9 seconds before the button appears.
        _sequence = new Sequence()
            .Append(MoveLock(ClosedY, 0)).Pause(0.2f)
            .Append(MoveLock(LooseY, 0.1f)).Pause(0.2f)
            .Append(MoveLock(OpenY, 0.4f)).Pause(1)
            .OnComplete(() => _button.Object.IsOn = true).LinkTo(this);
    }

    /// <summary>
    /// Y alone is replaced; the other coordinates come from where the lock stands when the tween is
    /// built.
    /// </summary>
    Tween MoveLock(float y, float seconds) => _lockUpImage.LocalMoveTo(_lockUpImage.LocalPosition with { Y = y }, seconds);
}

/// <summary>Titles for whoever opens it.</summary>
[MasterStringHolder]
public static class OpenAnimationStrings
{
    public static readonly MasterString AbilityBoard = "ルート開放";
    public static readonly MasterString Ruins = "迷宮探索開放";
    public static readonly MasterString PurchaseMissionPassPremium = "プレミアム開放";
}

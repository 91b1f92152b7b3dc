/*
 * Hides the magic circle, shadow or HP gauge of the acting figure, as its flags choose, and hands
 * the undoing of each to the view model as a disposable. Each public helper pairs one attachment
 * type with its way of hiding and showing; the shared Hide looks the attachment up, hides it at
 * once and returns the handle that shows it again. Only disposing of that handle brings the
 * attachment back here, so whoever calls a static helper directly has to keep it.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>
/// Single bits, so that values combine: 1 | 4 = 5 hides the circle and the gauge and leaves the
/// shadow.
/// </summary>
[Flags]
public enum BattleTimelineCharaAttachmentType { MagicCircle = 1, Shadow = 2, HPBar = 4 }

/// <summary>Hides what belongs to the acting figure until the action ends.</summary>
public sealed class HideAttachment : IBattleViewAction
{
    readonly BattleTimelineCharaAttachmentType _typeFlags = 0;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        var view = viewModel.Animator.View;
        if (_typeFlags.HasFlag(BattleTimelineCharaAttachmentType.MagicCircle)) viewModel.AddDisposable(HideMagicCircleView(view));
        if (_typeFlags.HasFlag(BattleTimelineCharaAttachmentType.Shadow)) viewModel.AddDisposable(HideShadow(view));
        if (_typeFlags.HasFlag(BattleTimelineCharaAttachmentType.HPBar)) viewModel.AddDisposable(HideHpGauge(view));
        return Task.CompletedTask;
    }

    // The results show it again.
    public static IDisposable HideMagicCircleView(BattleCharacterView view) =>
        Hide<BattleCharacterMagicCircleView>(view, static v => v.Object.IsOn = false, static v => v.Object.IsOn = true);
    public static IDisposable HideShadow(BattleCharacterView view) => Hide<BattleCharacterShadowView>(view, static v => v.Hide(), static v => v.FadeIn());
    public static IDisposable HideHpGauge(BattleCharacterView view) => Hide<BattleHpGaugeViewCanvas>(view, static v => v.Hide(), static v => v.FadeIn());
    public static IDisposable HideTensionIcon(BattleCharacterView view) =>
        Hide<BattleCharacterTensionViewCanvas>(view, static v => v.Object.IsOn = false, static v => v.Object.IsOn = true);

    static IDisposable Hide<T>(BattleCharacterView view, Action<T> hide, Action<T> show) where T : BattleCharacterViewAttachmentBase
    {
        // A figure without this attachment gives an empty handle, so callers need no check of
        // their own.
        if (view.GetAttachment<T>() is not { } attachment) return Disposable.Empty;
        hide(attachment);
        return Disposable.Create(() =>
        {
            // The attachment can be gone by the time the handle is disposed of, so it is tested
            // once more.
            if (attachment) show(attachment);
        });
    }
}

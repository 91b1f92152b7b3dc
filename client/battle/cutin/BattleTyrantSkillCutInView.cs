/*
 * Plays a King's tyrant cut-in while the King himself is lifted in the sorting order to stand in
 * front of it. PlayAsync hands the target to the event handler before the clip starts, because the
 * clip's events move the camera through StartFocus and EndFocus. Afterwards the order is restored
 * and the handler's target cleared.
 */
using Kelm.Common.Animation;
using Kelm.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>A King turns tyrant: his dark picture, and he himself in front of it.</summary>
public sealed class BattleTyrantSkillCutInView : Component
{
    readonly AnimationClipPlayer _animation = null!;
    readonly BattleTyrantSkillCutInAnimationEventHandler _eventHandler = null!;
    readonly SpriteRenderer[] _charaSpriteRenderers = [];

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public async Task PlayAsync(BattleCharacterView target, CancellationToken ct)
    {
        if (target.ViewModel is not BattleKingViewModel king) return;
        AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.TyrantSkillCutIn);
        foreach (var renderer in _charaSpriteRenderers) renderer.Sprite = king.TyrantSkillCutInSprite;
        // Taken before the order is raised, since the finally block needs the former value.
        var order = target.SortingOrder;
        try
        {
            _eventHandler.SetTarget(target);
            target.UpdateSortingOrder(BattleSortingOrder.TyrantSkillCutInChara);
            Object.IsOn = true;
            SE.BattleTyrantSkillCutIn.Play(1, false, 0.01f);
            await _animation.PlayAsync(ct);
        }
        finally
        {
            if (target) target.UpdateSortingOrder(order);
            if (this)
            {
                // Without a target both clip events do nothing, so one that arrives late can't
                // move the camera.
                _eventHandler.SetTarget(null);
                Object.IsOn = false;
            }
        }
    }
}

/// <summary>Called by the cut-in's clip: the camera goes close to the King, and back.</summary>
public sealed class BattleTyrantSkillCutInAnimationEventHandler : Component
{
    /// <summary>Of the screen, from its middle to the King: beside his dark picture, and whole.</summary>
    const float Place = 0.31f;

    [Live] BattleCharacterView? _target;

    public void SetTarget(BattleCharacterView? target) => _target = target;

    public void StartFocus()
    {
        if (!_target || BattleSceneView.Manager is not { } manager) return;
        var widest = BattleFocusSetting.TyrantCutIn;
        // FocusOffset.X is the lower limit. With a limit of -3, a computed side of 2 gives max(-3,
        // -2) = -2, while a side of 5 would give -5 and is held at -3.
        var side = MathF.Max(widest.FocusOffset.X, -manager.FieldCamera.CalcFocusSide(_target.Position, widest.FocusScale, Place));
        manager.SetFocus(_target, new(widest.FocusOffset with { X = side }, widest.FocusTime, widest.FocusScale));
    }

    public void EndFocus()
    {
        // Passing null for both releases the focus.
        if (_target) BattleSceneView.Manager?.SetFocus(null, null);
    }
}

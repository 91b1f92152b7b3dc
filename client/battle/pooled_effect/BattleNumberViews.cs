/*
 * Draws the figures for damage, recovery and a skill's total in views that the pools use again and
 * again. ShowAsync therefore sets anew the marks and order that the last use left behind, writes
 * the digits through BattleNumberLabels and returns the animation's task, whose end lets the pool
 * take the view back. Rehearse instead writes a sample number and sets the animation to a given
 * moment, without sound.
 */
using Kelm.Common.Animation;
using Kelm.Core.Utils;

namespace Kelm.Scene.Battle.View;

/// <summary>How much somebody has lost, and why so much or so little.</summary>
public sealed class BattleDamageValueEffectView : Component
{
    /// <summary>
    /// Places in the clip list of _animations, which must keep this order.
    /// </summary>
    const int AnimationIndexNormal = 0, AnimationIndexBigDamage = 1, AnimationIndexBlock = 2, AnimationIndexGuard = 3;
    const float BigScale = 1.2f;

    readonly Transform _stand = null!;
    readonly Canvas _canvas = null!;
    readonly RichLabel[] _damageValues = [];
    readonly SceneObject _criticalView = null!, _weakView = null!, _resistView = null!, _damageView = null!, _physicalView = null!, _magicalView = null!;
    readonly AnimationClipsPlayer _animations = null!;
    readonly UiRect _scaleRoot = null!;
    [Live] readonly NumberCharArray _valueCharArray = new(10, NumberCharArray.Option.None);

    public Task ShowAsync(BattleDamageData damageData, IBattlePooledEffectOwner owner, int orderOffset)
    {
        _stand.LocalPosition = owner.NumberOffset;
        // The slot from the pool comes on top of the owner's own order, so two numbers of one
        // owner differ only by their slots.
        _canvas.Order = orderOffset + owner.SortingOrder + BattleSortingOrderEx.NumValueViewOffset;
        // A hit of 0 turns this off and makes no sound below, but its animation still plays, such
        // as that for a miss.
        _damageView.IsOn = damageData.Value > 0;
        _criticalView.IsOn = damageData.IsCritical;
        _weakView.IsOn = damageData.AttributeRelation == BattleAttributeRelation.Weak;
        _resistView.IsOn = damageData.AttributeRelation == BattleAttributeRelation.Resist;
        _physicalView.IsOn = damageData.CalcType == BattleCalcType.Physical;
        // Whatever is not Physical counts as magical, so one of the two marks is on and the other
        // off.
        _magicalView.IsOn = damageData.CalcType != BattleCalcType.Physical;
        var isBig = damageData.IsCritical || damageData.ActionType.IsSpecialAction();
        _scaleRoot.LocalScale = new(isBig ? BigScale : 1);
        if (damageData.Value > 0 && BattleStaticResources.Instance is { } sounds) Play(isBig ? sounds.HighDamageSE : sounds.LowDamageSE, this);
        _damageValues.Show(_valueCharArray, damageData.Value);
        Object.IsOn = true;
        return _animations.PlayAsync(GetAnimationIndex(damageData, isBig));
    }

    internal void Rehearse(float moment)
    {
        _damageValues.Show(_valueCharArray, BattleNumberLabels.AllDigits);
        _animations.NormalizedTime = moment;
    }

    internal static void Play(AudioClip? clip, Component view) => BattleSoundManager.PlaySE(clip, BattleSECategory.Damage, view.Transform, default, 1);

    /// <summary>
    /// Size wins over judgement: a critical hit judged Miss plays clip 1, not clip 2.
    /// </summary>
    static int GetAnimationIndex(BattleDamageData damage, bool isBig) => isBig ? AnimationIndexBigDamage : damage.Judge switch
    {
        JudgeType.Miss => AnimationIndexBlock,
        JudgeType.Invalidate => AnimationIndexGuard,
        _ => AnimationIndexNormal,
    };
}

/// <summary>How much somebody has got back.</summary>
public sealed class BattleRecoveryValueEffectView : Component
{
    /// <summary>Less than this part of all HP is told in small figures, and so is what nobody needs.</summary>
    const float SmallPart = 0.05f;
    const float SmallScale = 0.65f;

    readonly Transform _stand = null!;
    readonly Canvas _canvas = null!;
    readonly RichLabel[] _values = [];
    readonly AnimationClipPlayer _animation = null!;
    readonly SceneObject _hpRecView = null!, _activeSkillGaugeView = null!, _ultSkillGaugeView = null!;
    [Live] readonly NumberCharArray _valueCharArray = new(10, NumberCharArray.Option.None);

    public Task ShowAsync(BattleRecoverData data, IBattlePooledEffectOwner owner, int orderOffset)
    {
        _stand.LocalPosition = owner.NumberOffset;
        _canvas.Order = orderOffset + owner.SortingOrder + BattleSortingOrderEx.NumValueViewOffset;
        _stand.LocalScale = new(IsSmall(data.Value, owner) ? SmallScale : 1);
        _values.Show(_valueCharArray, data.Value);
        _hpRecView.IsOn = true;
        _activeSkillGaugeView.IsOn = _ultSkillGaugeView.IsOn = false;
        return _animation.PlayAsync();
    }

    /// <summary>
    /// An owner at full HP gets small figures whatever the value. Otherwise, with MaxHp 2000 the
    /// limit is 100: 80 is small, 150 is not. An owner that is no BattleCharacterView with a view
    /// model gets full size.
    /// </summary>
    static bool IsSmall(int value, IBattlePooledEffectOwner owner) =>
        owner is BattleCharacterView { ViewModelBase: var who } && (who.Hp.Value >= who.Status.MaxHp || value < who.Status.MaxHp * SmallPart);

    internal void Rehearse(float moment)
    {
        _values.Show(_valueCharArray, BattleNumberLabels.AllDigits);
        _animation.NormalizedTime = moment;
    }
}

/// <summary>All that a King's special skill has done, in one large number.</summary>
public sealed class BattleTotalDamageEffectView : Component
{
    readonly Canvas _canvas = null!;
    readonly RichLabel[] _damageValues = [];
    readonly SceneObject[] _physicalView = [], _magicalView = [];
    readonly AnimationClipPlayer _animationClipPlayer = null!;
    [Live] readonly NumberCharArray _valueCharArray = new(10, NumberCharArray.Option.None);

    public Task ShowAsync(BattleCalcType calcType, uint totalValue)
    {
        // MakeRoom may have turned the canvas off during the last use, and nothing else in this
        // class turns it on again.
        _canvas.Object.IsOn = true;
        _canvas.Order = BattleSortingOrder.WholeFront;
        foreach (var view in _physicalView) view.IsOn = calcType == BattleCalcType.Physical;
        foreach (var view in _magicalView) view.IsOn = calcType != BattleCalcType.Physical;
        _damageValues.Show(_valueCharArray, (int)totalValue);
        Object.IsOn = true;
        BattleDamageValueEffectView.Play(BattleStaticResources.Instance?.HighDamageSE, this);
        return _animationClipPlayer.PlayAsync();
    }

    /// <summary>For whoever comes next.</summary>
    public void MakeRoom() => _canvas.Object.IsOn = false;

    protected override void OnUpdate()
    {
        // A cut-in hides the number for the rest of this use, not just while it plays. The
        // animation's task is not ended here, so the pool goes on waiting for it before taking the
        // view back.
        if (BattleSceneView.Manager?.SceneEffect.IsPlayingAnyCutIn() == true) MakeRoom();
    }

    internal void Rehearse(float moment)
    {
        _damageValues.Show(_valueCharArray, BattleNumberLabels.AllDigits);
        _animationClipPlayer.NormalizedTime = moment;
    }
}

static class BattleNumberLabels
{
    /// <summary>
    /// Holds each of the ten digits once and still fits an int, whose highest value is 2147483647.
    /// </summary>
    public const int AllDigits = 1234567890;

    /// <summary>
    /// SetValue overwrites the view's own buffer, and the labels get only the part from Start for
    /// Length, so no string is made here for a number. Labels that test false are passed over.
    /// </summary>
    public static void Show(this RichLabel[] labels, NumberCharArray digits, int value)
    {
        digits.SetValue(value);
        foreach (var label in labels)
            if (label) label.SetText(digits.Array.AsSpan(digits.Start, digits.Length));
    }
}

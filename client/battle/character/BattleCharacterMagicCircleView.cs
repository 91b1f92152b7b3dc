/*
 * Runs three pairs of skeleton effects for one figure: the plain circle, the flash for a gain and
 * the tyrant's circle. OnAttached makes the players and subscribes to the status, so it has to
 * come before the other calls. Tyrant mode and timelines both raise and lower one counter; while
 * it is above zero the tyrant's pair loops in place of the plain one. Gains start a delayed flash
 * that each further gain puts off again.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>The circle at the feet of a King, in halves before and behind him: plain, flashing when he gains something, and another one for
/// tyrants and saints.</summary>
public sealed class BattleCharacterMagicCircleView : BattleCharacterViewAttachmentBase
{
    /// <summary>Several gains at a time are one flash.</summary>
    const float BuffDelay = 0.5f;

    readonly SkeletonAnimation _defaultFront = null!, _defaultBack = null!;
    readonly SkeletonAnimation _buffFront = null!, _buffBack = null!;
    readonly SkeletonAnimation _tyrantFront = null!, _tyrantBack = null!;

    /// <summary>The reasons for showing the tyrant's circle.</summary>
    [Live] readonly ReactiveValue<int> _tyrantModeCounter = new();
    [Live] SkeletonEffectPlayer[] _defaultPlayers = [], _buffPlayers = [], _tyrantPlayers = [];
    [Live] TyrantMagicCircle[] _tyrantMagicCircles = [];
    [Live] BattleCharacterStateToggle? _isEnable;
    [Live] CancellationTokenSource? _ctsBuff;
    /// <summary>
    /// Chooses the skin the next time the tyrant's circle is switched on.
    /// </summary>
    bool _isSacredMagicCircle;
    /// <summary>
    /// Timeline starts that were counted and have not ended yet. An end is only taken back against
    /// one of these, so a start that was passed over cannot pull the counter down later.
    /// </summary>
    int _timelineReasons;

    public override void OnAttached(BattleCharacterView parent)
    {
        _defaultPlayers = Attach(_defaultFront, _defaultBack);
        _buffPlayers = Attach(_buffFront, _buffBack);
        _tyrantPlayers = Attach(_tyrantFront, _tyrantBack);
        _tyrantMagicCircles = [new(_tyrantFront), new(_tyrantBack)];

        var (model, flags, status) = (parent.ViewModelBase.Model, parent.ViewModelBase.Flags, parent.ViewModelBase.Status);
        _isEnable = status.KingsMagicCircle;
        // Only the first switching on plays the plain circle; later changes of the value do not
        // start it again.
        _isEnable.Where(static isOn => isOn).Take(1).Subscribe(_ => Show()).RegisterTo(DestroyToken);
        // A flash answers only the start of a visible, advantageous state, and none while the
        // flags hide state effects.
        status.OnUpdateState
            .Where(update => update is { Type: UpdateStateType.Start, State: { IsVisible: true, Tendency: BattleCharacterStateTendency.Advantageous } }
                && !flags.IsHideStateEffect)
            .Subscribe(_ => ShowBuffEffect()).RegisterTo(DestroyToken);
        // Only crossing zero matters. Tyrant mode raises the count to 1, a timeline to 2, and its
        // end brings it back to 1: the circle stays as it is throughout.
        _tyrantModeCounter.Changes.Select(static count => count > 0).DistinctUntilChanged().Subscribe(ChangeTyrantMode).RegisterTo(DestroyToken);
        // A tyrant stays one until he acts again.
        Action endTyrantMode = () => _tyrantModeCounter.Set(_tyrantModeCounter.Value - 1);
        // Switching on counts at once, but switching off is left to the model's next action, so
        // the circle outlasts the state itself.
        status.TyrantMode.Changes.Subscribe(isTyrant =>
        {
            if (isTyrant) _tyrantModeCounter.Set(_tyrantModeCounter.Value + 1);
            else model.AddOnNextAction(endTyrantMode);
        }).RegisterTo(DestroyToken);
    }

    public override void OnTimelineStart(BattleActionTimelineType type)
    {
        // Nothing is counted for a figure whose circle is not enabled, nor for this one timeline
        // type, which the end passes over as well.
        if (_isEnable is not { Value: true } || type == BattleActionTimelineType.UltSkillVelorin) return;
        // Set before the counter rises: leaving zero leads to ChangeTyrantMode, which reads this
        // flag to pick the skin.
        if (type == BattleActionTimelineType.UltSkillSacred) _isSacredMagicCircle = true;
        _timelineReasons++;
        _tyrantModeCounter.Set(_tyrantModeCounter.Value + 1);
    }

    /// <summary>Takes back what the start has added. The circle may have been granted in between.</summary>
    public override void OnTimelineEnd(BattleActionTimelineType type)
    {
        // An end without a counted start is ignored. Whether the circle is enabled is not asked
        // here, since that can have changed since the start.
        if (_timelineReasons == 0 || type == BattleActionTimelineType.UltSkillVelorin) return;
        if (type == BattleActionTimelineType.UltSkillSacred) _isSacredMagicCircle = false;
        _timelineReasons--;
        _tyrantModeCounter.Set(_tyrantModeCounter.Value - 1);
    }

    public void Show() => Play(_defaultPlayers, EffectPlaySetting.Retain);

    public void ShowBuffEffect()
    {
        // The flash still waiting is dropped and the delay begins anew: gains at 0 and 0.3 seconds
        // give one flash at 0.8.
        _ctsBuff?.Cancel();
        _ctsBuff = new();
        ShowBuffEffectAsync(_ctsBuff.Token).Forget();
    }

    public void ChangeTyrantMode(bool isActive)
    {
        // The skin is chosen only on switching on, so a circle that is ending keeps the one it
        // has.
        if (isActive)
            foreach (var circle in _tyrantMagicCircles) circle.UpdateSkin(_isSacredMagicCircle);
        foreach (var player in _tyrantPlayers) player.ToggleLoop(isActive);
        foreach (var player in _defaultPlayers) player.ToggleLoop(!isActive);
    }

    /// <summary>
    /// A flash still waiting must not play on a figure that is gone.
    /// </summary>
    protected override void OnDestroyed() => _ctsBuff?.Cancel();

    async Task ShowBuffEffectAsync(CancellationToken token)
    {
        await Wait.Seconds(BuffDelay, token);
        Play(_buffPlayers, EffectPlaySetting.OneShot);
    }

    static SkeletonEffectPlayer[] Attach(params SkeletonAnimation[] skeletons) =>
        Array.ConvertAll(skeletons, static s => SkeletonEffectPlayer.Attach(s, controlActivation: true)!);

    static void Play(SkeletonEffectPlayer[] players, EffectPlaySetting setting)
    {
        foreach (var player in players) player.Play(setting);
    }

    sealed class TyrantMagicCircle(SkeletonAnimation skeletonAnimation)
    {
        const string SkinNameTyrant = "tyrant", SkinNameSacred = "sacred";

        /// <summary>
        /// Both skins are looked up once, when the circle is attached. Without skeleton data the
        /// result is null.
        /// </summary>
        readonly SkeletonSkin? _skinTyrant = skeletonAnimation.Data?.FindSkin(SkinNameTyrant);
        readonly SkeletonSkin? _skinSacred = skeletonAnimation.Data?.FindSkin(SkinNameSacred);

        public void UpdateSkin(bool isSacred) => skeletonAnimation.Skin = isSacred ? _skinSacred : _skinTyrant;
    }
}

/*
 * Connects a skill's timeline with the objects of the stage, and mirrors it for flip mode. Bind
 * first turns and colours the timeline's own figures, then chooses the animator for the camera
 * track, binds the tracks by type and name, and lets the view settings adjust the player. In flip
 * mode the camera track drives a separate flipper object, which hands its motion on to the real
 * camera's transform in each late update until the timeline's object is switched off or gone.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Ties the tracks of an ultimate skill's timeline to the stage on which it is about to play.</summary>
public sealed class BattleTimelineBindings : Component
{
    const string CameraAnimationTrack = "CameraAnimationTrack", TargetViewTransform = "TargetViewTransform";

    readonly BattleFieldSpotlightView _spotlightView = null!;
    readonly BattleFieldCamera _fieldCamera = null!;
    readonly BattleScreenColorEffectView _colorEffectView = null!;
    readonly BattleUltSkillCutInView? _ultVelorinCutInView, _ultSacredCutInView, _ultTyrantCutInView;
    readonly Animator _cameraAnimator = null!;

    /// <summary>Made when a ghost King first needs it.</summary>
    [Live] BattleTimelineCameraFlipper? _cameraFlipper;

    public void Bind(TimelinePlayer player, BattleCharacterView? targetView, BattleActionTimelineType timelineType, bool isFlipMode)
    {
        player.Object.GetOrAddComponent<BattleTimelineObjectManager>().Initialize(isFlipMode, targetView.OrNull()?.ViewModel?.EffectColor ?? Color.White);
        var cameraAnimator = _cameraAnimator;
        if (isFlipMode)
        {
            // Kept for later timelines, and made anew only if there is none or the old one has
            // been destroyed.
            _cameraFlipper = _cameraFlipper.OrNull() ?? MakeCameraFlipper();
            _cameraFlipper.SetMonitor(player.Object);
            // The track now moves the flipper, and the real camera animator is left unbound, so
            // that only the mirrored motion reaches the camera.
            cameraAnimator = _cameraFlipper.Animator;
        }
        BindTracks(player);

        // A setting may have brought another timeline, whose tracks know nothing of the stage yet.
        var bound = player.Timeline;
        foreach (var settings in player.Object.GetComponents<BattleTimelineViewSettings>()) settings.Apply(timelineType);
        // Bindings belong to tracks, so they are repeated only when the settings have replaced the
        // timeline.
        if (player.Timeline != bound) BindTracks(player);

        void BindTracks(TimelinePlayer target)
        {
            Bind<BattleTimelineSpotlightTrack>(target, _spotlightView);
            Bind<BattleTimelineCameraTrack>(target, _fieldCamera);
            Bind<BattleTimelineShakeEffectTrack>(target, _fieldCamera);
            Bind<BattleTimelineColorEffectTrack>(target, _colorEffectView);
            if (timelineType.Choose(_ultVelorinCutInView, _ultSacredCutInView, _ultTyrantCutInView) is { } cutIn)
                Bind<BattleTimelineUltSkillCutInTrack>(target, cutIn);
            // The name keeps other animator tracks of the timeline from being tied to the camera.
            Bind<AnimatorTrack>(target, cameraAnimator, CameraAnimationTrack);
            if (targetView) Bind<BattleTimelineTransformTrack>(target, targetView.ViewBody.Transform, TargetViewTransform);
        }
    }

    BattleTimelineCameraFlipper MakeCameraFlipper()
    {
        // Placed under the same parent as the camera animator, so that local positions and
        // rotations mean the same for both.
        var flipper = new SceneObject("CameraFlipper", _cameraAnimator.Transform.Parent).AddComponent<BattleTimelineCameraFlipper>();
        flipper.SetTarget(_cameraAnimator.Transform);
        return flipper;
    }

    static void Bind<T>(TimelinePlayer player, EngineObject target, string name = "") where T : TimelineTrack
    {
        // Types must match exactly, so a derived track is passed over. Names need only begin
        // alike: "CameraAnimationTrack (1)" is bound too.
        foreach (var track in player.Timeline?.Tracks ?? [])
            if (track.GetType() == typeof(T) && track.Name.StartsWith(name, StringComparison.Ordinal)) player.Bind(track, target);
    }
}

/// <summary>Turns and colours the figures that belong to a timeline itself.</summary>
public sealed class BattleTimelineObjectManager : Component
{
    [Live] bool _isFlipMode;
    [Live] Color _color = Color.Clear;

    public void Initialize(bool isFlipMode, Color color)
    {
        // Turning negates the scale, so it may happen only when the flag changes. Done twice for
        // the same flag, X would go from 1 to -1 and back to 1.
        if (isFlipMode != _isFlipMode)
        {
            _isFlipMode = isFlipMode;
            foreach (var skeleton in GetComponentsBelow<SkeletonAnimation>(inactiveToo: true))
                skeleton.Transform.LocalScale = skeleton.Transform.LocalScale with { X = -skeleton.Transform.LocalScale.X };
        }
        if (color == _color) return;
        _color = color;
        foreach (var skeleton in GetComponentsBelow<SkeletonAnimation>(inactiveToo: true)) skeleton.Color = color;
    }
}

/// <summary>Plays the camera's own motion in place of the camera, which follows it mirrored.</summary>
public sealed class BattleTimelineCameraFlipper : Component
{
    [Live] SceneObject? _monitor;
    [Live] Transform? _target;
    /// <summary>
    /// True once the monitored object has been seen active. Without it, an object not yet switched
    /// on would be taken for one that has ended.
    /// </summary>
    [Live] bool _isStarted;

    public Animator Animator => field ??= Object.GetOrAddComponent<Animator>();

    public void SetTarget(Transform target) => _target = target;

    /// <summary>It follows until this object has been switched on and off again.</summary>
    public void SetMonitor(SceneObject obj) => (_monitor, _isStarted, Enabled) = (obj, false, true);

    protected override void OnLateUpdate()
    {
        // Ends when the object is gone, or is inactive after having been active. Disabling stops
        // the updates until SetMonitor enables them again.
        if (_monitor.OrNull() is not { } monitor || !monitor.IsActive && _isStarted)
        {
            (_monitor, Enabled) = (null, false);
            return;
        }
        _isStarted |= monitor.IsActive;
        if (_target.OrNull() is not { } target) return;
        target.LocalPosition = Transform.LocalPosition with { X = -Transform.LocalPosition.X };
        // The inverse turns as far the other way about the same axis: 10 degrees become -10.
        target.LocalRotation = Quaternion.Inverse(Transform.LocalRotation);
    }
}

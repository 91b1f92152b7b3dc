/*
 * Plays the battle's animation types on a skeleton and publishes what the skeleton reports as
 * battle events. Initialize has to run first: it stores the view, fills the map from battle type
 * to animation, hooks the skeleton's callbacks and then lets the subclass adjust the map in
 * OnInitialized. Names and tracks come from the optional extra settings, or else from the
 * subclass. One-shot animations return through ToIdle, which starts the loop that the idle
 * animation has chosen. Skeleton events go the other way, out through OnEvent and to the sound
 * settings.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>Turns what the battle asks for into animations of a skeleton, and their events into moments of the battle.</summary>
public abstract class BattleSkeletonAnimationTableBase : BattleAnimationTableBase
{
    /// <summary>
    /// Special1 to Special9 must stay consecutive, as the setup loop and the default names both
    /// count from Special1. A number need not match the prefix of its name: IdleDying is 20080, but
    /// its motion is "80_dying".
    /// </summary>
    public enum SkeletonAnimationType : uint
    {
        Idle = 0, Run = 1,
        Attack = 10, Skill1 = 20, Skill2 = 21, Skill3 = 22,
        Special1 = 30, Special2 = 31, Special3 = 32, Special4 = 33, Special5 = 34, Special6 = 35, Special7 = 36, Special8 = 37, Special9 = 38,
        IdleGreat = 80, IdleGood = 81, IdleBad = 82, IdleTerrible = 83,
        BattleStart = 90, BattleWin = 91, BattleLose = 92,
        TyrantStart = 100, TyrantIdle = 101, TyrantEnd = 102,
        IdleDying = 20080, DamagedStart = 30085, DamagedEnd = 30086, BattleStartIdle = 30091, ColorChange = 30095,
    }

    /// <summary>
    /// Loop repeats and gives callers no time to wait for. Hold plays once and starts nothing
    /// afterwards. Idle plays once and then returns to the idle loop, unless the play flag holds
    /// it.
    /// </summary>
    public enum SimpleAnimationEnd { Loop = 0, Hold = 1, Idle = 2 }

    /// <summary>What the events of one animation mean, and where they happen.</summary>
    public sealed class AnimationEventSetting
    {
        /// <summary>
        /// Compared with the motion's name in the skeleton, not with a battle type. Several
        /// settings may name the same motion, and then all of them apply.
        /// </summary>
        readonly string _targetAnimation = "";
        readonly Transform? _startEventRoot;
        readonly EventDefine[] _eventDefines = [];

        internal string TargetAnimation => _targetAnimation;
        internal Transform? StartEventRoot => _startEventRoot;
        internal EventDefine[] EventDefines => _eventDefines;
    }

    public sealed class EventDefine
    {
        readonly string _skeletonEventName = "";
        readonly BattleAnimationEventType _eventType = BattleAnimationEventType.Default;
        readonly Transform? _eventRoot;

        internal string SkeletonEventName => _skeletonEventName;
        internal BattleAnimationEventType EventType => _eventType;
        internal Transform? EventRoot => _eventRoot;
    }

    protected const float DefaultMixDuration = 0.1f;

    readonly SkeletonAnimation _skeleton = null!;
    readonly Transform? _defaultEventRoot;
    readonly AnimationEventSetting[] _eventSettings = [];
    readonly BattleSkeletonAnimationTableEx? _extraSettings;
    readonly BattleSkeletonAnimationSESetting? _seSetting;
    [Live] readonly Subject<BattleAnimationEventData> _eventSubject = new();
    [Live] readonly Dictionary<BattleAnimationType, IBattleAnimation> _animations = [];
    /// <summary>
    /// Kept beside the map because ToIdle reads this field: overriding Idle in the map would not
    /// change where finished animations return.
    /// </summary>
    [Live] IdleAnimation? _idleAnimation;

    [Live] protected BattleCharacterView View { get; private set; } = null!;
    public SkeletonAnimation SkeletonAnimation => _skeleton;
    public SkeletonData? SkeletonData => _skeleton.Data;
    public override Observable<BattleAnimationEventData> OnEvent => _eventSubject;

    /// <summary>The animation and the track of a kind; no name when the figure has none.</summary>
    protected abstract (string? Name, int Track) GetAnimationInfo(SkeletonAnimationType type);
    protected abstract void OnInitialized();

    /// <summary>
    /// The special skills build their names from the number: Special3 is 32, and 32 - 30 + 1 is 3,
    /// which gives "32_special_skill_03". A type without an arm throws, so a new value needs its
    /// name here before a table that relies on these defaults looks it up.
    /// </summary>
    public static string GetDefaultSkeletonAnimationName(SkeletonAnimationType type) => type switch
    {
        SkeletonAnimationType.Idle => "00_idle",
        SkeletonAnimationType.Run => "01_run",
        SkeletonAnimationType.Attack => "10_attack",
        SkeletonAnimationType.Skill1 => "20_skill_01",
        SkeletonAnimationType.Skill2 => "21_skill_02",
        SkeletonAnimationType.Skill3 => "22_skill_03",
        >= SkeletonAnimationType.Special1 and <= SkeletonAnimationType.Special9 => $"{(int)type}_special_skill_{type - SkeletonAnimationType.Special1 + 1:00}",
        SkeletonAnimationType.IdleGreat => "80_idle_great",
        SkeletonAnimationType.IdleGood => "81_idle_good",
        SkeletonAnimationType.IdleBad => "82_idle_bad",
        SkeletonAnimationType.IdleTerrible => "83_idle_terrible",
        SkeletonAnimationType.BattleStart => "90_battle_start",
        SkeletonAnimationType.BattleWin => "91_battle_win",
        SkeletonAnimationType.BattleLose => "92_battle_lose",
        SkeletonAnimationType.TyrantStart => "05_tyrant_start",
        SkeletonAnimationType.TyrantIdle => "06_tyrant_idle",
        SkeletonAnimationType.TyrantEnd => "07_tyrant_end",
        SkeletonAnimationType.IdleDying => "80_dying",
        SkeletonAnimationType.DamagedStart => "85_hit_start",
        SkeletonAnimationType.DamagedEnd => "86_hit_end",
        SkeletonAnimationType.BattleStartIdle => "91_battle_start_idle",
        SkeletonAnimationType.ColorChange => "95_color_change",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    public override void Initialize(BattleCharacterView view, IBattleCharacterViewModel viewModel)
    {
        View = view;
        var model = (BattleCharacterViewModelBase)viewModel;
        _skeleton.Color = model.EffectColor;
        _skeleton.Clear();
        // Without skeleton data nothing is registered or hooked and OnInitialized is not called,
        // so GetAnimation gives null and ToIdle does nothing.
        if (SkeletonData == null) return;
        // Has to come before OnInitialized, or the standard entries would overwrite those a
        // subclass puts in with OverrideAnimation.
        SetupAnimations(model);
        _skeleton.Fired += OnSkeletonEvent;
        _skeleton.Started += OnSkeletonStart;
        OnInitialized();
    }

    public override IBattleAnimation? GetAnimation(BattleAnimationType type) => _animations.GetValueOrDefault(type);

    public void ToIdle() => _idleAnimation?.PlayStart(BattleAnimationPlayFlag.None);

    /// <summary>Plays an animation directly; false when the skeleton lacks it.</summary>
    public bool PlaySkeletonAnimation(SkeletonAnimationType type, bool isLoop)
    {
        // Goes by skeleton type and past the map, so animations set with OverrideAnimation have no
        // influence here.
        if (GetSkeletonAnimation(type) is not ({ } animation, var track)) return false;
        var entry = Play(animation, isLoop, track);
        if (!isLoop) entry.Completed += CompleteToIdle;
        return true;
    }

    public void SetSkin(SkeletonSkin? skin) => _skeleton.Skin = skin;

    protected void OverrideAnimation(BattleAnimationType type, IBattleAnimation animation) => _animations[type] = animation;

    /// <summary>
    /// Starts a motion with the common mix time. Callers hang their completion handlers on the
    /// returned entry.
    /// </summary>
    protected SkeletonEntry Play(SkeletonMotion animation, bool isLoop, int track)
    {
        var entry = _skeleton.Set(animation, isLoop, track);
        entry.MixTime = DefaultMixDuration;
        return entry;
    }

    protected SkeletonMotion? Find(string name) => SkeletonData?.FindMotion(name);
    protected void CompleteToIdle(SkeletonEntry _) => ToIdle();

    (SkeletonMotion? Animation, int Track) GetSkeletonAnimation(SkeletonAnimationType type)
    {
        // A name from the extra settings wins and brings its own track; a missing entry or a null
        // name falls back to the subclass. Only the name decides, so an extra name that the
        // skeleton lacks gives no animation, not the usual one.
        var (name, track) = _extraSettings.OrNull()?.GetAnimationInfo(type) is ({ } special, var specialTrack)
            ? (special, specialTrack)
            : GetAnimationInfo(type);
        return name == null ? (null, 0) : (Find(name), track);
    }

    void SetupAnimations(BattleCharacterViewModelBase viewModel)
    {
        Add(BattleAnimationType.Run, SkeletonAnimationType.Run, SimpleAnimationEnd.Loop);
        Add(BattleAnimationType.BattleStart, SkeletonAnimationType.BattleStart, SimpleAnimationEnd.Idle);
        Add(BattleAnimationType.BattleWin, SkeletonAnimationType.BattleWin, SimpleAnimationEnd.Hold);
        Add(BattleAnimationType.BattleLose, SkeletonAnimationType.BattleLose, SimpleAnimationEnd.Hold);
        Add(BattleAnimationType.NormalAttack, SkeletonAnimationType.Attack, SimpleAnimationEnd.Idle);
        Add(BattleAnimationType.Skill1, SkeletonAnimationType.Skill1, SimpleAnimationEnd.Idle);
        Add(BattleAnimationType.Skill2, SkeletonAnimationType.Skill2, SimpleAnimationEnd.Idle);
        Add(BattleAnimationType.Skill3, SkeletonAnimationType.Skill3, SimpleAnimationEnd.Idle);
        // Walks both enums in step: i = 8 reaches SkeletonAnimationType.Special9, as 30 + 8 is 38.
        // The battle type needs its nine values in a row as well.
        for (var i = 0; i < 9; i++) Add(BattleAnimationType.Special1 + i, SkeletonAnimationType.Special1 + (uint)i, SimpleAnimationEnd.Idle);
        Add(BattleAnimationType.Damaging, SkeletonAnimationType.DamagedStart, SimpleAnimationEnd.Hold);
        // Death uses the flinch motion too, but holds, so its end does not lead back to idle.
        Add(BattleAnimationType.Dead, SkeletonAnimationType.DamagedStart, SimpleAnimationEnd.Hold);
        Add(BattleAnimationType.TyrantStart, SkeletonAnimationType.TyrantStart, SimpleAnimationEnd.Idle);
        Add(BattleAnimationType.TyrantIdle, SkeletonAnimationType.TyrantIdle, SimpleAnimationEnd.Loop);
        Add(BattleAnimationType.TyrantEnd, SkeletonAnimationType.TyrantEnd, SimpleAnimationEnd.Idle);
        Add(BattleAnimationType.ColorChange, SkeletonAnimationType.ColorChange, SimpleAnimationEnd.Idle);
        // Comes after the entries above because the constructor looks up BattleStart in the map.
        _animations[BattleAnimationType.Idle] = _idleAnimation = new(this, viewModel);
        // Entered even when the skeleton has no flinch; PlayStart then returns 0 and leaves the
        // skeleton alone.
        _animations[BattleAnimationType.Damaged] = new DamagedAnimation(this);

        // A motion the skeleton lacks gets no entry, so GetAnimation returns null for that type.
        void Add(BattleAnimationType type, SkeletonAnimationType skeletonType, SimpleAnimationEnd end)
        {
            if (SimpleAnimation.Create(this, skeletonType, end) is { } animation) _animations[type] = animation;
        }
    }

    /// <summary>An event that bears the name of its animation is the hit, unless the settings say otherwise.</summary>
    void OnSkeletonEvent(SkeletonEntry entry, string name)
    {
        // Stays false only if no setting defines this event for this motion. An event "10_attack"
        // in the motion "10_attack" is then published as Default at the default root; once a
        // setting defines it, only the defined types go out. The sound is asked for in either
        // case.
        var isKnown = false;
        foreach (var setting in _eventSettings)
        {
            if (setting.TargetAnimation != entry.Motion.Name) continue;
            foreach (var define in setting.EventDefines)
            {
                if (define.SkeletonEventName != name) continue;
                isKnown = true;
                _eventSubject.OnNext(new(define.EventType, define.EventRoot));
            }
        }
        if (!isKnown && name == entry.Motion.Name) _eventSubject.OnNext(new(BattleAnimationEventType.Default, _defaultEventRoot));
        _seSetting.OrNull()?.Play(entry.Motion.Name, name);
    }

    void OnSkeletonStart(SkeletonEntry entry)
    {
        // Each setting for this motion publishes its own Start, with its own root, so two settings
        // give two events.
        foreach (var setting in _eventSettings)
            if (setting.TargetAnimation == entry.Motion.Name) _eventSubject.OnNext(new(BattleAnimationEventType.Start, setting.StartEventRoot));
        _seSetting.OrNull()?.Play(entry.Motion.Name, "");
    }

    protected sealed class SimpleAnimation : IBattleAnimation
    {
        readonly BattleSkeletonAnimationTableBase _parent;
        readonly SkeletonMotion _animation;
        readonly int _trackIndex;
        readonly SimpleAnimationEnd _onEndType;

        SimpleAnimation(BattleSkeletonAnimationTableBase parent, SkeletonMotion animation, int trackIndex, SimpleAnimationEnd onEndType) =>
            (_parent, _animation, _trackIndex, _onEndType) = (parent, animation, trackIndex, onEndType);

        /// <summary>Called once, at the next start.</summary>
        public Action? OnPlayStartOnce { get; set; }

        public static SimpleAnimation? Create(BattleSkeletonAnimationTableBase parent, SkeletonAnimationType type, SimpleAnimationEnd onEnd) =>
            parent.GetSkeletonAnimation(type) is ({ } animation, var track) ? new(parent, animation, track, onEnd) : null;

        public float PlayStart(BattleAnimationPlayFlag flag)
        {
            var once = OnPlayStartOnce;
            // Cleared before the call, so the action runs for one start only and may itself set a
            // new one without losing it.
            OnPlayStartOnce = null;
            once?.Invoke();
            var isLoop = _onEndType == SimpleAnimationEnd.Loop;
            // A loop that is already on its track goes on undisturbed; setting it again would jump
            // back to its first frame.
            if (isLoop && _parent._skeleton.Current(_trackIndex)?.Motion == _animation) return 0;
            var entry = _parent.Play(_animation, isLoop, _trackIndex);
            if (isLoop) return 0;
            if (_onEndType == SimpleAnimationEnd.Idle && !flag.IsHoldOnEnd()) entry.Completed += _parent.CompleteToIdle;
            // The motion's length is what callers wait for. Loops return 0 above, as they have no
            // end.
            return _animation.Length;
        }
    }

    /// <summary>How the figure waits: as its HP, its tension and its tyrant mode want it.</summary>
    sealed class IdleAnimation : IBattleAnimation
    {
        const float DyingShare = 0.3f;

        readonly BattleCharacterViewModelBase _viewModel;
        readonly SimpleAnimation? _default, _dying, _tyrant;
        /// <summary>
        /// Indexed by the tension value, from 0 for terrible to 4 for great. Index 2 is null on
        /// purpose and falls back to the default idle, as does a step whose motion is missing.
        /// </summary>
        readonly SimpleAnimation?[]? _tension;
        SimpleAnimation? _current;

        public IdleAnimation(BattleSkeletonAnimationTableBase parent, BattleCharacterViewModelBase viewModel)
        {
            _viewModel = viewModel;
            _current = _default = Create(SkeletonAnimationType.Idle);
            if (Create(SkeletonAnimationType.BattleStartIdle) is { } before)
            {
                // Only the starting choice: Update never picks this loop again. The first play of
                // BattleStart calls Update, so the figure ends that animation in a normal idle.
                _current = before;
                if (parent.GetAnimation(BattleAnimationType.BattleStart) is SimpleAnimation start) start.OnPlayStartOnce = Update;
                parent.View.GetAttachment<BattleCharacterShadowView>()?.Hide();
            }
            // HP is watched only if there is a dying motion, since otherwise it cannot change the
            // choice.
            if ((_dying = Create(SkeletonAnimationType.IdleDying)) != null) UpdateAfter(viewModel.Hp.Changes);
            var status = viewModel.Status;
            if (status.Tension.IsEnable)
            {
                _tension = [Create(SkeletonAnimationType.IdleTerrible), Create(SkeletonAnimationType.IdleBad), null, Create(SkeletonAnimationType.IdleGood),
                    Create(SkeletonAnimationType.IdleGreat)];
                UpdateAfter(status.Tension.Value.Changes);
            }
            if (viewModel.Model.CharacterType == BattleCharacterType.King)
            {
                _tyrant = Create(SkeletonAnimationType.TyrantIdle);
                UpdateAfter(status.TyrantMode.Changes);
            }

            SimpleAnimation? Create(SkeletonAnimationType type) => SimpleAnimation.Create(parent, type, SimpleAnimationEnd.Loop);
            // Ties the subscription to the table's life, so no change reaches Update after the
            // table is destroyed.
            void UpdateAfter<T>(Observable<T> changes) => changes.Subscribe(_ => Update()).RegisterTo(parent.DestroyToken);
        }

        public float PlayStart(BattleAnimationPlayFlag flag) => _current?.PlayStart(flag) ?? 0;

        /// <summary>Seen when the figure next goes back to its idle.</summary>
        void Update()
        {
            var status = _viewModel.Status;
            // The order is the priority: tyrant mode, then low HP, then tension, then the default.
            // Dying needs HP strictly below 30 percent: of 1000 HP, 299 counts and 301 does not.
            // Only the choice changes here; nothing is played until PlayStart.
            _current = _tyrant != null && status.TyrantMode.Value ? _tyrant
                : _dying != null && status.MaxHp * DyingShare > _viewModel.Hp.Value ? _dying
                : _tension?[(int)status.Tension.Value.Value] ?? _default;
        }
    }

    /// <summary>The figure flinches, and recovers when it has not been hit for a moment.</summary>
    sealed class DamagedAnimation(BattleSkeletonAnimationTableBase parent) : IBattleAnimation
    {
        const float HitStopDuration = 0.5f;

        /// <summary>
        /// Both motions are looked up once, when the table is set up. The end's own track is
        /// dropped, because it has to follow the flinch on the flinch's track.
        /// </summary>
        readonly (SkeletonMotion? Animation, int Track) _start = parent.GetSkeletonAnimation(SkeletonAnimationType.DamagedStart);
        readonly SkeletonMotion? _end = parent.GetSkeletonAnimation(SkeletonAnimationType.DamagedEnd).Animation;

        public float PlayStart(BattleAnimationPlayFlag flag)
        {
            if (_start is not ({ } start, var track)) return 0;
            var skeleton = parent._skeleton;
            // A hit during a flinch whose follow-up is already queued only sets that entry's
            // delay. The flinch does not start over, and no second end or completion handler piles
            // up.
            if (skeleton.Current(track) is { Next: { } queued } current && current.Motion == start)
            {
                queued.Delay = HitStopDuration;
                return 0;
            }
            parent.Play(start, false, track);
            // Without an end motion an empty entry takes its place, so there is still something
            // whose completion leads back to idle.
            var end = _end != null ? skeleton.Add(_end, delay: HitStopDuration, track: track) : skeleton.AddEmpty(delay: HitStopDuration, track: track);
            if (!flag.IsHoldOnEnd()) end.Completed += parent.CompleteToIdle;
            // Zero, so that an action does not wait for its target to recover.
            return 0;
        }
    }
}

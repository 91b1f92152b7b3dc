using Vintrel.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>
/// The top of an effect's template. Each time it is used it is placed, sized, mirrored, turned and coloured anew, as whoever
/// emits it wants.
/// </summary>
public abstract class BattleEffectViewBase : Component
{
    /// <summary>The way in which a template was drawn.</summary>
    public enum EffectDirection { None = 0, Leftward = 1, Rightward = 2 }

    readonly EffectDirection _direction = EffectDirection.None;
    readonly EffectViewChangerBase[] _viewChanger = [];

    /// <summary>It always faces the camera.</summary>
    readonly bool _dirToCamera;
    [Live] BattleEffectColorSetter? _colorSetter;

    /// <summary>An effect has just been made ready.</summary>
    public static event Action<BattleEffectViewBase>? OnActivateEffect;

    [Live] protected SortingGroup SortingGroup { get; private set; } = null!;
    public virtual int SortingOrder => SortingGroup.Order;
    [Live] public virtual float ViewScale { get; private set; } = 1;

    /// <summary>Where it points, in the world; none while nobody has said so.</summary>
    [Live] public Vector3? TargetDirection { get; private set; }

    /// <summary>Whoever emits it faces left.</summary>
    [Live] public bool IsLeftward { get; private set; }

    /// <summary>Points to a place of the field.</summary>
    public void SetDirectionTo(Vector3 localPosition)
    {
        var point = BattleSceneView.Manager!.LocalToWorld(localPosition);
        if (point.Length() < 1e-4f) return;
        TargetDirection = Unit(point - Transform.Position);
        Turn();
    }

    /// <summary>Points along a direction of the field.</summary>
    public void SetLocalDirection(Vector3 localDirection)
    {
        if (localDirection.Length() < 1e-4f) return;
        TargetDirection = Unit(BattleSceneView.Manager!.ToWorldDirection(localDirection), 0);
        Turn();
    }

    protected void Initialize(BattlePooledEffectArgs args)
    {
        var (parameters, setting) = (args.ViewParameters, args.EmitSetting);
        ViewScale = args.Owner.ViewScale * args.Scale;
        IsLeftward = parameters != null && _direction != EffectDirection.None && parameters.IsLeftward;
        var isMirrored = parameters != null && _direction != EffectDirection.None && IsLeftward != (_direction == EffectDirection.Leftward);
        Transform.LocalScale = new(isMirrored ? -ViewScale : ViewScale, ViewScale, ViewScale);
        SortingGroup = SortingGroup.OrNull() ?? Object.GetOrAddComponent<SortingGroup>();
        foreach (var changer in _viewChanger) changer.Apply(parameters);

        if (setting.Parent != null) Transform.SetParent(setting.Parent.EffectRoot);
        SortingGroup.Order = setting.SortingOrder;
        Transform.Position = setting.WorldPosition;
        TargetDirection = args.EffectDirection is { } direction ? Unit(direction) : null;
        Turn();
        if (Transform.Parent is { } parent && parent.Object.Layer != Object.Layer) Object.SetLayerRecursively(parent.Object.Layer);

        var color = parameters?.SkillContext?.Owner.ViewModel?.EffectColor ?? Color.White;
        if (color != Color.White || _colorSetter) (_colorSetter = _colorSetter.OrNull() ?? Object.GetOrAddComponent<BattleEffectColorSetter>()).SetColor(color);
        OnActivateEffect?.Invoke(this);
    }

    protected override void OnLateUpdate()
    {
        if (_dirToCamera) Turn();
    }

    void Turn()
    {
        if (_dirToCamera && BattleSceneView.Manager?.FieldCamera.CameraRoot is { } camera) Transform.Forward = Transform.Position - camera.Position;
        if (TargetDirection is not { } direction || _direction == EffectDirection.None) return;
        if (_dirToCamera)
        {
            // As far as the camera can see it.
            var forward = Transform.Forward;
            direction -= forward * Vector3.Dot(direction, forward);
        }
        if (direction.LengthSquared() > 1e-10f) Transform.Right = IsLeftward ? -direction : direction;
    }

    static Vector3 Unit(Vector3 v, float least = 1e-5f) => v.Length() > least ? Vector3.Normalize(v) : Vector3.Zero;
}

/// <summary>Plays once, and gives itself back.</summary>
public sealed class BattleOneShotEffectView : BattleEffectViewBase
{
    readonly BattleEffectSESettingBase? _seSetting;
    [Live] CompositeEffectPlayer? _effectPlayer;

    /// <summary>Ends when nothing of it is to be seen any more.</summary>
    public Task EmitAsync(BattlePooledEffectArgs args)
    {
        _effectPlayer ??= CompositeEffectPlayer.Create(this, isRetainEffect: false);
        Initialize(args);
        _effectPlayer.Play(EffectPlaySetting.OneShot);
        _seSetting.OrNull()?.PlayStart();
        return _effectPlayer.WaitFinished();
    }
}

/// <summary>Plays until it is stopped. Meanwhile other effects can follow its size and layer.</summary>
public sealed class BattleRetainEffectView : BattleEffectViewBase, IBattlePooledEffectOwner
{
    readonly BattleEffectSESettingBase? _seSetting;
    [Live] CompositeEffectPlayer? _effectPlayer;

    /// <summary>Where it goes back to.</summary>
    [Live] public BattleRetainEffectPool? Pool { get; set; }

    public void Play(BattlePooledEffectArgs args, IRetainEffectSetting? effectSetting)
    {
        _effectPlayer ??= CompositeEffectPlayer.Create(this, isRetainEffect: true);
        Initialize(args);
        _effectPlayer.Play(effectSetting?.CreatePlaySetting() ?? EffectPlaySetting.Retain);
        _seSetting.OrNull()?.PlayStart();
    }

    /// <summary>Lets it play out.</summary>
    public async Task StopAsync(CancellationToken ct)
    {
        _effectPlayer!.Stop();
        await _effectPlayer.WaitFinished();
        var pool = Pool;
        Pool = null;
        if (this != null) pool?.Return(this);
        ct.ThrowIfCancellationRequested();
    }
}

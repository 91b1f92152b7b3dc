using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Where particles are born.</summary>
public enum ParticleSource
{
    Point,
    /// <summary>Between two distances from the middle. They fly away from it; with a negative speed they gather there.</summary>
    Circle,
    /// <summary>Anywhere in a rectangle.</summary>
    Box,
}

/// <summary>
/// Small pictures that fly off from the middle of the rectangle, or in the field from the object, slow down and fade. It plays
/// whenever it becomes active. Pairs are the least and the most: each particle draws its own between them. Time goes on while
/// nobody looks.
/// </summary>
public sealed class ParticleSystem : FieldGraphic, IPosed
{
    /// <summary>Of its own, so that no game rule's draws depend on what is seen.</summary>
    static readonly Random s_random = new(1);

    readonly List<Particle> _living = [];
    ParticleSystem[] _below = [];
    List<Vector2>? _bursts;
    ParticleSheet? _sheet;
    IReadOnlyList<Sprite> _sprites = [];
    SKRect[] _parts = [];
    SKRotationScaleMatrix[] _places = [];
    SKColor[] _colors = [];
    double _clock;
    float _time, _due;
    bool _isEmitting, _begins, _isReported = true;

    public ParticleSystem() => CatchesTouches = false;

    /// <summary>Each particle takes one of them.</summary>
    public IReadOnlyList<Sprite> Sprites
    {
        get => _sprites;
        set => (_sprites, _sheet) = (value, null);
    }

    /// <summary>Born at the start.</summary>
    public int Count { get; set; } = 12;

    /// <summary>Later ones: after how many seconds, and how many. They come even after <see cref="Duration"/>, unless the system loops.</summary>
    public IReadOnlyList<Vector2> Bursts { get; set; } = [];

    /// <summary>Born evenly, each second, until <see cref="Duration"/> is over.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds in which particles are born. 0: only at the start.</summary>
    public float Duration { get; set; }

    /// <summary>Begins anew after <see cref="Duration"/>.</summary>
    public bool Loop { get; set; }

    public ParticleSource Source { get; set; }

    /// <summary>Of a circle the least and the most distance from the middle, of a box width and height.</summary>
    public Vector2 SourceSize { get; set; }

    /// <summary>Seconds that a particle lives.</summary>
    public Vector2 Lifetime { get; set; } = new(0.4f, 0.7f);

    /// <summary>Units a second at the start.</summary>
    public Vector2 Speed { get; set; } = new(100, 300);

    /// <summary>The share of speed that is lost in a second, nearly: 0 flies on, 5 stops soon.</summary>
    public float Drag { get; set; } = 3;

    /// <summary>Units a second, each second, downwards.</summary>
    public float Gravity { get; set; }

    /// <summary>Degrees in which they fly, against the clock from the right.</summary>
    public Vector2 Directions { get; set; } = new(0, 360);

    /// <summary>Width of a particle, in units.</summary>
    public Vector2 Size { get; set; } = new(8, 16);

    /// <summary>Shares of the size, spread evenly over the life.</summary>
    public IReadOnlyList<float> Sizes { get; set; } = [1];

    /// <summary>Degrees at the start, with the clock.</summary>
    public Vector2 Angle { get; set; }

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Turned the way it flies at the start, as if drawn flying to the right.</summary>
    public bool FacesWay { get; set; }

    /// <summary>Each particle takes one of them, times <see cref="Graphic.Color"/>.</summary>
    public IReadOnlyList<Color> Colors { get; set; } = [Color.White];

    /// <summary>Multiplied into the colours of those that are born from now on.</summary>
    public Color StartColor { get; set; } = Color.White;

    /// <summary>Whether any are born. Its time runs on all the same.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Multiplied into that, spread evenly over the life. Without any it fades towards the end.</summary>
    public IReadOnlyList<Color> Fades { get; set; } = [];

    /// <summary>Adds its light to what lies below instead of covering it.</summary>
    public bool Glows { get; set; }

    /// <summary>Particles stay where they were born when the object moves on.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>How fast its time runs.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>Runs on while game time stands still.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Seconds since it began to play. At 0 it begins anew; what lives lives on.</summary>
    [Live]
    public float Time
    {
        get => _time;
        set => (_time, _due, _begins) = (value, 0, value <= 0);
    }

    /// <summary>A particle of this system or of one below is still to be seen, or to come.</summary>
    public bool IsAlive => _isEmitting || _living.Count > 0 || Array.Exists(_below, static b => b is { IsActive: true, IsAlive: true });

    /// <summary>Fires once for each play, when it and all below have ended or were switched off.</summary>
    public event Action<ParticleSystem>? Ended;

    protected internal override float Reach => MathF.Abs(Speed.Y) * Lifetime.Y + Size.Y + SourceSize.Length();

    /// <summary>Changes one of the <see cref="Bursts"/> while it plays, or adds the next one.</summary>
    public void SetBurst(int place, Vector2 burst)
    {
        if (_bursts == null || !ReferenceEquals(Bursts, _bursts)) Bursts = _bursts = [.. Bursts];
        if (place == _bursts.Count) _bursts.Add(burst);
        else _bursts[place] = burst;
    }

    /// <summary>From the start, with all systems below.</summary>
    public void Play()
    {
        Begin();
        foreach (var below in _below) below.Begin();
    }

    /// <summary>No more are born, here and below; what lives ends its life.</summary>
    public void Stop()
    {
        _isEmitting = false;
        foreach (var below in _below) below._isEmitting = false;
    }

    void Begin()
    {
        if (!IsActive) return;
        _below = [.. Object.GetComponentsBelow<ParticleSystem>(inactiveToo: true).Where(b => !ReferenceEquals(b, this))];
        Time = 0;
        (_isEmitting, _isReported) = (true, false);
    }

    protected override void OnEnabled() => Begin();

    protected override void OnDisabled()
    {
        _isEmitting = false;
        _living.Clear();
        Report();
    }

    void IPosed.Pose()
    {
        if (_isReported) return;
        var seconds = (IsUnscaled ? Engine.Time.UnscaledDelta : Engine.Time.Delta) * Pace;
        _clock += seconds;
        for (var i = _living.Count - 1; i >= 0; i--)
            if (_clock - _living[i].Born >= _living[i].Lifetime)
            {
                _living[i] = _living[^1];
                _living.RemoveAt(_living.Count - 1);
            }
        if (_isEmitting) Emit(seconds);
        Redraw();
        if (!IsAlive) Report();
    }

    void Report()
    {
        if (_isReported) return;
        _isReported = true;
        Ended?.Invoke(this);
    }

    void Emit(float seconds)
    {
        var (rest, end) = (seconds, Duration);
        if (!Loop)
            for (var i = 0; i < Bursts.Count; i++) end = MathF.Max(end, Bursts[i].X);
        do
        {
            var part = end > 0 ? MathF.Min(rest, end - _time) : 0;
            var even = Math.Clamp(Duration - _time, 0, part);
            rest -= part;
            if (_begins)
                for (var i = 0; i < Count; i++) Bear(part + rest);
            foreach (var burst in Bursts)
                if (burst.X <= _time + part && (burst.X > _time || _begins && burst.X == _time))
                    for (var i = 0; i < burst.Y; i++) Bear(_time + part - burst.X + rest);
            _begins = false;
            for (_due += Rate * even; _due >= 1; _due--) Bear((_due - 1) / Rate + part - even + rest);
            _time += part;
            if (_time < end) return;
            if (!Loop || Duration <= 0)
            {
                _isEmitting = false;
                return;
            }
            (_time, _begins) = (0, true);
        }
        while (rest > 0);
    }

    /// <param name="ago">Seconds.</param>
    void Bear(float ago)
    {
        if (!Emits) return;
        var lifetime = Between(Lifetime);
        var angle = float.DegreesToRadians(Between(Directions));
        var way = new Vector2(MathF.Cos(angle), -MathF.Sin(angle));
        var from = Source switch
        {
            ParticleSource.Circle => way * Between(SourceSize),
            ParticleSource.Box => new Vector2(s_random.NextSingle() - 0.5f, s_random.NextSingle() - 0.5f) * SourceSize,
            _ => Vector2.Zero,
        };
        var turn = Between(Angle) + (FacesWay ? float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) : 0);
        var born = new Particle(_clock - ago, lifetime, from, way * Between(Speed), Between(Size), turn, Between(Spin),
            (Colors.Count > 0 ? Colors[s_random.Next(Colors.Count)] : Color.White) * StartColor, s_random.Next(Math.Max(1, _sprites.Count)),
                StaysBehind ? Transform.PointToWorld(default) : default);
        if (ago < lifetime) _living.Add(born);

        static float Between(Vector2 range) => range.X == range.Y ? range.X : float.Lerp(range.X, range.Y, s_random.NextSingle());
    }

    internal override object Way => (base.Way, _sprites.Count > 0 ? (_sheet ??= ParticleSheet.Of(_sprites)).Way : null, Glows);

    internal override void Rehearse(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (_living.Count > 0) return; // it is seen already
        _living.Add(new(_clock, 1, default, default, Size.Y, 20, 0, Colors.Count > 0 ? Colors[0] : Color.White, 0, default));
        Paint(canvas, size, alpha);
        _living.Clear();
    }

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (_living.Count == 0 || _sprites.Count == 0) return;
        _sheet ??= ParticleSheet.Of(_sprites);
        if (_sheet.Image is not { } image) return;
        if (_parts.Length < _living.Count)
        {
            var room = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Math.Max(16, _living.Count));
            (_parts, _places, _colors) = (new SKRect[room], new SKRotationScaleMatrix[room], new SKColor[room]);
        }
        var tint = Color.WithAlpha(Color.A * alpha);
        var living = CollectionsMarshal.AsSpan(_living);
        for (var i = 0; i < living.Length; i++)
        {
            ref var particle = ref living[i];
            var age = (float)(_clock - particle.Born);
            var life = Math.Clamp(age / particle.Lifetime, 0, 1);
            var way = Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age;
            var place = size / 2 + particle.From + particle.Velocity * way + new Vector2(0, Gravity * age * age / 2);
            if (StaysBehind) place += Transform.PointToLocal(particle.Origin).AsVector2() * new Vector2(1, -1);
            var part = _parts[i] = _sheet.Parts[particle.Sprite];
            _places[i] = SKRotationScaleMatrix.Create(particle.Size / part.Width * At(Sizes, life, 1, float.Lerp),
                float.DegreesToRadians(particle.Turn + particle.Spin * age), place.X, place.Y, part.Width / 2, part.Height / 2);
            var color = particle.Color * tint;
            color = Fades.Count > 0 ? color * At(Fades, life, Color.White, Color.Lerp) : color.WithAlpha(color.A * (1 - life * life));
            _colors[i] = (SKColor)color.ToSkia();
        }
        Array.Clear(_places, living.Length, _places.Length - living.Length); // without a size nothing is drawn
        var brush = PlainBrush(1);
        brush.ColorF = new(1, 1, 1, 1);
        if (Glows) Blend.Add.PutInto(brush);
        canvas.DrawAtlas(image, _parts, _places, _colors, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), brush);
        if (Glows) Blend.Normal.PutInto(brush);
    }

    /// <summary>The value at a share of the life, from some that are spread evenly over it.</summary>
    static T At<T>(IReadOnlyList<T> values, float life, T none, Func<T, T, float, T> mix)
    {
        if (values.Count < 2) return values.Count == 0 ? none : values[0];
        var place = life * (values.Count - 1);
        var step = Math.Min((int)place, values.Count - 2);
        return mix(values[step], values[step + 1], place - step);
    }

    readonly record struct Particle(double Born, float Lifetime, Vector2 From, Vector2 Velocity, float Size, float Turn, float Spin, Color Color, int Sprite,
        Vector3 Origin);
}

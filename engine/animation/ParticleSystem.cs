using SkiaSharp;

namespace Engine;

/// <summary>
/// Small pictures that fly off from the middle of the rectangle whenever the component becomes active, slow down and fade.
/// Pairs are the least and the most: each particle draws its own between them.
/// </summary>
public sealed class ParticleSystem : Graphic, IPosed
{
    /// <summary>Of its own, so that no game rule's draws depend on what is seen.</summary>
    static readonly Random s_random = new(1);

    Particle[] _particles = [];
    SKRect[] _parts = [];
    SKRotationScaleMatrix[] _places = [];
    SKColor[] _colors = [];
    float _age = float.PositiveInfinity;
    float _end;

    public ParticleSystem() => CatchesTouches = false;

    public Sprite? Sprite { get; set; }
    public int Count { get; set; } = 12;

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

    /// <summary>What is left of the size at the end.</summary>
    public float EndSize { get; set; } = 1;

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Each particle takes one of them, times <see cref="Graphic.Color"/>.</summary>
    public IReadOnlyList<Color> Colors { get; set; } = [Color.White];

    /// <summary>Adds its light to what lies below instead of covering it.</summary>
    public bool Glows { get; set; }

    /// <summary>A particle of this system or of one below is still to be seen.</summary>
    public bool IsAlive => _age < _end || Object.Transform.Children.Any(static c => c.Object.GetComponentsBelow<ParticleSystem>().Any(static p => p.IsAlive));

    protected internal override float Reach => Speed.Y * Lifetime.Y + Size.Y;

    public void Play()
    {
        if (_particles.Length != Count)
            (_particles, _parts, _places, _colors) = (new Particle[Count], new SKRect[Count], new SKRotationScaleMatrix[Count], new SKColor[Count]);
        (_age, _end) = (0, 0);
        foreach (ref var particle in _particles.AsSpan())
        {
            var direction = float.DegreesToRadians(Between(Directions));
            particle = new(new Vector2(MathF.Cos(direction), -MathF.Sin(direction)) * Between(Speed), Between(Lifetime), Between(Size), Between(Spin), Colors[s_random.Next(Colors.Count)]);
            _end = MathF.Max(_end, particle.Lifetime);
        }

        static float Between(Vector2 range) => float.Lerp(range.X, range.Y, s_random.NextSingle());
    }

    void IPosed.Pose()
    {
        if (_age >= _end) return;
        _age += Time.Delta;
        Redraw();
    }

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (_age >= _end || Sprite is not { } sprite || sprite.Texture.Image is not { } image) return;
        var (texture, tint) = (sprite.TextureRect, Color.WithAlpha(Color.A * alpha));
        var part = SKRect.Create(texture.X, sprite.Texture.Height - texture.Y - texture.Height, texture.Width, texture.Height);
        for (var i = 0; i < _particles.Length; i++)
        {
            var particle = _particles[i];
            var life = MathF.Min(1, _age / particle.Lifetime);
            var way = Drag > 0 ? (1 - MathF.Exp(-Drag * _age)) / Drag : _age;
            var place = size / 2 + particle.Velocity * way + new Vector2(0, Gravity * _age * _age / 2);
            _parts[i] = part;
            _places[i] = SKRotationScaleMatrix.Create(life < 1 ? particle.Size / part.Width * float.Lerp(1, EndSize, life) : 0,
                float.DegreesToRadians(particle.Spin * _age), place.X, place.Y, part.Width / 2, part.Height / 2);
            _colors[i] = (SKColor)(particle.Color * tint.WithAlpha(tint.A * (1 - life * life))).ToSkia();
        }
        var brush = PlainBrush(1);
        brush.ColorF = new(1, 1, 1, 1);
        if (Glows) brush.BlendMode = SKBlendMode.Plus;
        canvas.DrawAtlas(image, _parts, _places, _colors, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), brush);
        brush.BlendMode = SKBlendMode.SrcOver;
    }

    protected override void OnEnabled() => Play();

    readonly record struct Particle(Vector2 Velocity, float Lifetime, float Size, float Spin, Color Color);
}

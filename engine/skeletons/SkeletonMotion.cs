using System.Text.Json;

namespace Engine;

/// <summary>One animation of a skeleton.</summary>
public sealed class SkeletonMotion
{
    /// <summary>Moves nothing: whatever was before it goes back to the drawing.</summary>
    internal static readonly SkeletonMotion Empty = new() { Name = "" };

    (int Bone, BoneKeys Keys)[] _bones = [];
    (float Time, int Face)[] _faces = [];

    public string Name { get; private init; } = "";

    /// <summary>Seconds.</summary>
    public float Length { get; private init; }

    /// <summary>Where it goes on after its end; below 0 it then holds its last pose.</summary>
    internal float Return { get; private init; } = -1;
    internal (float Time, string Name)[] Events { get; private init; } = [];

    internal bool IsTinted => Array.Exists(_bones, static bone => bone.Keys.IsTinted);
    internal bool IsLit => Array.Exists(_bones, static bone => bone.Keys.IsLit);

    internal static SkeletonMotion Read(string name, JsonElement json, List<string> bones, Func<string, int> faceOf) => new()
    {
        Name = name,
        Length = json.GetProperty("length").GetSingle(),
        Return = json.TryGetProperty("loop", out var loop) ? loop.GetSingle() : -1,
        Events = json.TryGetProperty("events", out var events)
            ? [.. events.EnumerateArray().Select(static e => (e[0].GetSingle(), e[1].GetString()!)).OrderBy(static e => e.Item1)]
            : [],
        _faces = json.TryGetProperty("face", out var faces) ? [.. faces.EnumerateArray().Select(f => (f[0].GetSingle(), faceOf(f[1].GetString()!)))] : [],
        _bones = json.TryGetProperty("bones", out var tracks) ? [.. tracks.EnumerateObject().Select(b => (bones.IndexOf(b.Name), new BoneKeys(b.Value)))] : [],
    };

    /// <summary>Puts the bones that it moves where they are at this time, and leaves the others.</summary>
    internal void Apply(float time, SkeletonPose pose)
    {
        foreach (var (bone, keys) in _bones) keys.Apply(time, ref pose.Bones[bone]);
        foreach (var (from, face) in _faces)
            if (from <= time + 1e-5f) pose.Face = face;
    }

    sealed class BoneKeys(JsonElement json)
    {
        readonly Key[] _turns = Keys(json, "rotate", 1), _moves = Keys(json, "move", 2), _scales = Keys(json, "scale", 2);
        readonly Key[] _colors = Keys(json, "color", 0), _alphas = Keys(json, "alpha", 1), _lights = Keys(json, "light", 1);

        public bool IsTinted => _colors.Length > 0;
        public bool IsLit => _lights.Length > 0;

        public void Apply(float time, ref BonePose bone)
        {
            if (_turns.Length > 0) bone.Turn = At(_turns, time).X;
            if (_moves.Length > 0) bone.Move = At(_moves, time).AsVector2();
            if (_scales.Length > 0) bone.Scale = At(_scales, time).AsVector2();
            if (_colors.Length > 0) bone.Color = ColorOf(At(_colors, time)).WithAlpha(bone.Color.A);
            if (_alphas.Length > 0) bone.Color = bone.Color.WithAlpha(At(_alphas, time).X);
            if (_lights.Length > 0) bone.Light = At(_lights, time).X;
        }

        /// <summary>Before the first key its value holds, after the last key too.</summary>
        static Vector4 At(Key[] keys, float time)
        {
            var (low, high) = (0, keys.Length); // the first key behind the time
            while (low < high)
                if (keys[(low + high) / 2].Time <= time) low = (low + high) / 2 + 1;
                else high = (low + high) / 2;
            if (low == 0) return keys[0].Value;
            if (low == keys.Length) return keys[^1].Value;
            var (from, to) = (keys[low - 1], keys[low]);
            return Vector4.Lerp(from.Value, to.Value, Bend(to.Ease, (time - from.Time) / (to.Time - from.Time)));
        }

        /// <summary>Each key is its time, its value, which is a colour or so many numbers, and how it is reached.</summary>
        static Key[] Keys(JsonElement bone, string kind, int numbers)
        {
            if (!bone.TryGetProperty(kind, out var keys)) return [];
            var ease = Math.Max(1, numbers) + 1;
            return [.. keys.EnumerateArray().Select(key =>
                new Key(key[0].GetSingle(), ValueOf(key, numbers), key.GetArrayLength() > ease ? key[ease].GetString()! : "linear"))];
        }

        static Vector4 ValueOf(JsonElement key, int numbers) => numbers switch
        {
            0 => NumbersOf(Color.Parse(key[1].GetString()!)),
            1 => new(key[1].GetSingle(), 0, 0, 0),
            _ => new(key[1].GetSingle(), key[2].GetSingle(), 0, 0),
        };

        static Vector4 NumbersOf(Color color) => new(color.R, color.G, color.B, 0);
        static Color ColorOf(Vector4 numbers) => new(numbers.X, numbers.Y, numbers.Z);

        static float Bend(string ease, float way) => ease switch
        {
            "in" => way * way,
            "out" => way * (2 - way),
            "in-out" => way * way * (3 - 2 * way),
            "back" => 1 + (2.7f * (way - 1) + 1.7f) * (way - 1) * (way - 1),
            "hold" => 0,
            _ => way,
        };

        /// <param name="Time">Seconds.</param>
        /// <param name="Value">What holds then.</param>
        /// <param name="Ease">How it is reached.</param>
        readonly record struct Key(float Time, Vector4 Value, string Ease);
    }
}

/// <summary>How a bone lies, seen from the drawing.</summary>
struct BonePose()
{
    public float Turn;
    public Vector2 Move, Scale = Vector2.One;
    public Color Color = Color.White;

    /// <summary>From 0, which covers what lies behind, to 1, which adds its light to it.</summary>
    public float Light;

    public static BonePose Mix(in BonePose from, in BonePose to, float share) => new()
    {
        Turn = from.Turn + MathF.IEEERemainder(to.Turn - from.Turn, 360) * share,
        Move = Vector2.Lerp(from.Move, to.Move, share),
        Scale = Vector2.Lerp(from.Scale, to.Scale, share),
        Color = Color.Lerp(from.Color, to.Color, share),
        Light = float.Lerp(from.Light, to.Light, share),
    };
}

sealed class SkeletonPose(int bones)
{
    public readonly BonePose[] Bones = new BonePose[bones];
    public int Face;

    public void Reset()
    {
        Array.Fill(Bones, new());
        Face = 0;
    }

    public void CopyTo(SkeletonPose other)
    {
        Bones.CopyTo(other.Bones, 0);
        other.Face = Face;
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows a skeleton and plays its motions, on any number of tracks: a higher one changes what it moves and leaves the rest.
/// The drawing's origin lies at the object's position, in the field as on a canvas.
/// </summary>
public sealed class SkeletonAnimation : FieldGraphic, IPosed
{
    static readonly SKRect[] s_part = new SKRect[1];
    static readonly SKRotationScaleMatrix[] s_place = new SKRotationScaleMatrix[1];
    static readonly SKColor[] s_color = new SKColor[1];

    readonly List<SkeletonEntry?> _tracks = [];
    readonly List<SkeletonPose> _mixed = [];
    readonly List<BoneFollower> _followers = [];
    readonly Queue<(SkeletonEntry Entry, string? Event, bool IsStart)> _news = [];
    bool _isTelling, _isPosed;

    SkeletonData? _data;
    SkeletonSkin? _skin;
    SkeletonPose _pose = new(0);
    (Matrix3x2 Place, Color Color, float Light)[] _bones = [];
    SkeletonPart?[] _parts = [];

    public SkeletonAnimation() => CatchesTouches = false;

    public SkeletonData? Data
    {
        get => _data.OrNull();
        set
        {
            if (ReferenceEquals(_data, value)) return;
            _data = value;
            _tracks.Clear();
            (_pose, _bones) = (new(value?.Bones.Length ?? 0), new (Matrix3x2, Color, float)[value?.Bones.Length ?? 0]);
            _mixed.Clear();
            ShowDrawing();
            Skin = value?.FindSkin(SkinName) ?? value?.DefaultSkin;
            if (IsActive) PlayFirst();
        }
    }

    /// <summary>What loops on track 0 as soon as the object becomes active, unless something else plays. Empty: the drawing is shown.</summary>
    public string Motion { get; set; } = "";

    /// <summary>The skin to begin with.</summary>
    public string SkinName
    {
        get;
        set
        {
            field = value;
            if (Data?.FindSkin(value) is { } skin) Skin = skin;
        }
    } = "default";

    /// <summary>How fast all tracks run; 0 freezes them.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Runs on while game time stands.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Fades as one picture, so that what lies under something else does not shine through.</summary>
    public bool FadesAsOne { get; set; }

    [Live]
    public SkeletonSkin? Skin
    {
        get => _skin;
        set
        {
            if (_skin == value) return;
            _skin = value;
            FindParts();
        }
    }

    /// <summary>An entry begins, set or from the queue.</summary>
    public event Action<SkeletonEntry>? Started;

    /// <summary>An entry has come to an event of its motion. One that is being mixed out still tells of them.</summary>
    public event Action<SkeletonEntry, string>? Fired;

    /// <summary>What plays on a track, or none.</summary>
    public SkeletonEntry? Current(int track = 0) => track < _tracks.Count ? _tracks[track] : null;

    /// <summary>Plays a motion in place of what plays on the track and of its queue.</summary>
    public SkeletonEntry Set(SkeletonMotion motion, bool loops = false, int track = 0) => Set(new SkeletonEntry(track, motion, loops));

    /// <summary>Goes back to the drawing, or to the tracks below.</summary>
    public SkeletonEntry SetEmpty(float mixTime = 0, int track = 0) => Set(new SkeletonEntry(track, SkeletonMotion.Empty, false) { MixTime = mixTime });

    /// <summary>Queues a motion behind all that plays on the track, see <see cref="SkeletonEntry.Delay"/>. On an empty track it begins at once.</summary>
    public SkeletonEntry Add(SkeletonMotion motion, bool loops = false, float delay = 0, int track = 0) =>
        Add(new SkeletonEntry(track, motion, loops) { Delay = delay });

    public SkeletonEntry AddEmpty(float mixTime = 0, float delay = 0, int track = 0) =>
        Add(new SkeletonEntry(track, SkeletonMotion.Empty, false) { MixTime = mixTime, Delay = delay });

    /// <summary>Ends all tracks. The last pose stays.</summary>
    public void Clear()
    {
        Pose();
        foreach (var entry in _tracks) entry?.IsReplaced = true;
        _tracks.Clear();
    }

    /// <summary>Takes the pose of the drawing, until something plays.</summary>
    public void ShowDrawing()
    {
        _pose.Reset();
        FindPlaces();
        Redraw();
    }

    /// <summary>Goes on by any time, 0 too. Frames do this by themselves.</summary>
    public void Advance(float seconds)
    {
        seconds *= TimeScale;
        for (var i = 0; i < _tracks.Count; i++)
            if (_tracks[i] is { } entry)
            {
                if (seconds > 0 && !entry.IsStill) PoseChanged();
                Advance(entry, seconds);
            }
        if (_followers.Count > 0) LeadFollowers();
        TellNews();
    }

    void Advance(SkeletonEntry entry, float seconds)
    {
        while (entry.Next is { } next && seconds * entry.TimeScale >= entry.UntilNext - 1e-5f)
        {
            var rest = Math.Max(0, entry.UntilNext);
            entry.Advance(rest, this);
            var used = entry.TimeScale > 0 ? Math.Min(seconds, rest / entry.TimeScale) : 0;
            entry.Mix(used, this);
            seconds -= used;
            Begin(next, entry);
            entry = next;
        }
        entry.Advance(seconds * entry.TimeScale, this);
        entry.Mix(seconds, this);
    }

    SkeletonEntry Set(SkeletonEntry entry)
    {
        var before = Current(entry.Track);
        before?.IsReplaced = true;
        while (_tracks.Count <= entry.Track) _tracks.Add(null);
        Begin(entry, before);
        TellNews();
        return entry;
    }

    SkeletonEntry Add(SkeletonEntry entry)
    {
        if (Current(entry.Track) is not { } last) return Set(entry);
        while (last.Next is { } next) last = next;
        return last.Next = entry;
    }

    void Begin(SkeletonEntry entry, SkeletonEntry? before)
    {
        _tracks[entry.Track] = entry;
        entry.Before = before;
        before?.Next = null;
        PoseChanged();
        _news.Enqueue((entry, null, true));
    }

    internal void Tell(SkeletonEntry entry, string? what) => _news.Enqueue((entry, what, false));

    /// <summary>In their order, when all tracks have gone on: whoever hears them may set anything.</summary>
    void TellNews()
    {
        if (_isTelling) return;
        _isTelling = true;
        try
        {
            while (_news.TryDequeue(out var news))
                if (news.IsStart)
                {
                    Started?.Invoke(news.Entry);
                    news.Entry.RunStarted();
                }
                else if (news.Event != null) Fired?.Invoke(news.Entry, news.Event);
                else if (!news.Entry.IsReplaced) news.Entry.RunCompleted();
        }
        finally { _isTelling = false; }
    }

    void IPosed.Pose() => Advance(IsUnscaled ? Time.UnscaledDelta : Time.Delta);

    protected override void OnEnabled() => PlayFirst();

    void PlayFirst()
    {
        if (Current() == null && Data?.FindMotion(Motion) is { } motion) Set(motion, loops: true);
    }

    void PoseChanged()
    {
        _isPosed = false;
        Redraw();
    }

    /// <summary>Works out the bones when somebody wants to see them.</summary>
    void Pose()
    {
        if (_isPosed) return;
        _isPosed = true;
        var isReset = false;
        foreach (var entry in _tracks)
        {
            if (entry == null) continue;
            if (!isReset) _pose.Reset();
            isReset = true;
            Apply(entry, _pose, 0);
        }
        if (isReset) FindPlaces();
    }

    void Apply(SkeletonEntry entry, SkeletonPose pose, int depth)
    {
        if (entry is not { Before: { } before, Share: < 1 and var share })
        {
            entry.Motion.Apply(entry.MotionTime, pose);
            return;
        }
        if (_mixed.Count == depth) _mixed.Add(new(pose.Bones.Length));
        var from = _mixed[depth];
        pose.CopyTo(from);
        Apply(before, from, depth + 1);
        entry.Motion.Apply(entry.MotionTime, pose);
        for (var i = 0; i < pose.Bones.Length; i++) pose.Bones[i] = BonePose.Mix(from.Bones[i], pose.Bones[i], share);
    }

    /// <summary>From the bones' own places to those in the drawing.</summary>
    void FindPlaces()
    {
        if (Data is not { } data) return;
        for (var i = 0; i < _bones.Length; i++)
        {
            var (bone, pose) = (data.Bones[i], _pose.Bones[i]);
            var place = Matrix3x2.CreateTranslation(-bone.Pivot)
                * Matrix3x2.CreateScale(pose.Scale)
                * Matrix3x2.CreateRotation(float.DegreesToRadians(pose.Turn))
                * Matrix3x2.CreateTranslation(bone.Pivot + pose.Move * data.Size);
            _bones[i] = (place, pose.Color, pose.Light);
            if (bone.Parent < 0) continue;
            var parent = _bones[bone.Parent]; // it stands before its children
            _bones[i] = (place * parent.Place, pose.Color * parent.Color, 1 - (1 - pose.Light) * (1 - parent.Light));
        }
    }

    /// <summary>What each bone carries, for each face.</summary>
    void FindParts()
    {
        Redraw();
        if (Data is not { } data || _skin is not { } skin) return;
        _parts = [.. data.Order.SelectMany(bone => Enumerable.Range(0, data.FaceCount).Select(face => data.PartOf(data.Bones[bone], skin, face)))];
    }

    protected internal override float Reach => Data is { } data ? new Vector2(data.Area.Width, data.Area.Height).Length() : 0;

    private protected override Area? FieldArea => Data?.Area;

    internal void Follow(BoneFollower follower, bool follows)
    {
        if (follows) _followers.Add(follower);
        else _followers.Remove(follower);
    }

    void LeadFollowers()
    {
        Pose();
        foreach (var follower in _followers) follower.Lead(this);
    }

    /// <summary>Where a bone's pivot is, from the object, and how far it has turned against the clock; none without such a bone.</summary>
    internal (Vector2 Place, float Turn)? PlaceOf(string name)
    {
        if (Data is not { } data || data.FindBone(name) is not (>= 0 and var bone)) return null;
        Pose();
        var place = _bones[bone].Place;
        return (Vector2.Transform(data.Bones[bone].Pivot, place) * new Vector2(data.Scale, -data.Scale),
            -float.RadiansToDegrees(MathF.Atan2(place.M12, place.M11)));
    }

    internal override object Way =>
        (base.Way, Data?.Atlas.Sprites[0].Texture.Way, Data?.Atlas.Sprites.Count == 1, Data?.Scale, Data?.IsTinted, Data?.IsLit);

    internal override void Rehearse(SKCanvas canvas, Vector2 size, float alpha)
    {
        const int motions = 3;
        var (before, pose) = (_pose, new SkeletonPose(_pose.Bones.Length));
        (_pose, _isPosed) = (pose, true);
        foreach (var motion in Data?.Motions.Take(motions) ?? [])
            foreach (var share in (ReadOnlySpan<float>)[0.05f, 0.35f, 0.65f, 0.95f])
            {
                pose.Reset();
                motion.Apply(motion.Length * share, pose);
                FindPlaces();
                canvas.Save();
                Paint(canvas, size, alpha);
                canvas.Restore();
            }
        (_pose, _isPosed) = (before, false);
        FindPlaces();
    }

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Data is not { } data || data.Atlas.Sprites[0].Texture.Image is not { } image || Color.A * alpha <= 0) return;
        Pose();
        if (Transform is UiRect rect) canvas.Translate(size.X * rect.Pivot.X, size.Y * (1 - rect.Pivot.Y));
        else canvas.Translate(-data.Area.X, data.Area.Y + data.Area.Height);
        canvas.Scale(data.Scale);
        var whole = canvas.TotalMatrix;
        var layer = -1;
        var fade = Color.A * alpha;
        if (FadesAsOne && fade < 1)
        {
            layer = canvas.SaveLayer(Extent(data), Brush.Alpha(fade));
            fade = 1;
        }
        var sampling = Sprite.Sampling(data.Scale);
        for (var i = 0; i < data.Order.Length; i++)
        {
            if (_parts[i * data.FaceCount + _pose.Face] is not { } part) continue;
            var (place, color, light) = _bones[data.Order[i]];
            if (color.A <= 0) continue;
            canvas.SetMatrix(Both(whole, place));
            // What adds its light covers nothing.
            if (light < 1) PaintPart(canvas, image, part, color, fade * (1 - light), sampling, Blend.Normal);
            if (light > 0) PaintPart(canvas, image, part, color, fade * light, sampling, Blend.Add);
        }
        if (layer >= 0) canvas.RestoreToCount(layer);
    }

    void PaintPart(SKCanvas canvas, SKImage image, SkeletonPart part, Color color, float alpha, SKSamplingOptions sampling, Blend blend)
    {
        var brush = PictureBrush(1);
        brush.ColorF = new(1, 1, 1, color.A * alpha);
        blend.PutInto(brush);
        if (color.WithAlpha(1) == Color.White) canvas.DrawImage(image, part.Source, part.Place, sampling, brush);
        else
        {
            var scale = part.Place.Width / part.Source.Width;
            (s_part[0], s_place[0], s_color[0]) = (part.Source, new(scale, 0, part.Place.Left, part.Place.Top), (SKColor)color.WithAlpha(1).ToSkia());
            canvas.DrawAtlas(image, s_part, s_place, s_color, SKBlendMode.Modulate, sampling, brush);
        }
        Blend.Normal.PutInto(brush);
    }

    SKRect Extent(SkeletonData data)
    {
        var extent = SKRect.Empty;
        for (var i = 0; i < data.Order.Length; i++)
            if (_parts[i * data.FaceCount + _pose.Face] is { } part)
            {
                var shown = Both(SKMatrix.Identity, _bones[data.Order[i]].Place).MapRect(part.Place);
                extent = extent.IsEmpty ? shown : SKRect.Union(extent, shown);
            }
        return extent;
    }

    static SKMatrix Both(in SKMatrix outer, in Matrix3x2 inner) => new()
    {
        ScaleX = outer.ScaleX * inner.M11 + outer.SkewX * inner.M12,
        SkewX = outer.ScaleX * inner.M21 + outer.SkewX * inner.M22,
        TransX = outer.ScaleX * inner.M31 + outer.SkewX * inner.M32 + outer.TransX,
        SkewY = outer.SkewY * inner.M11 + outer.ScaleY * inner.M12,
        ScaleY = outer.SkewY * inner.M21 + outer.ScaleY * inner.M22,
        TransY = outer.SkewY * inner.M31 + outer.ScaleY * inner.M32 + outer.TransY,
        Persp0 = outer.Persp0 * inner.M11 + outer.Persp1 * inner.M12,
        Persp1 = outer.Persp0 * inner.M21 + outer.Persp1 * inner.M22,
        Persp2 = outer.Persp0 * inner.M31 + outer.Persp1 * inner.M32 + outer.Persp2,
    };
}

using Vintrel.Extensions;

namespace Kelm.ADV;

/// <summary>
/// A character as one picture, put together from up to seven layers whenever they change. Its material fades from one
/// picture to the next, lets a colour flash over it, tints it from above and below, and lets it float.
/// </summary>
public sealed class ADVCharacterViewImage : RawImage
{
    const string KeywordCrossFade = "ADV_CROSS_FADE";
    const string KeywordGradation = "ADV_GRADATION";
    const int MaxSprites = 7;

    ADVCharacterStructure.RenderEffect? _renderEffect;
    RenderTarget? _main, _sub;
    Vector2 _currentSize;

    public ADVCharacterSpriteLoader? CurrentSprites { get; private set; }
    public GradationSetting? Gradation { get; set; }

    /// <summary>What its effects write into. It is drawn through this only while one of them is seen, which is much more work.</summary>
    internal Material? Effects { get; private set; }

    public sealed class GradationSetting
    {
        public Color ColorHead { get; init; }
        public Color ColorBottom { get; init; }
    }

    /// <summary>Shows these layers; the picture of until now is kept to fade from. None leaves the picture as it is.</summary>
    public void SetSprites(ADVCharacterSpriteLoader? spriteLoader, bool withRenderEffect)
    {
        _renderEffect = null;
        SetEffect("_Offset", default);
        if (spriteLoader?.Sprites is not [var first, ..] sprites) return;
        var isFirst = CurrentSprites == null;
        if (isFirst)
        {
            Effects = new(Shader.Find("ADV/Character") ?? throw new FileNotFoundException("The shader of characters is missing."));
            Effects.SetFloat("_Weight", 1);
        }
        _renderEffect = withRenderEffect ? spriteLoader.RenderEffect : null;
        Rect.Size = _currentSize = first.Size;
        CurrentSprites = spriteLoader;

        var before = _main;
        _main = Compose(sprites.Take(MaxSprites), _currentSize);
        _sub?.Unload();
        _sub = before == null || before.Size == _currentSize ? before : Center(before, _currentSize);
        Texture = _main;
        Effects!.SetTexture("_SubTex", _sub);
        if (isFirst) UpdateGradationParameter();
    }

    /// <summary>Moves the picture so that the character's face lies there.</summary>
    public void SetCharaOffsetPosition(Vector2 imageOffset)
    {
        var face = GetCharaOffset();
        Transform.LocalPosition = new(imageOffset - face * new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y), 0);
    }

    public void SetGradation(GradationSetting? settings)
    {
        Gradation = settings;
        if (CurrentSprites != null) UpdateGradationParameter();
    }

    public void UpdateGradationParameter()
    {
        if (Effects == null) return;
        if (Gradation != null)
        {
            var face = GetFacePositionUV();
            SetEffect("_GradPoints", new(0.5f, 0.3f, face.X, face.Y));
            Effects.SetColor("_GradColorFrom", Gradation.ColorBottom);
            Effects.SetColor("_GradColorTo", Gradation.ColorHead);
        }
        SetEffect(KeywordGradation, new(Gradation != null ? 1 : 0));
    }

    /// <summary>The face as a share of the picture, from its lower left corner.</summary>
    public Vector2 GetFacePositionUV() => CurrentSprites == null ? new(0.5f) : GetCharaOffset() / _currentSize + new Vector2(0.5f, 1);

    /// <summary>From the picture before to the present one.</summary>
    public async Task CrossFadeAsync(float duration)
    {
        if (duration <= 0 || Effects == null) return;
        SetWeight(0);
        SetEffect(KeywordCrossFade, Vector4.One);
        await Tween.Between(0f, 1, duration, SetWeight).With(Ease.Linear).LinkTo(this);
        SetEffect(KeywordCrossFade, default);

        void SetWeight(float weight) => Effects.SetFloat("_Weight", weight);
    }

    /// <summary>A colour comes over the picture, stays and goes.</summary>
    public async Task FlickeringAsync(Color fillColor, float durationIn, float durationHold, float durationOut)
    {
        if (durationIn <= 0 && durationHold <= 0 && durationOut <= 0 || Effects == null) return;
        if (durationIn > 0) await Tween.Between(0, fillColor.A, durationIn, Fill).With(Ease.Linear);
        Fill(fillColor.A);
        if (durationHold > 0) await Wait.Seconds(durationHold);
        if (durationOut > 0) await Tween.Between(fillColor.A, 0, durationOut, Fill).With(Ease.Linear);
        SetEffect("_FillColor", default);

        void Fill(float alpha) => SetEffect("_FillColor", new(fillColor.R, fillColor.G, fillColor.B, alpha));
    }

    protected override void OnUpdate()
    {
        if (_renderEffect is not { Type: not "" } effect) return;
        if (effect.Type != "Float")
        {
            Debug.LogError($"不明なRenderEffect設定です:{effect.Type}");
            return;
        }
        if (_currentSize.Y <= 0 || effect.Interval == 0) return;
        var phase = (float)(Time.Now / effect.Interval % 1);
        SetEffect("_Offset", new(0, effect.Range / _currentSize.Y * MathF.Sin(phase * MathF.Tau), 0, 0));
    }

    protected override void OnDestroyed()
    {
        _main?.Unload();
        _sub?.Unload();
    }

    void SetEffect(string name, Vector4 value)
    {
        if (Effects is not { } effects) return;
        effects.SetVector(name, value);
        var isSeen = _renderEffect != null || effects.IsKeywordEnabled(KeywordCrossFade) || effects.IsKeywordEnabled(KeywordGradation)
            || effects.GetColor("_FillColor").A > 0;
        if (Material != (isSeen ? effects : null)) Material = isSeen ? effects : null;
    }

    Vector2 GetCharaOffset() => ADVCharacterResourceLoader.Instance!.NearTable.GetCharaOffsetPosition(CurrentSprites!.CharacterName, CurrentSprites.BodyGroup!);

    /// <summary>Each layer is centred on the first.</summary>
    static RenderTarget Compose(IEnumerable<Sprite> sprites, Vector2 size)
    {
        var target = new RenderTarget((int)size.X, (int)size.Y);
        foreach (var sprite in sprites) target.Draw(sprite, new((size - sprite.Size) / 2, sprite.Size));
        return target;
    }

    static RenderTarget Center(RenderTarget picture, Vector2 size)
    {
        var target = new RenderTarget((int)size.X, (int)size.Y);
        target.Draw(picture.ToSprite(), new((size - picture.Size) / 2, picture.Size));
        picture.Unload();
        return target;
    }
}

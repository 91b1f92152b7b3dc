using Kelm.Presentation;

namespace PostEffects.Blur;

/// <summary>Blurs and tints all that lies below a layer, as long as its scope is open.</summary>
public sealed class PostEffectBlur : IPostEffectRenderer
{
    public const int DefaultBlurStrength = 4;
    public const float DefaultOffset = 1;

    public static readonly Color DefaultColor = new(0.6f, 0.6f, 0.6f);
    public static readonly IPostEffectRendererGetter Default = Create(new BlurSetting());
    public static readonly PostEffectBlur Instance = new();

    BlurEffect? _current;

    PostEffectBlur() { }

    public interface IBlurSetting
    {
        Color Color => DefaultColor;

        /// <summary>How many times smaller the picture gets in between.</summary>
        int Strength => DefaultBlurStrength;

        /// <summary>From one sample to the next, in pixels of the small picture.</summary>
        float Offset => DefaultOffset;
    }

    public static IPostEffectRendererGetter Create(IBlurSetting setting) => new BlurEffect(setting);

    public void Render(CameraPicture picture)
    {
        if (_current?.Setting is { } setting) CapturedBlurRenderer.Instance.Render(picture.Target, picture, setting.Color, setting.Strength, setting.Offset);
    }

    public sealed class BlurSetting : IBlurSetting
    {
        public Color Color { get; set; } = DefaultColor;
        public int Strength { get; set; } = DefaultBlurStrength;
        public float Offset { get; set; } = DefaultOffset;
    }

    sealed class BlurEffect(IBlurSetting setting) : IPostEffectRendererGetter
    {
        public IBlurSetting Setting => setting;

        /// <summary>All effects share one renderer: it draws for whoever was asked last.</summary>
        public IPostEffectRenderer GetRenderer()
        {
            Instance._current = this;
            return Instance;
        }
    }
}

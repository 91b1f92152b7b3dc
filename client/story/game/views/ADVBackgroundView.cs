/*
 * Shows a picture or a flat colour on a main layer and uses a second layer above it for the
 * change. ShowImageAsync and ShowColorAsync look up what to show, reset the one shared sequence
 * and add the steps of the transition to it. When the sequence completes, the main layer holds the
 * final look and the second layer is off again. InitializeAsync must come first, because both look
 * up their tables through the provider.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>What lies behind everybody: a picture or a colour. A second layer comes over it while one changes into another.</summary>
public sealed class ADVBackgroundView : ADVViewObjectBase, IADVObjectInitializer
{
    const float DefaultSpriteAspectRatio = 16f / 9;

    readonly Image _background = null!;
    readonly Image _subBackground = null!;
    readonly ADVSequenceManagement _fadeSequence = new();
    ADVProvider _provider = null!;

    public Task InitializeAsync(ADVProvider provider)
    {
        _provider = provider;
        return Task.CompletedTask;
    }

    public async Task ShowImageAsync(string backgroundName, float duration, string? transitionType, CancellationToken token)
    {
        var table = _provider.Get<ADVBackgroundTable>()!;
        var info = table.ToResourceInfo(backgroundName);
        // Loading comes before the sequence is reset, so a name that can't be resolved leaves the
        // present background, and a change under way, as they are.
        if (info == null || await ADVAssetLoader.LoadAsync<Sprite>(info.ResourcePath) is not { } sprite)
        {
            ADVDebugLog.LogError($"指定された背景を取得できませんでした => {backgroundName}");
            return;
        }
        var type = table.GetTransitionType(transitionType);
        _fadeSequence.Initialize(); // what is under way ends first
        switch (type)
        {
            case TransitionType.None:
                // Refresh has to reset the tint here: UpdateSprite doesn't touch it, and an
                // earlier ShowColorAsync may have left the layer coloured.
                Refresh();
                UpdateSprite(_background, sprite, info.Offset);
                break;
            case TransitionType.CrossFade: await CrossFadeAsync(sprite, info.Offset, Color.White, duration, token); break;
            case TransitionType.BlackOut: await TransitionColorAsync(sprite, info.Offset, duration, Color.Black, token); break;
            case TransitionType.WhiteOut: await TransitionColorAsync(sprite, info.Offset, duration, Color.White, token); break;
            case TransitionType.Scroll: await ScrollAsync(sprite, info.Offset, duration, token); break;
        }
    }

    public Task ShowColorAsync(string colorText, float duration, CancellationToken token)
    {
        var color = _provider.Get<ADVColorTable>()!.ToColor(colorText);
        _fadeSequence.Initialize();
        // A plain colour is a cross-fade to no sprite, with the colour as the tint.
        return CrossFadeAsync(null, default, color, duration, token);
    }

    /// <summary>
    /// Covers the stage. A picture that is wider than 16:9 is as high as one of 16:9 would be, and sticks out at the sides.
    /// </summary>
    /// <param name="offset">In pixels of the picture from its middle: this point comes to the middle of the stage.</param>
    void UpdateSprite(Image image, Sprite? sprite, Vector2 offset)
    {
        image.Sprite = sprite;
        var stage = ((UiRect)image.Transform.Parent!).Size;
        var aspect = sprite == null ? 1 : sprite.Size.X / sprite.Size.Y;
        // On a stage of 1920x1080 a picture of 2560x1080 keeps the height 1080 and sticks out 320
        // at each side. One of 1024x768 is narrower than 16:9, so its width decides: 1920 / (4/3)
        // gives the height 1440. Without a sprite the aspect 1 gives a square of 1920, which
        // covers the stage too.
        var height = MathF.Max(stage.Y, stage.X / MathF.Min(aspect, DefaultSpriteAspectRatio));
        var size = new Vector2(aspect * height, height);
        // From pixels of the picture to units of the stage: 100 pixels of a picture 1024 wide,
        // drawn 1920 wide, become 187.5.
        if (sprite != null) offset *= size.X / sprite.Size.X;
        (image.Rect.AnchorMin, image.Rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        // The anchors span the parent, so SizeDelta is what the image has beyond the stage: (0,
        // 360) for 1920x1440 on 1920x1080.
        image.Rect.SizeDelta = size - stage;
        image.Rect.AnchoredPosition = -offset;
    }

    Task CrossFadeAsync(Sprite? sprite, Vector2 offset, Color color, float duration, CancellationToken token)
    {
        // Only the upper layer fades. The old background stays whole beneath it until FinishAsync
        // puts the new one there.
        PrepareSub(sprite, offset, color);
        _fadeSequence.Append(_subBackground.FadeTo(1, duration));
        return FinishAsync(sprite, offset, color, token);
    }

    /// <summary>The picture changes while the colour covers it.</summary>
    Task TransitionColorAsync(Sprite sprite, Vector2 offset, float duration, Color color, CancellationToken token)
    {
        PrepareSub(null, default, color);
        _fadeSequence.Append(_subBackground.FadeTo(1, duration));
        // Runs between the two fades, when the cover is opaque. Each fade takes the full duration,
        // so 0.5 seconds make a change of one second.
        _fadeSequence.AppendCallback(() =>
        {
            _background.Color = Color.White;
            UpdateSprite(_background, sprite, offset);
        });
        _fadeSequence.Append(_subBackground.FadeTo(0, duration));
        _fadeSequence.OnComplete(Refresh);
        return _fadeSequence.CompleteWithCancel(token);
    }

    /// <summary>The new picture fades in on the way to its place. The same one at another place: the view pans.</summary>
    Task ScrollAsync(Sprite sprite, Vector2 offset, float duration, CancellationToken token)
    {
        var from = _background.Rect.AnchoredPosition;
        PrepareSub(sprite, offset, Color.White);
        // PrepareSub has just put the second layer at its final place. That place is read as the
        // goal before the layer goes back to where the old picture stands, so that both layers
        // travel the same way together.
        var to = _subBackground.Rect.AnchoredPosition;
        _subBackground.Rect.AnchoredPosition = from;
        _fadeSequence.Append(_subBackground.FadeTo(1, duration));
        _fadeSequence.Join(_background.Rect.MoveTo(to, duration));
        _fadeSequence.Join(_subBackground.Rect.MoveTo(to, duration));
        return FinishAsync(sprite, offset, Color.White, token);
    }

    void PrepareSub(Sprite? sprite, Vector2 offset, Color color)
    {
        _subBackground.Object.IsOn = true;
        UpdateSprite(_subBackground, sprite, offset);
        _subBackground.Color = color.WithAlpha(0);
    }

    Task FinishAsync(Sprite? sprite, Vector2 offset, Color color, CancellationToken token)
    {
        // The colour must be set after Refresh, which turns the main layer white; the other way
        // round a plain colour would be lost.
        _fadeSequence.OnComplete(() =>
        {
            Refresh();
            UpdateSprite(_background, sprite, offset);
            _background.Color = color;
        });
        return _fadeSequence.CompleteWithCancel(token);
    }

    void Refresh()
    {
        _subBackground.Object.IsOn = false;
        _subBackground.Sprite = null;
        _background.Color = _subBackground.Color = Color.White;
    }
}

/*
 * Fills the background, picture and words of a full-screen card from its data, with each one
 * switched off when its text is empty, and turns the whole card on only after the picture has
 * loaded.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.GameGuide.Presenter;

/// <summary>A card that fills the screen: colour, picture, words.</summary>
public sealed class GameGuideFullScreenView : Component
{
    readonly Image _background = null!;
    readonly RichLabel _text = null!;
    readonly Image _image = null!;

    public async Task ShowAsync(GameGuideFullScreenData data)
    {
        _image.Object.IsOn = !string.IsNullOrEmpty(data.ImagePath);
        if (_image.Object.IsOn && await new AssetPath<Sprite>(data.ImagePath).LoadAsync() is { } picture)
        {
            _image.Sprite = picture;
            _image.FitSprite();
            _image.Rect.AnchoredPosition = data.ImagePosition;
        }
        _background.Object.IsOn = !string.IsNullOrEmpty(data.BackgroundColor);
        // A text that can't be read as a colour gives white; an empty one has already switched the
        // background off.
        _background.Color = Color.TryParse(data.BackgroundColor, out var color) ? color : Color.White;
        _text.Text = data.Message ?? "";
        _text.Transform.Parent!.Object.IsOn = !string.IsNullOrEmpty(data.Message);
        Object.IsOn = true;
    }
}

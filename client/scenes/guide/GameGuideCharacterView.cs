/*
 * Shows one line of the guide: portrait, name and message window, all placed from the data of the
 * call. ShowAsync waits for the portrait first and sets the rest afterwards, so texts and places
 * change together. It can be called again for each new line.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.GameGuide.Presenter;

/// <summary>Who speaks, and the window that hangs on the side of the portrait where there is room.</summary>
public sealed class GameGuideCharacterView : Component
{
    readonly Image _image = null!;
    readonly RichLabel _nameText = null!, _messageText = null!;
    readonly UiRect _messageWindow = null!;
    readonly SceneObject _leftFrame = null!, _rightFrame = null!;

    public async Task ShowAsync(GameGuideCharacterData data)
    {
        _image.Object.IsOn = !string.IsNullOrEmpty(data.ImagePath); // a voice from nowhere
        if (_image.Object.IsOn && await CommonAssetLoader.LoadAsync<Sprite>(data.ImagePath!) is { } portrait)
        {
            _image.Sprite = portrait;
            _image.FitSprite();
        }
        Place(_image.Rect, data.ImagePosition);
        _image.Rect.LocalScale = new(data.ImageScale);
        (_nameText.Text, _messageText.Text) = (data.Name ?? "", data.Message ?? "");
        // The parent goes off with the name, so no empty plate is left.
        _nameText.Transform.Parent!.Object.IsOn = !string.IsNullOrEmpty(data.Name);
        Place(_messageWindow, data.MessagePosition);
        // A window at X -200 beside a portrait at X 100 gets the left frame; at equal X the right
        // one is used.
        _leftFrame.IsOn = data.MessagePosition.X < data.ImagePosition.X;
        _rightFrame.IsOn = !_leftFrame.IsOn;
        // Switched on last, so a hidden view appears only when complete.
        Object.IsOn = true;

        void Place(UiRect rect, Vector2 position)
        {
            // Equal anchors make a single point, from which the position is measured. Portrait and
            // window share it, so their X values can be compared.
            rect.AnchorMin = rect.AnchorMax = data.Anchor;
            rect.AnchoredPosition = position;
        }
    }
}

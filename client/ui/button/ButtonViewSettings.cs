namespace Kelm.UIParts.Button;

/// <summary>What changes beside the picture of a button when it is selected or cannot be tapped.</summary>
public sealed class ButtonViewSettings : Component
{
    IButtonViewSetting?[] _settings = [];

    public enum ViewType
    {
        Normal,
        Disable,
        Selected,
    }

    public void Apply(bool isInteractable, bool isSelected)
    {
        var viewType = !isInteractable ? ViewType.Disable : isSelected ? ViewType.Selected : ViewType.Normal;
        foreach (var setting in _settings) setting?.Apply(viewType);
    }

    public sealed class TextColor() : Setting<RichLabel, Color>(Color.White)
    {
        protected override void Show(RichLabel target, Color value) => target.Color = value;
    }

    public sealed class ImageSprite() : Setting<Image, Sprite?>(null)
    {
        protected override void Show(Image target, Sprite? value) => target.Sprite = value;
    }

    public sealed class ImageColor() : Setting<Image, Color>(Color.White)
    {
        protected override void Show(Image target, Color value) => target.Color = value;
    }

    public sealed class CanvasGroupAlpha() : Setting<CanvasGroup, float>(1)
    {
        protected override void Show(CanvasGroup target, float value) => target.Alpha = value;
    }

    public sealed class GameObjectActive() : Setting<SceneObject, bool>(false)
    {
        protected override void Show(SceneObject target, bool value) => target.IsOn = value;
    }

    public abstract class Setting<TTarget, TValue>(TValue value) : IButtonViewSetting where TTarget : EngineObject
    {
        TTarget? _target;
        TValue _normal = value, _disable = value, _selected = value;

        public void Apply(ViewType viewType)
        {
            var value = viewType switch
            {
                ViewType.Normal => _normal,
                ViewType.Disable => _disable,
                ViewType.Selected => _selected,
                _ => throw new ArgumentOutOfRangeException(nameof(viewType)),
            };
            if (_target.OrNull() is { } target) Show(target, value);
        }

        protected abstract void Show(TTarget target, TValue value);
    }
}

public interface IButtonViewSetting
{
    void Apply(ButtonViewSettings.ViewType viewType);
}

/*
 * Loads a stage's picture and tints it while the stage is hidden. The view model holds the flag,
 * and SetHide reaches the colour through the subscription made in InitializeAsync.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.UIParts.Icon.VignetteIcon;

/// <summary>A small scene that stands for a stage; only its outline while it is hidden.</summary>
public class VignetteIconView : Component
{
    readonly Image _iconImage = null!;
    readonly Color _hideColor;

    public virtual async Task InitializeAsync(VignetteIconViewModel viewModel)
    {
        await _iconImage.AssetLoadAndSetSpriteAsync(new(viewModel.IconPath));
        // Comes after the load, so a tint is never put on before the picture is there;
        // DestroyToken ends the subscription with the view.
        viewModel.IsHide.Subscribe(isHide => _iconImage.Color = isHide ? _hideColor : Color.White).RegisterTo(DestroyToken);
    }
}

public sealed class VignetteIconViewModel(string iconPath, bool isHide)
{
    readonly ReactiveValue<bool> _isHide = new(isHide);

    public string IconPath { get; } = iconPath;
    public ReadOnlyReactiveValue<bool> IsHide => _isHide;

    public void SetHide(bool isHide) => _isHide.Set(isHide);
}

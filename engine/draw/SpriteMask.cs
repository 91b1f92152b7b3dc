namespace Engine;

/// <summary>
/// Stands beside a <see cref="SortingGroup"/>: of what lies in the group only that is seen which lies under the mask's picture, as
/// much as the picture is opaque. Without a picture nothing is seen.
/// </summary>
public sealed class SpriteMask : Component
{
    Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite.OrNull();
        set
        {
            _sprite = value;
            Screen.IsStale = true;
        }
    }

    internal override void OnSwitched() => Screen.IsStale = true;
}

/*
 * Lights the up arrow for a rise, the down arrow for a fall and neither when equal.
 */
namespace Kelm.Parameter.UIParts;

public sealed class UpDownArrowView : Component
{
    readonly SceneObject _upArrow = null!, _downArrow = null!;

    public void UpdateView((uint Before, uint After) value)
    {
        _upArrow.IsOn = value.Before < value.After;
        _downArrow.IsOn = value.After < value.Before;
    }
}

namespace Engine;

/// <summary>
/// Makes everything below it one thing among its neighbours in the field: what lies inside is sorted only against each other.
/// Canvases stay outside.
/// </summary>
public sealed class SortingGroup : Component, IFieldPart
{
    int _order;

    /// <summary>As <see cref="FieldGraphic.Order"/>, for the whole group.</summary>
    public int Order
    {
        get => _order;
        set
        {
            if (_order == value) return;
            _order = value;
            Screen.IsStale = true;
        }
    }

    internal FieldOrder Inside { get; } = new();

    internal override void OnSwitched()
    {
        Screen.IsStale = true;
        FieldOrder.Switch(this, IsActive);
    }
}

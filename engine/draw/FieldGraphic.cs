namespace Engine;

/// <summary>
/// A graphic that needs no rectangle. In the field it is painted around the place of its object, by the cameras that show its
/// layer; on a canvas it lies in a rectangle like any other.
/// </summary>
public abstract class FieldGraphic : Graphic, IFieldPart
{
    int _order;

    /// <summary>In the field: higher ones lie above lower ones; of equal ones the nearer lies above, then the later in the hierarchy.</summary>
    public int Order
    {
        get => _order;
        set
        {
            if (_order == value) return;
            _order = value;
            Redraw();
        }
    }

    /// <summary>The rectangle that it covers in the field, seen from its object; one without a size is painted around 0, 0. None: there is
    /// nothing to see.</summary>
    private protected virtual Area? FieldArea => default(Area);

    internal Area? AreaInField => FieldArea;

    internal override void OnSwitched()
    {
        base.OnSwitched();
        if (Transform is not UiRect) FieldOrder.Switch(this, IsActive);
    }
}

/*
 * Lets the player filter the present box by its two groups, period and type; it binds no sort
 * group, so the model's sort direction can't be changed here.
 */
using Kelm.Common.Filter;
using Kelm.SortFilter.PresentBox;
using Kelm.UIParts.Button;

namespace Kelm.Popup.SortFilter;

public sealed class PresentBoxFilterPopup : SortFilterPopupBase<PresentBoxFilterPopup, Unit, PresentBoxFilterModel>
{
    readonly FilterGroupViewBase _period = null!, _type = null!;
    readonly ButtonView _defaultButton = null!;

    protected override PresentBoxFilterModel CreateModel(Unit argument) => new();

    protected override void Bind(PresentBoxFilterModel model)
    {
        InitializeFilterGroup(_period, model.Period);
        InitializeFilterGroup(_type, model.Type);
        InitializeResetButton(_defaultButton);
    }
}

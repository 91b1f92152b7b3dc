/*
 * Binds a fixed set of sort buttons to the entities of a view model. Initialize shows the buttons
 * that have an entity and leaves the rest off. A tap changes IsSelect on the buttons, and those
 * changes flow back through Store into the view model, which takes the choice and the sub value
 * together.
 */
namespace Kelm.Common.Sort;

/// <summary>Ways to sort, at most one of which is chosen.</summary>
public class SortGroupView : Component
{
    List<SortElementButton> _buttons = null!;
    SortGroupViewModel _viewModel = null!;

    public void Initialize(SortGroupViewModel viewModel)
    {
        _viewModel = viewModel;
        foreach (var button in _buttons) button.Object.IsOn = false;
        foreach (var entity in viewModel.Entities)
        {
            if (_buttons.Find(x => x.EnumValue == entity.EnumValue) is not { } button)
            {
                Log.Error($"SortElementButtonが見つかりません.{GetType().Name}:{entity.EnumValue}", this);
                continue;
            }
            button.Object.IsOn = true;
            button.Initialize(entity.EnumValue, entity.IsSelect, entity.SubValue);
            button.OnClick.Subscribe(_ => OnClick(button)).RegisterTo(DestroyToken);
            button.IsSelect.Subscribe(_ => Store(button)).RegisterTo(DestroyToken);
            button.SubValue.Subscribe(_ => Store(button)).RegisterTo(DestroyToken);
        }
    }

    /// <summary>A tap on the chosen one leaves none chosen.</summary>
    protected virtual void OnClick(SortElementButton tapped)
    {
        // With A chosen, a tap on B sets A to false and B to true; a second tap on B sets both to
        // false.
        foreach (var button in _buttons) button.IsSelect.Set(button.EnumValue == tapped.EnumValue && !button.IsSelect.Value);
    }

    void Store(SortElementButton button) => _viewModel.UpdateEntity(button.EnumValue, button.IsSelect.Value, button.SubValue.Value);
}

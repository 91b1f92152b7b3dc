/*
 * Connects a row of filter buttons to a FilterGroupViewModel. Initialize matches buttons to
 * entities by EnumValue, sets their starting state and then binds them; from there a click changes
 * a button's IsSelect, and the binding writes that into the entity. The model thus holds the
 * selection, and the button for all is derived from it. Initialize has to run before
 * IsSelectAnyFilter, which reads the model.
 */
namespace Kelm.Common.Filter;

public enum FilterSelectionMode
{
    MultiSelect,
    Single,
}

/// <summary>Values to filter by. A button for all can stand beside them: it is selected while none of them is.</summary>
public abstract class FilterGroupViewBase : Component
{
    FilterElementButton? _allButton;
    FilterSelectionMode _selectionMode;
    FilterGroupViewModel _viewModel = null!;
    List<FilterElementButton> _elementButtons = [];

    public bool IsSingleSelect => _selectionMode == FilterSelectionMode.Single;

    public void Initialize(FilterGroupViewModel viewModel)
    {
        _viewModel = viewModel;
        _elementButtons = GetFilterElementButtons(viewModel);
        // Buttons without an entity stay hidden and unbound.
        foreach (var button in _elementButtons) button.Object.IsOn = false;
        foreach (var entity in viewModel.Entities)
        {
            if (Find(entity.EnumValue) is not { } button)
            {
                Log.Error($"FilterElementButtonが見つかりません.{GetType().Name}:{entity.EnumValue}", this);
                continue;
            }
            button.Object.IsOn = true;
            button.Initialize(entity.EnumValue, entity.IsSelect, entity.SubValue);
            Bind(button, OnClick);
        }
        if (_allButton.OrNull() is not { } all) return;
        // The button for all starts selected exactly when no entity is.
        all.Initialize(all.EnumValue, !IsSelectAnyFilter(), 0);
        Bind(all, OnClickAll);
    }

    /// <summary>
    /// Sub values are kept; only the selection is cleared.
    /// </summary>
    public void Reset()
    {
        _allButton.OrNull()?.IsSelect.Set(true);
        foreach (var button in _elementButtons) button.IsSelect.Set(false);
    }

    /// <summary>All other buttons stay as they are.</summary>
    public void SetIsSelect(int enumValue) => Find(enumValue)?.IsSelect.Set(true);

    /// <summary>
    /// Adds to the present selection without clearing it first; null adds nothing.
    /// </summary>
    public void SetIsSelectList(int[]? enumValues)
    {
        foreach (var enumValue in enumValues ?? []) SetIsSelect(enumValue);
    }

    public bool IsSelectAnyFilter() => _viewModel.IsAnySelected;

    protected abstract List<FilterElementButton> GetFilterElementButtons(FilterGroupViewModel viewModel);

    FilterElementButton? Find(int enumValue) => _elementButtons.Find(x => x.EnumValue == enumValue);

    void Bind(FilterElementButton button, Action<FilterElementButton> onClick)
    {
        button.OnClick.Subscribe(_ => onClick(button)).RegisterTo(DestroyToken);
        button.IsSelect.Subscribe(_ => Store()).RegisterTo(DestroyToken);
        button.SubValue.Subscribe(_ => Store()).RegisterTo(DestroyToken);

        // The button for all is bound as well, so its EnumValue must differ from those of the
        // entities: then the model ignores it.
        void Store() => _viewModel.UpdateEntity(button.EnumValue, button.IsSelect.Value, button.SubValue.Value);
    }

    void OnClick(FilterElementButton tapped)
    {
        // In single mode too, a tap on the selected button clears it, so that nothing may be
        // selected.
        tapped.IsSelect.Set(!tapped.IsSelect.Value);
        if (IsSingleSelect)
            foreach (var button in _elementButtons)
                if (button != tapped) button.IsSelect.Set(false);
        // Comes last because it reads the entities, which the buttons above have just updated.
        // With A selected in single mode, a tap on B leaves all off; a second tap on B turns it
        // on.
        _allButton.OrNull()?.IsSelect.Set(!IsSelectAnyFilter());
    }

    void OnClickAll(FilterElementButton all)
    {
        // Tapping it while it is selected does nothing: it goes off only when a value is chosen.
        if (!all.IsSelect.Value) Reset();
    }
}

/// <summary>The buttons stand in the scene.</summary>
public sealed class FilterGroupView : FilterGroupViewBase
{
    List<FilterElementButton> _buttons = null!;

    protected override List<FilterElementButton> GetFilterElementButtons(FilterGroupViewModel viewModel) => _buttons;
}

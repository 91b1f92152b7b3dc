using Kelm.Common.Filter;

namespace Kelm.Popup.SortFilter;

/// <summary>Makes a button for each value out of one that stands in the scene, and names it after the value.</summary>
public abstract class FilterGroupViewGenerated<T> : FilterGroupViewBase where T : struct, Enum
{
    readonly FilterElementButton _baseButton = null!;
    List<FilterElementButton>? _buttons;

    protected sealed override List<FilterElementButton> GetFilterElementButtons(FilterGroupViewModel viewModel)
    {
        _baseButton.Object.IsOn = false;
        return _buttons ??= [.. viewModel.Entities.Select(entity =>
        {
            var button = _baseButton.Clone(_baseButton.Transform.Parent);
            button.SetEnumValue(entity.EnumValue);
            button.SetTextName(Enum.GetName(typeof(T), entity.EnumValue) ?? "");
            return button;
        })];
    }
}

public sealed class FilterGroupViewCardRarity : FilterGroupViewGenerated<CardRarity>;

public sealed class FilterGroupViewKingGender : FilterGroupViewGenerated<Gender>;

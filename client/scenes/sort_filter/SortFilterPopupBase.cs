using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Kelm.Core.UI.Popup;
using Kelm.SortFilter;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.SortFilter;

/// <summary>
/// Where the player says how a list is sorted and filtered. Answers the new settings, which are kept then, or nothing when he
/// leaves them as they were.
/// </summary>
public abstract class SortFilterPopupBase<TContent, TArgument, TModel> : DefaultPopupContentBase<TContent, TArgument, TModel?>
    where TContent : PopupContentBase<DefaultPopupFrame, TContent, TArgument, TModel?>
    where TModel : ListSortFilterModel
{
    const int TaskIdYes = 0;

    readonly List<FilterGroupViewBase> _filters = [];
    TModel _model = null!;

    public sealed override async Task InitializeAsync(TArgument argument)
    {
        _model = CreateModel(argument);
        Bind(_model);
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, TaskIdYes);
    }

    public sealed override Task<TModel?> HandleResultAsync(int closeTaskId)
    {
        if (closeTaskId != TaskIdYes) return Task.FromResult<TModel?>(null);
        _model.Apply();
        return Task.FromResult<TModel?>(_model);
    }

    protected abstract TModel CreateModel(TArgument argument);

    /// <summary>Shows the settings on their buttons.</summary>
    protected abstract void Bind(TModel model);

    protected static void InitializeSortGroup(SortGroupView view, SortGroupViewModel group) => view.Initialize(group);

    /// <summary>The reset button clears the group too.</summary>
    protected void InitializeFilterGroup(FilterGroupViewBase view, FilterGroupViewModel group)
    {
        view.Initialize(group);
        _filters.Add(view);
    }

    /// <summary>It clears all filters; the list stays sorted as it is.</summary>
    protected void InitializeResetButton(ButtonView button) => button.OnClick().Subscribe(_ => _filters.ForEach(static view => view.Reset()));
}

using Kelm.Core.SortFilter;
using Kelm.UIParts;

namespace Kelm.SortFilter;

/// <summary>A list in the order and with the filters that the player has set.</summary>
/// <typeparam name="TModel">A list that must stay as it is has none.</typeparam>
public abstract class SortFilterListViewModel<TModel> where TModel : ListSortFilterModel?
{
    readonly ReactiveValue<SortOrderType> _sortOrder = new(SortOrderType.Descend);
    readonly ReactiveValue<TModel> _settings;
    readonly Func<TModel> _loadSettings;

    protected SortFilterListViewModel(Func<TModel> loadSettings)
    {
        (_loadSettings, _settings) = (loadSettings, new(loadSettings()));
        TakeSortOrder();
    }

    public ReadOnlyReactiveValue<SortOrderType> SortOrder => _sortOrder;
    public ReadOnlyReactiveValue<TModel> Settings => _settings;
    public TModel SortFilterModel => _settings.Value;

    public abstract void UpdateList();

    public void ToggleSortOrder()
    {
        if (SortFilterModel is not { } model) return;
        _sortOrder.Set(_sortOrder.Value.Toggle());
        model.SortOrder.Select((int)_sortOrder.Value);
        model.Apply();
        UpdateList();
    }

    /// <summary>Takes over what the player has set in the list's popup.</summary>
    public void UpdateFilter(TModel model)
    {
        _settings.Set(model);
        UpdateList();
    }

    public void ResetSortFilter()
    {
        SortFilterModel?.Delete();
        _settings.Set(_loadSettings());
        TakeSortOrder();
        UpdateList();
    }

    void TakeSortOrder() => _sortOrder.Set(SortFilterModel?.SortOrder.GetSelected(SortOrderType.Descend) ?? SortOrderType.Descend);
}

public static class SortFilterButtonsExtensions
{
    /// <summary>Puts the buttons above a list. They are seen only if it can be sorted.</summary>
    public static void Connect<TModel>(
        this SortFilterButtons buttons, SortFilterListViewModel<TModel> list, Func<Task> changeSettings, Func<Task> resetSettings,
        CompositeDisposable disposables)
        where TModel : ListSortFilterModel?
    {
        list.SortOrder.Subscribe(buttons.SetOrder).AddTo(disposables);
        list.Settings.Subscribe(model =>
        {
            buttons.SetEnableFilter(model != null);
            if (model == null) return;
            buttons.SetDefault(model.IsDefault());
            buttons.SetTopicName(model.GetSortTopicName());
        }).AddTo(disposables);
        buttons.OnClickOrder.Subscribe(_ => list.ToggleSortOrder()).AddTo(disposables);
        buttons.OnClickFilter.Subscribe(_ => changeSettings()).AddTo(disposables);
        buttons.OnClickReset.Subscribe(_ => resetSettings()).AddTo(disposables);
    }
}

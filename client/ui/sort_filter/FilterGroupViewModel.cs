namespace Kelm.Common.Filter;

/// <summary>The entities of one filter setting. They are changed in place.</summary>
public sealed class FilterGroupViewModel(FilterEntity[] entities)
{
    readonly Subject<FilterEntity> _onUpdateEntity = new();

    public FilterEntity[] Entities => entities;
    public Observable<FilterEntity> OnUpdateEntity => _onUpdateEntity;
    public bool IsAnySelected => Array.Exists(entities, static x => x.IsSelect);

    /// <summary>A value that no entity has is ignored.</summary>
    public void UpdateEntity(int enumValue, bool isSelect, int subValue)
    {
        if (Array.Find(entities, x => x.EnumValue == enumValue) is not { } entity) return;
        (entity.SubValue, entity.IsSelect) = (subValue, isSelect);
        _onUpdateEntity.OnNext(entity);
    }

    public void Clear()
    {
        foreach (var entity in entities)
            if (entity.IsSelect) UpdateEntity(entity.EnumValue, false, entity.SubValue);
    }
}

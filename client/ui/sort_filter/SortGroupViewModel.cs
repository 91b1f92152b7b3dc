using System.Runtime.CompilerServices;

namespace Kelm.Common.Sort;

/// <summary>The entities of one sort setting. They are changed in place.</summary>
public sealed class SortGroupViewModel(SortEntity[] entities)
{
    readonly Subject<SortEntity> _onUpdateEntity = new();

    public SortEntity[] Entities => entities;
    public Observable<SortEntity> OnUpdateEntity => _onUpdateEntity;

    /// <summary>A value that no entity has is ignored.</summary>
    public void UpdateEntity(int enumValue, bool isSelect, int subValue)
    {
        if (Array.Find(entities, x => x.EnumValue == enumValue) is not { } entity) return;
        (entity.SubValue, entity.IsSelect) = (subValue, isSelect);
        _onUpdateEntity.OnNext(entity);
    }

    /// <summary>This one and no other.</summary>
    public void Select(int enumValue)
    {
        foreach (var entity in entities)
        {
            var isSelect = entity.EnumValue == enumValue;
            if (entity.IsSelect == isSelect) continue;
            entity.IsSelect = isSelect;
            _onUpdateEntity.OnNext(entity);
        }
    }

    public T GetSelected<T>(T defaultValue) where T : struct, Enum =>
        Array.Find(entities, static x => x.IsSelect) is { } entity ? Unsafe.BitCast<int, T>(entity.EnumValue) : defaultValue;
}

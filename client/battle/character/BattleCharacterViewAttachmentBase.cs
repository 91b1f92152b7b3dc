namespace Kelm.Scene.Battle.View;

/// <summary>Something that belongs to a figure: its shadow, its gauge, a circle at its feet.</summary>
public abstract class BattleCharacterViewAttachmentBase : Component
{
    public abstract void OnAttached(BattleCharacterView parent);
    public virtual void UpdateSortingOrder(int sortingOrder) { }
    public virtual void OnDeadHide() { }
    public virtual void OnTimelineStart(BattleActionTimelineType type) { }
    public virtual void OnTimelineEnd(BattleActionTimelineType type) { }
}

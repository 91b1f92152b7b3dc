namespace Kelm.Scene.Battle.View;

/// <summary>What the timelines of ultimate skills work on.</summary>
public sealed class BattleTimelineBindings : Component
{
    public void Bind(TimelinePlayer player, BattleCharacterView? targetView, BattleActionTimelineType timelineType, bool isFlipMode) { }
}

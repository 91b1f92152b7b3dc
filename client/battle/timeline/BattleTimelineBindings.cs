namespace Kelm.Scene.Battle.View;

/// <summary>What the timelines of ultimate skills work on.</summary>
public sealed class BattleTimelineBindings : Component;

namespace Kelm.Scene.Battle.View;

/// <summary>Spreads numbers that appear at the same place.</summary>
public sealed class BattleEffectPositionManager;

namespace Kelm.Scene.Battle.Animation;

/// <summary>Effects that the battle itself asks for.</summary>
public enum BattleOneShotEffectType
{
    DeadSmall = 200,
    DeadMedium = 201,
    DeadLarge = 202,
    GhostKingDamaged = 301,
}

/// <summary>An effect that plays once.</summary>
public sealed class BattleOneShotEffectDefine : DataAsset;

namespace Kelm.Scene.Battle.Animation;

/// <summary>Effects that the battle itself asks for.</summary>
public enum BattleOneShotEffectType
{
    DeadSmall = 200,
    DeadMedium = 201,
    DeadLarge = 202,
    GhostKingDamaged = 301,
}

/// <summary>An effect that trees and timelines name.</summary>
public abstract class BattleEffectDefineBase : DataAsset
{
    public abstract BattleEffectViewBase TemplateObject { get; }
}

/// <summary>One that plays once.</summary>
public sealed class BattleOneShotEffectDefine : BattleEffectDefineBase
{
    BattleOneShotEffectView _template = null!;

    [Live] public BattleOneShotEffectView Template { get => _template; set => _template = value; }
    public override BattleEffectViewBase TemplateObject => _template;
}

/// <summary>One that plays until it is stopped.</summary>
public sealed class BattleRetainEffectDefine : BattleEffectDefineBase
{
    BattleRetainEffectView _template = null!;

    [Live] public BattleRetainEffectView Template { get => _template; set => _template = value; }
    public override BattleEffectViewBase TemplateObject => _template;
}

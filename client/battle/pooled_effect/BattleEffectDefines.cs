using System.Runtime.CompilerServices;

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

    /// <summary>Trees name the template itself. All of them mean one define then, on which its pool hangs.</summary>
    protected static TDefine Of<TView, TDefine>(string path, ConditionalWeakTable<TView, TDefine> known, Func<TView, TDefine> make)
        where TView : BattleEffectViewBase where TDefine : class =>
        Resources.Load<SceneObject>(path)?.GetComponent<TView>() is { } view ? known.GetValue(view, view => make(view)) : throw new FormatException(path);
}

/// <summary>One that plays once.</summary>
public sealed class BattleOneShotEffectDefine : BattleEffectDefineBase
{
    static readonly ConditionalWeakTable<BattleOneShotEffectView, BattleOneShotEffectDefine> s_known = [];

    BattleOneShotEffectView _template = null!;

    [Live] public BattleOneShotEffectView Template { get => _template; set => _template = value; }
    public override BattleEffectViewBase TemplateObject => _template;

    public static BattleOneShotEffectDefine Parse(string path) => Of(path, s_known, static view => new() { Template = view });
}

/// <summary>One that plays until it is stopped.</summary>
public sealed class BattleRetainEffectDefine : BattleEffectDefineBase
{
    static readonly ConditionalWeakTable<BattleRetainEffectView, BattleRetainEffectDefine> s_known = [];

    BattleRetainEffectView _template = null!;

    [Live] public BattleRetainEffectView Template { get => _template; set => _template = value; }
    public override BattleEffectViewBase TemplateObject => _template;

    public static BattleRetainEffectDefine Parse(string path) => Of(path, s_known, static view => new() { Template = view });
}

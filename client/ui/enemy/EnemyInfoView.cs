/*
 * Draws two small views of an enemy from its master data: an icon whose sprite is loaded by path,
 * and a pair of marks that tell physical from magical.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.UIParts.Enemy;

/// <summary>An enemy as a small picture.</summary>
public sealed class EnemyInfoView : Component
{
    readonly Image _image = null!;

    public void UpdateView(EnemyMaster enemy)
    {
        _image.AssetLoadAndSetSprite(new(AssetPathEnemy.GetIconPath(enemy)));
        _image.Object.IsOn = true;
    }
}

/// <summary>Whether somebody hits or conjures.</summary>
public sealed class CalcTypeView : Component
{
    readonly SceneObject? _calcTypePhysic, _calcTypeMagic;

    public void UpdateView(EnemyMaster enemy)
    {
        // A calculation type other than these two switches both marks off.
        _calcTypePhysic.OrNull()?.IsOn = enemy.CalcType == BattleCalcType.Physical;
        _calcTypeMagic.OrNull()?.IsOn = enemy.CalcType == BattleCalcType.Magical;
    }
}

/*
 * Derives the display data of an enemy from its master: size, view prefab and an effect colour
 * that is grey for a ghost King; its removal ends the base subscriptions and then has the march
 * positions updated.
 */
using Kelm.Rule.AssetPathDefines;

namespace Kelm.Scene.Battle.ViewModel;

public sealed class BattleEnemyViewModel(BattleEnemyModel model) : BattleCharacterViewModelBase(model)
{
    public static readonly Color GhostKingColor = new(0.7f, 0.7f, 0.7f);

    public EnemyMaster EnemyMaster => model.EnemyMaster;
    public BattleEnemySize EnemySize => (BattleEnemySize)EnemyMaster.EnemyGroup.EnemySize;
    public override string PrefabPath => AssetPathBattle.GetBattleCharaViewPath(EnemyMaster);
    public override Color EffectColor => model.IsGhostKing ? GhostKingColor : Color.White;

    /// <summary>The party closes up.</summary>
    public override void OnRemoved()
    {
        base.OnRemoved();
        // Without a scene manager there is nobody on the screen to move.
        BattleSceneView.Manager?.UpdateCharacterMarchPosition();
    }
}

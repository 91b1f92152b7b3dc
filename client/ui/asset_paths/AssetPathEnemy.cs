/*
 * Joins fixed folders with an enemy's ResourceId for its thumbnail or its SkeletonDataPath for its
 * battle skeleton.
 */
namespace Kelm.Rule.AssetPathDefines;

public static class AssetPathEnemy
{
    public static string GetIconPath(EnemyMaster enemyMaster) => "Icons/EnemyThumbnail/EnemyThumbnail_" + enemyMaster.ResourceId;
    public static string GetSkeletonPath(EnemyMaster enemyMaster) => "Battle/ImportFiles/SkeletonChara/" + enemyMaster.SkeletonDataPath;
}

/*
 * Ties the shared training item models to Kings: level-up items come from the KingExp item type
 * with the TrainingExp campaign, and grade-up items pair an item with the count needed.
 */
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Training;

namespace Kelm.Scene.CharaTraining.Model;

/// <summary>What teaches Kings.</summary>
public sealed class CharaTrainingLevelUpItemModel(UserItem userItem, CampaignModel campaign) : LevelUpItemModel(userItem, campaign)
{
    public static LevelUpItemModel[] GetItemList() =>
        GetList(ItemType.KingExp, CampaignCategory.TrainingExp, static (item, campaign) => new CharaTrainingLevelUpItemModel(item, campaign));
}

/// <summary>What a King's grade asks for.</summary>
public sealed class CharaTrainingGradeUpItemModel(ItemMaster item, uint needCount) : GradeUpItemModel(item, needCount);

/*
 * Gathers what the training screen needs to know about one King. The scene view model builds three
 * parts from the same UserKing: level-up, grade-up and info. The first two also share one user
 * status object. The grade-up part looks up the row of the next grade and takes both its items and
 * its price from there.
 */
using Kelm.Scene.CharaTraining.Model;
using Kelm.UIParts.Training;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.CharaTraining.ViewModel;

/// <summary>All about one King as he is now. Whenever he has grown, a new one takes its place.</summary>
public sealed class CharaTrainingSceneViewModel
{
    public CharaTrainingSceneViewModel(KingMaster master, UserKing userKing)
    {
        (Master, UserKing) = (master, userKing);
        // UserStatus can be passed on here because property initializers run before the
        // constructor's body.
        TrainingViewModel = new(userKing, UserStatus);
        GradeUpViewModel = new(userKing, UserStatus);
        CharaInfoViewModel = new(userKing);
    }

    public KingMaster Master { get; }
    public UserKing UserKing { get; }
    public ReactiveUserStatusModel UserStatus { get; } = UserStatusUseCaseFactory.Create().Get();

    /// <summary>What is chosen reaches the highest level of the King's grade.</summary>
    public ReactiveValue<bool> IsDemoLevelMax { get; } = new();
    public CharaTrainingLevelUpViewModel TrainingViewModel { get; }
    public CharaTrainingGradeUpViewModel GradeUpViewModel { get; }
    public CharaTrainingCharaInfoViewModel CharaInfoViewModel { get; }
}

/// <summary>
/// Only chooses what the shared base works with: the King's experience items, his level data and
/// the TrainingMoney campaign.
/// </summary>
public sealed class CharaTrainingLevelUpViewModel(UserKing userKing, ReactiveUserStatusModel userStatus) : LevelUpViewModelBase(
    new CharaTrainingCharaLevelUpItemListViewModel(), userKing.LevelDataModel, userKing.IsGradeMax, CampaignCategory.TrainingMoney, userStatus);

public sealed class CharaTrainingCharaLevelUpItemListViewModel() : LevelUpItemListViewModel(CharaTrainingLevelUpItemModel.GetItemList());

public sealed class CharaTrainingGradeUpViewModel : GradeUpViewModelBase
{
    /// <summary>
    /// Set only after the base constructor has returned; before that, GetPlaces would look for King
    /// 0.
    /// </summary>
    readonly uint _kingId;

    /// <summary>
    /// Finds the next row once and passes it to the private constructor, so that items and price
    /// come from the same row.
    /// </summary>
    public CharaTrainingGradeUpViewModel(UserKing userKing, ReactiveUserStatusModel userStatus)
        : this(userKing, GetNextKingGradeMaster(userKing), userStatus) { }

    /// <summary>
    /// Without a next grade, the price is 0 and all four item places are empty.
    /// </summary>
    CharaTrainingGradeUpViewModel(UserKing userKing, KingGradeMaster? next, ReactiveUserStatusModel userStatus) : base(
        new CharaTrainingCharaGradeUpItemListViewModel(next),
        next?.NeedMoney ?? 0, userKing.Grade, KingGradeMaster.GetMaxGrade(userKing.KingMasterId), userKing.LevelDataModel.IsLevelMax,
        CampaignCategory.TrainingMoney, userStatus) => _kingId = userKing.KingMasterId;

    /// <summary>
    /// A King of grade 3 gets the row of grade 4. Null means that there is no such row, as at the
    /// highest grade.
    /// </summary>
    static KingGradeMaster? GetNextKingGradeMaster(UserKing userKing) =>
        KingGradeMaster.Table.FindByKingId(userKing.KingMasterId, withEnded: false).FirstOrDefault(row => row.Grade == userKing.Grade + 1);

    /// <summary>
    /// A grade without a row counts as having one place.
    /// </summary>
    protected override uint GetPlaces(uint grade) => KingGradeMaster.GetOrDefault((_kingId, grade))?.SubCardsCount ?? 1;
}

/// <summary>
/// Takes four places at most, in the order of the row. With no row each item is null, and so is
/// each place.
/// </summary>
public sealed class CharaTrainingCharaGradeUpItemListViewModel(KingGradeMaster? next) : GradeUpItemListViewModel(
    CreateItemModel(next?.Item1, next?.NeedCount1), CreateItemModel(next?.Item2, next?.NeedCount2),
    CreateItemModel(next?.Item3, next?.NeedCount3), CreateItemModel(next?.Item4, next?.NeedCount4))
{
    /// <summary>A place without an item stays empty.</summary>
    static CharaTrainingGradeUpItemModel? CreateItemModel(ItemMaster? item, uint? needCount) => item == null ? null : new(item, needCount ?? 0);
}

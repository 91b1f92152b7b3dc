/*
 * Gathers the experience before and after, the gender and the Kings who have raised the player's
 * experience.
 */
using Kelm.Scene.BattleResult.Model;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;
using Model.Level;

namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>How the player has grown. Without data of before and after he has not.</summary>
public sealed class BattleResultUserStatusViewModel(
    BattleBeforeAfterData? beforeData, BattleBeforeAfterData? afterData, IReadOnlyList<KingQuirkyMaster>? quirkyList)
{
    /// <summary>
    /// Read anew on each use. If both sides are missing, before and after fall back to the same
    /// current state, so the gain is 0 and nothing is counted.
    /// </summary>
    static LevelDataModel Current => UserStatusUseCaseFactory.Create().Get().LevelAndExp.Value;

    public uint AfterExp { get; } = (afterData?.LevelAndExp ?? Current).TotalExp;
    public Gender Gender { get; } = UserDataUseCaseFactory.Create().Get().UserGender.Value;

    /// <summary>Before.</summary>
    public LevelDataModel LevelDataModel { get; } = beforeData?.LevelAndExp ?? Current;
    /// <summary>
    /// Null without a list of quirks, but an empty array when the list holds none that raises the
    /// player's experience.
    /// </summary>
    public uint[]? BonusKingIds { get; } = quirkyList == null ? null : GetUserBonusData(quirkyList);

    public static uint[] GetUserBonusData(IReadOnlyList<KingQuirkyMaster> quirkyList) =>
        [.. quirkyList.Where(static quirk => quirk.Type == QuirkyType.UserExpUp).Select(static quirk => quirk.KingId)];
}

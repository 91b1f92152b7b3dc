/*
 * Adds master data lookups to the King record. The properties look their rows up again on each
 * read and so follow Grade and LevelAndExp, while BattleParameter is stored and does not change
 * with them.
 */
#nullable disable

using Kelm.Battle.Parameter;
using Model.Level;

namespace Model.King;

public partial class UserKing
{
    [IgnoreMember] public KingMaster KingMaster => KingMaster.Get(KingMasterId);
    [IgnoreMember] public NpcMaster Maker => NpcMaster.Get((uint)KingMaster.Maker);
    /// <summary>
    /// A grade above the highest in the table also counts as the maximum.
    /// </summary>
    [IgnoreMember] public bool IsGradeMax => Grade >= KingGradeMaster.GetMaxGrade(KingMasterId);
    [IgnoreMember] public LevelDataModel LevelDataModel => KingLevelMaster.ToLevelData(LevelAndExp, Grade);
    /// <summary>
    /// Generate sets no closeness, so for such a King null is passed on here.
    /// </summary>
    [IgnoreMember] public LevelDataModel ClosenessLevelDataModel => KingClosenessLevelMaster.ToLevelData(ClosenessLevelAndExp);

    /// <summary>A King whom the server did not send.</summary>
    public static UserKing Generate(uint kingMasterId, uint grade, uint level, uint exp) => new()
    {
        KingMasterId = kingMasterId,
        Grade = grade,
        LevelAndExp = new() { Level = level, Exp = exp },
        BattleParameter = BattleParameter.Create(KingStatusMaster.Get((kingMasterId, grade, level))),
    };

    /// <summary>
    /// A grade without a row gives one place, not none.
    /// </summary>
    public uint GetMaxSubCardNum() => KingGradeMaster.GetOrDefault((KingMasterId, Grade))?.SubCardsCount ?? 1;

    /// <summary>The grade that opens a place for sub cards, the first being 0; 0 when none does.</summary>
    public uint GetNextOpenSubCardGrade(int frameIndex) =>
        Array.Find(KingGradeMaster.GetList(KingMasterId), x => x.SubCardsCount == frameIndex + 1L)?.Grade ?? 0;

    /// <summary>
    /// Reckons from the stored BattleParameter, so that must be set first.
    /// </summary>
    public uint GetTotalBattleValue() => BattleParameterHelper.GetTotalBattleValue(BattleParameter, null, null, Grade);
}

public partial class UserKingQuirky
{
    [IgnoreMember] public KingQuirkyMaster Master => KingQuirkyMaster.Get(KingQuirkyMasterId);
}

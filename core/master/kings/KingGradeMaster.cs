#nullable disable
using Model.Item;

/// <summary>What a King's grade costs and allows.</summary>
[Master("KingId", "Grade")]
public sealed partial class KingGradeMaster(uint KingId, uint Grade, uint __ItemId1__, uint NeedCount1, uint __ItemId2__, uint NeedCount2,
    uint __ItemId3__, uint NeedCount3, uint __ItemId4__, uint NeedCount4, uint NeedMoney, uint SubCardsCount, DateTime StartAt, DateTime EndAt)
{
    public static uint GetMaxGrade(uint kingId) => Table.FindByKingId(kingId).Last.Grade;
    public static KingGradeMaster[] GetList(uint kingId) => [.. Table.FindByKingId(kingId)];
}

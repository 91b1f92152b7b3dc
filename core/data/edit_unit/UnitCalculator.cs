namespace Kelm.DataModel.EditUnit;

public static class UnitCalculator
{
    public const float SubCardParameterRateForSame = 0.3f;
    public const float SubCardParameterRateForOther = 0.2f;

    /// <summary>The share of its battle values that a sub card gives; more to its own King.</summary>
    public static float GetSubCardParameterRate(bool isSameChara) =>
        isSameChara ? SubCardParameterRateForSame : SubCardParameterRateForOther;

    /// <summary>The battle values of a King with all he carries, on the screen as in battle. Empty places are null.</summary>
    public static CompositeBattleParameter CreateUnitParameter(
        UserKing king, UserCardDataModel mainCard, UserCardDataModel?[]? subCards, UserEquipmentDataModel?[]? equipments)
    {
        var sum = CompositeBattleParameter.Create(king.BattleParameter) + mainCard.BattleParameter;
        foreach (var card in subCards ?? [])
            if (card != null)
                sum += CompositeBattleParameter.Create(card.BattleParameter)
                    * GetSubCardParameterRate(card.Master?.King?.Id == king.KingMasterId);
        foreach (var equipment in equipments ?? [])
            if (equipment != null) sum = sum + equipment.BattleParameter + equipment.CalcOptionParameter(mainCard);
        return sum;
    }
}

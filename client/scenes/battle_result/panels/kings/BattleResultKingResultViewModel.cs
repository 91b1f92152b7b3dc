using Vintrel.Extensions;

namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>The unit at its curtain call.</summary>
public sealed class BattleResultKingResultViewModel(
    UserKing[] beforeKingList, UserKing[] kingList, IEnumerable<KingQuirkyMaster> quirkyList, bool isFixedUnit, Tension[] userKingTensions)
{
    const int Speakers = 2;

    public UserKing[] BeforeKingList => beforeKingList;

    /// <summary>The same Kings after the battle.</summary>
    public UserKing[] KingList => kingList;
    public IReadOnlyList<KingQuirkyMaster> QuirkyList { get; } = [.. quirkyList];
    public bool IsFixedUnit => isFixedUnit;
    public Tension[] UserKingTensions => userKingTensions;

    /// <summary>One for each King. Two of them talk to each other; one alone says what comes to his mind.</summary>
    public BattleResultKingResultListItemViewModel[] GetItemViewModels()
    {
        var pattern = BeforeKingList.Length == 1 ? ResultSerifPattern.Normal : (ResultSerifPattern)Dice.Next(0, (int)ResultSerifPattern.None);
        var isSpeaking = BeforeKingList.Select(static (_, i) => i < Speakers).ToArray();
        isSpeaking.Shuffle();
        var order = 0;
        return [.. BeforeKingList.Select((before, i) => new BattleResultKingResultListItemViewModel(before, KingList.ElementAtOrDefault(i), IsFixedUnit,
            isSpeaking[i] ? pattern : ResultSerifPattern.None, isSpeaking[i] ? order++ : 0,
            i < UserKingTensions.Length ? UserKingTensions[i] : Tension.Normal, GetQuirkyBonusTypes(before)))];
    }

    QuirkyType[] GetQuirkyBonusTypes(UserKing king) =>
        [.. QuirkyList.Where(quirk => quirk.KingId == king.KingMasterId).Select(static quirk => quirk.Type)];
}

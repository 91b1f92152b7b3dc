using Kelm.Battle.Parameter;
using Kelm.Core.Reboot;

namespace Kelm.DataModel;

/// <summary>A card of the player together with what master data says of it.</summary>
public class UserCardDataModel
{
    static Dictionary<uint, int>? s_abilityBoardRootOpenNum;

    /// <summary>An empty place.</summary>
    public UserCardDataModel() { }

    public UserCardDataModel(UserCard data)
    {
        UserCard = data;
        Master = CardMaster.Get(data.CardMasterId);
    }

    public CardMaster? Master { get; }
    public UserCard? UserCard { get; }

    public bool HasData => UserCard != null;
    public uint MasterId => Master?.Id ?? 0;
    public KingMaster King => Master!.King;
    public BattleAttribute Attribute => Master!.Attribute;
    public CardRarity Rarity => Master!.Rarity;
    public BattleParameter BattleParameter => UserCard?.BattleParameter ?? new();
    public ICardSkillLevels? SkillLevels => UserCard;
    public ulong UserCardId => UserCard!.UserCardId;
    public CardMaster.UltimateSkills EnableUltimateSkills => field ??= Master!.GetEnableUltimateSkills(UserCard);

    public IEnumerable<CardImageMode> GetEnableImageModes()
    {
        if (EnableUltimateSkills.Velorin != null) yield return CardImageMode.Default;
        if (EnableUltimateSkills.Sacred != null) yield return CardImageMode.Sacred;
        if (EnableUltimateSkills.Tyrant != null) yield return CardImageMode.Tyrant;
    }

    /// <summary>The strength that the player sees, of the card alone or with its King.</summary>
    public uint GetTotalBattleValue(UserKing? userKing) => BattleParameterHelper.GetTotalBattleValue(
        CompositeBattleParameter.Sum(BattleParameter, userKing?.BattleParameter), SkillLevels, Master, userKing?.Grade ?? 0);

    public EventCardBonusMaster? GetEventBonusMaster(uint eventId) => EventCardBonusMaster.GetOrDefault((eventId, MasterId));

    public bool HasEventBonus(uint eventId) => GetEventBonusMaster(eventId) != null;

    public uint GetEventBonusValue(uint eventId, bool isMain) => GetEventBonusValue(Master, eventId, isMain);

    /// <summary>The more branches of its ability board are open, the higher is a card's bonus.</summary>
    public static uint GetEventBonusValue(CardMaster? cardMaster, uint eventId, bool isMain)
    {
        if (cardMaster == null || EventCardBonusMaster.GetOrDefault((eventId, cardMaster.Id)) is not { } bonus) return 0;
        var rates = isMain ? bonus.MainBonusRates : bonus.SubBonusRates;
        return rates is { Length: > 0 } ? rates[Math.Min(GetAbilityBoardRootOpenNum(cardMaster.Id), rates.Length - 1)] : 0;
    }

    /// <summary>Notes how many branches of a card's ability board are open. Forgotten with the return to the title.</summary>
    public static void UpdateAbilityBoardRootOpenNum(uint cardId, int num)
    {
        if (s_abilityBoardRootOpenNum == null)
        {
            s_abilityBoardRootOpenNum = [];
            RebootApplicationHandler.OnReboot += static () => s_abilityBoardRootOpenNum = null;
        }
        s_abilityBoardRootOpenNum[cardId] = num;
    }

    public static int GetAbilityBoardRootOpenNum(uint cardId) => s_abilityBoardRootOpenNum?.GetValueOrDefault(cardId) ?? 0;
}

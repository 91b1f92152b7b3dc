/// <summary>
/// Labels rarities by enum name and ranks ASR and SSR highest.
/// </summary>
public static class CardRarityExtensions
{
    public static string ToLabel(this CardRarity rarity) => rarity.ToString();
    public static bool IsMaxRarity(this CardRarity rarity) => rarity is CardRarity.ASR or CardRarity.SSR;
}

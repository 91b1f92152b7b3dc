/// <summary>
/// Sorts a King's action slots: ultimates by an enum range, so numbering matters, and passives by
/// name.
/// </summary>
public static class KingActionIndexExtensions
{
    public static bool IsUltimateSkill(this KingActionIndex index) => index is >= KingActionIndex.UltimateVelorin and <= KingActionIndex.UltimateTyrant;
    public static bool IsPassive(this KingActionIndex index) => index is KingActionIndex.Passive1 or KingActionIndex.Passive2;
}

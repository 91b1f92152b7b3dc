/*
 * Picks a balloon for each footer button out of the master table, which is read once when the
 * model is made.
 */
namespace Kelm.Presentation;

/// <summary>The balloons over the footer buttons, as they stand at the moment it is made.</summary>
public sealed class GlobalMenuFooterSettingModel
{
    /// <summary>
    /// Before master data is loaded the list is empty, and every button goes without a balloon.
    /// </summary>
    readonly FooterBalloonMaster[] _balloons = MasterDatabase.Current == null ? [] : [.. FooterBalloonMaster.Table.AllReverse];

    public FooterBalloonMaster? QuestBalloonMaster => Find(SelectedFooterType.Quest);
    public FooterBalloonMaster? PartyBalloonMaster => Find(SelectedFooterType.Party);
    public FooterBalloonMaster? KingBalloonMaster => Find(SelectedFooterType.King);
    public FooterBalloonMaster? CardBalloonMaster => Find(SelectedFooterType.Card);
    public FooterBalloonMaster? GachaBalloonMaster => Find(SelectedFooterType.Gacha);
    public FooterBalloonMaster? ArtifactBalloonMaster => Find(SelectedFooterType.Artifact);

    /// <summary>
    /// The first match in the table's reversed order wins; no match gives null, which hides the
    /// balloon.
    /// </summary>
    FooterBalloonMaster? Find(SelectedFooterType type) => Array.Find(_balloons, x => x.FooterType == (uint)type);
}

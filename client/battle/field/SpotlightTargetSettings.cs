/*
 * Finds the sorting order of a character while the spotlight is on. Two settings give an order
 * themselves; the other three test the character and pass the same info to a nested setting, so
 * that conditions can be put inside each other. A branch that is null counts as order 0.
 */
using Kelm.Scene.Battle.Timeline;

namespace Kelm.Scene.Battle.View;

/// <summary>On which layer somebody stands while the stage is dark.</summary>
public interface ISpotlightTargetSetting
{
    int GetSortingOrder(BattleTimelineParameter.CharacterInfo info);
}

/// <summary>In the light.</summary>
public sealed class SpotlightTargetSettingDefault : ISpotlightTargetSetting
{
    /// <summary>
    /// Added to the common spotlight order, so 2 here gives an order two higher than 0 does.
    /// </summary>
    readonly int _sortingOrderOffset;

    public int GetSortingOrder(BattleTimelineParameter.CharacterInfo info) => BattleSortingOrder.SpotlightTarget + _sortingOrderOffset;
}

/// <summary>Behind the scenery.</summary>
public sealed class SpotlightTargetSettingHide : ISpotlightTargetSetting
{
    public int GetSortingOrder(BattleTimelineParameter.CharacterInfo info) => BattleSortingOrder.Hide;
}

/// <summary>
/// By whether the character is on the same team, as the info tells it.
/// </summary>
public sealed class SpotlightTargetSettingByTeam : ISpotlightTargetSetting
{
    readonly ISpotlightTargetSetting? _sameTeam = new SpotlightTargetSettingDefault(), _otherTeam = new SpotlightTargetSettingDefault();

    /// <summary>
    /// Both branches start with a default setting, so 0 comes only from a branch that was set to
    /// null, or from a nested setting that returns it.
    /// </summary>
    public int GetSortingOrder(BattleTimelineParameter.CharacterInfo info) => (info.IsSameTeam ? _sameTeam : _otherTeam)?.GetSortingOrder(info) ?? 0;
}

/// <summary>By who stands nearer than the owner of the skill.</summary>
public sealed class SpotlightTargetSettingByDepth : ISpotlightTargetSetting
{
    readonly ISpotlightTargetSetting? _back = new SpotlightTargetSettingDefault(), _front = new SpotlightTargetSettingDefault();

    public int GetSortingOrder(BattleTimelineParameter.CharacterInfo info) =>
        (BattleTimelineSpotlightBehaviour.IsFrontFromOwner(info.View) ? _front : _back)?.GetSortingOrder(info) ?? 0;
}

/// <summary>For a ghost King the sides are exchanged.</summary>
public sealed class SpotlightTargetSettingByCharaType : ISpotlightTargetSetting
{
    readonly ISpotlightTargetSetting? _guardian = new SpotlightTargetSettingDefault(), _king = new SpotlightTargetSettingDefault(),
        _enemy = new SpotlightTargetSettingDefault();

    public int GetSortingOrder(BattleTimelineParameter.CharacterInfo info)
    {
        // The flip exchanges the sides, but one enemy then faces two settings, so the higher order
        // wins: 5 for the King and 3 for the guardian give 5. King and guardian both take the
        // enemy's. A view model of another type gets 0.
        return (info.View.ViewModel, BattleTimelineParameter.Current.IsFlipMode) switch
        {
            (BattleEnemyViewModel, true) => Math.Max(Of(_king), Of(_guardian)),
            (BattleKingViewModel or BattleGuardianViewModel, true) or (BattleEnemyViewModel, false) => Of(_enemy),
            (BattleGuardianViewModel, false) => Of(_guardian),
            (BattleKingViewModel, false) => Of(_king),
            _ => 0,
        };

        int Of(ISpotlightTargetSetting? setting) => setting?.GetSortingOrder(info) ?? 0;
    }
}

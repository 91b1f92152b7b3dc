/*
 * Holds in one static value for whom a timeline plays, so that code run by the timeline can ask
 * for views and places without being handed them. Create fills it from a running action, and
 * SetDummy from given views where there is no battle. The queries look at the dummy data first,
 * and otherwise at the action, the owner's model and the scene's manager.
 * BattleTimelinePositionTargetHelper maps an enum value to one of the position queries.
 */
namespace Kelm.Scene.Battle.Timeline;

public enum BattleTimelineCharaCategory
{
    Own = 0,
    /// <summary>Something of the skill is still to be shown on him.</summary>
    Target = 1,
    /// <summary>
    /// Neither the owner nor a remaining target, whichever team he is of.
    /// </summary>
    Others = 2,
}

/// <summary>
/// Seen from the owner, not from the player: for an owner of the Antagonist team, SameTeam means
/// the Antagonists.
/// </summary>
public enum BattleTimelineTeamSelector { SameTeam = 0, OpponentTeam = 1 }

/// <summary>What the places of a timeline are counted from.</summary>
public enum BattleTimelinePositionTarget { None = 0, Owner = 1, Target = 2, SameTeam = 3, OpponentTeam = 4 }

/// <summary>For whom the present timeline plays, and who is on the field. There is one at a time.</summary>
public struct BattleTimelineParameter
{
    /// <summary>Empty while none plays.</summary>
    public static BattleTimelineParameter Current;

    List<CharacterInfo>? _list;
    /// <summary>
    /// Its presence alone sends the queries to the dummy data. Only SetDummy sets it.
    /// </summary>
    BattleTimelineParameterDummy? _dummyData;

    public BattleActionTimelineType TimelineType { get; private set; }
    public CancellationToken CancellationToken { get; private set; }
    public BattleActionViewModel? ActionViewModel { get; private set; }
    public BattleCharacterViewModelBase? OwnerModel { get; private set; }
    public BattleCharacterView? OwnerView { get; private set; }

    /// <summary>A ghost King: everything is placed mirrored.</summary>
    public bool IsFlipMode { get; private set; }

    /// <summary>Until the result is disposed.</summary>
    public static IDisposable Create(BattleActionViewModel actionViewModel, BattleActionTimelineType type, CancellationToken ct)
    {
        var (owner, view) = (actionViewModel.Animator.ViewModel, actionViewModel.Animator.View);
        // The whole value is replaced, so nothing of an earlier timeline or dummy stays behind.
        // The test for the owner comes first: if he is among his own targets, he is still listed
        // as Own.
        Current = new()
        {
            TimelineType = type, CancellationToken = ct, ActionViewModel = actionViewModel, OwnerModel = owner, OwnerView = view, IsFlipMode = owner.IsFlipMode,
            _list = [.. BattleSceneView.Manager!.GetCharacterViewListAll().Select(v => new CharacterInfo(v, v.ViewModel!.Model.Team == owner.Model.Team,
                v == view ? BattleTimelineCharaCategory.Own : actionViewModel.IsRestTarget(v.ViewModel!.Model) ? BattleTimelineCharaCategory.Target
                    : BattleTimelineCharaCategory.Others))],
        };
        // Clears whatever is current at that moment, so the result must be disposed before the
        // next timeline is set up.
        return Disposable.Create(static () => Current = default);
    }

    /// <summary>For whoever plays a timeline without a battle.</summary>
    public static void SetDummy(BattleCharacterView owner, BattleTimelineParameterDummy dummyData) => Current = new()
    {
        OwnerView = owner, _dummyData = dummyData,
        _list = [new(owner, true, BattleTimelineCharaCategory.Own),
            .. dummyData.Targets.Select(static v => new CharacterInfo(v, false, BattleTimelineCharaCategory.Target))],
    };

    /// <summary>As it was when the play began.</summary>
    public readonly IEnumerable<CharacterInfo> GetCharacterInfoList() => _list ?? [];

    public readonly IBattleActionTargetPosition? GetCurrentOwnerPosition() => OwnerView.OrNull()?.Position;

    /// <summary>
    /// The first figure hit by the current target. With no current target, or an empty list of
    /// hits, there is none.
    /// </summary>
    public readonly BattleCharacterView? GetCurrentTargetView() => _dummyData != null ? _dummyData.Targets.FirstOrDefault()
        : ActionViewModel?.GetCurrentTarget() is { HitTargets: [var first, ..] } ? BattleSceneView.Manager?.GetCharacterView(first) : null;

    /// <summary>
    /// Taken from the target itself and not from a figure, so there can be a place even where
    /// GetCurrentTargetView gives null.
    /// </summary>
    public readonly IBattleActionTargetPosition? GetCurrentTargetPosition() =>
        _dummyData != null ? _dummyData.Targets.FirstOrDefault()?.Position : ActionViewModel?.GetCurrentTarget()?.Position;

    public readonly IBattleActionTargetPosition? GetSameTeamPosition() =>
        _dummyData != null ? _dummyData.SameTeam : OwnerModel == null ? null : BattleSceneView.Manager?.GetTeamPosition(OwnerModel.Model.Team);

    /// <summary>
    /// Reverse gives the other side of the owner's team. Without owner or manager the answer is
    /// null.
    /// </summary>
    public readonly IBattleActionTargetPosition? GetOpponentTeamPosition() =>
        _dummyData != null ? _dummyData.OpponentTeam : OwnerModel == null ? null : BattleSceneView.Manager?.GetTeamPosition(OwnerModel.Model.Team.Reverse());

    public readonly IEnumerable<BattleCharacterView> GetCharacterViewList(BattleTimelineTeamSelector teamSelector)
    {
        var isSameTeam = teamSelector == BattleTimelineTeamSelector.SameTeam;
        // In a dummy the owner is alone on his side, and the targets are the whole other side.
        if (_dummyData != null) return isSameTeam ? [OwnerView!] : _dummyData.Targets;
        if (OwnerModel?.Model.Team is not { } team) return [];
        // Asks the manager for the figures of the moment, unlike GetCharacterInfoList, which keeps
        // those from the start.
        return BattleSceneView.Manager?.GetCharacterViewList(isSameTeam ? team : team.Reverse()) ?? [];
    }

    /// <summary>Somebody on the field, as the owner of the skill sees him.</summary>
    public readonly record struct CharacterInfo(BattleCharacterView View, bool IsSameTeam, BattleTimelineCharaCategory Category);
}

/// <summary>
/// Handed to SetDummy, which leaves OwnerModel and ActionViewModel null and IsFlipMode false. The
/// team places therefore have to come from here.
/// </summary>
public sealed class BattleTimelineParameterDummy
{
    /// <summary>
    /// The first one serves as the current target.
    /// </summary>
    public BattleCharacterView[] Targets { get; set; } = [];
    public BattleLocationTeam? SameTeam { get; set; }
    public BattleLocationTeam? OpponentTeam { get; set; }
}

public static class BattleTimelinePositionTargetHelper
{
    /// <summary>
    /// Reads Current at each call, so the answer follows the timeline that is playing. Null means
    /// no place; a number outside the enum throws.
    /// </summary>
    public static IBattleActionTargetPosition? GetTargetPosition(BattleTimelinePositionTarget type) => type switch
    {
        BattleTimelinePositionTarget.None => null,
        BattleTimelinePositionTarget.Owner => BattleTimelineParameter.Current.GetCurrentOwnerPosition(),
        BattleTimelinePositionTarget.Target => BattleTimelineParameter.Current.GetCurrentTargetPosition(),
        BattleTimelinePositionTarget.SameTeam => BattleTimelineParameter.Current.GetSameTeamPosition(),
        BattleTimelinePositionTarget.OpponentTeam => BattleTimelineParameter.Current.GetOpponentTeamPosition(),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}

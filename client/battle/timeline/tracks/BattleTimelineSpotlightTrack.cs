/*
 * Draws a cover over the stage and gives chosen figures a sorting order relative to it. OnStarted
 * works out the orders once, OnFrame sends them with the faded cover to the bound
 * BattleFieldSpotlightView, and OnExit and OnStopped both undo this through ClearTrackBinding.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Darkens the stage, and says who stands before the dark and who behind it.</summary>
public sealed class BattleTimelineSpotlightTrack : TimelineTrack
{
    protected override Type BoundType => typeof(BattleFieldSpotlightView);
}

public sealed class BattleTimelineSpotlightClip : BattleTimelineClip<BattleTimelineSpotlightBehaviour>;

public sealed class BattleTimelineSpotlightBehaviour : BattleTimelineBehaviour
{
    readonly Color _coverColor = new(0, 0, 0, 0.7f);
    readonly Sprite? _coverSprite;
    readonly ISpotlightTargetSetting? _own = new SpotlightTargetSettingDefault();

    /// <summary>Without it the next four count, by side and by who stands nearer than the owner.</summary>
    readonly ISpotlightTargetSetting? _target;
    readonly ISpotlightTargetSetting? _others;
    readonly ISpotlightTargetSetting? _targetSameTeamFront = new SpotlightTargetSettingDefault(), _targetSameTeamBack = new SpotlightTargetSettingDefault();
    readonly ISpotlightTargetSetting? _targetOtherTeamFront = new SpotlightTargetSettingDefault(), _targetOtherTeamBack = new SpotlightTargetSettingDefault();
    BattleFieldSpotlightView? _trackBinding;
    Dictionary<BattleCharacterView, int>? _sortingOrders;

    protected override void OnStarted()
    {
        _sortingOrders = [];
        // A figure whose setting is null gets no entry, which by default holds for the others.
        // Since orders are fixed here, a figure that later crosses the owner's depth keeps its
        // order.
        foreach (var info in BattleTimelineParameter.Current.GetCharacterInfoList())
            if (GetSetting(info) is { } setting) _sortingOrders[info.View] = setting.GetSortingOrder(info);
    }

    protected override void OnFrame(EngineObject? bound, float time, float length)
    {
        _trackBinding ??= bound as BattleFieldSpotlightView;
        // The cover fades with the clip: an alpha of 0.7 at weight 0.5 becomes 0.35.
        if (_trackBinding && _sortingOrders != null)
            _trackBinding.UpdateFromTimeline(_coverColor.WithAlpha(_coverColor.A * Weight), _coverSprite, _sortingOrders);
    }

    protected override void OnExit() => ClearTrackBinding();
    protected override void OnStopped() => ClearTrackBinding();

    ISpotlightTargetSetting? GetSetting(BattleTimelineParameter.CharacterInfo info) => info.Category switch
    {
        BattleTimelineCharaCategory.Own => _own,
        BattleTimelineCharaCategory.Target => _target ?? GetSplitTargetSetting(info),
        _ => _others,
    };

    /// <summary>
    /// Reached only when _target is null.
    /// </summary>
    ISpotlightTargetSetting? GetSplitTargetSetting(BattleTimelineParameter.CharacterInfo info) => (info.IsSameTeam, IsFrontFromOwner(info.View)) switch
    {
        (true, true) => _targetSameTeamFront,
        (true, false) => _targetSameTeamBack,
        (false, true) => _targetOtherTeamFront,
        _ => _targetOtherTeamBack,
    };

    /// <summary>
    /// Nearer means a smaller Z than the owner's. An equal Z, or no owner, counts as back.
    /// </summary>
    internal static bool IsFrontFromOwner(BattleCharacterView view) =>
        BattleTimelineParameter.Current.OwnerView.OrNull() is { } owner && view.Position.Position.Z < owner.Position.Position.Z;

    void ClearTrackBinding()
    {
        if (_trackBinding)
        {
            _trackBinding.ResetTargetGroups();
            _trackBinding.ResetCoverImage();
        }
        // With the binding gone, a second call from the other callback does nothing.
        _trackBinding = null;
    }
}

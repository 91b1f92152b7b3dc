/*
 * Switches scene objects off while a clip of the track weighs more than half, and gives them back
 * their former state when the timeline stops. The track hands its selector to the mixer, which
 * runs it once on the first frame and notes the state of each object found. The selector asks its
 * list of ISelector entries to add to one shared list. CharaAttachment fills that list with magic
 * circles, shadows and HP bars of the figures that match its category.
 */
using Kelm.Scene.Battle.Animation.ActionTree;

namespace Kelm.Scene.Battle.Timeline;

/// <summary>Hides what belongs to figures while one of its clips plays.</summary>
public sealed class BattleTimelineHideObjectTrack : TimelineTrack
{
    readonly BattleTimelineObjectSelector? _selector;

    protected override TimelineMixer CreateMixer()
    {
        var mixer = new BattleTimelineHideObjectMixer();
        // The selector belongs to the track, so the clips carry no settings and only their weights
        // matter.
        mixer.SetSelector(_selector);
        return mixer;
    }
}

public sealed class BattleTimelineHideObjectClip : TimelineClip
{
    protected override TimelineBehaviour CreateBehaviour() => new BattleTimelineHideObjectBehaviour();
}

public sealed class BattleTimelineHideObjectBehaviour : BattleTimelineBehaviour;

public sealed class BattleTimelineHideObjectMixer : TimelineMixer
{
    /// <summary>With how they were before.</summary>
    readonly Dictionary<SceneObject, bool> _targetObjects = [];
    BattleTimelineObjectSelector? _selector;
    bool _isStarted, _isHide;

    public void SetSelector(BattleTimelineObjectSelector? selector) => _selector = selector;

    protected override void OnFrame(EngineObject? bound, IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
    {
        // Has to come before any switching, so that the remembered states are those from before
        // this mixer acted.
        if (!_isStarted) FindTargets();
        var hides = IsInAnyClip(inputs);
        // Objects are written only when the answer changes, not on each frame.
        if (hides == _isHide) return;
        _isHide = hides;
        foreach (var target in _targetObjects.Keys)
            if (target) target.IsOn = !hides;
    }

    protected override void OnStopped()
    {
        foreach (var (target, wasOn) in _targetObjects)
            if (target) target.IsOn = wasOn;
        _targetObjects.Clear();
    }

    void FindTargets()
    {
        // Set before the checks below, so a missing owner or selector leaves the set empty and the
        // search is not repeated on later frames.
        _isStarted = true;
        if (!BattleTimelineParameter.Current.OwnerView || _selector == null) return;
        var found = new List<SceneObject>();
        _selector.FindTargets(found);
        // An object that several selectors find is entered once.
        foreach (var target in found) _targetObjects.TryAdd(target, target.IsOn);
    }

    static bool IsInAnyClip(IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
    {
        // Weights are compared one by one and not added up. A clip fading in at 0.3 hides nothing
        // yet, and neither do two clips at exactly 0.5 each.
        foreach (var (_, weight) in inputs)
            if (weight > 0.5f) return true;
        return false;
    }
}

public sealed class BattleTimelineObjectSelector
{
    public interface ISelector
    {
        void FindTargets(List<SceneObject> dstList);
    }

    readonly ISelector?[] _selectorList = [];

    public void FindTargets(List<SceneObject> dstList)
    {
        foreach (var selector in _selectorList) selector?.FindTargets(dstList);
    }

    /// <summary>Circles, shadows and gauges of some of the figures.</summary>
    public sealed class CharaAttachment : ISelector
    {
        public enum TargetCategory { Own = 0, TargetSameTeam = 1, TargetOtherTeam = 2, Others = 3 }

        readonly TargetCategory _category = TargetCategory.Own;
        /// <summary>
        /// At 0 no kind of attachment is chosen, so the selector finds nothing.
        /// </summary>
        readonly BattleTimelineCharaAttachmentType _typeFlags = 0;

        public void FindTargets(List<SceneObject> dstList)
        {
            foreach (var info in BattleTimelineParameter.Current.GetCharacterInfoList())
            {
                if (!IsMatch(info)) continue;
                if (IsTarget(BattleTimelineCharaAttachmentType.MagicCircle)) Add<BattleCharacterMagicCircleView>(info.View);
                if (IsTarget(BattleTimelineCharaAttachmentType.Shadow)) Add<BattleCharacterShadowView>(info.View);
                if (IsTarget(BattleTimelineCharaAttachmentType.HPBar)) Add<BattleHpGaugeViewCanvas>(info.View);
            }

            void Add<T>(BattleCharacterView view) where T : BattleCharacterViewAttachmentBase
            {
                // Figures without this attachment are passed over.
                if (view.GetAttachment<T>() is { } attachment) dstList.Add(attachment.Object);
            }
        }

        /// <summary>
        /// The team matters only for targets. Own and Others are matched by category alone.
        /// </summary>
        bool IsMatch(BattleTimelineParameter.CharacterInfo info) => _category switch
        {
            TargetCategory.Own => info.Category == BattleTimelineCharaCategory.Own,
            TargetCategory.TargetSameTeam => info is { Category: BattleTimelineCharaCategory.Target, IsSameTeam: true },
            TargetCategory.TargetOtherTeam => info is { Category: BattleTimelineCharaCategory.Target, IsSameTeam: false },
            TargetCategory.Others => info.Category == BattleTimelineCharaCategory.Others,
            _ => throw new ArgumentOutOfRangeException(nameof(info)),
        };

        /// <summary>
        /// Tests for a shared bit, so flags that combine MagicCircle and Shadow match each of these
        /// two and not HPBar.
        /// </summary>
        bool IsTarget(BattleTimelineCharaAttachmentType type) => (_typeFlags & type) != 0;
    }
}

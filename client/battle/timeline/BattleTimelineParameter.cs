namespace Kelm.Scene.Battle.Timeline;

/// <summary>For whom the present timeline plays. There is one at a time.</summary>
public struct BattleTimelineParameter
{
    /// <summary>Empty while none plays.</summary>
    public static BattleTimelineParameter Current;

    public BattleActionTimelineType TimelineType { get; private set; }
    public CancellationToken CancellationToken { get; private set; }
    public BattleActionViewModel? ActionViewModel { get; private set; }
    public BattleCharacterViewModelBase? OwnerModel { get; private set; }
    public BattleCharacterView? OwnerView { get; private set; }
    public bool IsFlipMode { get; private set; }

    /// <summary>Until the result is disposed.</summary>
    public static IDisposable Create(BattleActionViewModel actionViewModel, BattleActionTimelineType type, CancellationToken ct)
    {
        var owner = actionViewModel.Animator.ViewModel;
        Current = new()
        {
            TimelineType = type, CancellationToken = ct, ActionViewModel = actionViewModel,
            OwnerModel = owner, OwnerView = actionViewModel.Animator.View, IsFlipMode = owner.IsFlipMode,
        };
        return Disposable.Create(static () => Current = default);
    }

    public readonly BattleCharacterView? GetCurrentTargetView() =>
        ActionViewModel?.GetCurrentTarget() is { HitTargets: [var first, ..] } ? BattleSceneView.Manager?.GetCharacterView(first) : null;
}

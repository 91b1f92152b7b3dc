/*
 * Shows the label only while a free recovery of its category is left. It is refreshed when the
 * recovery count changes, and by a timer once the end of the period read last has passed.
 */
using Kelm.Core.Utils;
using Kelm.UseCase.Recovery;

namespace Kelm.Presentation;

/// <summary>Says how many free recoveries are left today.</summary>
[MasterStringHolder]
public sealed class FreeRecoveryView : Component
{
    public static readonly MasterString TextFormat = "無料回復 あと{0}回";

    readonly RichLabel _text = null!;
    IRecoveryUseCase? _recoveryUseCase;
    RecoveryCategory _category;
    /// <summary>
    /// Starts at the earliest possible time, so the first tick with master data loaded already
    /// updates the view.
    /// </summary>
    DateTime _nextCheckAt;

    public void Initialize(RecoveryCategory category)
    {
        _category = category;
        _recoveryUseCase = RecoveryUseCaseFactory.Create();
        _recoveryUseCase.OnUpdateRecoveryCount().Subscribe(_ => UpdateView()).RegisterTo(DestroyToken);
        Observable.Interval(TimeSpan.FromSeconds(1)).Prepend(Unit.Default)
            .Where(_ => MasterDatabase.Current != null && _nextCheckAt < TimeUtility.Now).Subscribe(_ => UpdateView()).RegisterTo(DestroyToken);
    }

    void UpdateView()
    {
        var info = _recoveryUseCase!.GetRecoveryInfo(_category);
        Object.IsOn = info is { CostType: CostType.Free } && info.RecoveryCount < info.TimesLimit;
        // Without info the label is hidden and _nextCheckAt stays as it was.
        if (info == null) return;
        // A limit of 3 with 1 used shows 2.
        _text.Text = TextFormat.Format((long)info.TimesLimit - info.RecoveryCount);
        _nextCheckAt = info.EndAt;
    }
}

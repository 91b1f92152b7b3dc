/*
 * Gives the view of a lost battle its data, mostly read through from the load model. The advice is
 * drawn once at construction, so it stays the same while the screen is open.
 */
using Kelm.Scene.BattleLose.Model;
using Kelm.UseCase.Recovery;
using Vintrel.Extensions;

namespace Kelm.Scene.BattleLose.ViewModel;

public sealed class BattleLoseSceneViewModel(BattleLoseSceneLoadModel model)
{
    public bool IsShowWinResultAfterLoseResult => model.IsShowWinResultAfterLoseResult;
    public bool IsAutoBattle => model.IsAutoBattle;

    /// <summary>Another one each time; none when there is no advice.</summary>
    public BattleResultTipsMaster? BattleResultTipsMaster { get; } = BattleResultTipsMaster.Table.All.ToArray().RandomOrDefault();
    public IQuestStageMaster StageMaster => model.StageMaster;
    public RecoveryInfo? ContinueRecoveryInfo => model.ContinueRecoveryInfo;
    /// <summary>
    /// The stage must allow continuing and an offer must exist; auto battles never continue.
    /// </summary>
    public bool IsShowContinue => StageMaster.IsEnableContinue() && ContinueRecoveryInfo != null && !IsAutoBattle && !IsShowWinResultAfterLoseResult;
}

using Kelm.Scene.QuestMain;
using Kelm.UseCase.Recovery;

namespace Kelm.Scene.BattleLose.Model;

/// <summary>What a run hands to the screen of a lost battle.</summary>
public sealed class BattleLoseSceneLoadModel(bool isShowWinResultAfterLoseResult, bool isAutoBattle, IQuestStageMaster stageMaster,
    RecoveryInfo? continueRecoveryInfo, QuestMainBattleReport battleReport)
{
    /// <summary>An auto battle has won before, and that result is still to be shown.</summary>
    public bool IsShowWinResultAfterLoseResult => isShowWinResultAfterLoseResult;
    public bool IsAutoBattle => isAutoBattle;
    public IQuestStageMaster StageMaster => stageMaster;

    /// <summary>What going on costs; none without an offer.</summary>
    public RecoveryInfo? ContinueRecoveryInfo => continueRecoveryInfo;
    public QuestMainBattleReport BattleReport => battleReport;
}

namespace Kelm.Scene.BattleResult;

/// <summary>Where a result screen leads.</summary>
public enum NextSceneName
{
    None = 0,
    QuestSelect = 1,
    Battle = 2,
    Training = 3,
    Ranking = 4,
    MyPage = 5,
    Continue = 6,
}

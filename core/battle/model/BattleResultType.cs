namespace Kelm.Scene.Battle;

public enum BattleResultType
{
    Running = 0,
    Win = 1,
    /// <summary>The player gave up.</summary>
    Retire = 2,
    Timeout = 3,
    /// <summary>The guardian fell.</summary>
    GameOver = 4,
    /// <summary>A script ended the battle.</summary>
    ExitClear = 5,
}

public static class BattleResultTypeExtensions
{
    public static bool IsRetire(this BattleResultType result) => result == BattleResultType.Retire;
    public static bool IsLose(this BattleResultType result) => result is BattleResultType.Timeout or BattleResultType.GameOver;
}

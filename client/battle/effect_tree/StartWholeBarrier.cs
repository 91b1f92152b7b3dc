namespace Kelm.Scene.Battle.Animation;

/// <summary>The barrier over a whole side is seen being hit.</summary>
public static class StartWholeBarrier
{
    public static void Invoke(BattleActionViewModel viewModel) { }
}

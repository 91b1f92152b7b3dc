using Kelm.Sound;

namespace Kelm.Scene.BattleResult;

/// <summary>How new points come in: after a moment they run up to their number, with a sound.</summary>
public static class CountUp
{
    const float Delay = 0.5f, Duration = 1;

    /// <param name="show">Gets how many have come in.</param>
    public static async Task PlayAsync(Component owner, ulong points, Action<ulong> show)
    {
        await Wait.Seconds(Delay, owner.DestroyToken);
        SE.ResultGaugeUp.Play();
        await Tween.Between(0L, (long)points, Duration, come => show((ulong)come)).LinkTo(owner).AsTask(owner.DestroyToken);
    }
}

namespace Framework.Extensions;

public static class ReactivePropertyExtensions
{
    /// <summary>Moves the value from one number to another; a cancellation leaves it where it is.</summary>
    public static Task DoValue(
        this ReactiveValue<float> self, float from, float to, float duration, bool ignoreTimeScale = false, CancellationToken cancellationToken = default)
    {
        if (duration > 0) return Tween.Between(from, to, duration, self.Set).Unscaled(ignoreTimeScale).AsTask(cancellationToken);
        self.Set(to);
        return Task.CompletedTask;
    }
}

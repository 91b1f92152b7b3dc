public static class ObservableExtensions
{
    /// <summary>Starts a task for each value and lets it run on. Disposing the result ends the calls, not the tasks.</summary>
    public static IDisposable Subscribe<T>(this Observable<T> source, Func<T, Task> onNext) =>
        source.Subscribe((Action<T>)(value => onNext(value).Forget()));
}

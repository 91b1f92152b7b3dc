namespace Vintrel.Extensions;

public static class TaskExtensions
{
    public static Task WhenAll(this List<Task> tasks) => tasks.Count == 1 ? tasks[0] : Wait.All(tasks);

    public static Task WhenAll(this IEnumerable<Task> tasks) => Wait.All(tasks);

    public static Task<T[]> WhenAll<T>(this IEnumerable<Task<T>> tasks) => Wait.All(tasks);
}

using System.Diagnostics.CodeAnalysis;

namespace Vintrel.Extensions;

public static class ListExtensions
{
    public static T? RandomOrDefault<T>(this IReadOnlyList<T> self) =>
        self.Count < 2 ? self.FirstOrDefault() : self[Dice.Next(0, self.Count)];

    /// <summary>Puts the list itself into a random order.</summary>
    public static void Shuffle<T>(this IList<T> self)
    {
        for (var n = self.Count; n > 1; n--) self.Swap(n - 1, Dice.Next(0, n));
    }

    public static void Swap<T>(this IList<T> self, int i, int j) => (self[i], self[j]) = (self[j], self[i]);

    public static T GetAndRemove<T>(this IList<T> self, int i)
    {
        var item = self[i];
        self.RemoveAt(i);
        return item;
    }

    public static T Dequeue<T>(this IList<T> self) => self.GetAndRemove(0);

    public static T Pop<T>(this IList<T> self) => self.GetAndRemove(self.Count - 1);

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyCollection<T>? self) => self is not { Count: > 0 };

    public static IReadOnlyList<T> AvoidNull<T>(this IReadOnlyList<T>? self) => self ?? [];

    /// <summary>Before the first element comes the first, after the last the last.</summary>
    public static T ElementAtClamped<T>(this IReadOnlyList<T> self, int index) =>
        self[Math.Max(0, Math.Min(index, self.Count - 1))];
}

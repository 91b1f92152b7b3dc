namespace Vintrel.Extensions;

/// <summary>Takes the first elements of a list apart: <c>var (width, height) = sizes;</c></summary>
public static class TupleExtensions
{
    public static void Deconstruct<T>(this IReadOnlyList<T> list, out T t0, out T t1) => (t0, t1) = (list[0], list[1]);

    public static void Deconstruct<T>(this IReadOnlyList<T> list, out T t0, out T t1, out T t2) =>
        (t0, t1, t2) = (list[0], list[1], list[2]);

    public static void Deconstruct<T>(this IReadOnlyList<T> list, out T t0, out T t1, out T t2, out T t3) =>
        (t0, t1, t2, t3) = (list[0], list[1], list[2], list[3]);

    public static void Deconstruct<T>(this IReadOnlyList<T> list, out T t0, out T t1, out T t2, out T t3, out T t4) =>
        (t0, t1, t2, t3, t4) = (list[0], list[1], list[2], list[3], list[4]);

    public static void Deconstruct<T>(this IReadOnlyList<T> list, out T t0, out T t1, out T t2, out T t3, out T t4, out T t5) =>
        (t0, t1, t2, t3, t4, t5) = (list[0], list[1], list[2], list[3], list[4], list[5]);

    public static void Deconstruct<T>(this IReadOnlyList<T> list, out T t0, out T t1, out T t2, out T t3, out T t4, out T t5, out T t6) =>
        (t0, t1, t2, t3, t4, t5, t6) = (list[0], list[1], list[2], list[3], list[4], list[5], list[6]);

    public static void Deconstruct<T>(
        this IReadOnlyList<T> list, out T t0, out T t1, out T t2, out T t3, out T t4, out T t5, out T t6, out T t7) =>
        (t0, t1, t2, t3, t4, t5, t6, t7) = (list[0], list[1], list[2], list[3], list[4], list[5], list[6], list[7]);
}

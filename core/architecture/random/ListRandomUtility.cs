using Kelm.Extensions;

namespace Framework.Utility;

public static class ListRandomUtility
{
    /// <summary>One item, as likely as its share of all weights. Without any weight all are equally likely.</summary>
    public static T? RandomWithWeight<T>(this IReadOnlyList<(T Item, uint Weight)> list)
    {
        var total = 0u;
        foreach (var (_, weight) in list) total += weight;
        if (total == 0) return list.Random().Item;

        var draw = Dice.Next(0f, total);
        var picked = default(T);
        foreach (var (item, weight) in list)
        {
            if (weight == 0) continue;
            picked = item;
            if (draw < weight) break;
            draw -= weight;
        }
        return picked; // the last one with a weight when the draw was the total itself
    }
}

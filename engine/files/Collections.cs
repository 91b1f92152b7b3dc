/*
 * Recognises list, array and map types by reflection, and builds instances of them. Make asks
 * ItemOf for the item type, so its type must be one that ItemOf accepts.
 */
using System.Collections;

namespace Engine;

/// <summary>The lists and maps that fields can be.</summary>
static class Collections
{
    /// <summary>What a list or array holds; none for anything else.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericArguments() is [var item] && type.IsAssignableFrom(typeof(List<>).MakeGenericType(item)) ? item
        : null;

    public static (Type Key, Type Value)? MapOf(Type type)
    {
        // GetInterfaces leaves out the type itself, so a field declared as IDictionary<string,
        // int> is found only through Prepend.
        foreach (var i in type.GetInterfaces().Prepend(type))
            if (i.IsGenericType && (i.GetGenericTypeDefinition() == typeof(IDictionary<,>) || i.GetGenericTypeDefinition() == typeof(IReadOnlyDictionary<,>)))
                return (i.GetGenericArguments()[0], i.GetGenericArguments()[1]);
        return null;
    }

    public static object Make(Type type, IReadOnlyCollection<object?> items)
    {
        var item = ItemOf(type)!;
        if (type.IsArray)
        {
            var array = Array.CreateInstance(item, items.Count);
            foreach (var (i, value) in items.Index()) array.SetValue(value, i);
            return array;
        }
        // Also serves interfaces such as IReadOnlyList<int>, since ItemOf has checked that a
        // List<int> fits there.
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
        foreach (var value in items) list.Add(value);
        return list;
    }

    /// <summary>
    /// An interface can't be instantiated, so its two type arguments go to a Dictionary; a class
    /// needs a parameterless constructor and the non-generic IDictionary.
    /// </summary>
    public static IDictionary MakeMap(Type type) =>
        (IDictionary)Activator.CreateInstance(type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(type.GetGenericArguments()) : type)!;
}

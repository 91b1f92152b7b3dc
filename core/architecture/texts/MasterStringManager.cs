using System.Reflection;
using Vintrel.Extensions;

namespace Kelm.Framework;

/// <summary>Knows every text that a holder class declares, and where their live values come from.</summary>
public sealed class MasterStringManager
{
    /// <summary>Answers the live text, or null when there is none.</summary>
    public delegate string? GetStringValueDelegate(string category, string varName);

    static MasterStringManager? s_instance;
    readonly MasterString[] _masterStrings;
    GetStringValueDelegate? _valueGetter;

    MasterStringManager() =>
        _masterStrings = [.. typeof(MasterString).Assembly.WithDependents().SelectMany(a => a.GetExportedTypes()).SelectMany(Declared)];

    public static MasterStringManager Instance => s_instance ??= new();

    /// <summary>Takes the texts from another source from now on; null: only those written in the code.</summary>
    public void Initialize(GetStringValueDelegate? valueGetter)
    {
        foreach (var text in _masterStrings)
            text.Reset();
        _valueGetter = valueGetter;
    }

    public IEnumerable<(string Category, string VarName, string Default)> GetAll() => _masterStrings.Select(text => text.GetInfo());

    internal string? GetStringValue(string category, string varName) => _valueGetter?.Invoke(category, varName);

    static IEnumerable<MasterString> Declared(Type holder)
    {
        if (holder.GetCustomAttribute<MasterStringHolderAttribute>() is not { } mark)
            yield break;

        var category = mark.CategoryName ?? holder.Name;
        foreach (var field in holder.GetFields())
        {
            if (field.FieldType != typeof(MasterString))
                continue;
            if (field is not { IsStatic: true, IsInitOnly: true })
            {
                Log.Error($"MasterStringはstatic+readonlyで定義する必要があります。Category={category},FieldName={field.Name}");
                if (!field.IsStatic)
                    continue;
            }
            var text = (MasterString)field.GetValue(null)!;
            text.Initialize(category, field.Name);
            yield return text;
        }
    }
}

using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Kelm.Core;
using Kelm.Enums;
using Kelm.Scene.Boot;
using Kelm.UseCase.Purchase;
using MessagePack;
using MockServer.Database;
using Vintrel.SaveData;

namespace Tests;

/// <summary>
/// What players have stored is read by every later version. saves/1.json is a save of the first one, saves/1.txt tells what is in it. Whoever
/// renames a table or a field, or gives an enumeration other numbers, takes it from them: its lines are gone. Either it keeps its old name, or
/// <c>Migrate()</c> brings what was stored to the new place, and the lines change. With NEW_SAVE=2 in the environment, today's saves are
/// written beside the old ones.
/// </summary>
public sealed partial class OldSavesTests : IDisposable
{
    const string Unreadable = " can't be read: ";

    /// <summary>Stored as plain numbers, as places in a list, or within a text.</summary>
    static readonly Type[] s_hidden = [typeof(CardImageMode), typeof(EquipmentSlot), typeof(EventQuestGroupType), typeof(ItemId), typeof(MissionPassStatus),
        typeof(MissionType), typeof(Kelm.Scene.DungeonEvent.PanelState), typeof(QuestStageWaveType), typeof(Tension), typeof(UserGambitConfig)];

    static readonly Assembly[] s_assemblies = [typeof(SaveDataBase).Assembly, typeof(MockDatabase).Assembly];

    /// <summary>But for how lists are sorted, which begins anew whenever their choices change.</summary>
    static readonly Type[] s_records = [.. s_assemblies.SelectMany(static assembly => assembly.GetTypes())
        .Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(SaveDataBase)) && type.GetProperty("Sort") == null)
        .OrderBy(static type => type.FullName, StringComparer.Ordinal)];

    readonly ServedDevice _device = new();
    int _values;

    /// <summary>The class that a line is about.</summary>
    [GeneratedRegex(@"^.+?(?=\._dataList|\.\w+\(|\[|:| \d)")]
    private static partial Regex Owner { get; }

    static string Folder => Folders.FindAbove("tests/client/server/saves")!;
    static string Stored => Path.Combine(Folders.Persistent, "preferences.json");

    public OldSavesTests()
    {
        ProjectInitializer.InitializeSaveDataSettings();
        foreach (var record in s_records) RuntimeHelpers.RunClassConstructor(record.BaseType!.TypeHandle); // it says how a table is written
    }

    public void Dispose() => _device.Dispose();

    [Fact]
    public void What_earlier_versions_have_stored_is_still_read()
    {
        if (Environment.GetEnvironmentVariable("NEW_SAVE") is { Length: > 0 } version) Write(Path.Combine(Folder, version));
        foreach (var save in Directory.EnumerateFiles(Folder, "*.json"))
        {
            File.Copy(save, Stored, overwrite: true);
            _device.Restart();
            var today = Read();
            var unreadable = today.FindAll(static line => line.Contains(Unreadable));
            if (unreadable.Count > s_records.Count(IsTable) / 2) // a slip of another kind damages one or two
                Assert.Fail("Players would lose all that they have stored: it can't be decrypted. BuildSettings.SaveDataKey and the cipher stay as they are.");
            // A table that is gone as a whole is told in one line.
            var gone = File.ReadLines(Path.ChangeExtension(save, ".txt")).GroupBy(static line => Owner.Match(line).Value).SelectMany(owned =>
                owned.Except(today).ToArray() is var lost && lost.Length == owned.Count() && lost.Length > 1 ? [$"{owned.Key}: all of it"] : lost).ToArray();
            if (gone.Length > 0)
                Assert.Fail($"""
                    Players would lose this, or find something else in its place:

                    {string.Join('\n', unreadable.Concat(gone))}

                    Undo what has become of these names, numbers, [Key]s or base classes, or let Migrate() take over what is stored.
                    Only a name before a number in brackets, and that of an enumeration's value, may change at will.
                    Then change the lines of saves/{Path.GetFileNameWithoutExtension(save)}.txt, too.
                    """);
        }
    }

    void Write(string path)
    {
        foreach (var type in s_records)
        {
            var record = Load(type);
            foreach (var member in Members(type).Where(static member => member.Name != "Version")) // another one would be brought up to date
                Set(record, member, Make(TypeOf(member)));
            type.GetMethod(nameof(GameOptionSaveData.Save))!.Invoke(record, null);
        }
        Store().Purchase(new("crystals", ProductType.Consumable));
        File.Copy(Stored, path + ".json", overwrite: true);
        _device.Restart();
        File.WriteAllLines(path + ".txt", Read());
    }

    /// <summary>All that is stored now, a line a value.</summary>
    List<string> Read()
    {
        List<string> lines = [];
        foreach (var type in s_records)
        {
            try { Tell(type.FullName!, Load(type), IsTable(type)); }
            catch (TargetInvocationException e) { lines.Add($"{type.FullName}{Unreadable}{e.InnerException!.Message}"); }
        }
        // A King's rules are stored as a text within another; what was paid for and not handed over, as the store keeps it.
        Tell("GambitJson", MessagePackSerializer.Deserialize<UserGambitConfig[]>(
            MessagePackSerializer.ConvertFromJson("[[3,1,7]]", SerializerOptions.Json), SerializerOptions.Json), true);
        Tell("SimulatedStore", Store().Products.Single().Receipt, true);
        HashSet<Type> stored = [];
        foreach (var type in s_records.Concat(s_hidden)) Collect(type, stored);
        foreach (var type in stored.Where(static type => type.IsEnum).OrderBy(static type => type.FullName, StringComparer.Ordinal))
            foreach (var value in Enum.GetValues(type)) lines.Add($"{type.FullName} {value:D}: {value}");
        return lines;

        void Tell(string name, object? value, bool byName)
        {
            if (value is IConvertible plain) lines.Add($"{name}: {plain.ToString(CultureInfo.InvariantCulture)}");
            else if (value is IDictionary map)
                foreach (var key in map.Keys) Tell($"{name}[{key}]", map[key], byName);
            else if (value is IEnumerable list)
                foreach (var (i, item) in list.Cast<object>().Index()) Tell($"{name}[{i}]", item, byName);
            else if (value != null)
                foreach (var member in Members(value.GetType()).Where(member => byName || member.Name != "Version")) // it rises
                    Tell($"{name}.{member.Name}{(byName ? "" : $"({member.GetCustomAttribute<KeyAttribute>()?.IntKey})")}", Get(value, member), byName);
        }
    }

    /// <summary>A type, and those of all that is stored in it.</summary>
    static void Collect(Type type, HashSet<Type> found)
    {
        if (!found.Add(type)) return;
        if (type.IsArray) Collect(type.GetElementType()!, found);
        foreach (var part in type.GenericTypeArguments) Collect(part, found);
        if (s_assemblies.Contains(type.Assembly) && !type.IsEnum)
            foreach (var member in Members(type)) Collect(TypeOf(member), found);
    }

    /// <summary>A value that no other field has.</summary>
    object? Make(Type type)
    {
        _values++;
        if (type == typeof(string)) return $"text {_values}";
        if (type == typeof(bool)) return true;
        if (type == typeof(DateTime)) return new DateTime(2026, 1, 1).AddDays(_values);
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().Last(); // the first would be there without having been read
        if (type.IsPrimitive) return Convert.ChangeType(type == typeof(byte) ? _values % 256 : _values, type, CultureInfo.InvariantCulture);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 1);
            array.SetValue(Make(type.GetElementType()!), 0);
            return array;
        }
        var made = Activator.CreateInstance(type)!;
        if (made is IEnumerable) type.GetMethod("Add")!.Invoke(made, [.. type.GenericTypeArguments.Select(Make)]);
        else
            foreach (var member in Members(type)) Set(made, member, Make(TypeOf(member)));
        return made;
    }

    static bool IsTable(Type type) => type.BaseType is { IsGenericType: true } table && table.GetGenericTypeDefinition() == typeof(MockDatabaseSaveData<,,>);

    static object Load(Type type) => typeof(SaveData<>).MakeGenericType(type).GetProperty(nameof(SaveData<>.Instance))!.GetValue(null)!;

    static SimulatedStore Store()
    {
        var store = new SimulatedStore([new() { ProductId = "crystals", Price = 120 }]);
        store.Initialize([("crystals", ProductType.Consumable)], new(store));
        return store;
    }

    /// <summary>What is stored of an object.</summary>
    static IEnumerable<MemberInfo> Members(Type type)
    {
        for (var declaring = type; declaring != null && declaring != typeof(object); declaring = declaring.BaseType)
            foreach (var member in declaring.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member is FieldInfo { IsPublic: true } or PropertyInfo { SetMethod.IsPublic: true } || member.IsDefined(typeof(JsonIncludeAttribute)))
                    yield return member;
    }

    static Type TypeOf(MemberInfo member) => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
    static object? Get(object from, MemberInfo member) => member is FieldInfo field ? field.GetValue(from) : ((PropertyInfo)member).GetValue(from);

    static void Set(object of, MemberInfo member, object? value)
    {
        if (member is FieldInfo field) field.SetValue(of, value);
        else ((PropertyInfo)member).SetValue(of, value);
    }
}

/*
 * Works out by reflection which scene a presenter class belongs to and which modules it needs, and
 * keeps the answer in a static dictionary by type. The private GetProperties builds a missing
 * entry, and building one also looks up those of its modules, so one request can fill several.
 */
using System.Reflection;

namespace Kelm.Presentation;

public static partial class PresenterLoader
{
    static readonly Dictionary<Type, Properties> propertiesDict = [];

    public static Properties GetProperties<T>() where T : IPresenter => GetProperties(typeof(T));
    public static Properties GetProperties(IPresenter presenter) => GetProperties(presenter.GetType());

    /// <summary>None for a class that is no presenter.</summary>
    public static Properties? GetPropertiesFromType(Type type)
    {
        if (type.IsAssignableTo(typeof(IPresenter))) return GetProperties(type);
        Debug.LogError($"IPresenterを継承していない型のPropertiesを参照しています:{type.Name}");
        return null;
    }

    public static string GetSceneName<T>() where T : IPresenter => GetSceneName(typeof(T));
    public static string GetSceneName(IPresenter p) => GetSceneName(p.GetType());

    /// <summary>
    /// The scene is loaded by this name, so class and scene must be named alike: HomePresenter
    /// gives "Home".
    /// </summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(type))]
    public static string? GetSceneName(Type? type) => type?.Name.Replace("Presenter", "");

    static Properties GetProperties(Type type)
    {
        // The entry is stored only when its constructor has ended, and that constructor comes back
        // here for its modules. Module fields must not lead back to a class still being built, or
        // the calls never end.
        if (!propertiesDict.TryGetValue(type, out var properties)) propertiesDict[type] = properties = new(type);
        return properties;
    }

    /// <summary>What the class of a presenter says about its scene and its modules.</summary>
    public sealed class Properties
    {
        public string SceneName { get; }
        public Type PresenterType { get; }
        public Properties[] Modules { get; }
        public FieldInfo[] ModulesField { get; }

        internal Properties(Type type)
        {
            SceneName = GetSceneName(type);
            PresenterType = type;
            // Private fields declared in a base class are not found here; a marked field there
            // must be at least protected.
            ModulesField =
            [
                .. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                    .Where(static x => x.IsDefined(typeof(ModuleAttribute))),
            ];
            Modules = [.. ModulesField.Select(static x => GetProperties(x.FieldType))];
        }

        public FieldInfo? GetModuleFieldInfo<T>() => Array.Find(ModulesField, static x => x.FieldType == typeof(T));
    }
}

/*
 * Gives each use case its repositories while it is being constructed, so the body of a derived
 * constructor can already use them. The marked fields are searched by reflection once for each
 * concrete class and remembered.
 */
using System.Reflection;

namespace Kelm.UseCase;

/// <summary>Base of all use cases. Fills the fields marked with <see cref="RepositoryAttribute"/>.</summary>
public abstract class UseCaseBase
{
    static readonly Dictionary<Type, FieldInfo[]> s_repositoryFields = [];

    protected UseCaseBase()
    {
        var type = GetType();
        if (!s_repositoryFields.TryGetValue(type, out var fields)) s_repositoryFields[type] = fields = FindFields(type);
        // Field initializers of derived classes run before this constructor, so their null!
        // doesn't wipe out what is set here.
        foreach (var field in fields) field.SetValue(this, RepositoryCache.GetInstance(field.FieldType));
    }

    /// <summary>
    /// Reflection leaves out inherited private fields, so a marked field is found only if it is
    /// declared in the concrete class or is visible to it.
    /// </summary>
    static FieldInfo[] FindFields(Type type) =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(static x => x.IsDefined(typeof(RepositoryAttribute))),
    ];
}

/*
 * Names the program's folders and maps each name to a path, taken from Folders or from the base
 * directory of the running program.
 */
namespace Vintrel
{
    /// <summary>The folders of the program.</summary>
    public enum ApplicationPathType
    {
        PersistentData = 0,
        StreamingAssets = 1,
        Data = 2,
        TemporaryCache = 3,
        ConsoleLog = 4,
    }
}

namespace Vintrel.Extensions
{
    public static class ApplicationPathTypeExtensions
    {
        /// <summary>
        /// A number outside the enum, which a cast can produce, throws an ArgumentException instead
        /// of giving a path.
        /// </summary>
        public static string ToPath(this ApplicationPathType type) => type switch
        {
            ApplicationPathType.PersistentData => Folders.Persistent,
            ApplicationPathType.StreamingAssets => Folders.Content,
            ApplicationPathType.Data => AppContext.BaseDirectory,
            ApplicationPathType.TemporaryCache => Folders.Cache,
            ApplicationPathType.ConsoleLog => "", // the log goes to the console itself
            _ => throw new ArgumentException("type is invalid"),
        };
    }
}

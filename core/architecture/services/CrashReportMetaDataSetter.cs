/*
 * Stores the player, scene, tap position and environment as crash notes on the device, and reads
 * the scene and tap back from there. It holds no state of its own.
 */
namespace Kelm.Core.CrashReport;

/// <summary>What a crash report should tell of the player's situation.</summary>
public static class CrashReportMetaDataSetter
{
    /// <summary>
    /// Member names become the note keys through ToString, so renaming one renames its note.
    /// </summary>
    enum MetaDataKey { UserId, SceneName, TapPosition, Environment }

    public static void SetUserId(ulong userId) => Set(MetaDataKey.UserId, userId.ToString());
    public static void SetSceneName(string sceneName) => Set(MetaDataKey.SceneName, sceneName);
    public static void SetTapPosition(Vector3 pos) => Set(MetaDataKey.TapPosition, pos.ToString());
    public static void SetEnvironment(string environment) => Set(MetaDataKey.Environment, environment);

    public static string? GetSceneName() => Get(MetaDataKey.SceneName);
    public static string? GetTapPosition() => Get(MetaDataKey.TapPosition);

    static void Set(MetaDataKey key, string value) => Device.SetCrashNote(key.ToString(), value);
    /// <summary>
    /// Null when the notes hold no such key.
    /// </summary>
    static string? Get(MetaDataKey key) => Device.CrashNotes.GetValueOrDefault(key.ToString());
}

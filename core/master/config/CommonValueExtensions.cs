namespace Kelm.MasterData.Extensions;

/// <summary>
/// Reads the settings that the master data holds as texts. A value in period goes before the common one; the caller's default
/// stands in for what is missing or can't be read.
/// </summary>
public static class CommonValueExtensions
{
    public static string? GetString(this CommonValueType type, string? defaultValue = "") =>
        ScheduledValueMaster.GetByCommonValueType(type) is { } scheduled ? scheduled.Value : GetCommon(type) ?? defaultValue;

    /// <summary>All values in period, or else the common one alone.</summary>
    public static IEnumerable<string?> GetStringArray(this CommonValueType type, string? defaultValue = "") =>
        ScheduledValueMaster.GetArrayByCommonValueType(type) is { Length: > 0 } scheduled
            ? [.. scheduled.Select(row => row.Value)]
            : new[] { GetCommon(type) ?? defaultValue };

    public static int GetInt(this CommonValueType type, int defaultValue = 0) => Get(type, defaultValue, int.Parse);
    public static uint GetUInt(this CommonValueType type, uint defaultValue = 0) => Get(type, defaultValue, uint.Parse);
    public static float GetFloat(this CommonValueType type, float defaultValue = 0) => Get(type, defaultValue, float.Parse);
    public static bool GetBoolean(this CommonValueType type, bool defaultValue = false) => Get(type, defaultValue, bool.Parse);

    static string? GetCommon(CommonValueType type) => CommonValueMaster.GetOrDefault((uint)type)?.Value;

    static T Get<T>(CommonValueType type, T defaultValue, Func<string, T> converter)
    {
        if (GetString(type, null) is not { } text)
        {
            Log.Error(type + "がありません");
            return defaultValue;
        }
        try
        {
            return converter(text);
        }
        catch (FormatException e)
        {
            Log.Error($"{type} : {e.Message}");
            return defaultValue;
        }
    }
}

namespace Vintrel.Helpers;

public static class EnumHelper
{
    /// <summary>All values, the negative ones last.</summary>
    public static T[] GetValues<T>() where T : struct, Enum => Enum.GetValues<T>();
}

namespace Kelm.Core.Property;

/// <summary>What this build can do.</summary>
public static class EnvProperties
{
    /// <summary>Debug endpoints and the development server.</summary>
    public static bool IsDebugMode => false;

    public static bool IsEnablePurchase => true;
}

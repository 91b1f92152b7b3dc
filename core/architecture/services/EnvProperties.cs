namespace Kelm.Core.Property;

/// <summary>What this build is made for.</summary>
public static class EnvProperties
{
    /// <summary>Whoever plays also builds the game.</summary>
    public static bool IsDebugMode => false;

    /// <summary>The shop sells.</summary>
    public static bool IsEnablePurchase => true;
}

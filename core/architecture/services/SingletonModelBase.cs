using Kelm.Core.Reboot;

namespace Kelm.Core.Utils;

/// <summary>A model that exists once, from its first use until the game returns to the title.</summary>
public abstract class SingletonModelBase<T> where T : class, new()
{
    static T? _instance;

    protected static T GetInstance()
    {
        if (_instance != null) return _instance;
        RebootApplicationHandler.OnReboot += DeleteInstance;
        return _instance = new();
    }

    protected static void DeleteInstance() => _instance = null;
}

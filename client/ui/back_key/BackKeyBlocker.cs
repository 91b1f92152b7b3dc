namespace Kelm.Core.UI;

/// <summary>Keeps the back key from doing anything while a scene plays by itself. One release ends it, however often it was asked for.</summary>
public static class BackKeyBlocker
{
    static bool s_blocker;
    static readonly DisposeObject s_disposeObject = new();

    public static bool IsBlocking() => s_blocker;

    public static IDisposable BlockWithUsing()
    {
        s_blocker = true;
        return s_disposeObject;
    }

    sealed class DisposeObject : IDisposable
    {
        public void Dispose() => s_blocker = false;
    }
}

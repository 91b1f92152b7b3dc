using System.Reflection;
using Kelm.Core.Reboot;
using Kelm.Presentation;
using Vintrel.Extensions;

namespace Kelm.Core.Utils;

/// <summary>
/// Follows the short links in banners, missions and master data, as <c>/MoveTo/Shop/2</c>, to the method that is marked with
/// their path.
/// </summary>
public sealed class InnerLinkManager
{
    static InnerLinkManager? _instance;
    readonly InnerLinkResolver[] _defines;

    InnerLinkManager() => _defines =
    [
        .. typeof(InnerLinkManager).Assembly.WithDependents()
            .SelectMany(static x => x.ExportedTypes)
            .Where(static x => x.IsDefined(typeof(InnerLinkControllerAttribute)))
            .SelectMany(static x => x.GetMethods(BindingFlags.Static | BindingFlags.Public))
            .SelectMany(static x => x.GetCustomAttributes<RequestMappingAttribute>().Select(y => new InnerLinkResolver(x, y)))
            .OrderByDescending(static x => x.Priority),
    ];

    public static InnerLinkManager Instance => _instance ??= new();

    /// <summary>Called when a link is followed; the handle is disposed when it has led somewhere or nowhere.</summary>
    public static Func<IDisposable>? OnFollow { private get; set; }

    public void Eval(string? path) => EvalAsync(path).Forget();

    /// <summary>Whether the link has led somewhere. It never fails, but ends cancelled when the game begins anew.</summary>
    public async Task<bool> EvalAsync(string? path)
    {
        if (string.IsNullOrWhiteSpace(path)) return false;
        using var following = OnFollow?.Invoke();
        var hasLed = false;
        try { hasLed = Array.Find(_defines, x => x.IsMatch(path)) is { } define && await define.RunAsync(path); }
        catch when (RebootApplicationHandler.IsRebooting) { }
        catch (ScreenRefusedException) { }
        catch (OperationCanceledException) { hasLed = true; } // another screen has taken the place of the one that the link had opened
        catch (Exception e)
        {
            // The query can hold a player's access code. A return to the title is no fault.
            if (e is not RebootApplicationException) Debug.LogError($"内部リンク処理中にエラー。{path.Split('?', 2)[0]}");
            Debug.LogException(e);
        }
        return RebootApplicationHandler.IsRebooting ? throw new OperationCanceledException() : hasLed; // nobody may go on
    }
}

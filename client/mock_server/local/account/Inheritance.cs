using System.Security.Cryptography;
using Kelm.Core.Utils;
using Kelm.Network;
using MockServer.Logic;
using Vintrel.Helpers;

namespace MockServer.Local;

/// <summary>
/// How the player takes his account along: by a code, or by the word of a provider to whom it is linked. Either opens the account
/// that is here, once. A page of the game plays the provider.
/// </summary>
static class Inheritance
{
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    static readonly TimeSpan s_coolDown = TimeSpan.FromHours(3);

    /// <summary>False while it is too early for a new code. The old one then stays.</summary>
    public static bool TryRenew()
    {
        var wait = Player.Row.ReissueAt - TimeUtility.UnixTimeNow;
        if (wait > 0 && wait <= s_coolDown.TotalSeconds) return false; // a longer one comes from a clock that ran ahead
        Player.Change(static row =>
        {
            (row.InheritCode, row.InheritPassword) = (MakeCode(), MakePassword());
            row.ReissueAt = TimeUtility.UnixTimeNow + (long)s_coolDown.TotalSeconds;
        });
        return true;
    }

    public static bool IsValid(string password) => Player.Row.InheritCode != 0 && password == Player.Row.InheritPassword;

    public static void Check(InheritType type, ulong code, string password)
    {
        var row = Player.Row;
        var isRight = type == InheritType.Normal
            ? code != 0 && code == row.InheritCode && password == row.InheritPassword
            : row.ProviderCode is { } known && (type, code, password) == (known.Type, known.Code, known.Password);
        if (!isRight) throw Refusal.Because("引き継ぎコードまたはパスワードが正しくありません");
    }

    /// <summary>Nobody else can use the codes again, and the player may have a new one at once.</summary>
    public static void UseUp() => Player.Change(static row => (row.InheritCode, row.InheritPassword, row.ReissueAt, row.ProviderCode) = (0, null, 0, null));

    /// <summary>A later sign-in takes the place of one that was given up.</summary>
    public static (ulong TransactionId, string Page) Begin(InheritType type, bool isTransfer)
    {
        if (type is not (InheritType.Twitter or InheritType.SignInWithApple)) throw Refusal.Because("この連携先は利用できません");
        if (isTransfer) CheckLink(type);
        var id = BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(sizeof(ulong)));
        Player.Change(row => row.SignIn = new() { TransactionId = id, Type = type, IsTransfer = isTransfer });
        return (id, $"[WebViewUrl]/sign-in/{(int)type}.html");
    }

    /// <summary>Takes the callback of the sign-in that was begun, once.</summary>
    public static void Finish(InheritType type, ulong transactionId, bool isTransfer)
    {
        if (Player.Row.SignIn is not { } begun || (begun.TransactionId, begun.Type, begun.IsTransfer) != (transactionId, type, isTransfer))
            throw Refusal.Because("連携の手続きが無効になりました。\nもう一度おためしください。");
        Player.Change(static row => row.SignIn = null);
    }

    public static void Link(InheritType type) => Player.Change(row => row.LinkedTypes = [.. row.LinkedTypes.Union([type])]);

    /// <summary>What the provider's word would still open is closed too.</summary>
    public static void Unlink(InheritType type) => Player.Change(row =>
    {
        row.LinkedTypes = [.. row.LinkedTypes.Where(linked => linked != type)];
        if (row.ProviderCode?.Type == type) row.ProviderCode = null;
    });

    public static ProviderCode Vouch(InheritType type)
    {
        CheckLink(type);
        Player.Change(row => row.ProviderCode = new() { Code = MakeCode(), Password = MakePassword(), Type = type });
        return Player.Row.ProviderCode;
    }

    static void CheckLink(InheritType type)
    {
        if (!Player.Row.LinkedTypes.Contains(type)) throw Refusal.Because($"{EnumHelper.GetName(type)}と連携しているデータが見つかりません");
    }

    static ulong MakeCode() => (ulong)RandomNumberGenerator.GetInt32(10_000_000, 100_000_000);
    static string MakePassword() => RandomNumberGenerator.GetString(Letters, 8);
}

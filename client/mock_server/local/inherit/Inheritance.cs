using System.Security.Cryptography;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>The code with which the player can take his account along. On this device it opens the account that is here.</summary>
static class Inheritance
{
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    public static void Renew() => Player.Change(static row =>
    {
        row.InheritCode = (ulong)RandomNumberGenerator.GetInt32(10_000_000, 100_000_000);
        row.InheritPassword = RandomNumberGenerator.GetString(Letters, 8);
    });

    public static void Check(ulong code, string password)
    {
        if (code == 0 || code != Player.Row.InheritCode || password != Player.Row.InheritPassword) throw Refusal.Because("引き継ぎコードまたはパスワードが正しくありません");
    }

    /// <summary>There is nobody here who could vouch for the player.</summary>
    public static Exception NoProvider => Refusal.Because("このサーバーでは外部アカウント連携を利用できません");
}

/*
 * Handles the "player" command by creating and logging in a user on a server inside the process,
 * then storing that account in the game's save data. Next it runs the methods marked ReadyPlayer,
 * except those that the line leaves out, and for "grown" the GrownPlayer ones after them. The
 * login has to come first, as steps such as Growth.Train change rows that the user must already
 * have.
 */
using System.Reflection;
using Kelm.Core.Property;
using Kelm.MockServer;
using Kelm.Network;
using Kelm.Shared.Master;
using Kelm.UseCase.Tutorial;
using Loopback;
using Walking;

namespace App;

/// <summary>The player with whom a walk begins, made on the server on the device before the game starts.</summary>
static class WalkedPlayer
{
    [WalkCommand("player")]
    static async Task MakeAsync(WalkLine line)
    {
        var isGrown = line.Word(0) switch { "ready" => false, "grown" => true, _ => throw line.Wrong("a player is \"ready\" or \"grown\"") };
        // "player ready but greetings" gives the set { greetings }; "but" is mere filler and may
        // be missing.
        var leftOut = line.Words.Skip(1).Select(static word => word.Text).Where(static word => word != "but").ToHashSet();
        // Several methods may share one name, and leaving out that name skips them all.
        var steps = Marked<ReadyPlayerAttribute>().ToLookup(static step => step.Mark.Name, static step => step.Method);
        // Checked before the login, so that a mistyped name fails the walk before any account is
        // made.
        if (leftOut.FirstOrDefault(name => !steps.Contains(name)) is { } unknown)
            throw line.Wrong($"\"{unknown}\" is none of {string.Join(", ", steps.Select(static step => step.Key).Order())}");

        await LogInAsync();
        using var _ = Preferences.Hold();
        foreach (var step in steps.Where(step => !leftOut.Contains(step.Key)).SelectMany(static step => step)) step();
        if (!isGrown) return;
        foreach (var (_, step) in Marked<GrownPlayerAttribute>()) step();
    }

    /// <summary>As the first login does, past the tutorial.</summary>
    static async Task LogInAsync()
    {
        var server = new LocalServer();
        var created = await AskAsync<Api.User.Create.Request, Api.User.Create.Response>(new());
        await AskAsync<Api.User.Login.Request, Api.User.Login.Response>(new());
        await AskAsync<Api.Tutorial.Status.Request, Api.Tutorial.Status.Response>(new() { Progress = TutorialProgressInteractor.TutorialFinishedProgress });

        var account = UserAccountSaveData.Instance;
        (account.UserId, account.OpenUserId, account.Uuid, account.IsFinishedTutorial) = (created.UserId, created.OpenUserId, created.Uuid, true);
        if (Request.Core.ExtraConnection == null) account.HmacKey = GameServer.AccountKey; // there is a wire to sign for
        account.Save();

        Task<TResponse> AskAsync<TRequest, TResponse>(TRequest request) where TRequest : Request where TResponse : Response =>
            server.ConnectAsync<TRequest, TResponse>(Request.PathOf(typeof(TRequest)), request)!;
    }

    /// <summary>
    /// CreateDelegate throws for a marked method that isn't static, without parameters and void.
    /// </summary>
    static IEnumerable<(TMark Mark, Action Method)> Marked<TMark>() where TMark : Attribute => WalkedGame.Marked<TMark>()
        .Select(static step => (step.Mark, step.Method.CreateDelegate<Action>()));
}

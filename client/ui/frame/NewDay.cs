using Kelm.ADV;
using Kelm.Network;
using Kelm.Scene.BattleResult;
using Kelm.Scene.GachaProduction;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.Login;
using Kelm.UseCase.PlayGuide;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Tutorial;
using Vintrel;
using Vintrel.Input;

namespace Kelm.Presentation;

/// <summary>
/// Notices that it has become another day in Japan, and maybe another week or month, in a game that was left open. As soon as it disturbs
/// nobody, the player is logged in again, which brings what a day brings, and the open screens follow when they are on top.
/// </summary>
public static class NewDay
{
    /// <summary>Between two tries, when the server can't be asked. As soon as it answers another call it is asked again.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromMinutes(5);

    static readonly List<Func<Task>> s_followers = [];
    static double s_failedAt = double.NegativeInfinity;

    /// <summary>A battle, a story, a draw or an open call goes on undisturbed. At the result of a battle the player may think of another one.</summary>
    static bool IsFitMoment => !InputBlockController.IsBlocking && !Request.Core.HasOpenCall && !PresenterLoader.IsLoading.Value && ADVInstanceManager.IsReady
        && !PresenterHelper.IsLoadedPresenter<GachaProductionPresenter>()
        && (!PresenterHelper.IsLoadedPresenter<QuestMainPresenter>() || PresenterHelper.IsLoadedPresenter<BattleResultPresenter>())
        && TutorialProgressUseCaseFactory.Create().IsFinished() && !PlayGuideUseCaseFactory.Create().IsPlaying;

    static bool CanTry => Time.UnscaledNow >= s_failedAt + s_patience.TotalSeconds || Request.Core.AnsweredAt > s_failedAt;

    /// <summary>
    /// Awaited when a new day has begun, one after the other, until the handle is disposed: for questions that have no sense any more. Screens
    /// and modules follow by their own <c>OnNewDayAsync</c>.
    /// </summary>
    public static IDisposable Follow(Func<Task> follower)
    {
        s_followers.Add(follower);
        return Disposable.Create(() => s_followers.Remove(follower));
    }

    /// <summary>Ends when the next day has begun.</summary>
    public static async Task WaitAsync(CancellationToken cancellation)
    {
        var begun = new TaskCompletionSource();
        using var follows = Follow(() =>
        {
            begun.TrySetResult();
            return Task.CompletedTask;
        });
        await using (cancellation.Register(() => begun.TrySetCanceled(cancellation))) await begun.Task;
    }

    /// <summary>To be called every frame.</summary>
    internal static void Watch()
    {
        if (LoginDayModel.Instance.IsOver && CanTry && IsFitMoment) BeginAsync().Forget();
    }

    static async Task BeginAsync()
    {
        using var hold = InputBlockController.BlockWithUsing();
        var isLoggedIn = false;
        try { isLoggedIn = await TryLogInAsync(); }
        finally { s_failedAt = isLoggedIn ? double.NegativeInfinity : Time.UnscaledNow; }
        if (!isLoggedIn) return;
        foreach (var follow in s_followers.ToArray())
            try { await follow(); }
            catch (OperationCanceledException) { } // it stays as it was; the player knows why
        await OpenScreens.OnNewDayAsync();
    }

    static async Task<bool> TryLogInAsync()
    {
        var session = Request.Core.HmacKey;
        using var renewal = Renewal.BeginWithUsing();
        try
        {
            if (!await QuestStageDataUseCaseFactory.Create().TryUpdatePlaysAsync()) return false;
            await UserLoginUseCaseFactory.Create().LoginAsync();
            return true;
        }
        catch (OperationCanceledException)
        {
            Request.Core.UpdateHmacKey(session); // the old login still holds
            return false;
        }
    }
}

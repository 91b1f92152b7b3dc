using Kelm.Core.Reboot;
using Kelm.Presentation;
using Kelm.Scene.MyPage;
using Kelm.Scene.Title;
using Vintrel.Input;

namespace Bench;

/// <summary>What the process holds after many rounds from the title to the home screen, beside what it holds after the first two.</summary>
sealed class Rounds : IBenchRow
{
    const int First = 2, Last = 30;
    const float Frame = 1 / 30f;
    const uint FinishedTutorial = 9999;

    public string Name => "memory after 30 rounds from title to home";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        MakeAccount();
        double early = 0;
        for (var round = 1; round <= Last; round++)
        {
            RebootApplicationHandler.Reboot();
            Until(static () => Shows<TitlePresenter>());
            Until(static () =>
            {
                var middle = Screen.Size / 2;
                if (Time.Frame % 10 == 0) Touches.Press(middle);
                if (Time.Frame % 10 == 2) Touches.Release(middle);
                return Shows<MyPagePresenter>();
            });
            Touches.Cancel();
            for (var i = 0; i < 3 / Frame; i++) Step();
            if (round == First) early = Megabytes();
        }
        return new(Megabytes(), early, 1.15, "MB");
    });

    static double Megabytes() => Environment.WorkingSet / 1e6;

    static bool Shows<T>() where T : Component =>
        !InputBlockController.IsBlocking && !PresenterLoader.IsLoading.Value
            && Scenes.All.Any(static scene => scene.Roots.Any(static root => root.GetComponent<T>() != null));

    static void Until(Func<bool> condition)
    {
        while (!condition()) Step();
    }

    static void Step()
    {
        GameLoop.Step(Frame);
        if (Http.IsBusy) Thread.Sleep(1);
    }

    /// <summary>Of a player who is past the terms and the tutorial, so that a tap on the title leads home.</summary>
    static void MakeAccount()
    {
        var account = UserAccountSaveData.Instance;
        (account.UserId, account.OpenUserId, account.IsFinishedTutorial) = (1, "0000-0001", true);
        account.Save();
        GameLoop.Run(new Api.Tutorial.Status.Request { Progress = FinishedTutorial }.ConnectAsync());
    }
}

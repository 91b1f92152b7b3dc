using App;
using Kelm.Core.Reboot;
using Kelm.MockServer;
using Kelm.Network;
using Kelm.Scene.MyPage;
using Walking;

namespace Bench;

/// <summary>The real game in a window that nobody sees, led by the same words as a walk.</summary>
static class OpenGame
{
    static WalkedGame? s_game;

    /// <summary>Opens the game, plays a walk and measures. Frames are made as for a player from then on, or from the beginning.</summary>
    public static T At<T>(string walk, Func<T> measure, bool isWatched = false)
    {
        var before = Folders.Persistent;
        Folders.Persistent = Directory.CreateTempSubdirectory("bench").FullName;
        GameLoop.Start();
        Window.Open("bench", HomeScreen.Width, HomeScreen.Height, unseen: true);
        try
        {
            StartHookAttribute.RunAll(typeof(Request).Assembly, typeof(MyPagePresenter).Assembly);
            using var clock = new WalkClock();
            using var errors = new LoggedErrors(static e => e is RebootApplicationException);
            LocalServer.Install();
            s_game = new(errors);
            Window.IsUnseen = !isWatched;
            Play(walk);
            Window.IsUnseen = false;
            return measure();
        }
        finally
        {
            Window.Close();
            Directory.Delete(Folders.Persistent, recursive: true);
            Folders.Persistent = before;
        }
    }

    public static void Play(string walk)
    {
        var playing = Begin(walk);
        while (!playing.IsCompleted) HomeScreen.Step();
        playing.GetAwaiter().GetResult();
    }

    /// <summary>It goes on with the frames that whoever asks makes.</summary>
    public static Task Begin(string walk) => new Walk(walk, Folders.Persistent, s_game!).PlayAsync();
}

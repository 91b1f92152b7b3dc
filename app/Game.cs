using Kelm.Core.Reboot;
using Kelm.MockServer;
using Kelm.Network;
using Kelm.Rule;
using Kelm.UIParts.CameraScreenCapture;
using Walking;

namespace App;

/// <summary>Opens the window, starts the client and keeps the frames coming.</summary>
sealed class Game(Options options)
{
    public const string FirstScene = "Boot";

    const string Title = "紙の王国";

    /// <summary>The walk that leads to one thing alone, and leaves a window open there.</summary>
    string? Staged => options.Draw is { } name ? Drawing(name) : options.Story is { } story ? $"player ready · begin MyPage · story {story}"
        : options.Stage is { } stage ? $"player grown · battle {stage} {options.Seed} {string.Join(' ', options.Unit ?? ["101", "201", "301", "401"])}" : null;

    bool IsWalk => options.Walk != null || Staged != null;

    public int Run()
    {
        const string unpackAll = "ZIPファイルは、すべて展開してから起動してください。";
        if (!Directory.Exists(Folders.Content))
            return Refuse("The game's content is missing. Start it with ./play, which makes it.",
                $"ゲームのデータが見つかりません。\n{unpackAll}\n「content」フォルダーは、プログラムと同じ場所に置いてください。");
        if (options.Battle is { } battle) return PrintedBattle.Run(battle, options);
        if (options.IsServer) return GameHost.Run(options.Data);
        if (!Window.HasLibraries) return Refuse("SDL3 or libSkiaSharp is missing beside the program.", $"ゲームのファイルが足りません。\n{unpackAll}");
        // A walk is a player of its own: it begins without an account and leaves none behind.
        var data = options.Data ?? (IsWalk ? Directory.CreateTempSubdirectory("walk").FullName : null);
        if (data != null) Folders.Persistent = data;
        else if (options.Server != null) Folders.Persistent = Path.Combine(Folders.Persistent, "remote"); // an account is of use to its own server only
        if (data == null
            && Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } pictures)
            PhotoGallery.Instance = new PhotoGallery(Path.Combine(pictures, Title));
        try { Directory.CreateDirectory(Folders.Persistent); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return Refuse($"The player's data can't be kept. {e.Message} --data names another folder.",
                $"データを保存するフォルダーを作れません。\n{Folders.Persistent}\nこの場所に書きこめるかを確認してください。");
        }
        try
        {
            if (options.Walk is { } parts && RestartedWalk.IsOne(parts)) return RestartedWalk.Play(parts, data!);
            if (!Folders.TryTakePersistent()) return Refuse(InUse, "ゲームはすでに起動しています。");
            var isUnseen = IsWalk && !options.IsWatched;
            Window.ProgramName = "kami-no-oukoku";
            Window.IconPath = Path.Combine(Folders.Content, "resources", "UI", "window-icon.png");
            Window.LeastSize = (640, 360);
            Window.Shape = (DesignRules.NarrowestPicture, DesignRules.MaxAspectRatioForUIRoot);
            try { Window.Open(Title, options.Width, options.Height, isUnseen); }
            catch (InvalidOperationException e)
            {
                const string advice = "Drawing needs OpenGL; on Debian and Ubuntu: apt-get install libegl1 libgl1 libgl1-mesa-dri";
                Refuse(isUnseen ? $"{e.Message}. {advice}" : e.Message,
                    "画面を表示できません。\nOpenGL 3.3 に対応したグラフィックスドライバーを入れて、もう一度起動してください。");
                return IsWalk ? 1 : PlayUnseen();
            }
            if (!isUnseen) Sound.Open();
            else if (options.Tape != null) Sound.Record(options.Tape);
            GameLoop.Start();
            StartHookAttribute.RunAll(typeof(Request).Assembly, typeof(Kelm.UIParts.Button.ButtonView).Assembly);
            if (options.Film != null) return FilmStudio.Make(options.Draw!, options.Film);
            return IsWalk ? Walk() : Play();
        }
        finally
        {
            Sound.Close();
            Window.Close();
            Folders.LeavePersistent();
            if (data != null && options.Data == null) Directory.Delete(data, recursive: true);
        }
    }

    /// <summary>Two games on the same data would overwrite each other.</summary>
    internal static string InUse => $"The game is already open with the data in {Folders.Persistent}.";

    /// <summary>Tells why there will be no game. Whoever plays from an icon has no console to read it on.</summary>
    int Refuse(string why, string toPlayer)
    {
        Console.Error.WriteLine(why);
        if (!IsWalk && options is { Battle: null, IsServer: false }) Window.Tell(Title, toPlayer);
        return 1;
    }

    /// <summary>Whoever has no display gets pictures of the first minutes.</summary>
    int PlayUnseen()
    {
        if (Folders.FindAbove("tests/walks/tutorial/tutorial.txt") is not { } walk) return 1;
        Console.WriteLine($"The game plays its first minutes by itself instead and puts pictures of them into {Path.GetFullPath(options.Shots)}");
        return new Game(options.ForWalk(walk)).Run();
    }

    int Play()
    {
        Connect(options.Server);
        Scenes.LoadAsync(FirstScene).Forget();
        if (options.Link != null) DeepLink.Opened.OnNext(options.Link);
        Window.Run();
        return 0;
    }

    /// <summary>Plays a walk, or draws one thing alone.</summary>
    int Walk()
    {
        Asset.StayPacked = !options.IsWatched;
        using var clock = new WalkClock();
        using var errors = new LoggedErrors(static e => e is RebootApplicationException);
        var text = Staged ?? File.ReadAllText(options.Walk!);
        using var server = WalkedServer.IsWanted(text) ? new WalkedServer() : null;
        Connect(server?.Url ?? options.Server);
        var game = new WalkedGame(errors);
        var walk = new Walk(text, options.Shots, game).PlayAsync();
        if (options.Link != null) DeepLink.Opened.OnNext(options.Link);
        if (options.IsWatched) Window.Run(until: Staged != null ? FailureOf(walk) : walk);
        else Hurry(walk);
        if (walk.IsCompletedSuccessfully) return 0;
        Console.Error.WriteLine(walk.Exception?.InnerException?.Message ?? "The walk was broken off.");
        return 1;
    }

    /// <summary>Ends when nothing will be shown. Else the window stays with the player.</summary>
    static async Task FailureOf(Task walk)
    {
        await walk.ContinueWith(static _ => { }, TaskScheduler.FromCurrentSynchronizationContext());
        if (walk.IsCompletedSuccessfully) await new TaskCompletionSource().Task;
    }

    /// <summary>A walk that shows one scene or template alone.</summary>
    static string Drawing(string name)
    {
        // Its file will do as well, as a shell completes it.
        if (name.EndsWith(".xml", StringComparison.Ordinal))
            name = name.Split("templates/") is [_, var file] ? file[..^4] : Path.GetFileNameWithoutExtension(name);
        var way = WayToPopup.Find(name) ?? $"player ready · begin {name} · wait 1";
        return $"{way}\nshot {name.Replace('/', '-')}.png";
    }

    static void Connect(string? server)
    {
        if (server != null) Request.Core.UpdateBaseURL(server.TrimEnd('/'));
        else LocalServer.Install();
    }

    /// <summary>Frames as fast as the machine can. The game's time stands still while a server has to answer, so that all runs are alike.</summary>
    static void Hurry(Task until)
    {
        const float frame = 1 / 60f;
        while (!until.IsCompleted)
        {
            GameLoop.Step(Http.IsBusy ? 0 : frame);
            if (Http.IsBusy) Thread.Sleep(1);
        }
    }
}

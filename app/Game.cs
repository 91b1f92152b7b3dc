using Kelm.MockServer;
using Kelm.Network;
using Vintrel.Input;
using Walking;

namespace App;

/// <summary>Opens the window, starts the client and keeps the frames coming.</summary>
sealed class Game(Options options)
{
    const string Title = "紙の王国";
    public const string FirstScene = "Boot";

    public int Run()
    {
        if (!Directory.Exists(Folders.Content)) throw new DirectoryNotFoundException("The game's content is missing. Start it with ./play, which makes it.");
        if (options.Battle is { } battle) return PrintedBattle.Run(battle, options.Unit, options.Seed);
        if (options.IsServer) return GameHost.Run(options.Data);
        // A walk is a player of its own: it begins without an account and leaves none behind.
        var isWalk = options.Walk != null || options.Draw != null;
        var data = options.Data ?? (isWalk ? Directory.CreateTempSubdirectory("walk").FullName : null);
        if (data != null) Folders.Persistent = data;
        else if (options.Server != null) Folders.Persistent = Path.Combine(Folders.Persistent, "remote"); // an account is of use to its own server only
        try
        {
            if (options.Walk is { } parts && RestartedWalk.IsOne(parts)) return RestartedWalk.Play(parts, data!);
            var isUnseen = isWalk && !options.IsWatched;
            try { Window.Open(Title, options.Width, options.Height, isUnseen); }
            catch (InvalidOperationException e)
            {
                Console.Error.WriteLine(isUnseen ? $"{e.Message}. Drawing needs OpenGL; on Debian and Ubuntu: apt-get install libegl1 libgl1 libgl1-mesa-dri" : e.Message);
                return isWalk ? 1 : PlayUnseen();
            }
            if (!isUnseen) Sound.Open();
            GameLoop.Start();
            StartHookAttribute.RunAll(typeof(Request).Assembly, typeof(Kelm.UIParts.Button.ButtonView).Assembly);
            return options.Draw != null ? Draw(options.Draw) : Play(options.Walk);
        }
        finally
        {
            Sound.Close();
            Window.Close();
            if (data != null && options.Data == null) Directory.Delete(data, recursive: true);
        }
    }

    /// <summary>Whoever has no display gets pictures of the first minutes.</summary>
    int PlayUnseen()
    {
        if (FindAbove("tests/walks/first-start.txt") is not { } walk) return 1;
        Console.WriteLine($"The game plays its first minutes by itself instead and puts pictures of them into {Path.GetFullPath(options.Shots)}");
        return new Game(options.ForWalk(walk)).Run();
    }

    int Play(string? walkFile)
    {
        using var walkedServer = walkFile != null && WalkedServer.IsWanted(walkFile) ? new WalkedServer() : null;
        if ((walkedServer?.Url ?? options.Server) is { } server) Request.Core.UpdateBaseURL(server.TrimEnd('/'));
        else LocalServer.Install();
        var walk = walkFile == null ? null : new Walk(File.ReadAllText(walkFile), options.Shots, new WalkedGame()).PlayAsync();
        if (walk == null) Scenes.LoadAsync(FirstScene).Forget();
        if (options.Link != null) DeepLink.Opened.OnNext(options.Link);
        if (walk == null)
        {
            Window.Run();
            return 0;
        }
        if (options.IsWatched) Window.Run(until: walk);
        else Hurry(walk);
        if (walk.IsCompletedSuccessfully) return 0;
        Console.Error.WriteLine(walk.Exception?.InnerException?.Message ?? "The walk was broken off.");
        return 1;
    }

    /// <summary>Frames as fast as the machine can, but no faster than a server that has to answer.</summary>
    static void Hurry(Task until)
    {
        const float frame = 1 / 60f;
        while (!until.IsCompleted)
        {
            GameLoop.Step(frame);
            if (Http.IsBusy) Thread.Sleep(TimeSpan.FromSeconds(frame));
        }
    }

    /// <summary>Shows one scene or template without the game around it, but with its rules and pictures.</summary>
    int Draw(string name)
    {
        // Its file will do as well, as a shell completes it.
        if (name.EndsWith(".xml", StringComparison.Ordinal))
            name = name.Split("templates/") is [_, var file] ? file[..^4] : Path.GetFileNameWithoutExtension(name);
        PackedContent.LoadRules();
        Hurry(PackedContent.OpenPackagesAsync());
        if (Template.Load(name) is { } template)
        {
            var canvas = new SceneObject("Canvas", ui: true);
            canvas.AddComponent<Canvas>();
            template.Clone(template.Transform is UiRect ? canvas.Transform : null);
        }
        else
            try { GameLoop.Run(Scenes.LoadAsync(name)); }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
            {
                Console.Error.WriteLine($"There is no scene or template \"{name}\".");
                return 1;
            }
        if (options.IsWatched) Window.Run();
        else Hurry(Wait.Delay(1000)); // what appears by itself has come by then
        Directory.CreateDirectory(options.Shots);
        File.WriteAllBytes(Path.Combine(options.Shots, name.Replace('/', '-') + ".png"), Screen.Capture().ToPng());
        return 0;
    }

    static string? FindAbove(string path)
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, path) is var found && Path.Exists(found)) return found;
        return null;
    }
}

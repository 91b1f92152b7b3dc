using System.Diagnostics;

namespace App;

/// <summary>A walk with the line "restart": the game ends there and is started again for the same player.</summary>
static class RestartedWalk
{
    const string Restart = "restart";

    public static bool IsOne(string walk) => File.ReadLines(walk).Contains(Restart);

    public static int Play(string walk, string data)
    {
        var lines = File.ReadAllLines(walk);
        var part = Path.Combine(Directory.CreateDirectory(data).FullName, "walk.txt");
        for (int from = 0, to; from < lines.Length; from = to + 1)
        {
            to = Array.IndexOf(lines, Restart, from) is >= 0 and var next ? next : lines.Length;
            // The other lines stay as empty ones, so that a failure names the right line.
            File.WriteAllLines(part, lines.Select((line, i) => i < to && (i >= from || line.StartsWith("allow ", StringComparison.Ordinal)) ? line : ""));
            using var game = Process.Start(Environment.ProcessPath!, [.. ThisProgram(), "--walk", part, "--data", data]);
            game.WaitForExit();
            if (game.ExitCode != 0) return game.ExitCode;
        }
        return 0;
    }

    static IEnumerable<string> ThisProgram() =>
        Environment.GetCommandLineArgs().Skip(Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet" ? 0 : 1);
}

using System.Runtime.CompilerServices;

// The engine is one loop on one thread with process-wide state: two tests at once would step each other's frames.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

static class TestProcess
{
    /// <summary>Whatever tests store lies in a folder that goes with their process: nothing comes to the player's own data, or stays.</summary>
    [ModuleInitializer]
    internal static void KeepToItself()
    {
        var folder = Directory.CreateTempSubdirectory("tests").FullName;
        foreach (var name in (string[])["TMPDIR", "TMP", "TEMP"]) Environment.SetEnvironmentVariable(name, folder);
        Folders.Persistent = Path.Combine(folder, "player");
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }
}

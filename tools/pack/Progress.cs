using System.Diagnostics;

namespace Pack;

/// <summary>Tells on the console what is being done: in place on a terminal, else a line every few seconds.</summary>
static class Progress
{
    static readonly Lock s_lock = new();
    static readonly Stopwatch s_sinceLine = Stopwatch.StartNew();
    static string s_shown = "";

    public static void Report(string what)
    {
        lock (s_lock)
            if (!Console.IsOutputRedirected)
            {
                Console.Write("\r" + what.PadRight(s_shown.Length));
                s_shown = what;
            }
            else if (s_sinceLine.Elapsed.TotalSeconds > 3)
            {
                Console.WriteLine(what);
                s_sinceLine.Restart();
            }
    }

    public static void End()
    {
        if (s_shown != "") Console.Write("\r" + new string(' ', s_shown.Length) + "\r");
    }
}

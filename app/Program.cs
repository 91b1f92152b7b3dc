/*
 * Reads the options, then prints the help or runs the game; unreadable options exit with 2.
 */
using App;

Options options;
try { options = Options.Read(args); }
catch (ArgumentException e)
{
    Console.Error.WriteLine($"{e.Message}\n\n{Options.Usage}");
    return 2;
}
if (options.IsHelp)
{
    Console.WriteLine(Options.Usage);
    return 0;
}
return new Game(options).Run();

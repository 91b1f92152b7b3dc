/*
 * Turns the words of the command line into one record that Game and PrintedBattle then act on.
 * Read starts from the defaults and goes through the words from left to right, so where two
 * options set the same property, the later one wins. Its two local functions fetch values and
 * share the loop's index. Whatever can't be understood ends in an ArgumentException, whose message
 * Program prints above Usage. ReadStage serves both --stage and --battle.
 */
using Kelm.Core.Utils;

namespace App;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    /// <summary>How the links begin that web pages may follow into the game.</summary>
    const string Callback = URLSchemeHandler.Scheme + "oauth/callback/";

    public const string Usage = $"""
        ./play                          opens the game; F11 fills the whole screen
          --walk FILE --shots FOLDER    plays a walk off screen and writes its pictures
          --watch                       with --walk: in the window, at its own pace
          --tape FILE.wav               with --walk: writes down what one would have heard, and in FILE.txt what began when
          --draw NAME --shots FOLDER    draws one screen, popup or template alone, for a player who is logged in
          --draw FILE --film OUT.webp   makes a film of a scene file (see content/films)
          --story main/1                opens a story, to be read
          --stage 1005                  opens the battle of a stage, to be played; --unit says by whom
          --size 1334x750               size of the window or the pictures
          --server URL                  talks to this server instead of the one on the device
          --serve                       is such a server for games on this machine, and prints its URL
          --data FOLDER                 keeps the player's data here
          --link ADDRESS                opens the game as a web page does where the player has signed in: {Callback}…
          --battle STAGE --seed N       runs a battle and prints what happened: 1002 of the main story, ruins/101, king/102 …
          --battle STAGE --times N      runs it N times with units of several sorts and prints how they fare
          --unit CARDS                  who fights it: 101s,202,302,401t (s: in the Sacred form, t: in the Tyrant's)
          --power N                     how strong they are in --battle, if not as strong as the stage asks for
          --help                        this text
        """;

    /// <summary>
    /// Null here and below means that the option wasn't given. When several are, Game looks at Draw
    /// before Story and at Story before Stage.
    /// </summary>
    public string? Walk { get; private set; }
    public string? Draw { get; private set; }
    public string? Film { get; private set; }
    public string? Story { get; private set; }
    public string? Stage { get; private set; }
    public string Shots { get; private set; } = "shots";
    public bool IsWatched { get; private set; }
    public string? Tape { get; private set; }
    public int Width { get; private set; } = 1334;
    public int Height { get; private set; } = 750;
    public string? Server { get; private set; }
    public bool IsServer { get; private set; }
    public string? Data { get; private set; }
    public string? Link { get; private set; }
    public (QuestStageType Family, uint Stage)? Battle { get; private set; }
    public string[]? Unit { get; private set; }
    public int Seed { get; private set; } = 1;
    /// <summary>
    /// Stays 0 without --times, which accepts only 1 and more; PrintedBattle takes 0 to mean a
    /// single battle.
    /// </summary>
    public int Times { get; private set; }
    public uint Power { get; private set; }
    public bool IsHelp { get; private set; }

    /// <summary>The same for a walk, which is a player of its own.</summary>
    public Options ForWalk(string file) => this with { Walk = file, Data = null };

    /// <summary>Fails with a sentence when something is unknown or lacks its value.</summary>
    public static Options Read(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            // Moves i on to the value, so that words[i] is the value from then on and the loop
            // continues behind it. The value is taken as it stands, even if it looks like an
            // option: "--shots --watch" names a folder "--watch".
            string Next() => ++i < words.Length ? words[i] : throw new ArgumentException($"{word} needs a value.");
            // Text that is no number, or too big for an int, fails just as one below the least
            // does.
            int Number(int least) => int.TryParse(Next(), out var number) && number >= least
                ? number
                : throw new ArgumentException($"{word} needs a number from {least} on.");
            switch (word)
            {
                // Next runs inside the condition, so words[i] already means the file in both
                // branches. The cases below rely on the same order.
                case "--walk": options.Walk = File.Exists(Next()) ? words[i] : throw new ArgumentException($"There is no walk \"{words[i]}\"."); break;
                case "--draw": options.Draw = Next(); break;
                // A film brings its own size. Only a --size that comes after --film changes it.
                case "--film": (options.Film, options.Width, options.Height) = (Next(), 1280, 720); break;
                case "--story": (options.Story, options.IsWatched) = (Next(), true); break;
                case "--stage":
                    // ReadStage only checks here. The word itself is kept, because Game writes it
                    // into the line of a walk.
                    options.Stage = ReadStage(Next()) != null ? words[i] : throw new ArgumentException($"\"{words[i]}\" is no stage.");
                    options.IsWatched = true;
                    break;
                case "--shots": options.Shots = Next(); break;
                case "--watch": options.IsWatched = true; break;
                case "--tape": options.Tape = Next(); break;
                case "--server":
                    options.Server = Uri.TryCreate(Next(), UriKind.Absolute, out var url) && url.Scheme is "http" or "https"
                        ? words[i] : throw new ArgumentException($"\"{words[i]}\" is no address of a server. One begins with http:// or https://.");
                    break;
                case "--serve": options.IsServer = true; break;
                case "--data":
                    // A folder that doesn't exist yet is accepted, since Game creates it before it
                    // opens the window. An empty value or the path of an existing file is refused.
                    options.Data = Next() is { Length: > 0 } folder && !File.Exists(folder)
                        ? folder
                        : throw new ArgumentException($"\"{words[i]}\" is no folder.");
                    break;
                case "--link":
                    options.Link = Next().StartsWith(Callback, StringComparison.Ordinal)
                        ? words[i] : throw new ArgumentException($"\"{words[i]}\" is no link that opens the game. One begins with {Callback}");
                    break;
                case "--battle": options.Battle = ReadStage(Next()) ?? throw new ArgumentException($"\"{words[i]}\" is no stage."); break;
                case "--unit": options.Unit = Next().Split(','); break;
                case "--seed": options.Seed = Number(0); break;
                case "--times": options.Times = Number(1); break;
                // The least of 1 keeps the cast from wrapping a negative number, and leaves 0 to
                // mean that no power was given.
                case "--power": options.Power = (uint)Number(1); break;
                // Reading goes on after this, so a mistake further along is reported instead of
                // the help.
                case "--help" or "-h": options.IsHelp = true; break;
                case "--size":
                    var size = Next().Split('x');
                    // "1334x750" splits into 1334 and 750. A capital X leaves one part and is
                    // refused, as are zero and negative sizes.
                    if (size.Length != 2 || !int.TryParse(size[0], out var width) || !int.TryParse(size[1], out var height) || width < 1 || height < 1)
                        throw new ArgumentException($"\"{words[i]}\" is no size.");
                    (options.Width, options.Height) = (width, height);
                    break;
                default: throw new ArgumentException($"There is no option \"{word}\".");
            }
        }
        // Checked after the loop because --draw may follow --film. File.Exists is false for null,
        // so a missing --draw fails here too.
        if (options.Film != null && !File.Exists(options.Draw)) throw new ArgumentException("A film needs the file of its scene: --draw FILE --film OUT.webp");
        return options;
    }

    /// <summary>
    /// Null when the word is no stage; the callers word the error.
    /// </summary>
    public static (QuestStageType, uint)? ReadStage(string word)
    {
        var parts = word.Split('/');
        var family = QuestStageType.Main;
        // The last part is the number, and a part before it names the family in any case. "1002"
        // gives Main and 1002, "ruins/101" gives Ruins and 101, and "a/b/1" has too many parts.
        if (parts.Length > 2 || !uint.TryParse(parts[^1], out var stage) || parts.Length == 2 && !Enum.TryParse(parts[0], ignoreCase: true, out family))
            return null;
        return (family, stage);
    }
}

namespace Walking;

/// <summary>
/// Plays the real game like a person, one command a line. The first lines may say who plays, and where:
/// <code>
/// player ready             somebody past the tutorial, for whom nothing opens by itself any more
/// player ready but tips    … except this: appeals, guides, invitation, news, stories, tips
/// player grown             the same, well trained and with the main story behind him
/// begin MyPage             open the game with this scene, by its …DebugStarter; without it the game begins with its logos
/// </code>
/// These are possible at any time:
/// <code>
/// give Item 10003 50000    grant a reward: a RewardType, its id, and how many
/// clear Main 3             this stage and those before it are won
/// link /MoveTo/Gacha/1     follow a link of the game
/// seed 7                   let chance fall another way; without it each walk has the same luck every time
/// server away              every answer of the game server gets lost from now on
/// server busy              the game server refuses every call, with 「ただいま混み合っています」
/// server back              it answers again
/// restart                  end the game and start it again; stands on a line of its own
/// </code>
/// And with the game open:
/// <code>
/// scene Title              wait until this scene is open and nothing loads
/// module News              wait until this module is open
/// popup TermsPopup         wait until a popup with this content is shown
/// tap "はじめる"            tap the topmost thing that takes taps and shows this text
/// tap Title/TapStart       tap the object at this path; a path may leave out levels
/// tap 667 375              tap this point of the 1334 × 750 screen
/// hold Title/TapStart 0.6 · drag 900 400 300 400 · type "あおい" · key Escape
/// wait 1.5                 let game time pass
/// expect "ホーム" · expect no "エラー"
/// shot title.png           write the picture
/// </code>
/// A new area of the game adds what it needs in a file of its own, app/walks/areas/AREA.cs: methods marked as
/// <c>[ReadyPlayer("name")]</c>, <c>[GrownPlayer]</c> or <c>[WalkCommand("name")]</c> are found there.
/// </summary>
public sealed class Walk(string text, string shots, IWalkedGame game)
{
    const double Patience = 30; // seconds of game time for what has to come by itself
    readonly List<WalkLine> _lines = [.. WalkLine.ReadAll(text)];

    /// <summary>Walks to the end, or fails with the line and what was expected. A picture of that moment stands among the shots.</summary>
    public async Task PlayAsync()
    {
        foreach (var line in _lines)
            try { await Do(line); }
            catch (Exception e) when (e is not FormatException)
            {
                await Shoot("failed.png");
                throw new WalkFailure($"line {line.Line}: {line.Text}\n  {(e is TimeoutException ? e.Message : e)}", e);
            }
    }

    Task Do(WalkLine line)
    {
        if (game.Do(line) is { } own) return own;
        game.Begin();
        return line.Command switch
        {
            "scene" => Expect(() => !game.IsBusy && Sight.IsOpen(line.Word(0)), $"the scene {line.Word(0)} to open"),
            "module" => Expect(() => !game.IsBusy && Sight.IsOpen(line.Word(0)), $"the module {line.Word(0)} to open"),
            "popup" => Expect(() => !game.IsBusy && Sight.Shows(line.Word(0)), $"the popup {line.Word(0)} to open"),
            "tap" => Touch(line, 0),
            "hold" => Touch(line, line.Number(line.Words.Count - 1)),
            "drag" => Drag(Point(line, 0), Point(line, 2)),
            "type" => Type(line.Word(0)),
            "key" => Press(line),
            "wait" => Wait.Seconds(line.Number(0), unscaled: true),
            "expect" when !line.IsText(0) && line.Word(0) == "no" => Expect(() => !Sight.Reads(line.Word(1)), $"\"{line.Word(1)}\" not to be there"),
            "expect" => Expect(() => Sight.Reads(line.Word(0)), $"to read \"{line.Word(0)}\""),
            "shot" => Shoot(line.Word(0)),
            _ => throw line.Wrong("there is no such command"),
        };
    }

    static async Task Expect(Func<bool> condition, string what)
    {
        var end = Time.UnscaledNow + Patience;
        await Wait.Until(() => condition() || Time.UnscaledNow > end);
        if (!condition()) throw new TimeoutException($"expected {what}");
    }

    static async Task Touch(WalkLine line, float seconds)
    {
        Vector2? at = null;
        if (line.TryNumber(0, out _)) at = Point(line, 0);
        else
        {
            var name = line.Word(0);
            Func<Vector2?> look = line.IsText(0) ? () => Sight.Find(name) : () => Sight.FindPath(name);
            await Expect(() => (at = look()) != null, line.IsText(0) ? $"something to tap that reads \"{name}\"" : $"{name} to take a tap");
        }
        Touches.Move(at!.Value);
        Touches.Press(at.Value);
        await Wait.Seconds(Math.Max(seconds, 0.05), unscaled: true);
        Touches.Release(at.Value);
        await Wait.Frames(2);
    }

    static async Task Drag(Vector2 from, Vector2 to)
    {
        const int steps = 12;
        Touches.Press(from);
        for (var i = 1; i <= steps; i++)
        {
            await Wait.NextFrame();
            Touches.Move(Vector2.Lerp(from, to, i / (float)steps));
        }
        await Wait.NextFrame();
        Touches.Release(to);
        await Wait.Frames(2);
    }

    static Task Type(string text)
    {
        Keys.Type(text);
        return Wait.Frames(2);
    }

    static async Task Press(WalkLine line)
    {
        if (!Enum.TryParse<Key>(line.Word(0), out var key)) throw line.Wrong("there is no such key");
        Keys.Press(key);
        await Wait.Frames(2);
        Keys.Release(key);
        await Wait.Frames(2);
    }

    Task Shoot(string name)
    {
        Directory.CreateDirectory(shots);
        File.WriteAllBytes(Path.Combine(shots, Path.GetFileName(name)), Screen.Capture().ToPng());
        return Task.CompletedTask;
    }

    /// <summary>Walks count from the upper left corner of the design, as pictures do.</summary>
    static Vector2 Point(WalkLine line, int index)
    {
        var scale = Math.Min(Screen.Width / Screen.DesignSize.X, Screen.Height / Screen.DesignSize.Y);
        var fromCenter = new Vector2(line.Number(index), Screen.DesignSize.Y - line.Number(index + 1)) - Screen.DesignSize / 2;
        return Screen.Size / 2 + fromCenter * scale;
    }
}

/// <summary>The game did something else than the walk expected.</summary>
public sealed class WalkFailure(string message, Exception cause) : Exception(message, cause);

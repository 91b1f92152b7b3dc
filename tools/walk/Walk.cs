namespace Walking;

/// <summary>
/// Plays the real game like a person, one command a line. The first lines may say who plays, and where:
/// <code>
/// player ready             somebody past the tutorial, for whom nothing opens by itself any more
/// player ready but tips    … except this: age, appeals, bonus, greetings, guides, invitation, news, stories, tips
/// player grown             the same, well trained and with the main story behind him
/// begin MyPage             open the game with this screen, module or template (Popup/Content/…); without it the game begins with its logos
/// </code>
/// These are possible at any time:
/// <code>
/// give Item 10003 50000    grant a reward: a RewardType, its id, and how many
/// clear Main 3             this stage and those before it are won; clear Main 3 stars: with all their stars
/// deed QuestWinCount 2     missions count this as done twice
/// link /MoveTo/Gacha/1     follow a link of the game
/// clock 2099/12/30 18:27   set Japan time; without it each walk begins on the same day, and its clock follows the game's time
/// seed 7                   let chance fall another way; without it each walk has the same luck every time
/// server away              every answer of the game server gets lost from now on
/// server away news/top     … only those to this address
/// server busy              the game server refuses every call, with 「ただいま混み合っています」
/// server busy mypage       … only those to this address
/// server moody             now and then an answer gets lost or a call is refused, by the seed
/// server back              it answers again
/// restart                  end the game and start it again; stands on a line of its own
/// allow "text"             errors with this text may be logged from now on
/// </code>
/// And with the game open:
/// <code>
/// scene Title              wait until this scene is open and nothing loads
/// module News              wait until this module is shown
/// popup TermsPopup         wait until a popup with this content is shown
/// tap "はじめる"            tap the topmost thing that takes taps and shows this text
/// tap Title/TapStart       tap the object at this path; a path may leave out levels
/// tap 667 375              tap this point of the 1334 × 750 screen
/// tap now 667 375          … at once, also while the game keeps touches off: some productions end with a touch anywhere
/// hold Title/TapStart 0.6 · drag 900 400 300 400 · wheel 667 375 -3 · type "あおい" · key Escape
/// minimise 5               the window is away for so many seconds
/// expect "ホーム" · expect no "エラー"
/// expect opened "mailto:" · expect copied "0000-0001"
/// shot title.png           write the picture, when the game takes touches
/// shot now title.png       … at once, in the middle of a transition or a production
/// diary                    from now on write what the player sees at each tap: 001.png, 002.png …
/// wander 300               touch so many things by chance, some twice or too early, and find home again; fails where a player gets stuck
/// wait 1.5                 let game time pass; hardly ever needed, since every line waits for what it needs
/// </code>
/// A walk fails on everything that the game logs as an error, and on labels that can't be read in a shot. A new area of the game
/// adds what it needs in a file of its own, app/walks/areas/AREA.cs: methods marked as <c>[ReadyPlayer("name")]</c>,
/// <c>[GrownPlayer]</c> or <c>[WalkCommand("name")]</c> are found there.
/// </summary>
public sealed class Walk(string text, string shots, IWalkedGame game)
{
    readonly List<WalkLine> _lines = [.. WalkLine.ReadAll(text)];

    /// <summary>Where the present walk writes its pictures.</summary>
    public static string Folder { get; private set; } = "";

    string _opened = ""; // the last address that went to the system

    /// <summary>Walks to the end, or fails with the line and what was expected. A picture of that moment stands among the shots.</summary>
    public async Task PlayAsync()
    {
        Folder = shots;
        Device.Opener = address =>
        {
            _opened = address;
            return true;
        };
        foreach (var line in _lines)
            try
            {
                await Do(line);
                game.Errors.Check();
            }
            catch (Exception e) when (e is not FormatException)
            {
                Draw("failed.png");
                throw new WalkFailure($"line {line.Line}: {line.Text}\n  {(e is TimeoutException or Flaw ? e.Message : e)}", e);
            }
    }

    Task Do(WalkLine line)
    {
        if (line.Command == "allow")
        {
            game.Errors.Allow(line.Word(0));
            return Task.CompletedTask;
        }
        if (game.Do(line) is { } own) return own;
        game.Begin();
        return line.Command switch
        {
            "scene" => Expect(() => !game.IsBusy && Sight.IsOpen(line.Word(0)), $"the scene {line.Word(0)} to open"),
            "module" => Expect(() => !game.IsBusy && Sight.IsShown(line.Word(0)), $"the module {line.Word(0)} to open"),
            "popup" => Expect(() => !game.IsBusy && Sight.Shows(line.Word(0)), $"the popup {line.Word(0)} to open"),
            "tap" when line.Word(0) == "now" => Touch(Point(line, 1), 0),
            "tap" => Touch(line, 0),
            "hold" => Touch(line, line.Number(line.Words.Count - 1)),
            "drag" => Drag(Point(line, 0), Point(line, 2)),
            "wheel" => Turn(Point(line, 0), line.Number(2)),
            "type" => Type(line.Word(0)),
            "key" => Press(line),
            "minimise" => Minimise(line.Number(0)),
            "diary" => KeepDiary(),
            "wander" => new Wanderer(game).WanderAsync((int)line.Number(0)),
            "wait" => Wait.Seconds(line.Number(0), unscaled: true),
            "expect" => Expect(line),
            "shot" when line.Word(0) == "now" => ShootNow(line.Word(1)),
            "shot" => Shoot(line.Word(0)),
            _ => throw line.Wrong("there is no such command"),
        };
    }

    Task Expect(WalkLine line)
    {
        if (line.IsText(0)) return Expect(() => Sight.Reads(line.Word(0)), $"to read \"{line.Word(0)}\"");
        var text = line.Word(1);
        return line.Word(0) switch
        {
            "no" => Expect(() => !Sight.Reads(text), $"\"{text}\" not to be there"),
            "opened" => Expect(() => _opened.Contains(text, StringComparison.Ordinal), $"\"{text}\" to be opened"),
            "copied" => Expect(() => Device.CopiedText.Contains(text, StringComparison.Ordinal), $"\"{text}\" to be copied"),
            _ => throw line.Wrong("a text to expect stands in quotes"),
        };
    }

    Task Expect(Func<bool> condition, string what) => Expectation.Until(() =>
    {
        game.Errors.Check(); // whatever is waited for may never come now
        return condition();
    }, what);

    /// <summary>While the game keeps touches off, they would be lost.</summary>
    Task WaitForFreeInput() => Expect(() => !game.IsBusy, "the game to take touches");

    async Task Touch(WalkLine line, float seconds)
    {
        var at = line.TryNumber(0, out _) ? Point(line, 0) : await FindStill(line);
        await WaitForFreeInput();
        await Touch(at, seconds);
    }

    static async Task Touch(Vector2 at, float seconds)
    {
        await Finger.TapAsync(at, seconds);
        await Wait.Frames(2);
    }

    /// <summary>People tap what has come to rest, or what never does.</summary>
    async Task<Vector2> FindStill(WalkLine line)
    {
        const int stillFrames = 3;
        const double patience = 1;
        var name = line.Word(0);
        Func<Vector2?> look = line.IsText(0) ? () => Sight.Find(name) : () => Sight.FindPath(name);
        var (place, still, since) = ((Vector2?)null, 0, 0.0);
        await Expect(() =>
        {
            var now = game.IsBusy ? null : look();
            if (place == null) since = Time.UnscaledNow;
            still = now == place ? still + 1 : 0;
            place = now;
            return place != null && (still >= stillFrames || Time.UnscaledNow - since > patience);
        }, line.IsText(0) ? $"something to tap that reads \"{name}\"" : $"{name} to take a tap");
        return place!.Value;
    }

    async Task Drag(Vector2 from, Vector2 to)
    {
        const int steps = 12;
        await WaitForFreeInput();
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

    async Task Turn(Vector2 at, float notches)
    {
        await WaitForFreeInput();
        Touches.Wheel(at, new(0, notches));
        await Wait.Frames(2);
    }

    async Task Type(string text)
    {
        await WaitForFreeInput();
        Keys.Type(text);
        await Wait.Frames(2);
    }

    async Task Press(WalkLine line)
    {
        if (!Enum.TryParse<Key>(line.Word(0), out var key)) throw line.Wrong("there is no such key");
        await WaitForFreeInput();
        Keys.Press(key);
        await Wait.Frames(2);
        Keys.Release(key);
        await Wait.Frames(2);
    }

    static async Task Minimise(float seconds)
    {
        Window.Hear(new() { type = (uint)SDL.SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED });
        await Wait.Seconds(seconds, unscaled: true);
        Window.Hear(new() { type = (uint)SDL.SDL_EventType.SDL_EVENT_WINDOW_RESTORED });
    }

    /// <summary>When everything has come to rest, or after a second: some things never do.</summary>
    async Task Shoot(string name)
    {
        const int stillFrames = 10;
        const double patience = 1;
        await WaitForFreeInput();
        var (end, still, before) = (Time.UnscaledNow + patience, 0, 0);
        await Wait.Until(() =>
        {
            var look = Sight.Look();
            still = look == before ? still + 1 : 0;
            before = look;
            return still >= stillFrames || Time.UnscaledNow > end;
        });
        await WaitForFreeInput();
        await ShootNow(name);
    }

    /// <summary>Letters that are only small for a moment, since they are just coming or going, are in order.</summary>
    async Task ShootNow(string name)
    {
        const float moment = 0.7f;
        Draw(name);
        if (Lettering.FindFaults().ToArray() is not { Length: > 0 } faults) return;
        await Wait.Seconds(moment, unscaled: true);
        if (faults.Intersect(Lettering.FindFaults()).ToArray() is { Length: > 0 } lasting) throw new Flaw(string.Join("\n  ", lasting));
    }

    Task KeepDiary()
    {
        var page = 0;
        Finger.Diary = () => Draw($"{++page:000}.png");
        return Task.CompletedTask;
    }

    void Draw(string name)
    {
        Directory.CreateDirectory(shots);
        File.WriteAllBytes(Path.Combine(shots, Path.GetFileName(name)), Screen.Capture().ToPng());
    }

    /// <summary>Walks count from the upper left corner of the design, as pictures do.</summary>
    static Vector2 Point(WalkLine line, int index)
    {
        var scale = Math.Min(Screen.Width / Screen.DesignSize.X, Screen.Height / Screen.DesignSize.Y);
        var fromCenter = new Vector2(line.Number(index), Screen.DesignSize.Y - line.Number(index + 1)) - Screen.DesignSize / 2;
        return Screen.Size / 2 + fromCenter * scale;
    }
}

/// <summary>Something that no player should meet, told in words for those who mend it.</summary>
public sealed class Flaw(string message) : Exception(message);

/// <summary>The game did something else than the walk expected.</summary>
public sealed class WalkFailure(string message, Exception cause) : Exception(message, cause);

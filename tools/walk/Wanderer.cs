namespace Walking;

/// <summary>
/// Somebody who doesn't know the game and touches whatever takes it: taps, holds, drags and turns the wheel, now and then the same thing
/// twice in one moment, or while the screen is still changing. Sometimes he presses Escape. He finds where a player gets stuck.
/// </summary>
sealed class Wanderer(IWalkedGame game)
{
    const double Patience = 30; // seconds for which touches may be kept off
    const int LastSteps = 20, WayHome = 250;

    /// <summary>He leaves what he can't take back: his account.</summary>
    static readonly string[] s_feared = ["削除"];

    /// <summary>What leads home from anywhere, the best first.</summary>
    static readonly string[] s_waysHome =
    [
        "閉じる", "キャンセル", "いいえ", "CloseButton", "HomeButton", "ホーム", "リタイア", "スキップ", "クエスト選択", "つぎへ", "BackButton", "TapStart", "OK", "はい", "MenuButton",
    ];

    /// <summary>
    /// What the game tells its makers when somebody is too quick. Nothing is wrong then. Why a link failed is told after it, and counts.
    /// </summary>
    static readonly string[] s_meant = ["すでに開いているPopupModule", "読み込み中のModule", "is already loading", "内部リンク処理中にエラー"];

    readonly Random _chance = new(Dice.Next(0, int.MaxValue));
    readonly Dictionary<string, int> _touched = [];
    readonly Queue<string> _steps = [];
    double _freeSince = Time.UnscaledNow;

    /// <summary>The home screen's own buttons can be touched.</summary>
    bool IsAtHome => !game.IsBusy && Sight.IsOpen("MyPage") && Sight.Touchables().Any(static x => x.Path.StartsWith("MyPage/", StringComparison.Ordinal));

    public async Task WanderAsync(int touches)
    {
        foreach (var message in s_meant) game.Errors.Allow(message);
        try
        {
            for (var i = 0; i < touches; i++)
                if (_chance.Next(15) == 0) await PressEscapeAsync();
                else await StepAsync(ChooseNewest());
            for (var i = 0; !IsAtHome; i++)
            {
                if (i == WayHome) throw new Flaw("the way home wasn't found");
                await StepAsync(i % 5 == 4 ? ChooseNewest() : ChooseWayHome(), isCareful: true);
            }
        }
        catch (Flaw flaw)
        {
            throw new Flaw($"{flaw.Message}\n  after\n    {string.Join("\n    ", _steps)}");
        }
    }

    /// <summary>What he has touched least.</summary>
    Touchable? ChooseNewest()
    {
        var all = Sight.Touchables().Where(static x => !Array.Exists(s_feared, x.Reads)).ToArray();
        if (all.Length == 0) return null;
        return _chance.Next(3) == 0 ? all[_chance.Next(all.Length)] : all.MinBy(x => (_touched.GetValueOrDefault(x.Path), _chance.Next()));
    }

    Touchable? ChooseWayHome()
    {
        var all = Sight.Touchables().ToArray();
        return s_waysHome.Select(way => Array.Find(all, x => x.Reads(way) || x.Path.EndsWith(way, StringComparison.Ordinal)))
            .FirstOrDefault(static x => x != null)
            ?? ChooseNewest();
    }

    async Task StepAsync(Touchable? target, bool isCareful = false)
    {
        game.Errors.Check();
        if (!game.IsBusy) _freeSince = Time.UnscaledNow;
        else if (Time.UnscaledNow - _freeSince > Patience) throw new Flaw($"touches were kept off for {Patience} seconds");
        if (target == null || isCareful && game.IsBusy)
        {
            await Wait.Seconds(0.25f, unscaled: true);
            return;
        }
        _touched[target.Path] = _touched.GetValueOrDefault(target.Path) + 1;
        var deed = isCareful ? "tap" : _chance.Next(21) switch { < 14 => "tap", < 16 => "tap twice", < 18 => "hold", < 20 => "drag", _ => "wheel" };
        Remember($"{deed} {target.Path}");
        Touches.Move(target.At);
        if (deed == "wheel") Touches.Wheel(target.At, new(0, _chance.Next(-3, 4)));
        else await TouchAsync(target.At, deed);
        await Wait.Seconds(isCareful ? 0.4f : _chance.Next(4) switch { 0 => 0.02f, 1 => 0.2f, _ => 0.7f }, unscaled: true);
    }

    async Task TouchAsync(Vector2 at, string deed)
    {
        Touches.Press(at);
        await Wait.Seconds(deed == "hold" ? 0.8f : 0.05f, unscaled: true);
        if (deed == "drag") await DragAsync(at);
        else Touches.Release(at);
        if (deed != "tap twice") return;
        Touches.Press(at);
        await Wait.NextFrame();
        Touches.Release(at);
    }

    async Task PressEscapeAsync()
    {
        Remember("Escape");
        Keys.Press(Key.Escape);
        await Wait.Seconds(0.05f, unscaled: true);
        Keys.Release(Key.Escape);
        await Wait.Seconds(_chance.Next(2) * 0.7f, unscaled: true);
    }

    void Remember(string step)
    {
        _steps.Enqueue($"{Time.UnscaledNow:0.0} {step}");
        if (_steps.Count > LastSteps) _steps.Dequeue();
    }

    async Task DragAsync(Vector2 from)
    {
        const int steps = 8;
        var way = new Vector2(_chance.Next(-400, 400), _chance.Next(-200, 200));
        for (var i = 1; i <= steps; i++)
        {
            Touches.Move(from + way * (i / (float)steps));
            await Wait.NextFrame();
        }
        Touches.Release(from + way);
    }
}

/// <summary>Something that takes a touch, and where.</summary>
public sealed record Touchable(SceneObject Object, Vector2 At)
{
    public string Path { get; } = GetPath(Object);

    public bool Reads(string text) =>
        Object.GetComponentsBelow<IShowsText>().Any(c => c.ShownText.Contains(text, StringComparison.Ordinal));

    static string GetPath(SceneObject target)
    {
        var names = new List<string>();
        for (var t = target.Transform; t != null && names.Count < 5; t = t.Parent) names.Add(t.Object.Name);
        names.Add(target.Scene?.Name ?? "");
        names.Reverse();
        return string.Join('/', names);
    }
}

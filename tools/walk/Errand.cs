namespace Walking;

/// <summary>
/// Somebody who wants to get somewhere and does what the screen asks of him on the way: of all that can be touched he takes the first thing of
/// his list, again and again, until he is there.
/// </summary>
public sealed class Errand(IWalkedGame game)
{
    const double Patience = 120; // seconds in which nothing on the list can be touched, or nothing at all
    const double Rest = 1; // seconds after which nothing more comes of itself
    const int LastSteps = 12;

    readonly Queue<string> _steps = [];
    Touchable? _last;

    /// <param name="ways">Texts, or ends of paths, as things stand. What comes first goes before the others.</param>
    public async Task GoAsync(Func<bool> isThere, string where, Func<IEnumerable<string>> ways)
    {
        const int atMost = 150;
        var (lastStep, arrival, lastFree) = (Time.UnscaledNow, double.MaxValue, Time.UnscaledNow);
        for (var steps = 0; ; await Wait.Seconds(0.25f, unscaled: true))
        {
            game.Errors.Check();
            if (!game.IsBusy) lastFree = Time.UnscaledNow;
            else if (Time.UnscaledNow - lastFree > Patience) throw new Flaw($"touches were kept off for {Patience} seconds after{List(_steps)}");
            if (game.IsBusy || !isThere()) arrival = double.MaxValue;
            else arrival = Math.Min(arrival, Time.UnscaledNow);
            if (Time.UnscaledNow - arrival >= Rest) return;
            if (game.IsBusy || arrival < double.MaxValue) continue;
            var all = Open().ToArray();
            var next = ways().Select(way => Array.Find(all, x => IsMeant(x, way))).FirstOrDefault(static x => x != null);
            if (next == null && Time.UnscaledNow - lastStep < Patience) continue;
            if (next == null || ++steps > atMost)
                throw new Flaw($"the way to {where} wasn't found after{List(_steps)}\n  There was{List(all.Select(static x => x.Path))}");
            lastStep = Time.UnscaledNow;
            await TouchAsync(next);
        }
    }

    /// <summary>Taps this once, and before it whatever stands in the way.</summary>
    public Task TapAsync(string what, IReadOnlyList<string> inTheWay) =>
        GoAsync(() => _last != null && IsMeant(_last, what), what, () => [.. inTheWay, what]);

    /// <summary>Whether something of this kind can be tapped now.</summary>
    public static bool IsOpen(string way) => Open().Any(x => IsMeant(x, way));

    static IEnumerable<Touchable> Open() => Sight.Touchables().Where(static x => x.Object.GetComponent<ClickButton>()?.IsInteractable != false);

    static string List(IEnumerable<string> things) => string.Concat(things.Select(static thing => "\n    " + thing));

    static bool IsMeant(Touchable thing, string way) => thing.Path.EndsWith(way, StringComparison.Ordinal) || thing.Reads(way);

    public async Task TouchAsync(Touchable target)
    {
        _last = target;
        _steps.Enqueue(target.Path);
        if (_steps.Count > LastSteps) _steps.Dequeue();
        await Finger.TapAsync(target.At);
    }
}

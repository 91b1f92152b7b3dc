using Walking;

namespace App;

static class Presents
{
    /// <summary><c>present Item 10003 50000</c>: the same lies in the present box, and waits there for ever.</summary>
    [WalkCommand("present")]
    static void Put(WalkLine line)
    {
        using var _ = Preferences.Hold();
        MockServer.Local.Presents.Put(Rewards.Read(line), "劇場のみんなより");
    }
}

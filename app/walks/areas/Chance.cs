using Walking;

namespace App;

static class Chance
{
    /// <summary><c>seed 7</c> lets every draw fall another way, the server's too.</summary>
    [WalkCommand("seed")]
    static void Seed(WalkLine line) => Dice.Seed((int)line.Whole(0));
}

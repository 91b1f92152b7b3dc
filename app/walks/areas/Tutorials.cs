using MockServer.Logic;
using Walking;

namespace App;

static class Tutorials
{
    /// <summary><c>tutorial 300</c> puts a player who was made before the game began back to this step of the tutorial.</summary>
    [WalkCommand("tutorial")]
    static void GoBack(WalkLine line) => MockLogicTutorial.UpdateProgress(line.Whole(0));
}

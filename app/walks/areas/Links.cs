using Kelm.Core.Utils;
using Walking;

namespace App;

static class Links
{
    /// <summary><c>link /MoveTo/Gacha/1</c> leads where the same link in a banner or a mission does.</summary>
    [WalkCommand("link")]
    static void Follow(WalkLine line) => InnerLinkManager.Instance.Eval(line.Word(0));
}

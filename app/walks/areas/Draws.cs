using Kelm.Scene.GachaProduction;
using Walking;

namespace App;

static class Draws
{
    /// <summary>
    /// <c>unveil 101 SSR 203 RToSR</c>: drawn cards step onto the stage, each in its way; with "calm" before them the opening promises
    /// nothing.
    /// </summary>
    [WalkCommand("unveil", Opens = "MyPage")]
    static void Unveil(WalkLine line)
    {
        var isRare = line.Word(0) != "calm";
        var first = isRare ? 0 : 1;
        var cards = Enumerable.Range(0, (line.Words.Count - first) / 2).Select(i => first + i * 2).Select(i =>
            new GachaProductionCardViewModel(CardMaster.Get(line.Whole(i)), line.Enum<GachaProductionResultViewType>(i + 1), CardImageMode.Default));
        GachaProductionPresenter.ShowModuleAsync(new(isRare, Npc.Undefined, isRare ? GachaProductionExpectation.High : GachaProductionExpectation.Middle,
            [.. cards], withoutBGM: false, canSkip: true)).Forget();
    }
}

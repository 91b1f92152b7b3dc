using Kelm.Scene.GachaAppeal;
using Kelm.UseCase.AppealProduction;
using Walking;

namespace App;

/// <summary>What shows off new cards.</summary>
static class Appeals
{
    static Task s_showing = Task.CompletedTask;

    [ReadyPlayer("appeals")]
    static void Watch()
    {
        GachaAppealSaveData.Instance.PlayedGroupIds.UnionWith(GachaGroupMaster.Table.All.Select(static group => group.GachaGroupId));
        GachaAppealSaveData.Instance.Save();
        EventRewardAppealSaveData.Instance.PlayedEventIds.UnionWith(EventMaster.Table.All.Select(static ofEvent => ofEvent.Id));
        EventRewardAppealSaveData.Instance.Save();
    }

    /// <summary>
    /// <c>appeal NewCard 101 501t</c>: show off these cards; a "t" is the Tyrant's form, an "s" the Sacred one.
    /// <c>appeal NewCard film 101</c> shows their films too.
    /// </summary>
    [WalkCommand("appeal", Opens = "MyPage")]
    static async Task ShowAsync(WalkLine line)
    {
        await Expectation.Until(static () => s_showing.IsCompleted, "the appeal before it to end");
        var withFilm = line.Word(1) == "film";
        var cards = line.Words.Skip(withFilm ? 2 : 1).Select(static word => (CardMaster.Get(uint.Parse(word.Text.TrimEnd('s', 't'))), word.Text[^1] switch
        {
            's' => KingActionIndex.UltimateSacred,
            't' => KingActionIndex.UltimateTyrant,
            _ => KingActionIndex.UltimateVelorin,
        }));
        s_showing = GachaAppealPresenter.ShowModuleAsync(new(line.Enum<AppealProductionOpeningType>(0), cards, withFilm));
        s_showing.Forget();
    }
}

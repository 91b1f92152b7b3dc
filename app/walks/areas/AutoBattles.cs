using Kelm.Scene.AutoBattle;
using Walking;

namespace App;

static class AutoBattles
{
    /// <summary><c>songs 4 6</c>: automatic runs are played to these songs, in this order.</summary>
    [WalkCommand("songs")]
    static void Pick(WalkLine line)
    {
        var options = AutoBattleOptionSaveData.Instance;
        (options.MusicList, options.PlayerType) = ([.. line.Words.Select((_, i) => line.Whole(i))], MusicPlayerType.Normal);
        options.Save();
    }

    /// <summary><c>rounds 3</c>: wait until an automatic run fights its third battle.</summary>
    [WalkCommand("rounds")]
    static Task WaitForRoundAsync(WalkLine line)
    {
        const double patience = 300;
        return Expectation.Until(() => Scenes.GetComponents<AutoBattlePresenter>().FirstOrDefault()?.Round >= line.Whole(0), line.Text, patience);
    }

    /// <summary><c>show BossAppear</c>: the music show of an automatic run answers to this moment now, whatever the battle does.</summary>
    [WalkCommand("show")]
    static void Send(WalkLine line) =>
        Scenes.GetComponents<AutoBattleProductionPresenter>().First().ViewModel!.SendEvent(line.Enum<AutoBattleProductionEvent>(0));
}

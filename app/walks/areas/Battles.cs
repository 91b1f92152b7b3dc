using Kelm.DataModel;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using Walking;

namespace App;

static class Battles
{
    const uint Grade = 5, Level = 40;

    /// <summary>
    /// <c>battle 1 7 101 201</c>: a battle alone, with the stage's enemies, this luck, and Kings with these cards; all their
    /// skills and quirks are open. Without cards the first Kings fight. It ends with the animation of its result.
    /// </summary>
    [WalkCommand("battle", Opens = "BattleRehearsal")]
    static async Task FightAsync(WalkLine line)
    {
        var stage = MainQuestStageMaster.GetOrDefault(line.Whole(0)) ?? throw line.Wrong("there is no such stage");
        var data = BattleRunner.CreateStartData(stage);
        if (line.Words.Count > 2) data.PlayerUnit.Characters = [.. line.Words.Skip(2).Select((_, i) => MakeKing(line, i + 2))];
        var quirks = data.PlayerUnit.Characters!.SelectMany(static chara => KingQuirkyMaster.Table.All.Where(quirk => quirk.KingId == chara!.King!.KingMasterId));
        data.QuirkyList = [.. quirks.Select(static quirk => new BattleStartData.BattleQuirky { KingQuirky = new() { KingQuirkyMasterId = quirk.Id, Level = 1 }, Limits = quirk.MaxCount })];
        data.QuirkyTotalCountLimit = 3;
        Dice.Seed((int)line.Whole(1));
        var battle = await PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null, presenter => presenter.InitializeAsync(stage, true, data, false));
        ShowResultAsync(battle!).Forget();
    }

    static BattleStartData.BattleUnitChara MakeKing(WalkLine line, int word)
    {
        var card = CardMaster.GetOrDefault(line.Whole(word)) ?? throw line.Wrong($"there is no card {line.Word(word)}");
        return new() { King = UserKing.Generate(card.King.Id, Grade, Level, exp: 0), MainCard = new(UserCard.Generate(card.Id, OpenPanelType.All)) };
    }

    static async Task ShowResultAsync(BattlePresenter battle)
    {
        var result = await battle.WaitAndGetBattleResult(battle.DestroyToken);
        await Kelm.Scene.Battle.View.BattleSceneView.Manager!.SceneEffect.PlayBattleResultAnimationAsync(result);
    }
}

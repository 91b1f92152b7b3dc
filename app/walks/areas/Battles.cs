using Kelm.DataModel;
using Kelm.Extensions;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.View;
using Kelm.UIParts.Button;
using Walking;

namespace App;

static class Battles
{
    /// <summary>
    /// <c>battle 1 7 101 201t</c>: a battle alone, on a stage, with this luck, and with Kings who are as strong as it asks for;
    /// all skills and quirks of their cards are open, a "t" or "s" is a form, and a "-" behind it (<c>101-</c>) a King in his worst mood.
    /// Without cards a new player's Kings fight.
    /// <c>ruins/101</c> is a stage of another family. It ends with the animation of its result.
    /// </summary>
    [WalkCommand("battle", Opens = "BattleRehearsal")]
    static async Task FightAsync(WalkLine line)
    {
        if (FindStage(line.Word(0)) is not { } stage || !stage.GetWaves().Any()) throw line.Wrong("there is no such battle");
        var cards = line.Words.Skip(2).Select(static word => word.Text).ToArray();
        if (BattleUnits.FindFault(cards.Select(static card => card.TrimEnd('-'))) is { } fault) throw line.Wrong(fault);
        var data = BattleRunner.CreateStartData(stage, cards.Length > 0 ? Array.ConvertAll(cards, static card => card.TrimEnd('-')) : null);
        OpenAll(data);
        for (var i = 0; i < cards.Length; i++)
            if (cards[i].EndsWith('-')) data.PlayerUnit.Characters![i]!.InitTension = Tension.MinusMinus;
        Dice.Seed((int)line.Whole(1));
        var battle = await PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            presenter => presenter.InitializeAsync(stage, isMockBattle: true, data, isAutoBattle: false));
        ShowResultAsync(battle!).Forget();
    }

    /// <summary><c>curtain Win</c>: wait until the battle has ended like this, and the animation of its result is seen.</summary>
    [WalkCommand("curtain")]
    static async Task WaitForEndAsync(WalkLine line)
    {
        const double patience = 300;
        var wanted = line.Enum<BattleResultType>(0);
        await Expectation.Until(static () => Scenes.GetComponents<BattlePresenter>().FirstOrDefault()?.GetViewModel() != null, "a battle", patience);
        var battle = Scenes.GetComponents<BattlePresenter>().First().GetViewModel();
        await Expectation.Until(() => battle.BattleResult.Value != BattleResultType.Running, "the battle to end", patience);
        if (battle.BattleResult.Value != wanted) throw line.Wrong($"it ended with {battle.BattleResult.Value}");
        await Wait.Seconds(3.5, unscaled: true);
    }

    /// <summary><c>moment ShieldBreak</c>: wait until the guardian is stunned; <c>moment Crisis</c>: until the edge of the screen warns.</summary>
    [WalkCommand("moment")]
    static Task WaitForMomentAsync(WalkLine line)
    {
        const double patience = 150;
        var hasCome = line.Enum<Moment>(0) switch
        {
            Moment.ShieldBreak => (Func<bool>)(static () => BattleSceneView.Manager?.GetGuardianView()?.ViewModelBase.Status.Freeze.Value == true),
            _ => static () => Scenes.GetComponents<BattleScreenCrisisView>().Any(static view => view.IsActive),
        };
        return Expectation.Until(hasCome, line.Word(0), patience);
    }

    /// <summary><c>together</c>: from now on the Kings of a union skill always come when one of them begins.</summary>
    [WalkCommand("together")]
    static void AlwaysUnite(WalkLine line) => BattleDebug.IsUnionSkillDebugMode = true;

    enum Moment
    {
        ShieldBreak,
        Crisis,
    }

    /// <summary>
    /// <c>full King1/ActiveSkillButton</c>: wait until this button of the battle can be tapped. A battle that ends before fails the walk.
    /// </summary>
    [WalkCommand("full")]
    static async Task WaitForSkillAsync(WalkLine line)
    {
        const double patience = 150;
        var button = Scenes.GetComponents<BattleKingPanelView>().SelectMany(static panel => panel.GetComponentsBelow<ButtonView>(inactiveToo: true))
            .FirstOrDefault(button => $"{button.Transform.Parent!.Object.Name}/{button.Object.Name}" == line.Word(0))
            ?? throw line.Wrong("there is no such button");
        await Expectation.Until(() => button.Interactable || BattleProviderFactory.Instance == null, $"{line.Word(0)} to be full", patience);
    }

    /// <summary>
    /// <c>skill 1013</c>: in a battle that has begun, whoever on the field has this skill uses it now, while all others wait, and a
    /// sheet with six moments of it is written. Numbers are those of Kings' and enemies' skills; <c>trigger-2002</c> fires by itself.
    /// </summary>
    [WalkCommand("skill")]
    static async Task ShowSkillAsync(WalkLine line)
    {
        await BeginAsync();
        var characters = BattleSceneView.Manager!.GetCharacterViewListAll().Select(static view => view.ViewModel!.Model).ToArray();
        if (FindSkill(line.Word(0), characters) is not ({ } actor, { } skill)) throw line.Wrong("nobody on the field has such a skill");
        using var pause = BattleCoreDebugHelper.PauseWithUsing();
        await Wait.Seconds(2.5, unscaled: true); // others end what they are doing
        var strip = new FilmStrip();
        await strip.WatchAsync(BattleCoreDebugHelper.UseSkillAsync(actor, skill));
        strip.Write(Path.Combine(Walk.Folder, line.Word(0) + ".png"));
    }

    /// <summary><c>meet 2 61 2</c>: in a battle that has begun, these enemies take the place of the others, and everybody stands still from now on.</summary>
    [WalkCommand("meet")]
    static async Task MeetAsync(WalkLine line)
    {
        await BeginAsync();
        if (s_standstill == null)
        {
            s_standstill = BattleCoreDebugHelper.PauseWithUsing();
            await Wait.Seconds(2.5, unscaled: true); // others end what they are doing
        }
        var battle = (BattleProvider)BattleProviderFactory.Instance!;
        foreach (var old in battle.CharaManager.Enemies.ToArray()) battle.CharaManager.RemoveCharacter(old);
        var enemies = line.Words.Select((_, i) => BattleCoreDebugHelper.CreateBattleEnemyModel(EnemyMaster.Get((uint)line.Whole(i)), 1, null)).ToArray();
        battle.ViewModel.UpdateEnemies(enemies);
        foreach (var enemy in enemies) battle.CharaManager.AddCharacter(enemy);
        await battle.ViewModel.WaitForLoading();
        await Wait.Seconds(1, unscaled: true);
    }

    static IDisposable? s_standstill;

    static Task BeginAsync() => Expectation.Until(static () => BattleSceneView.Manager != null
        && BattleProviderFactory.Instance?.ProgressManager.BattleTime.Value > 0.1f, "a battle to begin");

    static (IBattleCharacterModel? Actor, IBattleCharacterSkill? Skill) FindSkill(string name, IBattleCharacterModel[] characters)
    {
        if (name.StartsWith("trigger-", StringComparison.Ordinal) && uint.TryParse(name[8..], out var trigger))
            return (Find(c => King(c) == trigger - 1000 || Group(c)?.TriggerSkills.Any(t => t.Skill.SkillId == trigger) == true),
                TriggerSkillMaster.GetOrDefault(trigger));
        if (!uint.TryParse(name, out var id)) return default;
        return id >= 1000 ? (Find(c => King(c) == id / 1000), KingSkillMaster.GetOrDefault(id))
            : (Find(c => Group(c)?.GroupId == id / 10), EnemySkillMaster.GetOrDefault(id));

        IBattleCharacterModel? Find(Predicate<IBattleCharacterModel> fits) => Array.Find(characters, fits);
        static uint King(IBattleCharacterModel c) => (c as BattleKingModel)?.KingId ?? 0;
        static EnemyGroupMaster? Group(IBattleCharacterModel c) => (c as BattleEnemyModel)?.EnemyMaster.EnemyGroup;
    }

    static void OpenAll(BattleStartData data)
    {
        var kings = data.PlayerUnit.Characters!.Select(static chara => chara!).ToArray();
        foreach (var king in kings) king.MainCard = new(UserCard.Generate(king.MainCard.MasterId, OpenPanelType.All));
        data.QuirkyList =
        [
            .. from king in kings
               from quirk in KingQuirkyMaster.Table.All
               where quirk.KingId == king.King!.KingMasterId
               select new BattleStartData.BattleQuirky { KingQuirky = new() { KingQuirkyMasterId = quirk.Id, Level = quirk.InitLevel },
                   Limits = quirk.MaxCount },
        ];
        data.QuirkyTotalCountLimit = 3;
    }

    static IQuestStageMaster? FindStage(string word)
    {
        if (Options.ReadStage(word) is not var (family, id)) return null;
        try { return new QuestStageId { Type = family, Id = id }.GetMaster(); }
        catch (KeyNotFoundException) { return null; }
    }

    static async Task ShowResultAsync(BattlePresenter battle)
    {
        var result = await battle.WaitAndGetBattleResult(battle.DestroyToken);
        await BattleSceneView.Manager!.SceneEffect.PlayBattleResultAnimationAsync(result);
    }
}

using Kelm.MasterData.Extensions;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.CharaTraining.ViewModel;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UnitEdit;
using Kelm.UseCase.UserStatus;
using Walking;

namespace App;

/// <summary>Whoever plays the game to its end, by taps alone: he knows what he wants, and does what the screens ask of him on the way.</summary>
static class Road
{
    const int PriceOfTen = 1000, Fastest = 3;

    /// <summary>Through stories, and past what is celebrated or explained.</summary>
    static readonly string[] s_onward =
    [
        "Choices/ButtonViewBase", "スキップ", "RewardReceived/View/Button", "GetShieldAnimation/Screen/Button", "Cover/CoverButton", "/ScreenButton",
        "/TapScreen", "/CloseButton", "わかりました",
    ];

    static int s_losses;

    static ReactiveUserStatusModel Player => UserStatusUseCaseFactory.Create().Get();
    internal static bool IsAtHome => Sight.IsOpen("MyPage") && Errand.IsOpen("/QuestButtonView");

    /// <summary><c>arrive</c>: a new player does what the game asks of him, until the home screen is his.</summary>
    [WalkCommand("arrive")]
    static Task ArriveAsync(WalkLine line, IWalkedGame game)
    {
        game.Begin();
        return GoAsync(game, static () => IsAtHome, "the home screen", static () => ["同意する", "TapStart", "ManView", "決定", "OK", "Tickets/First", ""]);
    }

    /// <summary>
    /// <c>win Main 3</c>: goes to this stage and wins it. Whoever loses trains before he tries again; nobody should have to more than once.
    /// </summary>
    [WalkCommand("win")]
    static async Task WinAsync(WalkLine line, IWalkedGame game)
    {
        var stage = QuestStages.Read(line).GetMaster();
        while (true)
        {
            await GoHomeAsync(game);
            if (stage is AreaQuestStageMaster) await new Errand(game).TapAsync("Hours/Area", [.. s_onward, .. WaysTo(stage)]);
            await GoAsync(game, () => IsWon(stage) || Sight.IsShown("BattleLose"), line.Text,
                () => [.. InBattle(), .. InEditor(stage), "ボイスなし", "つぎへ", "クエスト選択", "閉じる", "OK", "編成へ進む", $"Cells/{stage.Id}", .. WaysTo(stage)]);
            if (IsWon(stage)) return;
            if (++s_losses > 1) throw new Flaw("a second battle was lost");
            await CollectAsync(line, game);
            await RehearseAsync(line, game);
        }
    }

    /// <summary><c>collect</c>: takes what lies in the present box and what missions have brought.</summary>
    [WalkCommand("collect")]
    static async Task CollectAsync(WalkLine line, IWalkedGame game)
    {
        await GoHomeAsync(game);
        await GoAsync(game, static () => Sight.Shows("PresentBoxPopup") && !Errand.IsOpen("まとめて受け取る"), "an empty present box",
            static () => ["まとめて受け取る", "PresentButtonView"]);
        await GoHomeAsync(game);
        await new Errand(game).TapAsync("MissionButtonView", s_onward);
        foreach (var tab in (string[])["デイリー", "ウィークリー", "メイン"])
        {
            await new Errand(game).TapAsync(tab, s_onward);
            await GoAsync(game, static () => !Errand.IsOpen("RewardReceived/View/Button") && !Errand.IsOpen("AllReceiveButton"), "missions without a reward",
                static () => ["AllReceiveButton"]);
        }
    }

    /// <summary><c>draw</c>: draws ten cards as long as he has the crystals.</summary>
    [WalkCommand("draw")]
    static async Task DrawAsync(WalkLine line, IWalkedGame game)
    {
        await GoHomeAsync(game);
        await GoAsync(game, static () => Player.FreeCurrency.Value < PriceOfTen && !Sight.IsShown("GachaProduction"), "too few crystals", static () =>
            [Sight.Reads("レビューのお願い") ? "キャンセル" : "OK", !Sight.IsOpen("Gacha") ? "/GachaButtonView" : Sight.Reads("/40") ? "Third" : "NextCellButton"]);
    }

    /// <summary><c>rehearse</c>: gives the Kings of his unit all medals, and the grades that they are ready for.</summary>
    [WalkCommand("rehearse")]
    static async Task RehearseAsync(WalkLine line, IWalkedGame game)
    {
        foreach (var frame in UnitEditUseCaseFactory.Create().Get(1)!.FrameList)
        {
            if (frame.King?.KingMaster is not { } king || FindNext(king) == null) continue;
            await GoHomeAsync(game);
            await GoAsync(game, () => FindNext(king) == null, $"no more that {king.CharacterName} can learn",
                () => [.. FindNext(king) ?? [], "CharaTrainingButtonView", king.CharacterName, "Pages/NextCellButton", "/KingButtonView"]);
        }
    }

    /// <summary>What this King could do now in the rehearsal room, if anything: a grade, or levels.</summary>
    static string[]? FindNext(KingMaster master)
    {
        var king = UserKingUseCaseFactory.Create().GetOrDefault(master)!;
        if (new CharaTrainingGradeUpViewModel(king, Player).IsEnableGradeUp) return ["GradeUpButton", "グレード"];
        return king.LevelDataModel.IsLevelMax || !new CharaTrainingLevelUpViewModel(king, Player).CanAutoSelect ? null : ["TrainingButton", "AutoSelectButton"];
    }

    static bool IsWon(IQuestStageMaster stage) => QuestStageDataUseCaseFactory.Create().Get(stage)?.IsClear == true && Scenes.Find("QuestMain") == null;

    /// <summary>What leads to a stage from the home screen, the last step first.</summary>
    static IEnumerable<string> WaysTo(IQuestStageMaster stage) => [.. stage switch
    {
        MainQuestStageMaster main => [main.Chapter.ChapterName, main.Chapter.Part.PartName, "Doors/Main"],
        AreaQuestStageMaster hard => [hard.Chapter.ChapterName, hard.Chapter.Part.PartName, "Doors/Main"],
        MaterialQuestStageMaster material => [material.GetStageName(), material.QuestType switch
        {
            QuestType.MaterialExpQuest => "経験値",
            QuestType.MaterialGoldQuest => "ゴールド",
            _ => "採掘調査",
        }, "Doors/Material"],
        KingQuestStageMaster ofKing => [KingMaster.Get(ofKing.KingId).CharacterName, "Doors/King"],
        _ => Array.Empty<string>(),
    }, "/QuestButtonView"];

    /// <summary>Whom the stage asks for stands in for the fourth King.</summary>
    static IEnumerable<string> InEditor(IQuestStageMaster stage)
    {
        var king = stage.LimitEditKingId;
        if (king == 0 || UnitEditUseCaseFactory.Create().Get(1)!.CheckLimitedKing(KingMaster.Get(king))) return ["BattleStartButton"];
        var cards = UserCardUseCaseFactory.Create().GetList().Where(card => card.KingId == king);
        return ["ButtonElementDecision", .. cards.Select(static card => card.CardMaster.CardName), "Fourth/MainCardSelectButton"];
    }

    /// <summary>The Kings fight by themselves, as fast as it goes.</summary>
    internal static IEnumerable<string> InBattle()
    {
        if (BattleProviderFactory.Instance is not { UserInputState: var input }) yield break;
        if (input.AutoMode.Value != BattleAutoModeType.AllAuto) yield return "HeaderView/AutoButtonView";
        if (BattleConfig.BattleSpeed.Value < Fastest) yield return "HeaderView/SpeedButtonView";
    }

    static Task GoHomeAsync(IWalkedGame game) => GoAsync(game, static () => IsAtHome, "the home screen",
        static () => ["つぎへ", "クエスト選択", "閉じる", "キャンセル", "OK", "HomeButton", "BackButton"]);

    /// <summary>A guide leaves nothing to touch but what he points at.</summary>
    static Task GoAsync(IWalkedGame game, Func<bool> isThere, string where, Func<IEnumerable<string>> ways) =>
        new Errand(game).GoAsync(isThere, where, () => [.. s_onward, .. ways(), .. Sight.Shows("GameGuideView") ? [""] : Array.Empty<string>()]);
}

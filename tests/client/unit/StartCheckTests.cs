/*
 * Checks what stands between the player and a battle. One test calls FindFault directly on a unit
 * that is mended step by step; the other taps through the running editor and notes its questions.
 * Choose puts a card into the unit for both. Popup and Answer let frames pass until a popup has
 * come or gone, so each question must be answered before the next is looked for.
 */
using Kelm.Core.UI.Popup;
using Kelm.DataModel.EditUnit;
using Kelm.Scene.UnitEditPopup;
using Kelm.Scene.UnitEditPopup.View;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UIParts.Popup.LayoutElement;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.UnitEdit;
using Vintrel.Input;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class StartCheckTests : IDisposable
{
    /// <summary>
    /// Both are ids of cards. Choose finds the King through the card's master, and it is card 202
    /// that meets the floor's demand for King 2.
    /// </summary>
    const uint Kagari = 102, Mio = 202;

    readonly HomeStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>A floor of the ruins that also demands a King, and a unit that comes to meet it step by step.</summary>
    [Fact]
    public void Of_several_faults_the_player_learns_the_first()
    {
        var floor = Row<RuinsQuestStageMaster>(new { Id = 1, LimitEditKingId = 2, RecommendAttribute = BattleAttribute.Blue });
        var stage = new UnitEditPopupStageInfoViewModel(floor, null, false, false);
        var unit = UnitEditUseCaseFactory.Create().Get(1)!;
        unit.ResetFrameList();
        // One look after each step: nobody chosen, King 2 missing, wrong shield, not all blue, no
        // fault. A later fault shows only when those before it are gone, so the order of the steps
        // matters.
        List<string?> told = [Look()];
        Choose(0, Kagari);
        told.Add(Look());
        Choose(1, Mio);
        told.Add(Look());
        unit.SetShield(new() { ShieldId = stage.LimitEditShield!.ShieldId });
        told.Add(Look());
        Choose(0, Kagari); // again: he leaves
        told.Add(Look());
        Assert.Equal(["出撃するには1人以上編成をしてください", "出撃するにはミオを編成してください", $"出撃するには{stage.LimitEditShield.ShieldName}を装備してください",
            "出撃するには編成キャラを\n青属性に統一してください", null], told);

        string? Look() => UnitEditPopupPresenter.FindFault(unit, stage);
        void Choose(int frame, uint card) => StartCheckTests.Choose(unit, frame, card);
    }

    /// <summary>A gift, an automatic run and a stage that is too strong: three questions, and a no to the last one leaves everything as it was.</summary>
    [Fact]
    public void What_a_battle_costs_is_asked_in_its_order()
    {
        HomeStage.GoHome();
        var unit = UnitEditUseCaseFactory.Create().Get(1)!;
        Choose(unit, 0, UserCardUseCaseFactory.Create().GetList().First().CardMasterId);
        UnitEditUseCaseFactory.Create().SendSaveAsync(unit.ToUserUnit()).RunToEnd().Wait();
        // Not waited for here, since the editor opens only while frames run, which Until sees to.
        UnitEditPopupPresenter.ShowModuleAsync(new(MainQuestStageMaster.Get(2), true, true, null, null)).Forget();
        HomeStage.Until(static () => Scenes.Find("UnitEditPopup") != null && !InputBlockController.IsBlocking);

        Tap("TensionItemButtonView");
        Stage.Tap(Popup().Object.GetComponentsBelow<ClickButton>().First());
        Answer(true);
        Stage.Tap(HomeStage.Find<UnitEditPopupQuestView>().Object.GetComponentBelow<Toggle>()!);
        Tap("BattleStartButton");
        // The name must be taken before Answer closes the popup; the next Popup() then waits for
        // the one that follows.
        List<string> asked = [Popup().Object.Name];
        Answer(true);
        asked.Add(Popup().Object.Name);
        Answer(true);
        asked.Add(string.Join("", Popup().Object.GetComponentsBelow<RichLabel>().Select(static label => label.Text)));
        Answer(false);
        Assert.Equal(["TensionItemConsumePopup", "AutoBattleConfirmPopup", "現在のパーティの戦力が推奨戦力を下回っています。\n出撃しますか？"], asked);
        Assert.True(Scenes.Find("UnitEditPopup")!.Roots[0].IsOn);

        static void Tap(string button) =>
            Stage.Tap(HomeStage.Find<UnitEditPopupQuestView>().Object.GetComponentsBelow<ClickButton>().First(found => found.Object.Name == button));
    }

    static void Choose(EditUnitDataModel unit, int frame, uint card) =>
        unit.UpdateMainCard(frame, new(new UserCard { CardMasterId = card }), UserKingUseCaseFactory.Create().GetOrDefault(CardMaster.Get(card).King)!);

    static PopupContentBase Popup()
    {
        HomeStage.Until(static () => Scenes.GetComponents<PopupContentBase>().Any() && !InputBlockController.IsBlocking);
        // Single also fails the test if two popups stand at once.
        return Scenes.GetComponents<PopupContentBase>().Single();
    }

    static void Answer(bool yes)
    {
        // The last button is taken for yes and the first for no, so in a popup with one button
        // both mean the same tap.
        var buttons = Popup().Object.GetComponentInParents<PopupFrame>()!.Object.GetComponentsBelow<ButtonElementBase>().ToArray();
        Stage.Tap((yes ? buttons[^1] : buttons[0]).ButtonView);
        HomeStage.Until(static () => !Scenes.GetComponents<PopupContentBase>().Any());
        StartedGame.Run(0.2f);
    }
}

/*
 * Checks how a card's view model chooses the form to show and how the card view displays it. The
 * constructor loads one king and one card whose skills cover only some of the slots. One test
 * builds the model from an owned card and reads the finished view; the other builds it from the
 * master row and lets taps on the view change the form through the model.
 */
using Kelm.DataModel;
using Kelm.UIParts.Card;
using Tests.Master;

namespace Tests;

public class CardTests
{
    readonly Stage _stage = new();

    public CardTests()
    {
        // The second automatic skill is missing on purpose: the view has to hide its place, which
        // the first test checks.
        KingActionIndex[] slots = [KingActionIndex.AutoSkill1, KingActionIndex.ActiveSkill, KingActionIndex.UltimateVelorin,
            KingActionIndex.UltimateSacred, KingActionIndex.UltimateTyrant];
        MasterRows.Load(
        [
            MasterRows.Row<KingMaster>(new { Id = 1, CharacterName = "カガリ" }),
            MasterRows.Row<CardMaster>(new { Id = 101, __KingId__ = 1, Rarity = CardRarity.ASR, CardName = "明かり", CardResourceName = "red" }),
            MasterRows.Row<CardLevelMaster>(new { Id = 101, Level = 1 }),
            .. slots.Select(slot => MasterRows.Row<CardSkillReferenceMaster>(new { Id = 101, SkillIndex = (uint)slot, __SkillId__ = (uint)slot })),
            .. slots.Select(slot => MasterRows.Row<KingSkillMaster>(new { SkillId = (uint)slot, SkillName = slot.ToString(), ActionType = slot switch
            {
                KingActionIndex.UltimateVelorin => BattleActionType.UltimateVelorin,
                KingActionIndex.UltimateSacred => BattleActionType.UltimateSacred,
                KingActionIndex.UltimateTyrant => BattleActionType.UltimateTyrant,
                _ => BattleActionType.ActiveSkill1,
            } })),
        ]);
    }

    /// <summary>
    /// The level of a form's ultimate skill tells whether that form is learned: with 0 it is not
    /// among those to choose from.
    /// </summary>
    static UserCardDataModel Own(uint sacred, uint tyrant) =>
        new(new()
        {
            CardMasterId = 101, BattleParameter = new() { MaxHp = 1234 }, UltimateVelorinSkillLevel = 1,
            UltimateSacredSkillLevel = sacred, UltimateTyrantSkillLevel = tyrant,
        });

    [Theory]
    [InlineData(0, 0, "Default", "UltimateVelorin ヴェロリン", "Asr")]
    [InlineData(2, 1, "Sacred Tyrant", "UltimateSacred セイクリッド", "AsrSacred")]
    public void A_card_shows_the_form_that_was_learned_last(uint sacred, uint tyrant, string modes, string ultimate, string frame)
    {
        // Default is asked for in both cases. With the other two forms learned it is no longer
        // offered, so the model shows Sacred instead, with its own skill and frame.
        var card = new CardViewModel(Own(sacred, tyrant), CardImageMode.Default);
        Assert.Equal(modes, string.Join(' ', card.SelectableImageModes));
        var view = _stage.Show<CardView>("<Use Template='UI/CardView'/>");
        view.UpdateView(card);
        Assert.Equal(ultimate, $"{Text("UltimateSkill/NameText")} {Text("UltimateSkill/Type")}");
        Assert.Equal(("1,234", false), (Text("Hp/Text"), view.Transform.Find("AutoSkill2")!.Object.IsOn));
        Assert.Equal([frame], view.Transform.Find("Frames")!.Children.Where(c => c.Object.IsOn).Select(c => c.Object.Name));
        // The switch between forms appears only if there is a choice. A space in the expected text
        // means more than one form.
        Assert.Equal(modes.Contains(' '), view.Transform.Find("CardImageModeView")!.Object.IsOn);

        string Text(string path) => view.Transform.Find(path)!.GetComponent<RichLabel>()!.Text;
    }

    [Fact]
    public void The_forms_take_turns()
    {
        var view = _stage.Show<CardView>("<Use Template='UI/CardView'/>");
        // Made from the master row without an owned card, so all three forms are open whatever has
        // been learned.
        var card = new CardViewModel(CardMaster.Get(101), OpenPanelType.Tyrant);
        Assert.Equal(CardImageMode.Tyrant, card.ImageMode);
        // The view only tells which form is wanted. The model has to be changed and shown again
        // here, or each tap would start from the same form.
        view.OnChangeImageMode.Subscribe(mode =>
        {
            card.ChangeImageMode(mode);
            view.UpdateView(card);
        });
        view.UpdateView(card);
        List<CardImageMode> seen = [];
        // Starting from Tyrant, the first tap wraps round to Default, and the third is back at the
        // start.
        for (var i = 0; i < 3; i++)
        {
            Stage.Tap(view.GetComponentsBelow<CardImageModeView>().Single());
            seen.Add(card.ImageMode);
        }
        Assert.Equal([CardImageMode.Default, CardImageMode.Sacred, CardImageMode.Tyrant], seen);
    }
}

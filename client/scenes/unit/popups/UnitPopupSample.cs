/*
 * Builds sample data and passes it to the one popup that _kind names. The data is prepared before
 * the choice, whatever the kind, so unit 1 and at least one tension gift have to be there even for
 * popups that use neither.
 */
using Kelm.DataModel;
using Kelm.Popup.SelectGambit.View;
using Kelm.Popup.TensionItemConsume;
using Kelm.Popup.UnitEditChangeCard;
using Kelm.Popup.UnitEditGambit;
using Kelm.Popup.UnitEditRecommend;
using Kelm.Popup.UnitEditShieldPopup;
using Kelm.Popup.UnitEditTensionUpItemSelectPopup;
using Kelm.Popup.UnitInfo;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.UnitEditPopup;

/// <summary>Opens a popup of the unit editor with something to show, to look at it.</summary>
public sealed class UnitPopupSample : Component
{
    /// <summary>
    /// The ids from which the cards are generated. ChangeCard takes the first and the third card,
    /// so there must be at least three.
    /// </summary>
    static readonly uint[] s_troupe = [101, 301, 401, 601];
    readonly Kind _kind;

    /// <summary>
    /// Info has no branch of its own in ShowAsync and falls to the default one. A new kind without
    /// a branch would open the same popup.
    /// </summary>
    enum Kind { Info, Recommend, ChangeCard, TensionItemConsume, TensionItemSelect, Shield, Gambit, SelectGambit }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync()
    {
        UserCardDataModel[] cards = [.. s_troupe.Select(static id => new UserCardDataModel(UserCard.Generate(id, OpenPanelType.All)))];
        // Made from the cards, so the tabs of the info popup all speak of the same Kings.
        UserKing[] kings = [.. cards.Select(static card => UserKing.Generate(card.King.Id, 1, 1, 0))];
        var unit = UnitEditUseCaseFactory.Create().Get(1)!;
        // First throws when the table has no such item, and then no popup opens at all.
        var gift = ItemMaster.Table.All.First(static item => item.ItemType == ItemType.TensionUp);
        // Only the branch that matches runs, so a single popup opens. Gambit gets three view
        // models with a card and a fourth with null, which shows an empty place too.
        return _kind switch
        {
            Kind.Recommend => UnitEditRecommendPopup.ShowAsync(new(unit, static proposal => CommonPopup.ShowNoticeAsync(
                string.Join("\n", proposal.FrameList.Select(static frame => frame.MainCard?.Master?.CardAndKingName))).Forget(),
                new(MainQuestStageMaster.Table.All.First(static stage => stage.StarCondition is { Id: > 0 }), null, true, true))),
            Kind.ChangeCard => UnitEditChangeCardPopup.ShowAsync(new(cards[0], cards[2])),
            Kind.TensionItemConsume => TensionItemConsumePopup.ShowAsync(new(gift)),
            Kind.TensionItemSelect => UnitEditTensionUpItemSelectPopup.ShowAsync(new(unit, null, EventType.None)),
            Kind.Shield => UnitEditShieldPopup.ShowAsync(new(unit.Shield, [])),
            Kind.Gambit => UnitEditGambitPopup.ShowAsync([.. cards.Take(3).Append(null).Select(static card => new UnitEditGambitPopupViewModel(card))]),
            Kind.SelectGambit => SelectGambitPopup.ShowAsync(new(BattleFilterTargetTeam.OpponentTeam)),
            _ => UnitInfoPopup.ShowAsync(new() { SkillModel = new(cards), UnionSkillModel = new(kings), QuirkyModel = new(kings) }),
        };
    }
}

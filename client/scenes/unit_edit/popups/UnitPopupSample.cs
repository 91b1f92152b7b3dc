/*
 * Opens one of two unit editor popups as soon as the component starts: _kind picks the
 * recommendation popup for unit 1 and a main quest stage, or else the info popup with cards and
 * kings made from four fixed ids.
 */
using Kelm.DataModel;
using Kelm.Popup.UnitEditRecommend;
using Kelm.Popup.UnitInfo;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.UnitEditPopup;

/// <summary>Opens a popup of the unit editor with something to show, to look at it.</summary>
public sealed class UnitPopupSample : Component
{
    static readonly uint[] s_troupe = [101, 301, 401, 601];
    readonly Kind _kind;

    enum Kind { Info, Recommend }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync()
    {
        UserCardDataModel[] cards = [.. s_troupe.Select(static id => new UserCardDataModel(UserCard.Generate(id, OpenPanelType.All)))];
        UserKing[] kings = [.. cards.Select(static card => UserKing.Generate(card.King.Id, 1, 1, 0))];
        // Takes the first stage whose star condition has an id above 0, and throws if there is
        // none. This runs before _kind is looked at, so it would stop the info popup too.
        var stage = MainQuestStageMaster.Table.All.First(static stage => stage.StarCondition is { Id: > 0 });
        var unit = UnitEditUseCaseFactory.Create().Get(1)!;
        return _kind switch
        {
            Kind.Recommend => UnitEditRecommendPopup.ShowAsync(new(unit, static proposal => CommonPopup.ShowNoticeAsync(
                string.Join("\n", proposal.FrameList.Select(static frame => $"{frame.MainCard?.Master?.CardName}{frame.King?.KingMaster.CharacterName}"))).Forget(),
                new(stage, null, true, true))),
            _ => UnitInfoPopup.ShowAsync(new() { SkillModel = new(cards), UnionSkillModel = new(kings), QuirkyModel = new(kings) }),
        };
    }
}

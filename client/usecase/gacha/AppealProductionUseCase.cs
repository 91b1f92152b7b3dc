/*
 * Picks the card shows that are due at home and on an event's screen. Both ways read the appeal
 * rows of a gacha group or an event, skip what the save data lists as played, and wrap the rest in
 * a model. The model carries a callback that notes the show as played, so the screen must call
 * OnPlayed or the show is offered again.
 */
using Kelm.Repository;
using Kelm.UseCase.Quest;

namespace Kelm.UseCase.AppealProduction;

/// <summary>Which cards are to be shown off to the player.</summary>
public interface IAppealProductionUseCase
{
    /// <summary>One for each group of open gachas.</summary>
    AppealProductionModel[] GetListForMyPage();

    /// <summary>One, or none at all.</summary>
    AppealProductionModel[]? GetListForEvent(EventMaster? eventMaster);
}

public static class AppealProductionUseCaseFactory
{
    public static IAppealProductionUseCase Create() => new AppealProductionInteractor();
}

sealed class AppealProductionInteractor : UseCaseBase, IAppealProductionUseCase
{
    const uint ViewTypeWithMovie = 1;

    [Repository] readonly IGachaRepository _gachaRepository = null!;

    /// <summary>
    /// Before the prologue is finished there are none. Gachas of one group are merged first: three
    /// open gachas in two groups give at most two models. Create answers null for a group without a
    /// show, and OfType drops it.
    /// </summary>
    public AppealProductionModel[] GetListForMyPage() => !QuestStageDataUseCaseFactory.Create().IsFinishedPrologue() ? [] :
    [
        .. _gachaRepository.GetAll().Select(static id => GachaMaster.Get(id).Group).DistinctBy(static group => group.GachaGroupId)
            .Select(Create).OfType<AppealProductionModel>(),
    ];

    public AppealProductionModel[]? GetListForEvent(EventMaster? eventMaster) => Create(eventMaster) is { } production ? [production] : null;

    static AppealProductionModel? Create(GachaGroupMaster group)
    {
        var played = GachaAppealSaveData.Instance;
        var appeals = GachaAppealMaster.Table.FindByGroupId(group.GachaGroupId);
        // The check for no rows has to come before appeals.First below.
        if (played.PlayedGroupIds.Contains(group.GachaGroupId) || appeals.Count == 0) return null;
        var cards = appeals.Select(static x => (x.CardMaster, x.ActionIndex, x.ViewType == ViewTypeWithMovie));
        // The first row decides the opening type for the whole group.
        return new((AppealProductionOpeningType)appeals.First.OpeningType, cards, group.AppealAction, () =>
        {
            played.PlayedGroupIds.Add(group.GachaGroupId);
            played.Save();
        });
    }

    static AppealProductionModel? Create(EventMaster? eventMaster)
    {
        // A missing event, or one outside its play term, has no show.
        if (eventMaster == null || !eventMaster.IsPlayTerm()) return null;
        var played = EventRewardAppealSaveData.Instance;
        var appeals = EventRewardAppealMaster.Table.FindByEventId(eventMaster.Id);
        if (played.PlayedEventIds.Contains(eventMaster.Id) || appeals.Count == 0) return null;
        var cards = appeals.Select(static x => (x.CardMaster, x.ActionIndex, x.ViewType == ViewTypeWithMovie));
        return new((AppealProductionOpeningType)appeals.First.OpeningType, cards, actionOnEnd: "", () =>
        {
            played.PlayedEventIds.Add(eventMaster.Id);
            played.Save();
        });
    }
}

using Kelm.UseCase.Badge;
using Kelm.UseCase.Quest;

namespace Kelm.UseCase.Event;

public interface IEventBannerBadgeUseCase
{
    /// <summary>Marks the banners when the event is over and its last story still waits to be read. All events share one mark.</summary>
    void UpdateEventBannerBadge(EventMaster eventMaster);
}

public static class EventBannerBadgeUseCaseFactory
{
    public static IEventBannerBadgeUseCase Create() => new EventBannerBadgeInteractor();
}

sealed class EventBannerBadgeInteractor : UseCaseBase, IEventBannerBadgeUseCase
{
    public void UpdateEventBannerBadge(EventMaster eventMaster)
    {
        var ending = QuestStageDataUseCaseFactory.Create().GetListByEventId(eventMaster.Id)
            .FirstOrDefault(stage => stage.QuestStageId.Id == eventMaster.EndEventQuestStageId);
        BadgeUseCaseFactory.Create().BadgeModel.InternalUpdateEnableEventBannerBadge(
            ending is { IsOpen: true, IsClear: false } && eventMaster.IsFinishedPlayTerm());
    }
}

using Kelm.Core.Sound;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Scene.GachaAppeal;
using Kelm.Scene.MyPage;
using Kelm.Sound;
using Kelm.UIParts.Popup;
using Kelm.UseCase.AppealProduction;

namespace Kelm.Scene.Event;

/// <summary>The screen of an event. Who comes too late, or too early, is brought home.</summary>
public abstract class EventPresenterBase<T, TM> : OutGameScenePresenterBase<T, TM>
    where T : EventPresenterBase<T, TM>
    where TM : EventPresenterLoadModelBase, new()
{
    public static new Task LoadAsync(TM? model)
    {
        ArgumentNullException.ThrowIfNull(model);
        return EventMaster.GetOrDefault(model.EventId)?.IsValidTerm(withEnded: false) == true ? PresenterLoader.LoadAsync<T>(model) : RefuseAsync();
    }

    /// <summary>The cards that the event brings, if the player hasn't seen them yet.</summary>
    protected static async Task ShowAppealsAsync(EventMaster ofEvent)
    {
        if (AppealProductionUseCaseFactory.Create().GetListForEvent(ofEvent) is { Length: > 0 } appeals) await GachaAppealPresenter.ShowListAsync(appeals);
    }

    static async Task RefuseAsync()
    {
        await CommonPopup.ShowNoticeAsync(EventCommonStrings.EventAlreadyEnded);
        await MyPagePresenter.LoadAsync();
    }
}

/// <summary>Which event to open. It sounds as its row says.</summary>
public abstract class EventPresenterLoadModelBase(uint eventId) : IPresenterLoadModelWithBGM
{
    public uint EventId { get; set; } = eventId;

    public virtual string? GetBgmResourceName() => EventMaster.Get(EventId)?.BgmName is { Length: > 0 } name ? name : BgmNames.Default;
}

[MasterStringHolder]
public static class EventCommonStrings
{
    public static readonly MasterString EventAlreadyEnded = "このイベントは終了しました";
}

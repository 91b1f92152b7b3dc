using Kelm.Network;
using Kelm.Presentation;
using Kelm.Scene.MyPage;
using Kelm.UseCase.Boot;
using Kelm.UseCase.Login;
using MockServer.Local;
using MockServer.Logic;
using Vintrel.Input;

namespace Tests;

/// <summary>The whole game with its real content after the login of a new player.</summary>
sealed class HomeStage : StartedGame
{
    /// <param name="isNew">He owns what the game gives to somebody new; otherwise all that there is.</param>
    public HomeStage(bool isNew = false)
    {
        if (isNew) NewPlayer.Make = NewPlayer.MakeOurs;
        Request.Core.ExtraConnection = Device.Server;
        ApplicationBootUseCaseFactory.Create().BootAsync().RunToEnd().Wait();
        PresenterLoader.GetOrAddModuleAsync<GlobalModulesPresenter>().RunToEnd().Wait();
        UserAccountUseCaseFactory.Create().CreateAsync().RunToEnd().Wait();
        UserLoginUseCaseFactory.Create().LoginAsync().RunToEnd().Wait();
    }

    /// <summary>Comes home with today's bonus in the box, and the invitation and the first evening's stories read.</summary>
    public static void GoHome()
    {
        foreach (var bonus in LoginBonuses.Waiting.ToArray()) bonus.Receive();
        var invitations = FriendInvitationCampaignMaster.Table.All.Select(static campaign => campaign.CampaignId);
        FriendInvitationSaveData.Instance.NoticeShowedCampaignIds.UnionWith(invitations);
        foreach (var story in MockLogicUserStatus.Row.ForcePlayScenarioIds) MockLogicUserStatus.RemoveForcePlayScenario(story);
        MyPagePresenter.LoadAsync().RunToEnd().Wait();
    }

    public static T Find<T>() where T : Component =>
        Scenes.All.SelectMany(static scene => scene.Roots).Select(static root => root.GetComponentBelow<T>(inactiveToo: true))
            .First(static found => found != null)!;

    /// <summary>Files are read beside the frames, which takes real time.</summary>
    public static void Until(Func<bool> condition) => Wait.Until(condition).RunToEnd().Wait();

    public override void Dispose()
    {
        Until(static () => !InputBlockController.IsBlocking);
        base.Dispose();
    }
}

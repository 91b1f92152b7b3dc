using Kelm.Presentation;

namespace Kelm.Scene.MyPage;

/// <summary>Modules that open again when the player comes back to the home screen from a place they led to.</summary>
public enum MyPageBackableModule
{
    Mission = 0,
    MissionPass = 1,
    PanelMission = 2,
    FriendInvitationCampaign = 3,
}

public sealed class MyPageSceneLoadModel : IPresenterLoadModelStackable
{
    /// <summary>The one that is open at this moment.</summary>
    public MyPageBackableModule? CurrentBackableModule { get; set; }
}

using Api.User.Login;
using Kelm.Core.Reboot;
using Kelm.UseCase.ApiConnection.MyPage;
using Kelm.UseCase.AppealProduction;
using Kelm.UseCase.Login;
using Kelm.UseCase.PlayGuide;

namespace Kelm.Scene.MyPage;

/// <summary>What waits for the player before the home screen is his.</summary>
public sealed class MyPageOpenFinishedTaskModel
{
    MyPageOpenFinishedTaskModel(Api.Mypage.Response response, Model.LoginBonus.LoginBonus[]? loginBonusList)
    {
        InformationList = response.InformationList ?? [];
        LoginBonusList = loginBonusList;
        AppealProductionList = AppealProductionUseCaseFactory.Create().GetListForMyPage();
        FullScreenAppealList = FullScreenAppealUseCaseFactory.Create().GetList();
    }

    public Api.Mypage.Information[] InformationList { get; }

    /// <summary>None when there was no bonus today.</summary>
    public Model.LoginBonus.LoginBonus[]? LoginBonusList { get; }

    public AppealProductionModel[] AppealProductionList { get; }
    public FullScreenAppeal[] FullScreenAppealList { get; }

    /// <summary>None while a play guide leads the player: it must not be interrupted.</summary>
    public static async Task<MyPageOpenFinishedTaskModel?> CreateAsync(IMyPageConnectionUseCase useCase, Api.Mypage.Response response)
    {
        if (PlayGuideUseCaseFactory.Create().IsPlaying) return null;
        var hasBonus = response.CommonResponse.CommonGameStatus?.IsExistsLoginBonus == true;
        try { return new(response, hasBonus ? await useCase.GetLoginBonusAsync() : null); }
        catch (OperationCanceledException) when (!RebootApplicationHandler.IsRebooting) { return new(response, null); } // it comes at the next visit
    }
}

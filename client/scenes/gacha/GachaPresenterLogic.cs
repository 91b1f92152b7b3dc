using Api.Gacha.Top;
using Kelm.Core.Utils;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UseCase.Tutorial;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.Gacha.Model;

/// <summary>Knows what can be drawn now.</summary>
public sealed class GachaPresenterLogic
{
    readonly DateTime _createUserAt = TimeUtility.FromUnixTimeToLocalTime(UserDataUseCaseFactory.Create().Get().CreateUserAt);

    GachaPresenterLogic(Response response, uint selectedGachaGroupId) => GachaSceneViewModel = new([.. ToGachaDataModels(response)], selectedGachaGroupId);

    public ReactiveUserStatusModel UserStatus { get; } = UserStatusUseCaseFactory.Create().Get();
    public GachaSceneViewModel GachaSceneViewModel { get; }

    public static async Task<GachaPresenterLogic> CreateAsync(uint selectedGachaGroupId) => new(await new Request().ConnectAsync(), selectedGachaGroupId);

    /// <summary>
    /// Asks anew. Without an answer, or when there is nothing left, what is on the screen stays: the player has just drawn, or has been told
    /// why he can't.
    /// </summary>
    public async Task ReloadAsync()
    {
        var response = await new Request { ErrorHandler = static _ => Task.FromResult(true) }.ConnectAsync();
        GachaDataModel[] gachas = response == null ? [] : [.. ToGachaDataModels(response)];
        if (gachas.Length > 0) GachaSceneViewModel.UpdateList(gachas);
        else GachaSceneViewModel.Selected.Resend();
    }

    /// <summary>
    /// After a draw: a gacha that is used up may go; of the others only the numbers change. "Once more" may draw one of an older list, whose
    /// numbers nobody looks at any more.
    /// </summary>
    public async Task OnGachaResultAsync(GachaDataModel gachaModel)
    {
        if (gachaModel.IsEmpty || !GachaSceneViewModel.Selected.Value.GetVisibleButtonDataList().Contains(gachaModel)) await ReloadAsync();
        else GachaSceneViewModel.Selected.Resend();
    }

    public IEnumerable<GachaDataModel> ToGachaDataModels(Response response)
    {
        GachaGroupDataModel[] groups =
        [
            .. (response.GachaGroupList ?? [])
                .Where(static group => IsKnown(GachaGroupMaster.GetOrDefault(group.GachaGroupId), group.GachaGroupId))
                .Select(static group => new GachaGroupDataModel(group)),
        ];
        var isTutorial = !TutorialProgressUseCaseFactory.Create().IsFinished();
        return response.GachaTopList
            .Where(static info => info != null && IsKnown(GachaMaster.GetOrDefault(info.GachaId)?.Group, info.GachaId))
            .Select(info => CreateGachaDataModel(info, groups))
            .Where(gacha => gacha.IsTutorialGacha == isTutorial && (isTutorial || IsListed(gacha)));
    }

    public GachaDataModel CreateGachaDataModel(GachaTopInformation info, GachaGroupDataModel[] groups)
    {
        var master = GachaMaster.Get(info.GachaId);
        return new(info, master, Array.Find(groups, group => group.GachaGroupId == master.__GachaGroupId__), _createUserAt);
    }

    /// <summary>What comes back tomorrow stays in sight when it is used up.</summary>
    static bool IsListed(GachaDataModel gacha) => gacha.IsShow && (gacha.Master.ResetType != ResetType.None || !gacha.IsEmpty);

    static bool IsKnown(GachaGroupMaster? group, uint id)
    {
        if (group == null) Debug.LogError($"マスターにないガチャです。{id}");
        return group != null;
    }
}

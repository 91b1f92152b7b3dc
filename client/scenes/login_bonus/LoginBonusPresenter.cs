using Kelm.Presentation;

namespace Kelm.Scene.LoginBonus;

[MasterStringHolder]
public static class LoginBonusStrings
{
    /// <summary>When a bonus begins and ends.</summary>
    public static readonly MasterString Term = "{0:MM/dd HH:mm}";
}

/// <summary>The first thing that the player sees each day: what he gets for coming.</summary>
public sealed class LoginBonusPresenter : FadeInOutModuleBase
{
    readonly LoginBonusSceneView _view = null!;

    /// <summary>None when the game is left meanwhile.</summary>
    public static Task<LoginBonusPresenter?> LoadModuleAsync(Model.LoginBonus.LoginBonus[] loginBonuses) =>
        PresenterLoader.GetOrAddModuleAsync<LoginBonusPresenter>(initializer: module => module.InitializeAsync(loginBonuses));

    public Task InitializeAsync(Model.LoginBonus.LoginBonus[] loginBonuses) => _view.InitializeAsync(loginBonuses);

    /// <summary>Ends when the last page was tapped away. Closing is up to whoever has opened it.</summary>
    public Task PlayAsync() => _view.ShowAsync(DestroyToken);
}

/// <summary>Three days, with カガリ on the second.</summary>
public sealed class LoginBonusDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        var module = await LoginBonusPresenter.LoadModuleAsync(
        [
            new()
            {
                Title = "ログインボーナス", CurrentDay = 2, ViewType = LoginBonusViewType.Event, ResourceName = "LoginBonus/first-night",
                LoginBonusDayInfos = [Day(1), Day(2, "カガリ"), Day(3)],
            },
        ]);
        if (module != null) PlayAsync(module).Forget(); // until the last tap

        static async Task PlayAsync(LoginBonusPresenter module)
        {
            await module.PlayAsync();
            await module.CloseAsync(showAnimation: true);
            await PresenterLoader.UnloadModuleSceneAsync(module);
        }

        static LoginBonusDayInfo Day(uint day, string? character = null) => new()
        {
            Day = day,
            RewardData = new() { RewardType = RewardType.FreeDia, RewardNum = day * 100 },
            ResourceName = $"LoginBonus/day-{day}",
            AdvCharacter = character == null ? null : new() { CharacterName = character },
        };
    }
}

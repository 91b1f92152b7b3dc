using Kelm.UIParts.ExchangeTradeInfo;

namespace Kelm.Presentation;

/// <summary>The footer's buttons, in the numbers that the balloon table uses.</summary>
public enum SelectedFooterType
{
    None = 0,
    Quest = 1,
    Party = 2,
    King = 3,
    Card = 4,
    Gacha = 5,
    Artifact = 6,
}

/// <summary>Which blocks of the player's status a screen shows.</summary>
public readonly record struct PlayerStatusViewSettings
{
    /// <summary>The block with the stamina.</summary>
    public bool HasPlayerStatus { get; init; }
    public bool HasPaymentCurrency { get; init; }
    public bool HasMoney { get; init; }

    public bool AllFalse => this == default;
}

/// <summary>What a screen wants of header, footer and menu.</summary>
public sealed class GlobalUISettingModel
{
    bool _isSceneNameActive;
    string? _sceneName;
    Func<Task<bool>>? _confirmChangeSceneFunc;

    public GlobalUISettingModel() { }

    public GlobalUISettingModel(IPresenter presenter) => TipsKeyName = PresenterLoader.GetSceneName(presenter);

    public bool HasBackButton { get; private set; }

    /// <summary>Whose tips the header offers: those of the presenter's scene, unless another key is set.</summary>
    public string? TipsKeyName { get; set; }

    /// <summary>Tips that were never read open by themselves.</summary>
    public bool EnableForceTips { get; set; } = true;
    public bool HasHomeButton { get; private set; }
    public bool HasGlobalMenuButton { get; private set; }
    public PlayerStatusViewSettings? PlayerStatusViewSettings { get; private set; }
    public bool HasFooterMenu { get; private set; }
    public bool HasBatteryView { get; private set; }
    public SelectedFooterType SelectedFooterType { get; private set; }
    public ExchangeTradeViewModel? ExchangeTradeViewModel { get; private set; }

    public string? SceneName => _isSceneNameActive ? _sceneName : null;
    public bool HasSceneName => !string.IsNullOrEmpty(SceneName);

    /// <summary>A screen that asks for no more than the menu has a header of its own, or none.</summary>
    public bool HasHeader => HasBackButton || HasSceneName || HasHomeButton || HasBatteryView || PlayerStatusViewSettings is { AllFalse: false };

    public bool HasExchangeTradeViewModel => ExchangeTradeViewModel != null;

    public void EnableBackButton() => HasBackButton = true;

    public void EnableSceneName(string sceneName) => (_sceneName, _isSceneNameActive) = (sceneName, true);

    public void SetSceneNameActive(bool value) => _isSceneNameActive = value;

    /// <param name="confirmSceneChangeFunc">Asked before the menu opens or the home button leaves the screen.</param>
    public void EnableGlobalMenu(bool withHome, Func<Task<bool>>? confirmSceneChangeFunc = null)
    {
        _confirmChangeSceneFunc = confirmSceneChangeFunc;
        HasHomeButton = withHome;
        HasGlobalMenuButton = true;
    }

    /// <summary>Without settings stamina and currency are shown.</summary>
    public void EnablePlayerStatus(PlayerStatusViewSettings? settings = null) =>
        PlayerStatusViewSettings = settings ?? new() { HasPlayerStatus = true, HasPaymentCurrency = true };

    public void EnableFooterMenu() => HasFooterMenu = true;

    /// <summary>The battery stays hidden for now, on the screens that ask for it too.</summary>
    public void EnableBatteryView() => HasBatteryView = false;

    public void EnableSelectedFooterView(SelectedFooterType type) => SelectedFooterType = type;

    /// <summary>None hides what the header had of it.</summary>
    public void EnableExchangeTradeInfo(ExchangeTradeViewModel? viewModel) => ExchangeTradeViewModel = viewModel;

    public Task<bool> ConfirmChangeSceneAsync() => _confirmChangeSceneFunc?.Invoke() ?? Task.FromResult(true);
}

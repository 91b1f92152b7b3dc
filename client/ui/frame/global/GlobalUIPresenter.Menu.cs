/*
 * Opens and closes the menu over the current screen and links the home and footer buttons to their
 * scenes. OpenMenu writes straight to the header and footer views and leaves the scopes and _model
 * untouched. Closing therefore only has to apply the newest scope again: UpdateActiveScope does
 * this and ends in CloseMenu. For the same reason the menu also closes when a scope is created or
 * removed beneath it.
 */
using Kelm.Sound;

namespace Kelm.Presentation;

public sealed partial class GlobalUIPresenter
{
    readonly GlobalMenuView _menu = null!;
    readonly SceneObject _menuBackground = null!;

    /// <summary>What the menu takes the place of.</summary>
    readonly SceneObject _underMenu = null!;

    readonly Image _menuButtonImage = null!;
    readonly RichLabel _menuButtonText = null!;
    readonly Sprite _openMenuSprite = null!;
    readonly Sprite _closeMenuSprite = null!;
    /// <summary>
    /// Lives as long as the menu is open. It is cleared and not disposed, so that the next opening
    /// can fill it again.
    /// </summary>
    readonly CompositeDisposable _menuViewDisposable = [];

    public bool IsMenuOpen { get; private set; }

    /// <summary>The menu's banners are those of the last visit to the home screen.</summary>
    public void InitializeBanner() => _menu.InitializeBanner();

    /// <summary>
    /// Closing asks nobody. Opening first asks the settings in force, and a refusal leaves
    /// everything as it was, without a sound.
    /// </summary>
    async Task ToggleMenuAsync()
    {
        if (IsMenuOpen)
        {
            SE.CloseWindow.Play();
            UpdateActiveScope();
        }
        else if (await _scopes[^1].Setting.ConfirmChangeSceneAsync())
        {
            SE.OpenWindow.Play();
            OpenMenu();
        }
    }

    async Task GoHomeAsync()
    {
        if (await _scopes[^1].Setting.ConfirmChangeSceneAsync()) await InnerLinkDefinesToSceneFallback.OpenAsync("MyPage");
    }

    /// <summary>
    /// The scene names do not follow the buttons' names: King leads to CharaList, Card to
    /// SelectCharacterTop.
    /// </summary>
    void ConnectFooter()
    {
        Connect(_footer.OnQuest, "QuestSelect");
        Connect(_footer.OnParty, "UnitEditTop");
        Connect(_footer.OnArtifact, "SelectEquipmentTop");
        Connect(_footer.OnKing, "CharaList");
        Connect(_footer.OnCard, "SelectCharacterTop");
        Connect(_footer.OnGacha, "Gacha");

        static void Connect(Observable<Unit> click, string sceneName) => click.Subscribe(_ => InnerLinkDefinesToSceneFallback.OpenAsync(sceneName));
    }

    void OpenMenu()
    {
        _menuViewDisposable.Clear();
        _menuViewDisposable.Add(ManagedCanvasManager.CreateHideScope(_canvasHolder.CanvasSortOrder.Value));
        _bar.IsOn = true;
        // _model holds the settings applied last, so the home button stays as the screen wanted
        // it.
        _homeButton.Object.IsOn = _model.HasHomeButton;
        _menuButton.Object.IsOn = true;
        _playerStatus.UpdateView(new() { HasPlayerStatus = true, HasPaymentCurrency = true });
        ShowFooter(true);
        ShowMenu(true);
        OpenScreens.OnMenuOpened();
        _menu.PlayOpening();
        _exchangeTrade.Object.IsOn = false;
    }

    /// <summary>
    /// Runs after every change of scope, so it must also bear being called with no menu open.
    /// </summary>
    void CloseMenu()
    {
        _menuViewDisposable.Clear();
        ShowMenu(false);
    }

    void ShowMenu(bool isOpen)
    {
        IsMenuOpen = isOpen;
        _menu.Object.IsOn = isOpen;
        _menuBackground.IsOn = isOpen;
        _underMenu.IsOn = !isOpen;
        _menuButtonImage.Sprite = isOpen ? _closeMenuSprite : _openMenuSprite;
        _menuButtonText.Object.IsOn = !isOpen;
    }
}

/*
 * Binds the stamina and night tab strips to the notification model, and lets the default button
 * return both to their first tab.
 */
using Kelm.UIParts.Button;
using Kelm.UseCase.GameOption;

namespace Kelm.UIParts.Option;

/// <summary>Which notices the device may give while the game is closed.</summary>
public sealed class GameOptionNotificationSettingView : Component
{
    readonly TabButtonListView _staminaTabButton = null!;
    readonly TabButtonListView _nightTabButton = null!;
    readonly ButtonView _defaultButton = null!;

    public Task InitializeAsync(ReactiveNotificationSettingModel model)
    {
        // Both strips are used without a null check here, so the scene must supply them.
        _staminaTabButton.SynchronizeTab(model.IsStamina);
        _nightTabButton.SynchronizeTab(model.IsNight);
        _defaultButton.OnClick().Subscribe(_ =>
        {
            _staminaTabButton.TabIndex.Set(0);
            _nightTabButton.TabIndex.Set(0);
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }
}

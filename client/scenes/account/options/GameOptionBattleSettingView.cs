/*
 * Binds each tab strip that exists to its own value in the battle settings model through
 * SynchronizeTab, and lets one button put them back to their first tab.
 */
using Kelm.UIParts.Button;
using Kelm.UseCase.GameOption;

namespace Kelm.UIParts.Option;

/// <summary>What battles show. Any of the switches may be missing.</summary>
public sealed class GameOptionBattleSettingView : Component
{
    readonly ButtonView _defaultButton = null!;
    readonly TabButtonListView? _skillCutinTabButton, _frameRateTabButton, _musicTitleTabButton, _lyricsTabButton;

    public Task InitializeAsync(ReactiveBattleSettingsModel model)
    {
        _skillCutinTabButton.OrNull()?.SynchronizeTab(model.IsSkillCutin);
        _frameRateTabButton.OrNull()?.SynchronizeTab(model.IsSixtyFps);
        _musicTitleTabButton.OrNull()?.SynchronizeTab(model.IsDisplaySongTitle);
        _lyricsTabButton.OrNull()?.SynchronizeTab(model.IsDisplayLyrics);
        _defaultButton.OnClick().Subscribe(_ =>
        {
            // Index 0 is the default of all four switches, so the order of tabs in the scene
            // matters; missing ones are skipped.
            foreach (var tabs in new[] { _skillCutinTabButton, _frameRateTabButton, _musicTitleTabButton, _lyricsTabButton }) tabs.OrNull()?.TabIndex.Set(0);
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }
}

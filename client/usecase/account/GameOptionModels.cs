/*
 * Holds the options in force as observable values, one singleton model for each group. The models
 * don't load or save by themselves: GameOptionInteractor copies the values in from the save data
 * and back. A new value therefore needs a line in both its Revert and its Apply, or it is not
 * loaded or not saved.
 */
using Kelm.UseCase.Utility;

namespace Kelm.UseCase.GameOption;

// The options as they are in force. Whoever changes one is heard and seen at once; only confirming saves it.

public sealed class ReactiveSoundSettingsModel : ReactiveDataModelBase<ReactiveSoundSettingsModel>
{
    public ReactiveValue<float> BgmVolume { get; } = new();
    public ReactiveValue<float> SeVolume { get; } = new();
    public ReactiveValue<float> VoiceVolume { get; } = new();
    /// <summary>
    /// Kept apart from the volume, so that muting leaves the chosen volume as it is.
    /// </summary>
    public ReactiveValue<bool> BgmMute { get; } = new();
    public ReactiveValue<bool> SeMute { get; } = new();
    public ReactiveValue<bool> VoiceMute { get; } = new();
}

public sealed class ReactiveDisplaySettingsModel : ReactiveDataModelBase<ReactiveDisplaySettingsModel>
{
    public ReactiveValue<uint> ResolutionQuality { get; } = new();
}

public sealed class ReactiveADVSettingsModel : ReactiveDataModelBase<ReactiveADVSettingsModel>
{
    public ReactiveValue<float> TextSpeed { get; } = new();
}

public sealed class ReactiveBattleSettingsModel : ReactiveDataModelBase<ReactiveBattleSettingsModel>
{
    public ReactiveValue<bool> IsSkillCutin { get; } = new();
    public ReactiveValue<bool> IsSixtyFps { get; } = new();
    public ReactiveValue<bool> IsDisplaySongTitle { get; } = new();
    public ReactiveValue<bool> IsDisplayLyrics { get; } = new();
}

public sealed class ReactiveNotificationSettingModel : ReactiveDataModelBase<ReactiveNotificationSettingModel>
{
    public ReactiveValue<bool> IsStamina { get; } = new();
    public ReactiveValue<bool> IsNight { get; } = new();
}

/*
 * Moves the player's options between the save data and the shared reactive models. Callers change
 * the models directly; Apply then writes the models to the save data, and Revert overwrites them
 * from it. Each Create makes its own interactor, but all of them work on the same models, so a
 * change made through one is seen through the others.
 */
namespace Kelm.UseCase.GameOption;

/// <summary>The player's options. What was changed and neither saved nor taken back counts until the game returns to the title.</summary>
public interface IGameOptionUseCase
{
    ReactiveSoundSettingsModel SoundSettings { get; }
    ReactiveDisplaySettingsModel DisplaySettings { get; }
    ReactiveADVSettingsModel ADVSettings { get; }
    ReactiveBattleSettingsModel BattleSettings { get; }
    ReactiveNotificationSettingModel NotificationSettings { get; }

    /// <summary>Back to what is saved.</summary>
    void Revert();

    /// <summary>Saves all options as they are.</summary>
    void Apply();
}

public static class GameOptionUseCaseFactory
{
    public static IGameOptionUseCase Create() => new GameOptionInteractor();
}

sealed class GameOptionInteractor : UseCaseBase, IGameOptionUseCase
{
    /// <summary>
    /// The sound model that was last filled. It is static because the interactors share the models,
    /// and it stands for all five, which are filled together.
    /// </summary>
    static ReactiveSoundSettingsModel? s_filled;

    readonly GameOptionSaveData _saveData = GameOptionSaveData.Instance;

    /// <summary>Fills the models when they are new.</summary>
    public GameOptionInteractor()
    {
        // Without this check each Create would call Revert and undo changes not yet saved. After a
        // return to the title Instance gives a new model, the references differ and the models are
        // filled once more.
        if (s_filled == SoundSettings) return;
        s_filled = SoundSettings;
        Revert();
    }

    /// <summary>
    /// Asked for anew on each use, so an interactor that outlives a return to the title doesn't
    /// hold on to the old model.
    /// </summary>
    public ReactiveSoundSettingsModel SoundSettings => ReactiveSoundSettingsModel.Instance;
    public ReactiveDisplaySettingsModel DisplaySettings => ReactiveDisplaySettingsModel.Instance;
    public ReactiveADVSettingsModel ADVSettings => ReactiveADVSettingsModel.Instance;
    public ReactiveBattleSettingsModel BattleSettings => ReactiveBattleSettingsModel.Instance;
    public ReactiveNotificationSettingModel NotificationSettings => ReactiveNotificationSettingModel.Instance;

    public void Revert()
    {
        SoundSettings.BgmVolume.Set(_saveData.Sound.BgmVolume);
        SoundSettings.SeVolume.Set(_saveData.Sound.SeVolume);
        SoundSettings.VoiceVolume.Set(_saveData.Sound.VoiceVolume);
        SoundSettings.BgmMute.Set(_saveData.Sound.BgmMute);
        SoundSettings.SeMute.Set(_saveData.Sound.SeMute);
        SoundSettings.VoiceMute.Set(_saveData.Sound.VoiceMute);
        DisplaySettings.ResolutionQuality.Set(_saveData.Display.ResolutionQuality);
        ADVSettings.TextSpeed.Set(_saveData.ADV.TextSpeed);
        BattleSettings.IsSkillCutin.Set(_saveData.Battle.IsSkillCutin);
        BattleSettings.IsSixtyFps.Set(_saveData.Battle.IsSixtyFps);
        BattleSettings.IsDisplaySongTitle.Set(_saveData.Battle.IsDisplaySongTitle);
        BattleSettings.IsDisplayLyrics.Set(_saveData.Battle.IsDisplayLyrics);
        NotificationSettings.IsStamina.Set(_saveData.Notification.IsStamina);
        NotificationSettings.IsNight.Set(_saveData.Notification.IsNight);
    }

    public void Apply()
    {
        // Each group is built anew, so a value left out here would be saved as a default and not
        // as it was.
        _saveData.Sound = new()
        {
            BgmVolume = SoundSettings.BgmVolume.Value,
            SeVolume = SoundSettings.SeVolume.Value,
            VoiceVolume = SoundSettings.VoiceVolume.Value,
            BgmMute = SoundSettings.BgmMute.Value,
            SeMute = SoundSettings.SeMute.Value,
            VoiceMute = SoundSettings.VoiceMute.Value,
        };
        _saveData.Display = new() { ResolutionQuality = DisplaySettings.ResolutionQuality.Value };
        _saveData.ADV = new() { TextSpeed = ADVSettings.TextSpeed.Value };
        _saveData.Battle = new()
        {
            IsSkillCutin = BattleSettings.IsSkillCutin.Value,
            IsSixtyFps = BattleSettings.IsSixtyFps.Value,
            IsDisplaySongTitle = BattleSettings.IsDisplaySongTitle.Value,
            IsDisplayLyrics = BattleSettings.IsDisplayLyrics.Value,
        };
        _saveData.Notification = new() { IsStamina = NotificationSettings.IsStamina.Value, IsNight = NotificationSettings.IsNight.Value };
        // Comes last, so that all groups are in the save data before it is written.
        _saveData.Save();
    }
}

/*
 * Stores the player's options for sound, display, story text, battle and notifications. Migrate
 * brings an older save up to date step by step, each step filling in only what its version lacked.
 * A save of version 0 passes through all the steps, and one of version 4 through none.
 */
#nullable disable

using Kelm.Core.UI;
using Vintrel.SaveData;

/// <summary>What the player sets on the options screen.</summary>
[MessagePackObject]
public class GameOptionSaveData : SaveData<GameOptionSaveData>
{
    /// <summary>
    /// Migrate copies these defaults into the save, so changing one doesn't reach a save that has
    /// already passed the matching step.
    /// </summary>
    public const float DefaultBgmVolume = 0.5f;
    public const float DefaultSeVolume = 0.5f;
    public const float DefaultVoiceVolume = 0.5f;
    public const bool DefaultBgmMute = false;
    public const bool DefaultSeMute = false;
    public const bool DefaultVoiceMute = false;
    public const float DefaultTextSpeed = 1;

    [Key(0)] public float Version { get; set; }
    [Key(1)] public GameOptionSoundSettings Sound { get; set; }
    [Key(2)] public GameOptionDisplaySettings Display { get; set; }
    [Key(3)] public GameOptionADVSettings ADV { get; set; }
    [Key(4)] public GameOptionBattleSettings Battle { get; set; }
    [Key(5)] public GameOptionNotificationSettings Notification { get; set; }

    protected override void Migrate()
    {
        // The steps are separate ifs and not an else chain, so that an old save gets all that it
        // lacks. Version 2 keeps its sound and text speed, then takes the default resolution and
        // the battle and notification settings.
        if (Version < 1)
        {
            Sound = new()
            {
                BgmVolume = DefaultBgmVolume,
                SeVolume = DefaultSeVolume,
                VoiceVolume = DefaultVoiceVolume,
                BgmMute = DefaultBgmMute,
                SeMute = DefaultSeMute,
                VoiceMute = DefaultVoiceMute,
            };
            Display = new();
        }
        if (Version < 2) ADV = new() { TextSpeed = DefaultTextSpeed };
        // Needs Display to exist; for version 0 the first step has just created it, so this step
        // must stay after that one.
        if (Version < 3) Display.ResolutionQuality = ResolutionSetting.GetDefaultResolution();
        if (Version < 4)
        {
            Battle = new() { IsSkillCutin = true, IsSixtyFps = true, IsDisplaySongTitle = true, IsDisplayLyrics = true };
            Notification = new() { IsStamina = true, IsNight = true };
        }
        // Must equal the highest number tested above. A new step tests for a version below 5 and
        // raises this to 5; otherwise it would run again on each migration and overwrite the
        // player's choice.
        Version = 4;
    }
}

[MessagePackObject]
public class GameOptionSoundSettings
{
    [Key(0)] public float BgmVolume { get; set; }
    [Key(1)] public float SeVolume { get; set; }
    [Key(2)] public float VoiceVolume { get; set; }
    [Key(3)] public bool BgmMute { get; set; }
    [Key(4)] public bool SeMute { get; set; }
    [Key(5)] public bool VoiceMute { get; set; }
}

[MessagePackObject]
public class GameOptionDisplaySettings
{
    /// <summary>Percent of the way from the smallest to the full resolution.</summary>
    [Key(0)] public uint ResolutionQuality { get; set; }
}

[MessagePackObject]
public class GameOptionADVSettings
{
    [Key(0)] public float TextSpeed { get; set; }
}

[MessagePackObject]
public class GameOptionBattleSettings
{
    [Key(0)] public bool IsSkillCutin { get; set; }
    [Key(1)] public bool IsSixtyFps { get; set; }
    [Key(2)] public bool IsDisplaySongTitle { get; set; }
    [Key(3)] public bool IsDisplayLyrics { get; set; }
}

[MessagePackObject]
public class GameOptionNotificationSettings
{
    [Key(0)] public bool IsStamina { get; set; }
    [Key(1)] public bool IsNight { get; set; }
}

/*
 * Describes a login bonus: LoginBonus holds the term, title and current day, and each
 * LoginBonusDayInfo the reward and picture of one day.
 */
#nullable disable

namespace Model.LoginBonus;

[MessagePackObject]
public partial class LoginBonus
{
    [Key(0)] public uint LoginBonusId { get; set; }
    [Key(1)] public LoginBonusType LoginBonusType { get; set; }
    /// <summary>
    /// Look the day up by LoginBonusDayInfo.Day and not by array index, since nothing here ties a
    /// day's number to its position.
    /// </summary>
    [Key(2)] public uint CurrentDay { get; set; }
    [Key(3)] public LoginBonusDayInfo[] LoginBonusDayInfos { get; set; }
    [Key(4)] public string Title { get; set; }
    [Key(5)] public long StartAt { get; set; }
    [Key(6)] public long EndAt { get; set; }
    [Key(7)] public string ResourceName { get; set; }
    [Key(8)] public LoginBonusViewType ViewType { get; set; }
    [Key(9)] public bool IsTermView { get; set; }
}

[MessagePackObject]
public partial class LoginBonusDayInfo
{
    [Key(0)] public uint Day { get; set; }
    [Key(1)] public bool ExFlag { get; set; }
    [Key(2)] public RewardData RewardData { get; set; }
    [Key(3)] public string ResourceName { get; set; }
    /// <summary>When present, shown in place of the picture.</summary>
    [Key(4)] public CharacterParam AdvCharacter { get; set; }
}

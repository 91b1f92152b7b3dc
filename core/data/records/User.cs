/*
 * Holds the player's status, profile, currency and a scenario to be played by force. PlayType and
 * ProfileCardImageMode are plain uint, and a cast to their enums also accepts numbers that no
 * member has.
 */
#nullable disable

namespace Model.User;

[MessagePackObject]
public partial class UserStatus
{
    [Key(0)] public LevelAndExp LevelAndExp { get; set; }
    [Key(1)] public Stamina Stamina { get; set; }
    [Key(2)] public BattleParameter BattleParameter { get; set; }
}

[MessagePackObject]
public partial class UserData
{
    [Key(0)] public string UserName { get; set; }
    [Key(1)] public Gender UserGender { get; set; }
    [Key(2)] public string OpenUserId { get; set; }
    [Key(3)] public long CreateUserAt { get; set; }
    [Key(4)] public long LastLoginAt { get; set; }
    [Key(5)] public uint TotalLoginDays { get; set; }
    [Key(6)] public long BirthDate { get; set; }
    /// <summary>Above 9998 the tutorial is finished.</summary>
    [Key(7)] public uint TutorialProgress { get; set; }
    [Key(8)] public string OpenMessage { get; set; }
    [Key(9)] public uint MyPageCardId { get; set; }
    [Key(10)] public uint ProfileCardId { get; set; }
    /// <summary>A CardImageMode.</summary>
    [Key(11)] public uint ProfileCardImageMode { get; set; }
}

[MessagePackObject]
public partial class UserCurrency
{
    /// <summary>
    /// The two amounts are kept apart, and their sum can exceed uint: 3,000,000,000 and
    /// 2,000,000,000 would wrap to 705,032,704 in unchecked arithmetic, so widen to ulong before
    /// adding.
    /// </summary>
    [Key(0)] public uint PaymentCurrency { get; set; }
    [Key(1)] public uint FreeCurrency { get; set; }
}

[MessagePackObject]
public partial class ScenarioForcePlayData
{
    [Key(0)] public uint ScenarioId { get; set; }
    [Key(1)] public string TargetScene { get; set; }
    /// <summary>A ScenarioForcePlayType.</summary>
    [Key(2)] public uint PlayType { get; set; }
}

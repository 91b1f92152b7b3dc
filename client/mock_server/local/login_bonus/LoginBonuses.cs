#nullable disable

using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>All login bonuses: <c>content/master/login_bonus/Bonuses.xml</c>.</summary>
public sealed class LoginBonusTable : DataAsset
{
    public LoginBonusRow[] Bonuses { get; set; } = [];
}

public sealed class LoginBonusRow
{
    public uint Id { get; set; }
    public LoginBonusType Type { get; set; }
    public LoginBonusViewType ViewType { get; set; }
    public string Title { get; set; }
    public string Picture { get; set; }

    /// <summary>Japan time; empty is always. Nobody is told of an end that is more than a year away.</summary>
    public string StartAt { get; set; }
    public string EndAt { get; set; }

    /// <summary>The main stage after which it begins; 0 is none.</summary>
    public uint After { get; set; }
    public LoginBonusDayRow[] Days { get; set; } = [];

    /// <summary>On how many days the player has come for it.</summary>
    public uint ReceivedDays => Counts.Get(CountKind.LoginBonus, Id);
    public bool IsWaiting => TimeUtility.IsNowBetween(Start, End) && !IsReceivedToday
        && (Type == LoginBonusType.Repeat || ReceivedDays < Days.Length)
        && (ReceivedDays != 0 || After == 0 || Stages.IsWon(QuestStageType.Main, After));

    public bool IsReceivedToday => Counts.Get(CountKind.LoginBonus, Id, Period.Day) != 0;

    DateTime Start => string.IsNullOrEmpty(StartAt) ? TimeUtility.UnixEpoch : TimeUtility.ToDateTime(StartAt);
    DateTime End => string.IsNullOrEmpty(EndAt) ? new(2999, 12, 31) : TimeUtility.ToDateTime(EndAt);

    /// <summary>One day on, whenever the player was here last. The reward goes to the present box.</summary>
    public Model.LoginBonus.LoginBonus Receive()
    {
        var day = (Counts.Add(CountKind.LoginBonus, Id, 1) - 1) % (uint)Days.Length + 1;
        Presents.Put(Days[day - 1].RewardData, $"{Title} {day}日目");
        return new()
        {
            LoginBonusId = Id,
            LoginBonusType = Type,
            CurrentDay = day,
            LoginBonusDayInfos = [.. Days.Select(static (row, i) => row.ToInfo((uint)i + 1))],
            Title = Title,
            StartAt = TimeUtility.ToUnixTime(Start),
            EndAt = TimeUtility.ToUnixTime(End),
            ResourceName = Picture,
            ViewType = ViewType,
            IsTermView = End < TimeUtility.Now.AddYears(1),
        };
    }
}

public sealed class LoginBonusDayRow
{
    public RewardType Reward { get; set; }
    public uint Id { get; set; }
    public uint Number { get; set; } = 1;
    public string Picture { get; set; }

    /// <summary>He is shown in place of the picture, in his usual dress.</summary>
    public string Character { get; set; }
    public string Face { get; set; }

    public RewardData RewardData => new() { RewardType = Reward, RewardId = Id, RewardNum = Number };

    public LoginBonusDayInfo ToInfo(uint day) => new()
    {
        Day = day,
        RewardData = RewardData,
        ResourceName = Picture,
        AdvCharacter = string.IsNullOrEmpty(Character) ? null : new() { CharacterName = Character, FaceName = Face },
    };
}

static class LoginBonuses
{
    public static LoginBonusRow[] All => Resources.Load<LoginBonusTable>("LoginBonus/Bonuses")?.Bonuses ?? [];

    /// <summary>Those that the player has not had today.</summary>
    public static IEnumerable<LoginBonusRow> Waiting => All.Where(static bonus => bonus.IsWaiting);

    /// <summary>Whether he has had them or not.</summary>
    public static IEnumerable<LoginBonusRow> OfToday => All.Where(static bonus => bonus.IsWaiting || bonus.IsReceivedToday);
}

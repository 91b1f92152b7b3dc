using Kelm.Core.Utils;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

static class Player
{
    public const ulong UserId = 1;
    /// <summary>What the player reads as his id. There is only one player.</summary>
    public const string OpenUserId = "0000-0001";

    public static PlayerRow Row => PlayerTable.Instance.Row() ?? new();

    public static void Change(Action<PlayerRow> change)
    {
        var row = Row;
        change(row);
        PlayerTable.Instance.Update(row);
    }

    public static ulong NextId()
    {
        Change(static row => row.LastId++);
        return Row.LastId;
    }

    /// <summary>Adds what the mock server doesn't know of the player.</summary>
    public static UserData Complete(UserData data)
    {
        var row = Row;
        data.OpenUserId = OpenUserId;
        data.CreateUserAt = row.CreateUserAt;
        data.LastLoginAt = row.LastLoginAt;
        data.TotalLoginDays = row.TotalLoginDays;
        data.BirthDate = row.BirthDate;
        data.OpenMessage = row.OpenMessage;
        data.MyPageCardId = row.MyPageCardId;
        data.ProfileCardId = row.ProfileCardId;
        data.ProfileCardImageMode = row.ProfileCardImageMode;
        return data;
    }

    public static void LogIn()
    {
        NoticeDay();
        Change(static row => row.LastLoginAt = TimeUtility.UnixTimeNow);
    }

    /// <summary>The first time on each day counts as a visit.</summary>
    public static void NoticeDay()
    {
        if (Counts.Get(CountKind.Visit, 0, Period.Day) != 0) return;
        Counts.Set(CountKind.Visit, 0, 1, Period.Day);
        Change(static row =>
        {
            row.TotalLoginDays++;
            row.LastLoginAt = TimeUtility.UnixTimeNow;
            if (row.CreateUserAt == 0) row.CreateUserAt = row.LastLoginAt;
        });
        Missions.Note(new(MissionConditionType.LoginCount));
        foreach (var product in SaleTable.Current.Products) product.SendDaily();
    }

    /// <summary>On his first day, and until he has won a stage, the home screen is his: no pictures and no news come before it.</summary>
    public static bool IsNewcomer => Row.TotalLoginDays < 2 || !MockDatabaseQuestStage.Instance.Where(static stage => stage.IsCleared).Any();

    /// <summary>It may go beyond what recovers by itself.</summary>
    public static void AddStamina(uint number) => MockLogicStamina.Change(status => status.Stamina = status.Stamina.Plus(number));

    public static void TakeStamina(uint number) => MockLogicStamina.Change(status =>
    {
        if (status.Stamina < number) throw Refusal.Because("APが足りません");
        status.Stamina -= number;
    });

    /// <summary>Each new level fills the stamina up.</summary>
    public static void AddExp(uint exp)
    {
        MockLogicStamina.Change(status =>
        {
            status.Exp = status.Exp.Plus(exp);
            var level = UserLevelMaster.GetLevel(status.Exp);
            if (level > status.Level) (status.Level, status.Stamina) = (level, status.Stamina.Plus(UserLevelMaster.GetMaxStamina(level)));
        });
        Missions.Note(new(MissionConditionType.PlayerLevel, MockLogicUserStatus.Row.Level));
    }
}

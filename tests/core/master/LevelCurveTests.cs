/*
 * Checks how experience turns into levels for kings, equipment, closeness and players. A row's
 * NeedExp is the total needed to reach its level, and a level may also wait for a grade or for its
 * dates. The curves treat closed rows differently: some rows can't be reached but still tell their
 * experience, others are skipped entirely. The constructor fixes UnixTime.Now, so s_yesterday as
 * an end and s_tomorrow as a start both mean closed.
 */
using Kelm.Core.Utils;
using Vintrel;
using static Tests.Master.MasterRows;

namespace Tests.Master;

public class LevelCurveTests
{
    static readonly DateTime s_now = new(2030, 5, 1, 12, 0, 0);
    static readonly DateTime s_yesterday = s_now.AddDays(-1);
    static readonly DateTime s_tomorrow = s_now.AddDays(1);

    public LevelCurveTests() => UnixTime.Now = TimeUtility.ToUnixTime(s_now);

    [Fact]
    public void AKingsLevelsOpenWithHisGrade()
    {
        Load(Row<KingLevelMaster>(new { Level = 1, NeedExp = 0, NeedGrade = 1 }),
            Row<KingLevelMaster>(new { Level = 2, NeedExp = 100, NeedGrade = 1 }),
            Row<KingLevelMaster>(new { Level = 3, NeedExp = 300, NeedGrade = 1 }),
            Row<KingLevelMaster>(new { Level = 4, NeedExp = 600, NeedGrade = 2 }),
            Row<KingLevelMaster>(new { Level = 5, NeedExp = 1000, NeedGrade = 2 }));

        Assert.Equal((3u, 5u), (KingLevelMaster.GetMaxLevel(1), KingLevelMaster.GetMaxLevel(2)));
        // 650 experience is enough for level 4, but grade 1 holds the king at level 3.
        Assert.Equal((3u, 4u), (KingLevelMaster.GetLevel(1, 650), KingLevelMaster.GetLevel(2, 650)));
        Assert.Equal((1u, 5u), (KingLevelMaster.GetLevel(1, 0), KingLevelMaster.GetLevel(2, 5000)));
        // A level beyond the grade's maximum answers with the maximum's experience: level 4 at
        // grade 1 gives the 300 of level 3.
        Assert.Equal((300u, 600u, 1000u), (KingLevelMaster.GetNeedExp(1, 4), KingLevelMaster.GetNeedExp(2, 4), KingLevelMaster.GetNeedExp(2, 9)));
        // The gauge counts from the current level: 150 - 100 = 50 gained, of 300 - 100 = 200
        // needed for level 3.
        var gauge = KingLevelMaster.ToLevelData(new() { Level = 2, Exp = 150 }, grade: 1);
        Assert.Equal((50u, 200u, 3u), (gauge.CurrentLevelExp, gauge.NextLevelNeedExp, gauge.MaxLevel));
    }

    [Fact]
    public void EquipmentHasACurveForEachRarity()
    {
        // The R row at level 9 must not affect the SR curve, and the third SR grade begins
        // tomorrow.
        Load(Row<EquipmentLevelMaster>(new { Rarity = EquipmentRarity.R, Level = 9, NeedExp = 5, NeedGrade = 0 }),
            Row<EquipmentLevelMaster>(new { Rarity = EquipmentRarity.SR, Level = 1, NeedExp = 0, NeedGrade = 0 }),
            Row<EquipmentLevelMaster>(new { Rarity = EquipmentRarity.SR, Level = 2, NeedExp = 50, NeedGrade = 0 }),
            Row<EquipmentLevelMaster>(new { Rarity = EquipmentRarity.SR, Level = 3, NeedExp = 120, NeedGrade = 1 }),
            Row<EquipmentLevelMaster>(new { Rarity = EquipmentRarity.SR, Level = 4, NeedExp = 400, NeedGrade = 2 }),
            Row<EquipmentGradeMaster>(new { Rarity = EquipmentRarity.SR, Grade = 1, OptionLotteryNum = 2 }),
            Row<EquipmentGradeMaster>(new { Rarity = EquipmentRarity.SR, Grade = 2, OptionLotteryNum = 3 }),
            Row<EquipmentGradeMaster>(new { Rarity = EquipmentRarity.SR, Grade = 3, OptionLotteryNum = 4, StartAt = s_tomorrow }),
            Row<EquipmentMaster>(new { Id = 1, Rarity = EquipmentRarity.SR, StatusGroupId = 7 }),
            Row<EquipmentStatusMaster>(new { GroupId = 7, Grade = 2, Level = 4, Hp = 99 }));

        const EquipmentRarity SR = EquipmentRarity.SR;
        // Grades start at 0 here, and a grade above all rows, such as 7, opens the whole curve.
        Assert.Equal((2u, 3u, 4u), (EquipmentLevelMaster.GetMaxLevel(SR, 0), EquipmentLevelMaster.GetMaxLevel(SR, 1), EquipmentLevelMaster.GetMaxLevel(SR, 7)));
        Assert.Equal((50u, 120u, 120u),
            (EquipmentLevelMaster.GetNeedExp(SR, 0, 3), EquipmentLevelMaster.GetNeedExp(SR, 1, 3), EquipmentLevelMaster.GetNeedExp(SR, 1, 9)));
        Assert.Equal((2u, 4u, 1u),
            (EquipmentLevelMaster.GetLevel(SR, 0, 500), EquipmentLevelMaster.GetLevel(SR, 2, 500), EquipmentLevelMaster.GetLevel(SR, 2, 10)));
        // With grade 3 still closed, grade 2 is the highest, and its OptionLotteryNum 3 is the
        // most options.
        Assert.Equal((2u, 3u), (EquipmentGradeMaster.GetMaxGrade(SR), EquipmentGradeMaster.GetMaxOptionNum(SR)));
        // The strongest values are those of status group 7 at the highest open grade, 2, and the
        // highest level that grade allows, 4.
        Assert.Equal(99u, EquipmentMaster.Get(1).GetMaxParameter().MaxHp);
    }

    [Fact]
    public void AnEndedClosenessLevelIsNotReachedButKeepsItsExperience()
    {
        Load(Row<KingClosenessLevelMaster>(new { Level = 1, NeedExp = 0 }),
            Row<KingClosenessLevelMaster>(new { Level = 2, NeedExp = 50, EndAt = s_yesterday }),
            Row<KingClosenessLevelMaster>(new { Level = 3, NeedExp = 150 }));

        // 60 experience would reach level 2, but that level has ended, so the king stays at 1; 150
        // takes him straight to 3.
        Assert.Equal((1u, 3u, 3u), (KingClosenessLevelMaster.GetLevel(60), KingClosenessLevelMaster.GetLevel(150), KingClosenessLevelMaster.GetMaxLevel()));
        // The ended level 2 still gives its own 50, and level 4, which has no row, gives the 150
        // of the last one.
        Assert.Equal((50u, 150u), (KingClosenessLevelMaster.GetNeedExp(2), KingClosenessLevelMaster.GetNeedExp(4)));
    }

    [Fact]
    public void APlayersLevelStopsAtTheHighestThatHasBegun()
    {
        Load(Row<UserLevelMaster>(new { Level = 1, NeedExp = 10, MaxStamina = 20 }),
            Row<UserLevelMaster>(new { Level = 2, NeedExp = 100, MaxStamina = 30, StartAt = s_tomorrow }),
            Row<UserLevelMaster>(new { Level = 3, NeedExp = 200, EndAt = s_yesterday }),
            Row<UserLevelMaster>(new { Level = 4, NeedExp = 300 }),
            Row<UserLevelMaster>(new { Level = 5, NeedExp = 400, StartAt = s_tomorrow }));

        // 5 experience is below the 10 of level 1 and still gives level 1. At 250, level 2 hasn't
        // begun and level 3 has ended, so the player remains at 1.
        Assert.Equal((1u, 1u, 4u), (UserLevelMaster.GetLevel(5), UserLevelMaster.GetLevel(250), UserLevelMaster.GetLevel(9999)));
        // An ended level keeps its experience, while level 5, not begun yet, falls back to level
        // 4.
        Assert.Equal((200u, 300u, 300u), (UserLevelMaster.GetNeedExp(3), UserLevelMaster.GetNeedExp(4), UserLevelMaster.GetNeedExp(5)));
        // Level 2 hasn't begun either, so both its experience and its stamina come from level 1.
        Assert.Equal((10u, 20u), (UserLevelMaster.GetNeedExp(2), UserLevelMaster.GetMaxStamina(2)));
        // Nothing lies at or below level 0 to fall back on, so this throws.
        Assert.Throws<KeyNotFoundException>(() => UserLevelMaster.GetNeedExp(0));
    }
}

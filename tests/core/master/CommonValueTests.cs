/*
 * Checks settings that come from master data: a common value for a key, and scheduled values that
 * go before it while their period holds. Load fills the tables under the one Key, and its getters
 * choose among the rows. The last test asks ScheduleChecker directly and hands it the time, so it
 * doesn't depend on the clock.
 */
#nullable disable
using Tests.Master;
using Vintrel;

namespace Tests;

public class CommonValueTests
{
    const CommonValueType Key = CommonValueType.ReviewIntervalDays;

    /// <summary>
    /// With a null there is no common row at all, which differs from a row with an empty text.
    /// </summary>
    static void Load(string common, params ScheduledValueMaster[] scheduled) =>
        MasterRows.Load(common is null ? scheduled : [new CommonValueMaster((uint)Key, common), .. scheduled]);

    static ScheduledValueMaster Row(uint index, string value, string weekDays = "", string from = "", string to = "") =>
        new(Key, index, value, weekDays, from, to);

    /// <summary>
    /// Spaces around a number are allowed. 1.5 is no whole number and gives the caller's 7, just as
    /// an empty or missing text does.
    /// </summary>
    [Theory]
    [InlineData("12", 12), InlineData(" 42 ", 42), InlineData("1.5", 7), InlineData("", 7), InlineData(null, 7)]
    public void A_number_that_is_missing_or_unreadable_is_the_callers(string value, int read)
    {
        Load(value);
        Assert.Equal(read, Key.GetInt(7));
    }

    [Fact]
    public void A_value_in_period_goes_before_the_common_one()
    {
        // The period of "over" has passed, and "broken" has a start but no end, so neither counts.
        // The common value isn't part of the array as long as a scheduled one holds.
        Load("common", Row(1, "always"), Row(2, "over", from: "2001/01/01 00:00:00", to: "2001/01/02 00:00:00"), Row(3, "broken", from: "2001/01/01 00:00:00"));
        Assert.Equal("always", Key.GetString());
        Assert.Equal(["always"], Key.GetStringArray());

        // The higher index goes first. Its null is a value like others, so it hides both "low" and
        // the common value.
        Load("common", Row(1, "low"), Row(2, null));
        Assert.Null(Key.GetString());
        Assert.Equal([null, "low"], Key.GetStringArray());

        Load("common");
        Assert.Equal(["common"], Key.GetStringArray());
    }

    [Fact]
    public void Without_master_data_the_defaults_hold()
    {
        Load("common", Row(1, "always"));
        // The tables are now not loaded, which is more than being empty: Get throws, while the
        // getters with a default fall back on it.
        MasterConfig.ClearCacheAll();
        Assert.Equal("mine", Key.GetString("mine"));
        Assert.Null(CommonValueMaster.GetOrDefault(1));
        Assert.Throws<InvalidOperationException>(() => CommonValueMaster.Get(1));
    }

    /// <summary>
    /// The seven digits run from Sunday to Saturday; six are no valid mask, and the row doesn't
    /// hold. The end still counts, so 23:59:59 is inside. From 22:00 to 02:00 a period runs over
    /// midnight, so at 01:30 the one begun the day before holds until 02:00. Day 31 becomes the
    /// 29th in February 2024. A month 13, a star in the month alone, or stars in just one of the
    /// bounds make a period that doesn't hold.
    /// </summary>
    [Theory]
    [InlineData("0000001", "", "", "2024/01/06 00:00:00", true, "2024/01/07 00:00:00")] // a Saturday
    [InlineData("0,0,0,0,0,0,1", "", "", "2024/01/07 00:00:00", false, "2024/01/08 00:00:00")]
    [InlineData("111111", "", "", "2024/01/06 00:00:00", false, null)]
    [InlineData("", "2024/01/01 00:00:00", "2024/01/31 23:59:59", "2024/01/31 23:59:59", true, null)]
    [InlineData("", "2024/01/01 00:00:00", "2024/01/31 23:59:59", "2024/02/01 00:00:00", false, null)]
    [InlineData("", "*/*/* 10:00:00", "*/*/* 12:00:00", "2024/01/06 13:00:00", false, "2024/01/07 10:00:00")]
    [InlineData("", "*/*/* 22:00:00", "*/*/* 02:00:00", "2024/01/06 23:30:00", true, "2024/01/07 02:00:00")]
    [InlineData("", "*/*/* 22:00:00", "*/*/* 02:00:00", "2024/01/06 01:30:00", true, "2024/01/06 02:00:00")]
    [InlineData("0000001", "*/*/* 22:00:00", "*/*/* 23:00:00", "2024/01/06 22:10:00", true, "2024/01/06 23:00:00")]
    [InlineData("", "*/*/1 00:00:00", "*/*/31 23:59:59", "2024/02/29 12:00:00", true, "2024/02/29 23:59:59")]
    [InlineData("", "*/1/1 00:00:00", "2024/1/2 00:00:00", "2024/01/01 12:00:00", false, null)]
    [InlineData("", "2024/13/1 00:00:00", "2024/13/2 00:00:00", "2024/01/01 12:00:00", false, null)]
    [InlineData("", "2024/*/1 00:00:00", "2024/*/2 00:00:00", "2024/01/01 12:00:00", false, null)]
    public void A_schedule_says_when_it_holds_and_when_that_changes(string weekDays, string from, string to, string time, bool inPeriod, string next)
    {
        var at = Kelm.Core.Utils.TimeUtility.ToUnixTime(DateTime.Parse(time));
        // The change is the nearest moment at which the answer turns: on the Saturday with hours
        // from 22:00 to 23:00 that is 23:00 and not midnight.
        Assert.Equal(inPeriod, ScheduleChecker.Create(Row(1, "", weekDays, from, to)).Check(at, out var change));
        Assert.Equal(next, change?.ToString("yyyy/MM/dd HH:mm:ss"));
    }
}

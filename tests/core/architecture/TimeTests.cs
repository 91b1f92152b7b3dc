/*
 * Checks the conversion between Unix and Japan time, ages, remaining time, rounding of dates and
 * the writing of numbers into a reused character array.
 */
using Kelm.Core.Utils;

namespace Tests;

public class TimeTests
{
    /// <summary>
    /// A text without a zone gives a DateTime of unspecified kind, which ToUnixTime reads as Japan
    /// time.
    /// </summary>
    static DateTime Date(string text) => DateTime.Parse(text);

    [Fact]
    public void Unix_time_and_Japan_time_turn_into_each_other()
    {
        Assert.Equal(Date("1970/01/01 09:00"), TimeUtility.FromUnixTimeToLocalTime(0));
        Assert.Equal(0, TimeUtility.ToUnixTime(Date("1970/01/01 09:00")));
        // UnixEpoch is marked as UTC, so the nine hours are not taken off, unlike for the line
        // above.
        Assert.Equal(0, TimeUtility.ToUnixTime(DateTime.UnixEpoch));
        Assert.Equal(Date("2024/05/10 12:30"), TimeUtility.ToDateTime("2024-05-10 12:30:00"));
    }

    /// <summary>
    /// The birthday itself completes the year; the day before it does not.
    /// </summary>
    [Theory]
    [InlineData("2000/03/10", "2010/03/09", 9), InlineData("2000/03/10", "2010/03/10", 10)]
    public void Age_counts_full_years(string born, string today, int age) => Assert.Equal(age, TimeUtility.YearNumbers(Date(born), Date(today)));

    /// <summary>
    /// Only the largest unit that fits is shown and the rest is dropped: 47 hours are one day, 1439
    /// minutes are 23 hours. Zero falls through to minutes.
    /// </summary>
    [Theory]
    [InlineData(24 * 60, "1日"), InlineData(47 * 60, "1日"), InlineData(24 * 60 - 1, "23時間"), InlineData(60, "1時間"), InlineData(59, "59分"), InlineData(0, "0分")]
    public void Remaining_time_shows_its_largest_unit(int minutes, string text) => Assert.Equal(text, TimeUtility.ToString(TimeSpan.FromMinutes(minutes)));

    [Fact]
    public void Dates_are_rounded_and_cut()
    {
        var tenMinutes = TimeSpan.FromMinutes(10);
        Assert.Equal(Date("2024/01/01 12:00"), Date("2024/01/01 12:04:59").Round(tenMinutes));
        // Exactly half of the step goes up, one second less goes down.
        Assert.Equal(Date("2024/01/01 12:10"), Date("2024/01/01 12:05").Round(tenMinutes));
        Assert.Equal(Date("2024/01/01"), Date("2024/01/03 08:00").StartOfWeek(DayOfWeek.Monday)); // a Wednesday
        // A date that already is the asked weekday stays in its own week and only loses its time.
        Assert.Equal(Date("2024/01/01"), Date("2024/01/01 08:00").StartOfWeek(DayOfWeek.Monday));
        Assert.True(Date("2024/01/01 05:59:59").IsMidnight());
        // 05:59:59 sharp still counts as midnight, half a second later no longer does.
        Assert.False(Date("2024/01/01 05:59:59.500").IsMidnight());
    }

    /// <summary>
    /// The length counts commas and sign: int.MinValue needs all 14 characters, while 123456 with
    /// room for 6 loses its leading digit and becomes "23,456".
    /// </summary>
    [Theory]
    [InlineData(14, NumberCharArray.Option.WithComma, 1234567, "1,234,567"), InlineData(14, NumberCharArray.Option.WithComma, 999, "999")]
    [InlineData(14, NumberCharArray.Option.WithComma, 1000, "1,000"), InlineData(14, NumberCharArray.Option.WithComma, -1234, "-1,234")]
    [InlineData(14, NumberCharArray.Option.WithComma, int.MinValue, "-2,147,483,648")]
    [InlineData(2, NumberCharArray.Option.ZeroFill, 5, "05")]
    [InlineData(10, NumberCharArray.Option.None, 0, "0"), InlineData(10, NumberCharArray.Option.None, 120, "120")]
    [InlineData(6, NumberCharArray.Option.WithComma, 123456, "23,456")]
    public void Numbers_are_written_without_new_texts(int length, NumberCharArray.Option option, int value, string text)
    {
        var number = new NumberCharArray(length, option);
        // Writes another number first, so that characters left over from it would show up in a
        // shorter one such as "0".
        number.SetValue(-98765);
        number.SetValue(value);
        // Only the stretch given by Start and Length belongs to the number, so a reader must not
        // take the whole array.
        Assert.Equal(text, new string(number.Array, number.Start, number.Length));
    }
}

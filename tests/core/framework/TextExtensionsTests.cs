/*
 * Pins down the text helpers by example: changing between camel and snake case, rich text tags,
 * lines and English ordinals.
 */
using Vintrel.Extensions;

namespace Tests.Framework;

public class TextExtensionsTests
{
    [Theory]
    [InlineData("LoginBonus", "login_bonus")]
    [InlineData("ABC", "a_b_c")]
    [InlineData("Id", "id")]
    [InlineData("", "")]
    public void Camel_to_snake(string camel, string snake) => Assert.Equal(snake, camel.CamelToSnake());

    /// <summary>
    /// An underscore is dropped and the character after it raised. In a__b that character is the
    /// second underscore, which therefore stays, as does one at the end with nothing after it.
    /// </summary>
    [Theory]
    [InlineData("login_bonus", "LoginBonus")]
    [InlineData("a__b", "A_b")]
    [InlineData("end_", "End_")]
    [InlineData("", "")]
    public void Snake_to_camel(string snake, string camel) => Assert.Equal(camel, snake.SnakeToCamel());

    [Fact]
    public void Tags_and_lines()
    {
        // Channels are bound to 0 and 1 first: 2 gives FF, -1 gives 00, 0.5 gives 80, and the last
        // pair is alpha.
        Assert.Equal("<color=#FF008000>ok</color>", "ok".SetColor(new(2, -1, 0.5f, 0)));
        // The lone < at the end has no > and is no tag, so it stays.
        Assert.Equal("acd<", "a<b>c</b>d<".RemoveRichTextTag());
        Assert.Equal(["a", "b", ""], "a\r\nb\n".SplitByNewline());
    }

    /// <summary>
    /// 11 to 13 take th, also after hundreds as in 112, and so does a negative number.
    /// </summary>
    [Theory]
    [InlineData(1, "1st")]
    [InlineData(2, "2nd")]
    [InlineData(11, "11th")]
    [InlineData(13, "13th")]
    [InlineData(101, "101st")]
    [InlineData(112, "112th")]
    [InlineData(0, "0th")]
    [InlineData(-1, "-1th")]
    public void Ordinals(int number, string text) => Assert.Equal(text, number.AddOrdinal());
}

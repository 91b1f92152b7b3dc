/*
 * Checks that a text is typed out each time its object is switched on, and stands complete as soon
 * as it is switched off.
 */
using Kelm.UIParts.Text;

namespace Tests;

public class TextTweenerTests
{
    [Fact]
    public void A_text_is_typed_out_when_it_appears_and_whole_at_once_when_it_goes()
    {
        var label = new Stage().Show<RichLabel>("""
            <Object On="false"><RichLabel Text="あい<color=red>うえお</color>かきくけこ"/><TextTweener _durationBase="0.5" _durationPerChar="0.2"/></Object>
            """);
        // The second round shows that typing starts again from the beginning.
        for (var round = 0; round < 2; round++)
        {
            label.Object.IsOn = true;
            GameLoop.Step(0);
            // Ten visible characters take 0.5 + 10 * 0.2 = 2.5 seconds, so 1.3 seconds show five.
            // The colour tags cost no time, but ShownLength counts them as part of the text.
            GameLoop.Step(1.3f);
            Assert.Equal("あい<color=red>うえお</color>", label.Text[..label.ShownLength]);
            label.Object.IsOn = false;
            Assert.True(label.ShownLength >= label.Text.Length);
        }
    }
}

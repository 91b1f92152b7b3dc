/*
 * Checks a spinner that ties a number to a text and to buttons that add, subtract or jump to the
 * maximum. The constructor clones a small scene in which the spinner's parts are told by their
 * names; the test then clicks the buttons and compares the value, the text and which buttons can
 * be pressed.
 */
using Vintrel.UI;

namespace Tests.Framework;

public class SpinnerTests
{
    readonly SceneObject _top;
    readonly Spinner _spinner;

    public SpinnerTests()
    {
        GameLoop.Start();
        // There is one step, 3, but two add buttons, so More is left without a step.
        _top = Assert.Single(SceneFiles.Read("spinner.xml", """
            <Object>
              <Canvas/>
              <Spinner _max="10" _steps="3" _format="{0}回" _addSign="true" _isRoundedValue="true" _roundDigits="1"/>
              <Object Name="ValueText"><RichLabel/></Object>
              <Object Name="MaxButton"><ClickButton/></Object>
              <Object Name="AddButtons"><Object Name="Add"><ClickButton/></Object><Object Name="More"><ClickButton/></Object></Object>
              <Object Name="SubButtons"><Object Name="Sub"><ClickButton/></Object></Object>
            </Object>
            """)).Clone();
        _spinner = _top.GetComponent<Spinner>()!;
    }

    ClickButton Button(string name) => _top.Transform.Find(name)!.GetComponent<ClickButton>()!;
    string Shown => _top.Transform.Find("ValueText")!.GetComponent<RichLabel>()!.Text;

    [Fact]
    public void Buttons_change_the_value_within_its_bounds()
    {
        // Zero is shown without a sign, and at the lower bound there is nothing to subtract.
        Assert.Equal(("0回", false), (Shown, Button("SubButtons/Sub").IsInteractable));
        _spinner.Value = 9;
        // 9 + 3 = 12 is held at the maximum of 10, where Add and MaxButton are switched off.
        Button("AddButtons/Add").Click();
        Assert.Equal(("+10回", false, false), (Shown, Button("AddButtons/Add").IsInteractable, Button("MaxButton").IsInteractable));
        Button("AddButtons/More").Click(); // has no step
        Button("SubButtons/Sub").Click();
        Assert.Equal(7, _spinner.Value);
        Button("MaxButton").Click();
        Assert.Equal(10, _spinner.IntValue);

        // A lower Max pulls the value down with it, from 10 to 5.
        _spinner.Max = 5;
        Assert.Equal("+5回", Shown);
        // A value set by code isn't bound by Max: 50 stays, though Max is 5.
        _spinner.IntValue = 50;
        Assert.Equal(50, _spinner.Value);
        // Halves are rounded to the even digit, so 2.25 is shown as 2.2 and not 2.3.
        _spinner.Value = 2.25f;
        Assert.Equal("+2.2回", Shown);
    }
}

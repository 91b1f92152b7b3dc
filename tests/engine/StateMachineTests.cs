/*
 * Checks the state machine on a door described in XML, whose clips move a child object and call
 * methods on a component beside the machine. The constructor starts the game loop, reads the
 * description and clones its first object for each test. The tests set triggers, flags and
 * numbers, move time on with GameLoop.Step, and compare the current state, the door's place and
 * the calls that were heard.
 */
namespace Tests;

public class StateMachineTests
{
    /// <summary>
    /// The clips reach these methods by name: "Hear tick" calls Hear with "tick". AskAgain and Stop
    /// act back on the machine while it is still working through a key's calls.
    /// </summary>
    sealed class Ear : Component
    {
        public readonly List<string> Heard = [];
        public void Hear(string what) => Heard.Add(what);
        public void AskAgain() => GetComponent<StateMachine>()!.SetTrigger("Again");
        public void Stop() => GetComponent<StateMachine>()!.Speed = 0;
    }

    readonly StateMachine _machine;
    readonly Ear _ear;

    public StateMachineTests()
    {
        GameLoop.Start();
        var top = SceneFiles.Read("door.xml", """
            <Object>
              <Ear/>
              <StateMachine>
                <States>
                  <State Name="Wait">
                    <Clip Loop="true"><Key Time="0" Door.Position="0 0"/><Key Time="1" Ease="Linear" Door.Position="10 0" Call="Hear tick"/></Clip>
                    <Next><Way To="Open" When="Tap"/></Next></State>
                  <State Name="Open"><Clip><Key Time="0" Call="Hear open" Door.Position="50 0"/><Key Time="1" Ease="Linear" Door.Position="60 0"/></Clip>
                    <Next><Way To="Rare" When="Rarity=5, !Quick" AtEnd="true"/><Way To="Wait"/></Next></State>
                  <State Name="Last"><Clip><Key Time="2.24" Call="Hear last"/></Clip><Next><Way To="Ring"/></Next></State>
                  <State Name="Ring"><Clip><Key Time="0.5" Call="Hear ring, AskAgain, Hear late"/></Clip></State>
                  <State Name="Rare"><Clip><Key Time="0.5" Call="Stop, Hear rare"/></Clip></State>
                </States>
                <Always><Way To="Wait" When="Again"/></Always>
              </StateMachine>
              <Object Name="Door"/>
            </Object>
            """)[0].Clone();
        (_machine, _ear) = (top.GetComponent<StateMachine>()!, top.GetComponent<Ear>()!);
    }

    float Door => ((UiRect)_machine.Transform.Find("Door")!).AnchoredPosition.X;

    [Fact]
    public void A_trigger_waits_until_a_way_uses_it_and_the_rest_of_a_frame_goes_to_the_next_state()
    {
        _machine.SetTrigger("Tap");
        // The trigger is used before any time is spent, so all 0.25 s go to "Open": 50 + 10 × 0.25
        // = 52.5.
        GameLoop.Step(0.25f);
        Assert.Equal(("Open", 52.5f), (_machine.Current, Door));
        // No way out of "Open" asks for this trigger, so it stays set until "Wait" is reached.
        _machine.SetTrigger("Tap");
        // "Open" needs 0.75 s to its end; the remaining 0.5 s pass through "Wait" into a new
        // "Open", which puts the door at 55.
        GameLoop.Step(1.25f); // at the end back to "Wait", where the trigger is used at once
        Assert.Equal(("Open", 55), (_machine.Current, Door));
        GameLoop.Step(1);
        Assert.Equal(("Wait", 0.5f), (_machine.Current, _machine.NormalizedTime));
        GameLoop.Step(2);
        Assert.Equal(["open", "open", "tick", "tick"], _ear.Heard);
    }

    [Fact]
    public void Numbers_and_flags_choose_the_way_and_a_state_can_be_entered_again_anywhere()
    {
        _machine.SetNumber("Rarity", 5);
        _machine.SetFlag("Quick", true);
        // Starting at 0.9 of a 1 s clip, a step of 0.2 crosses the end. Ways are tried in their
        // order: the flag blocks the one to "Rare", so the unconditional one to "Wait" is taken.
        _machine.Play("Open", 0.9f);
        GameLoop.Step(0.2f);
        Assert.Equal("Wait", _machine.Current);
        _machine.SetFlag("Quick", false);
        _machine.Play("Open", 0.9f);
        GameLoop.Step(0.2f);
        Assert.Equal("Rare", _machine.Current);

        GameLoop.Step(2); // the clip's own call holds it there
        Assert.Equal(1, _machine.NormalizedTime);
        // Stop comes before "Hear rare" in the same key. The second call is held back, not lost,
        // and follows once the speed is 1 again.
        Assert.DoesNotContain("rare", _ear.Heard);
        _machine.Speed = 1;
        GameLoop.Step(0.1f);
        Assert.Contains("rare", _ear.Heard);
        _machine.Speed = 0;
        _machine.SetTrigger("Again");
        GameLoop.Step(1); // what is held changes no state either
        Assert.Equal("Rare", _machine.Current);
        _machine.Speed = 1;
        // Even a step of no length takes an open way, and the new state begins at exactly 0.
        GameLoop.Step(0);
        Assert.Equal(("Wait", 0), (_machine.Current, _machine.NormalizedTime));

        Time.Scale = 0;
        (_machine.Speed, _machine.IsUnscaled) = (1, true);
        GameLoop.Step(0.5f);
        Assert.Equal(5, Door);
    }

    [Fact]
    public void A_call_that_opens_a_way_is_the_last_of_its_state()
    {
        _machine.Play("Ring");
        GameLoop.Step(1);
        Assert.Equal("Wait", _machine.Current);
        _machine.Play("Ring");
        GameLoop.Step(1);
        // "late" follows the call that opens the way to "Wait", so it is dropped, and it does not
        // turn up when "Ring" is played again either.
        Assert.Equal(["ring", "ring"], _ear.Heard);
    }

    [Fact]
    public void Frames_that_add_up_to_nearly_the_end_lose_no_call()
    {
        // Tries frames from 0.005 to 0.2 s. Steps such as 64 × 0.035 should add up to 2.24, but a
        // float sum can end just short of it; the call at the very end must still come once a
        // round.
        for (var i = 1; i <= 40; i++)
        {
            _machine.Play("Last");
            for (var frame = 0; frame < 1000 && _machine.Current == "Last"; frame++) GameLoop.Step(0.005f * i);
        }
        Assert.Equal(40, _ear.Heard.Count(static heard => heard == "last"));
    }
}

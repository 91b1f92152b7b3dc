/*
 * Plays the full-screen moments at the start and goal of a floor on a test stage and checks their
 * texts, timing and hold on taps. The constructor builds the view from markup and initializes it,
 * and PlayAsync then starts a moment. Time moves only when Pass steps the game loop, so a test can
 * look at the screen between any two frames.
 */
using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class DungeonProductionTests
{
    /// <summary>
    /// Pass steps in whole frames, so it may overshoot the asked time by up to about a sixtieth of
    /// a second. The waits in the tests leave room for that.
    /// </summary>
    const float Frame = 1 / 60f;

    readonly Stage _stage = new();
    readonly DungeonEventProductionView _view;

    public DungeonProductionTests()
    {
        // MakeFloor refers to pattern 1, so its row has to exist before a floor is made.
        Load(Row<DungeonPanelPatternMaster>(new { PatternId = 1, BackgroundPath = "" }));
        // Both productions share this fragment. The last key at 0.5 seconds sets the length of the
        // clip, on which the waits in the tap test depend.
        const string production = """
            <CanvasGroup/>
            <AnimationClipPlayer><_animationClip><Key Time="0" Star.Scale="0"/><Key Time="0.5" Star.Scale="1"/></_animationClip></AnimationClipPlayer>
            <Object Name="Star"/><Object Name="ButtonView"><Image Color="clear"/><ClickButton/><ButtonView/></Object>
            """;
        _view = _stage.Show<DungeonEventProductionView>($"""
            <Object Name="Productions"><Canvas/><ManagedCanvasHolder/><DungeonEventProductionView _productions="./*"/>
              <Object Name="FloorStart"><FloorStartProduction _animationClip="."/>{production}
                <Object Name="FloorTextWithAttribute"><RichLabel/></Object><Object Name="FloorTextNoAttribute"><RichLabel/></Object>
                <Object Name="MessageText"><RichLabel/></Object>
                <Object Name="AttributeIconView"><AttributeIconView/><Object Name="IconImage"><Image/></Object></Object>
              </Object>
              <Object Name="FloorGoal"><FloorGoalProduction _animationClip="."/>{production}<Object Name="MessageText"><RichLabel/></Object></Object>
            </Object>
            """);
        _view.Initialize();
    }

    /// <summary>A quarter of a second to come, half a second to play; then one tap, and a quarter to go.</summary>
    [Fact]
    public void A_moment_is_played_to_its_end_and_takes_every_tap()
    {
        var play = _view.PlayAsync(new DungeonEventProductionModel.FloorGoal(MakeFloor(12)));
        Assert.Contains("12階踏破！", Texts());
        var below = Hits.At(Screen.Size / 2);
        Assert.Equal("ButtonView", below?.Name); // though nothing is seen yet
        // The clip runs from 0.25 to 0.75 seconds, so the tap at 0.6 falls inside it and must not
        // end it. If it did, the quarter second of leaving would be over by 0.85, and the check at
        // 0.9 would find the play completed.
        Pass(0.6f);
        Stage.Tap(_view);
        Pass(0.3f);
        Assert.False(play.IsCompleted);
        // This tap at 0.9 starts the leaving, which lasts until about 1.15: still running at 1.0,
        // over at 1.3.
        Stage.Tap(_view);
        Pass(0.1f);
        Assert.False(play.IsCompleted);
        Pass(0.3f);
        Assert.True(play.IsCompletedSuccessfully);
        Assert.Empty(Texts());
    }

    [Theory]
    [InlineData(BattleAttribute.Red, "7階 属性エネミーのみ出現")]
    [InlineData(BattleAttribute.None, "7階")]
    [InlineData((BattleAttribute)0, "7階")]
    public void A_floor_warns_of_its_attribute(BattleAttribute attribute, string told)
    {
        // The task is not awaited, because the texts are already set when PlayAsync first returns.
        _view.PlayAsync(new DungeonEventProductionModel.FloorStart(MakeFloor(7, attribute)));
        Assert.Equal(told, string.Join(' ', Texts()));
    }

    /// <summary>
    /// Inactive labels are left out, since the markup holds labels for floors with and without an
    /// attribute and only the matching ones may count.
    /// </summary>
    IEnumerable<string> Texts() => _view.Object.GetComponentsBelow<RichLabel>().Where(static label => label.IsActive).Select(static label => label.Text);

    static DungeonFloorDataModel MakeFloor(uint number, BattleAttribute attribute = BattleAttribute.None) =>
        new(new() { FloorNo = number, FloorAttribute = attribute, PanelPatternId = 1, Panels = [] });

    static void Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += Frame) GameLoop.Step(Frame);
    }
}

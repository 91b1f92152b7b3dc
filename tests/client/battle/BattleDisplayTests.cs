/*
 * Looks at what the player sees and presses during a battle: skill buttons, speed and auto
 * buttons, the message on giving up, the song's title and the cut-ins. Each test opens a HomeStage
 * and then a battle through Open, and as using declarations are undone in reverse, the battle is
 * unloaded before its stage goes. Taps are given straight to the ClickButton, and HomeStage.Run
 * lets time pass so that the views can follow.
 */
using Kelm.Core.Sound;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Animation;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.Battle.Sound;
using Kelm.Scene.Battle.View;
using Kelm.Scene.Battle.ViewModel;
using Kelm.UIParts.Button;

namespace Tests;

public sealed class BattleDisplayTests
{
    [Fact]
    public void A_full_skill_button_asks_once_shows_its_place_and_forgets_a_king_who_leaves()
    {
        using var home = new HomeStage();
        using var battle = Open(out var presenter);
        var viewModel = presenter.GetViewModel();
        var kings = viewModel.CharacterViewModelManager.Kings;
        // Panels without a king are switched off and must be left out. The test relies on the
        // remaining panels coming in the same order as the kings, panel 0 for king 0.
        var panels = Scenes.GetComponents<BattleKingPanelView>().Where(static panel => panel.Object.IsOn).ToArray();
        Assert.Equal(kings.Count, panels.Length);
        var (first, second) = (Button(panels[0], "ActiveSkillButton"), Button(panels[1], "ActiveSkillButton"));

        // The gauge is full at 1000 exactly, and 999.9 must not be rounded up to it.
        kings[0].Status.SkillGauge.SetValue(999.9f);
        Assert.False(first.Interactable);
        kings[0].Status.SkillGauge.SetValue(1000);
        kings[1].Status.SkillGauge.SetValue(1000);
        Assert.True(first.Interactable);
        // The second button is tapped first and so holds place 1, the first one place 2. Tapping
        // the first again must not queue its skill a second time.
        Tap(second);
        Tap(first);
        Tap(first);
        Assert.Equal(["2", "1"], new[] { first, second }.Select(Place));

        // Once the second king's request has been carried out, his badge disappears, which Place
        // reports as null, and the other king moves up from 2 to 1.
        Assert.True(viewModel.UserInput.TryInvoke(kings[1].KingModel, out _));
        Assert.Equal(["1", null], new[] { first, second }.Select(Place));

        var left = kings[0];
        kings.Remove(left);
        HomeStage.Run(0.1f);
        Assert.False(panels[0].Object.IsOn);
        // The panel is given to the king who is now first in the list, and his gauge is emptied so
        // that the button has no reason of its own to be enabled.
        panels[0].InitializeAsync(0, viewModel, kings[0]).RunToEnd().Wait();
        kings[0].Status.SkillGauge.SetValue(0);
        // Going through 0 makes the following 1000 a real change. If the panel were still
        // listening to the king who left, that change would enable the button for the wrong
        // person.
        left.Status.SkillGauge.SetValue(0);
        left.Status.SkillGauge.SetValue(1000);
        Assert.False(first.Interactable);
    }

    [Fact]
    public void The_header_steps_through_three_speeds_and_rests_when_the_battle_is_over()
    {
        using var home = new HomeStage();
        using var battle = Open(out var presenter);
        var viewModel = presenter.GetViewModel();
        var speed = HomeStage.Find<BattleSpeedButtonView>().Object.GetComponent<ButtonView>()!;
        var auto = HomeStage.Find<BattleAutoButtonView>().Object.GetComponent<ButtonView>()!;
        var seen = new List<int>();
        // Each tap goes one speed up, and the third leads from 3 back to 1.
        for (var i = 0; i < 3; i++)
        {
            Tap(speed);
            seen.Add(viewModel.BattleSpeed.Value);
        }
        Assert.Equal([2, 3, 1], seen);

        // From the mode where only skills are automatic, a tap switches everything off. The next
        // tap goes to full automation, not back to the mode before.
        viewModel.UserInput.AutoMode.Set(BattleAutoModeType.SkillAuto);
        Tap(auto);
        Assert.Equal(BattleAutoModeType.None, viewModel.UserInput.AutoMode.Value);
        Tap(auto);
        Assert.Equal(BattleAutoModeType.AllAuto, viewModel.UserInput.AutoMode.Value);

        viewModel.BattleEnd(BattleResultType.Win);
        Assert.False(speed.Interactable || auto.Interactable);
    }

    [Fact]
    public void Whoever_gives_up_is_told_what_it_costs()
    {
        using var home = new HomeStage();
        using var battle = Open(out var presenter);
        var characters = presenter.GetViewModel().CharacterViewModelManager;
        // Builds a new logic for each question, so no answer depends on an earlier one.
        string Ask(IQuestStageMaster? stage, bool isMock = false) => new BattleOptionPopupLogic(stage, isMock, characters, true).GetRetireConfirmMessage();

        var costly = MainQuestStageMaster.Table.All.First(static stage => stage.NeedStamina > 0);
        var free = MainQuestStageMaster.Table.All.First(static stage => stage.NeedStamina == 0);
        // The stage would cost stamina, yet the message for a mock battle wins. The cost is only
        // considered when the battle counts.
        Assert.Equal(BattleOptionPopupStrings.RetirePopupMessageMockBattle, Ask(costly, isMock: true));
        Assert.Equal(BattleOptionPopupStrings.RetirePopupMessage, Ask(costly));
        Assert.Equal(BattleOptionPopupStrings.RetirePopupMessageNotConsumeAP, Ask(free));
    }

    [Fact]
    public void A_song_that_is_over_can_t_end_the_next_one()
    {
        using var home = new HomeStage();
        using var battle = Open(out _);
        var info = HomeStage.Find<BattleMusicInfoView>();
        var group = info.Object.GetComponent<CanvasGroup>()!;
        info.Active(true);
        HomeStage.Run(0.6f);
        Assert.Equal(0, group.Alpha); // there is no song

        // Passing default gives the model no playback to follow. Its end and the forced fade-out
        // are thereby under way before the second song starts.
        info.Play(BattleMusicPlaybackModel.CreateAsync(MusicMaster.Get(1), true, default).RunToEnd().Result);
        HomeStage.Run(1.5f); // it plays nothing, so it ends at once
        info.ForceCanvasFadeOut();
        var player = Kelm.Common.Sound.SoundManager.Instance!.BGMPlayer;
        // Without a fade the new playback is in place at once, and the next line can hand it to
        // the second song's model.
        player.PlayWithSettings(MusicMaster.Get(2).GetBattleBgmName(), new() { FadeTime = 0 });
        info.Play(BattleMusicPlaybackModel.CreateAsync(MusicMaster.Get(2), true, player.Playback.Value).RunToEnd().Result);
        HomeStage.Run(1);
        // Whatever remained of the first song's end must not hide the title of the second one.
        // Only the explicit fade-out below may do so.
        Assert.Equal(1, group.Alpha);
        info.ForceCanvasFadeOut();
        HomeStage.Run(0.7f);
        Assert.Equal(0, group.Alpha);
    }

    [Fact]
    public void Cancelled_cut_ins_leave_nothing_on_the_screen()
    {
        using var home = new HomeStage();
        using var battle = Open(out var presenter);
        var hub = BattleSceneView.Manager!.SceneEffect;
        var king = presenter.GetViewModel().CharacterViewModelManager.Kings[0];
        var figure = BattleSceneView.Manager.GetCharacterView(king)!;
        // The tyrant cut-in is played with the figure itself, so its sorting order is noted first
        // and compared when all the cut-ins have been cancelled.
        var order = figure.SortingOrder;
        foreach (var play in new Func<CancellationToken, Task>[]
        {
            ct => hub.ActiveSkillCutInAsync(king, king.ActiveSkill!, ct),
            ct => hub.UltimateSkillCutInAsync(king, BattleActionTimelineType.UltSkillVelorin, ct),
            ct => hub.TyrantSkillCutInAsync(figure, ct),
            ct => hub.ShowFullScreenEffectAsync(Color.White, static () => Task.CompletedTask, Color.White, ct),
        })
        {
            // Each effect has to be running still after 0.3 seconds, or the cancellation would
            // prove nothing. IsCompleted is also true for a task that was cancelled or failed, so
            // this asks only that it ends promptly.
            using var cancellation = new CancellationTokenSource();
            var task = play(cancellation.Token);
            HomeStage.Run(0.3f);
            Assert.False(task.IsCompleted);
            cancellation.Cancel();
            HomeStage.Run(0.1f);
            Assert.True(task.IsCompleted);
        }
        Assert.False(hub.IsPlayingAnyCutIn());
        Assert.Equal(order, figure.SortingOrder);
        // The alternatives form one pattern and && applies to the whole of it, so views of these
        // four types may remain as long as they are inactive.
        Assert.DoesNotContain(Scenes.GetComponents<Component>(), static view =>
            view is BattleActiveSkillCutInView or BattleUltSkillCutInView or BattleTyrantSkillCutInView or BattleFullScreenEffectView && view.Object.IsActive);
    }

    static ButtonView Button(BattleKingPanelView panel, string name) =>
        panel.GetComponentsBelow<ButtonView>(inactiveToo: true).First(button => button.Object.Name == name);

    static string? Place(ButtonView button)
    {
        // The number is read only while the badge is on, as a label that is switched off could
        // still hold its last text.
        var badge = button.Transform.Children.First(static child => child.Object.Name == "ReadyView").Object;
        return badge.IsOn ? badge.GetComponentBelow<RichLabel>()!.Text : null;
    }

    static void Tap(ButtonView button) => button.Object.GetComponent<ClickButton>()!.Click();

    static IDisposable Open(out BattlePresenter presenter)
    {
        var stage = MainQuestStageMaster.Get(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage, ["101", "201"]), false));
        opened.RunToEnd().Wait();
        // A lambda can't capture an out parameter, so the presenter is kept in a local for the
        // unloading later.
        var module = presenter = opened.Result!;
        HomeStage.Run(0.3f);
        return Disposable.Create(() => PresenterLoader.UnloadModuleSceneAsync(module).RunToEnd().Wait());
    }
}

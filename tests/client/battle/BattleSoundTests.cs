/*
 * Listens to what a battle plays. The first test records the sound to files and checks that each
 * clip went through one of the volume groups for music, effects or voices, and that the room
 * effect follows the game's speed. The second asks a king for one line after another and reads
 * from the active players which of them is heard.
 */
using Framework.Utility;
using Kelm.Core.Sound;
using Kelm.DataModel;
using Kelm.Presentation;
using Kelm.Scene.Battle;

namespace Tests;

public sealed class BattleSoundTests
{
    [Fact]
    public void The_player_s_volumes_count_for_everything_that_is_heard_in_a_battle()
    {
        using var home = new HomeStage();
        var folder = Directory.CreateTempSubdirectory("heard");
        // Recording starts before the battle opens, so that its first sounds are caught too.
        Sound.Record(Path.Combine(folder.FullName, "heard.wav"));
        var stage = MainQuestStageMaster.Get(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage, ["101", "201", "301", "401"]), false));
        opened.RunToEnd().Wait();
        HomeStage.Run(8);
        // Three times the speed lowers the room value below 1. The check after the unloading shows
        // that it doesn't stay lowered.
        using (TimeScaleController.CreateScope(3))
        {
            HomeStage.Run(0.1f);
            Assert.InRange(SoundHelper.EffectGroup!.Room, 0.5f, 0.8f);
        }
        PresenterLoader.UnloadModuleSceneAsync(opened.Result!).RunToEnd().Wait();
        Assert.Equal(1, SoundHelper.EffectGroup.Room);
        Sound.Close();
        // The list of clips is complete only after Sound.Close. Its first line is a header, and of
        // the columns split by tabs the third is the group and the fourth the clip.
        var groups = File.ReadLines(Path.Combine(folder.FullName, "heard.txt")).Skip(1).Select(static line => line.Split('\t'))
            .ToLookup(static x => x[2], static x => x[3]);
        folder.Delete(recursive: true);
        // Exactly these three groups may occur. A clip played outside them would add a key and
        // escape the player's volume settings.
        Assert.Equal(["Master/BGM", "Master/SE", "Master/Voice"], groups.Select(static group => group.Key).Order());
        Assert.Contains(groups["Master/SE"], static clip => clip.StartsWith("SE_battle_damage_01"));
    }

    [Fact]
    public void A_king_says_one_thing_at_a_time_and_is_not_silenced_by_a_common_attack()
    {
        using var home = new HomeStage();
        var stage = MainQuestStageMaster.Get(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage, ["101"]), false));
        opened.RunToEnd().Wait();
        var king = opened.Result!.GetViewModel().CharacterViewModelManager.Kings[0].KingModel;
        Assert.Equal("start", Say(SystemVoiceTiming.BattleStart));
        Assert.Equal("active", Say(SystemVoiceTiming.BattleActiveSkill));
        // The skill's line replaced the one from the start of the battle, but a normal attack must
        // leave it running, so the answer is still the skill's.
        Assert.Equal("active", Say(SystemVoiceTiming.BattleNormalAttack));
        PresenterLoader.UnloadModuleSceneAsync(opened.Result!).RunToEnd().Wait();

        // Of the names of all his lines that are heard now, the last words.
        string Say(SystemVoiceTiming voice)
        {
            king.PlayVoice(voice);
            HomeStage.Run(0.1f);
            // The names are joined, so two lines heard together would give two words and fail the
            // comparison.
            return string.Join(' ', Scenes.GetComponents<AudioClipPlayer>().Where(static player => player.IsPlaying && player.Object.Name.StartsWith("voice_"))
                .Select(static player => player.Object.Name.Split('_')[^1]));
        }
    }
}

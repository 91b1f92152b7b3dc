/*
 * Checks the two ways in which a quest script reaches a battle. TryCreateAction turns a script
 * name and its JSON text into an action object, and CreateBattleStartData turns a longer JSON text
 * into waves and a player unit, filling gaps from the master data. The first is compared as text,
 * so that type and values are checked at once; the second is compared value by value.
 */
using System.Text.Json;
using Kelm.Scene.Battle.Core.BattleRule;
using Kelm.Scene.Battle.Manager;
using static Kelm.Scene.QuestMain.BattleControl.QuestMainBattleScriptDataResolver;

namespace Tests;

public sealed class BattleCommandTests
{
    /// <summary>
    /// System.Text.Json skips public fields unless told otherwise, and the values of the actions
    /// would then be missing from the compared text.
    /// </summary>
    static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };

    /// <summary>
    /// Unknown properties such as Nonsense are ignored, and missing ones stay at null, 0 or false.
    /// A known name may yield no action at all (BATTLE_TIME), which differs from a name that is not
    /// known (BATTLE_DANCE).
    /// </summary>
    [Theory]
    [InlineData("BATTLE_TIME_FORWARD", """{"AddSeconds": 1.5}""", """BattleControlAddTime {"AddSeconds":1.5}""")]
    [InlineData("BATTLE_SET_SPEED", """{"Speed": 2}""", """BattleControlSetSpeed {"Speed":2}""")]
    [InlineData("BATTLE_CONTEXT", """{"TensionUpPossibilityOnKillEnemy": 0, "Nonsense": 1}""",
        """BattleControlOverrideContext {"TensionUpPossibilityOnWaveChange":null,"TensionUpPossibilityOnKillEnemy":0,"""
        + "\"TensionUpPossibilityOnWholeBarrier\":null}")]
    [InlineData("BATTLE_ADD_ACTIVE_SKILL_GAUGE", """{"KingId": 1, "AddValue": 1000, "ForceSelectUnionSkill": true}""",
        """BattleControlActiveSkillGauge {"KingId":1,"AddValue":1000,"ForceSelectUnionSkill":true}""")]
    [InlineData("BATTLE_ADD_ULT_SKILL_GAUGE", """{"AddValue": 50}""", """BattleControlUltSkillGauge {"AddValue":50}""")]
    [InlineData("BATTLE_CHARA_ACTION_KING", """{"KingId": 1, "EnemyId": 8, "ActionIndex": 4, "TargetEnemyId": 8, "ImmediateActionIds": [5]}""",
        """BattleControlKingAction {"KingId":1,"UseActiveSkill":false,"UseTyrantSkill":false,"ActionIndex":4,"TargetEnemyId":8,"ImmediateActionIds":[5]}""")]
    [InlineData("BATTLE_CHARA_ACTION_FOE", """{"EnemyId": 8, "ActionIndex": 2, "TargetKingId": 1}""",
        """BattleControlEnemyAction {"EnemyId":8,"ActionIndex":2,"TargetKingId":1,"ImmediateActionIds":null}""")]
    [InlineData("BATTLE_CHARA_ACTION", """{"IsGuardian": true, "ExtraSkillId": 3, "ExtraSkillLevel": 2}""",
        """BattleControlGuardianAction {"ExtraSkillId":3,"ExtraSkillLevel":2,"ImmediateActionIds":null}""")]
    [InlineData("BATTLE_SET_PROVOCATION", """{"State": true, "TargetEnemyId": 1}""",
        """BattleControlSetProvocation {"State":true,"TargetKingId":0,"TargetEnemyId":1}""")]
    [InlineData("BATTLE_REMOVE_KING", """{"KingId": 3}""", """BattleControlRemoveKing {"KingId":3}""")]
    [InlineData("BATTLE_ADD_KING", """{"Level": 3}""", """BattleControlAddKing {"Data":null}""")]
    [InlineData("BATTLE_TIME", "", "none")]
    [InlineData("BATTLE_DANCE", "{}", "unknown")]
    public void A_script_and_its_text_become_what_the_battle_does(string name, string text, string expected)
    {
        // The runtime type is passed along because the serializer would otherwise write just the
        // members of the declared type.
        var said = !TryCreateAction(name, text, out var action) ? "unknown"
            : action == null ? "none" : $"{action.GetType().Name} {JsonSerializer.Serialize(action, action.GetType(), s_fields)}";
        Assert.Equal(expected, said);
    }

    /// <summary>
    /// The first text names nobody who is to act, the second is cut off. Both must throw instead of
    /// returning false, which is kept for unknown names.
    /// </summary>
    [Theory]
    [InlineData("BATTLE_CHARA_ACTION", """{"ActionIndex": 1}""")]
    [InlineData("BATTLE_SET_SPEED", """{"Speed": """)]
    public void A_text_that_says_nothing_sensible_is_refused(string name, string text) => Assert.ThrowsAny<Exception>(() => TryCreateAction(name, text, out _));

    [Fact]
    public void A_battle_is_made_of_its_text_and_the_games_rules()
    {
        using var home = new HomeStage();
        // Blank text means that there is no battle data, which is not an error.
        Assert.Null(CreateBattleStartData("\n"));
        var data = CreateBattleStartData("""
            {"IsTutorial": true, "WithoutGuardian": true,
             "Waves": [{"FieldId": 5, "WaveType": 1, "Enemies": [{"EnemyId": 1, "Level": 7}, {"EnemyId": 1, "MaxHp": 9}]}],
             "Unit": {"MaxHp": 500, "Characters": [{"MainCardId": 101, "Grade": 2, "Level": 30}, {}, {}, {}]}}
            """)!;
        Assert.Equal((BattleRuleType.Tutorial, 180u), (data.BattleRule, data.TimeLimitSec));
        var wave = Assert.Single(data.Waves);
        Assert.Equal((5u, 1u), (wave.FieldId, wave.WaveType));
        // The first enemy takes its HP from the row nearest to level 7; for the second, the MaxHp
        // in the text replaces the looked-up value.
        Assert.Equal([EnemyLevelMaster.PickNearestData(EnemyMaster.Get(1), 7).Hp, 9u], wave.Enemies.Select(static enemy => enemy.BattleParameter.MaxHp));
        // The text names no shield, so the default one is used at level 1, with the unit's MaxHp
        // of 500 in place of its own.
        Assert.Equal((ShieldMaster.Default.ShieldId, 1u, 500u),
            (data.PlayerUnit.Shield.ShieldId, data.PlayerUnit.Shield.Level, data.PlayerUnit.Shield.BattleParameter.MaxHp));
        // Empty entries become null but keep their places, so positions in the unit do not shift.
        Assert.Equal([101u, null, null, null], data.PlayerUnit.Characters!.Select(static chara => chara?.MainCardMaster.Id));
        Assert.Equal((2u, 30u), (data.PlayerUnit.Characters![0]!.King!.Grade, data.PlayerUnit.Characters[0]!.Level));
        Assert.Throws<KeyNotFoundException>(() => CreateBattleStartData("""{"Waves": [{"Enemies": [{"EnemyId": 999}]}]}"""));
    }
}

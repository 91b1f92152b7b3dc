/*
 * Names the game's sound effects and plays them through the effect player of
 * SoundManager.Instance. An SE holds only the name of its clip; Play and PreloadAsync look up the
 * manager at each call, so the static entries can be created before there is any sound. Without a
 * manager Play returns the default playback and PreloadAsync false. Entries are compared by
 * reference, which is how AddSE recognises None: another SE with an empty name is not the same.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;

namespace Kelm.Sound;

/// <summary>A sound effect by the name of its clip. Clips marked "[Cache]" stay in memory once they were heard.</summary>
public sealed class SE(string seName)
{
    /// <summary>Silence.</summary>
    public static readonly SE None = new("");
    /// <summary>
    /// The mark is part of the name and is handed on with it. It stands on the entries from here to
    /// Toggle.
    /// </summary>
    public static readonly SE OK = new("[Cache]SE_System/SE_system_0001");
    public static readonly SE Cancel = new("[Cache]SE_System/SE_system_0002");
    /// <summary>
    /// AddSE falls back to this one when it is given null.
    /// </summary>
    public static readonly SE Default = new("[Cache]SE_System/SE_system_0003");
    public static readonly SE Switch = new("[Cache]SE_System/SE_system_0004");
    public static readonly SE Scroll = new("[Cache]SE_System/SE_system_0005");
    public static readonly SE OpenWindow = new("[Cache]SE_System/SE_system_0006");
    public static readonly SE CloseWindow = new("[Cache]SE_System/SE_system_0007");
    public static readonly SE Select = new("[Cache]SE_System/SE_system_0008");
    public static readonly SE UnSelect = new("[Cache]SE_System/SE_system_0009");
    public static readonly SE Toggle = new("[Cache]SE_System/SE_system_0011");
    /// <summary>
    /// From here on the names carry no mark.
    /// </summary>
    public static readonly SE Title = new("SE_System/SE_system_0012");
    public static readonly SE TitleStart = new("SE_System/SE_system_0013");
    /// <summary>
    /// The button has a clip of its own, 0038; BattleStart below uses 0019.
    /// </summary>
    public static readonly SE BattleStartButton = new("SE_System/SE_system_0038");
    public static readonly SE BattleActiveSkillGaugeMax = new("SE_System/SE_system_0015");
    public static readonly SE BattleUltSkillGaugeMax = new("SE_System/SE_system_0016");
    public static readonly SE BattleActiveSkillReady = new("SE_System/SE_system_0017");
    public static readonly SE BattleUltSkillReady = new("SE_System/SE_system_0018");
    public static readonly SE BattleStart = new("SE_System/SE_system_0019");
    public static readonly SE BattleBossBattle = new("SE_System/SE_system_0020");
    public static readonly SE BattleWaveTransition = new("SE_System/SE_system_0021");
    public static readonly SE BattleMenuOpen = new("SE_System/SE_system_0022");
    public static readonly SE BattleActiveSkillCutIn = new("SE_System/SE_system_0023");
    public static readonly SE BattleUltSkillCutIn = new("SE_System/SE_system_0024");
    public static readonly SE BattleTyrantSkillCutIn = new("SE_System/SE_system_0025");
    public static readonly SE ResultUserLevelUp = new("SE_System/SE_system_0028");
    public static readonly SE ResultKingLevelUp = new("SE_System/SE_system_0029");
    /// <summary>
    /// Same clip as ResultKingLevelUp. SEPlayer tells repeats by name, so when both are played
    /// within the interval, only the first is heard.
    /// </summary>
    public static readonly SE KingExpUp = new("SE_System/SE_system_0029");
    public static readonly SE ResultKingLevelMax = new("SE_System/SE_system_0030");
    public static readonly SE AbilityBoardUnlockButton = new("SE_System/SE_system_0034");
    public static readonly SE OpenAnimationEffect = new("SE_System/SE_system_0035");
    public static readonly SE ResultGaugeUp = new("SE_System/SE_system_0036");
    public static readonly SE ResultApplause = new("SE_System/SE_system_0039");
    /// <summary>
    /// Shares clip 0016 with BattleUltSkillGaugeMax, so replacing that clip changes both.
    /// </summary>
    public static readonly SE ResultStar = new("SE_System/SE_system_0016");
    public static readonly SE RewardReceive = new("SE_System/SE_system_0037");
    /// <summary>
    /// Same clip as RewardReceive.
    /// </summary>
    public static readonly SE ShieldReceive = new("SE_System/SE_system_0037");
    /// <summary>
    /// Clip 0039 serves five entries: ResultApplause, this one, GradeUp, MissionComplete and
    /// DungeonEventFloorGoal.
    /// </summary>
    public static readonly SE QuestChapterClear = new("SE_System/SE_system_0039");
    public static readonly SE GradeUp = new("SE_System/SE_system_0039");
    public static readonly SE MissionComplete = new("SE_System/SE_system_0039");
    /// <summary>
    /// Clip 0040 serves this entry and the three level-ups below. ResultUserLevelUp and
    /// ResultKingLevelUp have other clips, 0028 and 0029.
    /// </summary>
    public static readonly SE AbilityBoardSkillUnlock = new("SE_System/SE_system_0040");
    public static readonly SE UserLevelUp = new("SE_System/SE_system_0040");
    public static readonly SE KingLevelUp = new("SE_System/SE_system_0040");
    public static readonly SE ShieldLevelUp = new("SE_System/SE_system_0040");
    public static readonly SE AbilityBoardSkillUnlockExit = new("SE_System/SE_system_0041");
    public static readonly SE StartAbilityBoardSkillUnlockEffect = new("SE_System/SE_system_0042");
    public static readonly SE GachaExpectationHigh = new("SE_Gacha/SE_gacha_01_high");
    public static readonly SE GachaExpectationLow = new("SE_Gacha/SE_gacha_01_low");
    public static readonly SE GachaAdvance = new("SE_Gacha/SE_gacha_02");
    public static readonly SE GachaMakerBlue = new("SE_Gacha/SE_gacha_03_maker_blue");
    public static readonly SE GachaMakerGreen = new("SE_Gacha/SE_gacha_03_maker_green");
    public static readonly SE GachaMakerOrange = new("SE_Gacha/SE_gacha_03_maker_orange");
    public static readonly SE GachaMakerPink = new("SE_Gacha/SE_gacha_03_maker_pink");
    /// <summary>
    /// The lights (04) and the decisions (05) have three clips each, told apart by the ending R, SR
    /// or SSR.
    /// </summary>
    public static readonly SE GachaLightR = new("SE_Gacha/SE_gacha_04_R");
    public static readonly SE GachaLightSR = new("SE_Gacha/SE_gacha_04_SR");
    public static readonly SE GachaLightSSR = new("SE_Gacha/SE_gacha_04_SSR");
    public static readonly SE GachaDecisionR = new("SE_Gacha/SE_gacha_05_R");
    public static readonly SE GachaDecisionSR = new("SE_Gacha/SE_gacha_05_SR");
    public static readonly SE GachaDecisionSSR = new("SE_Gacha/SE_gacha_05_SSR");
    public static readonly SE GachaReversal = new("SE_Gacha/SE_gacha_06_gyakuten");
    /// <summary>
    /// The dungeon entries take their clips from three folders: ADV, BattleSE and SE_System.
    /// </summary>
    public static readonly SE DungeonEventOpenReward = new("ADV/SE_ADV_0021");
    public static readonly SE DungeonEventRecovery = new("BattleSE/SE_battle_effect_046_01");
    public static readonly SE DungeonEventChooseBuff = new("BattleSE/SE_battle_effect_168_01");
    /// <summary>
    /// Same clip as BattleWaveTransition.
    /// </summary>
    public static readonly SE DungeonEventFloorStart = new("SE_System/SE_system_0021");
    public static readonly SE DungeonEventFloorGoal = new("SE_System/SE_system_0039");
    public static readonly SE DungeonEventStartBattlePanel = new("ADV/SE_ADV_0001");
    /// <summary>
    /// Names the clip of Scroll, but without the mark. To SEPlayer these are two names, so neither
    /// holds back the other within the interval.
    /// </summary>
    public static readonly SE DungeonEventExclamation = new("SE_System/SE_system_0005");
    /// <summary>
    /// Shares its clip with DungeonEventGladExclamation.
    /// </summary>
    public static readonly SE DungeonEventGetExclamation = new("ADV/SE_ADV_0077");
    public static readonly SE DungeonEventGladExclamation = new("ADV/SE_ADV_0077");
    public static readonly SE DungeonEventHighTension = new("SE_System/SE_system_0044");
    public static readonly SE DungeonEventBadTension = new("SE_System/SE_system_0045");
    public static readonly SE DungeonEventQuestionMark = new("SE_System/SE_system_0043");

    /// <summary>
    /// With the default interval, a second play of the same name 0.005 seconds after the first
    /// returns the default playback and is not heard. An interval of 0 still refuses a repeat at
    /// the very same time. Whoever passes loop must keep the returned playback to be able to stop
    /// it, as LoopSEGroup does.
    /// </summary>
    public AudioPlayback Play(float volume = 1, bool loop = false, float interval = ISEPlayer.SEInterval) =>
        SoundManager.Instance?.SEPlayer.Play(seName, volume, loop, interval) ?? default;

    /// <summary>Fetches the clip before its first play. False when there is none.</summary>
    public Task<bool> PreloadAsync() => SoundManager.Instance?.SEPlayer.AudioPlayer.PreloadAsync(seName) ?? Task.FromResult(false);
}

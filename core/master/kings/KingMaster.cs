/*
 * Holds a King's profile and leads from the King to its trigger skills. The skills are reached
 * through reference rows keyed by King and skill type, so a King has at most one skill of each
 * type. GetSingerName reads the clock at each call and gives an empty string, never null, while
 * the name is held back or absent.
 */
#nullable disable
using Kelm.Core.Utils;

/// <summary>A playable character.</summary>
[Master, Link("DefaultCard", typeof(CardMaster), "DefaultCardId"),
 Needs(typeof(KingStatusMaster)), Needs(typeof(KingGradeMaster)), Needs(typeof(KingClosenessLevelRewardMaster), "Id", "KingId"),
 Needs(typeof(KingQuirkyMaster), "Id", "KingId"), Needs(typeof(HomeMessageMaster), "Id", "KingId"), Needs(typeof(AlbumKingSerifMaster), "Id", "KingId"),
 Needs(typeof(CharaTrainingSerifMaster), "Id", "KingId"), Needs(typeof(BattleResultSerifMaster), "Id", "KingId")]
public sealed partial class KingMaster(uint Id, string CharacterName, string AnotherName, string ColorCode, string CharacterVoice, uint Gender,
    string EnglishName, string Singer, string Age, string Height, string Weight, string BirthDay, string BloodType, string Hobby, string Description,
    Npc Maker, DateTime StartAt, DateTime EndAt, DateTime SingerStartAt, uint DefaultCardId, string ADVCharacterName)
{
    /// <summary>The singer, once he may be named.</summary>
    public string GetSingerName() => TimeUtility.Now >= SingerStartAt ? Singer ?? "" : "";

    public KingTriggerSkillRefMaster GetChaosSkillRef() => KingTriggerSkillRefMaster.GetOrDefault(Id, TriggerSkillType.ChaosSkill);
    /// <summary>
    /// A King without a chaos skill has no reference row, and the null carries through to the
    /// result.
    /// </summary>
    public TriggerSkillMaster GetChaosSkill() => GetChaosSkillRef()?.Skill;

    /// <summary>
    /// Fixes the King and spans the skill types from None up to the largest int, so types added
    /// later are covered without a change here.
    /// </summary>
    public RangeView<KingTriggerSkillRefMaster> GetTriggerSkillList() =>
        KingTriggerSkillRefMaster.Table.FindRangeByKingIdAndTriggerSkillType((Id, TriggerSkillType.None), (Id, (TriggerSkillType)int.MaxValue));
}

[Master("KingId", "TriggerSkillType"), Link("Skill", typeof(TriggerSkillMaster), "__SkillId__")]
public sealed partial class KingTriggerSkillRefMaster(uint KingId, TriggerSkillType TriggerSkillType, uint __SkillId__) : ITriggerSkillRefMaster
{
    /// <summary>
    /// Constant, as a reference row has no column for a level.
    /// </summary>
    public uint OverrideSkillLevel => 0;
}

/// <summary>The card slots that Kings go through in turn.</summary>
[Master]
public sealed partial class KingActionPatternMaster(uint PatternId, uint LoopStartIndex, uint[] ActionIds);

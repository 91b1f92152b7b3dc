/*
 * Turns a serialized battle log into sorted lines of text. Write unpacks the log, builds lookups
 * for names, skills and granted states, makes lines from each kind of entry and then merges the
 * kinds by LoggingId. The GetName overloads fetch names from the master tables, so those must be
 * loaded first. A character, skill or state that a line refers to must have its own entry in the
 * log, or the lookup throws.
 */
namespace Kelm.Scene.Battle;

/// <summary>A battle log as people can read it: who did what to whom, in the order in which it happened.</summary>
public static class BattleLogText
{
    public static void Write(byte[] battleLog, TextWriter output)
    {
        var log = CheckedSerializer.Deserialize<BattleLog.PackData>(battleLog,
            MessagePackSerializer.DefaultOptions.WithCompression(MessagePackCompression.Lz4Block));
        var names = log.AddCharacterLogs.ToDictionary(static chara => chara.CharaId, GetName);
        var skills = log.SkillLogs.ToDictionary(static skill => skill.SkillContextId);
        // A GrantStateId may occur more than once, which ToDictionary alone would reject; the
        // first grant is enough for the name. Source looks here for negative ids: -7 finds grant
        // 7.
        var grants = log.GrantStateLogs.GroupBy(static grant => grant.GrantStateId).ToDictionary(static grant => grant.Key, static grant => grant.First());

        // Skills of type None get no line but stay in the skills lookup, so Source can still name
        // the owner behind their damage.
        IEnumerable<(BattleLog.IBattleLog Entry, string Text)> lines =
        [
            .. log.WaveChangeLogs.Select(wave => Line(wave, $"Wave {wave.WaveNum}: {QuestFieldMaster.Get(wave.FieldId).Name}")),
            .. log.AddCharacterLogs.Select(chara => Line(chara, $"{names[chara.CharaId]} enters, level {chara.Level}, {chara.RestHp} HP")),
            .. log.SkillLogs.Where(static skill => skill.MasterType != BattleLog.SkillMasterType.None)
                .Select(skill => Line(skill, $"{names[skill.OwnerId]} {GetDeed(skill)}")),
            .. log.GrantStateLogs.Select(grant => Line(grant, $"{names[grant.TargetCharaId]} gets {GetName(grant)} for {grant.Duration:0.#} s")),
            .. log.DamageLogs.Select(damage => Line(damage,
                $"{Source(damage.SourceContextId)} hits {names[damage.TargetCharaId]}: {damage.DamageValue} damage{Remarks(damage)}, {damage.RestHp} HP left")),
            .. log.RecoverLogs.Select(recover => Line(recover,
                $"{Source(recover.SourceContextId)} heals {names[recover.TargetCharaId]}: {recover.RecoverValue}, {recover.RestHp} HP now")),
        ];
        // The lines are grouped by kind until here, so LoggingId restores the order across kinds.
        // A time of 12.5 is padded to seven characters.
        foreach (var (entry, text) in lines.OrderBy(static line => line.Entry.LoggingId)) output.WriteLine($"{entry.BattleTime,7:0.00}  {text}");

        static (BattleLog.IBattleLog, string) Line(BattleLog.IBattleLog entry, string text) => (entry, text);
        // What a state does over time bears the number of the state, as a negative one.
        string Source(int contextId) => contextId < 0 ? GetName(grants[-contextId]) : names[skills[contextId].OwnerId];
    }

    /// <summary>
    /// Enemies carry their CharaId, since several can share one master entry and name.
    /// </summary>
    static string GetName(BattleLog.AddCharacter chara) => (BattleCharacterType)chara.CharacterType switch
    {
        BattleCharacterType.King => CardMaster.Get(chara.MasterId).King.CharacterName,
        BattleCharacterType.Enemy => $"{EnemyMaster.Get(chara.MasterId).EnemyName}#{chara.CharaId}",
        _ => ShieldMaster.GetOrDefault(chara.MasterId)?.ShieldName ?? "The guardian",
    };

    // Who only accompanies others in a union skill has no skill of his own, nor have all passive skills together.
    static string GetDeed(BattleLog.Skill skill) => (skill.MasterType, skill.ActionType) switch
    {
        (BattleLog.SkillMasterType.CompositeSkill, BattleActionType.AutoSkill1) => "joins in",
        (BattleLog.SkillMasterType.CompositeSkill, BattleActionType.Passive) => "begins with passive skills",
        _ => "uses " + GetName(skill),
    };

    /// <summary>
    /// The union case comes first and finds its master by SkillId divided by UnionSkillIdBase; in
    /// the last case a missing or empty name falls back to the action type.
    /// </summary>
    static string GetName(BattleLog.Skill skill) => (skill.MasterType, skill.ActionType) switch
    {
        (BattleLog.SkillMasterType.UnionSkill, _) => UnionSkillMaster.Get(skill.SkillId / BattleLog.UnionSkillIdBase).SkillName,
        (BattleLog.SkillMasterType.CompositeSkill, BattleActionType.NormalAttack) => BattleExtraSkillMaster.NormalAttack.SkillName,
        _ => BattleLoggerModel.GetSkillMaster(skill)?.SkillName is { Length: > 0 } name ? name : skill.ActionType.ToString(),
    };

    static string GetName(BattleLog.GrantState grant) => BattleStateMaster.Get(grant.StateMasterId).Definition?.StateName ?? $"state {grant.StateMasterId}";

    /// <summary>
    /// Empty for a plain hit without an attribute relation.
    /// </summary>
    static string Remarks(BattleLog.Damage damage) =>
        (damage.IsCritical ? ", critical" : "") + (damage.AttrRel == BattleAttributeRelation.None ? "" : $", {damage.AttrRel}".ToLowerInvariant());
}

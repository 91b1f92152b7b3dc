/*
 * Holds a card's battle values and skill levels, and separately its gambits. UserGambit knows only
 * the CardMasterId, not a UserCardId.
 */
#nullable disable

namespace Model.Card;

[MessagePackObject]
public partial class UserCard
{
    [Key(0)] public ulong UserCardId { get; set; }
    [Key(1)] public uint CardMasterId { get; set; }
    [Key(2)] public BattleParameter BattleParameter { get; set; }
    [Key(3)] public uint UltimateVelorinSkillLevel { get; set; }
    [Key(4)] public uint UltimateSacredSkillLevel { get; set; }
    [Key(5)] public uint UltimateTyrantSkillLevel { get; set; }
    [Key(6)] public uint ActiveSkillLevel { get; set; }
    [Key(7)] public uint AutoSkill1Level { get; set; }
    [Key(8)] public uint AutoSkill2Level { get; set; }
}

[MessagePackObject]
public partial class UserGambit
{
    [Key(0)] public uint CardMasterId { get; set; }
    /// <summary>
    /// MessagePack carries this as a plain string, so malformed JSON shows only when the text is
    /// parsed.
    /// </summary>
    [Key(1)] public string GambitJson { get; set; }
}

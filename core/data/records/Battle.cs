/*
 * Describes the waves of a battle stage as MessagePack records: a wave holds its enemies, and each
 * enemy its level and battle values. Integer keys are positions in an array, so a key that is
 * renumbered or reused makes data written before read into the wrong property.
 */
#nullable disable

namespace Model.Battle;

[MessagePackObject]
public partial class BattleEnemyData
{
    [Key(0)] public uint EnemyId { get; set; }
    [Key(1)] public uint Level { get; set; }
    [Key(2)] public BattleParameter BattleParameter { get; set; }
}

[MessagePackObject]
public partial class BattleParameter
{
    /// <summary>
    /// Cards, Kings, shields and the user's status nest this type too, so a changed key alters
    /// their data as well.
    /// </summary>
    [Key(0)] public uint MaxHp { get; set; }
    [Key(1)] public uint PhysicAttack { get; set; }
    [Key(2)] public uint PhysicDefense { get; set; }
    [Key(3)] public uint MagicAttack { get; set; }
    [Key(4)] public uint MagicDefense { get; set; }
    [Key(5)] public uint Speed { get; set; }
    [Key(6)] public uint ResistRed { get; set; }
    [Key(7)] public uint ResistBlue { get; set; }
    [Key(8)] public uint ResistYellow { get; set; }
    [Key(9)] public uint ResistGreen { get; set; }
    [Key(10)] public uint ResistWhite { get; set; }
    [Key(11)] public uint ResistBlack { get; set; }
}

[MessagePackObject]
public partial class BattleStageWaveData
{
    [Key(0)] public uint WaveId { get; set; }
    [Key(1)] public BattleEnemyData[] Enemies { get; set; }
    [Key(2)] public uint FieldId { get; set; }
    /// <summary>Empty plays the music of the field.</summary>
    [Key(3)] public string BgmResourceName { get; set; }
    /// <summary>1 is the boss wave.</summary>
    [Key(4)] public uint WaveType { get; set; }
}

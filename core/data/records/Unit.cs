#nullable disable

namespace Model.Unit;

[MessagePackObject]
public partial class UserUnit
{
    [Key(0)] public uint UnitId { get; set; }
    [Key(1)] public string UnitName { get; set; }
    /// <summary>A missing or null entry is an empty frame.</summary>
    [Key(2)] public UserUnitCharacter[] Characters { get; set; }
    [Key(3)] public uint ShieldId { get; set; }
}

[MessagePackObject]
public partial class UserUnitCharacter
{
    /// <summary>A card master id, as are the sub cards; 0 is an empty place.</summary>
    [Key(0)] public uint MainCardId { get; set; }
    [Key(1)] public uint[] SubCardIds { get; set; }
    [Key(2)] public UserUnitCharacterFlag Flags { get; set; }
    /// <summary>Ids of single pieces; 0 is an empty slot.</summary>
    [Key(3)] public ulong[] UserEquipmentIds { get; set; }
}

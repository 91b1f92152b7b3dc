namespace Kelm.Enums;

/// <summary>Whether a card brings a bonus in the event for which its list was opened.</summary>
public enum EventBonusType { Undefined = -1, None = 0, Has = 1 }

public enum EquipmentFilterOption { None = 0, Has = 1 }

public enum EquipmentFilterName { None = 0, Edit = 1 }

public enum EquipmentFilterLock { UnLock = 0, Lock = 1 }

public enum EquipmentFilterParameter
{
    Hp = 0,
    PhysicAttack = 1,
    PhysicDefense = 2,
    Speed = 3,
    MagicAttack = 4,
    MagicDefense = 5,
    RedResist = 6,
    BlueResist = 7,
    YellowResist = 8,
    GreenResist = 9,
    WhiteResist = 10,
    BlackResist = 11,
}

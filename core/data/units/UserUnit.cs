/*
 * Lets a user's unit and shield look up their master by id on each read.
 */
#nullable disable

namespace Model.Unit
{
    public partial class UserUnit
    {
        [IgnoreMember] public UnitMaster UnitMaster => UnitMaster.Get(UnitId);
    }
}

namespace Model.Shield
{
    public partial class UserShield
    {
        [IgnoreMember] public ShieldMaster ShieldMaster => ShieldMaster.Get(ShieldId);
    }
}

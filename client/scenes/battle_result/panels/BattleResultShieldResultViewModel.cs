namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>What another level has made of a shield.</summary>
public sealed class BattleResultShieldResultViewModel(UserShield before, UserShield after)
{
    public ShieldMaster ShieldMaster { get; } = after.ShieldMaster;
    public ShieldLevelMaster ShieldBeforeLevelMaster { get; } = ShieldLevelMaster.Get((before.ShieldId, before.Level));
    public ShieldLevelMaster ShieldLevelMaster { get; } = ShieldLevelMaster.Get((after.ShieldId, after.Level));

    public uint DiffPhysicDefense => ShieldLevelMaster.PhysicDefense - ShieldBeforeLevelMaster.PhysicDefense;
    public uint DiffMagicDefense => ShieldLevelMaster.MagicDefense - ShieldBeforeLevelMaster.MagicDefense;

    /// <summary>Against the attribute that the shield wards off, which is not its own.</summary>
    public uint AttributeResist => GetResist(ShieldLevelMaster);
    public uint DiffAttributeResist => AttributeResist - GetResist(ShieldBeforeLevelMaster);

    uint GetResist(ShieldLevelMaster level) => BattleParameterHelper.GetResistAttributeValue(level, ShieldMaster.Attribute.GetWardedAttribute());
}

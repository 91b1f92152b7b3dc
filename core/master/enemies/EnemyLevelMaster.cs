#nullable disable

/// <summary>The battle values of a group of enemies at one level.</summary>
[Master("GroupId", "Level")]
public sealed partial class EnemyLevelMaster(uint GroupId, uint Level, uint Hp, uint PhysicAttack, uint PhysicDefense, uint MagicAttack,
    uint MagicDefense, uint Speed) : IBattleParameter
{
    public uint MaxHp => Hp;
    public uint ResistRed => 0;
    public uint ResistBlue => 0;
    public uint ResistYellow => 0;
    public uint ResistGreen => 0;
    public uint ResistWhite => 0;
    public uint ResistBlack => 0;

    /// <summary>The row of this level, else of the highest level below it, else of the lowest there is.</summary>
    public static EnemyLevelMaster PickNearestData(EnemyMaster enemyMaster, uint level)
    {
        var levels = Table.FindByGroupId(enemyMaster.EnemyGroup.GroupId);
        var nearest = levels.First;
        foreach (var row in levels)
            if (row.Level <= level) nearest = row;
        return nearest;
    }
}

#nullable disable

/// <summary>The battle values that a card adds at a level.</summary>
[Master("Id", "Level")]
public sealed partial class CardLevelMaster(uint Id, uint Level, uint PhysicAttack, uint MagicAttack, uint Speed, uint Hp, uint PhysicDefense,
    uint MagicDefense, uint ResistRed, uint ResistBlue, uint ResistYellow, uint ResistGreen, uint ResistWhite, uint ResistBlack) : IBattleParameter
{
    public uint MaxHp => Hp;
}

#nullable disable

namespace Model.Battle;

public partial class BattleParameter : IBattleParameter
{
    /// <summary>A copy. Null gives zeros.</summary>
    public static BattleParameter Create(IBattleParameter param) => param == null ? new() : new()
    {
        MaxHp = param.MaxHp,
        PhysicAttack = param.PhysicAttack,
        PhysicDefense = param.PhysicDefense,
        MagicAttack = param.MagicAttack,
        MagicDefense = param.MagicDefense,
        Speed = param.Speed,
        ResistRed = param.ResistRed,
        ResistBlue = param.ResistBlue,
        ResistYellow = param.ResistYellow,
        ResistGreen = param.ResistGreen,
        ResistWhite = param.ResistWhite,
        ResistBlack = param.ResistBlack,
    };
}

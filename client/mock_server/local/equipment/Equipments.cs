using Kelm.Extensions;
using MockServer.Logic;

namespace MockServer.Local;

static class Equipments
{
    public static EquipmentRow Get(ulong id) => EquipmentTable.Instance.FindByKey(id) ?? throw new KeyNotFoundException($"The player has no piece of equipment {id}.");

    public static EquipmentRow Make(EquipmentMaster master)
    {
        var piece = new EquipmentRow { UserEquipmentId = Player.NextId(), EquipmentMasterId = master.Id, Grade = 1, LevelAndExp = new() { Level = 1 } };
        DrawOptions(piece);
        EquipmentTable.Instance.Insert(piece);
        return piece;
    }

    /// <summary>What goes beyond the last level of the piece's grade is lost.</summary>
    public static void AddExp(EquipmentRow piece, uint exp)
    {
        var rarity = EquipmentMaster.Get(piece.EquipmentMasterId).Rarity;
        var last = EquipmentLevelMaster.GetNeedExp(rarity, piece.Grade, EquipmentLevelMaster.GetMaxLevel(rarity, piece.Grade));
        piece.LevelAndExp.Exp = Math.Min(piece.LevelAndExp.Exp.Plus(exp), last);
        piece.LevelAndExp.Level = EquipmentLevelMaster.GetLevel(rarity, piece.Grade, piece.LevelAndExp.Exp);
        EquipmentTable.Instance.Update(piece);
    }

    /// <summary>As many as the piece's grade opens. Some pieces always have certain ones.</summary>
    public static void DrawOptions(EquipmentRow piece)
    {
        var master = EquipmentMaster.Get(piece.EquipmentMasterId);
        var open = EquipmentGradeMaster.GetOrDefault(master.Rarity, piece.Grade)?.OptionLotteryNum ?? 0;
        uint[] confirmedOnes = [master.ConfirmedOptionId1, master.ConfirmedOptionId2, master.ConfirmedOptionId3];
        var left = EquipmentOptionMaster.Table.All
            .Where(option => (option.FixedSlot is EquipmentSlot.None || option.FixedSlot == master.Slot) && !confirmedOnes.Contains(option.Id)).ToList();
        piece.OptionId1 = Draw(1, master.ConfirmedOptionId1);
        piece.OptionId2 = Draw(2, master.ConfirmedOptionId2);
        piece.OptionId3 = Draw(3, master.ConfirmedOptionId3);

        uint Draw(uint place, uint confirmed)
        {
            if (confirmed != 0 || place > open || left.Count == 0) return confirmed;
            var kinds = left.GroupBy(static option => option.Rarity).ToList();
            var lot = Dice.Next(0, kinds.Sum(static kind => GetShare(kind.Key)));
            var options = kinds.First(kind => (lot -= GetShare(kind.Key)) < 0).ToList();
            var option = options[Dice.Next(0, options.Count)];
            left.Remove(option);
            return option.Id;
        }
    }

    /// <summary>How many of a hundred traits are of this rarity.</summary>
    static int GetShare(EquipmentRarity rarity) => rarity switch { EquipmentRarity.SSR => 10, EquipmentRarity.SR => 30, _ => 60 };
}

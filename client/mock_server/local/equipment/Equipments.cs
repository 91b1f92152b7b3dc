/*
 * Holds the rules for a player's equipment: finding and making pieces, experience, prices and the
 * drawing of traits. DrawOptions empties the places and calls FillOptions, which fills the open
 * ones with the help of DrawOption. Only AddExp saves the row; after the other changes the caller
 * must do it.
 */
using Kelm.DataModel;
using Kelm.Extensions;
using MockServer.Logic;

namespace MockServer.Local;

static class Equipments
{
    public static EquipmentRow Get(ulong id) =>
        EquipmentTable.Instance.FindByKey(id) ?? throw new KeyNotFoundException($"The player has no piece of equipment {id}.");

    /// <summary>A new piece, which is nobody's yet.</summary>
    public static EquipmentRow Make(EquipmentMaster master)
    {
        // The grade must be set before the draw, because it decides how many places are open.
        var piece = new EquipmentRow { UserEquipmentId = Player.NextId(), EquipmentMasterId = master.Id, Grade = 1, LevelAndExp = new() { Level = 1 } };
        DrawOptions(piece);
        return piece;
    }

    /// <summary>What goes beyond the last level of the piece's grade is lost.</summary>
    public static void AddExp(EquipmentRow piece, uint exp)
    {
        var rarity = EquipmentMaster.Get(piece.EquipmentMasterId).Rarity;
        var last = EquipmentLevelMaster.GetNeedExp(rarity, piece.Grade, EquipmentLevelMaster.GetMaxLevel(rarity, piece.Grade));
        // Exp is the total so far, not the progress within a level. With a last level at 1,000, a
        // piece at 900 that gets 300 stops at 1,000. The level is read from the capped total, so
        // this comes first.
        piece.LevelAndExp.Exp = Math.Min(piece.LevelAndExp.Exp.Plus(exp), last);
        piece.LevelAndExp.Level = EquipmentLevelMaster.GetLevel(rarity, piece.Grade, piece.LevelAndExp.Exp);
        EquipmentTable.Instance.Update(piece);
    }

    public static uint GetLevelPrice(EquipmentRow piece, uint exp) =>
        GrowthPrice.OfExp(new UserEquipmentDataModel(piece).LevelDataModel, exp, CampaignCategory.EquipmentMoney);

    public static ConsumeItem[] GetGradePrice(EquipmentRow piece)
    {
        var data = new UserEquipmentDataModel(piece);
        // At the last grade there is no next row, and the price is asked for with no items and 0
        // money.
        var next = EquipmentGradeMaster.GetOrDefault(data.Rarity, piece.Grade + 1);
        return GrowthPrice.OfGrade(data.LevelDataModel, next?.GetNeedItems(), next?.NeedMoney ?? 0, CampaignCategory.EquipmentMoney);
    }

    /// <summary>
    /// The price of a single draw; the caller multiplies it.
    /// </summary>
    public static uint GetDrawPrice() =>
        GrowthPrice.Of(TrainingTargetType.Lottery, CommonValueType.EquipmentLotteryCost.GetUInt(0), CampaignCategory.EquipmentMoney);

    /// <summary>Draws all traits anew, but those that the piece always has. Tells whether one of the rarest is among them.</summary>
    public static bool DrawOptions(EquipmentRow piece)
    {
        // Zero marks an empty place.
        piece.OptionId1 = piece.OptionId2 = piece.OptionId3 = 0;
        return FillOptions(piece);
    }

    /// <summary>Gives a trait to each place that the piece's grade opens and that has none yet.</summary>
    public static bool FillOptions(EquipmentRow piece)
    {
        var master = EquipmentMaster.Get(piece.EquipmentMasterId);
        // Without a row for this grade no place is open and nothing changes.
        var open = EquipmentGradeMaster.GetOrDefault(master.Rarity, piece.Grade)?.OptionLotteryNum ?? 0;
        uint[] always = [master.ConfirmedOptionId1, master.ConfirmedOptionId2, master.ConfirmedOptionId3];
        uint[] options = [piece.OptionId1, piece.OptionId2, piece.OptionId3];
        var isRare = false;
        for (var i = 0; i < options.Length && i < open; i++)
        {
            if (options[i] != 0) continue;
            options[i] = always[i];
            // A fixed trait fills its place without a draw and never counts as rare. All fixed
            // traits are barred from the draw, even those of later places. With 0, 7, 0 fixed and
            // three places open, the first is drawn, say 12, the second is 7, and the third can be
            // neither. If nothing is left, the place stays 0.
            if (options[i] != 0 || DrawOption(master.Slot, [.. always, .. options]) is not { } drawn) continue;
            options[i] = drawn.Id;
            isRare |= drawn.Rarity == EquipmentRarity.SSR;
        }
        (piece.OptionId1, piece.OptionId2, piece.OptionId3) = (options[0], options[1], options[2]);
        return isRare;
    }

    /// <summary>Null when nothing is left.</summary>
    static EquipmentOptionMaster? DrawOption(EquipmentSlot slot, uint[] taken)
    {
        var kinds = EquipmentOptionMaster.Table.All
            .Where(option => (option.FixedSlot is EquipmentSlot.None || option.FixedSlot == slot) && !taken.Contains(option.Id))
            .GroupBy(static option => option.Rarity).Select(static kind => kind.ToArray()).ToArray();
        if (kinds.Length == 0) return null;
        // Only rarities that still have a trait take part, so the shares are out of 100 only while
        // SSR, SR and one other remain; without SSR they are out of 90.
        var lot = Dice.Next(0, kinds.Sum(static kind => GetShare(kind[0].Rarity)));
        // Walks along the shares until the lot falls below zero: with 10, 30, 60 a lot of 25 goes
        // to 15, then -15, and picks the second. The lot is smaller than the sum, so First finds
        // one.
        var options = kinds.First(kind => (lot -= GetShare(kind[0].Rarity)) < 0);
        return options[Dice.Next(0, options.Length)];
    }

    /// <summary>How many of a hundred traits are of this rarity.</summary>
    static int GetShare(EquipmentRarity rarity) => rarity switch { EquipmentRarity.SSR => 10, EquipmentRarity.SR => 30, _ => 60 };
}

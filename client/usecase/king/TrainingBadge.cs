using Kelm.Core;
using Kelm.UseCase.Item;
using Model.Level;

namespace Kelm.UseCase.King;

/// <summary>Whether something can be trained now. Kings and equipment share the rule and the price of experience.</summary>
static class TrainingBadge
{
    /// <summary>Without a next grade the highest one is reached.</summary>
    public static bool CanLevelOrGradeUp(IUserItemUseCase items, ItemType expItemType, LevelDataModel level, uint? gradeMoney, List<ConsumeItem>? gradeItems)
    {
        var money = items.GetNumber((uint)ItemId.Money);
        if (level.IsLevelMax) return money >= gradeMoney && gradeItems!.TrueForAll(need => items.GetNumber(need.ItemMasterId) >= need.Number);

        (long Number, long Exp)[] expItems =
        [
            .. ItemMaster.Table.FindByItemType(expItemType)
                .Select(item => ((long)items.GetNumber(item), (long)item.GetValues<ExpItemValues>().AddExp))
                .Where(static item => item.Item2 > 0)
                .OrderByDescending(static item => item.Item2),
        ];
        var needed = (long)level.NextLevelNeedTotalExp - level.TotalExp;
        var used = expItems.Sum(static item => item.Number * item.Exp);
        if (used < needed) return false;
        // The player pays for all experience that he gives, so leave out what the level doesn't need, the largest items first.
        foreach (var (number, exp) in expItems) used -= Math.Min((used - needed) / exp, number) * exp;
        return money >= used * CommonValueType.KingTrainingCost.GetUInt();
    }
}

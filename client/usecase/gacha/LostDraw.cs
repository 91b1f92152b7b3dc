using Kelm.UseCase.Card;
using Kelm.UseCase.Item;
using Kelm.UseCase.Login;

namespace Kelm.UseCase.Gacha;

/// <summary>
/// A server carries out a draw even when its answer gets lost and the player gives up waiting. What it has brought is seen at the next
/// login by what he owns, and shown to him at the booth.
/// </summary>
public static class LostDraw
{
    static LostDrawSaveData Saved => LostDrawSaveData.Instance;

    /// <summary>Before each draw.</summary>
    public static void Expect()
    {
        var items = UserItemUseCaseFactory.Create();
        Saved.UserId = UserAccountSaveData.Instance.UserId;
        Saved.CardIds = [.. UserCardUseCaseFactory.Create().GetList().Select(static card => card.CardMasterId)];
        Saved.Pieces = CardMaster.Table.All.Select(static card => card.PieceItem).OfType<ItemMaster>().DistinctBy(static piece => piece.Id)
            .ToDictionary(static piece => piece.Id, piece => items.GetNumber(piece));
        Saved.Save();
    }

    /// <summary>The server has answered, whatever it said.</summary>
    public static void Forget()
    {
        Saved.CardIds = null;
        Saved.Save();
    }

    /// <summary>After a login: each card that is new, and each piece into which another one was turned.</summary>
    public static void Find()
    {
        if (Saved.CardIds is not { } before) return;
        if (Saved.UserId == UserAccountSaveData.Instance.UserId)
        {
            var (cards, items) = (UserCardUseCaseFactory.Create(), UserItemUseCaseFactory.Create());
            Saved.Results = [.. CardMaster.Table.All.OrderBy(static card => card.Rarity).SelectMany(card =>
            {
                var isNew = !before.Contains(card.Id) && cards.GetOrDefault(card.Id) != null;
                var pieces = card.PieceItem is { } piece ? (int)items.GetNumber(piece) - (int)Saved.Pieces.GetValueOrDefault(piece.Id) : 0;
                var drawn = new RewardData { RewardType = RewardType.Card, RewardId = card.Id, RewardNum = 1 };
                return Enumerable.Repeat(new RewardResult { Reward = drawn }, isNew ? 1 : 0)
                    .Concat(Enumerable.Repeat(new RewardResult { Reward = drawn, Converted = card.PieceItem?.ToRewardData(1) }, Math.Max(0, pieces)));
            })];
        }
        Forget();
    }

    /// <summary>What the player hasn't seen; none the next time.</summary>
    public static RewardResult[] Take()
    {
        var results = Saved.Results;
        if (results.Length == 0) return results;
        Saved.Results = [];
        Saved.Save();
        return results;
    }
}

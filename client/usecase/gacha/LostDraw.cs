using Kelm.UseCase.Card;
using Kelm.UseCase.Item;
using Kelm.UseCase.UserData;

namespace Kelm.UseCase.Gacha;

/// <summary>
/// A server carries out a draw even when its answer gets lost and the player gives up waiting, or closes the game before he has seen his
/// cards. They are shown to him when he comes to the booth again. Without an answer they are known at the next login by what he owns.
/// </summary>
public static class LostDraw
{
    static LostDrawSaveData Saved => LostDrawSaveData.Instance;

    /// <summary>Before each draw.</summary>
    public static void Expect()
    {
        var items = UserItemUseCaseFactory.Create();
        Saved.CreateUserAt = CreateUserAt;
        Saved.CardIds = [.. UserCardUseCaseFactory.Create().GetList().Select(static card => card.CardMasterId)];
        Saved.Pieces = CardMaster.Table.All.Select(static card => card.PieceItem).OfType<ItemMaster>().DistinctBy(static piece => piece.Id)
            .ToDictionary(static piece => piece.Id, piece => items.GetNumber(piece));
        Saved.Save();
    }

    /// <summary>The server has answered.</summary>
    public static void Keep(RewardResult[] results)
    {
        (Saved.CardIds, Saved.Results) = (null, results);
        Saved.Save();
    }

    /// <summary>The player has seen what the draw has brought, or it was refused.</summary>
    public static void Forget() => LostDrawSaveData.Delete();

    /// <summary>After a login: each card that is new, and each piece into which another one was turned.</summary>
    public static void Find()
    {
        if (!IsOwn || Saved.CardIds is not { } before) return;
        var (cards, items) = (UserCardUseCaseFactory.Create(), UserItemUseCaseFactory.Create());
        Keep([.. CardMaster.Table.All.OrderBy(static card => card.Rarity).SelectMany(card =>
        {
            var isNew = !before.Contains(card.Id) && cards.GetOrDefault(card.Id) != null;
            var pieces = card.PieceItem is { } piece ? (int)items.GetNumber(piece) - (int)Saved.Pieces.GetValueOrDefault(piece.Id) : 0;
            var drawn = new RewardData { RewardType = RewardType.Card, RewardId = card.Id, RewardNum = 1 };
            return Enumerable.Repeat(new RewardResult { Reward = drawn }, isNew ? 1 : 0)
                .Concat(Enumerable.Repeat(new RewardResult { Reward = drawn, Converted = card.PieceItem?.ToRewardData(1) }, Math.Max(0, pieces)));
        })]);
    }

    /// <summary>What the player hasn't seen.</summary>
    public static RewardResult[] Unseen => IsOwn ? Saved.Results : [];

    /// <summary>Or somebody else drew on this device before, perhaps with the same id: the server on the device knows only one.</summary>
    static bool IsOwn => Saved.CreateUserAt == CreateUserAt;

    static long CreateUserAt => UserDataUseCaseFactory.Create().Get().CreateUserAt;
}

/*
 * Grants rewards to the player and gathers what the client has to learn about them. SendReward
 * chooses by the type of the reward; the method chosen changes the database and puts the changed
 * rows into the ResultBuilder, and SendReward then adds the result with the reward written into
 * it. A builder can be passed through several calls, and ToResultGroup turns its contents into one
 * answer at the end.
 */
using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Logic;

public static class MockLogicReward
{
    /// <summary>
    /// The master row is looked up before anything is granted, so an unknown id or type throws with
    /// the player's holdings unchanged.
    /// </summary>
    public static void SendReward(ResultBuilder builder, RewardData reward)
    {
        var result = reward.RewardType switch
        {
            RewardType.Item => SendRewardItem(builder, Started(ItemMaster.Get(reward.RewardId), reward), reward.RewardNum),
            RewardType.Card => SendRewardCard(builder, Started(CardMaster.Get(reward.RewardId), reward)),
            RewardType.Shield => SendRewardShield(builder, Started(ShieldMaster.Get(reward.RewardId), reward)),
            RewardType.FreeDia => SendRewardCurrency(builder, true, reward.RewardNum),
            RewardType.PaymentDia => SendRewardCurrency(builder, false, reward.RewardNum),
            _ => throw new NotSupportedException($"RewardType not supported.{reward.RewardType}"),
        };
        result.Reward = reward;
        builder.Add(result);
    }

    static RewardResult SendRewardItem(ResultBuilder builder, ItemMaster item, uint number)
    {
        builder.Add(MockLogicUserItem.AddItemData(item, number));
        return new();
    }

    /// <summary>A card that the player owns turns into a piece of it.</summary>
    static RewardResult SendRewardCard(ResultBuilder builder, CardMaster card)
    {
        // The King comes first: adding the card would bring him along, and he would then no longer
        // be seen as new.
        var isNewKing = MockLogicUserKing.AddData(card.King);
        var isNewCard = MockLogicUserCard.AddData(card);
        var result = new RewardResult();
        // For a card that the player owns and that has no piece, nothing is granted, but a result
        // is still returned.
        if (!isNewCard && card.PieceItem is { } piece)
        {
            result.Converted = piece.ToRewardData(1);
            // The result of this call is dropped on purpose: the piece appears as Converted in the
            // card's own result, and only its item row goes to the builder.
            SendRewardItem(builder, piece, 1);
        }
        // AddData answers only with true or false, so the new rows are read back. They can't be
        // missing, as they have just been inserted.
        if (isNewKing) builder.Add(MockDatabaseUserKing.Instance.FindByKey(card.King.Id)!);
        if (isNewCard) builder.Add(MockDatabaseUserCard.Instance.FindByKey(card.Id)!);
        return result;
    }

    static RewardResult SendRewardShield(ResultBuilder builder, ShieldMaster shield)
    {
        // A shield that the player owns adds no row; the reward is still listed among the results.
        if (MockLogicUserShield.AddData(shield) is { } row) builder.Add(row);
        return new();
    }

    static RewardResult SendRewardCurrency(ResultBuilder builder, bool isFree, uint number)
    {
        MockLogicUserStatus.AddCurrency(isFree, number);
        builder.Add(MockLogicUserStatus.Row);
        return new();
    }

    static T Started<T>(T? master, RewardData reward) where T : class =>
        master ?? throw new KeyNotFoundException($"{reward.RewardType} {reward.RewardId} has not started.");

    /// <summary>Everything that a call has granted, and every row that changed by it.</summary>
    public sealed class ResultBuilder
    {
        readonly List<RewardResult> _results = [];
        readonly List<MockDataUserCard> _cards = [];
        readonly List<MockDataUserItem> _items = [];
        readonly List<MockDataUserKing> _kings = [];
        readonly List<MockDataUserShield> _shields = [];
        readonly List<MockDataUserStatus> _status = [];

        /// <summary>
        /// Throws while no result has been added.
        /// </summary>
        public RewardResult Last => _results[^1];

        public void Add(RewardResult result) => _results.Add(result);
        public void Add(MockDataUserCard card) => _cards.Add(card);
        public void Add(MockDataUserItem item) => _items.Add(item);
        public void Add(MockDataUserKing king) => _kings.Add(king);
        public void Add(MockDataUserShield shield) => _shields.Add(shield);
        public void Add(MockDataUserStatus status) => _status.Add(status);

        /// <summary>
        /// Rows are converted only here, after equal ones have been reduced to one, so that an item
        /// granted twice needn't appear twice. Of the status rows the last one counts; without any,
        /// the currency is null.
        /// </summary>
        public RewardResultGroup ToResultGroup() => new()
        {
            RewardResults = [.. _results],
            UserItems = [.. _items.Distinct().Select(UserItemConverter.Convert)],
            UserCards = [.. _cards.Distinct().Select(UserCardConverter.Convert)],
            UserKings = [.. _kings.Distinct().Select(UserKingConverter.Convert)],
            UserShields = [.. _shields.Distinct().Select(UserShieldConverter.Convert)],
            UserCurrency = _status.LastOrDefault() is { } status ? UserStatusConverter.ConvertUserCurrency(status) : null,
        };
    }
}

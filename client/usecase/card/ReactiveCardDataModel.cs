using Kelm.DataModel;
using Kelm.UseCase.Utility;

namespace Kelm.UseCase.Card;

/// <summary>One card of the player, for screens that stay open while it changes. Found by its master id.</summary>
public sealed class ReactiveCardDataModel(UserCardDataModel data) : ReactiveDataModelBase<Dictionary<uint, ReactiveCardDataModel>>
{
    readonly ReactiveValue<UserCardDataModel> _data = new(data);
    readonly ReactiveValue<bool> _badge = new();

    public ReadOnlyReactiveValue<UserCardDataModel> DataModel => _data;

    /// <summary>A panel of its ability board can be opened.</summary>
    public ReadOnlyReactiveValue<bool> Badge => _badge;
    public CardMaster Master => _data.Value.Master!;
    public KingMaster KingMaster => _data.Value.King;

    public static ReactiveCardDataModel? GetOrDefault(uint cardId) => Instance.GetValueOrDefault(cardId);

    public static void UpdateOrCreate(UserCard userCard)
    {
        var data = new UserCardDataModel(userCard);
        if (GetOrDefault(userCard.CardMasterId) is { } known) known._data.Set(data);
        else Instance.Add(userCard.CardMasterId, new(data));
    }

    internal void InternalUpdateBadgeState(bool value) => _badge.Set(value);
}

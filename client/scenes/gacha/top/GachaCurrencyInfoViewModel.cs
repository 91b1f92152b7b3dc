using Kelm.Core;
using Kelm.UseCase.Item;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.Gacha.ViewModel;

/// <summary>What the player can pay with, as far as the group on the screen takes it.</summary>
public sealed class GachaCurrencyInfoViewModel(ReactiveUserStatusModel userStatus) : IDisposable
{
    readonly IUserItemUseCase _userItemUseCase = UserItemUseCaseFactory.Create();
    readonly SerialDisposable _ticketSubscription = new();

    public ReactiveUserStatusModel UserStatus { get; } = userStatus;

    /// <summary>The kind of ticket on show.</summary>
    public ReactiveValue<UserItem> SelectedItem { get; } = new();

    /// <summary>Whether draws bring crowns here, for which cards can be had.</summary>
    public ReactiveValue<bool> IsActiveCrownView { get; } = new();

    /// <summary>Shows the first ticket that a button takes and the player has, else the usual one.</summary>
    public void UpdateItemNum(GachaGroupViewModel group)
    {
        var id = group.GetVisibleButtonDataList()
            .Where(static gacha => gacha.Master.GachaCostItemIds is { Length: > 0 })
            .Select(static gacha => gacha.CostItemMaster)
            .FirstOrDefault(ticket => ticket?.ItemType == ItemType.Gacha && _userItemUseCase.HasItem(ticket))?.Id ?? (uint)ItemId.GachaTicket;
        SelectedItem.Set(new() { ItemMasterId = id, Number = _userItemUseCase.GetNumber(id) });
        _ticketSubscription.Disposable = _userItemUseCase.OnUpdate(id).Subscribe(SelectedItem.Set);
        IsActiveCrownView.Set(group.HasCrownGacha);
    }

    public void Dispose() => _ticketSubscription.Dispose();
}

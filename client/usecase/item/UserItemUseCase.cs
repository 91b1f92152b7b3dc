/*
 * Answers questions about the items in the user item repository: which ones there are, how many of
 * each, and when one changes. The checks and sums build on one another: HasItem asks the GetNumber
 * extension, which asks GetOrDefault, which reads the repository. No call here goes to the server.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Item;

/// <summary>The items that the player holds.</summary>
public interface IUserItemUseCase
{
    /// <summary>Whether the player holds any of it.</summary>
    bool HasItem(uint itemId);
    bool HasItem(ItemMaster master);

    /// <summary>Whether the player holds any of these.</summary>
    bool HasItem(IEnumerable<ItemMaster> masters);

    UserItem? GetOrDefault(uint masterId);
    IEnumerable<UserItem> GetList();
    Observable<UserItem> OnUpdate(uint masterId);

    /// <summary>Forgets all items and tells nobody.</summary>
    void Reset();
}

public static class UserItemUseCaseFactory
{
    public static IUserItemUseCase Create() => new UserItemInteractor();
}

public static class UserItemUseCaseExtensions
{
    public static uint GetNumber(this IUserItemUseCase useCase, uint masterId) => useCase.GetOrDefault(masterId)?.Number ?? 0;
    /// <summary>
    /// A null master counts as an item of which the player has 0.
    /// </summary>
    public static uint GetNumber(this IUserItemUseCase useCase, ItemMaster? master) => master == null ? 0 : useCase.GetNumber(master.Id);

    /// <summary>
    /// An id that is listed twice is counted twice: with 3 held of item 5, the list [5, 5] gives 6.
    /// An empty list gives 0.
    /// </summary>
    public static uint GetNumberSum(this IUserItemUseCase useCase, uint[] masterIdList) =>
        masterIdList.Aggregate(0u, (sum, id) => sum + useCase.GetNumber(id));
}

sealed class UserItemInteractor : UseCaseBase, IUserItemUseCase
{
    [Repository] readonly IUserItemRepository _userItemRepository = null!;

    /// <summary>
    /// GetNumber is an extension method, so it needs the explicit "this". A stored item with Number
    /// 0 counts as not held.
    /// </summary>
    public bool HasItem(uint itemId) => this.GetNumber(itemId) > 0;
    public bool HasItem(ItemMaster master) => HasItem(master.Id);
    public bool HasItem(IEnumerable<ItemMaster> masters) => masters.Any(HasItem);
    public UserItem? GetOrDefault(uint masterId) => _userItemRepository.GetOrDefault(masterId);
    public IEnumerable<UserItem> GetList() => _userItemRepository.GetAll();
    public Observable<UserItem> OnUpdate(uint masterId) => _userItemRepository.OnUpdate.Where(item => item.ItemMasterId == masterId);
    public void Reset() => _userItemRepository.Clear();
}

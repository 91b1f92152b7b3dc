/*
 * Keeps the player's data, status and currency as single records, recovery counts as one
 * dictionary, and items as records keyed by ItemMasterId. The single records and the dictionary
 * are replaced as a whole by Update, while one item can change without the others. Each Update
 * with a value sends a notice.
 */
namespace Kelm.Repository;

public interface IUserDataRepository : ISingleDataRepository<UserData>;
public class UserDataRepository : SingleDataRepositoryBase<UserData>, IUserDataRepository;

public interface IUserStatusRepository : ISingleDataRepository<UserStatus>;
public class UserStatusRepository : SingleDataRepositoryBase<UserStatus>, IUserStatusRepository;

public interface IUserCurrencyRepository : ISingleDataRepository<UserCurrency>;
public class UserCurrencyRepository : SingleDataRepositoryBase<UserCurrency>, IUserCurrencyRepository;

/// <summary>How often each recovery was bought, by recovery master id.</summary>
public interface IRecoveryCountRepository : ISingleDataRepository<Dictionary<uint, uint>>
{
    void UpdateValue(uint key, uint value);
}

public class RecoveryCountRepository : SingleDataRepositoryBase<Dictionary<uint, uint>>, IRecoveryCountRepository
{
    public void UpdateValue(uint key, uint value)
    {
        // Null before the first Update; a single value may come earlier and then starts a new
        // dictionary.
        var counts = Get() ?? [];
        counts[key] = value;
        // The entry is already changed in the held dictionary; going through Update sends the
        // notice and, on a first call, stores the new dictionary.
        Update(counts);
    }
}

public interface IUserItemRepository : IDictionaryDataRepository<uint, UserItem>;
public class UserItemRepository : DictionaryDataRepositoryBase<uint, UserItem>, IUserItemRepository
{
    protected override uint ToKey(UserItem value) => value.ItemMasterId;
}

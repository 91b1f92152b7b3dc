#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class PlayerTable : MockDatabaseSaveData<PlayerTable, PlayerRow, Database.Void>;

/// <summary>The player's profile, and what he has one of.</summary>
public sealed class PlayerRow : IMockDatabaseData<Database.Void>
{
    public long CreateUserAt;
    public long LastLoginAt;
    public uint TotalLoginDays;
    /// <summary>When pictures last filled the screen to greet the player; 0 is never.</summary>
    public long GreetedAt;
    public long BirthDate;
    public string OpenMessage = "";
    public uint MyPageCardId;
    public uint ProfileCardId;
    public uint ProfileCardImageMode;
    public bool IsPurchaseAgeRegistered;
    /// <summary>As told to the shop.</summary>
    public long PurchaseBirthday;
    public uint[] FinishedPlayGuideIds = [];
    public uint[] ReceivedClosenessRewardIds = [];
    public ulong InheritCode;
    public string InheritPassword;
    /// <summary>The next code may be issued from here on.</summary>
    public long ReissueAt;
    /// <summary>The providers that vouch for the player.</summary>
    public InheritType[] LinkedTypes = [];
    /// <summary>The sign-in that was begun last, until its callback has come.</summary>
    public SignIn SignIn;
    /// <summary>What a provider's word opens, until it was used.</summary>
    public ProviderCode ProviderCode;
    /// <summary>Those already paid out.</summary>
    public string[] Receipts = [];
    /// <summary>Pieces of equipment and presents count on from here.</summary>
    public ulong LastId;
    /// <summary>The stamina paid for the battle that is under way: it outlives a game that is closed in the middle.</summary>
    public uint BattlePrice;
    public long BattleBeganAt;

    public Database.Void PrimaryKey => default;
}

public sealed class SignIn
{
    public ulong TransactionId;
    public InheritType Type;
    public bool IsTransfer;
}

public sealed class ProviderCode
{
    public ulong Code;
    public string Password;
    public InheritType Type;
}

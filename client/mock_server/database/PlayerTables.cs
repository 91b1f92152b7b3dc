/*
 * Declares the player's tables and their rows. A table is an empty class that gives
 * MockDatabaseSaveData its own type, its row and its key. MockDatabase finds tables by that direct
 * base class, so one derived through a class in between would be missed when all are checked or
 * deleted. The base class looks rows up by PrimaryKey, which is worked out from the row's fields,
 * so a field that makes up the key must not change while the row is in a table.
 */
#nullable disable

namespace MockServer.Database;

// The tables of the player. What is worked out from a row has no setter, so it isn't stored.

public sealed class MockDatabaseUserData : MockDatabaseSaveData<MockDatabaseUserData, MockDataUserData, Void>;

public sealed class MockDataUserData : IMockDatabaseData<Void>
{
    public string UserName;
    public Gender UserGender;
    public string OpenUserId;

    /// <summary>
    /// Equal for all rows, so the table holds one at most: a second Insert throws, and Update
    /// replaces the row.
    /// </summary>
    public Void PrimaryKey => Void.Default;
}

public sealed class MockDatabaseUserStatus : MockDatabaseSaveData<MockDatabaseUserStatus, MockDataUserStatus, Void>;

public sealed class MockDataUserStatus : IMockDatabaseData<Void>
{
    public uint Level;
    public uint Exp;
    public uint Stamina;
    /// <summary>When the next point comes back; 0 while nothing is missing.</summary>
    public long NextStaminaAt;
    public uint Contribution;
    public uint PaymentCurrency;
    public uint FreeCurrency;
    public uint Money;
    /// <summary>
    /// Empty from the start, so the home page can go through it without a check for null.
    /// </summary>
    public uint[] ForcePlayScenarioIds = [];
    public uint TutorialProgress;

    public Void PrimaryKey => Void.Default;
    /// <summary>
    /// Looked up with each read, so it follows Level at once.
    /// </summary>
    public uint MaxStamina => UserLevelMaster.GetMaxStamina(Level);
}

public sealed class MockDatabaseVersion : MockDatabaseSaveData<MockDatabaseVersion, MockDataVersion, Void>;

public sealed class MockDataVersion : IMockDatabaseData<Void>
{
    public uint Version;

    public Void PrimaryKey => Void.Default;
}

public sealed class MockDatabaseUserCard : MockDatabaseSaveData<MockDatabaseUserCard, MockDataUserCard, uint>;

/// <summary>
/// The key is the card's master id, so a card is in the table once at most. The order of the rows
/// matters too, as UserCardConverter numbers the cards by it.
/// </summary>
public sealed class MockDataUserCard : IMockDatabaseData<uint>
{
    public uint CardMasterId;

    public uint PrimaryKey => CardMasterId;
}

public sealed class MockDatabaseUserItem : MockDatabaseSaveData<MockDatabaseUserItem, MockDataUserItem, uint>;

/// <summary>
/// One row for each kind of item, with the amount in Number.
/// </summary>
public sealed class MockDataUserItem : IMockDatabaseData<uint>
{
    public uint ItemMasterId;
    public uint Number;

    public uint PrimaryKey => ItemMasterId;
}

public sealed class MockDatabaseUserKing : MockDatabaseSaveData<MockDatabaseUserKing, MockDataUserKing, uint>;

public sealed class MockDataUserKing : IMockDatabaseData<uint>
{
    public uint KingMasterId;
    public uint Grade;
    public uint Level;
    /// <summary>Of all levels together, as is the other.</summary>
    public uint LevelExp;
    public uint ClosenessLevel;
    public uint ClosenessLevelExp;

    public uint PrimaryKey => KingMasterId;
    /// <summary>
    /// Depends on the grade alone, so raising the grade is what moves the limit.
    /// </summary>
    public uint MaxLevel => KingLevelMaster.GetMaxLevel(Grade);
    /// <summary>
    /// A level above the maximum counts as well, for example when master data lowers the limit
    /// under a stored King.
    /// </summary>
    public bool IsLevelMax => Level >= MaxLevel;
    /// <summary>
    /// Asks for the level after the current one: at level 4 it looks up level 5.
    /// </summary>
    public uint NextLevelExp => KingLevelMaster.GetNeedExp(Grade, Level + 1);
    public uint NextClosenessLevelExp => KingClosenessLevelMaster.GetNeedExp(ClosenessLevel + 1);
    /// <summary>
    /// The same for all Kings, whatever their grade.
    /// </summary>
    public uint MaxClosenessLevel => KingClosenessLevelMaster.GetMaxLevel();
}

public sealed class MockDatabaseUserShield : MockDatabaseSaveData<MockDatabaseUserShield, MockDataUserShield, uint>;

public sealed class MockDataUserShield : IMockDatabaseData<uint>
{
    public uint ShieldId;
    public uint Level;

    public uint PrimaryKey => ShieldId;
}

public sealed class MockDatabaseUserUnit : MockDatabaseSaveData<MockDatabaseUserUnit, MockDataUserUnit, uint>;

public sealed class MockDataUserUnit : IMockDatabaseData<uint>
{
    public uint UnitId;
    public string UnitName;
    public uint ShieldId;
    /// <summary>
    /// The position in the array is the place in the unit, so an empty frame stays in as a row of
    /// zeros.
    /// </summary>
    public MockDataUserUnitChara[] Characters = [];

    public uint PrimaryKey => UnitId;
}

/// <summary>A frame of a unit. 0 is an empty place.</summary>
public sealed class MockDataUserUnitChara
{
    /// <summary>
    /// Decides whether the frame is used: with 0 here the client gets null for it, even if sub
    /// cards are set.
    /// </summary>
    public uint MainCardId;
    public uint SubCardId1;
    public uint SubCardId2;
    public uint SubCardId3;
    public uint SubCardId4;
    public uint AttackGambit;
    public uint AutoSkill1Gambit;
    public uint AutoSkill2Gambit;
    public uint ActiveSkillGambit;
    public uint UltimateGambit;
    public UserUnitCharacterFlag Flags;
}

public sealed class MockDatabaseUserAbilityBoard : MockDatabaseSaveData<MockDatabaseUserAbilityBoard, MockDataUserAbilityBoard, uint>;

public sealed class MockDataUserAbilityBoard : IMockDatabaseData<uint>
{
    public uint CardMasterId;
    /// <summary>
    /// Empty rather than null, so the first panels can be appended to a new board.
    /// </summary>
    public OpenPanelId[] OpenPanelIds = [];

    public uint PrimaryKey => CardMasterId;
}

/*
 * Keeps the player's cards with their gambits and ability boards, and his kings, units, shields
 * and equipment. The dictionary base calls ToKey on each Update, so the property chosen there
 * decides which records stand side by side and which replace each other. Cards, gambits and
 * ability boards share the card's master id, so one id leads to all three. The badge and reward
 * sets hold ids alone and answer only whether an id is in them.
 */
namespace Kelm.Repository;

/// <summary>By master id, not by the id of the single card: the player holds each card once.</summary>
public interface IUserCardRepository : IDictionaryDataRepository<uint, UserCard>;
public class UserCardRepository : DictionaryDataRepositoryBase<uint, UserCard>, IUserCardRepository
{
    protected override uint ToKey(UserCard value) => value.CardMasterId;
}

public interface IUserGambitRepository : IDictionaryDataRepository<uint, UserGambit>;
public class UserGambitRepository : DictionaryDataRepositoryBase<uint, UserGambit>, IUserGambitRepository
{
    /// <summary>
    /// A second gambit for card 7 replaces the first, so a card has at most one here.
    /// </summary>
    protected override uint ToKey(UserGambit value) => value.CardMasterId;
}

public interface IUserAbilityBoardRepository : IDictionaryDataRepository<uint, UserAbilityBoard>;
public class UserAbilityBoardRepository : DictionaryDataRepositoryBase<uint, UserAbilityBoard>, IUserAbilityBoardRepository
{
    protected override uint ToKey(UserAbilityBoard value) => value.CardMasterId;
}

/// <summary>Master ids of the cards whose ability board shows a badge.</summary>
public interface IUserCardBadgeStateRepository : IHashSetRepository<uint>;
/// <summary>
/// Separate from the boards themselves: a badge that comes or goes sends a notice here and leaves
/// UserAbilityBoardRepository untouched.
/// </summary>
public class UserCardBadgeStateRepository : HashSetRepositoryBase<uint>, IUserCardBadgeStateRepository;

public interface IUserKingRepository : IDictionaryDataRepository<uint, UserKing>;
public class UserKingRepository : DictionaryDataRepositoryBase<uint, UserKing>, IUserKingRepository
{
    protected override uint ToKey(UserKing value) => value.KingMasterId;
}

public interface IUserKingQuirkyRepository : IDictionaryDataRepository<uint, UserKingQuirky>;
public class UserKingQuirkyRepository : DictionaryDataRepositoryBase<uint, UserKingQuirky>, IUserKingQuirkyRepository
{
    /// <summary>
    /// The quirky's own master id, not that of a king, so records with different quirky ids stay
    /// apart.
    /// </summary>
    protected override uint ToKey(UserKingQuirky value) => value.KingQuirkyMasterId;
}

/// <summary>Ids of the trust rewards received.</summary>
public interface IReceivedKingClosenessRewardRepository : IHashSetRepository<uint>;
public class ReceivedKingClosenessRewardRepository : HashSetRepositoryBase<uint>, IReceivedKingClosenessRewardRepository;

public interface IUserUnitRepository : IDictionaryDataRepository<uint, UserUnit>;
public class UserUnitRepository : DictionaryDataRepositoryBase<uint, UserUnit>, IUserUnitRepository
{
    protected override uint ToKey(UserUnit value) => value.UnitId;
}

public interface IUserShieldRepository : IDictionaryDataRepository<uint, UserShield>;
public class UserShieldRepository : DictionaryDataRepositoryBase<uint, UserShield>, IUserShieldRepository
{
    protected override uint ToKey(UserShield value) => value.ShieldId;
}

public interface IUserEquipmentRepository : IDictionaryDataRepository<ulong, UserEquipment>;
public class UserEquipmentRepository : DictionaryDataRepositoryBase<ulong, UserEquipment>, IUserEquipmentRepository
{
    /// <summary>
    /// The id of the single piece, unlike the cards' master id: pieces 1001 and 1002 keep separate
    /// records even when they are of one kind.
    /// </summary>
    protected override ulong ToKey(UserEquipment value) => value.UserEquipmentId;
}

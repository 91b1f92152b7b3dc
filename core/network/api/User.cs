/*
 * Carries the account calls: connecting, creating, logging in, editing and deleting the user, and
 * changing what the user owns. Create yields the Uuid and key that Login needs, and Login returns
 * the session part of the signing key with the user's records. Calls that spend items name a
 * target and the items, and answer with changed records that can replace those from the login. The
 * classes share the names Request and Response, so only the namespace tells one call from another.
 */
#nullable disable

namespace Api.User.Connect
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public string ServerUrl { get; set; }
        [Key(2)] public string ResourceUrl { get; set; }
        [Key(3)] public string WebViewUrl { get; set; }
        [Key(4)] public string WebViewResUrl { get; set; }
    }
}

namespace Api.User.Create
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    /// <summary>
    /// HmacKey and Uuid have to outlive this call: Login sends the Uuid and is signed with the key,
    /// and its answer has no field for either.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public ulong UserId { get; set; }
        /// <summary>Signs the login.</summary>
        [Key(2)] public byte[] HmacKey { get; set; }
        /// <summary>Not used: the login gives the one that counts.</summary>
        [Key(3)] public byte[] SessionHmacKey { get; set; }
        [Key(4)] public string OpenUserId { get; set; }
        [Key(5)] public string Uuid { get; set; }
    }
}

namespace Api.User.Login
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// Stands for the account at login; it is the Uuid that Create handed out, not the numeric
        /// UserId.
        /// </summary>
        [Key(1)] public string Uuid { get; set; }
        [Key(2)] public string DeviceInfo { get; set; }
    }

    /// <summary>
    /// Gives the client its starting records in one answer, which later answers update piece by
    /// piece. The login itself can be signed only with the account's key, since the session key
    /// arrives here; for later calls the account's key comes first and the session key after it.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>Appended to the account's key, signs every later call.</summary>
        [Key(1)] public byte[] SessionHmacKey { get; set; }
        [Key(2)] public UserData UserData { get; set; }
        [Key(3)] public UserStatus UserStatus { get; set; }
        [Key(4)] public UserCurrency UserCurrency { get; set; }
        [Key(5)] public UserCard[] UserCards { get; set; }
        [Key(6)] public UserGambit[] UserGambits { get; set; }
        [Key(7)] public UserItem[] UserItems { get; set; }
        [Key(8)] public UserKing[] UserKings { get; set; }
        /// <summary>
        /// Api.User.Unit.Save answers without units, so after a save the client has to update its
        /// own copy or ask Api.User.Unit.List.
        /// </summary>
        [Key(9)] public UserUnit[] UserUnits { get; set; }
        [Key(10)] public UserShield[] UserShields { get; set; }
        [Key(11)] public UserAbilityBoard[] UserAbilityBoards { get; set; }
        [Key(12)] public string TermsOfServiceVersion { get; set; }
        /// <summary>
        /// Api.User.King.ClosenessLevelReward.Receive answers with rewards but no ids, so the
        /// client has to add the ids it claimed to this list itself.
        /// </summary>
        [Key(13)] public uint[] ReceivedKingClosenessRewardIds { get; set; }
        /// <summary>
        /// Api.Scenario.Record.Read answers only with IsSuccess, so flags sent there must be merged
        /// into these by the client.
        /// </summary>
        [Key(14)] public ScenarioFlag[] ScenarioFlags { get; set; }
        /// <summary>
        /// Api.PlayGuide.Update has an empty answer too; ids reported there have to be added here
        /// by the client.
        /// </summary>
        [Key(15)] public uint[] FinishedPlayGuideIds { get; set; }
        [Key(16)] public UserKingQuirky[] UserKingQuirkyList { get; set; }
        [Key(17)] public bool ShowOptionalAppUpdatePopup { get; set; }
        [Key(18)] public MissionPassStatus MissionPassStatus { get; set; }
        [Key(19)] public bool IsPurchaseAgeRegistered { get; set; }
        /// <summary>Times used, by recovery master id. Null is none.</summary>
        [Key(20)] public Dictionary<uint, uint> RecoveryCounts { get; set; }
        [Key(21)] public FullScreenAppeal[] FullScreenAppealList { get; set; }
        [Key(22)] public UserEquipment[] UserEquipmentList { get; set; }
    }

    /// <summary>
    /// An element of FullScreenAppealList and not a message, hence no network base type and keys
    /// from 0.
    /// </summary>
    [MessagePackObject]
    public sealed class FullScreenAppeal
    {
        [Key(0)] public uint Id { get; set; }
        [Key(1)] public string ImagePath { get; set; }
    }
}

namespace Api.User.Data.Update
{
    /// <summary>
    /// BirthDate has a fixed year, so 5 March is sent as "2020-3-5". As 2020 is a leap year, 29
    /// February is a valid date as well.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public string UserName { get; set; }
        [Key(2)] public Gender UserGender { get; set; }
        /// <summary>"2020-month-day" without leading zeros, and only in the tutorial. Null changes nothing.</summary>
        [Key(3)] public string BirthDate { get; set; }
        [Key(4)] public string OpenMessage { get; set; }
        /// <summary>
        /// A plain uint can't be null, so leaving it unset sends 0 and not "no change"; the same
        /// goes for the profile card's id and image mode.
        /// </summary>
        [Key(5)] public uint MyPageCardId { get; set; }
        [Key(6)] public uint ProfileCardId { get; set; }
        /// <summary>A CardImageMode.</summary>
        [Key(7)] public uint ProfileCardImageMode { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserData UserData { get; set; }
    }
}

namespace Api.User.Delete
{
    /// <summary>
    /// Sending it is the whole act: there is no field for a confirmation, so any question to the
    /// user comes before the call.
    /// </summary>
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;
    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.User.Recovery.Stamina
{
    /// <summary>
    /// The RecoveryCount sent and the one returned differ in meaning: after 2 earlier uses, a
    /// request for 3 is answered with 5. Take the returned number as the new count; adding it to
    /// the old one would count the earlier uses twice.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint RecoveryMasterId { get; set; }
        /// <summary>How many are bought; the answer tells how many have been used in all.</summary>
        [Key(2)] public uint RecoveryCount { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserStatus UserStatus { get; set; }
        [Key(2)] public UserCurrency UserCurrency { get; set; }
        [Key(3)] public uint RecoveryCount { get; set; }
    }
}

namespace Api.User.Recovery.Quest.TimesRemain
{
    /// <summary>
    /// RecoveryCount works as in the stamina recovery, a number to buy going out and a total coming
    /// back. The count in the answer belongs to RecoveryMasterId and TimesRemain to QuestStageId,
    /// and neither id is repeated there, so the caller must keep the request.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public QuestStageId QuestStageId { get; set; }
        [Key(2)] public uint RecoveryMasterId { get; set; }
        /// <summary>How many are bought; the answer tells how many have been used in all.</summary>
        [Key(3)] public uint RecoveryCount { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserCurrency UserCurrency { get; set; }
        [Key(2)] public uint RecoveryCount { get; set; }
        [Key(3)] public uint TimesRemain { get; set; }
        /// <summary>
        /// A single record, where the calls that take a ConsumeItemList return an array.
        /// </summary>
        [Key(4)] public UserItem UserItem { get; set; }
    }
}

namespace Api.User.King.LevelUp
{
    /// <summary>
    /// Names no level to reach: the items are all that is sent, and the UserKing in the answer
    /// shows what came of them. GradeUp, in contrast, states its goal.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint KingMasterId { get; set; }
        [Key(2)] public ConsumeItem[] ConsumeItemList { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserKing UserKing { get; set; }
        /// <summary>
        /// UserItem is also the type the login delivers, so these records can be stored in place of
        /// the old ones with no subtraction by the client.
        /// </summary>
        [Key(2)] public UserItem[] UserItemList { get; set; }
    }
}

namespace Api.User.King.GradeUp
{
    /// <summary>
    /// Grade is a goal and not a step: going from grade 2 to 3 sends 3, not 1.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint KingMasterId { get; set; }
        [Key(2)] public ConsumeItem[] ConsumeItemList { get; set; }
        /// <summary>The grade to reach.</summary>
        [Key(3)] public uint Grade { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserKing UserKing { get; set; }
        [Key(2)] public UserItem[] UserItemList { get; set; }
    }
}

namespace Api.User.King.ClosenessLevelUp
{
    /// <summary>
    /// Has the same fields and keys as LevelUp, so importing the wrong namespace still compiles and
    /// sends the items to the other call.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint KingMasterId { get; set; }
        [Key(2)] public ConsumeItem[] ConsumeItemList { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserKing UserKing { get; set; }
        [Key(2)] public UserItem[] UserItemList { get; set; }
    }
}

namespace Api.User.King.ClosenessLevelReward.Receive
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// An array, so several rewards can be claimed at once; the answer puts what they gave into
        /// one group.
        /// </summary>
        [Key(1)] public uint[] Ids { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup ReceivedRewards { get; set; }
    }
}

namespace Api.User.AbilityBoard.Open
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint CardMasterId { get; set; }
        /// <summary>
        /// Several panels can be opened in one call, but on the board of one card only.
        /// </summary>
        [Key(2)] public OpenPanelId[] OpenPanelIds { get; set; }
        [Key(3)] public ConsumeItem[] ConsumeItemList { get; set; }
    }

    /// <summary>
    /// Returns the card along with the board. Both stored records have to be replaced, or the card
    /// would stay as it was before the panels were opened.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserAbilityBoard UserAbilityBoard { get; set; }
        [Key(2)] public UserCard UserCard { get; set; }
        [Key(3)] public UserItem[] UserItemList { get; set; }
    }
}

namespace Api.User.Equipment.LevelUp
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// A ulong for one piece of equipment the user owns, unlike the uint master ids by which
        /// kings and cards are named; two pieces of the same kind can thus be told apart.
        /// </summary>
        [Key(1)] public ulong UserEquipmentId { get; set; }
        [Key(2)] public ConsumeItem[] ConsumeItemList { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEquipment UserEquipment { get; set; }
        [Key(2)] public UserItem[] UserItemList { get; set; }
    }
}

namespace Api.User.Equipment.GradeUp
{
    /// <summary>
    /// Takes a goal as the king's GradeUp does, so Grade is the grade wanted and not the number of
    /// steps.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong UserEquipmentId { get; set; }
        [Key(2)] public ConsumeItem[] ConsumeItemList { get; set; }
        /// <summary>The grade to reach.</summary>
        [Key(3)] public uint Grade { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEquipment UserEquipment { get; set; }
        [Key(2)] public UserItem[] UserItemList { get; set; }
    }
}

namespace Api.User.Equipment.Option.Lottery
{
    /// <summary>
    /// The item lists are called ConsumeItems and UserItems here but ConsumeItemList and
    /// UserItemList in the neighbouring calls. Only the integer keys travel, so the names may
    /// differ, while the keys must stay.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong UserEquipmentId { get; set; }
        [Key(2)] public ConsumeItem[] ConsumeItems { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEquipment UserEquipment { get; set; }
        [Key(2)] public UserItem[] UserItems { get; set; }
        [Key(3)] public uint LotteryCount { get; set; }
    }
}

namespace Api.User.Equipment.Lottery
{
    /// <summary>
    /// Matches the request of Option.Lottery key for key, so the namespace alone decides which
    /// lottery is meant; this one's answer has no LotteryCount.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong UserEquipmentId { get; set; }
        [Key(2)] public ConsumeItem[] ConsumeItemList { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEquipment UserEquipment { get; set; }
        [Key(2)] public UserItem[] UserItemList { get; set; }
    }
}

namespace Api.User.Equipment.Lock
{
    /// <summary>
    /// One IsLocked value holds for all the ids, so locking some pieces and unlocking others takes
    /// two calls. The answer is empty, which leaves it to the client to set the flag on its own
    /// records.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong[] UserEquipmentIds { get; set; }
        [Key(2)] public bool IsLocked { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.User.Equipment.Rename
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong UserEquipmentId { get; set; }
        [Key(2)] public string NewName { get; set; }
    }

    /// <summary>
    /// Returns the whole record, so the stored one can be replaced instead of copying NewName into
    /// it.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEquipment UserEquipment { get; set; }
    }
}

namespace Api.User.Gambit.Save
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// The whole gambit is sent and nothing comes back, so the client's copy is what it goes on
        /// with.
        /// </summary>
        [Key(1)] public UserGambit Gambit { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.User.Unit.Save
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// Holds whole units, and several can be saved in one call.
        /// </summary>
        [Key(1)] public UserUnit[] SaveUnitList { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.User.Unit.List
{
    /// <summary>
    /// Fetches the units alone, without another login and the rest of its records.
    /// </summary>
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserUnit[] UnitList { get; set; }
    }
}

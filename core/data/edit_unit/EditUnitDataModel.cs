using Kelm.Battle.Parameter;
using Kelm.Utility.Calculate;

namespace Kelm.DataModel.EditUnit;

/// <summary>A unit while the player edits it and while it fights. It changes no record of the repositories.</summary>
public class EditUnitDataModel
{
    public const int MaxEditFrameNum = 4;

    IBattleParameter _userBattleParameter = null!;
    IEditUnitBuff[]? _buffListCache;

    public EditUnitDataModel(UserUnit userUnit, EditUnitFrameDataModel[] frames, UserShield userShield, UserLevelMaster userLevel)
        : this(userUnit.UnitId, userUnit.UnitName, frames, userShield, userLevel) { }

    /// <summary>Another proposal for the same unit.</summary>
    public EditUnitDataModel(EditUnitDataModel sourceUnit, EditUnitFrameDataModel[] frames, UserShield? userShield)
        : this(sourceUnit.UnitId, sourceUnit.UnitName, frames, userShield ?? sourceUnit.Shield, sourceUnit.UserLevel) { }

    EditUnitDataModel(uint unitId, string unitName, EditUnitFrameDataModel[] frames, UserShield shield, UserLevelMaster userLevel)
    {
        UnitId = unitId;
        UnitName = unitName;
        UserLevel = userLevel;
        Shield = shield;
        FrameList = frames;
        foreach (var frame in frames) frame?.SetParent(this);
    }

    public uint UnitId { get; }
    public string UnitName { get; set; }
    public UserLevelMaster UserLevel { get; }
    public EditUnitFrameDataModel[] FrameList { get; set; }

    /// <summary>None only for a player without any shield.</summary>
    public UserShield Shield
    {
        get;
        set
        {
            field = value;
            _userBattleParameter = CompositeBattleParameter.Create(UserLevel) + value?.BattleParameter;
        }
    }

    /// <summary>Null outside a strong-boss event.</summary>
    public EditUnitDataStrongBossEventInfoModel? StrongBossEventInfo { get; private set; }

    /// <summary>Null outside a dungeon event.</summary>
    public EditUnitDataDungeonEventInfoModel? DungeonEventInfo { get; private set; }

    public void SetUnitName(string unitName) => UnitName = unitName;
    public void SetShield(UserShield shield) => Shield = shield;
    public void SetEventInfo(EditUnitDataStrongBossEventInfoModel? info) => StrongBossEventInfo = info;
    public void SetEventInfo(EditUnitDataDungeonEventInfoModel? info) => DungeonEventInfo = info;

    public bool IsNullOrEmptyFrameList() => FrameList == null || Array.TrueForAll(FrameList, static x => x?.HasData != true);

    /// <summary>
    /// Puts a King into a frame by one of his cards. The same card again empties the frame. A King who stands elsewhere
    /// changes places with whoever is here.
    /// </summary>
    public void UpdateMainCard(int frameId, UserCardDataModel card, UserKing king)
    {
        _buffListCache = null;
        var frame = FrameList[frameId];
        if (frame.MainCard?.MasterId == card.MasterId)
        {
            FrameList[frameId] = CreateEmptyFrame(frameId);
            return;
        }
        var place = Array.Find(FrameList, x => x.FrameId != frameId && x.King?.KingMasterId == king.KingMasterId) ?? frame;
        if (place.MainCard?.MasterId != card.MasterId)
        {
            foreach (var each in FrameList) ReplaceSubCard(each, card, place.MainCard); // nobody else may go on carrying it
            place.UpdateMainCard(card, king);
        }
        if (place != frame) EditUnitFrameDataModel.SwitchData(place, frame);
    }

    /// <summary>The same card again empties the place. A card from another place changes with the one that is here.</summary>
    public void UpdateSubCard(int frameId, UserCardDataModel card, int index)
    {
        _buffListCache = null;
        if (FrameList[frameId] is not { } frame) return;
        var replaced = frame.SubCards[index];
        if (replaced?.MasterId == card.MasterId)
        {
            frame.UpdateSubCard(index, null);
            return;
        }
        foreach (var each in FrameList) ReplaceSubCard(each, card, replaced);
        frame.UpdateSubCard(index, card);
    }

    /// <summary>The same piece again empties the slot. A piece from another slot changes with the one that is here.</summary>
    public void UpdateEquipment(int frameId, UserEquipmentDataModel data, int index)
    {
        if (FrameList[frameId] is not { } frame) return;
        var replaced = frame.Equipments[index];
        if (replaced?.UserEquipmentId == data.UserEquipmentId)
        {
            frame.UpdateEquipment(index, null);
            return;
        }
        foreach (var each in FrameList)
            if (each.FindEquipment(data.UserEquipmentId) is var found and >= 0) each.UpdateEquipment(found, replaced);
        frame.UpdateEquipment(index, data);
    }

    public void ResetFrameList()
    {
        _buffListCache = null;
        for (var i = 0; i < FrameList.Length; i++) FrameList[i] = CreateEmptyFrame(FrameList[i].FrameId);
    }

    /// <summary>Takes over copies of other frames, their Kings in the normal form.</summary>
    public void UpdateFrameList(EditUnitFrameDataModel[] frames)
    {
        _buffListCache = null;
        FrameList = Array.ConvertAll(frames, x => new EditUnitFrameDataModel(
            x.FrameId, x.King, x.MainCard?.UserCard,
            Array.ConvertAll(x.SubCards, static card => card?.UserCard),
            Array.ConvertAll(x.Equipments, static equipment => equipment?.Data),
            UserUnitCharacterFlag.None).SetParent(this));
    }

    public void SwitchCharaMode(int frameId) => FrameList[frameId]?.SwitchCharaMode();

    public UserEquipmentDataModel[] GetEquipped() =>
        [.. FrameList.SelectMany(static x => x.Equipments).OfType<UserEquipmentDataModel>()];

    public UserUnit ToUserUnit() => new()
    {
        UnitId = UnitId,
        UnitName = UnitName,
        ShieldId = Shield?.ShieldId ?? 0,
        Characters = Array.ConvertAll(FrameList, static x => x.ToUserUnitCharacter()),
    };

    // These take over what has changed elsewhere. True when the unit holds it.
    public bool UpdateUserCard(UserCardDataModel data) => UpdateFrames(x => x.UpdateUserCard(data));
    public bool UpdateUserKing(UserKing data) => UpdateFrames(x => x.UpdateUserKing(data));
    public bool UpdateUserEquipment(UserEquipment data) => UpdateFrames(x => x.UpdateUserEquipment(data));

    public bool CheckLimitedKing(KingMaster king) => Array.Exists(FrameList, x => x.King?.KingMasterId == king.Id);
    public bool CheckLimitedShield(ShieldMaster shield) => Shield?.ShieldId == shield.ShieldId;
    public bool CheckLimitedAttribute(BattleAttribute attribute) => Array.TrueForAll(FrameList, x => x.MainCard == null || x.Attribute == attribute);

    public uint GetTotalEventBonusRate(uint eventId)
    {
        var sum = 0u;
        foreach (var frame in FrameList)
        {
            sum += frame.MainCard?.GetEventBonusValue(eventId, isMain: true) ?? 0;
            foreach (var card in frame.SubCards) sum += card?.GetEventBonusValue(eventId, isMain: false) ?? 0;
        }
        return sum;
    }

    public Tension GetInitTension(KingMaster? king) => DungeonEventInfo?.GetTension(king) ?? Tension.Normal;

    /// <summary>Millionths of the full HP with which the party enters a battle.</summary>
    public uint GetInitHpPpm() => DungeonEventInfo?.RestHpPpm ?? MathUtility.PpmMax;

    public IEditUnitBuff[] GetUnitBuffList() => _buffListCache ??= [.. DungeonEventInfo?.GetActiveBuffList(this) ?? []];

    /// <summary>Why a King may not fight, or null. Sub cards always may.</summary>
    public IEditUnitDisableReason? GetDisableReason(KingMaster? king, bool isMain)
    {
        if (king == null || !isMain) return null;
        if (StrongBossEventInfo?.IsEnableBattle(king) == false) return new DisableByStrongBoss();
        return DungeonEventInfo?.IsEnableBattle(king) == false ? new DisableByDungeon(DungeonEventInfo.GetEnableFloor(king)) : null;
    }

    /// <summary>What the player's level and the shield give.</summary>
    public IBattleParameter GetUserBattleParameter() => _userBattleParameter;

    public uint FrameListTotalBattleValue =>
        FrameList.Aggregate(BattleParameterHelper.GetUserTotalBattleValue(_userBattleParameter), static (sum, x) => sum + x.GetTotalBattleValue());

    public uint FrameListTotalHpValue =>
        FrameList.Aggregate(_userBattleParameter.MaxHp, static (sum, x) => sum + x.GetTotalBattleParameter(withBuff: true).MaxHp);

    bool UpdateFrames(Func<EditUnitFrameDataModel, bool> update)
    {
        var isUpdated = false;
        foreach (var frame in FrameList) isUpdated |= frame.HasData && update(frame);
        return isUpdated;
    }

    EditUnitFrameDataModel CreateEmptyFrame(int frameId) => new EditUnitFrameDataModel(frameId).SetParent(this);

    static void ReplaceSubCard(EditUnitFrameDataModel frame, UserCardDataModel card, UserCardDataModel? by)
    {
        if (frame.FindSubCard(card.MasterId) is var index and >= 0) frame.UpdateSubCard(index, by);
    }
}

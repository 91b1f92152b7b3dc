using Kelm.DataModel.Dungeon;
using Kelm.Utility.Calculate;

namespace Kelm.DataModel.EditUnit;

/// <summary>Why a King may not fight.</summary>
public interface IEditUnitDisableReason;

/// <summary>He has fought in this challenge already.</summary>
public record DisableByStrongBoss : IEditUnitDisableReason;

/// <summary>He refuses until the party reaches a floor.</summary>
public record DisableByDungeon(uint EnableFloorNo) : IEditUnitDisableReason;

/// <summary>What a strong boss's challenge allows the unit.</summary>
public class EditUnitDataStrongBossEventInfoModel(
    EventMaster eventMaster, uint[]? alreadyUsedKingsIds, uint remainChallengeCount, long battleEndTime, bool isChallenging)
{
    public EventMaster EventMaster => eventMaster;
    public uint[]? AlreadyUsedKingsIds => alreadyUsedKingsIds;
    public uint RemainChallengeCount => remainChallengeCount;
    public long ChallengeEndTime => battleEndTime;
    public bool IsChallenging => isChallenging;

    /// <summary>The time ran out while the player was editing.</summary>
    public bool IsChallengeFinished { get; set; }

    public bool IsAlreadyUsed(uint kingId) => AlreadyUsedKingsIds?.Contains(kingId) == true;
    public bool IsEnableBattle(KingMaster king) => !IsAlreadyUsed(king.Id);
    public bool IsEnableBattle(UserCard card) => !IsAlreadyUsed(card.KingId);
}

/// <summary>What the dungeon has made of the party, as it stands at each moment.</summary>
public sealed class EditUnitDataDungeonEventInfoModel : IDisposable
{
    readonly DungeonDataModel _dataModel;
    readonly IDisposable _disposable;
    DungeonKingState[] _kingStates = [];

    public EditUnitDataDungeonEventInfoModel(DungeonDataModel dataModel)
    {
        _dataModel = dataModel;
        _disposable = dataModel.PartyState.Subscribe(state => _kingStates = state?.KingStateList ?? []);
    }

    public void Dispose() => _disposable.Dispose();

    public uint RestHpPpm => _dataModel.PartyState.Value!.RestHpPpm;
    public bool IsMaxHp => RestHpPpm >= MathUtility.PpmMax;

    public DungeonKingState? GetState(KingMaster master) => Array.Find(_kingStates, x => x.KingId == master.Id);
    public uint GetEnableFloor(KingMaster master) => GetState(master)?.EnableFloorNo ?? 0;
    public Tension GetTension(KingMaster? master) =>
        master != null && GetState(master) is { } state ? (Tension)state.Tension : Tension.Normal;

    /// <summary>What is left of the party's full HP, 1 at least.</summary>
    public uint GetRestHp(uint maxHp) => (uint)Math.Max(1, (ulong)maxHp * RestHpPpm / MathUtility.PpmMax);

    public bool IsEnableBattle(KingMaster king) => IsEnableBattle(king.Id);
    public bool IsEnableBattle(UserCard card) => IsEnableBattle(card.KingId);

    public bool HasDisableCharacter(EditUnitDataModel unit) =>
        Array.Exists(unit.FrameList, x => x.MainCard is { } card && !IsEnableBattle(card.King));

    /// <summary>The dungeon's buffs that work for this unit.</summary>
    public List<DungeonBuffDataModel> GetActiveBuffList(EditUnitDataModel unit) =>
        _dataModel.GetActiveBuffList(Array.ConvertAll(unit.FrameList, static x => x.MainCard));

    bool IsEnableBattle(uint kingId) => !Array.Exists(_kingStates, x => x.KingId == kingId && x.IsInvalid);
}

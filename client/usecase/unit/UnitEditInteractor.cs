/*
 * Turns units into models for the edit screen and saves edited ones. Saved units and clear units
 * go through CreateEditUnitDataModel, which looks up each card and piece of equipment among the
 * player's own; units fixed by a quest get their frames from CreateFixedFrame. Both ways end in
 * Create, which adds the shield and the data of the player's level.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Repository;
using Kelm.UseCase.UserStatus;

namespace Kelm.UseCase.UnitEdit;

sealed class UnitEditInteractor : UseCaseBase, IUnitEditUseCase
{
    [Repository] readonly IUserUnitRepository _userUnitRepository = null!;
    [Repository] readonly IUserCardRepository _userCardRepository = null!;
    [Repository] readonly IUserKingRepository _userKingRepository = null!;
    [Repository] readonly IUserShieldRepository _userShieldRepository = null!;
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;

    public EditUnitDataModel? Get(uint unitId) => _userUnitRepository.GetOrDefault(unitId) is { } unit ? CreateEditUnitDataModel(unit) : null;
    public IEnumerable<EditUnitDataModel> GetListAll() => _userUnitRepository.GetAll().Select(CreateEditUnitDataModel);

    /// <summary>
    /// A unit without a UnitMaster is left out, since its quest type is null and equals none.
    /// </summary>
    public IEnumerable<EditUnitDataModel> GetList(QuestType questType) => _userUnitRepository.GetAll()
        .Where(unit => UnitMaster.GetOrDefault(unit.UnitId)?.TargetQuestType == questType).OrderBy(static unit => unit.UnitId).Select(CreateEditUnitDataModel);

    public EditUnitDataModel Get(QuestFixedUnitMaster master)
    {
        uint[] cardIds = [master.CardId1, master.CardId2, master.CardId3, master.CardId4];
        return Create(new() { UnitName = UnitStrings.FixedUnitName }, [.. cardIds.Select((id, frame) => CreateFixedFrame(frame, id, master.CanChange))]);
    }

    public async Task<(EditUnitDataModel Unit, long RegisteredAt)> LoadClearUnitAsync(QuestStageId stageId)
    {
        var response = await new Api.Quest.ClearUnit.Load.Request { QuestStageId = stageId }.ConnectAsync();
        // The clear unit is built from the player's own cards: a card in it that the player lacks
        // leaves its place empty. It is not stored as one of the player's units.
        return (CreateEditUnitDataModel(new() { Characters = response.UnitCards, ShieldId = response.ShieldId }), response.RegisteredAt);
    }

    public async Task SendSaveAsync(UserUnit userUnit)
    {
        await new Api.User.Unit.Save.Request { SaveUnitList = [userUnit] }.ConnectAsync();
        // Comes after the request, so that a request that throws leaves the local unit as it was.
        UpdateLocal(userUnit);
    }

    public void UpdateLocal(UserUnit userUnit) => _userUnitRepository.Update(userUnit);

    /// <summary>Older games could put a card into two places. It stays in one, or the unit could never be saved again.</summary>
    EditUnitDataModel CreateEditUnitDataModel(UserUnit unit)
    {
        // Brings the unit to a fixed number of frames. With a maximum of 4, a unit of two
        // characters gets two nulls, and characters beyond the maximum are dropped.
        var frames = Enumerable.Range(0, EditUnitDataModel.MaxEditFrameNum).Select(frame => unit.Characters?.ElementAtOrDefault(frame)).ToArray();
        // The main cards of all frames are gathered before any sub card is looked at, so a main
        // place wins even over a sub place in an earlier frame. If card 7 is main in frame 2 and
        // sub in frame 0, the sub place becomes empty.
        var placed = frames.Select(static character => character?.MainCardId ?? 0).ToHashSet();
        return Create(unit, [.. frames.Select((character, frame) => CreateFrame(frame, character, placed))]);
    }

    /// <summary>A shield that the player no longer has gives way to the first one.</summary>
    EditUnitDataModel Create(UserUnit unit, EditUnitFrameDataModel[] frames)
    {
        var shield = _userShieldRepository.GetOrDefault(unit.ShieldId) ?? _userShieldRepository.GetOrDefault(ShieldMaster.Default.ShieldId);
        return new(unit, frames, shield!, UserLevelMaster.Get(UserStatusUseCaseFactory.Create().Get().LevelAndExp.Value.Level));
    }

    /// <summary>Whatever the player no longer has leaves its place empty.</summary>
    EditUnitFrameDataModel CreateFrame(int frame, UserUnitCharacter? character, HashSet<uint> placed)
    {
        // Without its main card the whole frame is empty, sub cards and equipment included.
        if (character == null || _userCardRepository.GetOrDefault(character.MainCardId) is not { } mainCard) return new(frame);
        // Add is false for a card that already has a place, which leaves this one null. Frames are
        // built in order, so card 9 as sub card in frames 0 and 1 stays in frame 0. ToArray
        // matters here: Add changes the shared set and must run once for each id, in this order.
        return new(frame, _userKingRepository.GetOrDefault(mainCard.KingId), mainCard,
            character.SubCardIds?.Select(id => placed.Add(id) ? _userCardRepository.GetOrDefault(id) : null).ToArray(),
            character.UserEquipmentIds?.Select(_userEquipmentRepository.GetOrDefault).ToArray(),
            character.Flags);
    }

    EditUnitFrameDataModel CreateFixedFrame(int frame, uint cardId, bool canChange)
    {
        if (CardMaster.GetOrDefault(cardId) is not { } card) return new(frame);
        // When the player may change the unit, the card must be their own, or the frame stays
        // empty. Otherwise a card with all panels open is generated, whether the player has it or
        // not.
        if ((canChange ? _userCardRepository.GetOrDefault(cardId) : UserCard.Generate(cardId, OpenPanelType.All)) is not { } mainCard) return new(frame);
        // The player's own King is used even with a generated card; one is generated when the
        // player doesn't have that King.
        var king = _userKingRepository.GetOrDefault(card.King.Id) ?? UserKing.Generate(card.King.Id, 1, 1, 0);
        return new(frame, king, mainCard, null, null, UserUnitCharacterFlag.None);
    }
}

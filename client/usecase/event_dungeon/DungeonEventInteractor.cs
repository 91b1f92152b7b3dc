/*
 * Moves a party through a dungeon event: each step is sent to the server, and its answer is
 * written into a DungeonDataModel. The model comes from InitializeAsync or is handed to the
 * constructor, in which case several interactors can work on the same one. The other methods rely
 * on it being there. Floors and party state are taken from the responses, while the flags of
 * single panels are set here.
 */
using Kelm.DataModel.Dungeon;
using Kelm.DataModel.EditUnit;
using Kelm.Repository;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UnitEdit;

namespace Kelm.UseCase.Event;

sealed class DungeonEventInteractor(uint eventId, DungeonDataModel? dataModel = null) : UseCaseBase, IDungeonEventUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;
    /// <summary>
    /// Null until InitializeAsync has finished, unless a model was passed in.
    /// </summary>
    DungeonDataModel _dataModel = dataModel!;

    public DungeonDataModel GetDataModel() => _dataModel;
    public bool HasBattle() => _dataModel.PartyState.Value!.HasBattle;

    public (uint RestHp, uint MaxHp) GetPartyHp()
    {
        // Falls back to the first unit when the saved id matches none, so the player must have at
        // least one.
        var units = UnitEditUseCaseFactory.Create();
        var unit = units.Get(UnitIdSaveData.Instance.UnitId) ?? units.GetListAll().First();
        using var dungeon = new EditUnitDataDungeonEventInfoModel(_dataModel);
        // The dungeon info has to be attached before the total is read, so that the maximum takes
        // it into account. The remaining HP is then worked out from that maximum.
        unit.SetEventInfo(dungeon);
        var max = unit.FrameListTotalHpValue;
        return (dungeon.GetRestHp(max), max);
    }

    public async Task InitializeAsync()
    {
        var response = await new Api.Event.Top.Dungeon.Request { EventId = eventId }.ConnectAsync();
        _questDataRepository.UpdateRange(response.StageList);
        // Builds a new model, so one obtained earlier from GetDataModel gets no further updates
        // from this interactor.
        _dataModel = new(EventMaster.Get(eventId));
        _dataModel.UpdateMaxFloorNo(response.MaxFloorNo);
        _dataModel.UpdateFloor(response.FloorInfo);
        _dataModel.UpdatePartyState(response.PartyState);
    }

    public async Task<List<IDungeonPanelResult>> NextPanelAsync(uint panelId)
    {
        var response = await new Api.Event.Dungeon.NextPanel.Request { EventId = eventId, NextPanelId = panelId }.ConnectAsync();
        var floor = _dataModel.Floor.Value!;
        // The server has already moved the party, but the local model still stands on the old
        // panel. panelId must belong to the floor in the model.
        var (left, entered) = (floor.CurrentPanel.Value!, floor.GetPanel(panelId)!);
        left.SetActioning(false);
        left.SetCurrentPanelFlag(false);
        // The new panel stays in action while a battle or quest is pending on it.
        entered.SetActioning(response.PartyState.HasBattleOrQuestInfo);
        entered.SetReached();
        entered.SetCurrentPanelFlag(true);

        // Kept because the update below replaces it, and the recovery is found by comparing the
        // two states. That update must also come before CreateRecoverResult, which reads the new
        // HP from the model.
        var before = _dataModel.PartyState.Value;
        _userStatusRepository.Update(response.UserStatus);
        _dataModel.UpdatePartyState(response.PartyState);

        // A covered panel that turns out to be a resting place gives two results, first the
        // surprise and then the recovery. A plain panel gives an empty list.
        List<IDungeonPanelResult> results = [];
        if (entered.CoverPanelType.IsHappening()) results.Add(new DungeonHappeningPanelResult { Type = entered.PanelType });
        if (entered.PanelType.IsRecover()) results.Add(CreateRecoverResult(before, response.PartyState));
        return results;
    }

    public async Task NextFloorAsync()
    {
        var response = await new Api.Event.Dungeon.NextFloor.Request { EventId = eventId }.ConnectAsync();
        _dataModel.UpdateMaxFloorNo(response.MaxFloorNo);
        _dataModel.UpdateFloor(response.FloorInfo);
        _dataModel.UpdatePartyState(response.PartyState);
    }

    public async Task ChooseBuffAsync(uint buffId) =>
        _dataModel.UpdatePartyState((await new Api.Event.Dungeon.Buff.Choose.Request { EventId = eventId, BuffId = buffId }.ConnectAsync()).PartyState);

    /// <summary>To the server the box is a quest, won without a battle.</summary>
    public async Task<RewardResult[]?> OpenTreasureBoxAsync()
    {
        // The current panel must offer a quest stage. The start has to be sent before the result,
        // and the three stars and the challenge are reported as not earned.
        var connection = QuestConnectionUseCaseFactory.Create(new(null) { QuestStage = _dataModel.CurrentQuestStage! });
        await connection.SendStartAsync();
        var result = await connection.SendResultAsync(new(isWin: true), new bool[3], isChallengeClear: false);
        // Cleared only once the result has arrived, so a failed request leaves the box in action.
        _dataModel.Floor.Value!.CurrentPanel.Value!.SetActioning(false);
        return result.Response.QuestReward?.RewardResults;
    }

    public async Task RecoverHpAsync(uint[] kingIds) =>
        _dataModel.UpdatePartyState(
            (await new Api.Event.Dungeon.RecoverHp.Request { EventId = eventId, TensionDownKingIds = kingIds }.ConnectAsync()).PartyState);

    public async Task RecoverTensionAsync(uint kingId, ConsumeItem consumeItem)
    {
        var response = await new Api.Event.Dungeon.RecoverTension.Request { EventId = eventId, KingId = kingId, ConsumeItem = consumeItem }.ConnectAsync();
        _userItemRepository.Update(response.UserItem);
        _dataModel.UpdatePartyState(response.PartyState);
    }

    /// <summary>
    /// Replaces the floor and the party state but leaves the highest floor number as it was.
    /// </summary>
    public async Task RestartAsync()
    {
        var response = await new Api.Event.Dungeon.Restart.Request { EventId = eventId }.ConnectAsync();
        _dataModel.UpdateFloor(response.FloorInfo);
        _dataModel.UpdatePartyState(response.PartyState);
    }

    DungeonRecoverPanelResult CreateRecoverResult(DungeonPartyState? before, DungeonPartyState after)
    {
        // A King absent from the earlier state counts as Tension.Normal, and a missing list counts
        // as empty. Only a rise is reported: a King going from 1 to 2 is listed, one staying at 2
        // is not.
        var tensions = (before?.KingStateList ?? []).ToDictionary(static king => king.KingId, static king => king.Tension);
        var (rest, max) = GetPartyHp();
        return new()
        {
            MaxHp = max,
            RestHp = rest,
            RecoveredKingIds =
            [
                .. (after.KingStateList ?? []).Where(king => king.Tension > tensions.GetValueOrDefault(king.KingId, (uint)Tension.Normal))
                    .Select(static king => king.KingId),
            ],
        };
    }
}

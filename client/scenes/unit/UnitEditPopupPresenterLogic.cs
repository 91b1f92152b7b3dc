using Kelm.Core.Utils;
using Kelm.DataModel;
using Kelm.DataModel.Dungeon;
using Kelm.DataModel.EditUnit;
using Kelm.Scene.UnitEditPopup.Model;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.Item;
using Kelm.UseCase.Scenario;
using Kelm.UseCase.Shield;
using Kelm.UseCase.UnitEdit;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.UnitEditPopup.ViewModel;

/// <summary>One opening of the editor: the units to choose from, the one that is edited, and what the stage asks of it.</summary>
public class UnitEditPopupPresenterLogic : IDisposable
{
    readonly IUnitEditUseCase _useCase = UnitEditUseCaseFactory.Create();
    readonly Dictionary<uint, EditUnitDataModel> _editUnits;

    /// <summary>None when this opening must not change what the next one begins with.</summary>
    readonly UnitIdSaveData? _saveData;
    readonly ReactiveValue<EditUnitDataModel> _currentUnit;
    readonly IScenarioPlayUseCase? _guideUseCase;
    readonly CompositeDisposable _disposables = [];
    DueDateTimer? _timer;
    IDisposable? _timerDisposable;

    public UnitEditPopupPresenterLogic(UnitEditPopupSceneLoadModel? model)
    {
        var stage = model?.Master;
        if (stage != null)
        {
            EventMaster = stage.GetEventMaster();
            StageInfo = new(stage, EventMaster, model!.IsEnableAutoBattle, model.IsClear);
            UnitLimitText = stage.GetUnitLimitText();
        }
        var units = GetUnits(stage, out var isGeneral);
        _editUnits = units.ToDictionary(static unit => unit.UnitId);
        ViewUnitList = Array.ConvertAll(units, unit => new UnitEditPopupCarouselItemViewModel(unit, TensionUpItem, EventId, UnitType));
        if (isGeneral && UnitType == UnitType.Own) _saveData = UnitIdSaveData.Instance;
        _currentUnit = new(_saveData != null && _editUnits.TryGetValue(_saveData.UnitId, out var last) ? last : units[0]);
        WearLimitedShield();

        var stageKey = GetStageKey(stage);
        if (QuestGuideMaster.GetOrDefault(stageKey) is { UnitScenarioFileName: { Length: > 0 } guide })
            _guideUseCase = ScenarioPlayUseCaseFactory.Create(new(guide));
        if (EventMaster?.EventType == EventType.StrongBoss) SetUpStrongBoss(EventMaster, model!.StrongBossEventInfoModel ?? new());
        if (EventMaster?.EventType == EventType.DungeonEvent && model!.DungeonDataModel is { } dungeon) SetUpDungeon(dungeon);
    }

    /// <summary>None without a stage.</summary>
    public UnitEditPopupStageInfoViewModel? StageInfo { get; }
    public UnitEditPopupCarouselItemViewModel[] ViewUnitList { get; }

    /// <summary>The battle will be fought again and again without the player.</summary>
    public bool IsAuto { get; set; }
    public ReactiveUserStatusModel UserStatusModel { get; } = UserStatusUseCaseFactory.Create().Get();

    /// <summary>What will lift the Kings' tension in the next battle.</summary>
    public ReactiveValue<ItemMaster?> TensionUpItem { get; } = new();
    public UnitType UnitType { get; private set; }

    /// <summary>Who may fight, in words.</summary>
    public string UnitLimitText { get; } = "";
    public EventMaster? EventMaster { get; }
    public DungeonDataModel? DungeonDataModel { get; private set; }

    public EditUnitDataModel CurrentUnit => _currentUnit.Value;
    public ReadOnlyReactiveValue<EditUnitDataModel> CurrentUnitRp => _currentUnit;
    public int CurrentUnitIndex => Array.FindIndex(ViewUnitList, item => item.DataModel == CurrentUnit);

    /// <summary>The seconds that are left of a strong boss's challenge.</summary>
    public ReadOnlyReactiveValue<long> BossStageOpenTimer => _timer!.RemainSeconds;
    public bool HasGuide => _guideUseCase != null;
    public uint EventId => EventMaster?.Id ?? 0;
    public UserEquipmentDataModel[] AvailableEquipments => UserEquipmentUseCaseFactory.Create().GetAvailableEquipments(CurrentUnit);

    public static bool HasTensionUpItem => UserItemUseCaseFactory.Create().HasItem(ItemMaster.Table.FindByItemType(ItemType.TensionUp, withEnded: false));

    /// <summary>The player looks at another unit. An unknown one changes nothing.</summary>
    public void UpdateUnitId(uint unitId)
    {
        if (!_editUnits.TryGetValue(unitId, out var unit)) return;
        if (_saveData != null)
        {
            _saveData.UnitId = unitId;
            _saveData.Save();
        }
        _currentUnit.Set(unit);
    }

    /// <summary>What a stage lends is never stored.</summary>
    public Task SaveAsync() => UnitType == UnitType.Own ? _useCase.SendSaveAsync(CurrentUnit.ToUserUnit()) : Task.CompletedTask;

    /// <summary>The server rewards the unit that it knows: the one here must be the same before it fights.</summary>
    public Task SaveIfChangedAsync() =>
        UnitType == UnitType.Own && !IsStored(CurrentUnit.ToUserUnit()) ? SaveAsync() : Task.CompletedTask;

    /// <summary>
    /// Lets all units follow what is trained elsewhere, and tells when that changed the one that is edited. The cards of a prescribed unit are
    /// the stage's own, with all panels open.
    /// </summary>
    public IDisposable UpdateUnitInfoWithUsing(Action callback) => Observable.Merge(
            UserCardUseCaseFactory.Create().OnUpdateAsObservable().Where(_ => UnitType != UnitType.Fixed)
                .Select(card => Update(new UserCardDataModel(card), static (unit, data) => unit.UpdateUserCard(data))),
            UserKingUseCaseFactory.Create().OnUpdateAsObservable()
                .Select(king => Update(king, static (unit, data) => unit.UpdateUserKing(data))),
            UserEquipmentUseCaseFactory.Create().OnUpdateAsObservable()
                .Select(equipment => Update(equipment, static (unit, data) => unit.UpdateUserEquipment(data))))
        .Where(static isCurrentUpdated => isCurrentUpdated).DebounceFrame(1).Subscribe(_ => callback());

    /// <summary>The story that explains the stage's unit.</summary>
    public Task PlayGuideAsync() => _guideUseCase?.PlayAsync() ?? Task.CompletedTask;

    public virtual void Dispose()
    {
        TensionUpItem.Dispose();
        _currentUnit.Dispose();
        _timer?.Dispose();
        _timerDisposable?.Dispose();
        _disposables.Dispose();
    }

    static (QuestStageType, uint) GetStageKey(IQuestStageMaster? stage) => stage == null ? default : (stage.ToQuestStageType(), stage.Id);

    /// <summary>What the stage gives, or the player's units for its kind of quest, or his general ones.</summary>
    EditUnitDataModel[] GetUnits(IQuestStageMaster? stage, out bool isGeneral)
    {
        var questType = stage?.ToQuestType() ?? QuestType.None;
        EditUnitDataModel[] units = [.. _useCase.GetList(questType)];
        isGeneral = units.Length == 0 || questType == QuestType.None;
        if (QuestFixedUnitMaster.GetOrDefault(GetStageKey(stage)) is { } given)
        {
            UnitType = given.CanChange ? UnitType.NotOwn : UnitType.Fixed;
            return [_useCase.Get(given)];
        }
        return units.Length > 0 ? units : [.. _useCase.GetList(QuestType.None)];
    }

    /// <summary>A player without the stage's shield keeps his own, and learns of it when he wants to set out.</summary>
    void WearLimitedShield()
    {
        if (StageInfo?.LimitEditShield is not { } limit || UserShieldUseCaseFactory.Create().Get(limit.ShieldId) is not { } shield) return;
        foreach (var unit in _editUnits.Values)
            if (!unit.CheckLimitedShield(limit)) unit.SetShield(shield);
    }

    void SetUpStrongBoss(EventMaster ofEvent, StrongBossEventInfoModel model)
    {
        var usedKings = model.StrongBossInfo?.UsedCardMasterIds?.Select(static id => CardMaster.GetOrDefault(id)?.King.Id ?? 0).Distinct().ToArray();
        var endAt = model.StrongBossInfo?.EndAt ?? 0;
        var info = new EditUnitDataStrongBossEventInfoModel(ofEvent, usedKings, model.RemainCount, endAt, model.IsChallenging);
        foreach (var unit in _editUnits.Values) unit.SetEventInfo(info);
        if (!model.IsChallenging) return;
        _timer = new(endAt);
        _timerDisposable = _timer.OnComplete.Take(1).Subscribe(_ => info.IsChallengeFinished = true);
        info.IsChallengeFinished |= _timer.RemainSeconds.Value <= 0; // it ran out on the way here
    }

    void SetUpDungeon(DungeonDataModel dungeon)
    {
        DungeonDataModel = dungeon;
        var info = new EditUnitDataDungeonEventInfoModel(dungeon);
        _disposables.Add(info);
        foreach (var unit in _editUnits.Values) unit.SetEventInfo(info);
    }

    bool Update<T>(T data, Func<EditUnitDataModel, T, bool> update)
    {
        var isCurrentUpdated = false;
        foreach (var unit in _editUnits.Values) isCurrentUpdated |= update(unit, data) && unit == CurrentUnit;
        return isCurrentUpdated;
    }

    bool IsStored(UserUnit unit)
    {
        return _useCase.Get(unit.UnitId)?.ToUserUnit() is { } stored && (stored.UnitName, stored.ShieldId) == (unit.UnitName, unit.ShieldId)
            && stored.Characters.Zip(unit.Characters, IsSame).All(static isSame => isSame);

        static bool IsSame(UserUnitCharacter a, UserUnitCharacter b) => (a.MainCardId, a.Flags) == (b.MainCardId, b.Flags)
            && a.SubCardIds.SequenceEqual(b.SubCardIds) && a.UserEquipmentIds.SequenceEqual(b.UserEquipmentIds);
    }
}

using Kelm.Core.Utility;
using Kelm.DataModel.EditUnit;
using Kelm.Scene.AutoBattle.Model;
using Kelm.Scene.BattleResult;
using Kelm.Scene.BattleResult.Model;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Scene.QuestMain.Calculator;
using Kelm.Scene.QuestMain.Extensions;
using Kelm.UIParts.Campaign;
using Kelm.UseCase.ApiConnection.MyPage;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Recovery;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.QuestMain;

/// <summary>What a run is about, and its talk with the server: from the start over each result to the surrender.</summary>
public sealed class QuestMainPresenterLogic
{
    /// <summary>Fights where nobody else was chosen; the server takes it so too.</summary>
    const uint FirstUnit = 1;

    readonly QuestMainRewardsResultModel _rewardsResultModel = new();
    readonly AutoBattleSettings? _autoBattleSettings;
    readonly List<ICheckQuestConditionStrategy?> _checkStarConditions;
    readonly ICheckQuestConditionStrategy? _checkChallengeCondition;
    readonly ConsumeItem[]? _consumeItems;
    readonly bool _isMockBattle;
    readonly CampaignModel _campaignModel = new(CampaignCategory.QuestStamina);
    readonly Lazy<RecoveryInfo?> _continueRecoveryInfo = new(static () => RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Continue));
    IQuestConnectionUseCase _connectionUseCase;
    BattleBeforeAfterData? _beforeData;
    QuestMainBattleReport _battleReport = new();

    public QuestMainPresenterLogic(QuestMainSceneLoadModel loadModel)
    {
        StageMaster = loadModel.QuestStageMaster;
        HasSubstantialBattle = StageMaster.StarCondition.Id != 0 || StageMaster.HasFlag(QuestStageExtraFlags.HasSubstantialBattle);
        _autoBattleSettings = loadModel.AutoBattleSettings;
        var unit = loadModel.Unit ?? (HasSubstantialBattle ? UnitEditUseCaseFactory.Create().Get(FirstUnit) : null);
        _beforeData = HasSubstantialBattle && unit != null ? new(unit) : null;
        _checkStarConditions = StarConditionTypeExtension.CreateCheckStarStrategies(StageMaster.StarCondition);
        if (StageMaster is EventQuestStageMaster { ChallengeCondition: { } challenge })
            _checkChallengeCondition = StarConditionTypeExtension.CreateCheckChallengeStrategy(challenge);
        _consumeItems = loadModel.ConsumeTensionUpItem is { } item ? [new() { ItemMasterId = item.Id, Number = 1 }] : null;
        _isMockBattle = loadModel.IsMockBattle;
        _connectionUseCase = CreateConnection(unit);
        if (!IsAutoBattle) (InitialStory, AfterStory) = (FindStory(StageMaster.BeforeScenarioId) ?? FindGuide(), FindStory(StageMaster.AfterScenarioId));
        NextSceneWrapper = loadModel.NextSceneWrapper;
    }

    public IQuestStageMaster StageMaster { get; }

    /// <summary>Before the battle, or around it.</summary>
    public ScenarioMaster? InitialStory { get; }
    public ScenarioMaster? AfterStory { get; }

    /// <summary>The player's unit fights here, as opposed to a battle that only belongs to the story.</summary>
    public bool HasSubstantialBattle { get; }
    public Func<NextSceneName, NextSceneName>? NextSceneWrapper { get; }

    /// <summary>What going on after a defeat costs. None without an offer.</summary>
    public RecoveryInfo? ContinueRecoveryInfo => _continueRecoveryInfo.Value;

    /// <summary>What the present battle begins with.</summary>
    public BattleStartData StartData { get; private set; } = new();
    public AutoBattleSettings? AutoBattleSettings => _autoBattleSettings;
    public bool IsAutoBattle => _autoBattleSettings != null;
    public bool IsMockBattle => _isMockBattle;
    public bool IsStrongBoss => StageMaster is EventQuestStageMaster { EventMaster.EventType: EventType.StrongBoss };
    public BattleBeforeAfterData? BeforeData => _beforeData;
    public IQuestConnectionUseCase ConnectionUseCase => _connectionUseCase;

    /// <summary>Has the server begin the next battle.</summary>
    /// <param name="resetData">A new run: what the last one brought is forgotten.</param>
    /// <param name="afterData">Whose unit fights on, as it is kept now.</param>
    public async Task InitializeAsync(bool resetData, BattleBeforeAfterData? afterData)
    {
        if (resetData)
        {
            if (_beforeData != null) _beforeData = new(_beforeData);
            _rewardsResultModel.Reset();
            _battleReport = new();
        }
        if (afterData != null && UnitEditUseCaseFactory.Create().Get(afterData.UnitId) is { } unit) SetConnectionUseCase(unit);
        StartData = await _connectionUseCase.SendStartAsync();
    }

    public void SetConnectionUseCase(EditUnitDataModel? unitDataModel) => _connectionUseCase = CreateConnection(unitDataModel);

    /// <summary>The story has a battle of its own. What the player has paid for going on still counts in it.</summary>
    public void OverrideStartData(BattleStartData data)
    {
        data.ContinueModel ??= StartData.ContinueModel;
        StartData = data;
    }

    public async Task<BattleResultSceneLoadModel> SendResultAsync(BattleResultData resultData)
    {
        var (before, won, isChallengeClear) = (GetClearStars(), CheckStarConditions(resultData), CheckChallengeCondition(resultData));
        var result = await _connectionUseCase.SendResultAsync(resultData, won, isChallengeClear);
        var conditions = StageMaster.StarCondition.GetConditions();
        BattleResultStarViewModel[] stars =
            [.. GetClearStars().Select((isCleared, i) => new BattleResultStarViewModel(conditions[i], isCleared, isFirstClear: !before[i] && won[i]))];
        _rewardsResultModel.AddResult(result.Response);
        _autoBattleSettings?.RewardsResultModel = _rewardsResultModel;
        if (result.Response.IsFirstWin)
            AttributionEventSenderHolder.SendEvent(AttributionEventType.StageClear, $"{StageMaster.Id}");
        return new(result.Response, _battleReport, _beforeData, StageMaster, _rewardsResultModel, IsAutoBattle, resultData, _connectionUseCase, stars,
            result.EventStrongBossStatusInfo, result.EventStrongBossInfo, result.IsMockBattle, isChallengeClear);
    }

    /// <summary>Pays, and takes down where the lost battle stands: the next one goes on from there.</summary>
    public async Task ContinueAsync()
    {
        await _connectionUseCase.SendContinueAsync(ContinueRecoveryInfo?.Id ?? 0);
        StartData.ContinueModel = new(StageMaster);
        _battleReport.BattleCount--; // it is still the same battle, whose AP were paid once
    }

    /// <summary>Most of the stamina comes back, which only the home screen's answer tells.</summary>
    public async Task SendGiveUpAsync()
    {
        await _connectionUseCase.SendGiveUpAsync();
        if (!IsMockBattle && StageMaster.GetNeedStaminaWithCampaign() > 1) await MyPageUseCaseFactory.Create().ConnectAsync();
    }

    /// <summary>No campaign has begun or ended since the run began.</summary>
    public bool IsStillCampaign()
    {
        var before = _campaignModel.HasCampaign;
        _campaignModel.UpdateCampaign();
        return _campaignModel.HasCampaign == before;
    }

    /// <summary>One for each star. A star that asks for nothing makes all of them fail.</summary>
    public bool[] CheckStarConditions(BattleResultData? battleResultData) => battleResultData == null || _checkStarConditions.Contains(null)
        ? [false, false, false]
        : [.. _checkStarConditions.Select(condition => condition!.Check(battleResultData))];

    public bool CheckChallengeCondition(BattleResultData? battleResultData) =>
        battleResultData != null && _checkChallengeCondition?.Check(battleResultData) == true;

    public QuestMainBattleReport GetBattleReport() => _battleReport;
    public void AddReportData(BattleResultData resultData) => _battleReport.AddResult(resultData.UnitModel);

    IQuestConnectionUseCase CreateConnection(EditUnitDataModel? unit) => QuestConnectionUseCaseFactory.Create(new(_consumeItems)
    {
        QuestStage = StageMaster, Unit = unit, IsAutoBattle = IsAutoBattle, IsMockBattle = _isMockBattle,
    });

    static ScenarioMaster? FindStory(uint id) => id == 0 ? null : ScenarioMaster.GetOrDefault(id);

    /// <summary>A stage without a story can still have a lesson.</summary>
    ScenarioMaster? FindGuide() =>
        QuestGuideMaster.GetOrDefault((StageMaster.ToQuestStageType(), StageMaster.Id)) is { BattleScenarioFileName.Length: > 0 } guide
        ? new(guide.BattleScenarioFileName)
        : null;

    bool[] GetClearStars() => QuestStageDataUseCaseFactory.Create().Get(StageMaster)?.ClearStars ?? [false, false, false];
}

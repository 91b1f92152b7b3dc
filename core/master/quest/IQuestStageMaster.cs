#nullable disable
using Kelm.Battle.Parameter;

namespace Kelm.MasterData.Extensions;

/// <summary>A quest stage, whatever family it comes from. The bodies say what a stage has that knows nothing of the matter.</summary>
public interface IQuestStageMaster
{
    static readonly DateTime Never = new(9999, 1, 1, 1, 1, 1);

    /// <summary>Unique within the stage's family only: see <see cref="QuestStageExtensions.ToQuestStageId"/>.</summary>
    uint Id { get; }
    /// <summary>The set with the id 0 stands for a stage without stars.</summary>
    QuestStarConditionMaster StarCondition => QuestStarConditionMaster.Get(0);
    BattleAttribute RecommendAttribute { get; }
    uint BeforeScenarioId { get; }
    uint AfterScenarioId { get; }
    /// <summary><see cref="QuestStageExtraFlags"/>.</summary>
    uint ExtraFlag { get; }
    uint NeedStamina { get; }
    /// <summary>The King who must be in the unit; 0 is none.</summary>
    uint LimitEditKingId { get; }
    /// <summary>The shield that must be worn; 0 is any.</summary>
    uint LimitEditShieldId => 0;
    /// <summary>The only attribute allowed in the unit.</summary>
    BattleAttribute LimitEditAttribute => BattleAttribute.None;
    uint RecommendPower => 0;
    /// <summary>From then on the stage opens without its conditions.</summary>
    DateTime ForceOpenStartAt => Never;

    string GetStageName() => "";
    IEnumerable<IQuestDropRewardMaster> GetDropRewards() => [];
    IEnumerable<IRewardMaster> GetClearRewards() => [];
    IEnumerable<IQuestStageWaveMaster> GetWaves() => [];
    IQuestChapterMaster GetChapter() => null;
    uint GetStageNumber() => 0;
    /// <summary>Which of its chapter's stories the stage tells, from 1; 0 is none.</summary>
    uint GetStoryNumber() => 0;
    MainQuestPartMaster GetPart() => null;
    CountryMaster GetCountryMaster() => null;
    /// <summary>What must be cleared before this stage opens.</summary>
    IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => [];
    /// <summary>The conditions of other stages that this one fulfils.</summary>
    IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() => [];
    bool IsPlayTerm() => this is not ITermMaster term || term.IsValidTerm(withEnded: false);

    /// <summary>Who may fight here, in words; empty when anybody may.</summary>
    string GetUnitLimitText()
    {
        if (LimitEditAttribute != BattleAttribute.None)
            return MasterExtensionsStrings.QuestUnitConditionAttribute.Format(LimitEditAttribute.GetAttributeColor());
        if (LimitEditKingId != 0 && KingMaster.GetOrDefault(LimitEditKingId) is { } king)
            return MasterExtensionsStrings.QuestUnitConditionChara.Format(king.CharacterName);
        return IsFixedUnitStage() ? MasterExtensionsStrings.QuestUnitFixed : "";
    }

    bool IsFixedUnitStage() => QuestFixedUnitMaster.GetOrDefault((this.ToQuestStageType(), Id)) is { CanChange: false };

    /// <summary>Whether a lost battle may go on for a price.</summary>
    bool IsEnableContinue() => false;
}

public interface IQuestChapterMaster
{
    uint Id { get; }
    MainQuestPartMaster Part { get; }
    uint ChapterNumber { get; }
    string ChapterName { get; }
    CountryMaster Country { get; }
    DateTime OpenAt { get; }
    string ChapterImgPath { get; }
}

public interface IQuestDropRewardMaster : IRewardMaster
{
    /// <summary>Anything but 0 marks a drop worth pointing out.</summary>
    uint ValuablesFlag => 0;
}

public interface IQuestStageWaveMaster
{
    QuestFieldMaster Field { get; }
    uint Wave { get; }
    string BgmResourceName { get; }
    uint WaveType { get; }
    uint[] EnemyLevels { get; }
    uint[] EnemyIds { get; }
}

/// <summary>The stage <see cref="StageId"/> opens when the required one has been cleared.</summary>
public interface IQuestOpenConditionMaster
{
    uint StageId { get; }
    QuestStageType RequiredQuestStageType { get; }
    uint RequiredQuestStageId { get; }
}

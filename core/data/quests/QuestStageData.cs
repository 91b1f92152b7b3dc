#nullable disable

namespace Model.QuestStage;

public partial class QuestStageData
{
    /// <summary>Whether there is something for the player that he has not seen. With <paramref name="hasTimes"/> every play left counts.</summary>
    public bool IsNew(IQuestStageMaster master, bool hasTimes)
    {
        var isRead = master == null || !master.HasStory() || (IsReadBeforeScenario && IsReadAfterScenario);
        if (!IsOpen) return false;
        if (hasTimes) return TimesRemain != 0 || !isRead;
        return master is KingQuestStageMaster ? !IsClear : PlayCount == 0 || !isRead;
    }

    public bool IsSetBadge() =>
        QuestStageId.Type is not (QuestStageType.None or QuestStageType.Dungeon or QuestStageType.Tutorial or QuestStageType.Temp)
        && Enum.IsDefined(QuestStageId.Type)
        && IsNew(QuestStageId.GetMaster(), hasTimes: false);

    /// <summary>Every star is won.</summary>
    public bool CanAutoBattle() => ClearStars != null && Array.TrueForAll(ClearStars, static star => star);

    public bool IsPlayTimesRemains() => TimesLimit == 0 || TimesRemain != 0;
}

#nullable disable

namespace Model.QuestStage;

public partial class QuestStageData
{
    /// <summary>Every star is won.</summary>
    public bool CanAutoBattle() => ClearStars != null && Array.TrueForAll(ClearStars, static star => star);

    public bool IsPlayTimesRemains() => TimesLimit == 0 || TimesRemain != 0;
}

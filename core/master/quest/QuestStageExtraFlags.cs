namespace Kelm.MasterData.Extensions;

/// <summary>What the column ExtraFlag of every stage means.</summary>
[Flags]
public enum QuestStageExtraFlags
{
    None = 0,
    HasSubstantialBattle = 1,
}

public static class QuestStageExtraFlagsHelper
{
    public static bool HasFlag(this IQuestStageMaster master, QuestStageExtraFlags flag) =>
        ((QuestStageExtraFlags)master.ExtraFlag & flag) == flag;
}

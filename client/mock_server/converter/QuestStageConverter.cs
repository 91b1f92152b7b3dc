/*
 * Turns a stored quest stage into the client's record, with the three star flags as one array in
 * order.
 */
using MockServer.Database;

namespace MockServer.Converter;

public static class QuestStageConverter
{
    public static QuestStageData Convert(MockDataQuestStage data) => new()
    {
        QuestStageId = data.PrimaryKey,
        IsOpen = data.IsOpened,
        IsClear = data.IsCleared,
        ClearStars = [data.ClearStar1, data.ClearStar2, data.ClearStar3],
    };
}

using Kelm.Core.Utils;

namespace Kelm.UseCase.Quest;

/// <summary>Remembers when the next stage opens by itself, so that the stages needn't be searched before.</summary>
public sealed class QuestStageForceOpenModel : SingletonModelBase<QuestStageForceOpenModel>
{
    public static QuestStageForceOpenModel Instance => GetInstance();

    public DateTime NearestForceOpenTime { get; private set; } = new(2000, 1, 1, 1, 1, 1);

    public void UpdateNearestForceOpenTime(DateTime time) => NearestForceOpenTime = time;
}

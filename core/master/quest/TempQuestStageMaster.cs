#nullable disable

namespace Kelm.MasterData.Extensions;

/// <summary>A stage that is in no table: it carries a scenario, or a prepared battle, to where a stage is expected.</summary>
public sealed class TempQuestStageMaster : IQuestStageMaster
{
    readonly Dictionary<Type, object> _data = [];

    public uint Id => 0;
    public uint BeforeScenarioId { get; set; }
    public uint AfterScenarioId => 0;
    public string StageName { get; set; }
    public IQuestChapterMaster Chapter { get; set; }
    public BattleAttribute RecommendAttribute => BattleAttribute.None;
    public uint ExtraFlag => 0;
    public uint NeedStamina => 0;
    public uint LimitEditKingId => 0;

    public string GetStageName() => StageName;
    public IQuestChapterMaster GetChapter() => Chapter;

    public TempQuestStageMaster AddData<T>(T data)
    {
        _data[typeof(T)] = data;
        return this;
    }

    public T GetData<T>() => _data.TryGetValue(typeof(T), out var data) && data is T found ? found : default;
}

namespace Kelm.UseCase.Quest;

/// <summary>Battles of the dungeon while it is played on the device.</summary>
public sealed class MockDungeonQuestConnectionInteractor
{
    public static bool IsEnable { get; set; }

    /// <summary>Says what a victory in a stage brings.</summary>
    public static event Func<uint, EventQuestResultData>? OnResult;

    internal static EventQuestResultData? Win(uint stageId) => OnResult?.Invoke(stageId);
}

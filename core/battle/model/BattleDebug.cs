using System.Globalization;
using System.Text;
using Framework.Utility;
using Kelm.Core.Property;
using Kelm.Core.Utils;

namespace Kelm.Scene.Battle;

/// <summary>Switches for those who build battles. The game never touches them.</summary>
public static class BattleDebug
{
    public static bool ShowSoundLog { get; set; }
    public static bool IsGaugeMaxOnStart { get; set; }
    /// <summary>Union skills happen whenever they can.</summary>
    public static bool IsUnionSkillDebugMode { get; set; }
    public static bool IsHideValueEffect { get; set; }
    public static uint EnemyHpMultiplier { get; set; } = 1;
    public static uint EnemyGaugeMultiplier { get; set; } = 1;
    public static uint KingParameterMultiplier { get; set; } = 1;
    public static uint TriggerCountMultiplier { get; set; } = 1;
    /// <summary>Every battle keeps a log and leaves it in a file.</summary>
    public static bool ForceLogging { get; set; }
    public static int ActionStartFrame { get; private set; }
    public static double ActionStartTime { get; private set; }
    /// <summary>Characters who use one skill whatever they should do.</summary>
    public static Dictionary<IBattleCharacterModel, (IBattleCharacterSkill Skill, uint Level)> FixedSkills { get; } = [];

    /// <summary>Shows a message and waits until it is closed. The screens put their popup here.</summary>
    public static Func<string, Task> ShowErrorAsync { get; set; } = static _ => Task.CompletedTask;

    public static void OnSkillStart()
    {
        if (ShowSoundLog) (ActionStartFrame, ActionStartTime) = (Time.Frame, Time.Now);
    }

    /// <summary>Tells a developer of broken skill data.</summary>
    public static async Task ShowSkillMasterErrorAsync(IBattleCharacterModel? owner, IBattleCharacterSkill? skill)
    {
        if (!EnvProperties.IsDebugMode) return;
        using var pause = Internal.Provider.PauseWithUsing();
        using var still = TimeScaleController.CreateScope(0);
        await ShowErrorAsync("スキル計算でエラーが発生しました。\nマスタの設定を確認してください。"
            + $"\nOwner={owner?.DebugInfo}\nSkill={skill?.SkillName}");
    }

    public static void SaveBattleLog(byte[]? battleLog)
    {
        if (battleLog == null || !ForceLogging) return;
        try
        {
            var name = TimeUtility.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
            var path = Path.Combine(Folders.Persistent, "Logs", $"battle_{name}.log");
            Folders.WriteWhole(path, Encoding.ASCII.GetBytes(Convert.ToBase64String(battleLog)));
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}

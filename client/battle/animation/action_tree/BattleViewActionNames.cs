/*
 * Holds the display names of the action tree's steps as constants, which lets attributes use them.
 * The number in front groups related steps, such as 1xx for motions, 3xx for results, 4xx for
 * flags and 5xx for the flow of the tree.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>What the steps of an action tree are called where people choose them.</summary>
public static class BattleViewActionNames
{
    public const string DelayTime = "001_待機";
    public const string OneShotEffect = "002_ワンショットエフェクト";
    public const string CreateEffect = "003_エフェクトの生成";
    public const string Focus = "004_フォーカスの変更";
    public const string HideAttachment = "005_アタッチメント非表示";
    public const string AnimationAtCurrentPosition = "101_モーション";
    public const string AnimationWithEvent = "102_モーション(イベント設定)";
    public const string AnimationLoop = "103_モーション（ループ再生開始）";
    public const string MoveToTarget = "201_指定位置まで移動";
    public const string TargetAllEffect = "301_効果演出表示（取得・表示）";
    public const string ConsumeAllEffect = "302_すべての効果演出表示";
    public const string FlagOn = "401_フラグを立てる";
    public const string WaitFlagOn = "402_フラグが立つまで待機";
    /// <summary>
    /// Repeats until completion, unlike Loop below, which runs a given number of times.
    /// </summary>
    public const string WhileActionRest = "501_完了まで繰り返し";
    /// <summary>
    /// Runs its steps on a separate line, beside the others.
    /// </summary>
    public const string Thread = "502_別軸実行";
    public const string Loop = "503_ループ実行（回数指定）";
    public const string AwaitCurrentTasks = "504_実行中タスクの終了待ち";
    public const string Timeline = "998_特殊演出（タイムライン）";
    public const string FullScreenMovieEffect = "999_特殊演出（ムービー）";
}

/*
 * Holds the display labels of the effect steps, numbered in groups by their first digit, such as 2
 * for moving and turning and 6 for the whole screen. As constants they can stand in attributes,
 * and they are copied into whatever is compiled against them, so a change needs those rebuilt too.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>What the steps of an effect tree are called where people choose them.</summary>
public static class BattleEffectNames
{
    public const string DelayTime = "001_待機";
    public const string OneShotEffect = "002_ワンショット";
    public const string OneShotEffectFromCurrent = "003_ワンショット（現在位置基準）";
    public const string CreateEffect = "004_エフェクトの生成";
    public const string CreateEffectFromCurrent = "005_エフェクトの生成（現在位置基準）";
    /// <summary>
    /// The bracket comes before the number, so an ordinal sort puts this label after all that begin
    /// with a digit.
    /// </summary>
    public const string Focus = "【ver1.1.0以降】006_フォーカスの変更";
    public const string StartDamaging = "101_対象の被ダメモーション開始";
    public const string HideStateEffect = "102_対象の状態変化エフェクト無効";
    public const string MoveToTarget = "201_対象まで移動";
    public const string ChangeDirection = "202_向きを変更";
    public const string ChangeScale = "203_Scaleを変更";
    public const string TargetAllEffect = "301_効果演出表示（取得・表示）";
    /// <summary>
    /// Taking results early pairs with the next label, which shows them; BattleEffectTree applies
    /// whatever is left in WaitingResults when it ends.
    /// </summary>
    public const string ResultDataReservation = "302_効果を事前取得";
    public const string ResultDataShowEffect = "303_事前取得した効果の表示";
    public const string FlagOn = "401_フラグを立てる";
    public const string WaitFlagOn = "402_フラグが立つまで待機";
    public const string UntilFlagOn = "403_フラグが立つまで繰り返し";
    public const string WhileActionRest = "501_完了まで繰り返し";
    public const string Thread = "502_別軸実行";
    public const string Loop = "503_ループ実行（回数指定）";
    public const string AwaitCurrentTasks = "504_実行中タスクの終了待ち";
    public const string Random = "505_ランダム実行";
    public const string ScreenShakeEffect = "601_画面効果（Shake）";
    public const string ScreenColorEffect = "602_画面効果（色）";
    public const string ChangeTimeScale = "603_画面効果（表示速度）";
    public const string ChangeCameraRotation = "604_画面効果（回転）";
    public const string StartWholeBarrier = "701_主人公全体バリア表示開始";
}

using Kelm.Scene.Battle.Animation.ActionTree;

namespace Kelm.Scene.Battle.Timeline;

/// <summary>Timelines are staged for a King of the player. For a ghost King they are played mirrored.</summary>
public static class BattleTimelineFlipper
{
    static bool IsFlipMode => BattleTimelineParameter.Current.IsFlipMode;

    public static Vector3 Calc(Vector3 v) => IsFlipMode ? v with { X = -v.X } : v;
    public static float Calc(float v) => IsFlipMode ? -v : v;

    /// <summary>Until the action ends.</summary>
    public static void HideFlipModeAttachments(BattleActionViewModel? actionViewModel)
    {
        if (actionViewModel == null) return;
        foreach (var (view, isSameTeam, _) in BattleTimelineParameter.Current.GetCharacterInfoList())
            if (isSameTeam)
            {
                actionViewModel.AddDisposable(HideAttachment.HideHpGauge(view));
                actionViewModel.AddDisposable(HideAttachment.HideTensionIcon(view));
            }
            else actionViewModel.AddDisposable(HideAttachment.HideMagicCircleView(view));
    }
}

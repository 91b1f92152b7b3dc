namespace Kelm.Scene.Battle.Timeline;

/// <summary>Timelines are staged for a King of the player. For a ghost King they are played mirrored.</summary>
public static class BattleTimelineFlipper
{
    public static void HideFlipModeAttachments(BattleActionViewModel? actionViewModel) { }
}

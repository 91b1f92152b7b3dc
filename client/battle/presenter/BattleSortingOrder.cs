namespace Kelm.Scene.Battle.View;

/// <summary>The layers of the battle's stage, from the back to the front. Field, canvases and cut-ins share them.</summary>
public static class BattleSortingOrder
{
    public const int Hide = -20;
    public const int Background = -14;
    public const int BackgroundBlur = -12;
    public const int WholeBehind = -1;
    public const int Default = 0;
    public const int Foreground = 10;
    public const int SpotlightCover = 1000;
    public const int SpotlightCoverFront = 1010;
    public const int SpotlightTarget = 1100;
    public const int WholeFront = 1400;
    public const int UIBackCanvas = 2400;
    public const int UIRoot = 2500;
    public const int ScreenEffect = 3000;
    public const int TyrantSkillCutInChara = 3001;
    public const int UIForwardCanvas = 4000;
}

public static class BattleSortingOrderEx
{
    /// <summary>Numbers stand this far above their character.</summary>
    public const int NumValueViewOffset = 500;
}

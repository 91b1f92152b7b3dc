/*
 * Looks up the names of shared tracks by their CommonValueType. The text is fetched anew at each
 * read and not kept here. A null would pass through Get, since the "!" checks nothing at run time.
 */
namespace Kelm.Core.Sound;

/// <summary>The music that scenes share. An empty name is silence.</summary>
public static class BgmNames
{
    public static string Default => Get(CommonValueType.DefaultBgmName);
    public static string Title => Get(CommonValueType.TitleBgmName);
    public static string Gacha => Get(CommonValueType.GachaBgmName);
    public static string Training => Get(CommonValueType.TrainingBgmName);
    public static string BattleJingleWin => Get(CommonValueType.BattleWinBgmName);
    public static string BattleJingleLose => Get(CommonValueType.BattleLoseBgmName);

    static string Get(CommonValueType type) => type.GetString()!;
}

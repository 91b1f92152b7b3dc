/*
 * Holds battle texts as patterns to be filled in; 1234 is written as 1,234.
 */
using Kelm.Framework;

namespace Kelm.Scene.Battle.View;

[MasterStringHolder]
public static class BattleStrings
{
    public static readonly MasterString WaveNumText = "{0:#,##0}";
    public static readonly MasterString ReadyNumText = "{0:#,##0}";
    public static readonly MasterString SingerCharacter = "歌：{0}";
}

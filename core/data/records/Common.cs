#nullable disable

namespace Model.Common;

[MessagePackObject]
public partial class LevelAndExp
{
    [Key(0)] public uint Level { get; set; }
    [Key(1)] public uint __Unused__ { get; set; }
    /// <summary>All experience since level 1, not that inside the level.</summary>
    [Key(2)] public uint Exp { get; set; }
}

[MessagePackObject]
public partial class Stamina
{
    [Key(0)] public uint Current { get; set; }
    [Key(1)] public uint Max { get; set; }
    [Key(2)] public uint SecondPerRecover { get; set; }
    /// <summary>Means something only while Current is below Max.</summary>
    [Key(3)] public long NextRecoverAt { get; set; }
}

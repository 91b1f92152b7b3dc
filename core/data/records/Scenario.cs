/*
 * Holds one scenario flag as a signed value with its update time.
 */
#nullable disable

namespace Model.Scenario;

[MessagePackObject]
public partial class ScenarioFlag
{
    [Key(0)] public uint FlagId { get; set; }
    [Key(1)] public int Value { get; set; }
    [Key(2)] public long UpdateAt { get; set; }
}

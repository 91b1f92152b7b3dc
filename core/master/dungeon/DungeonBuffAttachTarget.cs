
/// <summary>Who in the battle gets a buff's skill or state.</summary>
public enum DungeonBuffAttachTarget
{
    None = 0,
    Guardian = 1,
    Kings = 11,
}

using Vintrel.Helpers;

/// <summary>Who in the battle gets a buff's skill or state.</summary>
public enum DungeonBuffAttachTarget
{
    [Name("なし")] None = 0,
    [Name("主人公")] Guardian = 1,
    [Name("王")] Kings = 11,
}

/// <summary>
/// Numbers the panel event patterns; an unset value is None.
/// </summary>
public enum DungeonPanelEventPatternType
{
    None = 0,
    Start = 1,
    End = 2,
    Odd = 3,
    Even = 4,
    Boss = 5,
}

#nullable disable

/// <summary>How a King looks as a story character.</summary>
[Master, Index("ViewType", "KingId", Unique = true)]
public sealed partial class AdvCharacterViewMaster(uint Id, AdvCharacterViewType ViewType, uint KingId, string BodyName, string FaceName,
    string PoseName, string StateName, string[] ExtraParts);

/// <summary>The productions in which a King is drawn as a story character.</summary>
public enum AdvCharacterViewType
{
    HighTension = 1,
    BadTension = 2,
}

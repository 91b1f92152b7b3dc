/// <summary>A row that counts on some floors only, both ends included.</summary>
public interface IDungeonFloorRangeMaster
{
    uint FloorRangeFrom { get; }
    uint FloorRangeTo { get; }
}

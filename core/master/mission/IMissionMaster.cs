#nullable disable

/// <summary>A mission of any of the three tables.</summary>
public interface IMissionMaster
{
    IMissionConditionMaster GetCondition();
}

public interface IMissionConditionMaster
{
    string Description { get; }
    uint ClearCount { get; }
    /// <summary>Where the challenge button leads; empty is no button.</summary>
    string InnerLink { get; }
}

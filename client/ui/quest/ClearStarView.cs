namespace Kelm.UIParts.Quest;

/// <summary>The stars that a stage has brought, in small.</summary>
public sealed class ClearStarView : Component
{
    public const int StarCount = 3;

    readonly SceneObject[] _lightingStarList = [];

    public void SetStars(bool isClearOne, bool isClearTwo, bool isClearThree) => SetStars([isClearOne, isClearTwo, isClearThree]);

    /// <summary>Fewer flags leave the other stars dark.</summary>
    public void SetStars(bool[] clearStatuses)
    {
        for (var i = 0; i < _lightingStarList.Length; i++) _lightingStarList[i].IsOn = i < clearStatuses.Length && clearStatuses[i];
    }
}

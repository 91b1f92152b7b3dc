namespace Kelm.Scene.StoryEvent;

[MasterStringHolder]
public static class StoryEventStrings
{
    public static readonly MasterString NextRewardPtText = "あと{0:#,##0}pt";
}

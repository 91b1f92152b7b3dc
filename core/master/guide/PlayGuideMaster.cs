#nullable disable

/// <summary>A guide that begins where the player is, after the guides that it follows.</summary>
[Master]
public sealed partial class PlayGuideMaster(uint Id, CommonConditionType ConditionType, uint ConditionValue, uint[] ConditionPlayGuideIds,
    string[] StartNames, string ScenarioFileName, PlayGuideFeature[] UnlockFeatures, uint[] SendFinishedIds) : ICommonConditionMaster;

/// <summary>A part of the game that a guide unlocks. The numbers live in the data.</summary>
public enum PlayGuideFeature;

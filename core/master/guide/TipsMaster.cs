#nullable disable

[Master, Needs(typeof(TipsDetailMaster), "KeyName", "KeyName")]
public sealed partial class TipsMaster(string KeyName);

/// <summary>A page of a tip.</summary>
[Master, Index("KeyName")]
public sealed partial class TipsDetailMaster(uint Id, string KeyName, uint Index, string Title, string ResourceName,
    CommonConditionType ConditionType, uint ConditionValue) : ICommonConditionMaster;

[Master]
public sealed partial class BattleResultTipsMaster(uint Id, string ResourceName);

#nullable disable

/// <summary>Several effects that a skill applies as one.</summary>
[Master, Many("Effects", typeof(BattleCompositeEffectLinkMaster), "Id", "CompositeEffectId")]
public sealed partial class BattleCompositeEffectMaster(uint Id, uint SelectionType);

[Master("CompositeEffectId", "Index"), Link("Effect", typeof(BattleActionEffectMaster), "__EffectId__")]
public sealed partial class BattleCompositeEffectLinkMaster(uint CompositeEffectId, uint Index, int OwnerFilterId, uint Weight, uint __EffectId__,
    uint ActionCount, uint ViewFlag);

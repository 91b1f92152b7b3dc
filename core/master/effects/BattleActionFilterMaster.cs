#nullable disable

/// <summary>Whom an action may hit. A character passes a filter when it passes one of its rows.</summary>
[Master("Id", "Index"), Link("TargetCategory", typeof(BattleCharacterCategoryMaster), "__TargetCategoryId__", Optional = true),
 Link("RefValue", typeof(BattleRefValueMaster), "__RefValueId__", Optional = true)]
public sealed partial class BattleActionFilterMaster(uint Id, uint Index, BattleFilterTargetTeam Team, uint SpecialTarget, uint __TargetCategoryId__,
    uint __RefValueId__, int RefValueFrom, int RefValueTo);

/// <summary>Kinds of characters: each column is 0 for any, 1 for with and 2 for without.</summary>
[Master]
public sealed partial class BattleCharacterCategoryMaster(uint Id, uint ExistsHp, uint ExistsTension, uint ExistsAction);

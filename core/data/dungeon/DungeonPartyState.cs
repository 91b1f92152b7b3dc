#nullable disable

namespace Model.Dungeon;

public partial class DungeonPartyState
{
    [IgnoreMember] public bool HasBattle => CurrentQuestInfo != null;
    [IgnoreMember] public bool HasChooseBuff => ChoosingBuffs is { Length: > 0 };

    /// <summary>Something must be done on the present panel before the party may move on.</summary>
    [IgnoreMember] public bool HasBattleOrQuestInfo => HasBattle || HasChooseBuff;
}

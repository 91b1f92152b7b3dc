/*
 * Holds master rows beside their MessagePack bytes, written in hex, as data for theories. Every
 * row is an array whose first byte gives the number of its fields, 93 for three. Rows pairs an
 * object with its bytes, while OddRows pairs a type with unusual bytes and the usual ones for the
 * same values.
 */
namespace Tests.Master;

static class BattleRowBytes
{
    /// <summary>
    /// Numbers take the shortest form: 100 is 64, 300 is CD012C, -3 is FD, and -33 needs a second
    /// byte, D0DF. A null is C0, but an empty array is 90 and an empty text A0. A date is D6FF and
    /// its seconds since 1970, so one day is 00015180, or 86400.
    /// </summary>
    public static TheoryData<object, string> Rows => new()
    {
        { new BattleActionTriggerMaster(21), "91 15" },
        { new BattleCounterMaster(Id: 1, MaxCount: 0, CountType: 1), "93 01 00 01" },
        { new BattleCompositeEffectLinkMaster(5, 1, OwnerFilterId: -3, Weight: 300, 10, 2, 0), "97 05 01 FD CD012C 0A 02 00" },
        { new BattleActionEffectMaster(1, 0, HitRateValueId: 100, 2, 3, 0, 0, EffectValueId: -3), "98 01 00 64 02 03 00 00 FD" },
        { new BattleActionValueRefMaster(1, 2, 3, 4, 5, 6, ValueMultiplier: 1.5f, ValueOffset: -33), "98 01 02 03 04 05 06 CA3FC00000 D0DF" },
        { new BattleActionValuesMaster(5, 0, Values: null), "93 05 00 C0" },
        { new BattleExecuteEffectMaster(1, BattleExecuteEffectType.SetContextVariable, TargetIds: []), "93 01 CD01F5 90" },
        { new BattleExtraSkillMaster(100001, null, BattleActionType.NormalAttack), "93 CE000186A1 C0 01" },
        { new BattleAdditionalActionMaster(1, 2, Hierarchy: -1, 3, 99, CondFlags: null, SetFlags: [0, 3], EffectId: -5, 4),
            "99 01 02 FF 03 63 C0 920003 FB 04" },
        { new CardSkillReferenceMaster(200, 300, 70000), "93 CCC8 CD012C CE00011170" },
        { new AbilityBoardPanelMaster(1, 2, PositionX: -200, PositionY: -100, []), "95 01 02 D1FF38 D09C 90" },
        { new AbilityBoardCardPanelMaster(1, 2, 3, 4, 5, AbilityBoardPanelType.Rare, 6, 7, 8, 9, 10, 11, 12, 13, 14),
            "9F 01 02 03 04 05 CD2710 06 07 08 09 0A 0B 0C 0D 0E" },
        { new GambitMaster(1, "A", BattleFilterTargetTeam.SameTeam, true, GambitType.Status, GambitTargetParamType.None, 9, false),
            "98 01 A141 02 C3 02 00 09 C2" },
        { new ShieldMaster(1, "盾", BattleAttribute.Multi, "", DateTime.UnixEpoch, DateTime.UnixEpoch.AddDays(1)),
            "96 01 A3E79BBE 64 A0 D6FF00000000 D6FF00015180" },
    };

    /// <summary>
    /// In turn: a missing last field becomes zero, surplus fields are dropped, an empty array gives
    /// fourteen zeros, numbers in needlessly wide forms are shortened, and a whole number 3 in a
    /// float's place becomes CA40400000.
    /// </summary>
    public static TheoryData<Type, string, string> OddRows => new()
    {
        { typeof(BattleExtraSkillMaster), "92 01 C0", "93 01 C0 00" },
        { typeof(KingActionPatternMaster), "94 01 02 9103 820192C00304C0", "93 01 02 9103" },
        { typeof(CardLevelMaster), "90", "9E 00 00 00 00 00 00 00 00 00 00 00 00 00 00" },
        { typeof(CardSkillReferenceMaster), "93 CF0000000000000001 D200000002 00", "93 01 02 00" },
        { typeof(TriggerSkillMaster), "97 01 C0 CD03E7 00 03 C0 C0", "97 01 C0 CD03E7 00 CA40400000 C0 C0" },
    };
}

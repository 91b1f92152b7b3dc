/*
 * Describes a card and finds the skills, music and texts that go with it. Skills are not held in
 * the row: GetSkill looks up the card's id and a slot in CardSkillReferenceMaster, and the other
 * skill methods build on it. Ultimate skills also need a level above 0, which comes from the
 * caller's ICardSkillLevels. UltimateSkills carries the result, with null for a skill that isn't
 * open.
 */
#nullable disable
using Kelm.Extensions;

/// <summary>A card of a King. It decides which skills he uses in battle.</summary>
[Master, Link("King", typeof(KingMaster), "__KingId__"),
 Link("AbilityBoardPattern", typeof(AbilityBoardPatternMaster), "__AbilityBoardRootPatternId__", Optional = true),
 Link("PieceItem", typeof(ItemMaster), "__PieceItemId__", Optional = true),
 Link("MusicDefault", typeof(MusicMaster), "__MusicIdDefault__", Optional = true),
 Link("MusicTyrant", typeof(MusicMaster), "__MusicIdTyrant__", Optional = true),
 Needs(typeof(CardLevelMaster)), Needs(typeof(CardSkillReferenceMaster)),
 Needs(typeof(AbilityBoardCardGroupMaster)), Needs(typeof(AbilityBoardCardPanelMaster))]
public sealed partial class CardMaster(uint Id, string CardName, uint __KingId__, CardRarity Rarity, BattleCalcType CalcType, BattleAttribute Attribute,
    string CardResourceName, uint __AbilityBoardRootPatternId__, string BattleCharacterPrefabName, uint __PieceItemId__, string SdResourceName,
    uint CharaState, string GachaMessage, CardDress Dress, uint __MusicIdDefault__, uint __MusicIdTyrant__, DateTime StartAt, DateTime EndAt,
    string DressName, bool AbilityBoardExcludeArtSupplies) : IBattleCharacterMaster
{
    /// <summary>One of the cards that exist now, or null.</summary>
    public static CardMaster GetRandomCard() => Table.All.Random();

    public string CardAndKingName => MasterExtensionsStrings.CardAndKingName.Format(CardName, King.CharacterName);
    public string CardAndKingNameIncludeRarity => MasterExtensionsStrings.CardAndKingNameIncludeRarity.Format(Rarity.ToLabel(), CardName, King.CharacterName);

    /// <summary>
    /// A slot without a row gives null, not an exception, and the getters below pass that null on.
    /// </summary>
    public KingSkillMaster GetSkill(KingActionIndex index) => CardSkillReferenceMaster.GetOrDefault(Id, (uint)index)?.Skill;
    public KingSkillMaster GetAutoSkill1() => GetSkill(KingActionIndex.AutoSkill1);
    public KingSkillMaster GetAutoSkill2() => GetSkill(KingActionIndex.AutoSkill2);
    public KingSkillMaster GetActiveSkill() => GetSkill(KingActionIndex.ActiveSkill);
    public KingSkillMaster GetPassiveSkill1() => GetSkill(KingActionIndex.Passive1);
    public KingSkillMaster GetPassiveSkill2() => GetSkill(KingActionIndex.Passive2);
    /// <summary>
    /// Only the Velorin slot is asked, so it decides for Sacred and Tyrant as well.
    /// </summary>
    public bool HasUltimateSkill() => GetSkill(KingActionIndex.UltimateVelorin) != null;

    /// <summary>The ultimate skills that the player has opened. Sacred takes the place of Velorin. Without levels: Velorin at level 1.</summary>
    public UltimateSkills GetEnableUltimateSkills(ICardSkillLevels skillLevels)
    {
        // The result is an empty holder with Length 0, never null.
        if (!HasUltimateSkill()) return new();
        // Sacred is worked out first because Velorin depends on it. Velorin 3, Sacred 0, Tyrant 2
        // gives Velorin and Tyrant; with Sacred 1 it gives Sacred and Tyrant. When skillLevels is
        // null, Sacred and Tyrant fall to level 0 and stay closed.
        var sacred = Ultimate(KingActionIndex.UltimateSacred, skillLevels?.UltimateSacredSkillLevel ?? 0);
        return new()
        {
            Velorin = sacred == null ? Ultimate(KingActionIndex.UltimateVelorin, skillLevels?.UltimateVelorinSkillLevel ?? 1) : null,
            Sacred = sacred,
            Tyrant = Ultimate(KingActionIndex.UltimateTyrant, skillLevels?.UltimateTyrantSkillLevel ?? 0),
        };
    }

    /// <summary>Both passive skills as one, or null when there is none.</summary>
    public CompositeSkill MakeCompositePassiveSkill() =>
        (GetPassiveSkill1(), GetPassiveSkill2()) is var (first, second) && (first ?? second) != null ? new(BattleActionType.Passive, first, second) : null;

    /// <summary>
    /// Sacred shares the default music. Both music links are optional, so the result may be null.
    /// </summary>
    public MusicMaster GetMusicMaster(CardImageMode imageMode) => imageMode == CardImageMode.Tyrant ? MusicTyrant : MusicDefault;

    /// <summary>
    /// False for a missing row, a null or empty array, and a first pattern id of 0; later ids
    /// aren't looked at.
    /// </summary>
    public bool HasAbilityBoard() => AbilityBoardCardGroupMaster.GetOrDefault(Id)?.PatternArray is [not 0, ..];

    /// <summary>
    /// The level is tested before the lookup, so level 0 gives null even if the slot has a skill.
    /// </summary>
    UltimateSkillData Ultimate(KingActionIndex index, uint level) =>
        level > 0 && GetSkill(index) is { } skill ? new() { ActionIndex = index, SkillMaster = skill, Level = level } : null;

    public sealed class UltimateSkillData
    {
        public KingActionIndex ActionIndex { get; set; }
        public KingSkillMaster SkillMaster { get; set; }
        public uint Level { get; set; }
    }

    public sealed class UltimateSkills
    {
        public UltimateSkillData Velorin { get; set; }
        public UltimateSkillData Sacred { get; set; }
        public UltimateSkillData Tyrant { get; set; }
        /// <summary>
        /// Counted anew on each read, since the three properties can still be set.
        /// </summary>
        public int Length => new[] { Velorin, Sacred, Tyrant }.Count(skill => skill != null);
    }
}

/// <summary>The skill in a slot of a card.</summary>
[Master("Id", "SkillIndex"), Link("Skill", typeof(KingSkillMaster), "__SkillId__")]
public sealed partial class CardSkillReferenceMaster(uint Id, uint SkillIndex, uint __SkillId__);

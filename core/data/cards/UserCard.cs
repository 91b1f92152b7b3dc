/*
 * Builds cards at level 1 from master data alone, with a chosen part of the ability board applied
 * to them. The Generate that takes a type selects the panels and hands them to the other Generate,
 * which creates the card and calls Open for each panel. Open adds the panel's gain straight to the
 * card's parameters and skill levels. The master properties look their data up through
 * CardMasterId, so that must be set before they are read.
 */
#nullable disable

namespace Model.Card;

/// <summary>Which panels of a card's ability board count as open.</summary>
public enum OpenPanelType
{
    None = 0,
    All = 1,
    Sacred = 2,
    Tyrant = 3,
}

public partial class UserCard : ICardSkillLevels
{
    /// <summary>
    /// Looked up anew on each access and left out of serialization. KingMaster and KingId go
    /// through it as well.
    /// </summary>
    [IgnoreMember] public CardMaster CardMaster => CardMaster.Get(CardMasterId);
    [IgnoreMember] public KingMaster KingMaster => CardMaster.King;
    [IgnoreMember] public uint KingId => KingMaster.Id;

    /// <summary>A card that nobody owns, at level 1.</summary>
    public static UserCard Generate(uint cardMasterId, OpenPanelType type)
    {
        var panels = AbilityBoardCardPanelMaster.Table.FindByCardId(cardMasterId);
        // None and unknown types give null, which the other overload takes as no panels.
        return Generate(cardMasterId, type switch
        {
            OpenPanelType.All => panels,
            OpenPanelType.Sacred => GetBranches(panels, AbilityBoardPanelType.RootSacred, AbilityBoardPanelType.RootSacredLock),
            OpenPanelType.Tyrant => GetBranches(panels, AbilityBoardPanelType.RootTyrant, AbilityBoardPanelType.RootTyrantLock),
            _ => null,
        });
    }

    /// <summary>A card that nobody owns, at level 1, with these panels open.</summary>
    public static UserCard Generate(uint cardMasterId, IEnumerable<AbilityBoardCardPanelMaster> openPanels)
    {
        // The sacred and tyrant levels are not set here, because only their own panels raise them.
        // The velorin level starts at 1, so an opened RootVelorin panel makes it 2.
        var card = new UserCard
        {
            CardMasterId = cardMasterId,
            BattleParameter = BattleParameter.Create(CardLevelMaster.Get((cardMasterId, 1))),
            UltimateVelorinSkillLevel = 1,
            ActiveSkillLevel = 1,
            AutoSkill1Level = 1,
            AutoSkill2Level = 1,
        };
        // Nothing checks that the panels are connected or distinct: a panel that comes twice is
        // counted twice.
        foreach (var panel in openPanels ?? []) card.Open(panel);
        return card;
    }

    /// <summary>The panels of the root pattern that lead to an ultimate skill, after all panels of the patterns they lead to.</summary>
    static IEnumerable<AbilityBoardCardPanelMaster> GetBranches(
        IEnumerable<AbilityBoardCardPanelMaster> panels, params AbilityBoardPanelType[] rootTypes)
    {
        // Plain Lock panels are taken for either branch, the other types only if the caller names
        // them. The array keeps the search from running twice, as the roots are used both for the
        // connections and for the result.
        var roots = panels.Where(x => x.PatternArrayIndex == 0 && (x.PanelType == AbilityBoardPanelType.Lock || rootTypes.Contains(x.PanelType))).ToArray();
        var connected = roots.Select(x => x.ToConnectPatternArrayIndex).ToHashSet();
        // If a root panel leads to pattern 2, this gives all panels of pattern 2 and then the root
        // panel itself. The order does not change the card, since Open only adds.
        return panels.Where(x => connected.Contains(x.PatternArrayIndex)).Concat(roots);
    }

    /// <summary>
    /// Types without a case, such as the locks, change nothing.
    /// </summary>
    void Open(AbilityBoardCardPanelMaster panel)
    {
        var value = panel.Value;
        switch (panel.PanelType)
        {
            case AbilityBoardPanelType.PhysicAttack: BattleParameter.PhysicAttack += value; break;
            case AbilityBoardPanelType.PhysicDefense: BattleParameter.PhysicDefense += value; break;
            case AbilityBoardPanelType.Speed: BattleParameter.Speed += value; break;
            case AbilityBoardPanelType.MagicAttack: BattleParameter.MagicAttack += value; break;
            case AbilityBoardPanelType.MagicDefense: BattleParameter.MagicDefense += value; break;
            case AbilityBoardPanelType.MaxHp: BattleParameter.MaxHp += value; break;
            case AbilityBoardPanelType.ResistRed: BattleParameter.ResistRed += value; break;
            case AbilityBoardPanelType.ResistBlue: BattleParameter.ResistBlue += value; break;
            case AbilityBoardPanelType.ResistYellow: BattleParameter.ResistYellow += value; break;
            case AbilityBoardPanelType.ResistGreen: BattleParameter.ResistGreen += value; break;
            case AbilityBoardPanelType.ResistWhite: BattleParameter.ResistWhite += value; break;
            case AbilityBoardPanelType.ResistBlack: BattleParameter.ResistBlack += value; break;
            // From here on a panel is worth exactly one level, whatever its Value says.
            case AbilityBoardPanelType.ActiveSkill: ActiveSkillLevel++; break;
            case AbilityBoardPanelType.AutoSkill1: AutoSkill1Level++; break;
            case AbilityBoardPanelType.AutoSkill2: AutoSkill2Level++; break;
            // The root panel of a branch raises the ultimate skill just like the later panels of
            // that skill.
            case AbilityBoardPanelType.UltimateVelorin or AbilityBoardPanelType.RootVelorin: UltimateVelorinSkillLevel++; break;
            case AbilityBoardPanelType.UltimateSacred or AbilityBoardPanelType.RootSacred: UltimateSacredSkillLevel++; break;
            case AbilityBoardPanelType.UltimateTyrant or AbilityBoardPanelType.RootTyrant: UltimateTyrantSkillLevel++; break;
        }
    }
}

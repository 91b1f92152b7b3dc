/*
 * Spreads a card's skills over the rows of its template and hides the rows whose skill is missing.
 * UpdateView picks the ultimate skill by the form shown, fills the rows through ShowIfAny or
 * ShowIfLearned, and sets the ultimate tab last. Where levels is null every level counts as 0:
 * ShowIfAny still shows such a skill, ShowIfLearned hides it.
 */
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Card;

/// <summary>The skills of a card. The ultimate one goes with the form that is shown.</summary>
public sealed class CardSkillView : Component
{
    const int UltimateTab = 0;
    const int OtherTab = 1;
    const string NoSkill = "-";

    readonly TabButtonListView? _tabButtonListView;
    readonly RichLabel? _ultimateSkillTypeChangeText, _sacredSkillTypeText;
    readonly CardSkillDetailView? _ultimateSkill, _sacredSkill, _tyrantSkill;
    readonly CardSkillDetailView _activeSkill = null!, _autoSkill1 = null!, _autoSkill2 = null!;
    readonly CardSkillDetailView? _passiveSkill1, _passiveSkill2, _tensionChaosSkill;

    public void UpdateView(CardMaster card, ICardSkillLevels? levels, CardImageMode mode)
    {
        _activeSkill.UpdateView(card.GetActiveSkill(), levels?.ActiveSkillLevel ?? 0);
        ShowIfAny(_autoSkill1, card.GetAutoSkill1(), levels?.AutoSkill1Level ?? 0);
        ShowIfAny(_autoSkill2, card.GetAutoSkill2(), levels?.AutoSkill2Level ?? 0);

        var velorin = (Skill: card.GetSkill(KingActionIndex.UltimateVelorin), Level: levels?.UltimateVelorinSkillLevel ?? 0);
        var sacred = (Skill: card.GetSkill(KingActionIndex.UltimateSacred), Level: levels?.UltimateSacredSkillLevel ?? 0);
        var tyrant = (Skill: card.GetSkill(KingActionIndex.UltimateTyrant), Level: levels?.UltimateTyrantSkillLevel ?? 0);
        var ultimate = mode switch { CardImageMode.Sacred => sacred, CardImageMode.Tyrant => tyrant, _ => velorin };
        ShowIfAny(_ultimateSkill, ultimate.Skill, ultimate.Level);
        // The Sacred row falls back to the Velorin skill until Sacred has a level. With Sacred at
        // 0 and Velorin at 3 it shows Velorin at level 3; with Sacred at 1 it shows Sacred.
        var isSacredLearned = sacred is { Skill: not null, Level: > 0 };
        ShowIfLearned(_sacredSkill, isSacredLearned ? sacred : velorin);
        _sacredSkillTypeText?.Text = isSacredLearned ? MasterExtensionsStrings.BattleUltimateSacred : MasterExtensionsStrings.BattleUltimateVelorin;
        ShowIfLearned(_tyrantSkill, tyrant);

        // The 0 makes CardSkillDetailView leave the level text empty.
        ShowIfAny(_passiveSkill1, card.GetPassiveSkill1(), 0);
        ShowIfAny(_passiveSkill2, card.GetPassiveSkill2(), 0);
        ShowIfAny(_tensionChaosSkill, card.King.GetChaosSkill(), 0);
        ShowUltimateTab(ultimate.Skill);
    }

    /// <summary>
    /// Takes the label from the skill's own action type, not from the form. Without an ultimate
    /// skill the tab reads "-" and is disabled, and the other tab is opened so that the player
    /// isn't left on it.
    /// </summary>
    void ShowUltimateTab(KingSkillMaster? ultimate)
    {
        string type = ultimate?.ActionType switch
        {
            BattleActionType.UltimateVelorin => MasterExtensionsStrings.BattleUltimateVelorin,
            BattleActionType.UltimateSacred => MasterExtensionsStrings.BattleUltimateSacred,
            BattleActionType.UltimateTyrant => MasterExtensionsStrings.BattleUltimateTyrant,
            _ => NoSkill,
        };
        _ultimateSkillTypeChangeText?.Text = type;
        if (!_tabButtonListView) return;
        _tabButtonListView.SetText(UltimateTab, type);
        _tabButtonListView.ToggleEnabled(UltimateTab, ultimate != null);
        _tabButtonListView.TabIndex.Set(ultimate != null ? UltimateTab : OtherTab);
        _tabButtonListView.UpdateContent();
    }

    static void ShowIfAny(CardSkillDetailView? view, ISkillMaster? skill, uint level)
    {
        if (!view) return;
        view.Object.IsOn = skill != null;
        if (skill != null) view.UpdateView(skill, level);
    }

    /// <summary>
    /// Level 0 is passed on as a missing skill, which makes ShowIfAny switch the row off.
    /// </summary>
    static void ShowIfLearned(CardSkillDetailView? view, (KingSkillMaster? Skill, uint Level) skill) =>
        ShowIfAny(view, skill.Level > 0 ? skill.Skill : null, skill.Level);
}

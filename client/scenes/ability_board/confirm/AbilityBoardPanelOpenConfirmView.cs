/*
 * Fills the dialog for branch panels with their icons, the card, the summed gains, the skill
 * levels and a button that leads to a popup about missing items. The base class calls UpdateView
 * at each showing, before the dialog appears. Pooled icons and the quest button's subscription
 * outlive a showing, so each call first returns or disposes those of the last.
 */
using Kelm.Core.Utility;
using Kelm.Popup;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;

namespace Kelm.AbilityBoard;

/// <summary>Before panels of a branch are opened: what they add to the card.</summary>
public sealed class AbilityBoardPanelOpenConfirmView : AbilityBoardOpenConfirmViewBase<AbilityBoardPanelOpenConfirmViewModel>
{
    readonly CardView _cardView = null!;

    /// <summary>In the order of the sums, and the rows that they stand in.</summary>
    readonly RichLabel[] _diffTexts = [];
    /// <summary>
    /// Needs at least as many entries as _diffTexts, since one index reads both.
    /// </summary>
    readonly SceneObject[] _diffRows = [];

    /// <summary>A skill's level as it stays, and as it rises to.</summary>
    readonly RichLabel[] _ultimateSkillAfterTexts = [], _activeSkillAfterTexts = [], _autoSkill1AfterTexts = [], _autoSkill2AfterTexts = [];
    readonly Image _chosenPanel = null!;
    readonly SceneObject _toQuest = null!;
    readonly ButtonView _toQuestButton = null!;
    IDisposable? _toQuestDisposable;
    OrderedComponentPool<Image>? _chosenPanelPool;

    protected override void UpdateView(AbilityBoardPanelOpenConfirmViewModel viewModel)
    {
        UpdateToQuest([.. viewModel.ItemList.Where(static item => !item.IsEnough).Select(static item => item.NeedItemData)]);
        ShowChosenPanels(viewModel.CardPanelMasters);
        var card = new CardViewModel(viewModel.CardDataModel, AbilityBoardHelper.GetRootPanelCardImageMode(viewModel.RootPanelType));
        _cardView.UpdateView(card);
        var sums = viewModel.GetStatusUpBattleParameterByItemList();
        // Index i means the same gain in the sums, texts and rows. Gains of 80 and 50 from two
        // panels of one type show as +130, and a sum of 0 hides its row.
        for (var i = 0; i < _diffTexts.Length; i++)
        {
            _diffTexts[i].Text = AbilityBoardStrings.PlusValue.Format(sums[i]);
            _diffRows[i].IsOn = sums[i] != 0;
        }

        // The levels are kept apart for each form, so the form decides which level is shown and
        // which panels count towards it.
        SetSkillLevelAfterText(_ultimateSkillAfterTexts, card.ImageMode switch
        {
            CardImageMode.Tyrant => AbilityBoardPanelType.UltimateTyrant,
            CardImageMode.Sacred => AbilityBoardPanelType.UltimateSacred,
            _ => AbilityBoardPanelType.UltimateVelorin,
        });
        SetSkillLevelAfterText(_activeSkillAfterTexts, AbilityBoardPanelType.ActiveSkill);
        SetSkillLevelAfterText(_autoSkill1AfterTexts, AbilityBoardPanelType.AutoSkill1);
        SetSkillLevelAfterText(_autoSkill2AfterTexts, AbilityBoardPanelType.AutoSkill2);

        void SetSkillLevelAfterText(RichLabel[] texts, AbilityBoardPanelType type)
        {
            var level = AbilityBoardHelper.GetSkillLevel(card.SkillLevels, type);
            var count = viewModel.CardPanelMasters.Count(panel => panel.PanelType == type);
            // Just one of the two labels gets text, and each panel adds one level. At level 3 with
            // two panels of this type the second label shows 5; with none the first shows 3.
            texts[0].Text = count == 0 ? AbilityBoardStrings.LevelValue.Format(level) : "";
            texts[1].Text = count == 0 ? "" : AbilityBoardStrings.LevelValue.Format(level + count);
        }
    }

    protected override void OnDestroyed() => _toQuestDisposable?.Dispose();

    void ShowChosenPanels(AbilityBoardCardPanelMaster[] panels)
    {
        _chosenPanel.ReturnClones(ref _chosenPanelPool);
        foreach (var panel in panels) _chosenPanelPool.Get().Sprite = AbilityBoardBranchPanelSpriteTable.Instance.GetPanelSprite(panel, PanelState.Open);
    }

    void UpdateToQuest(RewardData[] lacking)
    {
        // Without this the last showing's subscription would stay, and a tap would also open a
        // popup with its old list.
        _toQuestDisposable?.Dispose();
        _toQuest.IsOn = lacking.Length > 0;
        _toQuestDisposable = _toQuestButton.OnClick().Subscribe(_ => NotEnoughPopup.ShowAsync(new(lacking)));
    }
}

/*
 * Fills the panel with one King and can be called again for another. InitializeAsync first lets go
 * of the previous King, then binds card, states and skills, and sets frames and tension once the
 * buttons have loaded. A click only reports the skill as ready to the user input, and the button
 * learns of it through the observable from there.
 */
using Kelm.UIParts.Card;
using Kelm.UIParts.Icon;

namespace Kelm.Scene.Battle.View;

/// <summary>One King at the foot of the stage: his card, how he is, and the two skills that the player can call for.</summary>
public sealed class BattleKingPanelView : Component
{
    readonly BattleSkillButtonView _activeSkillButton = null!;
    readonly BattleSkillUltButtonView _ultSkillButton = null!;
    readonly CardImageView _cardImageView = null!;
    readonly BattleBuffIconListView _buffIconListView = null!;
    readonly Image _rarityFrameImage = null!, _ultSkillFrameImage = null!;
    readonly RaritySprites _rarityFrameSprites = new(), _ultSkillFrameSprites = new();
    readonly BattleCharacterTensionView _tensionIcon = null!;
    /// <summary>
    /// Holds what is subscribed for the present King. Clear leaves it usable for the next one,
    /// whereas Dispose is final and so waits for the end of the panel.
    /// </summary>
    readonly CompositeDisposable _disposable = [];

    /// <summary>Without a King the panel is empty. Another King may take it later.</summary>
    public async Task InitializeAsync(int panelIndex, BattleSceneViewModel sceneViewModel, BattleKingViewModel? viewModel)
    {
        // Done before the test for null, so that an emptied panel no longer reacts to the King who
        // left.
        _disposable.Clear();
        _activeSkillButton.Clear();
        _ultSkillButton.Clear();
        Object.IsOn = viewModel != null;
        if (viewModel == null) return;

        var (king, input) = (viewModel.KingModel, sceneViewModel.UserInput);
        // Stays off until its skill has loaded, and for good if the King has no active skill.
        _activeSkillButton.Object.IsOn = false;
        _cardImageView.UpdateView(viewModel.MainCard, king.ImageMode);
        _buffIconListView.Initialize(viewModel.Status, BattleBuffIconListView.DefaultMaxDisplayNum);
        if (viewModel.ActiveSkill is { } skill)
        {
            _activeSkillButton.OnClick.Subscribe(_ => input.SetActiveSkillReady(king)).AddTo(_disposable);
            await _activeSkillButton.InitializeAsync(skill, viewModel.ActiveSkillLevel, viewModel.Status.SkillGauge, input.GetActiveSkillReadyObservable(king));
            _activeSkillButton.Object.IsOn = true;
        }
        _ultSkillButton.OnClick.Subscribe(_ => input.SetUltSkillReady(king)).AddTo(_disposable);
        await _ultSkillButton.InitializeAsync(panelIndex, viewModel, sceneViewModel.UltGaugeValue, input.GetUltSkillReadyObservable(king));
        // The panel may have been destroyed while the buttons loaded, and its images must not be
        // touched then.
        if (this == null) return;

        _rarityFrameImage.Sprite = _rarityFrameSprites.Get(viewModel);
        _rarityFrameImage.FitSprite();
        _ultSkillFrameImage.ShowOrHide(_ultSkillFrameSprites.Get(viewModel));
        _tensionIcon.Initialize(viewModel);
        sceneViewModel.BattleResult.Where(static result => result != BattleResultType.Running).Subscribe(_ =>
        {
            // Without an active skill this button was not initialized for the King, so it is left
            // alone.
            if (viewModel.ActiveSkill != null) _activeSkillButton.Close();
            _ultSkillButton.Close();
        }).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// <summary>A frame for each rarity, and one for all tyrants.</summary>
    public sealed class RaritySprites
    {
        readonly Dictionary<CardRarity, Sprite> _rarityDictionary = [];
        readonly Sprite? _tyrant;

        /// <summary>
        /// The image mode goes before the rarity; a rarity without an entry gives null.
        /// </summary>
        public Sprite? Get(BattleKingViewModel king) =>
            king.KingModel.ImageMode == CardImageMode.Tyrant ? _tyrant : _rarityDictionary.GetValueOrDefault(king.CardRarity);
    }
}

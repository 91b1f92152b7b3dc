/*
 * Shows a root panel either as a form with the card's picture or as a smaller lock panel, decided
 * once in Initialize by the panel's type. After that State drives pictures, frame and lock, while
 * State and IsEnough together drive the unlock effect. The progress of the branch follows neither:
 * it is read in Initialize and again when SetProgress is called.
 */
using Kelm.AbilityBoard.Config;
using Kelm.SpriteTables;
using Kelm.UIParts.Card;
using Kelm.UseCase.AbilityBoard;

namespace Kelm.AbilityBoard;

/// <summary>A form of the card, or a lock on the way to more. Once open it leads to a branch, and tells how much of that is open.</summary>
public sealed class AbilityBoardRootPanelView : AbilityBoardPanelViewBase
{
    const int Complete = 100;
    const float LockEffectScale = 0.5f, FormScale = 2;

    readonly UiRect _baseRectTransform = null!;
    readonly CardImageView _cardImageView = null!;
    readonly SceneObject _unlockEffect = null!;
    readonly ParticleSystem _openEffectParticle = null!;
    readonly Image _image = null!, _effect = null!, _openEffectFrame = null!;
    readonly SceneObject _frame = null!, _lock = null!, _complete = null!, _progress = null!;
    readonly RichLabel _progressText = null!;

    /// <summary>What is told of the branch; of a closed one there is nothing to tell.</summary>
    readonly SceneObject _openView = null!;
    readonly IUserAbilityBoardUseCase _abilityBoardUseCase = UserAbilityBoardUseCaseFactory.Create();
    bool _isLockPanel;

    public static Color GetEffectColor(AbilityBoardPanelType type) => type switch
    {
        AbilityBoardPanelType.RootSacred => Color.Parse("#C0F7FF"),
        AbilityBoardPanelType.RootTyrant => Color.Parse("#e4309a"),
        _ => Color.White,
    };

    public override void Initialize(AbilityBoardPanelViewModel viewModel)
    {
        base.Initialize(viewModel);
        _isLockPanel = AbilityBoardHelper.IsLockPanel(viewModel.PanelType);
        var scale = _isLockPanel ? 1 : FormScale;
        _baseRectTransform.LocalScale = new(scale);
        // Scaling the inner rect does not change its SizeDelta, so the outer one is enlarged to
        // match: a base of 100 becomes 200 for a form and stays 100 for a lock panel.
        Rect.SizeDelta = scale * _baseRectTransform.SizeDelta;
        _cardImageView.Object.IsOn = !_isLockPanel;
        var card = CardMaster.Get(viewModel.CardPanel.CardId);
        if (!_isLockPanel) _cardImageView.UpdateCardView(card, viewModel.CardPanel.GetCardImageMode());
        // Throws when the config has no colour for the card's rarity.
        _openEffectFrame.Color = AbilityBoardConfig.Instance.CardRarityColors.First(x => x.CardRarity == card.Rarity).Color;
        _effect.Color = GetEffectColor(viewModel.PanelType);

        var effectScale = new Vector3(_isLockPanel ? LockEffectScale : 1);
        // Effects are shown at half size on a lock panel.
        _openEffectFrame.Transform.LocalScale = _unlockEffect.Transform.LocalScale = _openEffectParticle.Transform.LocalScale = effectScale;
        viewModel.State.Subscribe(UpdateState).RegisterTo(DestroyToken);
        viewModel.IsEnough.Subscribe(_ => UpdateUnlockEffect()).RegisterTo(DestroyToken);
        SetProgress();
    }

    public override void SetProgress()
    {
        var panel = ViewModel.CardPanel;
        // Asks for the pattern this panel leads to, not for the one it lies in. That progress
        // changes when panels of the branch are opened, so SetProgress must be called after that.
        var progress = _abilityBoardUseCase.GetCardPatternArrayProgress(panel.CardId, panel.ToConnectPatternArrayIndex);
        _progress.IsOn = progress < Complete;
        _complete.IsOn = progress >= Complete;
        _progressText.Text = AbilityBoardStrings.ProgressValue.Format(progress);
    }

    void UpdateState(PanelState state)
    {
        // Selected does not count as closed, so a chosen panel already loses its lock.
        var isClosed = state is PanelState.Selectable or PanelState.Lock;
        _image.Sprite = AbilityBoardRootPanelSpriteTable.Instance.GetPanelSprite(ViewModel.PanelType, state);
        // Progress and completion are set by SetProgress even for a closed panel; this switch
        // decides whether the branch's part is shown.
        _openView.IsOn = _openEffectFrame.Object.IsOn = _openEffectParticle.Object.IsOn = state == PanelState.Open;
        // A closed lock panel has neither effect nor frame, whereas a closed form keeps both and
        // gets the lock on top.
        _effect.Object.IsOn = _frame.IsOn = !(isClosed && _isLockPanel);
        _lock.IsOn = isClosed && !_isLockPanel;
        UpdateUnlockEffect();
    }

    /// <summary>
    /// Needs both a selectable panel and enough items. Either can change without the other, so both
    /// subscriptions lead here.
    /// </summary>
    void UpdateUnlockEffect() => _unlockEffect.IsOn = ViewModel is { State.Value: PanelState.Selectable, IsEnough.Value: true };
}

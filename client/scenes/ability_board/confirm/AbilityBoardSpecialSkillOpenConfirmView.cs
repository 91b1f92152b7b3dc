/*
 * Shows the skills at stake when a root panel changes a card's form, on top of the payment tabs of
 * the base class. A Tyrant panel shows just the skill that it brings; another mode shows the
 * Velorin skill, the one that follows it and a caution. UpdateView stores the view model, which
 * the info button reads when it is tapped.
 */
using Kelm.Scene.AbilityBoardCardInfo;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;

namespace Kelm.AbilityBoard;

/// <summary>Before a card takes a new form: the skill that it learns, and the one that this takes the place of.</summary>
public sealed class AbilityBoardSpecialSkillOpenConfirmView : AbilityBoardRootPaymentView
{
    readonly CardImageView _cardImageView = null!;
    readonly SceneObject _velorin = null!, _tyrant = null!;
    readonly CardSkillDetailView _velorinSkill = null!, _sacredSkill = null!, _tyrantSkill = null!;
    readonly RichLabel _cautionText = null!;
    readonly ButtonView _infoButton = null!;
    AbilityBoardRootOpenConfirmViewModel _viewModel = null!;

    protected override void OnCreated()
    {
        // Without this call the cancel and decide buttons would not be wired and the dialog would
        // not start hidden.
        base.OnCreated();
        // One subscription serves every showing, because _viewModel is read at the tap and not
        // here.
        _infoButton.OnClick().Subscribe(_ => ShowCardInfo()).RegisterTo(DestroyToken);
    }

    protected override void UpdateView(AbilityBoardRootOpenConfirmViewModel viewModel)
    {
        base.UpdateView(viewModel);
        _viewModel = viewModel;
        var card = viewModel.CardDataModel.Master!;
        _cardImageView.UpdateCardView(card, viewModel.Mode);
        var isTyrant = viewModel.Mode == CardImageMode.Tyrant;
        _tyrant.IsOn = isTyrant;
        _velorin.IsOn = !isTyrant;
        if (isTyrant)
        {
            _tyrantSkill.UpdateView(viewModel.GetTargetSkill(), 0);
            return;
        }
        _velorinSkill.UpdateView(card.GetSkill(KingActionIndex.UltimateVelorin), 0);
        _sacredSkill.UpdateView(viewModel.GetTargetSkill(), 0);
        _cautionText.Text = AbilityBoardStrings.ChangedVelorin;
    }

    void ShowCardInfo() => AbilityBoardCardInfoPresenter.ShowModuleAsync(new(_viewModel.CardDataModel.Master!, _viewModel.Mode switch
    {
        CardImageMode.Sacred => OpenPanelType.Sacred,
        CardImageMode.Tyrant => OpenPanelType.Tyrant,
        _ => OpenPanelType.All,
    })).Forget();
}

/*
 * Opens a popup with the details of a reward or a skill. LongHoldInfoView fills the content, while
 * the popup adds the title, the close button and, for some rewards, one button that leads on to
 * another window.
 */
using Kelm.AbilityBoard;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Card;

namespace Kelm.Popup;

/// <summary>What an item, another reward or a skill is, and where one gets it or uses it.</summary>
public sealed class LongHoldInfoPopup : DefaultPopupContentBase<LongHoldInfoPopup, LongHoldInfoViewModel>
{
    readonly LongHoldInfoView _view = null!;

    public override async Task InitializeAsync(LongHoldInfoViewModel viewModel)
    {
        PopupFrame.SetTitle(LongHoldInfoPopupStrings.PopupTitle);
        await _view.InitializeAsync(viewModel);
        await AddButtonAsync(PopupButtonData.Close);
        // A skill carries no reward, so it ends here with the close button alone.
        if (viewModel.RewardData is not { } reward) return;
        switch (viewModel.ShowExtraButtonView)
        {
            case ShowExtraButtonView.NotEnoughPopup:
                // The next window is given as the action for hiding, not opened here, and Forget
                // lets it run without anyone waiting for it.
                await AddButtonAsync(PopupButtonData.Normal(LongHoldInfoPopupStrings.ItemDropButtonText),
                    onHideAction: () => NotEnoughPopup.ShowAsync(new([reward])).Forget());
                break;
            // The reward's id is looked up as a card id; if that finds no card of the player's,
            // the case does not match and no button is added.
            case ShowExtraButtonView.AbilityBoard when UserCardUseCaseFactory.Create().GetOrDefault(reward.Id) is { } card:
                await AddButtonAsync(PopupButtonData.Normal(LongHoldInfoPopupStrings.ToAbilityBoardButtonText),
                    onHideAction: () => AbilityBoardPresenter.ShowModuleAsync(new(card)).Forget());
                break;
        }
    }
}

[MasterStringHolder]
public static class LongHoldInfoPopupStrings
{
    public static readonly MasterString PopupTitle = "詳細情報";
    public static readonly MasterString LabelPrefix = "｜";
    public static readonly MasterString SkillLevelText = "Lv.{0}";
    /// <summary>
    /// First the King's name, then the index of his quirk.
    /// </summary>
    public static readonly MasterString QuirkyNameText = "{0}の気まぐれ {1}";
    public static readonly MasterString ItemDropButtonText = "ドロップ確認";
    public static readonly MasterString ToAbilityBoardButtonText = "アビリティボードへ";
}

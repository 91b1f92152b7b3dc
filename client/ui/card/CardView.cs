/*
 * Fills the parts of a card template from one view model and passes on what the player taps.
 * UpdateView hands the same model's data to the parts that are there, so picture, values and
 * skills agree on the form. The form button only reports the next form; nothing changes here until
 * the owner calls UpdateView again.
 */
using Kelm.DataModel;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.RarityIcon;

namespace Kelm.UIParts.Card;

/// <summary>Shows of a card whatever its template has room for.</summary>
public sealed class CardView : Component
{
    readonly CardImageView? _cardImage;
    readonly RichLabel? _cardNameText, _kingNameText;
    readonly AttributeIconView? _attributeIconView;
    readonly RarityIconView? _rarityIconView;
    readonly CardStatusView? _statusView;
    readonly CardResistStatusView? _resistStatusView;
    readonly CardSkillView? _skillView;
    readonly CardImageModeView? _imageModeView;

    /// <summary>What was shown last.</summary>
    public CardViewModel? CachedViewModel { get; private set; }

    /// <summary>
    /// Reading this needs a template with a _cardImage, which in turn needs a button.
    /// </summary>
    public Observable<Unit> OnClick => _cardImage!.OnClick;

    /// <summary>The player asks for another form of the card; whoever owns the view shows it.</summary>
    public Observable<CardImageMode> OnChangeImageMode => _imageModeView!.OnChange;

    /// <summary>
    /// Default is only a wish: CardViewModel makes it Sacred when that form is among the card's
    /// selectable ones.
    /// </summary>
    public void UpdateView(UserCardDataModel card) => UpdateView(new CardViewModel(card, CardImageMode.Default));

    public void UpdateView(CardViewModel viewModel)
    {
        // ChosenCardEffect reads this to show the same card on its copy.
        CachedViewModel = viewModel;
        var master = viewModel.Master;
        _cardImage?.UpdateView(viewModel);
        _cardNameText?.Text = master.CardName;
        _kingNameText?.Text = master.King.CharacterName;
        _attributeIconView?.UpdateView(master.Attribute);
        _rarityIconView?.UpdateView(master.Rarity);
        _statusView?.UpdateView(viewModel.Parameter, viewModel.GetTotalBattleValue());
        _resistStatusView?.UpdateView(viewModel.Parameter);
        _skillView?.UpdateView(master, viewModel.SkillLevels, viewModel.ImageMode);
        _imageModeView?.UpdateView(viewModel.SelectableImageModes, viewModel.ImageMode);
    }
}

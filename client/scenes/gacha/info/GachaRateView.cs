/*
 * Lays out the rates of one kind of draw by cloning template rows. Initialize puts a row for each
 * card under the heading of its rarity, then builds the summary of the rarities.
 * GetContentByRarity makes a heading when its first card arrives, so the headings stand in the
 * order in which the view model sorts its cards.
 */
namespace Kelm.Popup.GachaInfoPopup;

/// <summary>The rates of one kind of draw: first the rarities, then their cards.</summary>
public sealed class GachaRateView : Component
{
    readonly GachaRateItemView _gachaRateItemView = null!;

    /// <summary>The heading of a rarity, under which its cards stand.</summary>
    readonly SceneObject _rateItemContainerBase = null!;

    readonly GachaRateRarityView _rarityViewBase = null!;
    /// <summary>
    /// The headings made so far, so that cards of the same rarity share one.
    /// </summary>
    readonly Dictionary<CardRarity, SceneObject> _rateItemContainer = [];

    /// <summary>
    /// Adds rows and removes none, so a view is to be filled once; the popup clones a new one for
    /// each kind.
    /// </summary>
    public void Initialize(GachaRateViewModel viewModel)
    {
        foreach (var card in viewModel.Cards)
        {
            var row = _gachaRateItemView.Clone(GetContentByRarity(card.CardMaster.Rarity).Transform);
            row.Initialize(card);
            row.Object.IsOn = true;
        }
        _gachaRateItemView.Object.IsOn = false;
        // Sorted here because a dictionary promises no order.
        foreach (var (rarity, rate) in viewModel.Rarities.OrderByDescending(static rate => rate.Key))
        {
            var row = _rarityViewBase.Clone(_rarityViewBase.Transform.Parent);
            row.UpdateView(rarity, rate);
            row.Object.IsOn = true;
        }
        _rarityViewBase.Object.IsOn = false;
    }

    SceneObject GetContentByRarity(CardRarity rarity)
    {
        if (_rateItemContainer.TryGetValue(rarity, out var container)) return container;
        container = _rateItemContainerBase.Clone(_rateItemContainerBase.Transform.Parent);
        // Searches inactive objects too, as the clone is switched on only afterwards.
        container.GetComponentBelow<RichLabel>(inactiveToo: true)!.Text = rarity.ToLabel();
        container.IsOn = true;
        return _rateItemContainer[rarity] = container;
    }
}

public sealed class GachaRateItemView : Component
{
    readonly SceneObject _pickUpImage = null!;
    readonly RichLabel _cardNameText = null!, _rateText = null!;

    public void Initialize(GachaRateItemViewModel viewModel)
    {
        _pickUpImage.IsOn = viewModel.IsPickUp;
        _cardNameText.Text = viewModel.CardMaster.CardAndKingName;
        // The rate is a share of 1, so 0.0125 reads 1.250%.
        _rateText.Text = GachaInfoStrings.RateText.Format(viewModel.Rate * 100);
    }
}

public sealed class GachaRateRarityView : Component
{
    readonly RichLabel _rarityText = null!, _rateText = null!;

    /// <summary>
    /// Shows up to four decimals and drops trailing zeros: 0.125 reads 12.5%, and a third reads
    /// 33.3333%.
    /// </summary>
    public void UpdateView(CardRarity rarity, float rate)
    {
        _rarityText.Text = rarity.ToLabel();
        // Rounded as the number was written in decimal, or 0.7 would read 0.70000005.
        _rateText.Text = GachaInfoStrings.RateText2.Format(Math.Round((decimal)rate * 100, 4).ToString("0.####"));
    }
}

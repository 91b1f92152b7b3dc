/*
 * Shows the card, name, attribute and skills of each King on a sheet of his own. The list model
 * turns each card into an item, and the list view clones one sheet for each item and fills it
 * once, without subscriptions.
 */
using Kelm.DataModel;
using Kelm.UIParts.Card;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Popup.UnitInfo;

public sealed class KingSkillListViewModel(UserCardDataModel[] cards)
{
    public KingSkillListItemViewModel[] DataList { get; } = Array.ConvertAll(cards, static card => new KingSkillListItemViewModel(card));
}

public sealed class KingSkillListItemViewModel(UserCardDataModel card)
{
    /// <summary>
    /// A card's master can be null, but a sheet takes its name, picture and attribute from it. Only
    /// cards with a master may be passed in.
    /// </summary>
    public CardMaster CardMaster { get; } = card.Master!;
    public KingMaster KingMaster { get; } = card.King;
    /// <summary>
    /// Null is allowed and goes on to the skill view as it is.
    /// </summary>
    public ICardSkillLevels? SkillLevel { get; } = card.SkillLevels;
}

/// <summary>One sheet for each King, below one another.</summary>
public sealed class KingSkillListView : Component
{
    readonly KingSkillListItemView _viewBase = null!;
    readonly SceneObject _empty = null!;

    /// <summary>Only once: the first sheet is used up.</summary>
    public void Initialize(KingSkillListViewModel viewModel)
    {
        foreach (var item in viewModel.DataList) _viewBase.Clone(_viewBase.Transform.Parent).UpdateView(item);
        // Only after the loop, because each sheet is a copy of this one. With no cards it goes
        // too, and just the _empty notice remains.
        _viewBase.Object.Destroy();
        _empty.IsOn = viewModel.DataList.Length == 0;
    }
}

public sealed class KingSkillListItemView : Component
{
    readonly CardSkillView _skillView = null!;
    readonly RichLabel _cardName = null!, _kingName = null!;
    readonly CardImageView _cardImageView = null!;
    readonly AttributeIconView _attributeIconView = null!;

    public void UpdateView(KingSkillListItemViewModel viewModel)
    {
        _cardName.Text = viewModel.CardMaster.CardName;
        _kingName.Text = viewModel.KingMaster.CharacterName;
        _skillView.UpdateView(viewModel.CardMaster, viewModel.SkillLevel, CardImageMode.Default);
        _cardImageView.UpdateView(viewModel.CardMaster, CardImageMode.Default);
        _attributeIconView.UpdateView(viewModel.CardMaster.Attribute);
    }
}

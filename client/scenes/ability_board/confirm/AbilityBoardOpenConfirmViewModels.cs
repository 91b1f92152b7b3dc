/*
 * Gathers what the confirm dialogs show: the chosen panels, their joint cost and whether the
 * player can pay it. The base constructor turns the panels into one list of needed items, and the
 * subclasses then set IsLock, each by its own rule. The root model adds art supplies as a second
 * way to pay and keeps which way is chosen. Held counts are read while a model is built, so a
 * later showing needs a new one.
 */
using Kelm.DataModel;

namespace Kelm.AbilityBoard;

/// <summary>The panels that the player wants to open, and what they cost.</summary>
public abstract class AbilityBoardOpenConfirmViewModelBase
{
    /// <summary>
    /// This order is also that of the sums below and of the rows in the branch dialog. Two
    /// PhysicAttack panels of 50 and 30 give 80 at index 0, and a type without a panel gives 0.
    /// </summary>
    static readonly AbilityBoardPanelType[] s_statusTypes =
    [
        AbilityBoardPanelType.PhysicAttack, AbilityBoardPanelType.PhysicDefense, AbilityBoardPanelType.Speed,
        AbilityBoardPanelType.MagicAttack, AbilityBoardPanelType.MagicDefense, AbilityBoardPanelType.MaxHp,
        AbilityBoardPanelType.ResistRed, AbilityBoardPanelType.ResistBlue, AbilityBoardPanelType.ResistYellow,
        AbilityBoardPanelType.ResistGreen, AbilityBoardPanelType.ResistWhite, AbilityBoardPanelType.ResistBlack,
    ];

    protected AbilityBoardOpenConfirmViewModelBase(UserCardDataModel card, IEnumerable<AbilityBoardPanelViewModel> panels)
    {
        CardDataModel = card;
        CardPanelMasters = [.. panels.Select(static panel => panel.CardPanel)];
        var needItems = new OrderedDictionary<uint, uint>();
        AbilityBoardHelper.CalculateNeedItems(CardPanelMasters, needItems);
        // An item that several panels need stands here once with its total: 3 and 2 of one item
        // become a single entry of 5.
        ItemList = [.. needItems.Select(static need => new AbilityBoardPanelOpenNeedItemViewModel(need.Key, need.Value))];
    }

    public AbilityBoardCardPanelMaster[] CardPanelMasters { get; }
    public UserCardDataModel CardDataModel { get; }
    public AbilityBoardPanelOpenNeedItemViewModel[] ItemList { get; }

    /// <summary>No way leads there yet.</summary>
    public bool IsLock { get; protected init; }
    /// <summary>
    /// A choice that costs nothing counts as paid for, since All is true on an empty list, but a
    /// lock still forbids it.
    /// </summary>
    public bool IsEnough => !IsLock && ItemList.All(static item => item.IsEnough);

    /// <summary>What the panels add to the six main values and the six resistances.</summary>
    public List<uint> GetStatusUpBattleParameterByItemList() =>
        [.. s_statusTypes.Select(type => CardPanelMasters.Where(panel => panel.PanelType == type).Aggregate(0u, static (sum, panel) => sum + panel.Value))];
}

public enum ConsumeItemViewType { Item, ArtSupplies }

/// <summary>One panel of the first pattern. Art supplies can take the place of what it costs.</summary>
public sealed class AbilityBoardRootOpenConfirmViewModel : AbilityBoardOpenConfirmViewModelBase
{
    public AbilityBoardRootOpenConfirmViewModel(UserCardDataModel card, AbilityBoardPanelViewModel panel) : base(card, [panel])
    {
        Mode = panel.CardPanel.GetCardImageMode();
        IsLock = panel.State.Value == PanelState.Lock;
        // One of each item is asked for, whatever the panel itself costs.
        ArtSuppliesItemList = [.. AbilityBoardHelper.GetArtSupplies(card.Rarity).Select(static item => new AbilityBoardPanelOpenNeedItemViewModel(item.Id, 1))];
    }

    public AbilityBoardPanelOpenNeedItemViewModel[] ArtSuppliesItemList { get; }
    public CardImageMode Mode { get; }
    public ConsumeItemViewType ConsumeItemViewType { get; private set; }
    /// <summary>
    /// True for an empty list as well, in which case the payment view disables the tab that reads
    /// it.
    /// </summary>
    public bool IsEnoughWithArtSuppliesItemList => !IsLock && ArtSuppliesItemList.All(static item => item.IsEnough);

    /// <summary>The skill that the card learns with its new form.</summary>
    public KingSkillMaster? GetTargetSkill() => Mode switch
    {
        CardImageMode.Tyrant => CardDataModel.Master!.GetSkill(KingActionIndex.UltimateTyrant),
        CardImageMode.Sacred => CardDataModel.Master!.GetSkill(KingActionIndex.UltimateSacred),
        _ => null,
    };

    public void SetConsumeItemViewType(bool isItemList) => ConsumeItemViewType = isItemList ? ConsumeItemViewType.Item : ConsumeItemViewType.ArtSupplies;
}

/// <summary>One or more panels of a branch.</summary>
public sealed class AbilityBoardPanelOpenConfirmViewModel : AbilityBoardOpenConfirmViewModelBase
{
    public AbilityBoardPanelOpenConfirmViewModel(UserCardDataModel card, AbilityBoardPanelViewModel[] panels, AbilityBoardPanelType rootPanelType)
        : base(card, panels)
    {
        RootPanelType = rootPanelType;
        // A single panel in another state lifts the lock: Lock with Selected gives false, Lock
        // with Lock gives true.
        IsLock = panels.All(static panel => panel.State.Value == PanelState.Lock);
    }

    public AbilityBoardPanelType RootPanelType { get; }
}

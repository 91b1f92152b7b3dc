using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.SortFilter;
using Kelm.UseCase.Card;

namespace Kelm.Scene.SelectCharacter;

/// <summary>A card to choose. One without data is the random entry: a different King each time.</summary>
public sealed class SelectCharacterCardListItemViewModel
{
    readonly UserCardDataModel _dataModel;

    public SelectCharacterCardListItemViewModel(UserCardDataModel dataModel, bool isSelected, bool isSelectable, EditUnitDataModel? editUnit)
    {
        (_dataModel, IsSelected, IsSelectable, EditUnit) = (dataModel, isSelected, isSelectable, editUnit);
        ReactiveValue = UserCardUseCaseFactory.Create().GetReactiveData(dataModel.MasterId);
        if (editUnit == null) return;
        IsAlreadyMainSet = editUnit.FrameList.Any(frame => frame.MainCard?.MasterId == dataModel.MasterId);
        IsAlreadySubSet = editUnit.FrameList.Any(frame => frame.SubCards.Any(card => card?.MasterId == dataModel.MasterId));
    }

    public ReactiveCardDataModel? ReactiveValue { get; }

    /// <summary>The card as it is now.</summary>
    public UserCardDataModel DataModel => ReactiveValue?.DataModel.Value ?? _dataModel;

    public bool HasData => DataModel.HasData;

    /// <summary>It leads somebody in the edited unit.</summary>
    public bool IsAlreadyMainSet { get; }

    /// <summary>It supports somebody in the edited unit.</summary>
    public bool IsAlreadySubSet { get; }

    /// <summary>It is the one that is set now.</summary>
    public bool IsSelected { get; }
    public bool IsSelectable { get; }
    public EditUnitDataModel? EditUnit { get; }

    /// <summary>The key by which the list is sorted; its figure stands under the card.</summary>
    public CardSortGroupTopic.Enums SortEnums { get; private set; }

    public void SetSortEnums(CardSortGroupTopic.Enums value) => SortEnums = value;

    public uint GetStatusSort() =>
        SortEnums >= CardSortGroupTopic.Enums.Hp ? (uint)DataModel.BattleParameter.GetKey(SortEnums) : DataModel.GetTotalBattleValue(null);

    public string GetStatusSortName() => SortEnums switch
    {
        CardSortGroupTopic.Enums.Hp => SelectKingStrings.SortTopicHp,
        CardSortGroupTopic.Enums.PhysicAttack => SelectKingStrings.SortTopicPhysicAttack,
        CardSortGroupTopic.Enums.PhysicDefense => SelectKingStrings.SortTopicPhysicDefense,
        CardSortGroupTopic.Enums.MagicAttack => SelectKingStrings.SortTopicMagicAttack,
        CardSortGroupTopic.Enums.MagicDefense => SelectKingStrings.SortTopicMagicDefense,
        CardSortGroupTopic.Enums.Speed => SelectKingStrings.SortTopicSpeed,
        CardSortGroupTopic.Enums.RedResist => SelectKingStrings.SortTopicRedRegist,
        CardSortGroupTopic.Enums.BlueResist => SelectKingStrings.SortTopicBlueRegist,
        CardSortGroupTopic.Enums.YellowResist => SelectKingStrings.SortTopicYellowRegist,
        CardSortGroupTopic.Enums.GreenResist => SelectKingStrings.SortTopicGreenRegist,
        CardSortGroupTopic.Enums.WhiteResist => SelectKingStrings.SortTopicWhiteRegist,
        CardSortGroupTopic.Enums.BlackResist => SelectKingStrings.SortTopicBlackRegist,
        _ => SelectKingStrings.SortTopicTotalPower,
    };
}

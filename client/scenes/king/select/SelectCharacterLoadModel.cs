using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.UseCase.Card;

namespace Kelm.Scene.SelectCharacter;

/// <summary>What a card is chosen for.</summary>
public enum SetType
{
    /// <summary>To stand on the home screen.</summary>
    Home = 0,
    MainCard = 1,
    SubCard = 2,
    Profile = 3,

    /// <summary>Only to look at it.</summary>
    SelectCard = 4,
}

public sealed class SelectCharacterLoadModel
{
    public SelectCharacterLoadModel(SetType setType) => SetType = setType;

    /// <summary>For a place in a unit.</summary>
    public SelectCharacterLoadModel(
        SetType setType, EditUnitDataModel editUnit, int frameId, UserCardDataModel? selectedCard, uint eventId, Predicate<UserCardDataModel>? selectableGetter)
    {
        (SetType, EditUnit, SelectedCard, EventId, SelectableGetter) = (setType, editUnit, selectedCard, eventId, selectableGetter);
        TargetKingId = editUnit.FrameList[frameId].KingId;
    }

    /// <summary>With the card that is chosen now, if there is one.</summary>
    public SelectCharacterLoadModel(SetType setType, CardMaster? card)
    {
        SetType = setType;
        SelectedCard = card != null && UserCardUseCaseFactory.Create().GetOrDefault(card.Id) is { } owned ? new(owned) : new();
    }

    public SetType SetType { get; }
    public EditUnitDataModel? EditUnit { get; }

    /// <summary>Whose place in the unit it is; 0 for none.</summary>
    public uint TargetKingId { get; }
    public UserCardDataModel? SelectedCard { get; }

    /// <summary>The event whose bonuses count; 0 for none.</summary>
    public uint EventId { get; }

    /// <summary>Which cards may be chosen; all without it.</summary>
    public Predicate<UserCardDataModel>? SelectableGetter { get; }
}

/*
 * Splits one load model into the view models of the King list and the card list, both built once
 * with the same SetType and EditUnit, so new input needs a new instance.
 */
namespace Kelm.Scene.SelectCharacter;

public sealed class SelectCharacterSceneViewModel(SelectCharacterLoadModel model, IEnumerable<UserKing> kings)
{
    public SetType SetType => model.SetType;
    public bool IsSelectCard => SetType == SetType.SelectCard;
    public SelectCharacterListViewModel CharaListViewModel { get; } = new(model.SetType, kings, model.EditUnit, model.TargetKingId);
    public SelectCharacterCardListViewModel CardListViewModel { get; } = new(model.SetType, model.EventId, model.EditUnit,
        model.SelectedCard, model.SelectableGetter);
}

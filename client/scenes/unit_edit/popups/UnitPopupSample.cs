using Kelm.DataModel;
using Kelm.Popup.UnitInfo;

namespace Kelm.Scene.UnitEdit;

/// <summary>Opens a popup of the unit editor with something to show, to look at it.</summary>
public sealed class UnitPopupSample : Component
{
    static readonly uint[] s_troupe = [101, 301, 401, 601];
    readonly Kind _kind;

    enum Kind { Info }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync()
    {
        UserCardDataModel[] cards = [.. s_troupe.Select(static id => new UserCardDataModel(UserCard.Generate(id, OpenPanelType.All)))];
        UserKing[] kings = [.. cards.Select(static card => UserKing.Generate(card.King.Id, 1, 1, 0))];
        return _kind switch
        {
            _ => UnitInfoPopup.ShowAsync(new() { SkillModel = new(cards), UnionSkillModel = new(kings), QuirkyModel = new(kings) }),
        };
    }
}

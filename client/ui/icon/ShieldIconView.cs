/*
 * Shows a shield's picture by its attribute: the overloads lead from the player's shield to its
 * master, then to the attribute that keys the sprite table.
 */
using Kelm.SpriteTables;

namespace Kelm.UIParts.Icon.ShieldIcon;

public sealed class ShieldIconView : Component
{
    readonly Image _iconImage = null!;

    public void UpdateView(UserShield shield) => UpdateView(ShieldMaster.Get(shield.ShieldId));
    public void UpdateView(ShieldMaster shield) => UpdateView(shield.Attribute);
    public void UpdateView(BattleAttribute type) => _iconImage.ShowOrHide(ShieldIconSpriteTable.Get()[(uint)type]);
    public void Hide() => Object.IsOn = false;
}

/*
 * Picks the attribute's sprite from the rich or the common table, by the type set on the
 * component, and shows or hides the image by it. GetSprite only looks the sprite up and leaves the
 * image alone.
 */
using Kelm.SpriteTables;

namespace Kelm.UIParts.Icon.AttributeIcon;

public enum AttributeIconType { Common, Rich }

/// <summary>Seen only for attributes that have a picture.</summary>
public sealed class AttributeIconView : Component
{
    readonly Image _iconImage = null!;
    readonly AttributeIconType _attributeIconType;

    public void UpdateView(BattleAttribute attribute) => _iconImage.ShowOrHide(GetSprite(attribute));

    public Sprite? GetSprite(BattleAttribute attribute) =>
        _attributeIconType == AttributeIconType.Rich ? BattleAttributeRichIconSpriteTable.Get()[attribute] : BattleAttributeIconSpriteTable.Get()[attribute];
}

/*
 * Fills the caption of a featured card from its master data. UpdateView does all the work and
 * needs nothing called before it; parts that a card may lack are switched on or off on each call.
 * Fields that may be null are parts that a layout can do without, and they are passed over.
 */
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.RarityIcon;

namespace Kelm.Scene.Gacha.View;

/// <summary>Who a featured card is, who sings him, and what he does best.</summary>
public sealed class GachaThumbnailPickUpView : Component
{
    readonly AttributeIconView _attributeIconView = null!;
    readonly RarityIconView _rarityIconView = null!;
    readonly RichLabel _cardNameText = null!, _nameText = null!;
    readonly SceneObject? _skillView;
    readonly RichLabel? _skillNameText, _descriptionText;
    readonly RichLabel? _voiceText, _singerText;

    public void UpdateView(CardMaster card)
    {
        _attributeIconView.UpdateView(card.Attribute);
        _rarityIconView.UpdateView(card.Rarity);
        _cardNameText.Text = card.CardName;
        _nameText.Text = card.King.CharacterName;
        Credit(_voiceText, GachaStrings.VoiceText, card.King.CharacterVoice);
        // A singer is named only if the card has at least one piece of music; otherwise the null
        // makes Credit hide the label.
        Credit(_singerText, GachaStrings.SingerText, (card.MusicDefault ?? card.MusicTyrant) == null ? null : card.King.GetSingerName());
        var skill = card.GetEnableUltimateSkills(null).Velorin?.SkillMaster;
        _skillView?.IsOn = skill != null;
        // The skill texts keep their old words here, but the skill part, where the layout has one,
        // has just been switched off.
        if (skill == null) return;
        _skillNameText?.Text = skill.SkillName;
        _descriptionText?.Text = skill.Description;
    }

    static void Credit(RichLabel? label, MasterString text, string? name)
    {
        // A null or empty name hides the whole label, so its lead-in text never stands alone.
        label?.Object.IsOn = !string.IsNullOrEmpty(name);
        label?.Text = text.Format(name);
    }
}

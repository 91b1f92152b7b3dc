/*
 * Plays the two productions about a King's mood, one for high spirits and one for bad. Both take
 * the same path: the text gets the King's name, his picture is brought up to date, then the sound
 * starts and the base animation runs. PlayAsync ends with that animation.
 */
using Kelm.Presentation.UIParts.Character;
using Kelm.Sound;

namespace Kelm.Scene.DungeonEvent;

/// <summary>A King in high spirits has something to give.</summary>
public sealed class HighTensionProduction : DungeonEventProductionBase<DungeonEventProductionModel.HighTension>
{
    readonly RichLabel _descriptionText = null!;
    readonly CharacterImageView _charaImageView = null!;

    protected override async Task PlayAsync(DungeonEventProductionModel.HighTension model)
    {
        _descriptionText.Text = DungeonEventStrings.HighTensionMessage.Format(model.KingMaster.CharacterName);
        // Awaited before sound and animation, or they could start while the picture is still that
        // of another King or mood.
        await _charaImageView.UpdateViewAsync(model.KingMaster, AdvCharacterViewType.HighTension);
        SE.DungeonEventHighTension.Play();
        await PlayBaseAnimationAsync();
    }
}

/// <summary>A King sulks.</summary>
public sealed class BadTensionProduction : DungeonEventProductionBase<DungeonEventProductionModel.BadTension>
{
    readonly RichLabel _descriptionText = null!;
    readonly CharacterImageView _charaImageView = null!;

    protected override async Task PlayAsync(DungeonEventProductionModel.BadTension model)
    {
        _descriptionText.Text = DungeonEventStrings.BadTensionMessage.Format(model.KingMaster.CharacterName);
        await _charaImageView.UpdateViewAsync(model.KingMaster, AdvCharacterViewType.BadTension);
        // Not awaited, so that it sounds together with the animation below.
        SE.DungeonEventBadTension.Play();
        await PlayBaseAnimationAsync();
    }
}

/*
 * Shows a King whose mood has changed, with a message and a sound. The two productions differ only
 * in what they pass to the shared PlayAsync: text, character view and sound. That method prepares
 * everything and then runs the common animation.
 */
using Kelm.Presentation.UIParts.Character;
using Kelm.Sound;

namespace Kelm.Scene.DungeonEvent;

/// <summary>A King's mood has changed, and he shows it.</summary>
public abstract class TensionProductionBase<T> : DungeonEventProductionBase<T> where T : IDungeonEventProductionModel
{
    readonly RichLabel _descriptionText = null!;
    readonly CharacterImageView _charaImageView = null!;

    protected async Task PlayAsync(KingMaster king, MasterString message, AdvCharacterViewType viewType, SE sound)
    {
        _descriptionText.Text = message.Format(king.CharacterName);
        // Awaited before the sound and the fade, so that both start together once the King's
        // picture has been updated. Until then the production has not been switched on.
        await _charaImageView.UpdateViewAsync(king, viewType);
        sound.Play();
        await PlayBaseAnimationAsync();
    }
}

/// <summary>In high spirits he has something to give.</summary>
public sealed class HighTensionProduction : TensionProductionBase<DungeonEventProductionModel.HighTension>
{
    protected override Task PlayAsync(DungeonEventProductionModel.HighTension model) =>
        PlayAsync(model.KingMaster, DungeonEventStrings.HighTensionMessage, AdvCharacterViewType.HighTension, SE.DungeonEventHighTension);
}

/// <summary>He sulks.</summary>
public sealed class BadTensionProduction : TensionProductionBase<DungeonEventProductionModel.BadTension>
{
    protected override Task PlayAsync(DungeonEventProductionModel.BadTension model) =>
        PlayAsync(model.KingMaster, DungeonEventStrings.BadTensionMessage, AdvCharacterViewType.BadTension, SE.DungeonEventBadTension);
}

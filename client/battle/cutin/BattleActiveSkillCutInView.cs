/*
 * Plays the cut-in for an active skill with the card of a King, or of an enemy that has a ghost
 * King's card. PlayAsync finds card, picture and side, loads the picture if there is none at hand,
 * and then shows the object for as long as the clip runs. InitializeAsync hides the object
 * beforehand.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>The card of whoever uses an active skill shoots up from the pit, on his side of the stage.</summary>
public sealed class BattleActiveSkillCutInView : Component
{
    readonly AnimationClipPlayer _animation = null!;
    readonly SpriteRenderer[] _spriteRenderers = [];
    readonly SceneObject _effectRoot = null!;
    readonly Vector3 _leftPosition = new(-7.2f, 0, 0), _rightPosition = new(7.2f, 0, 0);

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    /// <summary>Ends with the clip, or as soon as it is cancelled. Whoever has no card shows nothing.</summary>
    public async Task PlayAsync(IBattleCharacterViewModel viewModel, IBattleCharacterSkill skill, CancellationToken ct)
    {
        var (card, sprite, isLeftward) = GetSprite(viewModel);
        if (card == null) return;
        if (!sprite) sprite = await CommonAssetLoader.LoadAsync<Sprite>(AssetPathCard.GetImagePath(card, CardImageType.LargeThumbnail, CardImageMode.Default));
        // The view may have been destroyed while the picture was loading, and its renderers must
        // not be touched then.
        if (this == null) return;
        foreach (var renderer in _spriteRenderers) renderer.Sprite = sprite;
        _effectRoot.Transform.LocalPosition = isLeftward ? _leftPosition : _rightPosition;
        AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.ActiveSkillCutIn);
        SE.BattleActiveSkillCutIn.Play(1, false, 0.01f);
        Object.IsOn = true;
        try
        {
            // Twice the normal speed, so a clip of one second takes half a second.
            _animation.Speed = 2;
            await _animation.PlayAsync(ct);
        }
        catch (OperationCanceledException) when (ct.IsCancellationRequested) { }
        finally
        {
            // Runs after cancellation and failure too, so the card can't stay on the stage; a
            // destroyed view is left alone.
            if (this) Object.IsOn = false;
        }
    }

    /// <summary>
    /// Enemies bring no sprite, so theirs goes through the loader. Other view models give the
    /// default, whose null card ends PlayAsync.
    /// </summary>
    static (CardMaster? Card, Sprite? Sprite, bool IsLeftward) GetSprite(IBattleCharacterViewModel viewModel) => viewModel switch
    {
        BattleKingViewModel king => (king.MainCard, king.ActiveSkillCutInSprite, true),
        BattleEnemyViewModel enemy => (enemy.EnemyMaster.GhostKingCardMaster, null, false),
        _ => default,
    };
}

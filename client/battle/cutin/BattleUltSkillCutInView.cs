/*
 * Shows a King's card for the ultimate skill in two ways. PlayAsync runs a clip by itself and
 * leaves the object visible on success. A timeline instead calls Initialize and then ProcessFrame
 * with its own time, which sets the clip's position directly. Both ways go through Initialize,
 * which picks the sprite and the clip.
 */
using Kelm.Common.Animation;
using Kelm.Presentation.UIParts;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.Battle.Timeline;
using Kelm.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>
/// The numbers serve as clip indices in AnimationClipsPlayer, so they must match the order of its
/// clips.
/// </summary>
public enum BattleUltSkillCutInType { CutIn = 0, ReadyEffect = 1 }

/// <summary>
/// The card of a King over the whole screen. The ready effect comes first and stays; then the ultimate's timeline shows the
/// cut-in itself and takes it away.
/// </summary>
public sealed class BattleUltSkillCutInView : Component
{
    /// <summary>One for each <see cref="BattleUltSkillCutInType"/>.</summary>
    readonly AnimationClipsPlayer _animations = null!;
    readonly SpriteRenderer[] _charaSpriteRenderers = [];

    public async Task PlayAsync(IBattleCharacterViewModel viewModel, BattleUltSkillCutInType cutInType, CancellationToken ct)
    {
        Initialize(viewModel, cutInType);
        if (!_animations.HasClip((int)cutInType)) return;
        try
        {
            await _animations.PlayAsync((int)cutInType, ct);
            // Turns a clip that returned normally despite cancellation into an exception, so that
            // the catch block hides the card then, too.
            ct.ThrowIfCancellationRequested();
        }
        catch
        {
            // The timeline that would hide it never comes.
            if (this) Object.IsOn = false;
            throw;
        }
    }

    /// <summary>
    /// A sprite already held by the King is set at once. Otherwise loading goes on unawaited, and
    /// the object can be visible before the picture arrives. A null view model ends in an empty
    /// sprite.
    /// </summary>
    public void Initialize(IBattleCharacterViewModel? viewModel, BattleUltSkillCutInType cutInType)
    {
        if (GetSprite(viewModel) is { Sprite: not null } data) SetSprite(data);
        else LoadAndSetSpriteAsync(viewModel).Forget();
        _animations.SwitchClipIndex((int)cutInType);
        Object.IsOn = (int)cutInType < _animations.ClipCount;
    }

    /// <summary>Follows the clip of a timeline, whose seconds these are.</summary>
    public void ProcessFrame(float time)
    {
        // True on the frame where time leaves 0: for 0, 0.03, 0.07 sound and event come at 0.03,
        // and at 0.07 the stored time is no longer 0.
        if (time > 0 && _animations.Time == 0)
        {
            SE.BattleUltSkillCutIn.Play(1, false, 0.01f);
            AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.UltSkillCutIn);
        }
        _animations.Time = time;
    }

    protected override void OnCreated() => Object.IsOn = false;

    static SpriteAndFocusPoint GetSprite(IBattleCharacterViewModel? viewModel) =>
        viewModel is BattleKingViewModel king
            ? BattleTimelineParameter.Current.TimelineType.Choose(
                king.UlSkillCutInSpriteVelorin, king.UlSkillCutInSpriteSacred, king.UlSkillCutInSpriteTyrant)
            : default;

    async Task LoadAndSetSpriteAsync(IBattleCharacterViewModel? viewModel) => SetSprite(await LoadSpriteAsync(viewModel));

    static async Task<SpriteAndFocusPoint> LoadSpriteAsync(IBattleCharacterViewModel? viewModel)
    {
        var card = viewModel switch
        {
            BattleKingViewModel king => king.MainCard,
            BattleEnemyViewModel enemy => enemy.EnemyMaster.GhostKingCardMaster,
            _ => null,
        };
        if (card == null) return default;
        // The card mode follows the same timeline type as the choice in GetSprite, so a loaded
        // picture is of the same kind as a held one.
        return await AssetPathCard.LoadFullScreeSpriteAsync(card,
            BattleTimelineParameter.Current.TimelineType.Choose(CardImageMode.Default, CardImageMode.Sacred, CardImageMode.Tyrant));
    }

    void SetSprite(SpriteAndFocusPoint data)
    {
        // Loading may end after the view has been destroyed.
        if (this == null) return;
        foreach (var renderer in _charaSpriteRenderers) SpriteFocusPointApplierHelper.Apply(renderer, data);
    }
}

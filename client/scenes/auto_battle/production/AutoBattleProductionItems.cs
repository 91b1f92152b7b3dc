/*
 * Makes the stage of the music show answer to one shared AutoBattleProductionViewModel. Each item
 * gets it through Initialize and subscribes there until it is destroyed. Two items follow OnEvent:
 * one drives a state machine, the other switches on a short scene, plays it and switches it off
 * again. The other two follow MusicData and exchange pictures, the mask and decorations when a
 * song comes. Initialize has to run before the first event or song that an item is meant to
 * answer.
 */
using Kelm.Presentation;
using Kelm.Scene.AutoBattle.ViewModel;
using Kelm.Common.Animation;

namespace Kelm.Scene.AutoBattle;

/// <summary>Something on the stage of the music show.</summary>
public abstract class AutoBattleProductionItemViewBase : Component
{
    public abstract void Initialize(AutoBattleProductionViewModel viewModel);
}

/// <summary>Tells a state machine what happens: one trigger for each moment, and flags for the chorus and for a crisis.</summary>
public sealed class AutoBattleAnimatorController : AutoBattleProductionItemViewBase
{
    readonly StateMachine _animator = null!;

    public override void Initialize(AutoBattleProductionViewModel viewModel) => viewModel.OnEvent.Subscribe(Answer).RegisterTo(DestroyToken);

    void Answer(AutoBattleProductionEvent e)
    {
        switch (e)
        {
            // Start and end share one flag, so a repeated CrisisEnd, which comes with changes of
            // HP above the threshold, leaves the machine as it is. Unlike the triggers below,
            // flags are set while the machine is inactive too, because they describe a state that
            // lasts.
            case AutoBattleProductionEvent.CrisisStart or AutoBattleProductionEvent.CrisisEnd:
                _animator.SetFlag("IsCrisis", e == AutoBattleProductionEvent.CrisisStart);
                break;
            case AutoBattleProductionEvent.ClimaxOfSongStart or AutoBattleProductionEvent.ClimaxOfSongEnd:
                _animator.SetFlag("IsClimaxOfSong", e == AutoBattleProductionEvent.ClimaxOfSongStart);
                break;
            // Takes the numbers 1 to 9. The trigger's name is built from the enum member's name,
            // BossAppear giving "TriggerBossAppear", so renaming a member means renaming the
            // trigger in the state machine too.
            case > AutoBattleProductionEvent.None and <= AutoBattleProductionEvent.AutoBattleEnd:
                if (_animator.IsActive) _animator.SetTrigger("Trigger" + e); // nobody wants to see it later
                break;
            // None ends here as well as any number without a case. A new event outside 1 to 9
            // needs its own case above, or sending it throws.
            default: throw new ArgumentOutOfRangeException(nameof(e), e, null);
        }
    }
}

/// <summary>Plays a little scene for each moment of the battle.</summary>
public sealed class AutoBattleAnimationClipPlayerController : AutoBattleProductionItemViewBase
{
    /// <summary>
    /// A scene may be left unset; Initialize and PlayAsync both skip a null player.
    /// </summary>
    readonly AnimationClipPlayer? _animationDefeatEnemy, _animationBossAppear, _animationLoyalSkill, _animationSacredSkill, _animationTyrantSkill;
    readonly AnimationClipPlayer? _animationUnionSkill, _animationWaveChange, _animationBattleEnd, _animationAutoBattleEnd;

    /// <summary>Sees what covers the whole stage while the scenery is changed.</summary>
    readonly Camera _renderCamera = null!;

    public override void Initialize(AutoBattleProductionViewModel viewModel)
    {
        GlobalModulesPresenter.Instance?.CameraManager.AddCamera(_renderCamera).RegisterTo(DestroyToken);
        // The camera and all players start switched off, and PlayAsync switches them on for the
        // length of a scene.
        _renderCamera.Object.IsOn = false;
        foreach (var player in new[]
        {
            _animationDefeatEnemy, _animationBossAppear, _animationLoyalSkill, _animationSacredSkill, _animationTyrantSkill, _animationUnionSkill,
            _animationWaveChange, _animationBattleEnd, _animationAutoBattleEnd,
        })
            if (player != null) player.Object.IsOn = false;
        viewModel.OnEvent.Subscribe(PlayAsync).RegisterTo(DestroyToken);
    }

    async Task PlayAsync(AutoBattleProductionEvent e)
    {
        // The fields are named differently from the events: ActiveSkill plays the loyal scene and
        // UltSkill the sacred one. Chorus and crisis events have no scene and fall through to
        // null.
        var player = e switch
        {
            AutoBattleProductionEvent.ActiveSkill => _animationLoyalSkill,
            AutoBattleProductionEvent.UltSkill => _animationSacredSkill,
            AutoBattleProductionEvent.UnionSkill => _animationUnionSkill,
            AutoBattleProductionEvent.TyrantSkill => _animationTyrantSkill,
            AutoBattleProductionEvent.DefeatEnemy => _animationDefeatEnemy,
            AutoBattleProductionEvent.BossAppear => _animationBossAppear,
            AutoBattleProductionEvent.WaveChange => _animationWaveChange,
            AutoBattleProductionEvent.BattleEnd => _animationBattleEnd,
            AutoBattleProductionEvent.AutoBattleEnd => _animationAutoBattleEnd,
            _ => null,
        };
        if (player == null || !IsActive) return; // while the battle itself is watched nobody would see it
        // These three scenes hide the stage, so they need the extra camera; the others play in
        // front of the scenery without it.
        var coversStage = e is AutoBattleProductionEvent.WaveChange or AutoBattleProductionEvent.BattleEnd or AutoBattleProductionEvent.AutoBattleEnd;
        if (coversStage) _renderCamera.Object.IsOn = true;
        player.Object.IsOn = true;
        // Waits for the clip to end, so that camera and player stay on until its last frame.
        await player.PlayAsync(DestroyToken);
        if (coversStage) _renderCamera.Object.IsOn = false;
        player.Object.IsOn = false;
    }
}

/// <summary>Shows one of the song's pictures.</summary>
public sealed class AutoBattleMusicSpriteChanger : AutoBattleProductionItemViewBase
{
    readonly SpriteType _spriteType;
    readonly SpriteRenderer _spriteRenderer = null!;

    public enum SpriteType { Background = 0, CircleFront = 10, CircleBack = 11 }

    public override void Initialize(AutoBattleProductionViewModel viewModel) => viewModel.MusicData.Subscribe(music =>
    {
        // Without a song the last picture stays, so the stage isn't bare until the next one comes.
        if (music == null) return;
        _spriteRenderer.Sprite = _spriteType switch
        {
            SpriteType.Background => music.BackgroundSprite,
            SpriteType.CircleFront => music.CircleFrontSprite,
            SpriteType.CircleBack => music.CircleBackSprite,
            _ => null,
        };
    }).RegisterTo(DestroyToken);
}

/// <summary>Cuts the song's window, and puts the things on the stage that belong to its kind of music.</summary>
public sealed class AutoBattleMusicSpriteMaskChanger : AutoBattleProductionItemViewBase
{
    readonly SpriteType _spriteType;
    readonly SpriteMask _spriteMask = null!;

    /// <summary>One for each <see cref="MusicImpressionType"/>, as the particles.</summary>
    readonly SceneObject[] _ObjectType = [], _ParticleType = [];

    public enum SpriteType { CircleMask = 0 }

    /// <summary>
    /// The number of the song's kind is the index into both arrays, so their order must follow the
    /// numbers of MusicImpressionType. As with the pictures, null leaves everything as it was.
    /// </summary>
    public override void Initialize(AutoBattleProductionViewModel viewModel) => viewModel.MusicData.Subscribe(music =>
    {
        if (music == null) return;
        ShowOnly(_ObjectType, (int)music.Master.ImpressionType);
        ShowOnly(_ParticleType, (int)music.Master.ImpressionType);
        _spriteMask.Sprite = _spriteType == SpriteType.CircleMask ? music.CircleFrontMask : null;
    }).RegisterTo(DestroyToken);

    /// <summary>
    /// Goes through all objects, so what belonged to the song before is switched off in the same
    /// pass. With three objects, index 1 gives off, on, off; an index beyond the array switches all
    /// of them off.
    /// </summary>
    static void ShowOnly(SceneObject[] objects, int index)
    {
        for (var i = 0; i < objects.Length; i++) objects[i].IsOn = i == index;
    }
}

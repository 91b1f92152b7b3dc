/*
 * Draws a boss as a skeleton figure and plays its motions. InitializeAsync has to load the
 * skeleton first: without data, or without the wanted motion, Play leaves the figure as it is.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.EventBoss.View;

/// <summary>The figure of an event's boss.</summary>
public sealed class EventBossEnemyView : Component
{
    const string BattleStart = "90_battle_start", Idle = "00_idle";

    readonly SkeletonAnimation _skeletonGraphic = null!;

    public Color GrayOutColor { get; set; } = new(0.5f, 0.5f, 0.5f);

    public async Task InitializeAsync(EnemyMaster enemyMaster)
    {
        var data = await CommonAssetLoader.LoadAsync<SkeletonData>(AssetPathEnemy.GetSkeletonPath(enemyMaster));
        // The view may have been destroyed during the load; then there is nothing left to fill.
        if (!this) return;
        _skeletonGraphic.Data = data;
        // The skin of the enemy's attribute comes first, then the skeleton's default skin.
        _skeletonGraphic.SkinName = (data?.FindSkin(enemyMaster.Attribute.ToSkinName()) ?? data?.DefaultSkin)?.Name ?? "";
    }

    public void PlayAppearAnimation()
    {
        // SetFreeze leaves the time at 0, and the motion would stand still.
        _skeletonGraphic.TimeScale = 1;
        Play(BattleStart, loops: false);
        // Queued behind the first motion, so the figure goes on moving when that one ends.
        if (_skeletonGraphic.Data?.FindMotion(Idle) is { } idle) _skeletonGraphic.Add(idle, loops: true);
    }

    public void PlayIdleAnimation()
    {
        _skeletonGraphic.TimeScale = 1;
        Play(Idle, loops: true);
    }

    /// <summary>Stands still.</summary>
    public void SetFreeze()
    {
        PlayIdleAnimation();
        // Takes on the first idle pose before the time stops.
        _skeletonGraphic.Advance(0);
        _skeletonGraphic.TimeScale = 0;
    }

    /// <summary>
    /// GrayOutColor is read at the call; a later change of it shows only after the next one.
    /// </summary>
    public void SetGrayOut(bool apply) => _skeletonGraphic.Color = apply ? GrayOutColor : Color.White;

    void Play(string name, bool loops)
    {
        if (_skeletonGraphic.Data?.FindMotion(name) is { } motion) _skeletonGraphic.Set(motion, loops);
    }
}

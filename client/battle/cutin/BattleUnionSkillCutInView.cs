/*
 * Fills the renderers with the pictures of the Kings in a union skill and plays the clip made for
 * their number. The object is visible just for the length of PlayAsync, whether that ends
 * normally, by cancellation or by an error.
 */
using Kelm.Common.Animation;
using Kelm.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>All Kings who join in a union skill, side by side.</summary>
public sealed class BattleUnionSkillCutInView : Component
{
    /// <summary>The clips are for two Kings, for three and for four.</summary>
    const int FewestMembers = 2;

    readonly AnimationClipsPlayer _animations = null!;
    readonly SpriteRenderer[] _spriteRenderers = [];

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public async Task PlayAsync(BattleUnionSkillModel.Executor unionSkill, CancellationToken ct)
    {
        Object.IsOn = true;
        try
        {
            var count = 0;
            // Members without a King's view model are skipped and don't count; Kings beyond the
            // number of renderers are left out.
            foreach (var king in unionSkill.GetMember())
                if (king.ViewModel is BattleKingViewModel viewModel && count < _spriteRenderers.Length)
                    _spriteRenderers[count++].Sprite = viewModel.UnionSkillCutInSprite;
            SE.BattleActiveSkillCutIn.Play(1, false, 0.01f);
            AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.UnionSkillCutIn);
            // Two Kings give clip 0, three give 1 and four give 2. With none or one the index
            // would be negative, so it is held at 0.
            await _animations.PlayAsync(Math.Max(0, count - FewestMembers), ct);
        }
        finally
        {
            if (this) Object.IsOn = false;
        }
    }
}

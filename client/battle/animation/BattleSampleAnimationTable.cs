/*
 * Stands in for real animations by pushing the body 100 units forward and back. Initialize creates
 * the one SampleAttack, which GetAnimation then gives out for normal attacks, skills and specials;
 * before that call it gives null for these as well.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>For a figure that can't move yet: each attack is a short lunge.</summary>
public sealed class BattleSampleAnimationTable : BattleAnimationTableBase
{
    [Live] SampleAttack? _attack;

    /// <summary>
    /// Never sends an event and never completes, so nothing may depend on one from this table.
    /// </summary>
    public override Observable<BattleAnimationEventData> OnEvent => Observable.Never<BattleAnimationEventData>();

    public override void Initialize(BattleCharacterView view, IBattleCharacterViewModel viewModel) => _attack = new(view.ViewBody.Transform, view.IsLeftward);

    public override IBattleAnimation? GetAnimation(BattleAnimationType type) => type switch
    {
        BattleAnimationType.NormalAttack or BattleAnimationType.Skill1 or BattleAnimationType.Skill2 or BattleAnimationType.Skill3 => _attack,
        >= BattleAnimationType.Special1 and <= BattleAnimationType.Special9 => _attack,
        _ => null,
    };

    sealed class SampleAttack(Transform bodyTransform, bool isLeftward) : IBattleAnimation
    {
        public float PlayStart(BattleAnimationPlayFlag flag)
        {
            LungeAsync().Forget();
            // The wait ends before the move does, which takes 0.05 out and 0.1 back.
            return 0.1f;
        }

        async Task LungeAsync()
        {
            // Remembered before moving, so the way back ends here: leftward from X 0 goes to -100
            // and returns to 0.
            var position = bodyTransform.LocalPosition;
            await bodyTransform.LocalMoveTo(position + new Vector3(isLeftward ? -100 : 100, 0, 0), 0.05f);
            await bodyTransform.LocalMoveTo(position, 0.1f);
        }
    }
}

/*
 * Offers one observable per kind of battle event, most carrying a tuple of who was involved and
 * what happened. Whoever reacts subscribes to the field itself; whoever raises goes through its
 * Observer, which the first subscription creates. The progress manager raises the start and the
 * end, and the quirk manager both listens to TensionChange and raises Quirky.
 */
namespace Kelm.Scene.Battle.Manager;

/// <summary>
/// Announces what happens in the battle to whoever reacts to it. Raise an event with <c>Observer?.OnNext(…)</c>: while nobody
/// has ever listened, nothing is built.
/// </summary>
public sealed class BattleWholeEventManager
{
    /// <summary>
    /// Raised after the Kings' entrance, if there is one, and before the controller hears of the
    /// first wave.
    /// </summary>
    public readonly BattleStartHandler BattleStart = new();
    /// <summary>
    /// Raised as the main loop ends, while actions may still run: the wait for them comes after it.
    /// </summary>
    public readonly BattleEndHandler BattleEnd = new();
    public readonly KillHandler Kill = new();
    public readonly AppearHandler Appear = new();
    public readonly GrantStateHandler GrantState = new();
    public readonly KingSkillHandler KingSkill = new();
    public readonly KingActionHandler KingActionReady = new();
    public readonly CharacterActionHandler CharacterAction = new();
    public readonly DamageHandler Damage = new();
    public readonly RecoverHpHandler RecoverHp = new();
    /// <summary>
    /// The quirk manager subscribes when it is built, so an Observer exists from then on.
    /// </summary>
    public readonly TensionChangeHandler TensionChange = new();
    public readonly QuirkyHandler Quirky = new();

    public abstract class EventHandler<T> : Observable<T>
    {
        /// <summary>Null while nobody has ever subscribed.</summary>
        public Subject<T>? Observer { get; private set; }

        /// <summary>
        /// One subject serves all subscribers and stays when they leave, so Observer doesn't turn
        /// null again. An event raised before somebody subscribes is not repeated for him.
        /// </summary>
        protected override IDisposable SubscribeCore(Observer<T> observer) =>
            (Observer ??= new()).Subscribe(observer.OnNext, observer.OnErrorResume, observer.OnCompleted);
    }

    public sealed class BattleStartHandler : EventHandler<Unit>;
    public sealed class BattleEndHandler : EventHandler<Unit>;
    public sealed class KillHandler : EventHandler<(IBattleCharacterModel Attacker, IBattleCharacterModel Defeated)>;
    public sealed class AppearHandler : EventHandler<IBattleCharacterModel>;
    public sealed class GrantStateHandler : EventHandler<(IBattleCharacterModel Granter, IBattleCharacterModel Receiver, BattleStateMaster State)>;
    public sealed class KingSkillHandler : EventHandler<(IBattleCharacterModel King, IBattleCharacterSkill Skill)>;
    public sealed class KingActionHandler : EventHandler<(IBattleCharacterModel King, KingActionIndex Slot)>;
    public sealed class CharacterActionHandler : EventHandler<(IBattleCharacterModel Actor, bool IsAttack)>;
    public sealed class DamageHandler : EventHandler<(IBattleCharacterModel Attacker, IBattleCharacterModel Target, BattleDamageData Data)>;
    public sealed class RecoverHpHandler : EventHandler<(IBattleCharacterModel Actor, IBattleCharacterModel Target, BattleRecoverData Data)>;
    /// <summary>The change is the one that was asked for, also when the tension could not move.</summary>
    public sealed class TensionChangeHandler : EventHandler<(IBattleCharacterModel Target, int Change)>;
    public sealed class QuirkyHandler : EventHandler<(IBattleCharacterModel King, UserKingQuirky Quirky)>;
}

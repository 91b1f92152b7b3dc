/*
 * Feeds battle events of one kind into a trigger's counter. The constructor picks the event stream
 * and the test that fit the count type, and subscribes through Listen. There an event has to pass
 * the gates, the probability roll, the test and the additional condition before the counter moves.
 * The trigger is told only when the counter becomes full or stops being full. Subscriptions last
 * until the provider's disposables are disposed.
 */
namespace Kelm.Scene.Battle.Model;

public sealed partial class BattleTriggerModel
{
    /// <summary>One kind of event that the trigger counts.</summary>
    sealed class BattleTriggerCondition
    {
        readonly BattleTriggerModel _parent;
        readonly BattleCharacterModelBase _owner;
        readonly ITriggerSkillConditionMaster _master;
        readonly BattleTriggerCounter _counter;
        readonly Func<bool>? _additionalCondition;
        /// <summary>
        /// Set only by the count type that remembers its targets; for the others Reset does
        /// nothing.
        /// </summary>
        Action? _resetAction;

        public BattleTriggerCondition(BattleTriggerModel parent, ITriggerSkillConditionMaster master, BattleTriggerCounter counter)
        {
            _parent = parent;
            _owner = parent._owner;
            _master = master;
            _counter = counter;
            _additionalCondition = BattleTriggerAdditionalConditions.CreatePredicate(_owner, master.AdditionalCondition, master.AdditionalConditionValue);
            // Last, because it subscribes, and an event handler needs the fields above.
            Setup(parent._provider);
        }

        /// <summary>
        /// Clears what the condition itself remembers. The count is kept in the counter and is not
        /// touched here.
        /// </summary>
        public void Reset() => _resetAction?.Invoke();

        void Setup(BattleProvider provider)
        {
            var events = provider.EventManager;
            // What the ids stand for depends on the count type: filters, attributes, states,
            // skills, items or milliseconds. Without any, the tests that look for a match never
            // count.
            var ids = _master.TargetIds ?? [];
            switch (_master.CountType)
            {
                case TriggerSkillCountType.CharaDefeat:
                    Listen(events.Kill, e => IsSource(e.Attacker) && IsTarget(e.Defeated));
                    break;
                case TriggerSkillCountType.CharaAppear:
                    // Built once here rather than for each character that appears. One matching
                    // filter is enough.
                    var filters = Array.ConvertAll(ids, id => new BattleActionTargetFilter(_owner, (int)id));
                    Listen(events.Appear, chara => IsSource(chara) && Array.Exists(filters, filter => filter.IsTarget(chara)));
                    break;

                case TriggerSkillCountType.ActionAny:
                    Listen(events.CharacterAction, e => IsSource(e.Actor));
                    break;
                case TriggerSkillCountType.ActionAttack:
                    Listen(events.CharacterAction, e => e.IsAttack && IsSource(e.Actor));
                    break;

                case TriggerSkillCountType.Damage:
                    ListenToDamage(_ => true);
                    break;
                case TriggerSkillCountType.DamageWithCritical:
                    ListenToDamage(data => data.IsCritical);
                    break;
                case TriggerSkillCountType.DamageWithWeak:
                    ListenToDamage(data => data.AttributeRelation == BattleAttributeRelation.Weak);
                    break;
                case TriggerSkillCountType.DamageWithResist:
                    ListenToDamage(data => data.AttributeRelation == BattleAttributeRelation.Resist);
                    break;
                case TriggerSkillCountType.DamageWithAttribute:
                    ListenToDamage(data => ids.Contains((uint)data.Attribute));
                    break;
                case TriggerSkillCountType.DamageWithCalcType:
                    ListenToDamage(data => ids.Contains((uint)data.CalcType));
                    break;
                case TriggerSkillCountType.DamageWithTension:
                    // The attacker's tension has to be enabled, and its value at the time of the
                    // hit has to be among the ids.
                    Listen(events.Damage, e => e.Attacker.Status.Tension is { IsEnable: true } tension && ids.Contains((uint)tension.Value.Value)
                        && IsSource(e.Attacker) && IsTarget(e.Target));
                    break;
                case TriggerSkillCountType.AttackToSameTarget:
                    // Shared by the two lambdas' calls for as long as the subscription lasts.
                    // Starting from an empty counter, hits on the targets 7, 7, 7 and 9 set the
                    // count to 1, 2, 3 and 1.
                    var lastTarget = 0;
                    Listen(events.Damage, e => IsSource(e.Attacker) && IsTarget(e.Target), e =>
                    {
                        if (e.Target.BattleCharaId == lastTarget) return _counter.InternalCount + 1;
                        lastTarget = e.Target.BattleCharaId;
                        return 1;
                    });
                    break;
                case TriggerSkillCountType.AttackToOtherTarget:
                    HashSet<int> targets = [];
                    _resetAction = targets.Clear;
                    // Add returns false for a target already in the set, so hits on 7, 7 and 9
                    // count twice until Reset clears it. It has to stay last in the test, or
                    // characters that don't match would enter the set.
                    Listen(events.Damage, e => IsSource(e.Attacker) && IsTarget(e.Target) && targets.Add(e.Target.BattleCharaId));
                    break;

                case TriggerSkillCountType.GrantStateClassification:
                    Listen(events.GrantState, e => IsSource(e.Granter) && IsTarget(e.Receiver) && e.State.HasTargetClassification(ids));
                    break;
                case TriggerSkillCountType.GrantState:
                    Listen(events.GrantState, e => IsSource(e.Granter) && IsTarget(e.Receiver) && ids.Contains(e.State.Id));
                    break;
                case TriggerSkillCountType.RecoverHp:
                    // Healing that restores nothing doesn't count.
                    Listen(events.RecoverHp, e => e.Data.Value > 0 && IsSource(e.Actor) && IsTarget(e.Target));
                    break;

                case TriggerSkillCountType.InvokeActiveSkill:
                    ListenToKingSkill(type => type.IsActiveSkill());
                    break;
                case TriggerSkillCountType.InvokeAutoSkill:
                    ListenToKingSkill(type => type.IsAutoSkill());
                    break;
                case TriggerSkillCountType.InvokeChaosSkill:
                    ListenToKingSkill(type => type == BattleActionType.ChaosSkill);
                    break;
                case TriggerSkillCountType.InvokeUltSkill:
                    ListenToKingSkill(type => type.IsUltSkill());
                    break;
                case TriggerSkillCountType.InvokeKingSkill:
                    Listen(events.KingSkill, e => e.Skill is KingSkillMaster skill && ids.Contains(skill.SkillId) && IsSource(e.King));
                    break;
                case TriggerSkillCountType.InvokeQuirky:
                    Listen(events.Quirky, e => IsSource(e.King));
                    break;
                case TriggerSkillCountType.ReadyKingAction:
                    Listen(events.KingActionReady, e => ids.Contains((uint)e.Slot) && IsSource(e.King));
                    break;

                // The interval checker reads the first id at once, so a master without ids must
                // not get there. It matches no case and nothing is subscribed.
                case TriggerSkillCountType.TimeInterval when ids.Length > 0:
                    Listen(provider.BattleTime, CreateIntervalChecker(ids));
                    break;
                case TriggerSkillCountType.TensionUp:
                    Listen(events.TensionChange, e => e.Change > 0 && IsSource(e.Target));
                    break;
                case TriggerSkillCountType.TensionDown:
                    Listen(events.TensionChange, e => e.Change < 0 && IsSource(e.Target));
                    break;
                case TriggerSkillCountType.ConsumeItem:
                    // Looked at once the battle starts. When there is no item list, the comparison
                    // with true makes the answer false.
                    Listen(events.BattleStart, _ => provider.ConsumeItems?.Any(item => ids.Contains(item.ItemMasterId)) == true);
                    break;
                case TriggerSkillCountType.BattleEnd:
                    Listen(events.BattleEnd, _ => true);
                    break;
            }
        }

        void ListenToDamage(Predicate<BattleDamageData> isCounted) =>
            Listen(_parent._provider.EventManager.Damage, e => isCounted(e.Data) && IsSource(e.Attacker) && IsTarget(e.Target));

        void ListenToKingSkill(Predicate<BattleActionType> isCounted) =>
            Listen(_parent._provider.EventManager.KingSkill, e => isCounted(e.Skill.ActionType) && IsSource(e.King));

        /// <param name="count">The new count; without it every event adds the same.</param>
        void Listen<T>(Observable<T> events, Func<T, bool> isCounted, Func<T, uint>? count = null) => events.Subscribe(e =>
        {
            // Nothing counts while the owner has no view model or the trigger is invalid.
            if (_owner.ViewModel == null || _parent.IsInvalid.Value) return;
            // At 100 or more there is no roll. The roll comes before isCounted, so a lost one
            // leaves the remembered targets and the interval clock as they were.
            if (_master.CountProbability < 100 && Dice.Next(0, 100) >= _master.CountProbability) return;
            // Only an explicit false stops the event; a missing condition gives null and lets it
            // pass.
            if (!isCounted(e) || _additionalCondition?.Invoke() == false) return;

            var wasFull = _counter.HasEnoughCount;
            // A count function replaces the count outright; otherwise CalcAddCount is added to it.
            _counter.InternalCount = count?.Invoke(e) ?? _counter.InternalCount + CalcAddCount();
            // Compared in both directions, since a count function can also empty a full counter,
            // as when the attacker changes its target.
            if (wasFull != _counter.HasEnoughCount) _parent.UpdateMeetConditions();
        }).AddTo(_parent._provider.Disposable);

        uint CalcAddCount()
        {
            var count = _master.CountAdd * BattleDebug.TriggerCountMultiplier;
            var rate = _owner.Status.FixTriggerCount.CalcSumValue(_parent.Type);
            // The rate is a percentage on top: a count of 3 with a rate of 50 gives 3 * 150 / 100
            // = 4, rounded down. At -100 or below nothing is added. The long constant keeps the
            // product signed, so a negative result reaches Math.Max instead of wrapping round.
            return rate == 0 ? count : (uint)Math.Max(0, count * (100L + rate) / 100);
        }

        /// <summary>The intervals follow one another, and the last one repeats.</summary>
        static Func<float, bool> CreateIntervalChecker(uint[] milliseconds)
        {
            // For the intervals 3000 and 1000 it answers true at 3 seconds, then at 4, 5 and so
            // on.
            var last = 0u;
            var index = 0;
            return seconds =>
            {
                var now = (uint)(seconds * 1000);
                // An interval of 0 never comes due, and since the index then stays put, nothing
                // after it does either.
                if (milliseconds[index] == 0 || now < last + milliseconds[index]) return false;
                // The next interval runs from the tick that was counted, not from the planned
                // time: counted at 3020, an interval of 1000 is due at 4020.
                last = now;
                // Stops at the last entry, which is what makes it repeat.
                index = Math.Min(index + 1, milliseconds.Length - 1);
                return true;
            };
        }

        bool IsSource(IBattleCharacterModel chara) => IsMatchCategory(_master.SourceCategory, chara);
        bool IsTarget(IBattleCharacterModel chara) => IsMatchCategory(_master.TargetCategory, chara);

        /// <summary>
        /// Guardians match whatever their team, and SameTeam includes the owner. None accepts any
        /// character, while a number without a case accepts nobody.
        /// </summary>
        bool IsMatchCategory(uint category, IBattleCharacterModel chara) => (TriggerSkillCharaCategory)category switch
        {
            TriggerSkillCharaCategory.None => true,
            TriggerSkillCharaCategory.Own => chara == _owner,
            TriggerSkillCharaCategory.Guardian => chara.CharacterType.IsGuardian(),
            TriggerSkillCharaCategory.SameTeam => chara.Team == _owner.Team,
            TriggerSkillCharaCategory.SameTeamWithoutOwn => chara.Team == _owner.Team && chara != _owner,
            TriggerSkillCharaCategory.OpponentTeam => chara.Team != _owner.Team,
            _ => false,
        };
    }
}

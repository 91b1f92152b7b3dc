/*
 * Carries one granted state from its creation to its end, together with its effects. The status
 * model builds it, adds the effects and calls Start; after that it can be consumed, refreshed or
 * extended until End, which is final. Changes to its uses go into the status model's counters, and
 * its news goes out through the status model's subjects. The effects have no life of their own:
 * they ask their state whether it is active or ended, so ending the state switches them all off at
 * once.
 */
namespace Kelm.Scene.Battle.Model;

public sealed partial class BattleCharacterStatusModel
{
    /// <summary>One application of a state to a character.</summary>
    public sealed class StateModel
    {
        readonly BattleCharacterStatusModel _parent;
        /// <summary>
        /// The full length, kept because TimeReset starts it anew and TimeExtension takes shares of
        /// it.
        /// </summary>
        readonly float _duration;
        readonly List<BuffState> _buffList = [];
        readonly List<SpecialState> _ssList = [];
        readonly List<CountingState> _countingList = [];
        /// <summary>
        /// The number of the owner's action that the state is tied to. Zero means that it is not
        /// held.
        /// </summary>
        readonly int _holdAction;
        bool _isStarted;
        /// <summary>
        /// Set just before Start publishes. End uses it to avoid reporting the end of a state whose
        /// start was not reported.
        /// </summary>
        bool _isAnnounced;

        internal StateModel(BattleCharacterStatusModel parent, BattleStateMaster master, float duration, uint count, BattleStateFlag flag,
            BattleSkillContext context)
        {
            _parent = parent;
            _duration = duration;
            StateMaster = master;
            Tendency = master.ToTendency();
            GrantId = ++parent._provider.LastGrantStateId;
            IsVisible = duration > 0 && master.Definition != null;
            Flag = flag;
            SkillContext = context;
            RestCount = (int)count;
            // What a character gives itself for no time at all lasts as long as the action that gave it.
            _holdAction = duration <= 0 && context.Owner == parent.Owner ? parent.Owner.StartedActionCount : 0;
        }

        public BattleStateMaster StateMaster { get; }
        public BattleCharacterStateTendency Tendency { get; }
        /// <summary>Counts from 1 in the order in which the battle's states were granted.</summary>
        public int GrantId { get; }
        public bool IsVisible { get; }
        public BattleStateFlag Flag { get; }
        /// <summary>The skill use that brought the state.</summary>
        public BattleSkillContext SkillContext { get; }
        public BattleCharacterModelBase Owner => _parent.Owner;
        public IReadOnlyList<BuffState> BuffStateList => _buffList;

        /// <summary>
        /// False between creation and Start, so walks over the lists pass over a state that is
        /// still being built.
        /// </summary>
        public bool IsActive => _isStarted && !IsEnded;
        public bool IsEnded { get; private set; }
        /// <summary>On the battle clock.</summary>
        public float EndTime { get; private set; }
        /// <summary>
        /// Negative while a held state is past its end.
        /// </summary>
        public float RestTime => EndTime - _parent._provider.BattleTime.Value;
        public int RestCount { get; private set; }

        /// <summary>
        /// A state granted during action 4 is held while that action plays and the owner's count is
        /// still 4. When the action stops or action 5 starts, the next UpdateStates may end it.
        /// </summary>
        internal bool NeedsHold => _holdAction > 0 && Owner.IsActionPlaying() && Owner.StartedActionCount == _holdAction;

        public void End()
        {
            if (IsEnded) return;
            // Set before anything is published, so a listener that asks finds the state inactive,
            // and one that calls End again changes nothing.
            IsEnded = true;
            // Takes out the uses that are left. Granted with 3 and used once, the state adds 3,
            // then -1, then -2 here, and leaves the counters where they were.
            _parent.AddCount(this, -RestCount);
            // Queued only. It runs when an UpdateStates call next gets through to the end.
            if (StateMaster.EndingExtraSkill is { } skill) _parent._triggeredExtraSkillList.Add(skill);
            if (_isAnnounced) Publish(UpdateStateType.End);
            // Nobody has heard of the state, but parameters read in the meantime were kept with its buffs.
            else foreach (var buff in _buffList) _parent._onUpdateBuffState.OnNext((buff, UpdateStateType.End));
        }

        /// <summary>Moves the end by a share of the whole duration.</summary>
        public void TimeExtension(float rate)
        {
            // With a duration of 10 seconds, a rate of 0.5 moves the end 5 seconds later. The
            // share is of the full duration, not of the time left.
            if (!IsEnded) EndTime += _duration * rate;
        }

        internal BuffState AddEffect(BattleBuffMaster master, int value) => Add(_buffList, new(this, master, value));
        internal SpecialState AddEffect(BattleSpecialStateMaster master, int value) => Add(_ssList, new(this, master, value));
        internal CountingState AddEffect(BattleCountingStateMaster master) => Add(_countingList, new(this, master));

        internal void Start()
        {
            // Comes first because the stack check and UpdateStates below deal with active states
            // only, and this one has to be among them.
            _isStarted = true;
            EndTime = _parent._provider.BattleTime.Value + _duration;
            _parent.AddCount(this, RestCount);
            // The new state's uses are already counted here. With a limit of 3, three uses held
            // and one granted, the count is 4, the excess is 1 and the oldest state loses one use.
            // A limit of 0 means no limit.
            var excess = StateMaster.MaxStacks == 0 ? 0 : _parent.GetActiveStateCount(StateMaster) - (int)StateMaster.MaxStacks;
            // Either way UpdateStates runs, since ConsumeStateCount ends with it. That brings the
            // new end time into the next check.
            if (excess > 0) _parent.ConsumeStateCount(StateMaster, excess);
            else _parent.UpdateStates(force: true);

            // Skills that the others set off by ending may have ended this one as well. Then nobody ever hears of it.
            if (IsEnded) return;
            _isAnnounced = true;
            Publish(UpdateStateType.Start);
        }

        internal void Consume(int value)
        {
            // ConsumeStateCount never asks for more than is left. Any other caller that does
            // changes nothing and leaves an error in the log.
            if (RestCount < value)
            {
                Log.Error("ConsumeNum is Invalid");
                return;
            }
            // Reaching zero doesn't end the state here. The caller has to run UpdateStates
            // afterwards, as ConsumeStateCount does.
            RestCount -= value;
            _parent.AddCount(this, -value);
            if (StateMaster.ConsumingExtraSkill is { } skill) _parent._triggeredExtraSkillList.Add(skill);
            Publish(UpdateStateType.Consume);
        }

        internal void TimeReset()
        {
            if (IsEnded) return;
            // A refresh never brings the end forward. If an extension has moved it to 30 and the
            // clock is at 15 with a duration of 10, it stays at 30 rather than dropping to 25.
            EndTime = Math.Max(EndTime, _parent._provider.BattleTime.Value + _duration);
            Publish(UpdateStateType.TimeReset);
        }

        /// <summary>
        /// Listeners hear of the state as a whole first, then of its special states, then of its
        /// buffs. Counting states are not reported. The effect lists are filled before Start and
        /// don't change later, so a listener can't disturb these loops.
        /// </summary>
        void Publish(UpdateStateType type)
        {
            _parent._onUpdateState.OnNext((this, type));
            foreach (var state in _ssList) _parent._onUpdateSpecialState.OnNext((state, type));
            foreach (var buff in _buffList) _parent._onUpdateBuffState.OnNext((buff, type));
        }

        static T Add<T>(List<T> list, T state)
        {
            list.Add(state);
            return state;
        }
    }

    /// <summary>What a state does to one parameter.</summary>
    public sealed class BuffState(StateModel parent, BattleBuffMaster master, int value)
    {
        public BattleStateMaster StateMaster => parent.StateMaster;
        public BattleBuffMaster BuffMaster => master;
        public BattleParameterType TargetType => master.TargetType;
        public int Value => value;
        public bool IsActive => parent.IsActive;
        public bool IsEnded => parent.IsEnded;
        public bool IsTarget(BattleParameterType type) => type == TargetType;
    }

    /// <summary>What a state does to a rule of the battle.</summary>
    public sealed class SpecialState(StateModel parent, BattleSpecialStateMaster master, int value)
    {
        public StateModel Parent => parent;
        public BattleSpecialStateMaster Master => master;
        public BattleSpecialStateType StateType => master.StateType;
        public int Value => value;
        /// <summary>Who granted the state.</summary>
        public BattleCharacterModelBase ActionOwner => parent.SkillContext.Owner;
        public bool IsActive => parent.IsActive;
        public bool IsEnded => parent.IsEnded;
    }

    /// <summary>What a state counts while it lasts.</summary>
    public sealed class CountingState(StateModel parent, BattleCountingStateMaster master)
    {
        public BattleCountTargetType TargetType => master.TargetType;
        public BattleCounterMaster TargetCounter { get; } = master.TargetCounter;
        public BattleCountingStoreTargetType StoreTarget => (BattleCountingStoreTargetType)master.StoreTargetType;
        /// <summary>
        /// Both filters see the battle from the side of the character that holds the state, not the
        /// one that granted it.
        /// </summary>
        public BattleActionTargetFilter OwnerFilter { get; } = new(parent.Owner, master.OwnerFilterId);
        public BattleActionTargetFilter TargetFilter { get; } = new(parent.Owner, master.TargetFilterId);
        public bool IsActive => parent.IsActive;
        public bool IsEnded => parent.IsEnded;
        /// <summary>
        /// A solid value of 5 and a multiplier of 2 turn 10 into 5 + 10 * 2 = 25.
        /// </summary>
        public int CalcValue(int value) => master.SolidValue + value * master.Multiplier;
    }
}

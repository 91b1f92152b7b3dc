namespace Kelm.Scene.Battle.Model;

/// <summary>A skill made ready for one use by one character.</summary>
public sealed partial class BattleCharacterSkillData
{
    /// <summary>The master data's level for "only who was hit before".</summary>
    const int ExtraHierarchyAlreadyTarget = 99;

    public BattleCharacterSkillData(BattleCharacterModelBase owner, IBattleCharacterSkill skill, uint level)
    {
        BaseMaster = skill;
        Attribute = owner.Attribute;
        Context = new(owner, skill.ActionType, level, skill);

        // What hits everybody goes on doing so in the steps that follow from it.
        var isWhole = false;
        foreach (var row in skill.GetActions())
        {
            var action = new ActionData(Context, row);
            Actions.Add(action);
            isWhole = action.IsWholeTarget || (isWhole && action.Hierarchy != 0);
            if (isWhole && action.IsAttack) Context.SetFlag(BattleSkillContext.Flag.WholeTargetAttack);
        }
        foreach (var row in owner.Status.AdditionalAction.GetActions(skill.ActionType)) Actions.Add(new(Context, row));
    }

    public BattleSkillContext Context { get; }
    /// <summary>The skill as it is used, after any replacement.</summary>
    public IBattleCharacterSkill BaseMaster { get; }
    public BattleAttribute Attribute { get; }
    public List<ActionData> Actions { get; } = [];

    /// <summary>One step of the skill.</summary>
    public sealed class ActionData
    {
        public ActionData(BattleSkillContext context, IBattleCharacterAction row)
        {
            Filter = new(context.Owner, row.TargetFilterId);
            TargetNum = row.TargetNum;
            IsWholeTarget = TargetNum >= BattleConstants.WholeTargetNum;
            Effects = CreateActionEffects(context, row.EffectId);
            UseAlreadyTarget = row.Hierarchy == ExtraHierarchyAlreadyTarget;
            UseHierarchyRest = row.Hierarchy < 0;
            Hierarchy = UseAlreadyTarget ? 0 : Math.Abs(row.Hierarchy);
            CondFlags = row.CondFlags ?? [];
            SetFlags = row.SetFlags ?? [];
            ActionCount = row.ActionCount;
            if (!IsAttack) return;

            var status = context.Owner.Status;
            TargetNum = status.AttackTargetToWhole.Value
                ? BattleConstants.WholeTargetNum
                : (uint)((int)TargetNum + status.AttackTargetCountAdd.Value);
            if (status.AttackToGuardian.Value) Filter.SetAdditionalTargetGuardian();
        }

        /// <summary>How many times the effects are applied to each target.</summary>
        public uint ActionCount { get; }
        public IActionEffects? Effects { get; }
        public bool IsAttack => Effects?.IsAttack == true;
        public bool IsWholeTarget { get; }
        /// <summary>0 keeps all who may be targeted.</summary>
        public uint TargetNum { get; }
        public BattleActionTargetFilter Filter { get; }
        /// <summary>A step above 0 chooses among the targets of the latest step one below.</summary>
        public int Hierarchy { get; }
        public bool UseHierarchyRest { get; }
        public bool UseAlreadyTarget { get; }
        public uint[] CondFlags { get; }
        public uint[] SetFlags { get; }
    }
}

namespace Kelm.Scene.Battle.Model;

/// <summary>
/// What one use of a skill does. The screen takes the groups out as it plays them; what is left when this is disposed is
/// applied then.
/// </summary>
public sealed class BattleCharacterSkillResult : IDisposable
{
    /// <summary>For a skill that is only shown.</summary>
    public static readonly BattleCharacterSkillResult Empty = new();

    BattleCharacterSkillResult() { }

    public BattleCharacterSkillResult(BattleCharacterSkillData data)
    {
        Skill = data.BaseMaster;
        Attribute = data.Attribute;
        Context = data.Context;
    }

    public IBattleCharacterSkill? Skill { get; }
    public BattleAttribute Attribute { get; }
    public BattleSkillContext? Context { get; }
    public List<BattleActionResult> ActionResults { get; } = [];
    /// <summary>Whose barrier drew an action that was meant for several.</summary>
    public IBattleCharacterModel? SpecialActionWholeBarrierOwner { get; set; }
    /// <summary>The union skill that this skill starts.</summary>
    public BattleUnionSkillModel.Executor? UnionSkill { get; set; }

    public void Dispose()
    {
        if (ActionResults.Count == 0) return;
        if (Context?.Provider.IsDestroyed != false)
        {
            ActionResults.Clear();
            return;
        }
        Log.Error("Rest Any Effects");
        ShowAll();
    }

    /// <summary>Applies and shows everything at once.</summary>
    internal void ShowAll()
    {
        var groups = ActionResults.ToArray();
        ActionResults.Clear();
        foreach (var group in groups)
            foreach (var perTarget in group.ResultList)
                Context!.Provider.ViewModel.ShowActionEffects(perTarget);
    }
}

/// <summary>The steps of a skill that are played together.</summary>
public sealed class BattleActionResult(BattleCharacterSkillData.ActionData action)
{
    /// <summary>Undefined when both teams can be hit.</summary>
    public BattleTeam TargetTeam { get; } = action.Filter.TargetTeam;
    public bool IsWholeTarget { get; } = action.IsWholeTarget;
    public List<BattleActionResultPerTarget> ResultList { get; } = [];
}

public sealed class BattleActionResultPerTarget(IBattleCharacterModel target)
{
    public IBattleCharacterModel TargetModel { get; } = target;
    public IBattleCharacterViewModel? HitTarget { get; } = target.ViewModel;
    public List<BattleActionResultDataEvaluator> DataList { get; } = [];

    public bool IsEmpty() => DataList.Count == 0;
}

namespace Kelm.Scene.Battle.Model;

/// <summary>
/// Effects on one target that are applied when the screen first asks for their results: with the user's values as they were
/// when the skill was used. Until then the target counts as being evaluated.
/// </summary>
public sealed class BattleActionResultDataEvaluator
{
    readonly BattleSkillContext _context;
    readonly BattleCharacterSkillData.IActionEffects _effects;
    readonly BattleCharacterModelBase _target;
    readonly IBattleFinalParameter _ownerParameterSnapshot;
    readonly List<BattleActionResultDataBase> _results = [];
    bool _isEvaluated;

    public BattleActionResultDataEvaluator(BattleSkillContext context, BattleCharacterSkillData.IActionEffects effects, BattleCharacterModelBase target)
    {
        _context = context;
        _effects = effects;
        _target = target;
        _ownerParameterSnapshot = BattleParameterHelper.Snapshot(context.Owner.Status.FinalParameter);
        target.EvaluatingCounter++;
    }

    public IReadOnlyList<BattleActionResultDataBase> GetResults()
    {
        if (_isEvaluated) return _results;
        _isEvaluated = true;
        if (!_context.Provider.IsDestroyed) Evaluate();
        _target.EvaluatingCounter--;
        return _results;
    }

    /// <summary>Gives the target free without applying anything.</summary>
    internal void Discard()
    {
        if (_isEvaluated) return;
        _isEvaluated = true;
        _target.EvaluatingCounter--;
    }

    void Evaluate()
    {
        try
        {
            foreach (var effect in _effects.MakeEffectParams(_target))
                if (effect.Executor?.Execute(new(_context, _target, effect, _ownerParameterSnapshot)) is { } data) _results.Add(data);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            BattleDebug.ShowSkillMasterErrorAsync(_context.Owner, _context.Skill).Forget();
        }
    }
}

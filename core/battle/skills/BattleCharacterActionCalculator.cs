namespace Kelm.Scene.Battle.Model;

/// <summary>Works out whom a skill hits and what it does to them.</summary>
public sealed class BattleCharacterActionCalculator(IBattleCharacterListGetter battleDataGetter)
{
    /// <summary>A skill can set off others while it is evaluated; beyond this they set off each other.</summary>
    const int MaxSize = 10;

    readonly Stack<BattleCharacterActionCalculatorRegion> _pool = new(MaxSize);
    int _using;

    /// <summary>Null when the use reached nobody or went wrong.</summary>
    /// <param name="searchTargetStrategy">By which rule to choose among the characters of a team; null leaves it to chance.</param>
    /// <exception cref="InvalidOperationException">Too many skills set off each other.</exception>
    public BattleCharacterSkillResult? CreateActionResult(BattleCharacterModelBase owner, IBattleCharacterSkill skill, uint skillLevel,
        Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>? searchTargetStrategy)
    {
        if (_using >= MaxSize) throw new InvalidOperationException("BattleCharacterActionCalculator is over max");
        var region = _pool.TryPop(out var idle) ? idle : new(battleDataGetter);
        _using++;
        try
        {
            return region.CreateActionResult(owner, skill, skillLevel, searchTargetStrategy);
        }
        finally
        {
            _using--;
            _pool.Push(region);
        }
    }
}

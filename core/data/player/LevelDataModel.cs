namespace Model.Level;

/// <summary>A level with its experience, seen through the table that says how much each level needs.</summary>
public readonly struct LevelDataModel(
    LevelAndExp? levelAndExp, Func<uint, uint> levelToNeedExp, Func<uint, uint> expToLevel, Func<uint> maxLevelGetter)
{
    readonly LevelAndExp _levelAndExp = levelAndExp ?? new();
    readonly Func<uint, uint> _levelToNeedExp = levelToNeedExp;
    readonly Func<uint, uint> _expToLevel = expToLevel;
    readonly Func<uint> _maxLevelGetter = maxLevelGetter;

    /// <summary>False for a model without data, which must not be asked for anything else.</summary>
    public bool IsValid => _maxLevelGetter != null;

    public uint Level => _levelAndExp.Level;
    public uint MaxLevel => _maxLevelGetter();
    public bool IsLevelMax => Level >= MaxLevel;
    public uint TotalExp => _levelAndExp.Exp;
    public uint CurrentLevelNeedTotalExp => _levelToNeedExp(Level);
    public uint NextLevelNeedTotalExp => _levelToNeedExp(Level + 1);
    public uint MaxLevelNeedTotalExp => _levelToNeedExp(MaxLevel);
    public uint CurrentLevelExp => TotalExp - CurrentLevelNeedTotalExp;

    /// <summary>The width of the present level, not what is still missing.</summary>
    public uint NextLevelNeedExp => NextLevelNeedTotalExp - CurrentLevelNeedTotalExp;

    /// <summary>The gauge as it would stand with this much more experience.</summary>
    public ExpGaugeDataModel GetGaugeDataModel(uint addExp)
    {
        var total = TotalExp + addExp;
        var level = _expToLevel(total);
        var needed = _levelToNeedExp(level);
        if (level != MaxLevel) return new(level, total - needed, _levelToNeedExp(level + 1) - needed);
        var width = level > 1 ? needed - _levelToNeedExp(level - 1) : 0;
        return new(level, width, width);
    }
}

/// <summary>Experience inside a level and what fills it.</summary>
public readonly struct ExpGaugeDataModel(uint level, uint currentExp, uint nextExp)
{
    public uint Level { get; } = level;
    public uint CurrentExp { get; } = currentExp;
    public uint NextExp { get; } = nextExp;

    /// <summary>1 is a full gauge, which a level that needs nothing also shows.</summary>
    public float ExpRate => NextExp == 0 ? 1 : (float)CurrentExp / NextExp;
}

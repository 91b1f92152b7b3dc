/*
 * Holds the state of a single skill use from its creation on. The constructor takes the current
 * battle from Internal.Provider, stamps the time, draws a new id and writes a log entry if the
 * battle has a logger. Afterwards effects share flags, view flags, variables and the damage total
 * through this object, and BattleRefValueGetter reads the variables and the skill's source values
 * back from it.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>One use of a skill: who used what, and what its effects share.</summary>
public sealed class BattleSkillContext
{
    HashSet<uint>? _viewFlags;
    Dictionary<uint, int>? _variable;
    Flag _flags;

    public BattleSkillContext(BattleCharacterModelBase owner, BattleActionType actionType, uint actionLevel, IBattleCharacterSkill? skill)
    {
        Provider = Internal.Provider;
        CreateTime = Provider.BattleTime.Value;
        // The counter is raised first, so it holds the id given out last: after 4 this context
        // gets 5.
        ContextId = ++Provider.LastSkillContextId;
        Owner = owner;
        ActionType = actionType;
        ActionLevel = actionLevel;
        Skill = skill;
        ValueCalculator = new(owner);

        // Only logging may follow this return, since the rest of the constructor is skipped when
        // the battle has no logger.
        if (Provider.Logger is not { } logger) return;
        var (masterType, skillId) = BattleLoggerModel.GetBattleLogSkillId(skill);
        logger.Add(new BattleLog.Skill
        {
            SkillContextId = ContextId, OwnerId = owner.BattleCharaId, ActionType = actionType,
            MasterType = masterType, SkillId = skillId, SkillLevel = actionLevel,
        });
    }

    [Flags]
    public enum Flag { None = 0, WholeTargetAttack = 1 }

    /// <summary>The battle in which the skill was used.</summary>
    internal BattleProvider Provider { get; }

    /// <summary>Seconds on the battle clock.</summary>
    public float CreateTime { get; }
    public int ContextId { get; }
    public BattleCharacterModelBase Owner { get; }
    public BattleActionType ActionType { get; }
    public uint ActionLevel { get; }
    public BattleActionValueCalculator ValueCalculator { get; }
    public IBattleCharacterSkill? Skill { get; }
    public int TotalDamage { get; set; }

    public void SetFlag(Flag flag) => _flags |= flag;
    /// <summary>
    /// True as soon as one of the given bits is set; asking for None gives false.
    /// </summary>
    public bool IsFlag(Flag flag) => (_flags & flag) != 0;

    /// <summary>Lets the screen choose among the looks of an effect. 0 chooses nothing.</summary>
    public void SetViewFlag(uint id)
    {
        if (id != 0) (_viewFlags ??= []).Add(id);
    }

    public bool HasViewFlag(uint id) => _viewFlags?.Contains(id) == true;

    public void SetVariable(uint key, int value) => (_variable ??= [])[key] = value;
    /// <summary>
    /// A variable that was not set reads as 0, the same as one set to 0. SetVariable replaces the
    /// old value and does not add to it.
    /// </summary>
    public int GetVariable(uint key) => _variable?.GetValueOrDefault(key) ?? 0;
}

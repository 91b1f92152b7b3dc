namespace Kelm.Scene.Battle.Animation;

/// <summary>What a figure can be told to play.</summary>
public enum BattleAnimationType
{
    Idle = 0,
    Run = 1,
    BattleStart = 10,
    BattleWin = 11,
    BattleLose = 12,
    NormalAttack = 100,
    Skill1 = 200,
    Skill2 = 210,
    Skill3 = 220,
    Special1 = 300,
    Special2 = 301,
    Special3 = 302,
    Special4 = 303,
    Special5 = 304,
    Special6 = 305,
    Special7 = 306,
    Special8 = 307,
    Special9 = 308,
    Damaged = 400,
    Damaging = 401,
    Dead = 410,
    TyrantStart = 500,
    TyrantEnd = 501,
    TyrantIdle = 502,
    ColorChange = 600,
}

/// <summary>The three shows that an ultimate skill can be.</summary>
public enum BattleActionTimelineType { UltSkillVelorin = 0, UltSkillSacred = 1, UltSkillTyrant = 2 }

static class BattleActionTimelineTypeExtensions
{
    /// <summary>What belongs to this one of the three.</summary>
    public static T Choose<T>(this BattleActionTimelineType type, T velorin, T sacred, T tyrant) => type switch
    {
        BattleActionTimelineType.UltSkillVelorin => velorin,
        BattleActionTimelineType.UltSkillSacred => sacred,
        BattleActionTimelineType.UltSkillTyrant => tyrant,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}

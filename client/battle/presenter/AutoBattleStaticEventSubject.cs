namespace Kelm.Scene.Battle;

/// <summary>A moment of a battle that an automatic battle's own show takes up.</summary>
public enum AutoBattleStaticEvent
{
    UltSkillCutIn = 0,
    ActiveSkillCutIn = 1,
    UnionSkillCutIn = 2,
    TyrantSkillCutIn = 3,
    DefeatEnemy = 4,
    WaveChange = 5,
    BossAppear = 6,
    BattleEnd = 7,
}

/// <summary>The views of a battle tell here what happens, whether anybody listens or not.</summary>
public static class AutoBattleStaticEventSubject
{
    static readonly Subject<AutoBattleStaticEvent> PrivateSubject = new();

    public static Observable<AutoBattleStaticEvent> Observable => PrivateSubject;

    public static void Send(AutoBattleStaticEvent ev) => PrivateSubject.OnNext(ev);
}

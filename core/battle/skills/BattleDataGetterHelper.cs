namespace Kelm.Scene.Battle.Model;

public static class BattleDataGetterHelper
{
    /// <summary>Dead or alive; null in a battle without one.</summary>
    public static BattleCharacterModelBase? GetGuardian(IBattleCharacterListGetter getter) =>
        getter.GetCharacterModelList().FirstOrDefault(static chara => chara.CharacterType == BattleCharacterType.Guardian);
}

public static class BattleUltSkillHelper
{
    /// <summary>What an ultimate skill does to a character as its production starts.</summary>
    public static void OnStart(BattleCharacterModelBase target) => BattleActionResultCalculator.ExecuteAction(
        Internal.Provider, target, target, BattleActionEffectMaster.Get(BattleConstants.BattleActionEffectMasterIdSacredField));
}

/*
 * Offers shortcuts into the running battle and factories for characters that come from no player
 * data. The methods that change a battle reach it through Internal.Provider and
 * Internal.ProgressManager, so these must exist first. The factories only return a model or its
 * data; adding it to the battle is left to the caller. HP is changed on the character's status and
 * then shown through the view model.
 */
using Kelm.DataModel;

namespace Kelm.Scene.Battle.Manager;

/// <summary>For those who build battles: makes characters out of nothing and changes the battle that is being fought.</summary>
public static class BattleCoreDebugHelper
{
    /// <summary>
    /// UseSkillAsync gets its results from the calculator set here.
    /// </summary>
    public static void SetActionCalculator(BattleCharacterActionCalculator calculator) => Internal.Provider.ActionCalculator = calculator;

    /// <summary>The clock and the characters' waiting run, but nobody acts.</summary>
    public static void StartBattleTimer() => Internal.ProgressManager.Start(isDebugMode: true);

    public static IDisposable PauseWithUsing() => Internal.Provider.PauseWithUsing();

    /// <summary>Somebody uses a skill, whatever he was about to do. Ends when it has been seen.</summary>
    public static async Task UseSkillAsync(IBattleCharacterModel actor, IBattleCharacterSkill skill)
    {
        // The result is disposed when the method ends, so the animation must be awaited before
        // that. An actor that isn't a BattleCharacterModelBase fails at the cast.
        using var result = Internal.Provider.ActionCalculator.CreateActionResult((BattleCharacterModelBase)actor, skill, BattleConstants.DefaultKingSkillLevel,
            null);
        // Without a result or an animation for it, the method ends at once. The progress manager's
        // token is handed on so that the animation can be cancelled along with the battle.
        if (result != null && BattleCharacterAnimationType.Get(result) is { } type)
            await actor.ViewModel!.AnimationAsync(type, result, Internal.ProgressManager.CancellationToken);
    }

    public static BattleGuardianModel CreateBattleGuardianModel(IBattleParameter parameter, uint shieldId) =>
        new(new() { ShieldId = shieldId, Level = 1 }, parameter, null);

    /// <summary>A new King with everything on the card's ability board.</summary>
    public static BattleKingModel CreateBattleKingModel(CardMaster master)
    {
        var chara = new BattleStartData.BattleUnitChara
        {
            King = UserKing.Generate(master.King.Id, grade: 1, level: 1, exp: 0),
            MainCard = new(UserCard.Generate(master.Id, OpenPanelType.All)),
        };
        return new(chara, chara.GetParameter(), null, null);
    }

    public static BattleEnemyData CreateBattleEnemyData(EnemyMaster master, uint level, BattleParameter? additional) => new()
    {
        EnemyId = master.EnemyId,
        Level = level,
        BattleParameter = CompositeBattleParameter.Sum(EnemyLevelMaster.PickNearestData(master, level), additional),
    };

    /// <summary>
    /// Goes through CreateBattleEnemyData, which keeps the level asked for even if the parameters
    /// come from the row of another level.
    /// </summary>
    public static BattleEnemyModel CreateBattleEnemyModel(EnemyMaster master, uint level, BattleParameter? additional) =>
        new(CreateBattleEnemyData(master, level, additional), null);

    public static void SetKingsMagicCircle(IBattleCharacterModel target)
    {
        // Anybody but a King is passed over silently. The King is both the one who acts and the
        // one acted on.
        if (target is BattleKingModel king)
            BattleActionResultCalculator.ExecuteAction(
                Internal.Provider, king, king, BattleActionEffectMaster.Get(BattleConstants.BattleActionEffectMasterIdKingsMagicCircle));
    }

    public static void SetHp(IBattleCharacterModel target, int newHp)
    {
        // Works by the difference: from 500 HP to 300 it is -200 and becomes 200 damage. No
        // difference shows nothing.
        var diff = newHp - target.Status.Hp;
        if (diff > 0) Recover(target, diff);
        if (diff < 0) Damage(target, -diff);
    }

    public static void Recover(IBattleCharacterModel target, int recValue)
    {
        // The status changes first, because the data for the view carries the HP after recovery.
        // The amount shown is the one asked for.
        target.Status.Recover(recValue);
        Internal.Provider.ViewModel.ShowActionEffects(target.ViewModel, new BattleRecoverData(null, recValue, target.Status.Hp));
    }

    public static void Damage(IBattleCharacterModel target, int damage)
    {
        // The damage goes to the status as given, without the factors that BattleCalculator
        // applies.
        target.Status.Damaged(damage);
        Internal.Provider.ViewModel.ShowActionEffects(target.ViewModel, new BattleDamageData(null, JudgeType.Hit, damage, target.Status.Hp));
    }
}

/*
 * Carries out what a script asks for. ExecuteActionAsync sorts by the type of the action: waits
 * and characters' actions give back the running task, while the others change the battle's models
 * at once and return a finished one. The characters' actions share a path: find the actor, apply
 * the immediate effects to it, then act under the battle's token, for Kings and enemies with a
 * chosen target's provocation raised meanwhile. The undo of a scripted speed is kept between
 * calls, so that the speed can be put back.
 */
namespace Kelm.Scene.Battle.Manager;

// What a script can make the battle do.
partial class BattleProvider
{
    IDisposable? _battleSpeedDisposable;

    /// <summary>Ends when the action is over; for most that is at once.</summary>
    public Task ExecuteActionAsync(IBattleControlAction? action)
    {
        // Null and kinds without a case, also an added King without data, match nothing and end as
        // done.
        switch (action)
        {
            case BattleControlWaitAllActions: return ProgressManager.WaitAllCharaActions();
            case BattleControlGuardianAction guardian: return ActAsync(guardian);
            case BattleControlKingAction king: return ActAsync(king);
            case BattleControlEnemyAction enemy: return ActAsync(enemy);

            case BattleControlAddTime time: ProgressManager.AddTime(time.AddSeconds); break;
            case BattleControlOverrideContext context: Context.Override(context); break;
            case BattleControlActiveSkillGauge gauge: FillSkillGauge(gauge); break;
            case BattleControlUltSkillGauge gauge: SceneModel.AddUltGauge(BattleTeam.Player, gauge.AddValue); break;
            case BattleControlSetSpeed speed: SetSpeed(speed.Speed); break;
            case BattleControlAddEnemy enemy: CharaManager.AddCharacter(new BattleEnemyModel(enemy.Master, enemy.Level, enemy.Parameter, null)); break;
            case BattleControlAddKing { Data: { } data }: CharaManager.AddCharacter(new BattleKingModel(data, data.GetParameter(), null, null)); break;
            case BattleControlRemoveKing king: CharaManager.RemoveCharacter(CharaManager.Kings.Find(model => model.KingId == king.KingId)); break;
            case BattleControlSetProvocation provocation: SetProvocation(provocation); break;
            case BattleControlExit: SetResult(BattleResultType.ExitClear); break;
        }
        return Task.CompletedTask;
    }

    /// <summary>Applies effects to a character as if it had caused them itself.</summary>
    public void InvokeImmediateActions(BattleCharacterModelBase model, uint[]? actionIds)
    {
        foreach (var id in actionIds ?? []) BattleActionResultCalculator.ExecuteAction(this, model, model, BattleActionEffectMaster.Get(id));
    }

    async Task ActAsync(BattleControlGuardianAction action)
    {
        // Without a guardian the script goes on after a log entry, whereas an absent acting King
        // or enemy throws.
        if (CharaManager.Guardians.FirstOrDefault() is not { } guardian)
        {
            Log.Error("BattleGuardianModel not found");
            return;
        }
        InvokeImmediateActions(guardian, action.ImmediateActionIds);
        // An unknown skill id leaves it at the immediate effects.
        if (BattleExtraSkillMaster.GetOrDefault(action.ExtraSkillId) is { } skill)
            await guardian.DoActionAsync(skill, action.ExtraSkillLevel, ProgressManager.CancellationToken);
    }

    async Task ActAsync(BattleControlKingAction action)
    {
        var king = NeedKing(action.KingId);
        InvokeImmediateActions(king, action.ImmediateActionIds);
        // 0 stands for no target. An id that isn't found logs an error, and the King acts without
        // anyone's provocation being raised.
        var target = action.TargetEnemyId == 0 ? null : GetEnemyByEnemyId(action.TargetEnemyId);
        target?.Status.Provocation.ToggleCount(true);

        var token = ProgressManager.CancellationToken;
        // The first flag that is set wins; ActionIndex counts when neither is.
        if (action.UseActiveSkill) await king.DoActiveSkillAsync(isScripted: true, token);
        else if (action.UseTyrantSkill) await king.DoTriggerSkillAsync(king.KingMaster.GetChaosSkillRef(), null, token);
        else await king.DoActionAsync(action.ActionIndex, token);

        target?.Status.Provocation.ToggleCount(false);
    }

    async Task ActAsync(BattleControlEnemyAction action)
    {
        var enemy = GetEnemyByEnemyId(action.EnemyId) ?? throw new KeyNotFoundException($"No enemy {action.EnemyId} is on the field.");
        InvokeImmediateActions(enemy, action.ImmediateActionIds);
        var target = action.TargetKingId == 0 ? null : GetKingByKingId(action.TargetKingId);
        target?.Status.Provocation.ToggleCount(true);
        await enemy.DoActionAsync(action.ActionIndex, ProgressManager.CancellationToken);
        target?.Status.Provocation.ToggleCount(false);
    }

    BattleKingModel NeedKing(uint kingId) => GetKingByKingId(kingId) ?? throw new KeyNotFoundException($"No King {kingId} is on the field.");

    void FillSkillGauge(BattleControlActiveSkillGauge gauge)
    {
        var king = NeedKing(gauge.KingId);
        king.Status.SkillGauge.AddValue(gauge.AddValue);
        // False leaves an earlier choice as it is.
        if (gauge.ForceSelectUnionSkill) king.ForceSelectUnionSkill = true;
    }

    /// <summary>The player's own speed comes back when the scripted one ends, at the latest with the battle.</summary>
    void SetSpeed(int speed)
    {
        // The old speed comes back before it is read below, so scripted speeds don't pile up. With
        // the player at 2, a script's 3 and then 5 both remember 2, and a later 0 returns to 2.
        _battleSpeedDisposable?.Dispose();
        _battleSpeedDisposable = null;
        if (speed < 1) return;

        var before = BattleConfig.BattleSpeed.Value;
        _battleSpeedDisposable = R3.Disposable.Create(() =>
        {
            BattleConfig.BattleSpeed.Set(before);
            BattleConfig.HideMenuButtons.Set(false);
        }).AddTo(Disposable);
        BattleConfig.BattleSpeed.Set(speed);
        BattleConfig.HideMenuButtons.Set(true);
    }

    void SetProvocation(BattleControlSetProvocation provocation)
    {
        // One action may name both sides; 0 leaves a side out, and a character that isn't on the
        // field is passed over.
        if (provocation.TargetEnemyId != 0) GetEnemyByEnemyId(provocation.TargetEnemyId)?.Status.Provocation.ToggleCount(provocation.State);
        if (provocation.TargetKingId != 0) GetKingByKingId(provocation.TargetKingId)?.Status.Provocation.ToggleCount(provocation.State);
    }
}

/*
 * Deals damage or healing once a second to a character that holds a state of the matching type.
 * The base class starts its clock when the state first becomes active and then checks each change
 * of the battle time; a second that falls due while the state is held and the character lives goes
 * to InvokeAction. The derived classes pick one state with FindStrongest and change the HP first,
 * because the log, the screen and the reports all carry the HP that is left.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>Something that happens to the character on every full second while it holds a state of the type.</summary>
public abstract class BattleCharacterDotActionStateBase : BattleCharacterToggleStateBase
{
    public const float HitSpan = 1;

    /// <summary>
    /// Advances in steps of HitSpan from the first start, so it marks the second used up last, not
    /// the moment of the last hit.
    /// </summary>
    float _lastInvokeTime;

    /// <summary>
    /// Take(1) keeps a state that ends and starts again from adding a second tick subscription,
    /// which would double the hits.
    /// </summary>
    public override void Initialize(BattleCharacterStatusModel statusModel, BattleProvider provider) =>
        Changes.Where(isActive => isActive).Take(1).Subscribe(_ =>
        {
            _lastInvokeTime = provider.BattleTime.Value;
            provider.BattleTime.Changes.Subscribe(now => Tick(now, statusModel, provider)).AddTo(provider.Disposable);
        }).AddTo(provider.Disposable);

    void Tick(float now, BattleCharacterStatusModel status, BattleProvider provider)
    {
        // Hits fall on full seconds: after a start at 3.4 the sum is 4.4, more than the truncated
        // 4, so the first hit comes at 5.0 and the next at 6.0.
        if (_lastInvokeTime + HitSpan > MathF.Truncate(now)) return;
        // Moves on even when nothing is invoked, so seconds without an active state are not made
        // up later.
        _lastInvokeTime += HitSpan;
        if (Value && !status.IsDead) InvokeAction(status, provider);
    }

    protected abstract void InvokeAction(BattleCharacterStatusModel status, BattleProvider provider);

    /// <summary>The strongest state counts alone; of equal ones the latest.</summary>
    protected static (BattleCharacterStatusModel.SpecialState? State, int Amount) FindStrongest(
        BattleCharacterStatusModel status, BattleSpecialStateType type, Func<BattleCharacterModelBase, IBattleCharacterModel, int> getAmount)
    {
        (BattleCharacterStatusModel.SpecialState? State, int Amount) strongest = default;
        foreach (var state in status.GetSpecialStateList(type) ?? [])
        {
            if (!state.IsActive) continue;
            var amount = getAmount(state.ActionOwner, status.Owner);
            // The comparison starts from 0, so a state worth 0 is still found, while one below 0
            // is passed over.
            if (amount >= strongest.Amount) strongest = (state, amount);
        }
        return strongest;
    }
}

public sealed class BattleCharacterStateDotDamage : BattleCharacterDotActionStateBase
{
    protected override void InvokeAction(BattleCharacterStatusModel status, BattleProvider provider)
    {
        if (status.Owner.IsNoHpCharacter()) return;
        var (state, amount) = FindStrongest(status, BattleSpecialStateType.DotDamage, BattleCalculator.DotDamageValue);
        if (state == null) return;

        status.Damaged(amount);
        provider.Logger?.Add(new BattleLog.Damage
        {
            SourceContextId = -state.Parent.GrantId,
            TargetCharaId = status.Owner.BattleCharaId,
            DamageValue = amount,
            RestHp = status.Hp,
        });
        var data = new BattleDamageData(null, JudgeType.Hit, amount, status.Hp);
        provider.ViewModel.ShowActionEffects(status.Owner.ViewModel, data);
        state.ActionOwner.OnHitDamage(data);
        status.Owner.OnTookDamage(data);
    }
}

public sealed class BattleCharacterStateDotRecovery : BattleCharacterDotActionStateBase
{
    protected override void InvokeAction(BattleCharacterStatusModel status, BattleProvider provider)
    {
        var (state, amount) = FindStrongest(status, BattleSpecialStateType.DotRecover, BattleCalculator.DotRecoverValue);
        if (state == null) return;

        status.Recover(amount);
        // Logs the calculated amount, not the HP gained: 100 at 950 of 1000 HP is logged as 100
        // with 1000 left.
        provider.Logger?.Add(new BattleLog.Recover
        {
            SourceContextId = -state.Parent.GrantId,
            TargetCharaId = status.Owner.BattleCharaId,
            RecoverValue = amount,
            RestHp = status.Hp,
        });
        var data = new BattleRecoverData(null, amount, status.Hp);
        provider.ViewModel.ShowActionEffects(status.Owner.ViewModel, data);
        state.ActionOwner.OnRecovered(data);
    }
}

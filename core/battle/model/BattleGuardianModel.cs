/*
 * Puts the unit's shield into the battle as a character that takes hits but has no turns:
 * DoAutoActionAsync finishes at once. The constructor looks up the shield and sets up its buff
 * triggers; DoAppearAsync later plays the battle start skill and brings in the conditional buffs.
 * Damage taken is summed in Report.
 */
using Kelm.DataModel.EditUnit;

namespace Kelm.Scene.Battle.Model;

/// <summary>The shield of the unit, come to life. Its HP are the unit's.</summary>
public sealed class BattleGuardianModel : BattleCharacterModelBase
{
    readonly uint _shieldLevel;

    public BattleGuardianModel(UserShield shield, IBattleParameter parameter, IEditUnitBuff[]? buffList)
        : base(shield.Level, parameter, BattleAttribute.None, BattleTeam.Player, Tension.Normal, buffList)
    {
        // Either lookup may give null. The guardian then still exists, without the triggers, start
        // skill or conditional buffs that depend on it.
        ShieldMaster = ShieldMaster.GetOrDefault(shield.ShieldId);
        ShieldLevelMaster = ShieldLevelMaster.GetOrDefault((shield.ShieldId, shield.Level));
        _shieldLevel = shield.Level;
        if (ShieldMaster != null) SetupBuffTriggerSkill(ShieldMaster);
    }

    public ShieldMaster? ShieldMaster { get; }
    public ShieldLevelMaster? ShieldLevelMaster { get; }
    public BattleReportGuardian Report { get; } = new();
    public override BattleCalcType CalcType => BattleCalcType.None;
    public override BattleCharacterType CharacterType => BattleCharacterType.Guardian;
    public override string DebugInfo => $"[{BattleCharaId}]Guardian:[{ShieldMaster?.ShieldId}]{ShieldMaster?.ShieldName}";

    public override BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute) => BattleAttributeRelation.None;
    protected override Task DoAutoActionAsync(CancellationToken token) => Task.CompletedTask;
    public override void OnTookDamage(BattleDamageData damageData) => Report.TotalTookDamageValue += damageData.Value;

    public async Task DoAppearAsync(CancellationToken token)
    {
        // An id of 0 means no start skill. The skill is awaited first, so the conditional buffs
        // set up below don't yet apply to it.
        if (ShieldLevelMaster is { __BattleStartSkillId__: not 0 } level) await DoActionAsync(level.BattleStartSkill, _shieldLevel, token);
        if (ShieldMaster != null) SetupBuffConditionalState(ShieldMaster);
    }

    public async Task DoActionAsync(IBattleCharacterSkill? skill, uint skillLevel, CancellationToken token)
    {
        // A refused skill or a null result ends quietly, and the entrance goes on.
        if (!IsEnableUseSkill(skill)) return;
        using var result = Provider.ActionCalculator.CreateActionResult(this, skill, skillLevel, null);
        if (result != null) await AnimationAsync(result, token);
    }
}

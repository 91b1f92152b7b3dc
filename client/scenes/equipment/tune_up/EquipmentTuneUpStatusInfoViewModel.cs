/*
 * Computes the preview for one piece and publishes it to the status view. Two reactive values hold
 * the state: the experience gauge and the battle values that a choice would lead to. UpdateDemoExp
 * sets both, UpdateDemoGrade only the values, and the Diff streams turn the values into gains over
 * the present piece.
 */
using Kelm.Battle.Parameter;
using Kelm.DataModel;
using Model.Level;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>A piece's level and values, and what a choice would make of them.</summary>
public sealed class EquipmentTuneUpStatusInfoViewModel(UserEquipmentDataModel data)
{
    readonly ReactiveValue<ExpGaugeDataModel> _demoGaugeDataModel = new(data.LevelDataModel.GetGaugeDataModel(0));
    /// <summary>
    /// Starts with the piece's own values, so all gains are 0 until a preview is set.
    /// </summary>
    readonly ReactiveValue<IBattleParameter?> _demoParameter = new(data.BattleParameter);

    public UserEquipmentDataModel Data => data;
    public ReadOnlyReactiveValue<ExpGaugeDataModel> DemoGaugeData => _demoGaugeDataModel;

    public Observable<uint> DiffMaxHp => GetDiff(BattleParameterGetter.MaxHp);
    public Observable<uint> DiffPhysicAttack => GetDiff(BattleParameterGetter.PhysicAttack);
    public Observable<uint> DiffPhysicDefense => GetDiff(BattleParameterGetter.PhysicDefense);
    public Observable<uint> DiffMagicAttack => GetDiff(BattleParameterGetter.MagicAttack);
    public Observable<uint> DiffMagicDefense => GetDiff(BattleParameterGetter.MagicDefense);
    public Observable<uint> DiffSpeed => GetDiff(BattleParameterGetter.Speed);
    public Observable<uint> DiffResistRed => GetDiff(BattleParameterGetter.ResistRed);
    public Observable<uint> DiffResistBlue => GetDiff(BattleParameterGetter.ResistBlue);
    public Observable<uint> DiffResistYellow => GetDiff(BattleParameterGetter.ResistYellow);
    public Observable<uint> DiffResistGreen => GetDiff(BattleParameterGetter.ResistGreen);
    public Observable<uint> DiffResistWhite => GetDiff(BattleParameterGetter.ResistWhite);
    public Observable<uint> DiffResistBlack => GetDiff(BattleParameterGetter.ResistBlack);

    public void UpdateDemoExp(uint addExp)
    {
        var gauge = data.LevelDataModel.GetGaugeDataModel(addExp);
        _demoGaugeDataModel.Set(gauge);
        // Uses the level the gauge has arrived at, with the grade unchanged. If the table has no
        // such row the value is null, and CalcDiff gives 0.
        _demoParameter.Set(EquipmentStatusMaster.GetOrDefault(data.Master.StatusGroupId, data.Grade, gauge.Level));
    }

    /// <summary>Of the next grade the first level is shown; a piece without a next grade shows what it can still reach.</summary>
    public void UpdateDemoGrade(uint nextGrade)
    {
        var maxGrade = EquipmentGradeMaster.GetMaxGrade(data.Rarity);
        // At grade 5 of 5 the wish for 6 is capped to 5 and the last row is taken; at grade 3 the
        // first row of grade 4 is. Both rely on the rows being in order of level.
        var rows = EquipmentStatusMaster.Table.FindByGroupIdAndGrade(data.Master.StatusGroupId, Math.Min(nextGrade, maxGrade));
        _demoParameter.Set(data.Grade >= maxGrade ? rows.LastOrDefault() : rows.FirstOrDefault());
    }

    /// <summary>How much a value would gain; nothing where that isn't known or it would fall.</summary>
    public uint CalcDiff(IBattleParameter? demoParameter, BattleParameterGetter.IGetter getter) => demoParameter == null || data.BattleParameter == null
        ? 0
        : (uint)Math.Max(0, MathF.Round(getter.GetFloat(demoParameter) - getter.GetFloat(data.BattleParameter)));

    /// <summary>
    /// Each call makes a new stream over the same preview. A value of 12.6 against 10 gives 3, and
    /// 9 against 10 gives 0, as CalcDiff cuts off negatives before the cast to uint.
    /// </summary>
    Observable<uint> GetDiff(BattleParameterGetter.IGetter getter) => _demoParameter.Select(parameter => CalcDiff(parameter, getter));
}

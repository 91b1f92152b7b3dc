/*
 * Works out what a training choice would do to one King before anything is paid. UpdateExp turns
 * chosen experience into a preview gauge, and DemoKingLevel follows that gauge. The two public
 * comparison methods look up status rows and publish the rises through Gain, which both of them
 * overwrite, so the caller decides which comparison is on show.
 */
using Kelm.Battle.Parameter;
using Kelm.SpriteTables;
using Kelm.UIParts.Campaign;
using Model.Level;

namespace Kelm.Scene.CharaTraining.ViewModel;

/// <summary>A King's state, and what a choice would make of it.</summary>
public sealed class CharaTrainingCharaInfoViewModel(UserKing userKing)
{
    readonly CampaignModel _campaignModel = new(CampaignCategory.TrainingExp);

    /// <summary>
    /// Fixed for the life of this object; a King who has grown needs a new instance.
    /// </summary>
    public UserKing UserKing => userKing;
    public uint KingLevel => userKing.LevelAndExp.Level;
    public uint MaxLevel => userKing.LevelDataModel.MaxLevel;
    public uint KingGrade => userKing.Grade;
    public bool IsGradeMax => userKing.IsGradeMax;
    public IBattleParameter BattleParameter => userKing.BattleParameter;
    public Sprite? CurrentGradeSprite => KingGradeSpriteTable.Instance.GetPanelSprite(KingGrade);
    public Sprite? NextGradeSprite => KingGradeSpriteTable.Instance.GetPanelSprite(KingGrade + 1);
    public bool HasCampaign => _campaignModel.HasCampaign;

    public ReactiveValue<ExpGaugeDataModel> DemoGaugeDataModel { get; } = new(userKing.LevelDataModel.GetGaugeDataModel(0));

    /// <summary>The level that a choice would give.</summary>
    public Observable<uint> DemoKingLevel => DemoGaugeDataModel.Select(static gauge => gauge.Level);

    /// <summary>How much each value would gain.</summary>
    public ReactiveValue<BattleParameterGain> Gain { get; } = new();

    public void UpdateExp(uint addExp) => DemoGaugeDataModel.Set(userKing.LevelDataModel.GetGaugeDataModel(addExp));

    /// <summary>
    /// Starts from the King's own current parameters, not from a table row, and compares them with
    /// the row for the given level at his present grade.
    /// </summary>
    public void UpdateDiffBattleParameterForLevelUp(uint level) => UpdateDiffBattleParameter(userKing.BattleParameter, Find(KingGrade, level));

    /// <summary>The same level at both grades is compared.</summary>
    public void UpdateDiffBattleParameterForGradeUp() =>
        UpdateDiffBattleParameter(Find(KingGrade, MaxLevel), Find(IsGradeMax ? KingGrade : KingGrade + 1, MaxLevel));

    void UpdateDiffBattleParameter(IBattleParameter? before, IBattleParameter? after) => Gain.Set(BattleParameterGain.Between(before, after));

    /// <summary>
    /// A missing row gives null, which Between turns into a gain of zeros. At the highest grade the
    /// grade comparison finds the same row twice, which gives zeros too.
    /// </summary>
    KingStatusMaster? Find(uint grade, uint level) => KingStatusMaster.GetOrDefault((userKing.KingMasterId, grade, level));
}

public readonly record struct BattleParameterGain(uint MaxHp, uint PhysicAttack, uint MagicAttack, uint PhysicDefense, uint MagicDefense, uint Speed)
{
    /// <summary>None where something isn't known or would fall.</summary>
    public static BattleParameterGain Between(IBattleParameter? before, IBattleParameter? after)
    {
        if (before == null || after == null) return default;
        return new(
            Rise(before.MaxHp, after.MaxHp), Rise(before.PhysicAttack, after.PhysicAttack), Rise(before.MagicAttack, after.MagicAttack),
            Rise(before.PhysicDefense, after.PhysicDefense), Rise(before.MagicDefense, after.MagicDefense), Rise(before.Speed, after.Speed));

        // The test comes before the subtraction because uint can't go below zero: 100 to 120 gives
        // 20, while 120 to 100 gives 0 instead of a huge wrapped number.
        static uint Rise(uint from, uint to) => to > from ? to - from : 0;
    }
}

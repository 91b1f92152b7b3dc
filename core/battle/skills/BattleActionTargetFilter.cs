/*
 * Decides whether a character may be targeted, using rows of BattleActionFilterMaster. A row
 * matches when its special target, team, category and value range all fit; one matching row is
 * enough, and a negative filter id inverts the outcome. Team settings are relative to the owner
 * and are turned into a real team when the filter is built. A guardian added by
 * SetAdditionalTargetGuardian bypasses the rows.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>
/// The master's SpecialTarget number is cast to this enum, so the values must stay in step with
/// that data.
/// </summary>
public enum BattleSpecialTarget { None = 0, Own = 1, NotOwn = 2, UnionSkillStarter = 11, UnionSkillFollower = 12, Guardian = 21 }

/// <summary>Tells which characters qualify, as seen by an owner. A negative id turns the answer round.</summary>
public sealed class BattleActionTargetFilter
{
    readonly bool _reverse;
    readonly Filter[] _filters;
    bool _additionalTargetGuardian;

    public BattleActionTargetFilter(IBattleCharacterModel owner, int filterId)
    {
        _reverse = filterId < 0;
        // Widened to long because Math.Abs would overflow on int.MinValue. Id -5 reads the rows of
        // 5 and accepts whoever none of them matches.
        var rows = BattleActionFilterMaster.Table.FindById((uint)Math.Abs((long)filterId));
        _filters = new Filter[rows.Count];
        for (var i = 0; i < _filters.Length; i++) _filters[i] = new(owner, rows[i]);
        if (_filters.Length == 0) Log.Error($"BattleActionFilterMaster Not found.Id={filterId}");
    }

    /// <summary>Undefined when both teams can be hit.</summary>
    public BattleTeam TargetTeam => _filters[0].TargetTeam;
    /// <summary>
    /// The first row's setting as stored, still relative to the owner.
    /// </summary>
    public BattleFilterTargetTeam OriginalTargetTeam => _filters[0].OriginalTargetTeam;

    /// <summary>Adds the guardian to whoever is chosen.</summary>
    public void SetAdditionalTargetGuardian() => _additionalTargetGuardian = true;

    public bool IsAdditionalTarget(IBattleCharacterModel chara) => _additionalTargetGuardian && chara.CharacterType == BattleCharacterType.Guardian;

    public bool IsTarget(IBattleCharacterModel chara)
    {
        // Checked first, so neither the rows nor the reversal can exclude the added guardian.
        if (IsAdditionalTarget(chara)) return true;
        foreach (var filter in _filters)
            if (filter.CheckTarget(chara)) return !_reverse;
        return _reverse;
    }

    readonly struct Filter(IBattleCharacterModel owner, BattleActionFilterMaster master)
    {
        readonly int _ownerId = owner.BattleCharaId;
        readonly BattleRefValueGetter? _refValueGetter = BattleRefValueGetter.Get(master.RefValue);

        public BattleTeam TargetTeam { get; } = ToTargetTeam(owner.Team, master.Team);
        public BattleFilterTargetTeam OriginalTargetTeam => master.Team;

        /// <summary>
        /// Undefined stands for both teams. The value is read last, only for characters that pass
        /// the other tests.
        /// </summary>
        public bool CheckTarget(IBattleCharacterModel chara) =>
            CheckSpecialTarget(chara)
            && (TargetTeam == BattleTeam.Undefined || TargetTeam == chara.Team)
            && BattleCharacterCategoryMasterHelper.IsTargetCategory(master.TargetCategory, chara)
            && IsTargetValue(chara);

        bool CheckSpecialTarget(IBattleCharacterModel chara) => (BattleSpecialTarget)master.SpecialTarget switch
        {
            BattleSpecialTarget.None => true,
            BattleSpecialTarget.Own => chara.BattleCharaId == _ownerId,
            BattleSpecialTarget.NotOwn => chara.BattleCharaId != _ownerId,
            BattleSpecialTarget.UnionSkillStarter => chara is BattleKingModel { IsUnionSkillStarter: true },
            BattleSpecialTarget.UnionSkillFollower => chara is BattleKingModel { IsUnionSkillFollower: true },
            BattleSpecialTarget.Guardian => chara.CharacterType == BattleCharacterType.Guardian,
            _ => throw new ArgumentOutOfRangeException("SpecialTarget", master.SpecialTarget, null),
        };

        bool IsTargetValue(IBattleCharacterModel chara)
        {
            if (_refValueGetter == null) return true;
            var value = _refValueGetter.GetValue(chara, null);
            // Both bounds count: with 0 to 50, a value of 50 qualifies and 51 does not.
            return master.RefValueFrom <= value && value <= master.RefValueTo;
        }

        /// <summary>
        /// An unknown setting throws while the filter is being built, whereas an unknown special
        /// target throws only when a character is checked.
        /// </summary>
        static BattleTeam ToTargetTeam(BattleTeam ownTeam, BattleFilterTargetTeam team) => team switch
        {
            BattleFilterTargetTeam.All => BattleTeam.Undefined,
            BattleFilterTargetTeam.OpponentTeam => ownTeam.Reverse(),
            BattleFilterTargetTeam.SameTeam => ownTeam,
            _ => throw new ArgumentOutOfRangeException("Team", team, null),
        };
    }
}

public static class BattleCharacterCategoryMasterHelper
{
    /// <summary>
    /// Without a category everyone fits; otherwise all three checks must pass. ExistsTension 1,
    /// ExistsAction 0 and ExistsHp 2 accept a character whose tension is enabled and for whom
    /// IsNoHpCharacter holds, guardian or not.
    /// </summary>
    public static bool IsTargetCategory(BattleCharacterCategoryMaster? category, IBattleCharacterModel chara) =>
        category == null
        || (Check(category.ExistsTension, chara.Status.Tension.IsEnable)
            && Check(category.ExistsAction, chara.CharacterType != BattleCharacterType.Guardian)
            && Check(category.ExistsHp, !chara.IsNoHpCharacter()));

    /// <summary>0 asks nothing, 1 asks for it, 2 for its absence.</summary>
    static bool Check(uint wanted, bool has) => wanted switch
    {
        0 => true,
        1 => has,
        2 => !has,
        _ => throw new ArgumentOutOfRangeException(nameof(wanted), wanted, null),
    };
}

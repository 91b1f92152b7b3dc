/*
 * Collects typed entries of a battle in memory and exports them as compressed MessagePack bytes.
 * Add stamps an entry with a number and the battle time, then puts it into the list for its type,
 * which it finds through ListOf. Other helpers translate skills and characters into the pairs of
 * kind and id that entries use, and GetSkillMaster turns a logged skill back into a skill.
 */
using Vintrel.Extensions;

namespace Kelm.Scene.Battle.Model;

/// <summary>Writes down what decides a battle, for the server. Each entry is numbered by its frame and its place in it.</summary>
public sealed class BattleLoggerModel
{
    /// <summary>
    /// Runs before the first logger is made, so Add finds its lists. Each new type of entry needs a
    /// line here; without it In stays null and Add throws.
    /// </summary>
    static BattleLoggerModel()
    {
        ListOf<BattleLog.AddCharacter>.In = static data => data.AddCharacterLogs;
        ListOf<BattleLog.Skill>.In = static data => data.SkillLogs;
        ListOf<BattleLog.ActionEffect>.In = static data => data.ActionEffectLogs;
        ListOf<BattleLog.Damage>.In = static data => data.DamageLogs;
        ListOf<BattleLog.Recover>.In = static data => data.RecoverLogs;
        ListOf<BattleLog.GrantState>.In = static data => data.GrantStateLogs;
        ListOf<BattleLog.WaveChange>.In = static data => data.WaveChangeLogs;
    }

    readonly BattleLog.PackData _data;
    /// <summary>
    /// Frames are counted from the making of the logger.
    /// </summary>
    readonly int _initFrame = Time.Frame;
    int _lastFrame;
    int _currentFrameIndex;

    /// <summary>
    /// The numbers are starting capacities that spare the lists from growing, not limits. UsedCards
    /// names each character's main card before his sub cards.
    /// </summary>
    public BattleLoggerModel(BattleStartData data) => _data = new()
    {
        AddCharacterLogs = new(30),
        SkillLogs = new(1000),
        ActionEffectLogs = new(10000),
        DamageLogs = new(10000),
        RecoverLogs = new(10000),
        GrantStateLogs = new(10000),
        WaveChangeLogs = new(10),
        UsedCards = [.. data.PlayerUnit.Characters.AvoidNull().OfType<BattleStartData.BattleUnitChara>()
            .SelectMany(chara => chara.SubCards.AvoidNull().Prepend(chara.MainCard)).Select(card => card.UserCard!)],
        ConsumeItems = data.ConsumeItemList,
    };

    /// <summary>Takes in an entry and stamps it.</summary>
    public void Add<T>(T entry) where T : struct, BattleLog.IBattleLogSetter
    {
        // The first entry of another frame starts again at place 0.
        if (_lastFrame != Time.Frame) (_lastFrame, _currentFrameIndex) = (Time.Frame, 0);
        // For a logger made in frame 500, the third entry of frame 512 gets 12 * 1000 + 2 = 12002.
        // Numbers stay distinct and ascending for up to 1000 entries a frame. The entry is a
        // struct, so the stamp goes on this copy and the caller's own stays without it.
        entry.LoggingId = (_lastFrame - _initFrame) * 1000 + _currentFrameIndex++;
        entry.BattleTime = Internal.Provider.BattleTime.Value;
        ListOf<T>.In(_data).Add(entry);
    }

    /// <summary>
    /// Whoever reads the bytes must set the same compression.
    /// </summary>
    public byte[] Export() =>
        MessagePackSerializer.Serialize(_data, MessagePackSerializer.DefaultOptions.WithCompression(MessagePackCompression.Lz4Block));

    /// <summary>
    /// A union skill packs two numbers into one id, which GetSkillMaster takes apart by division
    /// and remainder; that works only while the role is below the base. If the base were 100, skill
    /// 12 with role 3 would be 1203. An unknown kind gets id 1 to tell it from no skill, though
    /// both are read back as null.
    /// </summary>
    public static (BattleLog.SkillMasterType Type, uint SkillId) GetBattleLogSkillId(IBattleCharacterSkill? skill) => skill switch
    {
        null => (BattleLog.SkillMasterType.None, 0),
        BattleExtraSkillMaster extra => (BattleLog.SkillMasterType.ExtraSkill, extra.SkillId),
        CompositeSkill => (BattleLog.SkillMasterType.CompositeSkill, 0),
        EnemySkillMaster enemy => (BattleLog.SkillMasterType.EnemySkill, enemy.SkillId),
        KingSkillMaster king => (BattleLog.SkillMasterType.KingSkill, king.SkillId),
        TriggerSkillMaster trigger => (BattleLog.SkillMasterType.TriggerSkill, trigger.SkillId),
        UnionSkillRoleMaster role => (BattleLog.SkillMasterType.UnionSkill, role.UnionSkillId * BattleLog.UnionSkillIdBase + role.UnionSkillRole),
        _ => (BattleLog.SkillMasterType.None, 1),
    };

    /// <summary>The skill that an entry names.</summary>
    public static IBattleCharacterSkill? GetSkillMaster(BattleLog.Skill log) => log.MasterType switch
    {
        BattleLog.SkillMasterType.None => null,
        BattleLog.SkillMasterType.KingSkill => KingSkillMaster.Get(log.SkillId),
        BattleLog.SkillMasterType.EnemySkill => EnemySkillMaster.Get(log.SkillId),
        BattleLog.SkillMasterType.CompositeSkill => new CompositeSkill(log.ActionType),
        BattleLog.SkillMasterType.UnionSkill => UnionSkillRoleMaster.Get(log.SkillId / BattleLog.UnionSkillIdBase, log.SkillId % BattleLog.UnionSkillIdBase),
        BattleLog.SkillMasterType.TriggerSkill => TriggerSkillMaster.Get(log.SkillId),
        BattleLog.SkillMasterType.ExtraSkill => BattleExtraSkillMaster.Get(log.SkillId),
        _ => throw new ArgumentOutOfRangeException("MasterType", log.MasterType, null),
    };

    /// <summary>
    /// No model at all is logged just like a guardian without a shield.
    /// </summary>
    public static (BattleCharacterType Type, uint MasterId) GetBattleLogCharaId(IBattleCharacterModel? model) => model switch
    {
        BattleEnemyModel enemy => (BattleCharacterType.Enemy, enemy.EnemyMaster.EnemyId),
        BattleKingModel king => (BattleCharacterType.King, king.MainCardMaster.Id),
        BattleGuardianModel guardian => (BattleCharacterType.Guardian, guardian.ShieldMaster?.ShieldId ?? 0),
        _ => (BattleCharacterType.Guardian, 0),
    };

    /// <summary>
    /// The runtime keeps a separate In for each T, so the list is found by type alone, without a
    /// dictionary or a cast.
    /// </summary>
    static class ListOf<T>
    {
        public static Func<BattleLog.PackData, List<T>> In = null!;
    }
}

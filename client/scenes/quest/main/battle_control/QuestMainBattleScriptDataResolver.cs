/*
 * Turns the JSON text of a story script into the data a battle needs: its start data, an action
 * for one script name, or a change of view or interface. TryCreateAction looks the name up in
 * Actions and hands the text to the creator found there; the creators can also be called directly.
 * They all parse through Read, so a blank text gives null throughout, and then map the parsed
 * fields to battle types. The private To… methods build waves, enemies and the player's unit from
 * master tables. Nothing is kept between calls.
 */
using System.Text.Json;
using Kelm.DataModel;
using Kelm.Scene.Battle.Core.BattleRule;
using Kelm.Scene.Battle.Manager;

namespace Kelm.Scene.QuestMain.BattleControl;

/// <summary>Reads what a story wants of a battle. Without a text there is nothing to do: all answers are none then.</summary>
public static partial class QuestMainBattleScriptDataResolver
{
    /// <summary>Names may be longer, so that a story can tell several texts for one thing apart.</summary>
    static readonly (string Name, Func<string?, IBattleControlAction?> Create)[] Actions =
    [
        ("BATTLE_TIME", CreateAddTime),
        ("BATTLE_SET_SPEED", CreateSetSpeed),
        ("BATTLE_CONTEXT", CreateOverrideContext),
        ("BATTLE_ADD_ACTIVE_SKILL_GAUGE", CreateActiveSkillGauge),
        ("BATTLE_ADD_ULT_SKILL_GAUGE", CreateUltSkillGauge),
        ("BATTLE_CHARA_ACTION", CreateCharaAction),
        ("BATTLE_SET_PROVOCATION", CreateProvocation),
        ("BATTLE_ADD_ENEMY", CreateAddEnemy),
        ("BATTLE_ADD_KING", CreateAddKing),
        ("BATTLE_REMOVE_KING", CreateRemoveKing),
    ];

    /// <summary>False for a script that makes nobody in the battle do anything.</summary>
    public static bool TryCreateAction(string scriptName, string? text, out IBattleControlAction? action)
    {
        // The first name that begins scriptName wins, so "BATTLE_TIME_2" runs CreateAddTime. None
        // of the present names begins another; a longer name that extends one of them must stand
        // before it. When nothing matches, Find returns the default tuple, whose Create is null.
        var create = Array.Find(Actions, known => scriptName.StartsWith(known.Name, StringComparison.Ordinal)).Create;
        // A known name with a blank text returns true and still leaves action null, so callers
        // have to look at both.
        action = create?.Invoke(text);
        return create != null;
    }

    /// <summary>
    /// Waves may be empty but not null, as Array.ConvertAll needs an array. The tutorial rule goes
    /// first: a text that sets both IsTutorial and WithoutGuardian gets Tutorial.
    /// </summary>
    public static BattleStartData? CreateBattleStartData(string? text) => Read<JsonData>(text) is not { } data ? null : new()
    {
        Waves = Array.ConvertAll(data.Waves, ToBattleStageWaveData),
        TimeLimitSec = data.TimeLimitSec,
        PlayerUnit = ToBattleUnit(data.Unit),
        BattleRule = data.IsTutorial ? BattleRuleType.Tutorial : data.WithoutGuardian ? BattleRuleType.WithoutGuardian : BattleRuleType.Normal,
    };

    public static IBattleControlAction? CreateAddTime(string? text) =>
        Read<AddTime>(text) is { } data ? new BattleControlAddTime { AddSeconds = data.AddSeconds } : null;

    public static IBattleControlAction? CreateSetSpeed(string? text) =>
        Read<SetSpeed>(text) is { } data ? new BattleControlSetSpeed { Speed = data.Speed } : null;

    public static IBattleControlAction? CreateOverrideContext(string? text)
    {
        return Read<OverrideContext>(text) is not { } data ? null : new BattleControlOverrideContext
        {
            TensionUpPossibilityOnWaveChange = Given(data.TensionUpPossibilityOnWaveChange),
            TensionUpPossibilityOnKillEnemy = Given(data.TensionUpPossibilityOnKillEnemy),
            TensionUpPossibilityOnWholeBarrier = Given(data.TensionUpPossibilityOnWholeBarrier),
        };

        // A negative number stands for "not given" and becomes null, while 0 is a real value: -1
        // gives null, 0 gives 0, 0.5 gives 0.5.
        static float? Given(float value) => value < 0 ? null : value;
    }

    public static IBattleControlAction? CreateActiveSkillGauge(string? text) => Read<ActiveSkillGauge>(text) is not { } data ? null
        : new BattleControlActiveSkillGauge { KingId = data.KingId, AddValue = data.AddValue, ForceSelectUnionSkill = data.ForceSelectUnionSkill };

    public static IBattleControlAction? CreateUltSkillGauge(string? text) =>
        Read<UltSkillGauge>(text) is { } data ? new BattleControlUltSkillGauge { AddValue = data.AddValue } : null;

    /// <summary>
    /// The first id that isn't 0 decides who acts, in the order King, enemy, guardian. With KingId
    /// 5 and EnemyId 7 the King acts and EnemyId is ignored. A text that names none of the three
    /// throws, with the text as message, instead of giving null.
    /// </summary>
    public static IBattleControlAction? CreateCharaAction(string? text) => Read<CharaAction>(text) switch
    {
        null => null,
        { KingId: not 0 } data => new BattleControlKingAction
        {
            KingId = data.KingId,
            UseActiveSkill = data.UseActiveSkill,
            UseTyrantSkill = data.UseTyrantSkill,
            ActionIndex = (KingActionIndex)data.ActionIndex,
            TargetEnemyId = data.TargetEnemyId,
            ImmediateActionIds = data.ImmediateActionIds,
        },
        { EnemyId: not 0 } data => new BattleControlEnemyAction
        {
            EnemyId = data.EnemyId,
            ActionIndex = (EnemyActionIndex)data.ActionIndex,
            TargetKingId = data.TargetKingId,
            ImmediateActionIds = data.ImmediateActionIds,
        },
        { IsGuardian: true } data => new BattleControlGuardianAction
        {
            ExtraSkillId = data.ExtraSkillId, ExtraSkillLevel = data.ExtraSkillLevel, ImmediateActionIds = data.ImmediateActionIds,
        },
        _ => throw new InvalidDataException(text),
    };

    public static IBattleControlAction? CreateProvocation(string? text) => Read<SetProvocation>(text) is not { } data ? null
        : new BattleControlSetProvocation { State = data.State, TargetKingId = data.TargetKingId, TargetEnemyId = data.TargetEnemyId };

    /// <summary>
    /// This enemy's master is made from the ids and the prefab path in the text, whereas the
    /// enemies of a wave are looked up by id. Level is fixed at 1, and of the parameters just MaxHp
    /// is set.
    /// </summary>
    public static IBattleControlAction? CreateAddEnemy(string? text) => Read<AddEnemy>(text) is not { } data ? null : new BattleControlAddEnemy
    {
        Master = EnemyMaster.CreateDummy(data.EnemyId, data.EnemyGroupId, data.PrefabPath), Level = 1, Parameter = new() { MaxHp = data.MaxHp },
    };

    /// <summary>
    /// Shares its conversion with the start data, so a MainCardId of 0 gives an action whose Data
    /// is null.
    /// </summary>
    public static IBattleControlAction? CreateAddKing(string? text) =>
        Read<PlayerUnitCharaData>(text) is { } data ? new BattleControlAddKing { Data = ToBattleUnitChara(data) } : null;

    public static IBattleControlAction? CreateRemoveKing(string? text) =>
        Read<RemoveKing>(text) is { } data ? new BattleControlRemoveKing { KingId = data.KingId } : null;

    /// <summary>
    /// These two have no entry in Actions, and TryCreateAction doesn't reach them; the parsed
    /// object itself is the result.
    /// </summary>
    public static ChangeView? CreateChangeViewData(string? text) => Read<ChangeView>(text);
    public static UIControlData? CreateUIControlData(string? text) => Read<UIControlData>(text);

    /// <summary>
    /// A blank text never reaches the parser. The JSON literal null gives null as well, and
    /// malformed JSON throws JsonException.
    /// </summary>
    static T? Read<T>(string? text) where T : class => string.IsNullOrWhiteSpace(text) ? null : JsonSerializer.Deserialize<T>(text);

    static BattleStageWaveData ToBattleStageWaveData(WaveData data) =>
        new() { Enemies = Array.ConvertAll(data.Enemies, ToBattleEnemyData), FieldId = data.FieldId, WaveType = data.WaveType };

    static BattleEnemyData ToBattleEnemyData(EnemyData data)
    {
        var parameter = BattleParameter.Create(EnemyLevelMaster.PickNearestData(EnemyMaster.Get(data.EnemyId), data.Level));
        // MaxHp 0 keeps the value from the level's row; any other number replaces it. The result
        // carries the level asked for, even if PickNearestData chose the row of another one.
        if (data.MaxHp != 0) parameter.MaxHp = data.MaxHp;
        return new() { EnemyId = data.EnemyId, Level = data.Level, BattleParameter = parameter };
    }

    static BattleStartData.BattleUnit ToBattleUnit(PlayerUnitData data)
    {
        // A shield that the story names is taken even when its term has ended. If it is unknown or
        // not valid, the first shield of the table that is valid now steps in; First throws when
        // there is none.
        var shield = ShieldMaster.GetOrDefault(data.ShieldId) is { } wanted && wanted.IsValidTerm(withEnded: true)
            ? wanted
            : ShieldMaster.Table.All.First(static shield => shield.IsValidTerm(withEnded: false));
        return new()
        {
            Shield = new() { ShieldId = shield.ShieldId, Level = Math.Max(1, data.ShieldLevel), BattleParameter = new() { MaxHp = data.MaxHp } },
            Characters = Array.ConvertAll(data.Characters, ToBattleUnitChara),
        };
    }

    /// <summary>
    /// An absent character or card 0 leaves its place empty: ConvertAll keeps the positions, so A,
    /// 0, C becomes A, null, C. The King's id comes from the card, not from the text.
    /// </summary>
    static BattleStartData.BattleUnitChara? ToBattleUnitChara(PlayerUnitCharaData? data) => data is null or { MainCardId: 0 } ? null : new()
    {
        MainCard = new(UserCard.Generate(data.MainCardId, OpenPanelType.None)),
        King = UserKing.Generate(CardMaster.Get(data.MainCardId).King.Id, data.Grade, data.Level, exp: 0),
    };
}

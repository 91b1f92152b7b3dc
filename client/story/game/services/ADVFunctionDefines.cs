/*
 * Answers the functions that a story's formulas call: GetFunction looks a name up in one table,
 * and the entry turns text arguments into a text or null. Entries that need no waiting are wrapped
 * by AtOnce, while two methods await a server reply. Small helpers read the arguments by position
 * and format the results. Cleared units and the stages of an event are kept in two dictionaries
 * for the life of the instance.
 */
using System.Globalization;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.UseCase.Item;
using Kelm.UseCase.PlayGuide;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Tutorial;
using Kelm.UseCase.UserData;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>What formulas of a story can ask of the game. Truth is "1". What cannot be answered is none, or fails.</summary>
public sealed class ADVFunctionDefines : IADVFunctionResolver
{
    /// <summary>
    /// And, Or and Not compare with this text exactly, so "2" or "true" counts as false.
    /// </summary>
    const string True = "1";
    const string False = "0";
    const string DefaultDressName = "通常";

    readonly Dictionary<string, ADVVariableManager.Function> _functions;
    readonly Dictionary<QuestStageId, UserUnitCharacter[]> _clearUnitCache = [];
    readonly Dictionary<uint, QuestStageData[]> _stageDataCache = [];

    /// <summary>
    /// Entries that check args.Length answer null for a wrong count; those that read args[0]
    /// unchecked throw when it is missing. GetQuestStatus takes the first case that fits: no stage
    /// "-1", closed "0", not cleared "1", a star missing, as in [true, false, true], "2", else "3".
    /// Random draws from 0 up to but not including its argument; DailyRandom repeats its number all
    /// day for the same argument. Between includes both ends, so 5, 1, 5 gives "1". And without
    /// arguments is "1", Or is "0".
    /// </summary>
    public ADVFunctionDefines() => _functions = new()
    {
        ["GetTutorialProgress"] = AtOnce(static _ => ToText(TutorialProgressUseCaseFactory.Create().GetCurrentProgress())),
        ["IsEnableTutorialGacha"] = IsEnableTutorialGachaAsync,
        ["GetCurrentScene"] = AtOnce(static _ => PresenterLoader.CurrentSceneName ?? ""),
        ["GetMaxPlayGuideId"] = AtOnce(static _ => ToText(PlayGuideUseCaseFactory.Create().GetMaxPlayGuideId())),
        ["GetQuestStatus"] = AtOnce(static args => QuestStageDataUseCaseFactory.Create().Get(ToStageId(args)) switch
        {
            null => "-1",
            { IsOpen: false } => "0",
            { IsClear: false } => "1",
            { ClearStars: var stars } => stars?.Contains(false) == true ? "2" : "3",
        }),
        ["GetLastBattleActionIndex"] = AtOnce(static _ => Kings.Where(static king => king.LastActionType != BattleActionType.Invalid)
            .MaxBy(static king => king.LastActionTimeMs)?.LastActionType.ToString() ?? "0"),
        ["GetClearUnitCardId"] = GetClearUnitCardIdAsync,
        ["GetBattleUnitCardId"] = AtOnce(static args => ToText(At(Kings, args[0])?.MainCardMaster?.Id ?? 0)),
        ["GetCharaNameFromCardId"] = AtOnce(static args => ToCard(args)?.King.ADVCharacterName),
        ["GetCharaStateFromCardId"] = AtOnce(static args => ToText(ToCard(args)?.CharaState ?? 0)),
        ["GetDressNameFromCardId"] = AtOnce(static args => ToCard(args)?.DressName is { Length: > 0 } dress ? dress : DefaultDressName),
        ["GetUserGender"] = AtOnce(static _ => UserDataUseCaseFactory.Create().Get().UserGender.Value.ToString()),
        ["GetItemCount"] = AtOnce(static args =>
            ToText(UserItemUseCaseFactory.Create().GetNumberSum([.. args.Select(static x => uint.TryParse(x, out var id) ? id : 0)]))),
        ["CompareVersion"] = AtOnce(static args => ToSign(Version.Parse(Device.AppVersion).CompareTo(Version.Parse(args[0])))),
        ["Random"] = AtOnce(static args => args.Length == 1 ? ToText(Dice.Next(0, ToInt(args[0]))) : null),
        ["DailyRandom"] = AtOnce(static args => args.Length == 1 ? ToText(new Random(DailySeed).Next(ToInt(args[0]))) : null),
        ["StartsWith"] = AtOnce(static args => args.Length == 2 ? ToText(args[0].StartsWith(args[1], StringComparison.Ordinal)) : null),
        ["EndsWith"] = AtOnce(static args => args.Length == 2 ? ToText(args[0].EndsWith(args[1], StringComparison.Ordinal)) : null),
        ["GetCurrentTime"] = AtOnce(static args => args.Length == 0 ? TimeUtility.ToString(TimeUtility.Now) : null),
        ["CompareTime"] = AtOnce(static args => args.Length == 2 ? ToSign(TimeUtility.ToDateTime(args[0]).CompareTo(TimeUtility.ToDateTime(args[1]))) : null),
        ["And"] = AtOnce(static args => ToText(Array.TrueForAll(args, static x => x == True))),
        ["Or"] = AtOnce(static args => ToText(args.Contains(True))),
        ["Not"] = AtOnce(static args => args.Length == 1 ? ToText(args[0] != True) : null),
        ["Between"] = AtOnce(static args => args.Length == 3 ? ToText(ToInt(args[1]) <= ToInt(args[0]) && ToInt(args[0]) <= ToInt(args[2])) : null),
        ["CheckEventOngoing"] = AtOnce(static args => ToText(EventMaster.GetOrDefault(ToId(args[0]))?.IsPlayTerm() == true)),
        ["GetEventQuestStarCount"] = AtOnce(args => ToText(GetStages(args).Sum(static stage => stage.ClearStars?.Count(static star => star) ?? 0))),
        ["GetEventBattlePlayCount"] = AtOnce(args => ToText(GetStages(args)
            .Where(static stage => stage is { IsOpen: true, PlayCount: > 0 }
                && stage.QuestStageId.GetMaster()?.StarCondition.Id > 0).Sum(static stage => (long)stage.PlayCount))),
    };

    /// <summary>Changes at midnight, and is another one for each player.</summary>
    static int DailySeed => (int)((ulong)TimeUtility.Now.Date.Ticks + UserAccountSaveData.Instance.UserId & int.MaxValue);

    /// <summary>
    /// Empty without a battle, so GetLastBattleActionIndex and GetBattleUnitCardId then find no
    /// king and answer "0".
    /// </summary>
    static IReadOnlyList<BattleKingModel> Kings => BattleProviderFactory.Instance?.CharaManager.Kings ?? [];

    public ADVVariableManager.Function? GetFunction(string funcName) => _functions.GetValueOrDefault(funcName);

    /// <summary>
    /// The function runs during the call itself, so a parse error is thrown at the caller and not
    /// stored in the task.
    /// </summary>
    static ADVVariableManager.Function AtOnce(Func<string[], string?> function) => args => Task.FromResult(function(args));

    static string ToText(bool value) => value ? True : False;
    static string ToText(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);
    /// <summary>
    /// CompareTo promises only a sign, not a size; Math.Sign makes it -1, 0 or 1. A greater first
    /// value gives "1", which And and Or take for truth.
    /// </summary>
    static string ToSign(int comparison) => ToText(Math.Sign(comparison));
    static int ToInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    static uint ToId(string text) => uint.Parse(text, CultureInfo.InvariantCulture);
    static QuestStageId ToStageId(string[] args) => new() { Type = Enum.Parse<QuestStageType>(args[0]), Id = ToId(args[1]) };
    /// <summary>
    /// Null for an id without a card; the callers turn that into null, "0" or the default dress
    /// name.
    /// </summary>
    static CardMaster? ToCard(string[] args) => CardMaster.GetOrDefault(ToId(args[0]));

    /// <summary>Places are counted from 1.</summary>
    static T? At<T>(IReadOnlyList<T> list, string position) where T : class =>
        ToInt(position) is > 0 and var place && place <= list.Count ? list[place - 1] : null;

    /// <summary>
    /// True if a tutorial gacha in the master data either has no limit (TimesLimit 0) or has draws
    /// left. The reply is not kept, so each call asks the server again.
    /// </summary>
    static async Task<string?> IsEnableTutorialGachaAsync(string[] args)
    {
        var top = await new Api.Gacha.Top.Request().ConnectAsync();
        return ToText(top.GachaTopList.Any(static gacha =>
            GachaMaster.GetOrDefault(gacha.GachaId) is { Group.GachaType: GachaType.Tutorial } master
                && (master.TimesLimit == 0 || gacha.TimesLimitRest != 0)));
    }

    /// <summary>The server is asked once for each stage.</summary>
    async Task<string?> GetClearUnitCardIdAsync(string[] args)
    {
        var stage = ToStageId(args);
        // The entry is written only after the reply has come, so a failed request is sent again
        // next time. A reply without cards is kept as an empty array.
        if (!_clearUnitCache.TryGetValue(stage, out var unit))
            _clearUnitCache[stage] = unit = (await new Api.Quest.ClearUnit.Load.Request { QuestStageId = stage }.ConnectAsync()).UnitCards ?? [];
        // The third argument is the place in the unit: with two cards "2" gives the second one's
        // id, while "3" gives "0".
        return ToText(At(unit, args[2])?.MainCardId ?? 0);
    }

    /// <summary>As they were when the story first asked.</summary>
    QuestStageData[] GetStages(string[] args)
    {
        var id = ToId(args[0]);
        // Star count and play count of an event share this entry. An event without stages is
        // remembered too, as an empty array.
        if (!_stageDataCache.TryGetValue(id, out var stages)) _stageDataCache[id] = stages = [.. QuestStageDataUseCaseFactory.Create().GetListByEventId(id)];
        return stages;
    }
}

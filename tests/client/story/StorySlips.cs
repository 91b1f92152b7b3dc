/*
 * Reads the stories without playing them and gathers a line of text for each thing they name that
 * tables, packages or files can't supply. FindAsync is the way in: it listens to the debug log,
 * loads the tables, looks through one story after another, and then compares scenario rows and
 * play guides with the stories. Slips arrive by two ways: Check files a failed condition, and Hear
 * files errors and warnings that the ADV classes log themselves. Both lean on _at, so it must name
 * the current place before anything is checked.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Kelm.ADV;
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Kelm.Scene.QuestMain.BattleControl;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;
using Vintrel.ADV.Parser;
using Vintrel.Extensions;

namespace Tests;

/// <summary>Looks through the stories for all that their tables, pictures and sounds don't have. The game must be there, with its packed content.</summary>
sealed partial class StorySlips
{
    static readonly string s_sources = Path.Combine(Folders.Content, "..", "content", "extra", ADVFolderPath.ScenarioDataFolderPath);

    readonly ADVProvider _provider = new(new SceneObject("ADV"), new ADVConfig(), null);
    readonly List<string> _slips = [];
    readonly ADVBackgroundTable _backgrounds = new();
    readonly ADVColorTable _colors = new();
    readonly ADVViewObjectManager _objects = new();
    readonly ADVFunctionDefines _functions = new();
    readonly ADVScreenEffectManager _effects = new();
    readonly ADVGeneralVoiceTable _voices = new();
    readonly Dictionary<string, string> _music = [], _sounds = [], _items = [], _wipes = [], _names = [], _meetings = [], _pictures = [], _effectNames = [];
    /// <summary>
    /// The place that slips are filed under, such as ADVSettings, main/01.txt or main/01.txt(12).
    /// Hear cuts it at .txt to get the file.
    /// </summary>
    string _at = "";
    /// <summary>
    /// The raw lines of the story being looked through, in which Hear searches for a command that
    /// was logged without its line. Empty while the tables are read.
    /// </summary>
    string[] _lines = [];

    static ADVCharacterResourceLoader Characters => ADVCharacterResourceLoader.Instance!;

    /// <summary>The stories of the content folder, without the files that only serve others.</summary>
    public static string[] Stories
    {
        // Nothing is kept between calls: each read of this property goes through the folder again.
        get
        {
            var files = Directory.Exists(s_sources) ? Directory.GetFiles(s_sources, "*.txt", SearchOption.AllDirectories) : [];
            // Keys are paths without extension and with forward slashes, main/01 for main\01.txt,
            // so that they compare with the names in directives and master rows.
            var texts = files.ToDictionary(static file => Path.ChangeExtension(Path.GetRelativePath(s_sources, file).Replace('\\', '/'), null),
                File.ReadAllText);
            // One directive may list several names with commas. A name that starts with a dot
            // counts from the folder of the file that includes it: ./common in main/01 becomes
            // main/./common and is then normalised. The slash put in front for that is trimmed
            // again, or no name would equal a key.
            var included = texts.SelectMany(static x => Include().Matches(x.Value).SelectMany(static match => match.Groups[1].Value.Replace(" ", "").Split(','))
                .Select(name => name.StartsWith('.') ? $"{Path.GetDirectoryName(x.Key)}/{name}" : name)).Select(static x =>
                    ADVUtility.NormalizePath("/" + x).TrimStart('/')).ToHashSet();
            return [.. texts.Keys.Where(name => !included.Contains(name)).Order(StringComparer.Ordinal)];
        }
    }

    public static async Task<List<string>> FindAsync()
    {
        var slips = new StorySlips();
        // Must come before the tables are read, because loading and checking them may already log
        // slips.
        using var log = ADVDebugLog.OnPrintLog.Subscribe(slips.Hear);
        await slips.ReadTablesAsync();
        // One at a time, since _at and _lines are shared by the whole search.
        foreach (var story in Stories) await slips.LookThroughAsync(story);
        foreach (var row in ScenarioMaster.Table.All)
            if (!Stories.Contains(row.FileName)) slips._slips.Add($"ScenarioMaster {row.ScenarioId}: there is no story {row.FileName}");
        slips.CheckPlayGuides();
        slips._provider.RootObject.Destroy();
        return slips._slips;
    }

    [GeneratedRegex(@"\(@(?:include|replace|include_script)\s(.*?)\s@\)", RegexOptions.Singleline)] private static partial Regex Include();
    [GeneratedRegex(@"^\[(?<file>[^\[\]:]*):(?<scene>[^\(\)]*)\((?<line>-?\d+):-?\d+\)\]:(?<slip>.*)$", RegexOptions.Singleline)]
    private static partial Regex Place();
    /// <summary>
    /// Finds a command bracket that has any character before it: はい［話者：カガリ］ matches, the same
    /// command at the start of the text doesn't.
    /// </summary>
    [GeneratedRegex("[^［]［[^］]*：")] private static partial Regex CommandBehindText();
    /// <summary>
    /// Catches the bracketed command with which a log entry ends, behind a ：.
    /// </summary>
    [GeneratedRegex("：(［.*］)$")] private static partial Regex NamedCommand();
    [GeneratedRegex(@"([A-Za-z]+)\(")] private static partial Regex Call();

    /// <summary>
    /// Finds the best place it can for a logged entry: first the one written in the entry itself,
    /// then the first line of the story that contains the command it names, and last _at. The found
    /// index counts from zero, hence the + 1.
    /// </summary>
    void Hear((string Log, ADVDebugLog.LogType Type) entry)
    {
        if (entry.Type is not (ADVDebugLog.LogType.Error or ADVDebugLog.LogType.Warning)) return;
        if (Place().Match(entry.Log) is { Success: true } place) _slips.Add($"{place.Groups["file"]}.txt({place.Groups["line"]}): {place.Groups["slip"]}");
        else if (NamedCommand().Match(entry.Log) is { Success: true } named
            && Array.FindIndex(_lines, line => line.Contains(named.Groups[1].Value)) is >= 0 and var found)
            _slips.Add($"{_at[.._at.IndexOf(".txt", StringComparison.Ordinal)]}.txt({found + 1}): {entry.Log}");
        else _slips.Add($"{_at}: {entry.Log}");
    }

    /// <summary>
    /// Files a slip and lets the search go on, so one run can tell many. The text is built by the
    /// caller even when all is right, so building it must not fail then either.
    /// </summary>
    void Check(bool isRight, string slip)
    {
        if (!isRight) _slips.Add($"{_at}: {slip}");
    }

    async Task ReadTablesAsync()
    {
        _at = "ADVSettings";
        await _backgrounds.InitializeAsync(_provider);
        await _colors.InitializeAsync(_provider);
        await _objects.InitializeAsync(_provider);
        await _effects.InitializeAsync(_provider);
        await _voices.InitializeAsync();
        await Read("sound_bgm_table", _music);
        await Read("sound_se_table", _sounds);
        await Read("item_table", _items);
        await Read("screen_transition_table", _wipes);
        await Read("character_speaker_name_data", _names);
        await Read("chara_appearance_setting_table", _meetings);
        await Read("background_table", _pictures);
        await Read("effect_table", _effectNames);
        // Sends the names of each table through the same checks as a story's commands, so that a
        // row which no story uses is looked at too.
        foreach (var name in _music.Keys) CheckValue("音BGM", "音BGM", name);
        foreach (var name in _sounds.Keys) CheckValue("音SE", "音SE", name);
        foreach (var name in _items.Keys) CheckValue("画像作成", "画像名", name);
        foreach (var name in _wipes.Keys) CheckValue("@Transition", "@Transition", name);
        foreach (var name in _pictures.Keys) CheckValue("背景", "背景", name);
        foreach (var name in _effectNames.Keys) CheckEffect(name);
        // A king with Id 12 and a file 003 must have Sound/Voice/voice_0012/voice_0012_003.sound.
        foreach (var king in KingMaster.Table.All)
            foreach (var file in _voices.GetTable("*")!.Values)
                Check(Exists($"Sound/Voice/voice_{king.Id:0000}/voice_{king.Id:0000}_{file}.sound"), $"{king.CharacterName} has no general voice {file}");

        static async Task Read(string table, Dictionary<string, string> map)
        {
            // The first column is the name and the second its value; when a name comes twice, the
            // later row wins.
            foreach (var line in await ADVSettingTableReader.LoadAsync(table, 0)) map[line[0]] = line[1];
        }
    }

    async Task LookThroughAsync(string story)
    {
        // Place and lines are set before loading, because the parser may log while it reads.
        _at = $"{story}.txt";
        _lines = File.ReadAllLines(Path.Combine(s_sources, _at));
        var player = new ADVScenePlayer();
        // These two kinds of failure become a slip and end this story alone; any other exception
        // ends the whole search.
        try { await player.LoadFileAsync(story, readExternalFiles: true); }
        catch (Exception e) when (e is FormatException or FileNotFoundException)
        {
            Check(false, e.Message);
            return;
        }
        Check(player.SceneDataDictionary.ContainsKey(_provider.Config.StartSceneName), "there is no scene Main");
        foreach (var scene in player.SceneDataDictionary.Values)
        {
            CheckBlocks(scene);
            foreach (var command in WithInner(scene.GetCommandListAll()))
            {
                // Scenes may come from included files, so the place is taken from the scene's own
                // resource and not from the story.
                _at = $"{scene.ResourceName.TrimStart('/')}.txt({command.Place.Line})";
                CheckCommand(command, player);
            }
        }
    }

    /// <summary>Also those of macros, and those behind lines of text.</summary>
    static IEnumerable<ADVCommandBase> WithInner(IEnumerable<ADVCommandBase> commands) => commands.SelectMany(static command => command switch
    {
        ADVCommandMacro macro => WithInner(new ADVSceneData("", "", new(macro.CommandList), []).GetCommandListAll()),
        ADVCommandMessage message => message.SubCommands.Prepend(message),
        _ => [command],
    });

    /// <summary>
    /// Works on the raw lines and pairs each nesting command with its end by a stack: an end takes
    /// off the latest open command, and one that finds the stack empty is a slip. In a line of
    /// text, the pieces behind each ＠ must be commands that may follow text; the piece before the
    /// first ＠ is the text itself and is skipped.
    /// </summary>
    void CheckBlocks(ADVSceneData scene)
    {
        var open = new Stack<ADVSeparatedText>();
        foreach (var text in scene.RawData)
        {
            _at = $"{scene.ResourceName.TrimStart('/')}.txt({text.Line})";
            if (text.IsEndCommand()) Check(open.TryPop(out _), "this ［@End：］ ends nothing but the scene");
            else if (!text.IsCommand())
                foreach (var piece in text.Text.Split('＠').Skip(1))
                    Check(FindCommand(piece)?.Type.IsAssignableTo(typeof(IADVSubCommand)) == true, $"this can't stand behind a ＠: {piece}");
            else if (FindCommand(text.Text)?.Type.IsAssignableTo(typeof(IADVCommandNest)) == true) open.Push(text);
        }
        // What is still on the stack was never closed, and each is reported at the line where it
        // opened.
        foreach (var text in open)
        {
            _at = $"{scene.ResourceName.TrimStart('/')}.txt({text.Line})";
            Check(false, $"{text.Text} has no ［@End：］");
        }
    }

    /// <summary>
    /// For ［話者：カガリ］ it looks up 話者, the part between the first character and the first ：, without
    /// blanks. The result is null when there is no ：, when it comes first, or when the name is
    /// unknown.
    /// </summary>
    static ADVCommandResolver.Resolver? FindCommand(string text) =>
        text.IndexOf('：') is > 0 and var end ? ADVCommandResolver.TypeResolver.GetValueOrDefault(text[1..end].Replace(" ", "")) : null;

    void CheckCommand(ADVCommandBase command, ADVScenePlayer player)
    {
        // A name with % in front passes as it is; any other must be the label of a row in
        // ScenarioFlagMaster.
        if (command is IADVCommandRefVariables variables)
            foreach (var name in variables.GetVariableNames())
                Check(name.StartsWith('%') || ScenarioFlagMaster.Table.All.Any(flag => flag.Label == name), $"{name} is no flag, and does not begin with %");
        if (command is ADVCommandMessage message) CheckText(message);
        if (command is ADVCommandSpeakerBase speakers) CheckSpeakers(speakers);
        if (command.GetType().GetCustomAttribute<ADVCommandAttribute>()?.CommandName is not { } commandName) return;

        var values = ParametersOf(command);
        // Parameters that are null or empty are passed over, so leaving one out is no slip here.
        foreach (var (name, value) in values)
            if (value is string { Length: > 0 } text) CheckValue(commandName, name, text);
        // These need the player's scenes and script data or a second parameter, which CheckValue
        // doesn't get.
        switch (commandName)
        {
            case "@Call": Check(player.SceneDataDictionary.ContainsKey((string)values[commandName]!), $"there is no scene {values[commandName]}"); break;
            case "@ExecuteScript":
                // Data written in the command goes first; without it, the data that the story
                // keeps under the script's name is used.
                CheckScript((string)values[commandName]!, (string?)values["データ"] ?? player.GetScriptData((string)values[commandName]!));
                break;
            case "エンドロール": Check(Exists($"ADV/EndRoll/end_roll_{values[commandName]}"), $"there is no end roll {values[commandName]}"); break;
        }
    }

    static Dictionary<string, object?> ParametersOf(ADVCommandBase command)
    {
        var values = new Dictionary<string, object?>();
        var name = command.GetType().GetCustomAttribute<ADVCommandAttribute>()!.CommandName;
        // Goes up class by class with DeclaredOnly, because private fields of a base class don't
        // show on the derived type. A parameter without a name of its own is stored under the
        // command's name, which is why callers read values[commandName].
        for (var type = command.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.GetCustomAttribute<ADVCommandParamAttribute>() is { } param) values[param.Name ?? name] = field.GetValue(command);
        return values;
    }

    void CheckValue(string command, string parameter, string value)
    {
        // The first case that fits wins, so narrow pairs must stand above wide ones. A pair that
        // fits none is not checked.
        switch (command, parameter)
        {
            case ("背景", "背景") or ("リセット", "背景"):
                Check(_backgrounds.ToResourceInfo(value) is { } picture && Exists(picture.ResourcePath), $"there is no background {value}");
                break;
            // The result is dropped here, as with the colours, positions and eases below: a slip
            // comes from what the lookup logs, by way of Hear.
            case ("背景", "演出"): _backgrounds.GetTransitionType(value); break;
            case ("色背景", "色背景") or (_, "色" or "上部色" or "下部色" or "演出色") or ("リセット", "色背景"): _colors.ToColor(value); break;
            // The two commands left out may give one place per speaker, joined by ＆; CheckSpeakers
            // takes those apart.
            case (_, "位置" or "To") when command is not ("話者" or "表示更新"): _objects.CreatePositionTarget(value); break;
            case ("フォーカス", "フォーカス"): _objects.CreatePositionTarget(value); break;
            case (_, "Ease"): ADVTweenExtensions.ParseEase(value); break;
            case ("音BGM", "音BGM"):
                // One value can name several pieces. A name that isn't in the table is taken as
                // the file name itself.
                foreach (var name in _objects.SplitObjectNames(value))
                    Check(Exists($"Sound/BGM/{_music.GetValueOrDefault(name, name)}"), $"there is no music {name}");
                break;
            case ("音SE", "音SE") or ("音SE停止", "音SE停止"):
                Check(Exists($"Sound/SE/{_sounds.GetValueOrDefault(value, value)}"), $"there is no sound {value}");
                break;
            case ("汎用Voice", "汎用Voice"): Check(_voices.GetTable("*")?.ContainsKey(value) == true, $"nobody has a voice for {value}"); break;
            case ("音声ファイル読込", _):
                // Several folders are joined by ：, and an empty piece between two of them is a
                // slip.
                Check(value.Split('：').All(static folder => folder.Length > 0 && HasFolder($"Sound/Voice/{folder}/")),
                    $"there is no folder of voices {value}");
                break;
            case ("演出表示", "演出表示"): CheckEffect(value); break;
            case ("初対面演出", _):
                CheckEffect("初対面演出");
                Check(_meetings.ContainsKey(value), $"{value} has no line in chara_appearance_setting_table");
                break;
            case ("@Transition", "@Transition"): Check(Exists(_wipes.GetValueOrDefault(value, value)), $"there is no wipe {value}"); break;
            case ("画像作成", "画像名"):
                // A name from the item table gets the item folder in front; any other value must
                // already be a whole path.
                Check(Exists(_items.TryGetValue(value, out var item) ? ADVResourcePath.ItemFolderPath + item : value), $"there is no picture {value}");
                break;
            case ("動画再生", "動画再生"):
                Check(ExtraAssetDownloader.Instance!.RevisionManager.ServerItems!.ContainsKey($"Assets/OnDemand/{value}"), $"there is no film {value}");
                break;
            // Must stay above the next case, which would read the name of a face as the text of a
            // choice.
            case ("@Selection", "表情"): CheckFace("主人公", value); break;
            case ("@Selection", _):
                CheckWriting(value);
                Check(!PauseBehindParticle().IsMatch(value), $"nobody pauses here: {value}");
                break;
            // Looks at the expression alone, which is stored under the command's own name. From
            // GetCurrentScene()="QuestMain" it takes GetCurrentScene.
            case ("@If" or "@Else" or "@SetParam", _) when parameter == command:
                foreach (Match call in Call().Matches(value))
                    Check(_functions.GetFunction(call.Groups[1].Value) != null, $"there is no function {call.Groups[1].Value}");
                break;
        }
    }

    void CheckText(ADVCommandMessage message)
    {
        // Line by line, since a line break would otherwise count as the character before a
        // bracket, and a command at the start of a line would be reported.
        foreach (var line in message.GetRawMessage().Split('\n')) Check(!CommandBehindText().IsMatch(line), $"a command behind text needs a ＠: {line}");
        CheckWriting(message.GetRawMessage());
    }

    /// <summary>Of the guide's rules for writing, those that a program can tell.</summary>
    void CheckWriting(string text)
    {
        // Tags go first, or their letters would count towards the fourteen characters without a
        // gap. 本を読む is a slip, 本を 読む is not.
        foreach (Match slip in AgainstTheGuide().Matches(text.RemoveRichTextTag())) Check(false, $"「{slip.Value}」: the guide writes this otherwise");
    }

    /// <summary>No gap behind を, or none for longer than any phrase; a word that is spelt in another way everywhere else.</summary>
    [GeneratedRegex(@"を[^\s、。！？…」]|[^\s、。！？…「」『』《》＜＞!?]{14}|一番|(?<![てで])みろ|(?<![^\s、「])いう")] private static partial Regex AgainstTheGuide();

    /// <summary>Where commands had no blanks, commas stood for them.</summary>
    [GeneratedRegex("[をにがは]、")] private static partial Regex PauseBehindParticle();

    void CheckSpeakers(ADVCommandSpeakerBase command)
    {
        var values = ParametersOf(command);
        string[] Split(string name) => ((string?)values[name])?.Split('＆') ?? [];
        foreach (var (i, name) in command.SpeakerNames.Index())
        {
            var hasFigure = Characters.CharacterIdTable.IsValidName(name);
            // A speaker without a figure must be empty, なし or in the table of speaker names. The
            // checks of face, clothes and pose below are for figures only.
            Check(hasFigure || name is "" or "なし" || _names.ContainsKey(name),
                $"{name} stands neither in character_id_table nor in character_speaker_name_data");
            if (!hasFigure) continue;
            if (At("表情") is { } face) CheckFace(name, face);
            if (At("衣装") is { } body) Characters.GetBodyDefine(name, body);
            var structure = Characters.StructureLoader.GetStructure(name);
            // A figure without a structure gives null here, which counts as a missing pose, and
            // likewise for the state.
            if (At("ポーズ") is { } pose) Check(structure?.PoseList.Contains(pose) == true, $"{name} has no pose {pose}");
            if (At("状態") is { } state) Check(structure?.StateList.Contains(state) == true, $"{name} has no state {state}");
            if (At("距離感") is { } near) Check(Characters.NearTable.GetNearNameList().Contains(near), $"there is no distance {near}");
            if (At("位置") is { } place) _objects.CreatePositionTarget(place);

            string? At(string parameter) =>
                Split(parameter) is { Length: > 0 } pieces && pieces[Math.Min(i, pieces.Length - 1)] is { Length: > 0 } piece ? piece : null;
        }
        // One value for the whole command, so it is not split among the speakers.
        if (values["非表示"] is string hide)
            Check(ADVCharacterHideTypeHelper.GetStringArray().Contains(hide),
                $"非表示 is one of {string.Join(", ", ADVCharacterHideTypeHelper.GetStringArray())}");
    }

    void CheckFace(string name, string face) => Check(Characters.GetFaceDefine(name, null, face) != null, $"{name} has no face {face}");

    void CheckEffect(string name)
    {
        // Shaders and prefabs lie in different folders. For a name without settings no slip is
        // filed here; that is left to what the lookup logs.
        if (_effects.GetSettings(name) is { } effect)
            Check(Exists(effect.EffectType == ADVScreenEffectManager.EffectType.Shader ? $"ADV/PostEffect/{effect.FileName}"
                : $"ADV/Prefabs/{effect.FileName}"), $"the effect {name} has no file {effect.FileName}");
    }

    void CheckScript(string name, string? data)
    {
        // Data that doesn't begin like a JSON object or array is treated as none. A guide without
        // data then fails in CheckGuide, and the catch below reports it.
        if (data?.TrimStart() is not ['{' or '[', ..]) data = null;
        try
        {
            // Parsed just to bring out broken JSON as an exception; the document itself is not
            // used.
            if (data != null) JsonDocument.Parse(data).Dispose();
            if (name.StartsWith("GAME_GUIDE", StringComparison.Ordinal)) CheckGuide(data!);
            // A script is known if the pattern below has it, if a battle action can be made from
            // it, or if the default executor has it.
            Check(BattleScript().IsMatch(name) || QuestMainBattleScriptDataResolver.TryCreateAction(name, data, out _)
                || new DefaultScriptExecutor().GetExecutor(name) != null, $"there is no script {name}");
            // These conversions are run for their exceptions, which show data of the wrong shape;
            // the results are dropped.
            if (name.StartsWith("TUTORIAL_GACHA", StringComparison.Ordinal)) TutorialGacha.Convert(data!);
            if (name.StartsWith("BATTLE_INITIALIZE", StringComparison.Ordinal)) QuestMainBattleScriptDataResolver.CreateBattleStartData(data);
        }
        catch (Exception e) { Check(false, $"the data of {name} can't be read: {e.Message}"); }
    }

    /// <summary>What the battle itself doesn't carry out.</summary>
    [GeneratedRegex("^BATTLE_((INITIALIZE|RESULT_WIN|RESULT_LOSE|CHANGE_VIEW|UI_CONTROL).*|PAUSE|RESUME|EXIT|(HIDE|SHOW)_GUARDIAN"
        + "|WAIT_(READY|END|ACTION|WAVE[1-5]_(START|END)))$")]
    private static partial Regex BattleScript();

    /// <summary>
    /// Callers end the folder with a slash, so that voice_0001 is not taken as found because of a
    /// longer name that begins the same.
    /// </summary>
    static bool HasFolder(string folder) =>
        AssetBundleDownloader.Instance!.Loader.GetLoadableDataDictionary().Keys.Any(path => path.StartsWith(folder, StringComparison.Ordinal));

    /// <summary>In a package, or beside the program.</summary>
    static bool Exists(string path) => AssetBundleDownloader.Instance!.Loader.IsExist(path)
        || new[] { "resources", "templates" }.Any(top => Path.Combine(Folders.Content, top, path) is var file
            && Directory.Exists(Path.GetDirectoryName(file)) && Directory.EnumerateFiles(Path.GetDirectoryName(file)!, Path.GetFileName(file) + ".*").Any());
}

/*
 * Reads scenario files into scenes and plays them by name; scripts for the game are kept apart
 * from them. LoadFileAsync fetches a text, applies the replace rules, lets RegisterScenes cut it
 * into scenes and parse their commands, and then reads the files that its directives name.
 * PlaySceneAsync looks up what was registered, so a file has to be loaded before its scenes can be
 * played. The scene dictionary keeps the order of registering, and a name that is taken is given
 * up only to a replacing file.
 */
using System.Text;
using System.Text.RegularExpressions;
using Vintrel.ADV.Parser;
using Vintrel.Input;

namespace Vintrel.ADV;

/// <summary>One scene of a scenario.</summary>
public sealed record ADVSceneData(string ResourceName, string SceneName, ADVCommandPlayer CommandPlayer, List<ADVSeparatedText> RawData)
{
    /// <summary>With those inside blocks, each behind the block that it lies in.</summary>
    public List<ADVCommandBase> GetCommandListAll()
    {
        var all = new List<ADVCommandBase>();
        Add(CommandPlayer.CommandList);
        return all;

        void Add(List<ADVCommandBase> commands)
        {
            foreach (var command in commands)
            {
                all.Add(command);
                // A block A holding B and C, followed by D, gives A, B, C, D. A macro is no nest,
                // so it stays one entry and its inner commands are left out.
                if (command is IADVCommandNest nest) Add(nest.NestedCommandList);
            }
        }
    }

    public async Task<string> CreateExportTextDataAsync(IADVExportDataConverter converter)
    {
        converter.Initialize();
        foreach (var command in GetCommandListAll()) await converter.ReadCommandAsync(command);
        return converter.GetExportData();
    }
}

/// <summary>
/// The scenes of a story. A scenario file holds them as "{ name", lines, "}", and may name other files: (@include a, b @),
/// (@replace a @) where their scenes take the place of known ones, (@include_script a @) for texts that the game reads.
/// </summary>
public sealed partial class ADVScenePlayer
{
    const string SceneFileExt = ".txt";

    /// <summary>Scenes that call each other so deep never end.</summary>
    const int MaxCallDepth = 200;

    readonly OrderedDictionary<string, ADVSceneData> _sceneDataDictionary = [];
    readonly Dictionary<string, StringBuilder> _scriptDictionary = [];
    /// <summary>
    /// Scenes being played inside one another right now. 200 may be nested; the next one throws.
    /// </summary>
    int _callDepth;

    public IReadOnlyDictionary<string, ADVSceneData> SceneDataDictionary => _sceneDataDictionary;
    public string RootDir { get; set; } = ADVFolderPath.ScenarioDataFolderPath;

    /// <summary>May play a scene in its own way: then this does nothing.</summary>
    public Func<string, bool> InterruptSwitchScene { get; set; } = static _ => false;

    /// <summary>Reads a file with all its scenes.</summary>
    /// <param name="readExternalFiles">Also those that it names. What they name in turn is left alone.</param>
    /// <param name="replaceScene">Its scenes take the place of others of the same name.</param>
    /// <param name="parentInfo">How the file came to be read, for the log.</param>
    /// <param name="onReadText">Gets each scenario file as it is.</param>
    public async Task LoadFileAsync(string resourceName, bool readExternalFiles, bool replaceScene = false, string parentInfo = "",
        Action<string>? onReadText = null)
    {
        var path = ToPath(resourceName);
        if (await ADVAssetLoader.LoadAsync<string>(path) is not { } text)
        {
            ADVDebugLog.LogError($"対象のファイルが見つかりません : {parentInfo}{path}");
            throw new FileNotFoundException($"There is no scenario {path}.", path);
        }
        onReadText?.Invoke(text);
        // The rules run before scenes and directives are looked for, so they can change both;
        // onReadText has already had the untouched text.
        foreach (var rule in ADVCommandParseRules.Instance.TextReplaceRules) text = rule(text, path);
        RegisterScenes(resourceName, text, replaceScene, parentInfo);
        ADVDebugLog.Log($"ファイルを読み込みました : {parentInfo}{path}");
        // The file's own scenes are registered by now, so an included scene of the same name is
        // dropped, while a replacing one wins.
        if (readExternalFiles) await ReadExternalFilesAsync(resourceName, text, parentInfo, onReadText);
    }

    public async Task PlaySceneAsync(string sceneName, ADVCommandArgs args, bool notFoundError)
    {
        // Asked before the lookup, so it can also take names that no file holds.
        if (InterruptSwitchScene(sceneName)) return;
        if (!_sceneDataDictionary.TryGetValue(sceneName, out var scene))
        {
            if (notFoundError) ADVDebugLog.LogError($"選択されたシーンが存在しません => {sceneName}");
            return;
        }
        if (_callDepth >= MaxCallDepth) throw new InvalidOperationException($"シーンの呼び出しが終わりません => {sceneName}");
        using var release = InputBlockController.TempReleaseWithUsing();
        _callDepth++;
        try { await scene.CommandPlayer.DoCommandAsync(args); }
        finally { _callDepth--; }
    }

    /// <summary>All commands of a scene and of those that it calls.</summary>
    public List<ADVCommandBase> GetCommandListWithCall(string targetScene)
    {
        var (all, visited) = (new List<ADVCommandBase>(), new HashSet<string>());
        Visit(targetScene);
        return all;

        void Visit(string name)
        {
            // Passing over names already seen ends the walk when scenes call each other: A calling
            // B calling A gives A's commands, then B's. Unknown scenes add nothing.
            if (!visited.Add(name) || !_sceneDataDictionary.TryGetValue(name, out var scene)) return;
            var commands = scene.GetCommandListAll();
            all.AddRange(commands);
            foreach (var call in commands.OfType<ADVCommandCallScene>()) Visit(call.SceneName);
        }
    }

    public string? GetScriptData(string scriptName) => _scriptDictionary.GetValueOrDefault(scriptName)?.ToString();

    string ToPath(string resourceName) => ADVUtility.NormalizePath($"{RootDir}/{resourceName}{SceneFileExt}");

    void RegisterScenes(string resourceName, string scriptText, bool replaceScene, string parentInfo)
    {
        scriptText = ADVUtility.ReplaceNewlineCode(scriptText);
        var (line, counted) = (1, 0);
        for (var brace = NextBrace(0); brace >= 0;)
        {
            // Only a '{' with white space right behind it and a '}' further on begins a scene;
            // "{x}" and a lone brace are stepped over.
            var end = scriptText[brace] == '{' && brace + 1 < scriptText.Length && char.IsWhiteSpace(scriptText[brace + 1])
                ? scriptText.IndexOf('}', brace)
                : -1;
            if (end < 0)
            {
                brace = NextBrace(brace + 1);
                continue;
            }
            var nameStart = brace + 2;
            var nameEnd = nameStart;
            while (nameEnd < end && !char.IsWhiteSpace(scriptText[nameEnd])) nameEnd++;
            var dataStart = nameEnd;
            while (dataStart < end && char.IsWhiteSpace(scriptText[dataStart])) dataStart++;
            // Counts only the breaks since the last scene's data began, so that none is counted
            // twice.
            line += scriptText.AsSpan(counted..dataStart).Count('\n');
            counted = dataStart;
            Register(scriptText[nameStart..nameEnd], dataStart, end);
            brace = NextBrace(end + 1);
        }

        int NextBrace(int from) => scriptText.AsSpan(from).IndexOfAny('{', '}') is >= 0 and var next ? from + next : -1;

        void Register(string sceneName, int dataStart, int dataEnd)
        {
            // Without replaceScene the first scene of a name stays, and later ones are logged and
            // dropped.
            if (!replaceScene && _sceneDataDictionary.ContainsKey(sceneName))
            {
                ADVDebugLog.LogError($"シーン名が重複しています:{parentInfo}{resourceName}:{sceneName}");
                return;
            }
            var texts = ADVSeparatedText.Create(scriptText, dataStart, dataEnd, line);
            var commands = new ADVCommandParser($"{resourceName}:{sceneName}").CreateCommandList(texts.GetEnumerator(), false);
            _sceneDataDictionary[sceneName] = new(resourceName, sceneName, new(commands), texts);
        }
    }

    async Task ReadExternalFilesAsync(string resourceName, string resourceText, string parentInfo, Action<string>? onReadText)
    {
        // For "story/ch1" this is "story"; without a slash it is empty. With it "./b" becomes
        // "story/./b", while a plain "a" becomes "/a".
        var folder = resourceName[..Math.Max(0, resourceName.LastIndexOf('/'))];
        var childInfo = $"{parentInfo}{resourceName} => ";
        foreach (Match directive in Directive().Matches(resourceText))
            foreach (var name in directive.Groups["filenames"].Value.Replace(" ", "").Split(','))
            {
                if (name.Length == 0) throw new FormatException($"{resourceName}: an include without a name.");
                var target = $"{(name[0] == '.' ? folder : "")}/{name}";
                ADVDebugLog.Log($"インクルード予定のシーン : {target}");
                switch (directive.Groups["command"].Value)
                {
                    // The first false keeps the named file from reading further ones, so files
                    // that name each other can't loop.
                    case "include": await LoadFileAsync(target, false, false, childInfo, onReadText); break;
                    case "replace": await LoadFileAsync(target, false, true, childInfo, onReadText); break;
                    case "include_script": await LoadScriptFileAsync(target, childInfo); break;
                    case var command: throw new FormatException($"Invalid Command. {command}");
                }
            }
    }

    /// <summary>A line "-- name" begins a script.</summary>
    async Task LoadScriptFileAsync(string resourceName, string parentInfo)
    {
        var path = ToPath(resourceName);
        if (await ADVAssetLoader.LoadAsync<string>(path) is not { } text)
        {
            ADVDebugLog.LogError($"対象のファイルが見つかりません : {parentInfo}{path}");
            return;
        }
        StringBuilder? script = null;
        foreach (var line in text.Replace("\r\n", "\n").Split('\n'))
            if (line.Length == 0 || line.StartsWith("//", StringComparison.Ordinal)) continue;
            else if (ScriptHeader().Match(line) is { Success: true } header)
            {
                var name = header.Groups["scriptName"].Value;
                ADVDebugLog.Log($"スクリプト読み込み : {name}");
                // A later script of the same name replaces the earlier one. The lines that follow
                // go into this builder until the next header; those before the first header belong
                // to no script and are dropped.
                _scriptDictionary[name] = script = new();
            }
            else script?.Append(line).Append('\n');
    }

    [GeneratedRegex(@"\(@(?<command>([^\s]+))\s(?<filenames>(.*?))\s@\)", RegexOptions.Singleline)] private static partial Regex Directive();
    [GeneratedRegex("-- (?<scriptName>[^ ]+)")] private static partial Regex ScriptHeader();
}

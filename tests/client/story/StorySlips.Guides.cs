/*
 * Holds what guides name against the loaded classes, the XML of scenes and templates, and the
 * resources. CheckPlayGuides goes through the rows of the master table, while CheckGuide goes
 * through the steps of one script and is called by CheckScript for names that begin with
 * GAME_GUIDE. Both report through Check, which files a slip under the place in _at.
 * CheckPlayGuides sets that place for each row, but CheckGuide relies on the one its caller left.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Kelm.Core.UI.Popup;
using Kelm.GameGuide;
using Kelm.GameGuide.View;
using Kelm.Presentation;

namespace Tests;

/// <summary>Guides name classes, members, objects and pictures of the real screens: none of them may have gone.</summary>
sealed partial class StorySlips
{
    /// <summary>
    /// A misspelt key makes the reading throw, and CheckScript turns that into a slip; by default
    /// the key would be passed over in silence.
    /// </summary>
    static readonly JsonSerializerOptions s_strict = new() { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };
    /// <summary>
    /// A guide that starts at one of these is reported even if a class of that name exists.
    /// </summary>
    static readonly string[] s_checkedWhileLoading = ["SelectCharacter", "SelectCard", "SelectEquipment", "UnitEditPopup"];
    /// <summary>
    /// Reads the XML files once, at the first target that is checked, and keeps the names for later
    /// searches.
    /// </summary>
    static readonly Lazy<HashSet<string>> s_objectNames = new(static () => [.. new[] { "scenes", "templates" }
        .SelectMany(static folder => Directory.EnumerateFiles(Path.Combine(Folders.Content, folder), "*.xml", SearchOption.AllDirectories))
        .SelectMany(static file => ObjectName().Matches(File.ReadAllText(file)).Select(static match => match.Groups[1].Value))]);

    /// <summary>
    /// Name="Close" gives Close, and Template="common/Close" gives Close too, since folders before
    /// the last slash are dropped.
    /// </summary>
    [GeneratedRegex("(?:Name=\"|Template=\"(?:[^\"]*/)?)([^\"/]+)\"")] private static partial Regex ObjectName();

    void CheckPlayGuides()
    {
        foreach (var guide in PlayGuideMaster.Table.All)
        {
            _at = $"PlayGuideMaster {guide.Id}";
            Check(Stories.Contains(guide.ScenarioFileName), $"there is no story {guide.ScenarioFileName}");
            Check(guide.SendFinishedIds.Contains(guide.Id), "the server would not remember it");
            // A name such as Quest fits a class QuestPresenter, or a class called exactly Quest if
            // it derives from PopupContentBase.
            foreach (var name in guide.StartNames)
                Check(!s_checkedWhileLoading.Contains(name) && typeof(ScenePresenterBase).Assembly.GetTypes().Any(type =>
                    type.Name == $"{name}Presenter" || type.Name == name && type.IsAssignableTo(typeof(PopupContentBase))), $"no guide can begin at {name}");
            foreach (var before in guide.ConditionPlayGuideIds) Check(PlayGuideMaster.GetOrDefault(before) != null, $"there is no guide {before}");
        }
    }

    void CheckGuide(string script)
    {
        foreach (var step in JsonSerializer.Deserialize<GameGuideViewModel>(script, s_strict)!.Array)
        {
            CheckPicture(step.Character?.ImagePath);
            CheckPicture(step.FullScreen?.ImagePath);
            CheckTarget(step.Pointer?.ObjectName, step.Pointer?.Condition);
            CheckTarget(step.Pointer?.ButtonName, null);
            CheckTarget(step.Wait?.ObjectName, step.Wait?.Condition);
            if (step.Tips?.KeyName is { } tips) Check(TipsDetailMaster.Table.FindByKeyName(tips).Any(), $"there are no tips {tips}");
            if (step.Prefab?.ResourcePath is { } panel) Check(Resources.Load<GameGuidePrefabView>(panel) != null, $"there is no panel {panel}");
            if (step.Function is { } function) CheckFunction(function);
        }
    }

    void CheckPicture(string? path) => Check(string.IsNullOrEmpty(path) || Exists(path), $"there is no picture {path}");

    /// <summary>Rows of lists are called by their numbers.</summary>
    void CheckTarget(string? path, GameGuideObjectCondition? condition)
    {
        // In List/3/Button the 3 passes as a row number, while List and Button are each looked up
        // alone, without regard to which lies in which.
        if (path != null && path != GameGuideObjectCondition.FindAllObjectName)
            foreach (var name in path.Split('/')) Check(uint.TryParse(name, out _) || s_objectNames.Value.Contains(name), $"nothing is called {name}");
        if (condition?.Type is { } type) TypeAt(ClassNames.FindComponent(type), condition.Variables);
    }

    void CheckFunction(GameGuideFunctionData function)
    {
        CheckTarget(function.ObjectName, null);
        var start = function.Type == nameof(SceneObject) ? typeof(SceneObject) : ClassNames.FindComponent(function.Type!);
        // When the way breaks off, TypeAt has already filed the slip and returns null, so the
        // method isn't looked for.
        if (TypeAt(start, function.Variables) is { } receiver)
            Check(function.FindMethod(receiver) != null, $"{receiver.Name} has no {function.Method} that takes {function.Args.Count} values");
    }

    /// <summary>What lies at the end of a way through fields and properties, as far as the classes tell.</summary>
    Type? TypeAt(Type type, IEnumerable<string> way)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var name in way)
        {
            Type? next = null;
            // Climbs through the base classes because reflection on a derived type doesn't return
            // the private fields of its bases. A name such as Find() loses its brackets and stands
            // for the return type of a method without parameters.
            for (var owner = type; owner != null && next == null; owner = owner.BaseType)
                next = name.EndsWith("()")
                    ? owner.GetMethod(name[..^2], any, [])?.ReturnType
                    : owner.GetField(name, any)?.FieldType ?? owner.GetProperty(name, any)?.PropertyType;
            Check(next != null, $"{type.Name} has no {name}");
            // Without a type there is nothing to look for the next name in, so one break gives one
            // slip.
            if (next == null) return null;
            type = next;
        }
        return type;
    }
}

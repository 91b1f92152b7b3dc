using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Moves what lies below an object. A clip is a row of moments, each with the values that hold then; between two moments a
/// value goes from one to the other, before its first moment it is left alone:
/// <code>
/// &lt;AnimationClip&gt;
///   &lt;Key Time="0" Scale="0.8" Window.Alpha="0"/&gt;
///   &lt;Key Time="0.3" Ease="OutBack" Scale="1" Window.Alpha="1" Call="OnOpened"/&gt;
/// &lt;/AnimationClip&gt;
/// </code>
/// </summary>
public sealed class AnimationClip : DataAsset, IOwnFormat
{
    readonly Dictionary<string, List<ClipKey>> _tracks = [];
    List<ClipCall> _calls = [];

    /// <summary>Seconds; unless said otherwise up to the last moment.</summary>
    public float Length { get; private set; }
    public bool Loop { get; private set; }
    public float FrameRate { get; private set; } = 60;

    /// <summary>The values of each field, in order of time.</summary>
    internal IReadOnlyDictionary<string, List<ClipKey>> Tracks => _tracks;
    internal IReadOnlyList<ClipCall> Calls => _calls;

    void IOwnFormat.Read(XElement element, Problems problems)
    {
        foreach (var key in element.Elements()) ReadKey(key, problems);
        foreach (var attribute in element.Attributes())
            if (attribute.Name == "Length" && TextValue.Numbers(attribute.Value, 1) is [var length]) Length = length;
            else if (attribute.Name == "FrameRate" && TextValue.Numbers(attribute.Value, 1) is [var rate]) FrameRate = rate;
            else if (attribute.Name == "Loop" && bool.TryParse(attribute.Value, out var loop)) Loop = loop;
            else problems.Add(attribute, $"A clip has Length, Loop and FrameRate, not {attribute}.");
        foreach (var name in _tracks.Keys) _tracks[name] = [.. _tracks[name].OrderBy(k => k.Time)];
        _calls = [.. _calls.OrderBy(c => c.Time)];
    }

    void ReadKey(XElement element, Problems problems)
    {
        if (element.Name != "Key" || TextValue.Numbers(element.Attribute("Time")?.Value ?? "", 1) is not [var time])
        {
            problems.Add(element, "A clip holds <Key Time=\"seconds\" …/>.");
            return;
        }
        var ease = Ease.Unset;
        if (element.Attribute("Ease") is { } given && !Enum.TryParse(given.Value, out ease)) problems.Add(given, $"There is no ease \"{given.Value}\".");
        Length = Math.Max(Length, time);
        foreach (var attribute in element.Attributes())
            switch (attribute.Name.LocalName)
            {
                case "Time" or "Ease": break;
                case "Call":
                    foreach (var call in attribute.Value.Split(',', StringSplitOptions.TrimEntries)) _calls.Add(new(time, call));
                    break;
                case var moved:
                    if (!_tracks.TryGetValue(moved, out var keys)) _tracks[moved] = keys = [];
                    keys.Add(new(time, attribute.Value, ease, ((IXmlLineInfo)attribute).LineNumber));
                    break;
            }
    }
}

/// <summary>A value at a moment, and how it is reached from the one before.</summary>
sealed record ClipKey(float Time, string Value, Ease Ease, int LineNumber) : IXmlLineInfo
{
    public int LinePosition => 0;
    public bool HasLineInfo() => true;
}

/// <summary>A method that is called by name, with a number or a name of an enum behind it.</summary>
readonly record struct ClipCall(float Time, string Method);

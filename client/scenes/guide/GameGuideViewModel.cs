using System.Text.Json.Serialization;

namespace Kelm.GameGuide;

/// <summary>A guide as it is written: what happens, step by step.</summary>
public sealed record GameGuideViewModel
{
    public List<GameGuideData> Array { get; init; } = [];
}

/// <summary>One step. Its parts come in this order; each can be left out.</summary>
public sealed record GameGuideData
{
    public GameGuideCharacterData? Character { get; init; }
    public GameGuidePointerData? Pointer { get; init; }
    public GameGuideTipsData? Tips { get; init; }
    public GameGuidePrefabData? Prefab { get; init; }
    public GameGuideWaitData? Wait { get; init; }
    public GameGuideFunctionData? Function { get; init; }
    public GameGuideFullScreenData? FullScreen { get; init; }
}

/// <summary>Guides write their axes small.</summary>
public readonly record struct GameGuidePair([property: JsonPropertyName("x")] float X, [property: JsonPropertyName("y")] float Y)
{
    public static implicit operator Vector2(GameGuidePair pair) => new(pair.X, pair.Y);
}

/// <summary>Somebody who says something while the rest of the step goes on.</summary>
public sealed record GameGuideCharacterData
{
    /// <summary>The point of the screen from which portrait and window are counted, as shares.</summary>
    public GameGuidePair Anchor { get; init; }
    public string? ImagePath { get; init; }
    public GameGuidePair ImagePosition { get; init; }
    public float ImageScale { get; init; }
    public string? Name { get; init; }
    public string? Message { get; init; }
    public GameGuidePair MessagePosition { get; init; }
}

/// <summary>Points at something on the screen and waits until the player has used it.</summary>
public sealed record GameGuidePointerData
{
    /// <summary>The name or path of an object, or <see cref="GameGuideObjectCondition.FindAllObjectName"/>.</summary>
    public string? ObjectName { get; init; }
    public GameGuideObjectCondition? Condition { get; init; }

    /// <summary>The path below the object to the button that is meant.</summary>
    public string? ButtonName { get; init; }

    /// <summary>1 takes the object over into the guide; else it stays and is only lifted above it.</summary>
    public int FocusType { get; init; }

    /// <summary>So many clicks; without any a tap anywhere is enough.</summary>
    public int RequireButtonClick { get; init; }

    /// <summary>A button that can't be used stays so, and a tap anywhere is enough.</summary>
    public bool KeepInteractable { get; init; }

    /// <summary>Where the button leads instead of what it does by itself.</summary>
    public string? InnerLink { get; init; }
    public GameGuidePair PointerOffset { get; init; }
    public GameGuidePair PointerExpandSize { get; init; }
    public string? Message { get; init; }
    public GameGuidePair MessageOffset { get; init; }
}

public sealed record GameGuideTipsData
{
    public string? KeyName { get; init; }
}

public sealed record GameGuidePrefabData
{
    public string? ResourcePath { get; init; }
}

/// <summary>What must happen before the guide goes on, in this order.</summary>
public sealed record GameGuideWaitData
{
    public const int UntilActive = 1;

    public string? ObjectName { get; init; }
    public GameGuideObjectCondition? Condition { get; init; }

    /// <summary>Without the object nothing is waited for at all.</summary>
    public bool SkipIfNotFound { get; init; }

    /// <summary><see cref="UntilActive"/>: the object must appear; else it must go.</summary>
    public int StateType { get; init; }
    public int RequireButtonClick { get; init; }

    /// <summary>Meanwhile the player may do what he likes.</summary>
    public bool EnableInput { get; init; }
    public bool WaitSceneLoad { get; init; }
    public float WaitSeconds { get; init; }
    public bool WaitTap { get; init; }
    public bool WaitInputBlock { get; init; }

    public bool Any() => ObjectName != null || WaitSceneLoad || WaitSeconds > 0 || WaitTap || WaitInputBlock;
}

/// <summary>A card over the whole screen, until a tap.</summary>
public sealed record GameGuideFullScreenData
{
    public string? BackgroundColor { get; init; }
    public string? ImagePath { get; init; }
    public GameGuidePair ImagePosition { get; init; }
    public string? Message { get; init; }

    public bool Any() => !string.IsNullOrEmpty(ImagePath) || !string.IsNullOrEmpty(Message);
}

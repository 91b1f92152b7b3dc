namespace Vintrel.Network;

/// <summary>A request to the server failed.</summary>
public sealed class RequestException(uint code, string? message, string? displayMessage)
    : Exception($"[{code}] {displayMessage}\n{message}")
{
    public uint Code { get; } = code;

    /// <summary>The text for the player.</summary>
    public string? DisplayMessage { get; } = displayMessage;
}

/// <summary>What becomes of a failed request.</summary>
public enum ErrorActionType
{
    Cancel = 0,
    Retry = 1,
    Reboot = 2,
}

public delegate Task<ErrorActionType> ErrorHandler(RequestException error);

namespace Kelm.Core.Reboot;

/// <summary>
/// Thrown by whoever finds that the game can't go on: it returns to the title as if freshly started. Never caught
/// on its way. The player reads the message, if there is one. <see cref="RebootApplicationHandler.Reboot"/> gives it; only the
/// shop, stories and guides make their own, since they have to be put away before.
/// </summary>
public class RebootApplicationException(string message) : Exception(message);

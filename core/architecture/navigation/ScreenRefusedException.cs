namespace Kelm.Presentation;

/// <summary>The next screen can't be had. The player has been told why, and is still on the old one.</summary>
public sealed class ScreenRefusedException(Exception refusal) : OperationCanceledException(refusal.Message, refusal);

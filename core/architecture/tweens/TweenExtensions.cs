namespace Kelm.Utility.Extensions;

public static class TweenExtensions
{
    /// <summary>Ends the tween with the component's object.</summary>
    public static Tween KillOnDestroy(this Tween tween, Component component) => tween.LinkTo(component.Object);

    /// <summary>Ends with the tween; a cancellation makes it jump to its end and is no failure.</summary>
    public static Task CompleteWithCancel(this Tween tween, CancellationToken ct) => tween.AsTask(ct, WhenCancelled.Complete);
}

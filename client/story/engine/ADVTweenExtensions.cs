namespace Vintrel.ADV;

public static class ADVTweenExtensions
{
    /// <summary>Ends with the tween. When the story is left it jumps to its end, and whoever waits goes on.</summary>
    public static Task CompleteWithCancel(this Tween tween, CancellationToken cancellationToken) => tween.AsTask(cancellationToken, WhenCancelled.Complete);

    /// <summary>Reads how a script names a curve: its exact name, or its number.</summary>
    public static Ease ParseEase(string? text)
    {
        if (Enum.TryParse<Ease>(text, out var ease) && Enum.IsDefined(ease) && !text!.Contains(',')) return ease;
        ADVDebugLog.LogError($"Ease設定が正しくありません：{text}");
        return Ease.Unset;
    }
}

/// <summary>One sequence that can begin anew; the one before it then jumps to its end.</summary>
public sealed class ADVSequenceManagement
{
    Sequence? _sequence;

    public void Initialize()
    {
        if (_sequence is { IsRunning: true } running) running.Complete();
        _sequence = new();
    }

    public void Append(Tween t) => _sequence!.Append(t);
    public void Join(Tween t) => _sequence!.Join(t);
    public void SetLoops(int count) => _sequence!.Repeat(count);
    public void AppendCallback(Action action) => _sequence!.Call(action);
    public void OnComplete(Action action) => _sequence!.OnComplete(action);
    public Task CompleteWithCancel(CancellationToken cancellationToken) => _sequence!.CompleteWithCancel(cancellationToken);
}

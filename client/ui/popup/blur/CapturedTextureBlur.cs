namespace Kelm.Popup.PopupParts;

/// <summary>Takes one blurred picture of the screen each time it is switched on, and shows it.</summary>
public sealed class CapturedTextureBlur : Component
{
    static readonly Subject<CapturedTextureBlur> _subjectReady = new();
    static readonly Subject<CapturedTextureBlur> _subjectCaptured = new();

    readonly SnapshotImage _snapshot = null!;
    CancellationTokenSource? _cts;

    /// <summary>The picture is about to be taken: whatever must not be on it goes now.</summary>
    public static Observable<CapturedTextureBlur> OnReady => _subjectReady;

    /// <summary>The picture is shown. Never comes when the component is destroyed meanwhile.</summary>
    public static Observable<CapturedTextureBlur> OnCaptured => _subjectCaptured;

    protected override void OnEnabled()
    {
        _cts?.Cancel();
        _cts = new();
        CaptureAsync(_cts.Token).Forget();
    }

    protected override void OnDestroyed()
    {
        _cts?.Cancel();
        _cts = null;
    }

    async Task CaptureAsync(CancellationToken token)
    {
        _subjectReady.OnNext(this);
        await Wait.AfterLateUpdate();
        token.ThrowIfCancellationRequested();
        _snapshot.Enabled = false; // or its old picture would be on the new one
        _snapshot.Capture();
        await Wait.Until(() => _snapshot.Texture != null, token);
        await Wait.NextFrame(token);
        _snapshot.Enabled = true;
        _subjectCaptured.OnNext(this);
    }
}

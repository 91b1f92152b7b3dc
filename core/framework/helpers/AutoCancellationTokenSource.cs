namespace Vintrel.Helpers;

/// <summary>Each new token cancels the one before.</summary>
public struct AutoCancellationTokenSource
{
    CancellationTokenSource? _innerSource;

    public CancellationToken Token
    {
        get
        {
            Cancel();
            return (_innerSource = new()).Token;
        }
    }

    public readonly void Cancel() => _innerSource?.Cancel();
}

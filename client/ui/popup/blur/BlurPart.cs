namespace Kelm.Popup.PopupParts;

/// <summary>Blurs what lies behind it for as long as it is switched on.</summary>
public abstract class BlurPart : Component
{
    CompositeDisposable? _disposables;

    /// <summary>Opens the blur; whatever is added to the collection ends with it.</summary>
    protected abstract void Open(CompositeDisposable disposables);

    protected override void OnEnabled()
    {
        OnDisabled();
        Open(_disposables = []);
    }

    protected override void OnDisabled()
    {
        _disposables?.Dispose();
        _disposables = null;
    }
}

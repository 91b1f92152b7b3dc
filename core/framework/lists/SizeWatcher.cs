namespace Vintrel.List;

/// <summary>Tells when the rectangle that it lies on has got another size.</summary>
sealed class SizeWatcher(Action onChanged) : Component
{
    protected override void OnRectChanged() => onChanged();
}

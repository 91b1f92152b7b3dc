using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Holds the whole stage, and brings one point of it near.</summary>
public sealed class ADVFocusView : ADVViewObjectBase, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider)
    {
        provider.Get<ADVResetViewManager>()?.OnReset += Reset;
        return Task.CompletedTask;
    }

    public Task FocusAsync(ADVViewObjectManager.PositionTarget? position, float scale, float duration, Ease easeType, CancellationToken cancellationToken)
    {
        var place = -new Vector2(position?.PosX ?? 0, position?.PosY ?? 0);
        if (duration <= 0)
        {
            (Position, RectTransform.LocalScale) = (place, new(scale));
            return Task.CompletedTask;
        }
        return new Sequence()
            .Append(RectTransform.MoveTo(place, duration).With(easeType))
            .Join(RectTransform.ScaleTo(new(scale), duration).With(easeType))
            .CompleteWithCancel(cancellationToken);
    }

    public void Reset() => (Position, RectTransform.LocalScale) = (default, Vector3.One);
}
